import { parseDate, today } from '#/i18n/dates';
import { isWarrantyOver, USUAL_MONTHS } from '#/records/jobCardMoney';
import type { JobCardResult } from '#/records/jobCards';
import { isAgreed } from '#/records/orderAndCard';
import { isWarrantyClaimable, orderSteps } from '#/records/orders';
import type { Garage } from '../../sample/garages';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { isPaid } from './payments';
import { doneOn, nextSteps } from './steps';
import { cardOf } from './terms';

/** As long as a garage hasn't said so itself: the better equipped it is, the longer it stands up for its work. */
export const warrantyMonths = (garage: Garage | undefined) =>
  garage?.details?.ServiceWarrantyInMonths ?? { 3: 6, 2: 3, 1: null }[garage?.rank ?? 1];

/** What was agreed for a job card lasts from its first day. */
export const isCardOver = ({ CreatedDate, SPWarrantyInMonths }: JobCardResult) =>
  isWarrantyOver(parseDate(CreatedDate)!, SPWarrantyInMonths ?? USUAL_MONTHS, today());

/** The warranty that was agreed for the order's job card; without one its garage's, from the end of the work. */
export function hasWarranty(order: Order, world: World) {
  const end = doneOn(order);
  if (!end || !isWarrantyClaimable(isPaid(order, world), order.steps)) return false;
  const card = cardOf(order, world);
  if (card && isAgreed(card)) return !isCardOver(card);
  const months = warrantyMonths(world.garages.find(({ Id }) => Id === order.garage));
  return !!months && !isWarrantyOver(parseDate(end)!, months, today());
}

/** The garage brings an order on, but for the claim, which is the customer's. */
export const canTake = (step: number, order: Order, world: World) =>
  step === orderSteps.claimed ? hasWarranty(order, world) : nextSteps(order, world).some(({ Id }) => Id === step);
