import type { TextPair } from '#/i18n/texts';
import { notificationTypes } from '#/records/messageTypes';
import { nationalPhone } from '#/records/phone';
import { isDriver } from '#/records/roles';
import { serviceIds } from '#/records/services';
import type { Caller } from '../../answers';
import { worksAt } from '../../belongs';
import { notify } from '../../notify';
import type { Order } from '../../worlds/orders';
import { known } from '../services';
import { officeOf, staffOf } from '../staff';

export const orderedForYou = { en: 'This was ordered for you', bn: 'আপনার জন্য অর্ডার করা হয়েছে' };

/** What happened at once is told at once. */
export function inOne(...news: (TextPair | undefined)[]): TextPair {
  const told = news.filter((one) => one !== undefined);
  return { en: told.map(({ en }) => en).join('. '), bn: told.map(({ bn }) => bn).join('। ') };
}

/** By whom something was done, if by a user: he isn't told of it himself. */
type Doer = Pick<Caller, 'world'> & Partial<Pick<Caller, 'phone'>>;

export function tell(phone: string, order: Order, text: TextPair, { world, phone: doer }: Doer) {
  if (phone === doer) return;
  const { RequestId, ServiceId, customer } = order;
  const { ServiceName, EnglishName } = known(ServiceId);
  const title = { en: `${EnglishName} #${RequestId}`, bn: `${ServiceName} #${RequestId}` };
  const about = { TypeId: notificationTypes.order, RequestId, ServiceId };
  // By its number alone a driver finds what he has to refuel for others, and nobody else anything.
  const goesOn = ServiceId === serviceIds.refuel && phone !== customer && isDriver(world.users[phone] ?? null);
  const opens = goesOn ? undefined : ({ name: 'OrderStatus', params: { reqId: RequestId } } as const);
  notify(phone, { title, text, about, data: { orderid: String(RequestId) }, opens }, world);
}

/** The customer, and his driver if that one ordered it. */
export function tellCustomer(order: Order, text: TextPair, doer: Doer) {
  const { world } = doer;
  const { customer, addedBy } = order;
  tell(customer, order, text, doer);
  const user = world.users[addedBy];
  if (user && addedBy !== customer && worksAt({ user, world }, customer)) tell(addedBy, order, text, doer);
}

/**
 * Everybody in the order's garage, but for a customer who works there: he hears of it as that. Without one, the technician
 * whom the customer wanted, or else who can act for him.
 */
export function tellGarage(order: Order, text: TextPair, doer: Doer) {
  const { world } = doer;
  const { customer, garage, technician } = order;
  const staff = staffOf(garage, world).map(({ Phone }) => nationalPhone(Phone));
  if (garage) staff.filter((phone) => phone !== customer).forEach((phone) => tell(phone, order, text, doer));
  else if (technician && world.users[technician]) tell(technician, order, text, doer);
  else if (technician) officeOf(world).forEach((phone) => tell(phone, order, text, doer));
}

/** The customer, and the garage unless one of its people has done it. */
export function tellSides(order: Order, text: TextPair, caller: Caller) {
  tellCustomer(order, text, caller);
  if (!worksAt(caller, order.garage)) tellGarage(order, text, caller);
}
