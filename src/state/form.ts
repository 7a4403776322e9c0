import { useState } from 'react';

/** The answers of a stepped form and the step it stands on. They last as long as the screen that holds them. */
export function useForm<Answers extends object>(initial: Answers | (() => Answers), firstStep = 0) {
  const [answers, setAnswers] = useState(initial);
  const [step, goTo] = useState(firstStep);
  const answer = (given: Partial<Answers>) => setAnswers((before) => ({ ...before, ...given }));
  return { answers, answer, step, goTo };
}

export type Form<Answers extends object> = ReturnType<typeof useForm<Answers>>;
