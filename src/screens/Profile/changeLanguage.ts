import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { queries } from '#/api/queries';
import { readUser, sessionKey } from '#/api/refreshSession';
import type { ApiLanguage } from '#/i18n/texts';
import { keepLanguage, setLanguage } from '#/state/language';
import { getSession, setAppInfo } from '#/state/session';

/** The back end answers and sends messages in the user's language, so it has to know first. */
export async function changeLanguage(language: ApiLanguage) {
  const code = language === 'bengali' ? 'bn' : 'en';
  if (getSession().isLoggedin) {
    await ask(ApiEndpoints.UPDATE_LANGUAGE, { language });
    await keepLanguage(code);
    await Promise.all([readUser({ language }), ask(ApiEndpoints.GET_APP_INFO, { language }).then(setAppInfo)]);
  }
  await setLanguage(code);
  // The session was just read.
  void queries.invalidateQueries({ predicate: ({ queryKey }) => queryKey !== sessionKey });
}
