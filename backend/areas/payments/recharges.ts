import { randomUUID } from 'node:crypto';
import { toCustomLocaleString } from '#/i18n/numbers';
import { allow, Refusal, type Answers, type Caller } from '../../answers';
import { billFor } from '../../bills';

/** Recharges are numbered apart from the orders, which are paid in the same ways. */
const FIRST = 900_001;

export const recharges = {
  CREATE_SERVICE_REQUEST_FOR_RECHARGE({ amount }, { world, phone }) {
    if (!/^[1-9]\d*$/.test(amount)) throw new Refusal('This is not an amount');
    const RequestId = FIRST + world.recharges.length;
    const date = new Date().toISOString();
    world.recharges.push({ RequestId, phone, amount: Number(amount), LoginToken: randomUUID(), date, isPaid: false });
    return RequestId;
  },

  /** Leads to the page of the card gateway. */
  RECHARGE_BY_SSL({ RequestId }, caller) {
    const { LoginToken } = ownRecharge(RequestId, caller);
    const PaymentAmount = toCustomLocaleString(billFor(Number(RequestId), caller.world)!.amount);
    const query = new URLSearchParams({ Token: LoginToken, RequestId: String(RequestId), PaymentAmount });
    return new Response(null, { status: 303, headers: { Location: `/home/PayByToken?${query}` } });
  },

  /** The office looks at the slip before the money counts. */
  UPDATE_SERVICE_REQUEST_FOR_RECHARGE({ serviceRequestId, imageUrl }, caller) {
    ownRecharge(serviceRequestId, caller).slip = imageUrl;
    return {};
  },
} satisfies Answers;

function ownRecharge(id: number | string, { world, phone }: Caller) {
  const recharge = world.recharges.find(({ RequestId }) => RequestId === Number(id));
  allow(recharge?.phone === phone);
  return recharge!;
}
