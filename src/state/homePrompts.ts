import { storage } from '#/device/storage';

/** How many visits of the home have counted so far. */
const VISITS = 'hideAllPrompt';
const DUE_AFTER = 5;

/** Lets the home's prompts wait for so many visits; after none, the next visit may raise one. */
export const delayHomePrompts = (visits: number) => storage.set(VISITS, String(DUE_AFTER - visits));

// A start of the app is as good as a long time.
void delayHomePrompts(0);

/** Whether this visit may raise a prompt: the next one then waits its time. If not, it counts towards that. */
export async function isHomePromptDue() {
  const visits = Number.parseInt((await storage.get(VISITS)) ?? '', 10) || 0;
  const isDue = visits >= DUE_AFTER;
  await storage.set(VISITS, String(isDue ? 0 : visits + 1));
  return isDue;
}
