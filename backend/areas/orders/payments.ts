import { orderSteps } from '#/records/orders';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { tellGarage } from './news';

const received = ({ payments }: Order) => payments.reduce((sum, { amount }) => sum + amount, 0);

/** What has no price yet is not paid. */
export const isPaid = (order: Order) => order.fee > 0 && received(order) >= order.fee;

/** What is left to pay of an order, in taka. */
export function amountDue(order: Order) {
  const isCancelled = order.steps.some(({ StatusId }) => StatusId === orderSteps.cancelled);
  return isCancelled ? 0 : Math.max(0, order.fee - received(order));
}

/** Notes a payment in the app, without what its gateway took on top. */
export function settleOrder(world: World, order: Order, amount: number) {
  order.payments.push({ gateway: 'online', amount, date: new Date().toISOString() });
  tellGarage(order, { en: `৳${amount} was paid online`, bn: `৳${amount} অনলাইনে পেমেন্ট হয়েছে` }, world);
}
