import { cardAfter } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import type { World } from '../../world';
import type { Order, OrderStep } from '../../worlds/orders';
import { stateOf } from './cards';
import { finish } from './finishing';
import { tellGarage } from './news';
import { isPaid } from './payments';
import { askedFor, isCancelled, isQuotation, stepOf, take, waitsForYear } from './steps';
import { cardOf } from './terms';

/** Brings an order a step on, and with it what belongs to it: its job card, quotations that it asks for, visits of a year. */
export function advance(step: number, order: Order, world: World, details?: Partial<OrderStep>) {
  const wasQuotation = isQuotation(order, world);
  if (step === orderSteps.done) finish(order, world, details);
  else take(step, order, details);
  bringCard(order, world);
  if (isQuotation(order, world) !== wasQuotation) tellRivals(order, { world });
  if (step !== orderSteps.cancelled) return;
  const open = world.orders.filter(
    (one) => one.ParentId === order.RequestId && (isQuotation(one, world) || waitsForYear(one, world)),
  );
  for (const one of open) advance(step, one, world);
  // Of all visits of a year a garage hears at once.
  for (const one of open.filter(({ garage }, index) => open.findIndex((other) => other.garage === garage) === index))
    tellGarage(one, one.isAsked ? stepOf(step) : yearCancelled, { world });
}

const yearCancelled = { en: 'The year of services was cancelled', bn: 'সারা বছরের সার্ভিস বাতিল হয়েছে' };

/** Whoever was asked for the same hears that this quotation was chosen, and that it no longer is. */
export function tellRivals(order: Order, doer: Parameters<typeof tellGarage>[2]) {
  const { world } = doer;
  const text = isQuotation(order, world)
    ? { en: 'The customer is choosing among the quotations again', bn: 'কাস্টমার আবার কোটেশন বেছে নিচ্ছেন' }
    : { en: 'The customer has chosen another quotation', bn: 'কাস্টমার অন্য একটি কোটেশন বেছে নিয়েছেন' };
  askedFor(order.ParentId, world)
    .filter((other) => other !== order && isQuotation(other, world) && !isCancelled(other))
    .forEach((other) => tellGarage(other, text, doer));
}

/** The card follows its order. */
export function bringCard(order: Order, world: World) {
  const card = cardOf(order, world);
  if (!card) return;
  const { StatusId, statusNote } = order.steps.at(-1)!;
  const state = cardAfter(card.JobStatus, StatusId, isPaid(order, world));
  if (state !== card.JobStatus) Object.assign(card, stateOf(state, statusNote));
}
