import { cardAfter } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import type { World } from '../../world';
import type { Order, OrderStep } from '../../worlds/orders';
import { stateOf } from './cards';
import { finish } from './finishing';
import { tellGarage } from './news';
import { isPaid } from './payments';
import { isQuotation, stepOf, take, waitsForYear } from './steps';
import { cardOf } from './terms';

/** Brings an order a step on, and with it what belongs to it: its job card, quotations that it asks for, visits of a year. */
export function advance(step: number, order: Order, world: World, details?: Partial<OrderStep>) {
  if (step === orderSteps.done) finish(order, world, details);
  else take(step, order, details);
  bringCard(order, world);
  if (step !== orderSteps.cancelled) return;
  const open = world.orders.filter(
    (one) => one.ParentId === order.RequestId && (isQuotation(one, world) || waitsForYear(one, world)),
  );
  for (const one of open) {
    advance(step, one, world);
    tellGarage(one, stepOf(step), { world });
  }
}

/** The card follows its order. */
export function bringCard(order: Order, world: World) {
  const card = cardOf(order, world);
  if (!card) return;
  const { StatusId, statusNote } = order.steps.at(-1)!;
  const state = cardAfter(card.JobStatus, StatusId, isPaid(order, world));
  if (state !== card.JobStatus) Object.assign(card, stateOf(state, statusNote));
}
