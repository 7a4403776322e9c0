import { apiLanguage } from '#/i18n/texts';
import { getSession, isSignedIn } from '#/state/session';
import type { Endpoint } from './endpoints';
import { post } from './post';
import { renewToken } from './renewal';

interface ResponseEnvelope<Data> {
  Data?: Data & { Success: boolean; Note?: string };
  /** Some calls say here why they decline. */
  Message?: string;
}

/** An address with what it asks for. */
export const withQuery = (url: string, query: object) =>
  `${url}?${Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')}`;

/** Sends one call with what the session adds to it. A refused token is renewed once, and the call repeated. */
export async function handleFetch<Sent extends object, Data extends object>(
  { url, adds, isInAddress }: Endpoint<Sent, Data>,
  sent: Sent,
): Promise<ResponseEnvelope<Data> | undefined> {
  const { authToken, userInfo } = getSession();
  const wasSignedIn = isSignedIn(userInfo);
  const send = async (authtoken: string | null) => {
    const session = {
      phone: userInfo?.Phone,
      Phone: userInfo?.Phone,
      // The phone has it in front.
      countryCode: null,
      language: apiLanguage(),
      authtoke: authtoken,
      authToken: authtoken,
      AuthToken: authtoken,
    };
    const added = Object.fromEntries(adds.map((field) => [field, session[field]]));
    const token = authtoken && { authtoken };
    const reply = isInAddress
      ? await post<ResponseEnvelope<Data>>(withQuery(url, { Token: authtoken, ...sent }), { ...token })
      : await post<ResponseEnvelope<Data>>(url, { ...added, ...sent, ...token });
    return wasSignedIn && !isSignedIn(userInfo) ? undefined : reply;
  };

  const reply = await send(authToken);
  if (reply?.Data?.Note !== 'AUTH_FAILED' || !wasSignedIn) return reply;
  const renewed = await renewToken(authToken);
  if (renewed) return send(renewed);
  // The session is over, or the server out of reach.
  return isSignedIn(userInfo) ? undefined : reply;
}
