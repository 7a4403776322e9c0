import { createContext, use, type PropsWithChildren } from 'react';
import { useTexts } from '#/i18n/texts';

/** The labels of the answers without which somebody has just tried to go on. */
export const MissingAnswers = createContext<string[]>([]);

/** What a field says when its own answer is among them. */
export function useMissing(label = '') {
  const { t } = useTexts();
  return use(MissingAnswers).includes(label) ? t({ en: 'Required', bn: 'এটি প্রয়োজন' }) : null;
}

/** Labels that several parts of a page have in common, told apart by the part: "Air Filter: Model". */
export const labelled = (part: string, answers: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(answers).map(([label, answer]) => [`${part}: ${label}`, answer]));

/** The fields of such a part: each hears of its own answer only. */
export function PartOfPage({ label, children }: PropsWithChildren<{ label: string }>) {
  const start = `${label}: `;
  const missing = use(MissingAnswers).filter((one) => one.startsWith(start));
  return <MissingAnswers value={missing.map((one) => one.slice(start.length))}>{children}</MissingAnswers>;
}
