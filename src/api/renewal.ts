import { Platform } from 'react-native';
import { cloudIdentity } from '#/device/cloud';
import { getSession, isSignedIn, setAuthToken } from '#/state/session';
import { ApiEndpoints } from './endpoints';
import { expireSession } from './endSession';
import { post } from './post';

let renewal: Promise<string | undefined> | undefined;

/** A new token in place of a refused one. All calls that are refused at the same time share one renewal. */
export async function renewToken(refused: string | null) {
  const { authToken } = getSession();
  if (!renewal && authToken !== refused) return authToken;
  renewal ??= askForToken(authToken).finally(() => (renewal = undefined));
  return renewal;
}

async function askForToken(refused: string | null) {
  const { userInfo } = getSession();
  const { Phone = '', CountryCode } = userInfo ?? {};
  const fireBaseToken = await cloudIdentity.token();
  const reply = await post<{ Success?: boolean; AuthToken?: string }>(ApiEndpoints.COMPLETE_SIGN_IN_NEW_APP.url, {
    authtoken: refused,
    phone: Phone.replace(CountryCode ?? '', ''),
    countryCode: CountryCode,
    fireBaseToken,
    isVerifiedFromFrontend: !fireBaseToken,
    appType: Platform.OS,
  });
  if (!isSignedIn(userInfo)) return undefined;
  if (reply?.Success && reply.AuthToken) {
    await setAuthToken(reply.AuthToken);
    return reply.AuthToken;
  }
  // Only a plain no ends the session: without one the server is merely out of reach, or out of order.
  if (reply?.Success === false) await expireSession();
  return undefined;
}
