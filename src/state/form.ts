import { useEffect, useState } from 'react';

/** The answers of a form. They last as long as the screen that holds them. */
export function useForm<Answers extends object>(initial: Answers | (() => Answers)) {
  const [answers, setAnswers] = useState(initial);
  const answer = (given: Partial<Answers>) => setAnswers((before) => ({ ...before, ...given }));
  return { answers, answer };
}

export type Form<Answers extends object> = ReturnType<typeof useForm<Answers>>;

type Typed<Answers> = { [Name in keyof Answers]: Answers[Name] extends string ? Name : never }[keyof Answers];

/** What makes a line to type in hold one of the answers. */
export const typedInto = <Answers extends object>({ answers, answer }: Form<Answers>, name: Typed<Answers>) => ({
  value: answers[name] as string,
  onChangeText: (text: string) => answer({ [name]: text } as unknown as Partial<Answers>),
});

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
