import { hashKey, onlineManager, type QueryKey } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { now } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { keepDeed, openDeed, useOpenDeed, type OpenDeed } from '#/state/openDeeds';
import { asker, getSession, isSignedIn, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import type { CallFailed } from './calls';
import type { Endpoint } from './endpoints';
import { noteChange } from './queries';

/** How something ended that must not happen twice. */
export type Outcome<Done> =
  | { is: 'done'; result: Done }
  /** What was open has happened, but it was for something else than what is wanted now. */
  | { is: 'earlier'; name: string }
  /**
   * The back end declined, or something before the call did; the note is its own word, or empty. The reason is for the
   * app: "Provider_Not_Found".
   */
  | { is: 'refused'; note: string; reason?: string }
  /** It didn't get through, and can be tried again. */
  | { is: 'failed' }
  /** Nobody knows yet: it may have happened. */
  | { is: 'unknown' };

export interface Deed<Input, Done, Known = null> {
  /** The call by which it is done. */
  by: Pick<Endpoint, 'changes'>;
  /** What tells it from earlier ones afterwards, such as the number of the latest. It is read at the press. */
  before?: () => Promise<Known>;
  /** What was chosen may have been corrected elsewhere: it is sent as it stands at the press. */
  asItStands?: (input: Input) => Promise<Input>;
  /** All that follows the press, also what comes before the call itself, such as asking for the position. */
  run: (input: Input) => Promise<Done>;
  /** Called when the answer was lost. It finds out what came of it; null: it didn't happen. */
  look: (input: Input, known: Known) => Promise<Done | null>;
  /**
   * What it is for, as the next one may be for something else: the answers by which they differ, and its name. Where
   * there can be only one, the user is told of the earlier, and not asked whether he wants another.
   */
  purpose: { of: (input: Input) => unknown; name: (input: Input, done: Done) => string; isOnly?: boolean };
}

/** In milliseconds: the back end may still be at work when its answer is lost. */
const SETTLES = 2000;

async function find<Input, Done, Known>(
  { by, look }: Deed<Input, Done, Known>,
  deed: OpenDeed,
): Promise<Outcome<Done>> {
  const search = () => look(deed.input as Input, deed.known as Known);
  try {
    let result = await search();
    if (result === null) {
      await new Promise((over) => setTimeout(over, SETTLES));
      result = await search();
    }
    if (result === null) return { is: 'failed' };
    noteChange(by.changes);
    return { is: 'done', result };
  } catch {
    return { is: 'unknown' };
  }
}

async function attempt<Input, Done, Known>(key: string, deed: Deed<Input, Done, Known>, own: OpenDeed) {
  const wasOnline = onlineManager.isOnline();
  try {
    const given = own.input as Input;
    const [known = null, input = given] = await Promise.all([deed.before?.(), deed.asItStands?.(given)]);
    Object.assign(own, { known, input });
    await keepDeed(key, own);
    return { is: 'done', result: await deed.run(own.input as Input) } as const;
  } catch (error) {
    const { message: note, refused = true, reason } = error as Error & Partial<CallFailed>;
    if (refused) return { is: 'refused', note, reason } as const;
    if (own.known === undefined) return { is: 'failed' } as const;
    const found = await find(deed, own);
    // Without a network nothing has left the device.
    const mayHaveLeft = wasOnline || onlineManager.isOnline();
    return found.is === 'unknown' && !mayHaveLeft ? ({ is: 'failed' } as const) : found;
  }
}

/** Does it; what may have happened already is only looked for. Nothing comes back while another press is under way. */
export async function settle<Input, Done, Known>(
  key: string,
  deed: Deed<Input, Done, Known>,
  given: Input,
): Promise<Outcome<Done> | undefined> {
  const open = openDeed(key);
  if (open?.outcome) return undefined;
  const end = await begin(key, deed, given, open);
  const { purpose } = deed;
  const isFor = (input: Input) => hashKey([purpose.of(input)]);
  return open && end.is === 'done' && isFor(open.input as Input) !== isFor(given)
    ? { is: 'earlier', name: purpose.name(open.input as Input, end.result) }
    : end;
}

function begin<Input, Done, Known>(key: string, deed: Deed<Input, Done, Known>, input: Input, open?: OpenDeed) {
  const { userInfo } = getSession();
  const own: OpenDeed = { input, since: now(), ...open };
  const outcome = (open ? find(deed, own) : attempt(key, deed, own)).then((end): Outcome<Done> => {
    // Somebody else's lists don't tell how it ended.
    const isOpen = own.known !== undefined && (end.is === 'unknown' || (!!userInfo && !isSignedIn(userInfo)));
    void keepDeed(key, isOpen ? { ...own, outcome: undefined } : undefined);
    return isOpen ? { is: 'unknown' } : end;
  });
  own.outcome = outcome;
  void keepDeed(key, own);
  return outcome;
}

/**
 * Orders, payments, bookings: they run once for each user, whatever is pressed meanwhile, also when the screen is left
 * and opened again, or the app was killed. While it is unknown whether it happened, a press only looks for it.
 */
export function useOnce<Input, Done, Known = null>(what: QueryKey, deed: Deed<Input, Done, Known>) {
  const { t } = useTexts();
  const phone = useAuth(({ userInfo }) => userInfo?.Phone);
  const key = hashKey([phone, ...what]);
  const open = useOpenDeed(key);
  const pressed = useRef<string>(undefined);
  const [earlier, setEarlier] = useState('');
  const state: 'ready' | 'busy' | 'unknown' = !open ? 'ready' : open.outcome ? 'busy' : 'unknown';

  /** What the screen has to act upon. A press that doesn't count brings nothing, nor does what has been said already. */
  async function press(input: Input) {
    if (pressed.current === key) return undefined;
    pressed.current = key;
    showToast('');
    const isHere = asker();
    const outcome = await settle(key, deed, input);
    // What is done stays so: the screen is on its way out.
    if (outcome?.is !== 'done') pressed.current = undefined;
    if (!outcome || !isHere()) return undefined;
    if (outcome.is === 'done' || outcome.is === 'refused') return outcome;
    if (outcome.is === 'earlier' && deed.purpose.isOnly) showToast(t(reached(outcome.name)), 'success');
    else if (outcome.is === 'earlier') setEarlier(outcome.name);
    else showToast(t(outcome.is === 'failed' && state === 'unknown' ? notArrived : 'ui:netError'));
    return undefined;
  }

  return {
    press,
    state,
    /** The name of what was open and has happened, though something else is wanted now. */
    earlier,
    forgetEarlier: () => setEarlier(''),
  };
}

const notArrived = {
  en: 'This has not reached us. You can send it again.',
  bn: 'এটি আমাদের কাছে পৌঁছায়নি। আবার পাঠাতে পারেন।',
};

const reached = (name: string) => ({
  en: `What you sent before has reached us: ${name}`,
  bn: `আপনি আগে যা পাঠিয়েছিলেন তা পৌঁছেছে: ${name}`,
});

/** What a screen shows of something that may have happened already. */
export type DeedState = Pick<ReturnType<typeof useOnce>, 'state' | 'earlier' | 'forgetEarlier'>;
