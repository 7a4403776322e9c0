import { storage } from '#/device/storage';
import { speak, useTexts, type LanguageCode } from '#/i18n/texts';
import { parseStored } from '#/records/json';

const CURRENT_LANGUAGE = 'lang';

const isInDhaka = () => Intl.DateTimeFormat().resolvedOptions().timeZone === 'Asia/Dhaka';

function speakIn(language: LanguageCode) {
  speak(language);
  // A browser reads a page out in its language.
  if (globalThis.document) document.documentElement.lang = language;
}

/** Starts with the language that the user chose; before any choice, Bengali in Bangladesh and English elsewhere. */
export async function restoreLanguage() {
  const stored = parseStored<{ current?: LanguageCode }>(await storage.get(CURRENT_LANGUAGE));
  const language = stored?.current || (isInDhaka() ? 'bn' : 'en');
  speakIn(language);
  void keepLanguage(language);
}

/** The language of the next start; without one it is that in use. */
export const keepLanguage = (current: LanguageCode = useTexts.getState().isBn ? 'bn' : 'en') =>
  storage.set(CURRENT_LANGUAGE, JSON.stringify({ current }));

/** Changes every text on the screen at once, and for the next start. */
export async function setLanguage(code: LanguageCode) {
  await keepLanguage(code);
  speakIn(code);
}
