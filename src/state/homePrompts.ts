import { storage } from '#/device/storage';

/** How many visits of the home have counted so far. */
const VISITS = 'hideAllPrompt';
const DUE_AFTER = 5;

/** Lets the home's prompts wait for so many visits; after none, the next visit may raise one. */
export const delayHomePrompts = (visits: number) => storage.set(VISITS, String(DUE_AFTER - visits));

/** Whether this visit may raise a prompt. If not, it counts towards the next one. */
export async function isHomePromptDue() {
  const visits = Number.parseInt((await storage.get(VISITS)) ?? '', 10) || 0;
  if (visits < DUE_AFTER) await storage.set(VISITS, String(visits + 1));
  return visits >= DUE_AFTER;
}
