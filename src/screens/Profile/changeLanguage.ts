import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { queries } from '#/api/queries';
import { readUser, sessionKey } from '#/api/refreshSession';
import { tellLanguage } from '#/api/tellLanguage';
import type { ApiLanguage } from '#/i18n/texts';
import { keepLanguage, setLanguage } from '#/state/language';
import { getSession, setAppInfo } from '#/state/session';

/** Once the back end knows the language, it is the user's; what can't be read in it at once is read later. */
export async function changeLanguage(language: ApiLanguage) {
  const code = language === 'bengali' ? 'bn' : 'en';
  let isRead = true;
  if (getSession().isLoggedin) {
    await tellLanguage(language);
    await keepLanguage(code);
    const session = [readUser({ language }), ask(ApiEndpoints.GET_APP_INFO, { language }).then(setAppInfo)];
    isRead = (await Promise.allSettled(session)).every(({ status }) => status === 'fulfilled');
  }
  await setLanguage(code);
  void queries.invalidateQueries({ predicate: ({ queryKey }) => !isRead || queryKey !== sessionKey });
}
