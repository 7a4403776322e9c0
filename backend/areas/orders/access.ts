import { worksForGarage } from '#/records/roles';
import { Refusal, type Caller } from '../../answers';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { ordersForOthers, worksAt } from '../../belongs';

/** The people of the order's garage; without one, the technician whom the customer wanted. */
export const worksOn = ({ garage, technician }: Order, caller: Caller) =>
  garage ? worksAt(caller, garage) : technician === caller.phone;

/** The contact centre helps out everywhere. */
const serves = (order: Order, caller: Caller) => caller.user.isContactCenterAdmin || worksOn(order, caller);

/** Whoever has ordered it for the customer reads it as long as he may order for him. */
export const mayRead = (order: Order, caller: Caller) =>
  order.customer === caller.phone ||
  worksAt(caller, order.customer) ||
  (order.addedBy === caller.phone && ordersForOthers(caller)) ||
  serves(order, caller);

/** An order that the caller may see. */
export function findOrder(id: number | string, caller: Caller) {
  const order = caller.world.orders.find(({ RequestId }) => RequestId === Number(id));
  if (!order || !mayRead(order, caller)) throw new Refusal('This order was not found');
  return order;
}

/** An order that the caller works on. */
export function findServed(id: number | string, caller: Caller) {
  const order = findOrder(id, caller);
  if (!serves(order, caller)) throw new Refusal('Only the order’s garage can do this');
  return order;
}

/** An order of the caller's own. */
export function findOwn(id: number | string, caller: Caller) {
  const order = findOrder(id, caller);
  if (order.customer !== caller.phone) throw new Refusal('Only the customer can do this');
  return order;
}

/** The garage has ordered it for its customer, and has another share of it. */
export const isBegunByGarage = ({ isBegunByGarage: noted, addedBy }: Order, { users }: World) =>
  noted ?? worksForGarage(users[addedBy] ?? null);
