import { now, setClock } from '#/i18n/dates';
import { storage } from './storage';

/** By how many milliseconds the phone's clock is behind. The app starts before any answer says so. */
export const BEHIND = 'clockBehind';
let kept = 0;

/** In milliseconds: answers differ by the time that they take. */
const NOTABLE = 60_000;

/** Goes by the time of an answer from now on, where the phone's is wrong. */
export function hearTime(time: string | null) {
  setClock(time);
  const behind = now() - Date.now();
  if (Math.abs(behind - kept) < NOTABLE) return;
  kept = behind;
  void storage.set(BEHIND, String(behind));
}

export async function restoreTime() {
  kept = Number(await storage.get(BEHIND));
  if (kept) setClock(new Date(Date.now() + kept).toISOString());
}
