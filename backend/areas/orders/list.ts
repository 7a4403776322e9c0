import { paperDay } from '#/i18n/dates';
import { serviceGroups, type OrderListQuery } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { serviceIds } from '#/records/services';
import type { Order } from '../../worlds/orders';
import { known } from '../services';
import { isOver } from './steps';

/** The orders that a list asks for, in its order. */
export function chosen(orders: Order[], query: OrderListQuery) {
  const isChosen = (order: Order) =>
    isOfKind(order, query) &&
    (!query.requestid || order.RequestId === Number(query.requestid)) &&
    (!query.vehicleid || order.vehicle.id === query.vehicleid) &&
    (!query.service || groupOf(order) === query.service) &&
    (!query.isActiveOrder || !isOver(order)) &&
    (!query.customerphone || order.customer === nationalPhone(query.customerphone)) &&
    isWithin(order.deliveryDate, query.fromDate, query.toDate) &&
    isWithin(order.orderDate, query.OrderDateFrom, query.OrderDateTo);

  const direction = query.orderByAscending ? 1 : -1;
  const dateOf = (order: Order) => (query.orderByDeliveryDate ? order.deliveryDate : order.orderDate) ?? '';
  return orders.filter(isChosen).sort((one, other) => {
    const [first, second] = [dateOf(one), dateOf(other)];
    // What has no date stands behind what has one, either way.
    if (!first !== !second) return first ? -1 : 1;
    // What was paid for as a whole stands before its parts.
    const isPart = Number(!!one.ParentId) - Number(!!other.ParentId);
    return direction * first.localeCompare(second) || isPart || direction * (one.RequestId - other.RequestId);
  });
}

function isOfKind(order: Order, { IsQuotationChild, parentId, IsVehicleInspection }: OrderListQuery) {
  if (!parentId) return IsQuotationChild === undefined || IsQuotationChild === (!!order.answersAs && !order.isChosen);
  if (order.ParentId !== Number(parentId)) return false;
  return IsVehicleInspection ? order.answersAs === 'inspection' : isQuoted(order);
}

/** A garage that was asked has named its price. */
export const isQuoted = ({ answersAs, fee }: Order) => answersAs === 'quotation' && fee > 0;

/** The list writes days as "MM-DD-YYYY", which doesn't sort. */
const sortable = (day: string) => `${day.slice(6)}-${day.slice(0, 5)}`;

function isWithin(date: string | null, from: string | null | undefined, to: string | null | undefined) {
  if (!from && !to) return true;
  const day = paperDay(date ?? '', 'YYYY-MM-DD');
  return !!day && (!from || day >= sortable(from)) && (!to || day <= sortable(to));
}

const { servicing, paperwork, subscription, refuel, others } = serviceGroups;
/** By the service itself, or else by what it belongs to. */
const groups: Record<number, number> = {
  [serviceIds.refuel]: refuel,
  [serviceIds.engineServicing]: servicing,
  [serviceIds.bikeServicing]: servicing,
  [serviceIds.allPaperwork]: paperwork,
  80: servicing,
  266: subscription,
};

function groupOf({ ServiceId, ParentId, answersAs }: Order) {
  if (ParentId && !answersAs) return subscription;
  return groups[ServiceId] ?? groups[known(ServiceId).ParentLevel] ?? others;
}
