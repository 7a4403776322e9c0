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
  /** Known once the money is taken. */
  transaction?: BkashTransaction;
}

export const OPEN_PAYMENTS = 'openPayments';

/** Each with the phone of the user whose it is. */
const readAll = async () => parseStored<(OpenPayment & { phone?: string })[]>(await storage.get(OPEN_PAYMENTS)) ?? [];
const mine = () => getSession().userInfo?.Phone;

export const openPayments = async () => (await readAll()).filter(({ phone }) => phone === mine());

export async function forgetPayment({ requestId }: OpenPayment) {
  const others = (await readAll()).filter((one) => one.requestId !== requestId);
  await storage.set(OPEN_PAYMENTS, JSON.stringify(others));
  return others;
}

export async function keepPayment(payment: OpenPayment) {
  const others = await forgetPayment(payment);
  await storage.set(OPEN_PAYMENTS, JSON.stringify([...others, { phone: mine(), ...payment }]));
}
