import { useMutation } from '@tanstack/react-query';
import { useId, useState } from 'react';
import { getSession, isSignedIn } from '#/state/session';
import { showToast } from '#/state/toast';
import { failureText, once } from './calls';

/**
 * A form over something that is there already. `save` is given what was changed, and nothing else: it puts that over what
 * stands by then, for somebody else may have changed the rest. Meanwhile nothing more can be changed.
 */
export function useEdit<Answers extends object>(
  stored: Answers,
  save: (changes: Partial<Answers>) => Promise<unknown>,
  /** What the user is told when it fails. */
  explain: (error: unknown) => string = failureText,
) {
  const id = useId();
  const [given, setGiven] = useState<Partial<Answers>>({});
  const changes = Object.fromEntries(
    Object.entries(given).filter(([name, value]) => value !== stored[name as keyof Answers]),
  ) as Partial<Answers>;

  const saving = useMutation({
    mutationFn: () =>
      once([id], async () => {
        const { userInfo } = getSession();
        const wasSignedIn = isSignedIn(userInfo);
        try {
          await save(changes);
          setGiven({});
        } catch (error) {
          // Whose session has ended meanwhile hears of that.
          if (!wasSignedIn || isSignedIn(userInfo)) showToast(explain(error));
        }
      }),
  });

  return {
    answers: { ...stored, ...changes },
    answer: (more: Partial<Answers>) => {
      if (!saving.isPending) setGiven((before) => ({ ...before, ...more }));
    },
    changes,
    isChanged: Object.keys(changes).length > 0,
    save: () => saving.mutate(),
    isSaving: saving.isPending,
  };
}
