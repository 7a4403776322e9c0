import { paperDay } from '#/i18n/dates';
import type { OrderDraft } from './newOrders';
import type { OrderProcessHistory } from './orders';
import type { CalendarServiceSelection } from './subscriptions';

/** "2026-05-04 00:00:00", or with a zone: the day stands first. */
const dayOf = ({ requestedDateTime }: OrderDraft) => requestedDateTime?.slice(0, 10);

/** What the customer has decided about an order. Prices follow from it, and from the hour. */
export const decisionsOf = (order: OrderDraft) => [
  dayOf(order),
  order.vehicleid,
  order.makemodel,
  order.provider || null,
  order.providerList,
  order.deliveryTimeSlot,
  order.deliveryLocationType,
  order.deliveryLocation || null,
  order.note,
  order.coupon,
  order.customername,
  order.priceFromSP || null,
  order.additionalServiceInformation,
];

/** Whether a new order is the one that was sent: for the same vehicle on the same day, as far as both are told. */
export function isSameOrder(
  sent: OrderDraft,
  { ServiceId, VehicleId, deliveryDate }: Pick<OrderProcessHistory, 'ServiceId' | 'VehicleId' | 'deliveryDate'>,
) {
  const days = [dayOf(sent), deliveryDate && paperDay(deliveryDate, 'YYYY-MM-DD')];
  const isSameDay = days.some((day) => !day) || days[0] === days[1];
  return ServiceId === sent.service && (!VehicleId || VehicleId === sent.vehicleid) && isSameDay;
}

const listed = (services: { serviceId: number }[]) =>
  [...new Set(services.map(({ serviceId }) => serviceId))].sort().join();

/** The same of a year's subscription, by the services that it consists of. */
export const isSameYear = (
  sent: Pick<CalendarServiceSelection, 'serviceId' | 'selected'>[],
  found: { serviceId: number }[],
) => listed(sent.filter(({ selected }) => String(selected).split(',').some(Number))) === listed(found);
