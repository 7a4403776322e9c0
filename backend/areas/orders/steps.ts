import { isAgreed } from '#/records/orderAndCard';
import { orderSteps, type OrderStatus } from '#/records/orders';
import type { World } from '../../world';
import type { Order, OrderStep } from '../../worlds/orders';
import { isPaid } from './payments';
import { cardOf } from './terms';

const { received, assigned, departed, started, done, cancelled, claimed, refused, granted } = orderSteps;
const open: OrderStatus[] = ['Received', 'Assigned', 'Departed', 'Ongoing'];

/** Everything that can happen to an order: its name, where the order stands then, and where it must have stood before. */
const steps = (
  [
    [received, 'Order Received', 'অর্ডার গ্রহণ করা হয়েছে', 'Received', []],
    [assigned, 'Technician Assigned', 'টেকনিশিয়ান এসাইন করা হয়েছে', 'Assigned', open.slice(0, 1)],
    [departed, 'Technician Departed', 'টেকনিশিয়ান রওনা দিয়েছে', 'Departed', open.slice(0, 2)],
    [started, 'Work Started', 'কাজ শুরু হয়েছে', 'Ongoing', open.slice(0, 3)],
    [done, 'Work Completed', 'কাজ শেষ হয়েছে', 'Completed', open],
    [cancelled, 'Order Cancelled', 'অর্ডার বাতিল হয়েছে', 'Cancelled', open],
    [claimed, 'Warranty Claimed', 'ওয়ারেন্টি ক্লেইম করা হয়েছে', 'Warranty Claimed', ['Completed']],
    [refused, 'Warranty Claim Refused', 'ওয়ারেন্টি ক্লেইম গ্রহণ করা হয়নি', 'Completed', ['Warranty Claimed']],
    [granted, 'Warranty Service Completed', 'ওয়ারেন্টি সার্ভিস শেষ হয়েছে', 'Completed', ['Warranty Claimed']],
  ] as const
).map(([Id, en, bn, status, after]) => ({ Id, en, bn, status, after: after as readonly OrderStatus[] }));

export const stepOf = (id: number) => steps.find(({ Id }) => Id === id)!;
export const statusOf = (order: Order) => stepOf(order.steps.at(-1)!.StatusId).status;
export const isCancelled = (order: Order) => statusOf(order) === 'Cancelled';
/** The work is done, though there may be a claim. */
export const isDone = (order: Order) => ['Completed', 'Warranty Claimed'].includes(statusOf(order));

const lastDone = ({ steps }: Order) => steps.findLast(({ StatusId }) => StatusId === done);

/** When the work was done; nothing as long as it isn't, or is taken up again. */
export const doneOn = (order: Order) => (isDone(order) ? lastDone(order)?.When : undefined);

/** Its own customer has said so, who gets nothing for that. */
export const isOwnWork = (order: Order) => lastDone(order)?.by === order.customer;

/** Its garage was only asked for a price: there is no work in it yet. */
export const isQuotation = (order: Order, world: World) => !!order.isAsked && !isAgreed(cardOf(order, world));

/** Those that were asked for a price for it. */
export const askedFor = (request: number | null, { orders }: World) =>
  orders.filter(({ ParentId, isAsked }) => isAsked && ParentId === request);

/** The customer has chosen one of the quotations that he has asked for with this order. */
export const isAnswered = (request: number | null, world: World) =>
  askedFor(request, world).some((order) => !isQuotation(order, world));

/** Its garage was asked for a price, and the customer has chosen another one's. */
export const isPassedOver = (order: Order, world: World) =>
  isQuotation(order, world) && isAnswered(order.ParentId, world);

/** Where an order stands to whoever reads it: a request for quotations is over with the choice. */
export const statusShown = (order: Order, world: World) =>
  !order.garage && isAnswered(order.RequestId, world) ? 'Completed' : statusOf(order);

export const isOver = (order: Order, world: World) => ['Cancelled', 'Completed'].includes(statusShown(order, world));

/** The year that an order belongs to, if it is paid as a whole. */
export const yearOf = ({ ParentId, isAsked }: Order, { orders }: World) =>
  isAsked ? undefined : orders.find(({ RequestId, fee }) => RequestId === ParentId && fee > 0);

/** When a year begins. One that is paid as a whole does so with its payment: nobody pays for months that are over. */
export const beginningOf = ({ payments, orderDate }: Order) => payments[0]?.date ?? orderDate;

const isPaidWithYear = (order: Order, world: World) => {
  const year = yearOf(order, world);
  return !!year && isPaid(year, world);
};

/** Nobody works for a year that isn't paid. What was begun can be ended. */
export const waitsForYear = (order: Order, world: World) =>
  !!yearOf(order, world) && !isPaidWithYear(order, world) && open.slice(0, 3).includes(statusOf(order));

/**
 * What its garage can do next: nothing, as long as it was only asked for a price. Once money came in, for itself or for its
 * year, an order can't be cancelled: no call here gives it back.
 */
export const nextSteps = (order: Order, world: World) =>
  steps.filter(
    ({ Id, after }) =>
      !isQuotation(order, world) &&
      !waitsForYear(order, world) &&
      after.includes(statusShown(order, world)) &&
      Id !== claimed &&
      !(Id === cancelled && (order.payments.length || isPaidWithYear(order, world))),
  );

export const take = (StatusId: number, order: Order, details: Partial<OrderStep> = {}) =>
  order.steps.push({ ImageUrl: null, ...details, StatusId, When: new Date().toISOString() });
