import { create } from 'zustand';
import bn from './bn.json';
import en from './en.json';

export type LanguageCode = 'bn' | 'en';
type Table = typeof bn;
/** A text of the tables: its group, a colon and its name. */
export type TextKey = {
  [Group in keyof Table]: `${Group}:${Extract<keyof Table[Group], string>}`;
}[keyof Table];
/** A text that belongs to one screen, or comes from the back end, in both languages. */
export interface TextPair {
  en: string;
  bn: string;
}
export type AppText = TextKey | TextPair;
type Values = Record<string, string | number>;

/** A language as the back end names it. */
export type ApiLanguage = 'bengali' | 'english';

export interface Texts {
  isBn: boolean;
  language: ApiLanguage;
  /** Numbers among the values are written in Latin digits in both languages. */
  t: (text: AppText, values?: Values) => string;
}

/** A pair's text in a language. What the back end has named in one language only is called so in both. */
export const textIn = ({ en, bn }: TextPair, isBn: boolean) => (isBn ? bn || en : en || bn) || '';

const filled = (text: string, values?: Values) =>
  text.replace(/{{ ?(\w+) ?}}/g, (_place, name: string) => String(values?.[name] ?? ''));

function fromTable(key: TextKey) {
  const [group, name] = key.split(':') as [string, string];
  const textOfTable = (table: Record<string, Record<string, string>>) => table[group]?.[name] ?? '';
  return { en: textOfTable(en), bn: textOfTable(bn) };
}

const textsOf = (language: ApiLanguage): Texts => {
  const isBn = language === 'bengali';
  return {
    isBn,
    language,
    t: (text, values) =>
      typeof text === 'string' ? filled(textIn(fromTable(text), isBn), values) : textIn(text, isBn),
  };
};
const bengali = textsOf('bengali');
const english = textsOf('english');

/** Every text of the app, in the language that it speaks now. */
export const useTexts = create<Texts>()(() => bengali);

export const speak = (code: LanguageCode) => useTexts.setState(code === 'bn' ? bengali : english);

/** The current language as the back end names it. */
export const apiLanguage = () => useTexts.getState().language;

/** A text in the current language, for what isn't drawn. */
export const textOf = (text: AppText) => useTexts.getState().t(text);
