import { useQuery } from '@tanstack/react-query';
import { getSession, setAppInfo, setUserInfo, useAuth } from '#/state/session';
import { ask, CallFailed } from './calls';
import { ApiEndpoints } from './endpoints';
import type { ApiLanguage } from './records/accounts';

/** Under this key it is read, by one at a time. */
export const sessionKey = ['session'];

/** Reads the user's record into the session, in his language or another. A reply without him is none. */
export async function readUser(question: { language?: ApiLanguage } = {}) {
  const before = getSession().userInfo;
  const user = await ask(ApiEndpoints.GET_USER_PROFILE, question);
  if (!user.Phone) throw new CallFailed(undefined, false);
  // What was saved meanwhile is newer than this answer.
  if (getSession().userInfo === before) await setUserInfo(user);
}

/** What doesn't arrive stays as it was. */
async function refreshSession() {
  await Promise.allSettled([readUser(), ask(ApiEndpoints.GET_APP_INFO, {}).then(setAppInfo)]);
  return null;
}

/** Reads anew what the session holds of the user and the app, whenever the screen opens. */
export function useFreshSession() {
  const { isLoggedin } = useAuth();
  useQuery({ queryKey: sessionKey, queryFn: refreshSession, enabled: isLoggedin });
}
