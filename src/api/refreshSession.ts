import { useQuery } from '@tanstack/react-query';
import { getSession, setUserInfo, useAuth } from '#/state/session';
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

/** What doesn't arrive stays as it was. A guest has no record, but he, too, is told of a newer release. */
async function refreshSession() {
  await Promise.allSettled([
    getSession().isLoggedin && readUser(),
    ask(ApiEndpoints.GET_APP_INFO, {}).then((appInfo) => useAuth.setState({ appInfo })),
  ]);
  return null;
}

/** Reads anew what the session holds of the user and the app, whenever the screen opens. */
export const useFreshSession = () => void useQuery({ queryKey: sessionKey, queryFn: refreshSession });
