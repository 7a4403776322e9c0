import { cloudIdentity } from '#/device/cloud';
import { storage } from '#/device/storage';
import { apiLanguage } from '#/i18n/texts';
import { keepLanguage } from '#/state/language';
import { getSession, setAppInfo, setAuthToken, setUserInfo } from '#/state/session';
import { ask, CallFailed, once } from './calls';
import { ApiEndpoints, type Replied } from './endpoints';
import { forget } from './endSession';
import { queries } from './queries';
import { sessionKey } from './refreshSession';
import { tellLanguage } from './tellLanguage';

type Tokens = Replied<'COMPLETE_SIGN_IN'>;

/** The code was right, but the user's record didn't come. It can be asked for again with the tokens that it brought. */
export class ProfileMissing extends Error {
  constructor(readonly tokens: Tokens) {
    super();
  }
}

let visit = 0;

/** Whoever leaves the sign-in is signed in by no late answer: another one may have taken his place. */
export const leaveSignIn = () => void visit++;

/** Signs in with the code that was sent to the phone, or with the tokens that an earlier code brought. */
export function startSession(by: string | Tokens) {
  const own = visit;
  return once(['sign-in', own, by], async () => {
    const tokens = typeof by === 'string' ? await acceptCode(by) : by;
    const { AuthToken, CloudToken } = tokens;
    const user = await ask(ApiEndpoints.GET_USER_PROFILE, { authtoken: AuthToken }).catch(() => null);
    if (own !== visit) return;
    if (!user?.Phone) throw new ProfileMissing(tokens);
    const { userInfo: expired } = getSession();
    if (expired && expired.Phone !== user.Phone) forget();
    void setAuthToken(AuthToken);
    void setUserInfo(user);
    if (CloudToken) void cloudIdentity.signIn(CloudToken);
    // He is answered, and sent messages, in the language that he uses here, also from the next start on.
    void keepLanguage();
    if (user.CurrentLanguage !== apiLanguage())
      void queries.prefetchQuery({ queryKey: ['language'], queryFn: () => tellLanguage(apiLanguage()) });
    // The home opens now: it waits for this instead of reading the user and the app information again.
    void queries.prefetchQuery({ queryKey: sessionKey, queryFn: readAppInfo });
    // What a guest was told may differ for a customer.
    void queries.invalidateQueries({}, { cancelRefetch: false });
  });
}

async function readAppInfo() {
  await setAppInfo(await ask(ApiEndpoints.GET_APP_INFO, {}));
  return null;
}

async function acceptCode(code: string) {
  const phone = (await storage.get('userPhoneNumber')) ?? '';
  const tokens = await ask(ApiEndpoints.COMPLETE_SIGN_IN, { phone, code });
  if (!tokens.AuthToken) throw new CallFailed(undefined, false);
  return tokens;
}
