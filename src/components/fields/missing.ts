import { createContext, use } from 'react';
import { useTexts } from '#/i18n/texts';

/** The labels of the answers without which somebody has just tried to go on. */
export const MissingAnswers = createContext<string[]>([]);

/** What a field says when its own answer is among them. */
export function useMissing(label = '') {
  const { t } = useTexts();
  return use(MissingAnswers).includes(label) ? t({ en: 'Needed to go on', bn: 'এটি প্রয়োজন' }) : null;
}
