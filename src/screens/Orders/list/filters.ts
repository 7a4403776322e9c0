import dayjs from 'dayjs';
import type { AppText, TextPair } from '#/i18n/texts';
import { serviceGroups, type OrderListQuery } from '#/records/orders';
import { daysOf, type DayRange, type Period } from '#/records/periods';

/** What narrows the list of orders, and how that is sorted. */
export interface OrderFilters {
  serviceDate: DayRange | null;
  orderDate: Period | null;
  vehicleId: number | null;
  /** One of `serviceGroups`. */
  group: number | null;
  phone: string | null;
  orderId: string | null;
  activeOnly: boolean;
  oldestFirst: boolean;
  /** What the list is sorted by; unset it is the order date. */
  listBy: 'serviceDate' | 'orderDate' | null;
}

export const noFilters: OrderFilters = {
  serviceDate: null,
  orderDate: null,
  vehicleId: null,
  group: null,
  phone: null,
  orderId: null,
  activeOnly: false,
  oldestFirst: false,
  listBy: null,
};

/** Whether there is something to reset. The direction alone leaves nothing out. */
export const isFiltered = ({ oldestFirst: _, ...filters }: OrderFilters) => Object.values(filters).some(Boolean);

const wireDay = (day: Date | undefined) => (day ? dayjs(day).format('MM-DD-YYYY') : null);

/** The days on which the orders were placed. "Today" is the day on which it is asked. */
export const orderDays = ({ orderDate }: OrderFilters, today: Date) => orderDate && daysOf(orderDate, today);

/** The same as the back end is asked. */
export const queryOf = (filters: OrderFilters, today: Date): Omit<OrderListQuery, 'pageNumber'> => ({
  fromDate: wireDay(filters.serviceDate?.start),
  toDate: wireDay(filters.serviceDate?.end),
  OrderDateFrom: wireDay(orderDays(filters, today)?.start),
  OrderDateTo: wireDay(orderDays(filters, today)?.end),
  vehicleid: filters.vehicleId,
  service: filters.group,
  isActiveOrder: filters.activeOnly || null,
  orderByDeliveryDate: filters.listBy === 'serviceDate',
  customerphone: filters.phone,
  requestid: filters.orderId,
  orderByAscending: filters.oldestFirst,
});

export const groupNames: { value: number; label: AppText }[] = [
  { value: serviceGroups.refuel, label: 'vezizIdid:refuel' },
  { value: serviceGroups.servicing, label: { en: 'Servicing/Cleaning', bn: 'সার্ভিসিং/ক্লিনিং' } },
  { value: serviceGroups.paperwork, label: { en: 'Paperwork', bn: 'পেপারওয়ার্ক' } },
  { value: serviceGroups.subscription, label: { en: 'Service calendar', bn: 'সার্ভিস ক্যালেন্ডার' } },
  { value: serviceGroups.others, label: 'garage:others' },
  { value: serviceGroups.all, label: 'ui:all' },
];

export const sortings: { value: 'serviceDate' | 'orderDate'; label: TextPair }[] = [
  { value: 'serviceDate', label: { en: 'Service date', bn: 'সার্ভিস ডেট অনুযায়ী' } },
  { value: 'orderDate', label: { en: 'Order date', bn: 'অর্ডার ডেট অনুযায়ী' } },
];

export const quickRanges = ['today', 'tomorrow', 'week', 'month'] as const;
