import i18next from 'i18next';
import { initReactI18next, useTranslation } from 'react-i18next';
import { parseStored, storage } from '#/device/storage';
import type { ApiLanguage } from '#/records/accounts';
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

const CURRENT_LANGUAGE = 'lang';

const isInDhaka = () => Intl.DateTimeFormat().resolvedOptions().timeZone === 'Asia/Dhaka';

/** Starts with the language that the user chose; before any choice, Bengali in Bangladesh and English elsewhere. */
export async function startTexts() {
  const stored = parseStored<{ current?: LanguageCode }>(await storage.get(CURRENT_LANGUAGE));
  const lng = stored?.current || (isInDhaka() ? 'bn' : 'en');
  await i18next.use(initReactI18next).init({
    resources: { bn, en },
    lng,
    fallbackLng: 'bn',
    keySeparator: false,
    showSupportNotice: false,
    // A form in steps begins at the first; it says how many there are when its screen is there.
    interpolation: { escapeValue: false, defaultVariables: { currStep: 1, totalStep: 1 } },
  });
  void keepLanguage(lng);
}

/** The language of the next start. */
export const keepLanguage = (current: LanguageCode) => storage.set(CURRENT_LANGUAGE, JSON.stringify({ current }));

/** Changes every text on the screen at once, and for the next start. */
export async function setLanguage(code: LanguageCode) {
  await keepLanguage(code);
  await i18next.changeLanguage(code);
}

/** The current language as the back end names it. */
export const apiLanguage = (): ApiLanguage => (i18next.language === 'bn' ? 'bengali' : 'english');

export function useTexts() {
  const { t, i18n } = useTranslation();
  const isBn = i18n.language === 'bn';
  return {
    isBn,
    t: (text: AppText, values?: Record<string, string | number>): string =>
      typeof text === 'string' ? t(text, values) : isBn ? text.bn : text.en,
  };
}
