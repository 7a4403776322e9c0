import { create } from 'zustand';
import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';
import type { ResourceFoundPayload } from '#/records/sharing';
import { endMatch, hasEnded } from './endedMatches';
import { getSession } from './session';

export const FOUND_MATCH = 'foundMatch';
const NEEDED = 'neededFrom';
/** In milliseconds: by then he has come, or never will. */
const HOLDS = 3 * 3_600_000;

export interface FoundMatch {
  found: ResourceFoundPayload;
  /** In milliseconds since 1970. */
  until: number;
  /** His page is open: a call to him may cost the app its life. */
  isOpen: boolean;
  /** Whose search it was. */
  phone?: string;
}
const read = async () => parseStored<FoundMatch>(await storage.get(FOUND_MATCH));
const write = (kept: FoundMatch) => storage.set(FOUND_MATCH, JSON.stringify(kept));

/** Who was found for the user and hasn't come yet. */
export const useFound = create<{ kept: FoundMatch | null }>()(() => ({ kept: null }));
export const resetFound = () => useFound.setState({ kept: null });

/** When the user needs whom he looks for now, in milliseconds since 1970: until then he may want to call him. */
export const expectFrom = (moment: number) => storage.set(NEEDED, String(moment));

/** Keeps whoever's page has opened, unless his match is over. */
export async function keepFound(found: ResourceFoundPayload) {
  if (await hasEnded(found)) return;
  const needed = Number(await storage.get(NEEDED)) || 0;
  const kept = {
    found,
    until: Math.max(Date.now(), needed) + HOLDS,
    isOpen: true,
    phone: getSession().userInfo?.Phone,
  };
  useFound.setState({ kept });
  await write(kept);
}

/** His page is closed, but he is still expected. */
export async function leaveFound({ SearchGroupId, ProfileId }: ResourceFoundPayload) {
  const { kept } = useFound.getState();
  if (kept?.found.SearchGroupId === SearchGroupId && kept.found.ProfileId === ProfileId)
    await write({ ...kept, isOpen: false });
}

/** He has come, or isn't expected any more; no late message brings him back. */
export async function forgetFound() {
  const { kept } = useFound.getState();
  resetFound();
  await storage.remove(FOUND_MATCH);
  if (kept) await endMatch(kept.found);
}

/** Who is expected since before the app was closed, if his page was open then. */
export async function restoreFound() {
  const kept = await read();
  if (!kept || kept.phone !== getSession().userInfo?.Phone || !(Date.now() < kept.until)) return null;
  useFound.setState({ kept });
  return kept.isOpen ? kept.found : null;
}
