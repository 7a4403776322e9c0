import { hashKey, onlineManager, type QueryKey } from '@tanstack/react-query';
import { useRef } from 'react';
import { keepDeed, useOpenDeeds } from '#/state/openDeeds';
import { showToast } from '#/state/toast';
import { CallFailed } from './calls';

/** How something ended that must not happen twice. */
export type Outcome<Done> =
  | { is: 'done'; result: Done }
  /**
   * The back end declined, or something before the call did; the note is its own word, or empty. The reason is for the
   * app: "Provider_Not_Found".
   */
  | { is: 'refused'; note: string; reason?: string }
  /** It didn't get through, and can be tried again. */
  | { is: 'failed' }
  /** Nobody knows yet: it may have happened. */
  | { is: 'unknown' };

export interface Deed<Input, Done> {
  /** All that follows the press, also what comes before the call itself, such as asking for the position. */
  run: (input: Input) => Promise<Done>;
  /**
   * Called when the answer was lost. It finds out what came of it; null: it didn't happen. What can safely be run again,
   * because it goes on from where it stopped, needs none.
   */
  look?: (input: Input) => Promise<Done | null>;
}

/** In milliseconds: the back end may still be at work when its answer is lost. */
const SETTLES = 2000;

async function find<Input, Done>(look: (input: Input) => Promise<Done | null>, input: Input): Promise<Outcome<Done>> {
  try {
    let result = await look(input);
    if (result === null) {
      await new Promise((over) => setTimeout(over, SETTLES));
      result = await look(input);
    }
    return result === null ? { is: 'failed' } : { is: 'done', result };
  } catch {
    return { is: 'unknown' };
  }
}

async function attempt<Input, Done>({ run, look }: Deed<Input, Done>, input: Input): Promise<Outcome<Done>> {
  const wasOnline = onlineManager.isOnline();
  try {
    return { is: 'done', result: await run(input) };
  } catch (error) {
    const { message: note, refused = true, reason } = error as Error & Partial<CallFailed>;
    if (refused) return { is: 'refused', note, reason };
    const found = look && (await find(look, input));
    if (found && found.is !== 'unknown') return found;
    // Without a network nothing has left the device.
    return { is: wasOnline || onlineManager.isOnline() ? 'unknown' : 'failed' };
  }
}

/** Does it, unless it is under way; what may have happened already is only looked for. */
export function settle<Input, Done>(key: string, deed: Deed<Input, Done>, given: Input): Promise<Outcome<Done>> {
  const open = useOpenDeeds.getState()[key];
  if (open?.outcome) return open.outcome as Promise<Outcome<Done>>;
  const input = open ? (open.input as Input) : given;
  const outcome = (open && deed.look ? find(deed.look, input) : attempt(deed, input)).then((end) => {
    // Nothing is kept for a user who has signed out meanwhile.
    if (useOpenDeeds.getState()[key] === own) keepDeed(key, end.is === 'unknown' ? { input } : undefined);
    return end;
  });
  const own = { input, outcome };
  keepDeed(key, own);
  return outcome;
}

/** After a restart: what was open when the app was killed is only looked for, too. */
export function reopen(what: QueryKey, input: unknown) {
  const key = hashKey(what);
  if (!useOpenDeeds.getState()[key]) keepDeed(key, { input });
}

/**
 * Orders, payments, bookings: they run once, whatever is pressed meanwhile and whatever the body holds, also when the
 * screen is left and opened again. While it is unknown whether it happened, a press only looks for it.
 */
export function useOnce<Input, Done>(what: QueryKey, deed: Deed<Input, Done>) {
  const key = hashKey(what);
  const open = useOpenDeeds((deeds) => deeds[key]);
  const pressed = useRef<string>(undefined);

  /** Nothing comes back from a press that doesn't count. */
  async function press(input: Input): Promise<Outcome<Done> | undefined> {
    if (pressed.current === key) return undefined;
    pressed.current = key;
    showToast('');
    const outcome = await settle(key, deed, input);
    // What is done stays so: the screen is on its way out.
    if (outcome.is !== 'done') pressed.current = undefined;
    return outcome;
  }

  const state: 'ready' | 'busy' | 'unknown' = !open ? 'ready' : open.outcome ? 'busy' : 'unknown';
  return { press, state };
}
