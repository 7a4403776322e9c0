import { create } from 'zustand';

/** Something that must not happen twice, and of which nobody knows yet how it ended. */
interface OpenDeed {
  input: unknown;
  /** While it is being done, or looked for. */
  outcome?: Promise<unknown>;
}

/** They outlive their screens: whoever comes back finds them as they are. */
export const useOpenDeeds = create<Record<string, OpenDeed | undefined>>()(() => ({}));

export const keepDeed = (key: string, deed?: OpenDeed) => useOpenDeeds.setState({ [key]: deed });

export const resetOpenDeeds = () => useOpenDeeds.setState({}, true);
