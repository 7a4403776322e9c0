import { serviceIds } from './services';
import type { VehicleType } from './vehicles';

/** Orders, under the names that the wire uses. */

/** Where an order stands, in the back end's own word, which is also shown. */
export type OrderStatus =
  'Received' | 'Assigned' | 'Departed' | 'Ongoing' | 'Completed' | 'Cancelled' | 'Warranty Claimed';

/** The groups of services by which orders are filtered. */
export const serviceGroups = {
  all: 0,
  servicing: 50001,
  paperwork: 50007,
  others: 50008,
  subscription: 50011,
  refuel: 50012,
} as const;

/** Where a service is delivered. */
export const deliveryTypes = { garage: 1, savedAddress: 2, position: 3, typedAddress: 4 } as const;
export type DeliveryType = (typeof deliveryTypes)[keyof typeof deliveryTypes];

/** The part of the day in which a service is wanted. */
export type TimeSlot = 1 | 2 | 3;

/** One answer that the customer gave while he configured a service, such as "Engine Oil_Amount". */
export interface AdditionalInfoEntry {
  AttributeName: string;
  AttributeValue: string;
  /** Ticked as done by the garage. */
  IsFixed: boolean;
}

/** Which orders are wanted. A filter that is null or left out doesn't count; dates are "MM-DD-YYYY". */
export interface OrderListQuery {
  pageNumber: number;
  language?: string;
  /** The range of the service date. */
  fromDate?: string | null;
  toDate?: string | null;
  OrderDateFrom?: string | null;
  OrderDateTo?: string | null;
  vehicleid?: number | null;
  /** One of `serviceGroups`. */
  service?: number | null;
  isActiveOrder?: true | null;
  orderByDeliveryDate?: boolean;
  orderByAscending?: boolean;
  customerphone?: string | null;
  requestid?: number | string | null;
  /** Quotations instead of orders; without it either counts. */
  IsQuotationChild?: boolean;
  /** The quotations of this order. */
  parentId?: number | string;
  /** Its inspections instead. */
  IsVehicleInspection?: boolean;
  /** Of the order that is read again, as they came; they choose nothing. */
  CompanyId?: number | null;
  ParentId?: number | null;
}

/** What the order is to whoever reads it. Older back ends leave it out. */
interface ReadOrder {
  /** His garage does the work, or he himself. */
  IsServedByReader?: boolean;
  /** Its garage was asked for a price, and the customer has chosen another one's. */
  IsPassedOver?: boolean;
}

/** One order as lists show it. */
export interface OrderListItem extends ReadOrder {
  RequestId: number;
  /** With it the order can be paid in a browser. */
  LoginToken: string;
  ServiceId: number;
  ServiceName: string;
  EnglishName: string;
  ImageLink: string | null;
  /** A word, not a number. */
  StatusId: OrderStatus;
  StrOrderDate: string;
  /** "Jan 5 at 10:30 AM", or empty. */
  StrDeliveryDate: string;
  RequestTime: string;
  /** With any country code; missing from older back ends. */
  CustomerPhone?: string;
  /** What the customer pays, in taka: of an order paid in part, what is left. */
  CustomerFee: number;
  /** The whole price. Where it is missing nothing is known of a payment in part. */
  TotalFee?: number;
  ServiceChargePaid: boolean;
  /** What was paid above the price, and whether that was in the app. Both are left out where there is nothing to say. */
  PaidTooMuch?: number;
  IsPaidOnline?: boolean;
  /** Money was taken, and doesn't count yet. Older back ends leave it out. */
  IsPaymentBeingConfirmed?: boolean;
  Paid: boolean;
  DiscountAmount: number;
  CashBackAmount: number;
  HasCashBack: boolean;
  IsGeneralCashback: boolean;
  /** It can't be ordered any more. */
  IsDisabledSevice: boolean;
  ParentId: number | null;
  /** Of a year's visit: the price of a part has yet to be named. Left out where there is nothing to say. */
  IsLeftOpen?: boolean;
  CompanyId: number | null;
  QuotationChildCount: number | null;
  HasJobCard: boolean;
  JobCardActionRequiredFromCustomer: boolean;
  JobCardActionRequiredFromServiceProvider: boolean;
  /** The customer has agreed to its job card: of several quotations he has chosen this one. Older back ends leave it out. */
  IsAgreed?: boolean;
  /** JSON text of an object whose `text` is in both languages. */
  DeliveryTimeSlot: string | null;
  OdometerImage: string | null;

