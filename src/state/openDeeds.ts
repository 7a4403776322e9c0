import { create } from 'zustand';
import { storage } from '#/device/storage';
import { now } from '#/i18n/dates';
import { parseStored } from '#/records/json';
import { useNow } from './clock';

/** Something that must not happen twice, and of which nobody knows yet how it ended. */
export interface OpenDeed {
  input: unknown;
  /** What was known before; missing until it is sent. */
  known?: unknown;
  /** The moment of the press, whatever the phone's clock says of it: that may be set right meanwhile. */
  since: number;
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

/** In milliseconds: after a day nobody orders the same by mistake. */
const COUNTS_FOR = 24 * 60 * 60 * 1000;
const counts = (deed: OpenDeed | undefined) => !!deed && (!!deed.outcome || now() - deed.since < COUNTS_FOR);

export function openDeed(key: string) {
  const deed = useOpenDeeds.getState()[key];
  return counts(deed) ? deed : undefined;
}

export function useOpenDeed(key: string) {
  const deed = useOpenDeeds((deeds) => deeds[key]);
  return useNow(() => counts(deed)) ? deed : undefined;
}

/** All of them: only the first answer tells which ones are a day old. */
export const restoreOpenDeeds = async () =>
  useOpenDeeds.setState(parseStored<OpenDeeds>(await storage.get(OPEN_DEEDS)) ?? {});

/** Settles once the device has it, too. What is still being prepared hasn't left it, and needs no keeping. */
export function keepDeed(key: string, deed?: OpenDeed) {
  useOpenDeeds.setState({ [key]: deed });
  const open = Object.entries(useOpenDeeds.getState()).filter(([, deed]) => counts(deed) && deed?.known !== undefined);
  const sent = open.map(([key, { outcome, ...deed } = {} as OpenDeed]) => [key, deed]);
  return storage.set(OPEN_DEEDS, JSON.stringify(Object.fromEntries(sent)));
}
