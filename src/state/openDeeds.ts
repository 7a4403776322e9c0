import { create } from 'zustand';
import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';

/** Something that must not happen twice, and of which nobody knows yet how it ended. */
export interface OpenDeed {
  input: unknown;
  /** What was known before; missing until it is sent. */
  known?: unknown;
  /** While it is being done, or looked for. */
  outcome?: Promise<unknown>;
}
type OpenDeeds = Record<string, OpenDeed | undefined>;

export const OPEN_DEEDS = 'openDeeds';

/**
 * They outlive their screens and, on the device, the app and the session: whoever comes back finds them as they are, and
 * nothing is ordered or sold twice because the app was killed.
 */
export const useOpenDeeds = create<OpenDeeds>()(() => ({}));

export async function restoreOpenDeeds() {
  useOpenDeeds.setState(parseStored<OpenDeeds>(await storage.get(OPEN_DEEDS)) ?? {});
}

/** Settles once the device has it, too. What is still being prepared hasn't left it, and needs no keeping. */
export function keepDeed(key: string, deed?: OpenDeed) {
  useOpenDeeds.setState({ [key]: deed });
  const sent = Object.entries(useOpenDeeds.getState()).flatMap(([key, { input, known } = {} as OpenDeed]) =>
    known === undefined ? [] : [[key, { input, known }]],
  );
  return storage.set(OPEN_DEEDS, JSON.stringify(Object.fromEntries(sent)));
}
