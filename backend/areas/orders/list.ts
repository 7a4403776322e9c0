import { paperDay } from '#/i18n/dates';
import { cardStates } from '#/records/jobCardRights';
import { serviceGroups, type OrderListQuery } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { serviceIds } from '#/records/services';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { known } from '../services';
import { isOver, isQuotation } from './steps';
import { cardOf, termsOf } from './terms';

/** The orders that a list asks for, in its order. */
export function chosen(orders: Order[], query: OrderListQuery, world: World) {
  const isChosen = (order: Order) =>
    isOfKind(order, query, world) &&
    (!query.requestid || order.RequestId === Number(query.requestid)) &&
    (!query.vehicleid || order.vehicle.id === query.vehicleid) &&
    (!query.service || groupOf(order) === query.service) &&
    (!query.isActiveOrder || !isOver(order, world)) &&
    (!query.customerphone || order.customer === nationalPhone(query.customerphone)) &&
    isWithin(termsOf(order, world).day, query.fromDate, query.toDate) &&
    isWithin(order.orderDate, query.OrderDateFrom, query.OrderDateTo);

  const direction = query.orderByAscending ? 1 : -1;
  const dateOf = (order: Order) => (query.orderByDeliveryDate ? termsOf(order, world).day : order.orderDate) ?? '';
  return orders.filter(isChosen).sort((one, other) => {
    const [first, second] = [dateOf(one), dateOf(other)];
    // What has no date stands behind what has one, either way.
    if (!first !== !second) return first ? -1 : 1;
    // What was paid for as a whole stands before its parts.
    const isPart = Number(!!one.ParentId) - Number(!!other.ParentId);
    return direction * first.localeCompare(second) || isPart || direction * (one.RequestId - other.RequestId);
  });
}

function isOfKind(order: Order, { IsQuotationChild, parentId, IsVehicleInspection }: OrderListQuery, world: World) {
  if (!parentId) return IsQuotationChild === undefined || IsQuotationChild === isQuotation(order, world);
  const wanted = IsVehicleInspection ? 'inspection' : 'quotation';
  return order.ParentId === Number(parentId) && answerOf(order, world) === wanted;
}

const { toInspect, sentForInspection, inspectionDeclined, cancelled, draft } = cardStates;
const inspecting: number[] = [toInspect, sentForInspection, inspectionDeclined];

/** What a garage has answered that was asked for its price: that, though it may be working on another, or a look first. */
export function answerOf(order: Order, world: World) {
  const state = order.isAsked && cardOf(order, world)?.JobStatus;
  if (!state || state === cancelled || (state === draft && !order.isReworked)) return null;
  return inspecting.includes(state) ? 'inspection' : 'quotation';
}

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

function groupOf({ ServiceId, ParentId, isAsked }: Order) {
  if (ParentId && !isAsked) return subscription;
  return groups[ServiceId] ?? groups[known(ServiceId).ParentLevel] ?? others;
}
