import { getSession, setAppInfo, setUserInfo } from '#/state/session';
import { ask } from './calls';
import { ApiEndpoints } from './endpoints';

/** Under this key it is read, by one at a time. */
export const sessionKey = ['session'];

/** Reads anew what the session holds of the user and the app; what doesn't arrive stays as it was. */
export async function refreshSession() {
  const phone = getSession().userInfo?.Phone;
  /** Whoever signed out meanwhile isn't brought back by a late answer. */
  const unlessGone =
    <Data>(keep: (data: Data) => Promise<void>) =>
    async (data: Data) => {
      if (getSession().userInfo?.Phone === phone) await keep(data);
    };
  await Promise.allSettled([
    ask(ApiEndpoints.GET_USER_PROFILE, {}).then(unlessGone(setUserInfo)),
    ask(ApiEndpoints.GET_APP_INFO, {}).then(unlessGone(setAppInfo)),
  ]);
  return null;
}
