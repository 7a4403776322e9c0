import { generalCashback } from '#/records/cashback';
import { cardTime, keepsService, priceKept, termsShown } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import { modelName, NOT_SURE } from '#/records/parts';
import { getStaticConfig } from '#/records/staticConfig';
import { findService } from '../../sample/catalogue';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { isOwnWork } from './steps';

/** The newest: a cancelled one makes way for the next. */
export const cardOf = ({ RequestId }: Order, { jobCards }: World) =>
  jobCards.findLast(({ ServiceRequestId }) => ServiceRequestId === RequestId);

/** Its cashback came off its price, because its customer waits. Other cashback comes back as credit. */
export const isReduced = ({ ServiceId, cashbackPercent }: Order) =>
  !!findService(ServiceId)?.HasCashBack && cashbackPercent !== 0;

/** Of a year's visit: whether the model of a part is left to its garage, which names that price, too. */
export const isLeftOpen = ({ ParentId, answers }: Order) =>
  ParentId ? answers.some(({ AttributeValue }) => AttributeValue === modelName(NOT_SURE)) : undefined;

/** The price, day and slot that hold for an order. */
export function termsOf(order: Order, world: World) {
  const { fee: price, deliveryDate: day, slot, isAsked } = order;
  const cashback = isReduced(order) ? order.cashBack : 0;
  const percent = cashback || isAsked ? order.cashbackPercent : 0;
  return termsShown({ price, cashback, percent, day, slot }, cardOf(order, world), isAsked);
}

/** What a coupon took off the price of what was ordered, as long as that is part of it. */
export const discountOf = (order: Order, world: World) =>
  keepsService(cardOf(order, world), order.ServiceId) ? order.discount : 0;

/**
 * What comes back as credit for what was ordered, unless that was cancelled or its customer's own work: at a lower price,
 * what that brings.
 */
export function creditOf(order: Order, world: World) {
  const { ServiceId, fee, cashBack, steps } = order;
  if (steps.at(-1)?.StatusId === orderSteps.cancelled || isOwnWork(order)) return 0;
  const kept = priceKept(cardOf(order, world), ServiceId);
  if (kept >= Math.trunc(fee)) return cashBack;
  const settings = getStaticConfig(world.appInfo.StaticConfigurations);
  const bringing = (price: number) => generalCashback(findService(ServiceId)!, price, settings) || price;
  return Math.min(kept, (cashBack * bringing(kept)) / bringing(fee));
}

/** The day that was named last holds, whoever has named it. */
export function moveTo(day: string, order: Order, world: World) {
  order.deliveryDate = day;
  const card = cardOf(order, world);
  if (card && cardTime(card).day) card.DeliveryDate = day;
}
