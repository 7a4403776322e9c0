import type { ApiLanguage } from '#/i18n/texts';
import { changeUserInfo } from '#/state/session';
import { ask } from './calls';
import { ApiEndpoints } from './endpoints';

/** The back end answers and sends messages in the user's language. */
export async function tellLanguage(language: ApiLanguage) {
  await ask(ApiEndpoints.UPDATE_LANGUAGE, { language });
  await changeUserInfo({ CurrentLanguage: language });
  return null;
}
