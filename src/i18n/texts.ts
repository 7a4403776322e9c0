import i18next from 'i18next';
import { initReactI18next, useTranslation } from 'react-i18next';
import bn from './bn.json';
import en from './en.json';

export type LanguageCode = 'bn' | 'en';
type Texts = typeof bn;
/** A text of the tables: its group, a colon and its name. */
export type TextKey = {
  [Group in keyof Texts]: `${Group}:${Extract<keyof Texts[Group], string>}`;
}[keyof Texts];
/** A text that belongs to one screen, or comes from the back end, in both languages. */
export interface TextPair {
  en: string;
  bn: string;
}
export type AppText = TextKey | TextPair;

/** Has every text there from now on, in the given language. */
export const startTexts = (lng: LanguageCode) =>
  i18next.use(initReactI18next).init({
    resources: { bn, en },
    lng,
    fallbackLng: 'bn',
    keySeparator: false,
    showSupportNotice: false,
    // A form in steps begins at the first; it says how many there are when its screen is there.
    interpolation: { escapeValue: false, defaultVariables: { currStep: 1, totalStep: 1 } },
  });

/** A language as the back end names it. */
export type ApiLanguage = 'bengali' | 'english';

/** The current language as the back end names it. */
export const apiLanguage = (): ApiLanguage => (i18next.language === 'bn' ? 'bengali' : 'english');

/** A pair's text in a language. What the back end has named in one language only is called so in both. */
export const textIn = ({ en, bn }: TextPair, isBn: boolean) => (isBn ? bn || en : en || bn) || '';

/** The same in the current language, for what isn't drawn. */
export const textOf = (text: TextPair) => textIn(text, i18next.language === 'bn');

export function useTexts() {
  const { t, i18n } = useTranslation();
  const isBn = i18n.language === 'bn';
  return {
    isBn,
    /** As the back end names it. */
    language: isBn ? ('bengali' as const) : ('english' as const),
    /** Numbers among the values are written in Latin digits in both languages. */
    t: (text: AppText, values?: Record<string, string | number>): string =>
      typeof text === 'string' ? t(text, values) : textIn(text, isBn),
  };
}
