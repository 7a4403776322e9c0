import { useQuery } from '@tanstack/react-query';
import { apiLanguage, type ApiLanguage } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { getSession, setUserInfo, useAuth } from '#/state/session';
import { CallFailed, readNow } from './calls';
import { ApiEndpoints } from './endpoints';
import { queries } from './queries';
import { tellLanguage } from './tellLanguage';

/** The session is read as one question, so that two screens don't read it at the same time. */
export const sessionKey = ['session'];

/** The reading that the session shows, and which one it was. */
let shown: { user: UserInfoRecord; reading: number } | undefined;
let readings = 0;

/** Reads the user's record, also into the session, in his language or another. A reply without a user is a failure. */
export async function readUser(question: { language?: ApiLanguage } = {}) {
  const before = getSession().userInfo;
  const reading = ++readings;
  const user = await readNow(ApiEndpoints.GET_USER_PROFILE, question);
  if (!user.Phone) throw new CallFailed(undefined, false);
  const { userInfo } = getSession();
  // What was saved meanwhile is newer than this answer; what was asked for earlier is older, whenever it came.
  const isNews = userInfo === before || (userInfo === shown?.user && shown!.reading < reading);
  if (isNews) {
    shown = { user, reading };
    await setUserInfo(user);
  }
  return user;
}

/** Messages come in the language of the phone that was used last: his own puts it right when he is back there. */
async function refreshUser() {
  await readUser();
  const language = apiLanguage();
  if (getSession().userInfo?.CurrentLanguage !== language)
    await queries.fetchQuery({ queryKey: ['language'], queryFn: () => tellLanguage(language), staleTime: Infinity });
}

/** What fails stays as it was. A guest has no record to read, but is told of a newer release, too. */
export async function refreshSession() {
  const { userInfo } = getSession();
  await Promise.allSettled([
    getSession().isLoggedin && refreshUser(),
    readNow(ApiEndpoints.GET_APP_INFO, {}).then((appInfo) => {
      // What a guest was told may differ for whoever has signed in meanwhile.
      if (getSession().userInfo?.Phone === userInfo?.Phone) useAuth.setState({ appInfo });
    }),
  ]);
  return null;
}

/** Reads anew what the session holds of the user and the app, whenever the screen opens. */
export const useFreshSession = () => useQuery({ queryKey: sessionKey, queryFn: refreshSession });

/** Whether that has come to an end since the app started, well or not. */
export const useIsSessionRead = () =>
  useQuery({ queryKey: sessionKey, queryFn: refreshSession, enabled: false }).isFetched;
