import { useEffect, useId, useState } from 'react';

/** What forms held when they were left, by the names that their keepers gave them. */
const left = new Map<string, object>();

/** For a page that opens forms, and may open them again: its name begins theirs, and what they hold lasts as long as it. */
export function useKeeper(customerPhone = '') {
  const keeper = `${useId()}/`;
  useEffect(
    () => () => left.forEach((_answers, name) => name.startsWith(keeper) && left.delete(name)),
    [keeper, customerPhone],
  );
  return keeper;
}

/** The answers of a form. They last as long as the screen that holds them, or that of its keeper. */
export function useForm<Answers extends object>(initial: Answers | ((before?: Answers) => Answers), name = '') {
  const [answers, setAnswers] = useState(() => {
    const before = left.get(name) as Answers | undefined;
    return typeof initial === 'function' ? initial(before) : (before ?? initial);
  });
  useEffect(() => {
    if (name) left.set(name, answers);
  }, [name, answers]);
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
