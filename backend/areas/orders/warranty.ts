import { isWarrantyClaimable, orderSteps } from '#/records/orders';
import { DAY } from '../../sample/days';
import type { Garage } from '../../sample/garages';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { isPaid } from './payments';
import { nextSteps } from './steps';

const MONTH = 30 * DAY;

/** As long as a garage hasn't said so itself: the better equipped it is, the longer it stands up for its work. */
export const warrantyMonths = (garage: Garage | undefined) =>
  garage?.details?.ServiceWarrantyInMonths ?? { 3: 6, 2: 3, 1: null }[garage?.rank ?? 1];

export function hasWarranty(order: Order, { garages }: World) {
  const months = warrantyMonths(garages.find(({ Id }) => Id === order.garage)) ?? 0;
  const end = order.steps.find(({ StatusId }) => StatusId === orderSteps.done)?.When ?? '';
  return isWarrantyClaimable(isPaid(order), order.steps) && Date.now() - Date.parse(end) < months * MONTH;
}

/** The garage brings an order on, but for the claim, which is the customer's. */
export const canTake = (step: number, order: Order, world: World) =>
  step === orderSteps.claimed ? hasWarranty(order, world) : nextSteps(order).some(({ Id }) => Id === step);
