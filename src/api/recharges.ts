import { apiKey } from '#/settings';
import { getSession } from '#/state/session';
import { askFlat, CallFailed } from './calls';
import { ApiEndpoints } from './endpoints';
import { withQuery } from './request';

/** Asks for a recharge of so many taka; what comes back is the number under which it is paid. */
export async function requestRecharge(amount: string) {
  const id = Number(await askFlat(ApiEndpoints.CREATE_SERVICE_REQUEST_FOR_RECHARGE, { amount }));
  if (!(id > 0)) throw new CallFailed(undefined, false);
  return id;
}

/** The page of the card gateway for a recharge: the call leads there. */
export async function gatewayPage(RequestId: number, AmountWithGatewayCharge: number) {
  const { url } = ApiEndpoints.RECHARGE_BY_SSL;
  const { authToken } = getSession();
  const answer = await fetch(withQuery(url, { Token: authToken, RequestId }), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ apikey: apiKey, authtoken: authToken, AmountWithGatewayCharge }),
  }).catch(() => undefined);
  if (!answer) throw new CallFailed(undefined, false);
  // A refusal comes from the call itself; anything but a page of the web is not opened.
  const isPage = /^https?:\/\//.test(answer.url) && !answer.url.startsWith(url);
  if (!answer.ok || !isPage) throw new CallFailed(undefined, true);
  return answer.url;
}
