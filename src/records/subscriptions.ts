import { parseDate, plainDay } from '#/i18n/dates';

/** The services of a whole year, under the names that the wire uses. */

/** What one occurrence of a service costs within a subscription. */
export interface CalendarPrice {
  serviceId: number;
  singleUnitPrice: number;
  /** What it costs besides when it comes to the customer. */
  homeDeliveryFee: number;
}

export interface CalendarServiceSelection {
  serviceId: number;
  /** How often a year; of the engine's service "4,2": changes of oil, then of spark plugs. */
  selected: number | string;
  /** Of the whole year. */
  price: number;
  /** Only when each service is paid by itself: what came off. */
  ServicePrice?: number;
  DiscountPercent?: number;
  DiscountAmount?: number;
}

export type CalendarDelivery = 'home' | 'garage';

type PartAnswers = Record<string, string | number>;

export interface ServiceCalendarRequest {
  serviceId: number;
  vehicleId: number | null;
  appType: 'android' | 'ios';
  serviceDeliveryType: CalendarDelivery;
  discountPercantage: number;
  CashBackPercentage: null;
  CashBackAmount: null;
  /** 0 when each service is paid by itself. */
  totalPrice: number;
  additionalServiceInformationForSparkPlug: PartAnswers;
  additionalServiceInformation: PartAnswers;
  /** JSON text of a list of `CalendarServiceSelection`. */
  userResponse: string;
  DeliveryDate?: 0;
  /** Only what is paid in advance brings free repairs. */
  HasRepairWarranty: boolean;
  /** The owner, when staff order for him. */
  customerPhone: string | null;
  /** The same year has the same name, however often it is sent. */
  orderKey?: string;
}

/** One service of the year on its day. */
export interface CalendarChildRequest {
  serviceId: number;
  serviceRequestId: number;
  deliveryDate: string;
  serviceIcon: string;
  serviceNameInBangla: string;
  serviceNameInEnglish: string;
  /** It is done, or was cancelled. Older back ends leave it out. */
  isOver?: boolean;
}

/** The day on which a year is over that was ordered then. */
export function endOfYear(orderedOn: string | null | undefined) {
  const begin = parseDate(orderedOn);
  return begin && parseDate(plainDay(begin, { years: 1 }));
}
