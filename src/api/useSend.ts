import { useMutation, useMutationState } from '@tanstack/react-query';
import { asker } from '#/state/session';
import { showToast } from '#/state/toast';
import { ask, certainly, failureText } from './calls';
import type { Endpoint } from './endpoints';
import type { Subject } from './endpoints/subject';
import { persistently, queries, renewed } from './queries';

/** What something is sent about: the job card of this order, this driver, the user's profile. */
export type Thing = readonly [Subject, ...(string | number | null | undefined)[]];

/**
 * Sends one thing at a time about something, from whichever page. Until what is in sight shows how it ended, all its
 * pages are busy, and no other press is taken. What went wrong is told, and nobody hears of it but the user who pressed.
 */
export function useSending<Given = void, Answer = unknown>(
  thing: Thing,
  sendOne: (given: Given) => Promise<Answer>,
  explain: (error: Error) => string = failureText,
) {
  const same = { mutationKey: thing, exact: true };
  const [running] = useMutationState({
    filters: { ...same, status: 'pending' },
    select: ({ state }) => ({ given: state.variables as Partial<Given> | undefined }),
  });
  const own = useMutation({ mutationKey: thing, mutationFn: sendOne, onSettled: () => renewed() });

  /** A press that isn't taken never gets an answer, nor does one whose user has left. */
  const answerTo = (given: Given) =>
    new Promise<Answer>((resolve, reject) => {
      if (queries.isMutating(same)) return;
      const isHere = asker();
      own.mutateAsync(given).then(
        (answer) => isHere() && resolve(answer),
        (error) => {
          if (!isHere()) return;
          showToast(explain(error));
          reject(error);
        },
      );
    });

  return {
    isSending: !!running,
    /** What is being sent, which may have been pressed on another page, or was sent last. */
    sent: running?.given ?? own.variables,
    answerTo,
    /** What follows also does so when the page has been left: it says itself what it needs the page for. */
    send: (given: Given, onDone?: (answer: Answer) => unknown, onFailed?: (error: Error) => unknown) =>
      void answerTo(given).then(onDone, (error) => onFailed?.(error)),
    /** How the last one from this page ended, until it is forgotten. */
    answer: own.data,
    failure: own.error,
    forget: own.reset,
  };
}

interface Options<Sent> {
  /** Tells after a lost answer whether it was done all the same. */
  isDone?: (sent: Sent) => Promise<boolean>;
  /** Done twice, it is the same: then it is done again after a lost answer. */
  mayRepeat?: boolean;
  /** Changes what is known, for as long as it can't be read again. */
  follow?: (sent: Sent) => void;
}

/** The same for a single call. */
export const useSend = <Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  thing: Thing,
  { isDone, mayRepeat, follow }: Options<Sent> = {},
) =>
  useSending(thing, async (sent: Sent) => {
    const send = (sent: Sent) => ask(endpoint, sent);
    const sending = (mayRepeat ? persistently(send) : send)(sent);
    const answer = await (isDone ? certainly(sending, () => isDone(sent)) : sending);
    follow?.(sent);
    return (answer ?? {}) as Partial<Data>;
  });
