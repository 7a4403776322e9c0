import { cloudIdentity } from '#/device/cloud';
import { storage } from '#/device/storage';
import { apiLanguage } from '#/i18n/texts';
import { getSession, setAppInfo, setAuthToken, setUserInfo } from '#/state/session';
import { ask, CallFailed, isRefusal, once } from './calls';
import { ApiEndpoints } from './endpoints';
import { forget } from './endSession';
import { queries } from './queries';
import { sessionKey } from './refreshSession';
import { tellLanguage } from './tellLanguage';

/** The code was right, but the user's record didn't come. It can be asked for again without a new code. */
export class ProfileMissing extends Error {}

/** Signs in with the code that was sent to the phone; without one, with the token that an earlier code brought. */
export const startSession = (code?: string) =>
  once(['sign-in', code], async () => {
    if (code) await acceptCode(code);
    const user = await ask(ApiEndpoints.GET_USER_PROFILE, {}).catch(() => null);
    if (!user?.Phone) throw new ProfileMissing();
    const { userInfo: expired } = getSession();
    if (expired && expired.Phone !== user.Phone) forget();
    void setUserInfo(user);
    // He is answered, and sent messages, in the language that he uses here.
    if (user.CurrentLanguage !== apiLanguage())
      void queries.prefetchQuery({ queryKey: ['language'], queryFn: () => tellLanguage(apiLanguage()) });
    // The home opens now: it waits for this instead of reading the user and the app information again.
    void queries.prefetchQuery({ queryKey: sessionKey, queryFn: readAppInfo });
    // What a guest was told may differ for a customer.
    void queries.invalidateQueries({}, { cancelRefetch: false });
  });

async function readAppInfo() {
  await setAppInfo(await ask(ApiEndpoints.GET_APP_INFO, {}));
  return null;
}

async function acceptCode(code: string) {
  const phone = (await storage.get('userPhoneNumber')) ?? '';
  try {
    const { AuthToken, CloudToken } = await ask(ApiEndpoints.COMPLETE_SIGN_IN, { phone, code });
    if (!AuthToken) throw new CallFailed(undefined, false);
    if (CloudToken) void cloudIdentity.signIn(CloudToken);
    await setAuthToken(AuthToken);
  } catch (error) {
    if (isRefusal(error) && !getSession().isLoggedin) await setAuthToken(null);
    throw error;
  }
}
