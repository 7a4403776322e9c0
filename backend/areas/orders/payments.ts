import { afterCashback, isCreditedBack } from '#/records/cashback';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import { noteInWallet, walletOf } from '../../wallets';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { known } from '../services';
import { tell, tellGarage } from './news';

/** What came in so far, in taka. */
export const received = ({ payments }: Order) => payments.reduce((sum, { amount }) => sum + amount, 0);

/** What the customer pays of the price that was named, and what Torvana does because he waits. */
export const sharesOf = ({ fee, cashbackPercent = 0 }: Order) => afterCashback(fee, cashbackPercent);

/** As long as nobody has named a price, it is what the garage took. */
export const priceOf = (order: Order) => sharesOf(order).pays || received(order);

/** What has no price yet is not paid. */
export const isPaid = (order: Order) => priceOf(order) > 0 && received(order) >= priceOf(order);

const hasTaken = ({ steps }: Order, step: number) => steps.some(({ StatusId }) => StatusId === step);

/** What is left to pay of an order, in taka. */
export const amountDue = (order: Order) =>
  hasTaken(order, orderSteps.cancelled) ? 0 : Math.max(0, sharesOf(order).pays - received(order));

/** bKash has taken money for an order or a recharge, and nobody has verified it yet. */
export const isBeingConfirmed = (requestId: number, { bkashPayments }: World) =>
  bkashPayments.some(
    ({ trxID, isSettled, merchantInvoiceNumber }) => trxID && !isSettled && Number(merchantInvoiceNumber) === requestId,
  );

/** Notes a payment in the app, without what its gateway took on top. */
export function settleOrder(world: World, order: Order, amount: number) {
  order.payments.push({ gateway: 'online', amount, date: new Date().toISOString() });
  tellGarage(order, { en: `৳${amount} was paid online`, bn: `৳${amount} অনলাইনে পেমেন্ট হয়েছে` }, world);
  creditCashback(order, world);
}

/** The customer hears what his garage says that it got. */
export function confirmReceipt(world: World, order: Order, amount: number) {
  tell(order.customer, order, { en: `The garage has received ৳${amount}`, bn: `গ্যারেজ ৳${amount} পেয়েছে` }, world);
  creditCashback(order, world);
}

/** What comes back as credit does so once the order is done and paid. Other cashback came off its price. */
export function creditCashback(order: Order, world: World) {
  const { customer: phone, RequestId: requestId, ServiceId, cashBack: amount, refuel } = order;
  const { IsGeneralCashback } = known(ServiceId);
  const settings = getStaticConfig(world.appInfo.StaticConfigurations);
  const isPromised = ServiceId === serviceIds.refuel || isCreditedBack({ ServiceId, IsGeneralCashback }, settings);
  // Fuel is paid at the pump: the owner says that he got it.
  const isEarned = hasTaken(order, orderSteps.done) && (isPaid(order) || !!refuel?.isVerified);
  const isCredited = world.walletEntries.some((entry) => entry.requestId === requestId && entry.amount > 0);
  if (!amount || !isPromised || !isEarned || isCredited) return;
  const wallet = walletOf(phone, world);
  world.credits[phone] = { ...wallet, balance: wallet.balance + amount };
  noteInWallet({ phone, requestId, ServiceId, amount, purse: 'balance' }, world);
  tell(phone, order, { en: `৳${amount} cashback is in your wallet`, bn: `৳${amount} ক্যাশব্যাক পেয়েছেন` }, world);
}
