import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';
import type { ResourceFoundPayload } from '#/records/sharing';

const FOUND = 'foundMatch';
/** In milliseconds: by then he has come, or never will. */
const HOLDS = 3 * 3_600_000;

interface Kept {
  found: ResourceFoundPayload;
  at: number;
}
const read = async () => parseStored<Kept>(await storage.get(FOUND));

/** Who is on his way to the user. The device knows him while his page is open: a call to him may cost the app its life. */
export const keepFound = (found: ResourceFoundPayload) =>
  storage.set(FOUND, JSON.stringify({ found, at: Date.now() } satisfies Kept));

/** He has come, or isn't expected any more. Somebody else may have taken his place meanwhile. */
export async function forgetFound({ ProfileId }: ResourceFoundPayload) {
  if ((await read())?.found.ProfileId === ProfileId) await storage.remove(FOUND);
}

export async function restoreFound() {
  const kept = await read();
  return kept && Date.now() - kept.at < HOLDS ? kept.found : null;
}
