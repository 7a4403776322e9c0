import { useState } from 'react';
import { changesOf } from '#/records/carries';
import { failureText } from './calls';
import { persistently } from './queries';
import { useSending, type Thing } from './useSend';

/**
 * A form over something that is there already. `save` is given what was changed, and nothing else: it puts that over what
 * stands by then, for somebody else may have changed the rest. Meanwhile nothing more can be changed.
 */
export function useEdit<Answers extends object>(
  thing: Thing,
  stored: Answers,
  save: (changes: Partial<Answers>) => Promise<unknown>,
  /** What the user is told when it fails. */
  explain: (error: Error) => string = failureText,
) {
  const [given, setGiven] = useState<Partial<Answers>>({});
  const changes = changesOf(given, stored);

  const saving = useSending(thing, () => persistently(save)(changes), explain);

  return {
    answers: { ...stored, ...changes },
    answer: (more: Partial<Answers>) => {
      if (!saving.isSending) setGiven((before) => ({ ...before, ...more }));
    },
    /** Forgets what was answered: it was for another one. */
    clear: () => setGiven({}),
    changes,
    isChanged: Object.keys(changes).length > 0,
    // Until it has been read again, what was answered is all that shows it.
    save: () => saving.send(undefined, () => setGiven({})),
    isSaving: saving.isSending,
  };
}