  WorkShopNameForQuotation?: string;
  WorkshopAddressForQuotation?: string | null;
  WorkShopRatingForQuotation?: number;
  WorkShopsNumberOfRatingForQuotation?: number;
  WorkshopsServiceWarrantyInMonthForQuotation?: number | null;
  /** In metres. */
  DistanceFromWorkshopForQuotation?: number | null;
}

export interface OrderTimelineEntry {
  StatusId: number;
  Name: string;
  /** The name in Bengali. */
  Description: string;
  When: string;
  ImageUrl: string | null;
}

/** It is left to the garage which oil and filters the engine gets. A year says of its visits whether it is. */
export const isPricedAtGarage = (
  { ServiceId, ParentId }: Pick<OrderListItem, 'ServiceId' | 'ParentId'>,
  isLeftOpen = !ParentId,
) => ServiceId === serviceIds.engineServicing && isLeftOpen;

/** Garages name a price for it. */
const isPricedLater = (row: OrderListItem) =>
  typeof row.QuotationChildCount === 'number' ||
  row.WorkShopNameForQuotation !== undefined ||
  isPricedAtGarage(row, row.IsLeftOpen);

/** A garage was asked for its price, and the customer hasn't agreed to that. */
export const isOnlyQuoted = ({ WorkShopNameForQuotation, IsAgreed }: OrderListItem) =>
  WorkShopNameForQuotation !== undefined && IsAgreed === false;

/** What an order costs all in all, which may yet have to be named, and what of it is still to be paid. */
export function amountsOf(row: OrderListItem) {
  const { CustomerFee, TotalFee: price = CustomerFee, Paid, ServiceChargePaid, StatusId } = row;
  const isOver = Paid || ServiceChargePaid || StatusId === 'Cancelled';
  return {
    price,
    isUnpriced: !price && !row.IsAgreed && isPricedLater(row),
    due: isOver ? 0 : Number(CustomerFee) || 0,
  };
}

/** The order as it would stand at another price: what was received stays, and with it what is left. */
export function pricedAt(price: number, row: OrderListItem): OrderListItem {
  const { price: before, due } = amountsOf(row);
  // Where nothing is known of a payment in part, nothing follows from it.
  if (price === before || row.TotalFee === undefined) return row;
  const left = price - (before - due + (row.PaidTooMuch ?? 0));
  const isPaid = left <= 0;
  return {
    ...row,
    TotalFee: price,
    CustomerFee: isPaid ? price : left,
    Paid: isPaid,
    ServiceChargePaid: isPaid,
    PaidTooMuch: isPaid ? -left : undefined,
  };
}

/** What the page of an order says that it costs; nothing as long as that has yet to be named. */
export function priceOf({ customerFee, IsQuotationChild, ServiceId }: OrderProcessHistory, row?: OrderListItem) {
  const known = { price: customerFee, isUnpriced: !customerFee && IsQuotationChild };
  const { price, isUnpriced } = row ? amountsOf(row) : known;
  // How much is refuelled may be left to the driver.
  return isUnpriced || (!price && ServiceId === serviceIds.refuel) ? null : price;
}

/** What of an order's price Torvana has taken over because its customer waits. Other cashback comes back as credit. */
export const cashbackOff = (row: Pick<OrderListItem, 'HasCashBack' | 'CashBackAmount'> | undefined) =>
  (row?.HasCashBack && row.CashBackAmount) || 0;

