import { useState } from 'react';

/** The answers of a form. They last as long as the screen that holds them. */
export function useForm<Answers extends object>(initial: Answers | (() => Answers)) {
  const [answers, setAnswers] = useState(initial);
  const answer = (given: Partial<Answers>) => setAnswers((before) => ({ ...before, ...given }));
  return { answers, answer };
}

export type Form<Answers extends object> = ReturnType<typeof useForm<Answers>>;
