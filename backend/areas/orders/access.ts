import { nationalPhone } from '#/records/phone';
import { isContactCentre, worksForGarage } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { Refusal, type Caller } from '../../answers';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { mayOrderForOthers, worksAt } from '../../belongs';
import { driverOf } from './views';

/** The people of the order's garage; without one, the technician whom the customer wanted, or who acts for him. */
export function worksOn({ garage, technician }: Order, caller: Caller) {
  if (garage || !technician) return worksAt(caller, garage);
  return technician in caller.world.users ? technician === caller.phone : isContactCentre(caller.user);
}

/** The contact centre helps out everywhere. */
const serves = (order: Order, caller: Caller) => isContactCentre(caller.user) || worksOn(order, caller);

/** What somebody has ordered for customers of the garage where he worked stays there, unless another one does it. */
function isLeft({ RequestId, garage, addedAt }: Order, caller: Caller) {
  if (!addedAt || worksAt(caller, addedAt)) return false;
  const parts = caller.world.orders.filter(({ ParentId }) => ParentId === RequestId);
  const garages = [garage, ...parts.map((part) => part.garage)].filter((one) => one !== null);
  return !garages.length || garages.includes(addedAt);
}

/** Whoever has ordered it for the customer reads it as long as he may order for him. */
export const mayRead = (order: Order, caller: Caller) =>
  order.customer === caller.phone ||
  worksAt(caller, order.customer) ||
  (order.addedBy === caller.phone && mayOrderForOthers(caller) && !isLeft(order, caller)) ||
  serves(order, caller);

/** A refuelling of the car that the caller was given, whomever else he drives for. */
export const isToRefuel = (order: Order, { world, phone }: Caller) =>
  order.ServiceId === serviceIds.refuel && nationalPhone(driverOf(order, world)?.Phone ?? '') === phone;

/** An order that the caller may see. */
export function findOrder(id: number | string, caller: Caller) {
  const order = caller.world.orders.find(({ RequestId }) => RequestId === Number(id));
  if (!order || !(mayRead(order, caller) || isToRefuel(order, caller))) throw new Refusal('This order was not found');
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
