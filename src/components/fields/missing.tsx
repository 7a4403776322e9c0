import { createContext, use, useEffect, type Dispatch, type PropsWithChildren, type SetStateAction } from 'react';
import { useTexts } from '#/i18n/texts';

/** The answers without which somebody has just tried to go on, by their labels, and how often he has tried. */
export const MissingAnswers = createContext({ labels: [] as string[], tries: 0 });

/** What a field says when its own answer is among them. */
export function useMissing(label = '') {
  const { t } = useTexts();
  return use(MissingAnswers).labels.includes(label) ? t({ en: 'Required', bn: 'এটি প্রয়োজন' }) : null;
}

/** Grows with each try to go on without that answer. */
export function useTriesWithout(label: string) {
  const { labels, tries } = use(MissingAnswers);
  return labels.includes(label) ? tries : 0;
}

/** Takes the labels of fields whose text can't be what they ask for: nobody goes on from their page meanwhile. */
export const WrongAnswers = createContext<Dispatch<SetStateAction<string[]>>>(() => {});

export function useWrong(label: string, isWrong: boolean) {
  const tell = use(WrongAnswers);
  useEffect(() => {
    if (!isWrong) return;
    tell((labels) => [...labels, label]);
    return () => tell((labels) => labels.filter((one) => one !== label));
  }, [tell, label, isWrong]);
}

/** Labels that several parts of a page have in common, told apart by the part: "Air Filter: Model". */
export const labelled = (part: string, answers: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(answers).map(([label, answer]) => [`${part}: ${label}`, answer]));

/** The fields of such a part: each hears of its own answer only. */
export function PartOfPage({ label, children }: PropsWithChildren<{ label: string }>) {
  const start = `${label}: `;
  const { labels, tries } = use(MissingAnswers);
  const own = labels.filter((one) => one.startsWith(start)).map((one) => one.slice(start.length));
  return <MissingAnswers value={{ labels: own, tries }}>{children}</MissingAnswers>;
}
