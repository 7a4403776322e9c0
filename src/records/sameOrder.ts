import { paperDay } from '#/i18n/dates';
import type { OrderDraft } from './newOrders';
import { isAgreed } from './orderAndCard';
import { deliveryTypes, type DeliveryType, type OrderProcessHistory } from './orders';
import type { CalendarServiceSelection } from './subscriptions';

/** "2026-05-04 00:00:00", or with a zone: the day stands first. */
const dayOf = ({ requestedDateTime }: OrderDraft) => requestedDateTime?.slice(0, 10);

/**
 * What of an order the customer doesn't decide: it comes with his account or the service, or changes by itself between
 * two presses, as prices do. Whatever else an order says, also one day, he has decided.
 */
const undecided: Partial<Record<keyof OrderDraft, true>> = {
  phone: true,
  name: true,
  category: true,
  spRank: true,
  isFreeOrder: true,
  IsPrepaidWithZeroValue: true,
  preSetteledCustomerPrice: true,
  priceAskedFor: true,
  offeredService: true,
  CashBackAmount: true,
  told: true,
  orderKey: true,
};

/**
 * What he has decided, by its names. Of the time it is the day, and of a saved address which one. Staff type their price:
 * a number is what their garage takes by now.
 */
export function decisionsOf(order: OrderDraft) {
  const isSaved = order.deliveryLocationType === deliveryTypes.savedAddress && !!order.userAddressId;
  const place = isSaved ? { deliveryLocation: null } : { userAddressId: null };
  const typed = typeof order.priceFromSP === 'string' ? order.priceFromSP : null;
  const said = Object.entries({ ...order, ...place, requestedDateTime: dayOf(order), priceFromSP: typed });
  return Object.fromEntries(said.filter(([name, value]) => value && !(name in undecided)));
}

/** To an address of the customer's, not to a garage or to wherever he is. */
const hasAddress = (type: DeliveryType) => type === deliveryTypes.savedAddress || type === deliveryTypes.typedAddress;

type Found = Pick<
  OrderProcessHistory,
  | 'ServiceId'
  | 'VehicleId'
  | 'deliveryDate'
  | 'JobCardState'
  | 'deliveryAddressType'
  | 'orderDeliveryAddress'
  | 'serviceProviderName'
  | 'additionalInformations'
  | 'orderKey'
>;

/** What the customer wrote stands among the problems that he has ticked. */
function noteIn({ additionalInformations }: Found, note: string) {
  const problems = additionalInformations?.filter(({ AttributeName }) => AttributeName.startsWith('Text_Problem'));
  return (problems?.find(({ AttributeValue }) => AttributeValue === note) ?? problems?.[0])?.AttributeValue;
}

/** The day that the customer has named; nothing once a job card may name another. */
const dayIn = ({ deliveryDate, JobCardState: state }: Found) =>
  state && isAgreed({ JobStatus: state }) ? null : deliveryDate && paperDay(deliveryDate, 'YYYY-MM-DD');

/**
 * Whether a new order is the one that was sent. One without a key is the same if it is equal in all that both tell. A
 * garage is told by its name.
 */
export function isSameOrder(sent: OrderDraft, found: Found, garage?: string) {
  if (found.orderKey) return found.orderKey === sent.orderKey;
  const { deliveryAddressType, orderDeliveryAddress, serviceProviderName } = found;
  const note = (sent.note ?? '').trim();
  const told: [unknown, unknown][] = [
    [sent.vehicleid, found.VehicleId],
    [dayOf(sent), dayIn(found)],
    [sent.deliveryLocation?.trim(), orderDeliveryAddress?.trim()],
    [garage, serviceProviderName],
    [note, noteIn(found, note)],
  ];
  return (
    found.ServiceId === sent.service &&
    hasAddress(sent.deliveryLocationType) === hasAddress(deliveryAddressType) &&
    told.every(([one, other]) => !one || !other || one === other)
  );
}

const listed = (services: { serviceId: number }[]) =>
  [...new Set(services.map(({ serviceId }) => serviceId))].sort().join();

/** The same of a year's subscription, by the services that it consists of. */
export const isSameYear = (
  sent: Pick<CalendarServiceSelection, 'serviceId' | 'selected'>[],
  found: { serviceId: number }[],
) => listed(sent.filter(({ selected }) => String(selected).split(',').some(Number))) === listed(found);
