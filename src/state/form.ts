import { useEffect, useState } from 'react';

/** The answers of a form. They last as long as the screen that holds them. */
export function useForm<Answers extends object>(initial: Answers | (() => Answers)) {
  const [answers, setAnswers] = useState(initial);
  const answer = (given: Partial<Answers>) => setAnswers((before) => ({ ...before, ...given }));
  return { answers, answer };
}

export type Form<Answers extends object> = ReturnType<typeof useForm<Answers>>;

/** In milliseconds: whoever doesn't type for so long has finished. */
const PAUSE = 500;

/** False while something is being typed, so that nothing is asked about a half number. */
export function useSettled(typed: string) {
  const [settled, settle] = useState(typed);
  useEffect(() => {
    const timer = setTimeout(() => settle(typed), PAUSE);
    return () => clearTimeout(timer);
  }, [typed]);
  return settled === typed;
}
