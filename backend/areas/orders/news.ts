import type { TextPair } from '#/i18n/texts';
import { nationalPhone } from '#/records/phone';
import { isDriver } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { worksAt } from '../../belongs';
import { notify } from '../../notify';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { known } from '../services';
import { officeOf, staffOf } from '../staff';

/** The type of a notification that opens an order. */
const ORDER = 4;

export const orderedForYou = { en: 'This was ordered for you', bn: 'আপনার জন্য অর্ডার করা হয়েছে' };

export function tell(phone: string, { RequestId, ServiceId }: Order, text: TextPair, world: World) {
  const { ServiceName, EnglishName } = known(ServiceId);
  const title = { en: `${EnglishName} #${RequestId}`, bn: `${ServiceName} #${RequestId}` };
  const about = { TypeId: ORDER, RequestId, ServiceId };
  // By its number alone a driver finds what he has to refuel, and a garage nothing.
  const goesOn = ServiceId === serviceIds.refuel && isDriver(world.users[phone] ?? null);
  const screen = { ScreenName: 'OrderStatus', ScreenParameter: JSON.stringify({ reqId: RequestId }) };
  notify(phone, { title, text, about, data: { orderid: String(RequestId), ...(!goesOn && screen) } }, world);
}

/** The customer, and his driver if that one ordered it. */
export function tellCustomer(order: Order, text: TextPair, world: World) {
  const { customer, addedBy } = order;
  tell(customer, order, text, world);
  const user = world.users[addedBy];
  if (user && addedBy !== customer && worksAt({ user, world }, customer)) tell(addedBy, order, text, world);
}

/** Everybody in the order's garage; without one, the technician whom the customer wanted, or else who can act for him. */
export function tellGarage(order: Order, text: TextPair, world: World) {
  const { garage, technician } = order;
  if (garage) staffOf(garage, world).forEach(({ Phone }) => tell(nationalPhone(Phone), order, text, world));
  else if (technician && world.users[technician]) tell(technician, order, text, world);
  else if (technician) officeOf(world).forEach((phone) => tell(phone, order, text, world));
}
