import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';

const ENDED = 'endedMatches';
/** Older messages are gone from the phone. */
const KEPT = 20;

const read = async () => parseStored<number[]>(await storage.get(ENDED)) ?? [];

/** The search with this number is over for the user: nothing comes any more of what a late message says of it. */
export const endMatch = async (group: number) =>
  storage.set(ENDED, JSON.stringify([group, ...(await read())].slice(0, KEPT)));

export const hasEnded = async (group: number) => (await read()).includes(group);
