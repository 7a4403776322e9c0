import { daysFrom, dayText, parseDate, today } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { isAgreed } from '#/records/orderAndCard';
import { isPricedAtGarage, orderSteps } from '#/records/orders';
import { Refusal } from '../../answers';
import { moveMoney, takeBack } from '../../wallets';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { inOne, tell, tellGarage } from './news';
import { isCancelled, isDone, isQuotation } from './steps';
import { cardOf, creditOf, isLeftOpen, isReduced, moveTo, termsOf } from './terms';
import { changedDay, newDay } from './times';
import { bringCard } from './together';

/** What came in so far, in taka. */
export const received = ({ payments }: Pick<Order, 'payments'>) =>
  payments.reduce((sum, { amount }) => sum + amount, 0);

/** What the app took, which only the support can change, and what the garage says that it got itself. */
export const paymentsBy = ({ payments }: Order) => ({
  app: payments.filter(({ gateway }) => gateway === 'online'),
  garage: payments.filter(({ gateway }) => gateway !== 'online'),
});

/** The whole price was paid in the app, or more, and nothing besides: the garage has nothing to note or to give back. */
export function isPaidOnline(order: Order, world: World) {
  const { app, garage } = paymentsBy(order);
  return !!app.length && !garage.length && received({ payments: app }) >= termsOf(order, world).price;
}

/** The customer has agreed to a price, though nothing may be left of it. */
export function hasPrice(order: Order, world: World) {
  const card = cardOf(order, world);
  const isEmptied = isAgreed(card) && card?.Id === order.pricedCard;
  return !!order.fee || isEmptied || termsOf(order, world).price > 0;
}

/** As long as nobody has named a price, it is what the garage took, unless that is an advance for what it will name. */
export function priceOf(order: Order, world: World) {
  const isAdvance = !isDone(order) && isPricedLater(order, world);
  return hasPrice(order, world) || isAdvance ? termsOf(order, world).price : received(order);
}

/** What has no price yet is not paid; what costs nothing is, once it is done. */
export function isPaid(order: Order, world: World) {
  const price = priceOf(order, world);
  return price ? received(order) >= price : isDone(order) && !isPricedLater(order, world);
}

/** Its garage has yet to name the price. */
const isPricedLater = (order: Order, world: World) =>
  !isAgreed(cardOf(order, world)) && (isQuotation(order, world) || isPricedAtGarage(order, isLeftOpen(order)));

/** What is left to pay of an order, in taka. */
export const amountDue = (order: Order, world: World) =>
  isCancelled(order) || isQuotation(order, world) ? 0 : Math.max(0, termsOf(order, world).price - received(order));

/** What was paid above the price, which may have been changed since. */
export const paidTooMuch = (order: Order, world: World) =>
  hasPrice(order, world) ? received(order) - priceOf(order, world) : 0;

/** bKash has taken money for an order or a recharge, and nobody has verified it yet. */
export const isBeingConfirmed = (requestId: number, { bkashPayments }: World) =>
  bkashPayments.some(
    ({ trxID, isSettled, merchantInvoiceNumber }) => trxID && !isSettled && Number(merchantInvoiceNumber) === requestId,
  );

/** Declines what can't be done with an order or a recharge until then. */
export function checkConfirmed(requestId: number, world: World) {
  if (isBeingConfirmed(requestId, world)) throw new Refusal('A payment is being confirmed. Please wait a moment.');
}

/** Declines what a garage says that it got all in all. A lower price is for whoever pays in the app. */
export function checkReceipt(order: Order, world: World, amount = Infinity) {
  if (termsOf(order, world).cashback && amount > received(order))
    throw new Refusal('The reduced price holds only for a payment in the app');
  checkConfirmed(order.RequestId, world);
}

/** Notes a payment in the app, without what its gateway took on top. */
export function settleOrder(world: World, order: Order, amount: number) {
  order.payments.push({ gateway: 'online', amount, date: new Date().toISOString() });
  const paid = { en: `${taka(amount)} was paid online`, bn: `${taka(amount)} অনলাইনে পেমেন্ট হয়েছে` };
  const before = newDay(order, world);
  if (!isDone(order) && order.payments.length === 1) waitFromNow(order, world);
  tellGarage(order, inOne(paid, leftToPay(order, world), changedDay(before, order, world)), { world });
  bringPaid(order, world);
  creditCashback(order, world);
}

/** Whoever waits for a lower price does so from the day on which he pays it, and no longer for what is added later. */
function waitFromNow(order: Order, world: World) {
  const { day } = termsOf(order, world);
  const first = order.waiting && daysFrom(today(), order.waiting.days);
  if (first && day && parseDate(day)! < first) moveTo(dayText(first), order, world);
}

/** Whoever hears of a part wants to know about the rest. */
function leftToPay(order: Order, world: World) {
  const left = amountDue(order, world);
  return left ? { en: `${taka(left)} is left to pay`, bn: `আরও ${taka(left)} বাকি আছে` } : undefined;
}

/** The customer hears what his garage says that it got, or, below 0, has given back. */
export function confirmReceipt(world: World, order: Order, amount: number) {
  const [sum, isBack] = [taka(Math.abs(amount)), amount < 0];
  const text = isBack
    ? { en: `The garage has noted ${sum} as given back`, bn: `গ্যারেজ ${sum} ফেরত দিয়েছে বলে লিখেছে` }
    : { en: `The garage has received ${sum}`, bn: `গ্যারেজ ${sum} পেয়েছে` };
  tell(order.customer, order, inOne(text, leftToPay(order, world)), { world });
  bringPaid(order, world);
  creditCashback(order, world);
}

/** The card of finished work says whether that is paid. A claim goes its own way. */
function bringPaid(order: Order, world: World) {
  if (order.steps.at(-1)!.StatusId === orderSteps.done) bringCard(order, world);
}

/**
 * What comes back as credit does so once the order is done and paid, and goes again with that payment unless it is spent.
 * Other cashback came off its price.
 */
export function creditCashback(order: Order, world: World) {
  const { customer: phone, RequestId: requestId, ServiceId, refuel, monitoring } = order;
  const amount = isReduced(order) ? 0 : creditOf(order, world);
  // No garage says that a monitoring is done, and fuel is paid at the pump: the owner says that he got it.
  const isEarned = (isDone(order) || !!monitoring) && (isPaid(order, world) || !!refuel?.isVerified);
  const credited = world.walletEntries.find((entry) => entry.requestId === requestId && entry.amount > 0);
  if (credited && !isEarned && takeBack(credited, world))
    tell(
      phone,
      order,
      {
        en: `${taka(credited.amount)} cashback was taken back from your wallet`,
        bn: `ওয়ালেট থেকে ${taka(credited.amount)} ক্যাশব্যাক ফেরত নেওয়া হয়েছে`,
      },
      { world },
    );
  if (!amount || !isEarned || credited) return;
  moveMoney({ phone, requestId, ServiceId, amount, purse: 'balance' }, world);
  tell(
    phone,
    order,
    { en: `${taka(amount)} cashback is in your wallet`, bn: `${taka(amount)} ক্যাশব্যাক পেয়েছেন` },
    { world },
  );
}
