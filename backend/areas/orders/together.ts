import { cardAfter } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import type { World } from '../../world';
import type { Order, OrderStep } from '../../worlds/orders';
import { stateOf } from './cards';
import { finish } from './finishing';
import { tellGarage } from './news';
import { isPaid } from './payments';
import { askedFor, isQuotation, stepOf, take } from './steps';
import { cardOf } from './terms';

/** Brings an order a step on, and with it what belongs to it: its job card, and the quotations that it asks for. */
export function advance(step: number, order: Order, world: World, details?: Partial<OrderStep>) {
  if (step === orderSteps.done) finish(order, world, details);
  else take(step, order, details);
  bringCard(order, world);
  if (step !== orderSteps.cancelled) return;
  const open = askedFor(order.RequestId, world).filter((asked) => isQuotation(asked, world));
  for (const asked of open) {
    advance(step, asked, world);
    tellGarage(asked, stepOf(step), world);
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