/** One order with all that happened to it. */
export interface OrderProcessHistory extends ReadOrder {
  list?: OrderTimelineEntry[] | null;
  orderStatus: OrderStatus;
  orderDate: string;
  deliveryDate: string | null;
  /** The whole price. */
  customerFee: number;
  customerName: string | null;
  customerPhone: string | null;
  driverName: string | null;
  driverPhone: string | null;
  /** Whom to call: 2 is the driver. */
  CallOption: number | null;
  technicianPhone: string | null;
  serviceProviderName: string | null;
  workShopAddress: string | null;
  serviceName: string;
  serviceEnglishName: string;
  ServiceId: number;
  VehicleId: number | null;
  VehicleType: VehicleType | null;
  addedByUserName: string | null;
  addedByUserType: string;
  addedByGarageAddress: string | null;
  deliveryAddressType: DeliveryType;
  orderDeliveryAddress: string | null;
  /** The name that the ordering phone gave it. */
  orderKey?: string;
  lattitude: number | null;
  longitude: number | null;
  garageLattitude: number | null;
  garageLongitude: number | null;
  /** The fuel meter after a refuelling. */
  imageUrl: string | null;
  /** A refuelling that the driver proves by photos. */
  isvezizididreq: boolean;
  isVerifiedByOwner: boolean;
  isFeedbackGiven: boolean;
  CanClaimWarranty: boolean;
  HasJobCard: boolean;
  JobCardStatus: string | null;
  /** The number of that state. Older back ends leave it out. */
  JobCardState?: number;
  JobCardActionRequiredFromCustomer: boolean;
  JobCardActionRequiredFromServiceProvider: boolean;
  /** The garage itself ordered it. */
  isSpinitiatedOrder: boolean;
  /** The garage was only asked for its price. Older back ends leave it out. */
  IsQuotationChild?: boolean;
  /** It is part of a year that is paid as a whole: that order, and what of it is to be paid before this is done. */
  Year?: { RequestId: number; AmountDue?: number };
  additionalInformations?: AdditionalInfoEntry[] | null;
}

/** What was ordered, and how. */
export interface ServiceOrderInfo {
  imageUrl: string | null;
  serviceName: string;
  serviceEnglishName: string;
  serviceBasePrice: number;
  /** HTML. */
  serviceDescription: string | null;
  serviceDescriptionInEnglish: string | null;
  coupon: string | null;
  /** JSON text like `DeliveryTimeSlot`. */
  selectedTimeSlot: string | null;
  vehicleModel: string | null;
  VehicleRegistrationNumber: string | null;
  contactPerson: 'CallMe' | 'CallMyDriver' | 'Any' | null;
}

/** A step that the garage can take next. */
export interface ServiceStatusRecord {
  Id: number;
  Name: string;
  /** The name in Bengali. */
  Description: string;
}

export interface ServiceStatusUpdate {
  requestid: number | string;
  /** One of `orderSteps`. */
  statusid: number;
  imageUrl: string | null;
  voiceUrl: string | null;
  statusNote: string;
  /** Where its job card stood when the step was chosen; null without one. Older apps don't say it. */
  JobCardState?: number | null;
}

/** How an order was paid; a payment in the app is "online". */
export type PaymentGateway = 'online' | 'cash' | 'pos' | 'bkash';

export interface ProviderPaymentInfo {
  PaymentStatus: boolean;
  /** Of what its garage got itself, unless all was paid in the app. */
  PaymentGateway: PaymentGateway | null;
  PaymenDate: string | null;
  /** What was received so far. Older back ends leave it out. */
  Amount?: number;
  /** What of that came in the app, and stays. Older back ends leave it out. */
  PaidOnline?: number;
  /** Nobody has named a price: the order costs what its garage got. Older back ends leave it out. */
  IsUnpriced?: boolean;
}

export interface FeedbackRequest {
  serviceRequestId: number | string;
  /** 1 to 5 stars. */
  review: number;
  remark?: string;
  comment?: string;
}

/** The finished order that the customer has yet to review. */
export interface FeedbackCheckResult {
  /** Nothing is to be reviewed. */
  Status?: boolean;
  serviceId?: number;
  serviceRequestId?: number;
  OrderDateTime?: string;
  ServiceEnglishName?: string;
  ServiceName?: string;
}

/** What can happen to an order, by the number of the step. */
export const orderSteps = {
  received: 1,
  assigned: 2,
  departed: 4,
  started: 5,
  done: 7,
  cancelled: 8,
  /** The customer claims warranty, which the garage refuses or grants. */
  claimed: 1014,
  refused: 1015,
  granted: 1016,
} as const;

/** Whether this was what happened to the order last. */
export const hasTaken = ({ list }: OrderProcessHistory, { statusid }: Pick<ServiceStatusUpdate, 'statusid'>) =>
  list?.at(-1)?.StatusId === statusid;

/** Warranty is for paid work that is done, once. */
export function isWarrantyClaimable(isPaid: boolean | undefined, steps: Pick<OrderTimelineEntry, 'StatusId'>[]) {
  const { done, cancelled, claimed, refused, granted } = orderSteps;
  const taken = steps.map(({ StatusId }) => StatusId);
  return !!isPaid && taken.includes(done) && ![cancelled, claimed, refused, granted].some((end) => taken.includes(end));
}
