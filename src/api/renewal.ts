import { Platform } from 'react-native';
import { cloudIdentity } from '#/device/cloud';
import { getSession, setAuthToken } from '#/state/session';
import { ApiEndpoints } from './endpoints';
import { post } from './post';
import { endSession } from './endSession';

let renewal: Promise<string | undefined> | undefined;

/** A new token in place of a refused one. All calls that are refused at the same time share one renewal. */
export async function renewToken(refused: string | null) {
  const { authToken } = getSession();
  if (authToken !== refused) return authToken;
  renewal ??= askForToken(refused).finally(() => (renewal = undefined));
  return renewal;
}

async function askForToken(refused: string | null) {
  const { Phone = '', CountryCode = '' } = getSession().userInfo ?? {};
  const fireBaseToken = await cloudIdentity.token();
  const reply = await post<{ Success?: boolean; AuthToken?: string }>(ApiEndpoints.COMPLETE_SIGN_IN_NEW_APP.url, {
    authtoken: refused,
    phone: Phone.replace(CountryCode, ''),
    countryCode: CountryCode,
    fireBaseToken,
    isVerifiedFromFrontend: !fireBaseToken,
    appType: Platform.OS,
  });
  // Without a reply the server is merely out of reach, and the session stays.
  if (!reply) return undefined;
  if (reply.Success && reply.AuthToken) {
    await setAuthToken(reply.AuthToken);
    return reply.AuthToken;
  }
  await endSession('expired');
  return undefined;
}
