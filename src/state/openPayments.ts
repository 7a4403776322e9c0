import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';
import type { BkashTransaction } from '#/records/payments';
import { getSession } from './session';

/**
 * A payment by bKash that the customer has agreed to. The device keeps it until the back end has confirmed it, also
 * through a restart: meanwhile the money may be taken already, and nothing may be paid anew.
 */
export interface OpenPayment {
  /** The order or recharge that is paid. */
  requestId: number;
  recharge: boolean;
  amount: number;
  /** The money wasn't asked for yet: none can be taken. */
  isUnsent?: boolean;
  /** Known once the money is taken. */
  transaction?: BkashTransaction;
}

/** With the phone of the user whose it is. */
type Kept = OpenPayment & { phone?: string };

export const OPEN_PAYMENTS = 'openPayments';

const readAll = async () => parseStored<Kept[]>(await storage.get(OPEN_PAYMENTS)) ?? [];
const isMine = ({ phone }: Kept) => phone === getSession().userInfo?.Phone;

export const openPayments = async () => (await readAll()).filter(isMine);

let changed = Promise.resolve();

/** One after the other and each in one go: whenever the app is killed, no payment is missing. */
function change({ requestId }: OpenPayment, now: OpenPayment[]) {
  const phone = getSession().userInfo?.Phone;
  // Whoever has signed out meanwhile finds it as it was.
  if (!phone) return changed;
  changed = changed.then(async () => {
    const others = (await readAll()).filter((one) => one.requestId !== requestId || one.phone !== phone);
    await storage.set(OPEN_PAYMENTS, JSON.stringify([...others, ...now.map((one) => ({ ...one, phone }))]));
  });
  return changed;
}

export const keepPayment = (payment: OpenPayment) => change(payment, [payment]);
export const forgetPayment = (payment: OpenPayment) => change(payment, []);
