import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';

/** Of whoever looks for somebody, the whole search; of whoever is asked, what one of his offers is wanted for. */
export interface Match {
  SearchGroupId: number;
  ProfileId?: number;
}

const ENDED = 'endedMatches';
/** Older messages are gone from the phone. */
const KEPT = 20;

const read = async () => parseStored<string[]>(await storage.get(ENDED)) ?? [];
const nameOf = ({ SearchGroupId, ProfileId }: Match) => [SearchGroupId, ProfileId].join('/');

/** This is over for the user: nothing comes any more of what a late message says of it. */
export const endMatch = async (match: Match) =>
  storage.set(ENDED, JSON.stringify([nameOf(match), ...(await read())].slice(0, KEPT)));

export async function hasEnded({ SearchGroupId, ProfileId }: Match) {
  const ended = await read();
  return [{ SearchGroupId }, { SearchGroupId, ProfileId }].some((match) => ended.includes(nameOf(match)));
}
