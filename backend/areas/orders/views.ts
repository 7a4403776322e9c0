/*
 * Shapes an order for those who read it: as a row of a list, as a full history with its steps and
 * people, and as a summary of the service that was ordered. Each is put together at the time of
 * the call from the order and the world, and the code here assigns nothing to either. Rows and
 * histories both take their status from statusShown, their price from priceOf and their day from
 * termsOf, so the two agree on an order. A row gets quotationFields on top when a garage was asked
 * for a price. driverOf also serves working.ts, which looks up there whom to notify.
 */
import { paperDay } from '#/i18n/dates';
import type { UserInfoRecord } from '#/records/accounts';
import { waitsFor } from '#/records/jobCardRights';
import { isAgreed } from '#/records/orderAndCard';
import { deliveryTypes, type OrderListItem, type OrderProcessHistory, type ServiceOrderInfo } from '#/records/orders';
import { serviceIds } from '#/records/services';
import type { Caller } from '../../answers';
import { worksAt } from '../../belongs';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { ratingOf, distanceTo } from '../garages';
import { known } from '../services';
import { isBegunByGarage, worksOn } from './access';
import { cardShown } from './cards';
import { answerOf } from './list';
import { amountDue, isBeingConfirmed, isPaid, isPaidOnline, paidTooMuch, priceOf } from './payments';
import {
  askedFor,
  beginningOf,
  isAnswered,
  isOwnWork,
  isPassedOver,
  isQuotation,
  statusShown,
  stepOf,
  waitsForYear,
  yearOf,
} from './steps';
import { cardOf, creditOf, discountOf, isLeftOpen, isReduced, termsOf } from './terms';
import { timeOf } from './times';
import { hasWarranty, warrantyMonths } from './warranty';

/**
 * The slot travels as one JSON string with its number and its text in both languages. Without a
 * time the empty result of timeOf is passed on as it is, not turned into a string. The text may
 * come from washTime while the id still comes from termsOf, so the id alone doesn't settle what is
 * shown.
 */
function slotText(order: Order, world: World) {
  const text = timeOf(order, world);
  return text && JSON.stringify({ id: termsOf(order, world).slot, text });
}

/**
 * Finds nothing for an order without a garage, so whoever uses the result has to allow for that.
 */
const providerOf = ({ garage }: Order, { garages }: World) => garages.find(({ Id }) => Id === garage);
/**
 * Searches the present vehicles only, not formerVehicles. For a vehicle that is no longer among
 * them the history gives null, while infoOf can still name the model, which the order keeps
 * itself.
 */
const vehicleOf = ({ vehicle }: Order, { vehicles }: World) => vehicles.find(({ Id }) => Id === vehicle.id);

/** The sample orders name their pictures and voices by the path in the image store, which is part of this back end. */
export const linked = (text: string, { origin }: Caller) => text.replace(/(^|,)(?=\/store\/)/g, `$1${origin}`);

/** Who is monitored, has refuelled, or drives the vehicle that the order is for. */
export function driverOf(order: Order, world: World) {
  const { monitoring, refuel } = order;
  // The first id that isn't undefined wins, in this order: monitored, refuelled, driver of the
  // vehicle. A null counts as found and ends the search. Within this function the name hides the
  // imported known, which looks up services.
  const known = [monitoring?.driver, refuel?.driver, vehicleOf(order, world)?.DriverId];
  const driver = known.find((id) => id !== undefined);
  return world.drivers.find(({ Id }) => Id === driver);
}

/** Whom the customer calls about his order: once its technician has left the garage, whoever runs that. */
function phoneFor(order: Order, world: World) {
  const user = world.users[order.technician ?? ''];
  // A technician without an account isn't taken to have left: his number stays. Only one who has
  // an account and doesn't work at the order's garage is replaced by the garage's owner, or by
  // null if that garage isn't found.
  const hasLeft = !!order.garage && !!user && !worksAt({ user, world }, order.garage);
  return hasLeft ? (providerOf(order, world)?.owner ?? null) : order.technician;
}

/**
 * Rows and histories share these, so that both say the same about whose turn it is. waitsFor is
 * asked even when there is no card and has to cope with that.
 */
function cardFields(order: Order, world: World) {
  const card = cardShown(order, world);
  return {
    HasJobCard: !!card,
    JobCardActionRequiredFromCustomer: waitsFor('customer', card),
    JobCardActionRequiredFromServiceProvider: waitsFor('garage', card),
  };
}

/** A row of a list. Among quotations that are compared, the day of the service stands in place of that of the order. */
export function listItem(order: Order, caller: Caller, isCompared: boolean): OrderListItem {
  const { world, origin } = caller;
  const { RequestId, ServiceId, orderDate } = order;
  const { day, cashback } = termsOf(order, world);
  const { ServiceName, EnglishName, IconUrl, IsGeneralCashback } = known(ServiceId);
  const HasCashBack = isReduced(order);
  const IsServedByReader = worksOn(order, caller);
  // Every order that was asked for a price under this one, answered or not. If three garages were
  // asked and two have answered with a quotation, the count in the row is 2. It is 0 if none has,
  // and null if nobody was asked.
  const asked = askedFor(RequestId, world);
  const isOpen = isQuotation(order, world);
  // Goes into the row only when above zero, together with whether the order was paid online.
  // Otherwise both fields are absent, not 0 or false.
  const excess = paidTooMuch(order, world);
  const year = yearOf(order, world);
  // CustomerFee falls back to the full price once nothing is due: with 300 due of 1000 it is 300,
  // with 0 due it is 1000 again. Whether an order is paid must therefore be read from
  // ServiceChargePaid. CashBackAmount is what came off the price if HasCashBack is set, and
  // otherwise what comes back as credit.
  return {
    RequestId,
    LoginToken: order.LoginToken,
    ServiceId,
    ServiceName,
    EnglishName,
    ImageLink: `${origin}/store/images/${IconUrl}`,
    StatusId: statusShown(order, world),
    StrOrderDate: paperDay(isCompared && isOpen ? (day ?? '') : orderDate),
    StrDeliveryDate: paperDay(day ?? '', 'MMM D [at] h:mm A'),
    // The app tells by it until when a year lasts.
    RequestTime: year ? beginningOf(year) : orderDate,
    IsServedByReader,
    CustomerPhone: order.customer,
    CustomerFee: amountDue(order, world) || priceOf(order, world),
    TotalFee: priceOf(order, world),
    ServiceChargePaid: isPaid(order, world),
    Paid: isPaid(order, world),
    ...(excess > 0 && { PaidTooMuch: excess, IsPaidOnline: isPaidOnline(order, world) }),
    IsPaymentBeingConfirmed: isBeingConfirmed(RequestId, world),
    DiscountAmount: discountOf(order, world),
    CashBackAmount: HasCashBack ? cashback : creditOf(order, world),
    HasCashBack,
    IsGeneralCashback,
    IsDisabledSevice: false,
    ParentId: order.ParentId,
    IsLeftOpen: isLeftOpen(order),
    CompanyId: order.CompanyId,
    QuotationChildCount: asked.length ? asked.filter((one) => answerOf(one, world) === 'quotation').length : null,
    ...cardFields(order, world),
    IsAgreed: isAgreed(cardOf(order, world)),
    IsPassedOver: isPassedOver(order, world),
    DeliveryTimeSlot: slotText(order, world),
    OdometerImage: linked(order.refuel?.odometerImage ?? '', caller) || null,
    ...(order.isAsked && quotationFields(order, world)),
  };
}

function quotationFields(order: Order, world: World): Partial<OrderListItem> {
  const garage = providerOf(order, world);
  if (!garage) {
    // With no garage to name, the customer's own workshop profile stands in, without rating,
    // warranty or distance. An empty workshop name gives way to the person's.
    const own = world.users[order.customer]?.MySPInfo;
    return { WorkShopNameForQuotation: own?.WorkshopName || own?.Name, WorkshopAddressForQuotation: own?.Address };
  }
  const distance = distanceTo(garage, order.place.latitude, order.place.longitude);
  const { FeedbackScore, NumberOfFeedback } = ratingOf(garage);
  // Months named on the job card come before those of the garage, which fall back to its rank:
  // rank 3 without a figure of its own gives 6. A distance of 2.5 is sent as 2500, while 0 or a
  // missing one passes through unmultiplied.
  return {
    WorkShopNameForQuotation: garage.Name,
    WorkshopAddressForQuotation: garage.Address,
    WorkShopRatingForQuotation: FeedbackScore,
    WorkShopsNumberOfRatingForQuotation: NumberOfFeedback,
    WorkshopsServiceWarrantyInMonthForQuotation: cardOf(order, world)?.SPWarrantyInMonths ?? warrantyMonths(garage),
    DistanceFromWorkshopForQuotation: distance && 1000 * distance,
  };
}

/**
 * Two roles share the name of a garage. orderedAs reads an unknown user, or one without a role, as
 * a customer.
 */
const roles = {
  customer: 'Customer',
  driver: 'Driver',
  sp: 'Garage',
  go: 'Garage',
  fa: 'Fuel Station',
  ps: 'Supplier',
};

/** As what somebody orders. */
export const orderedAs = (user: UserInfoRecord | undefined) =>
  user?.isContactCenterAdmin ? 'Torvana' : roles[user?.Role ?? 'customer'];

function yearIn(order: Order, world: World) {
  const year = yearOf(order, world);
  const AmountDue = year && amountDue(year, world);
  // The year is named when nothing is due for it, or when this visit can't begin before it is
  // paid. With 500 due, a visit that is only assigned gets the year and the 500, but one whose
  // work has started gets undefined.
  return year && (!AmountDue || waitsForYear(order, world)) ? { RequestId: year.RequestId, AmountDue } : undefined;
}

export function historyOf(order: Order, caller: Caller): OrderProcessHistory {
  const { world } = caller;
  const { place, refuel } = order;
  const { ServiceName, EnglishName } = known(order.ServiceId);
  const garage = providerOf(order, world);
  const vehicle = vehicleOf(order, world);
  const driver = driverOf(order, world);
  // Whoever placed the order, who need not be its customer. What the order noted in addedAs comes
  // before the role that this user has now.
  const adder = world.users[order.addedBy];
  const isSpinitiatedOrder = isBegunByGarage(order, world);
  return {
    list: order.steps.map(({ StatusId, When, ImageUrl }) => {
      // stepOf promises a result without checking, so a StatusId that is missing from the table of
      // steps would break the whole history here.
      const { en, bn } = stepOf(StatusId);
      return { StatusId, Name: en, Description: bn, When, ImageUrl };
    }),
    orderStatus: statusShown(order, world),
    orderDate: order.orderDate,
    deliveryDate: termsOf(order, world).day,
    customerFee: priceOf(order, world),
    customerName: order.customerName ?? world.users[order.customer]?.Name ?? null,
    customerPhone: order.customer,
    driverName: driver?.Name ?? null,
    driverPhone: driver?.Phone ?? null,
    CallOption: order.callOption,
    technicianPhone: phoneFor(order, world),
    serviceProviderName: garage?.Name ?? null,
    workShopAddress: garage?.Address ?? null,
    serviceName: ServiceName,
    serviceEnglishName: EnglishName,
    ServiceId: order.ServiceId,
    VehicleId: vehicle?.Id ?? null,
    VehicleType: vehicle?.VehicleType ?? null,
    addedByUserName: adder?.Name ?? null,
    addedByUserType: order.addedAs ?? orderedAs(adder),
    addedByGarageAddress: (isSpinitiatedOrder && place.type === deliveryTypes.garage && garage?.Address) || null,
    deliveryAddressType: place.type,
    orderDeliveryAddress: place.address,
    orderKey: order.orderKey,
    lattitude: place.latitude,
    longitude: place.longitude,
    garageLattitude: garage?.Latitude ?? null,
    garageLongitude: garage?.Longitude ?? null,
    imageUrl: refuel ? linked(refuel.meterImage, caller) : null,
    isvezizididreq: order.ServiceId === serviceIds.refuel,
    isVerifiedByOwner: !!refuel?.isVerified,
    // Of a request that is over there is nothing to review but the work itself.
    isFeedbackGiven: !!order.feedback || isOwnWork(order) || isAnswered(order.RequestId, world),
    CanClaimWarranty: hasWarranty(order, world),
    ...cardFields(order, world),
    JobCardStatus: cardShown(order, world)?.JobStatusName ?? null,
    Year: yearIn(order, world),
    JobCardState: cardShown(order, world)?.JobStatus,
    isSpinitiatedOrder,
    IsServedByReader: worksOn(order, caller),
    IsQuotationChild: isQuotation(order, world),
    IsPassedOver: isPassedOver(order, world),
    additionalInformations: order.answers.length
      ? order.answers.map((answer) => ({ ...answer, AttributeValue: linked(answer.AttributeValue, caller) }))
      : null,
  };
}

/**
 * Any other callOption finds nothing here and is sent as null. The cast in infoOf only quiets the
 * type check.
 */
const contacts = { 1: 'CallMe', 2: 'CallMyDriver', 3: 'Any' } as const;

/**
 * The base price is that of the service in the catalogue, not what this order costs; that is in
 * the row and the history.
 */
export function infoOf(order: Order, { world, origin }: Caller): ServiceOrderInfo {
  const service = known(order.ServiceId);
  return {
    imageUrl: `${origin}/store/images/${service.IconUrl}`,
    serviceName: service.ServiceName,
    serviceEnglishName: service.EnglishName,
    serviceBasePrice: service.OriginalPrice,
    serviceDescription: service.Description,
    serviceDescriptionInEnglish: service.EnglishDescription,
    coupon: order.coupon || null,
    selectedTimeSlot: slotText(order, world),
    vehicleModel: order.vehicle.model,
    VehicleRegistrationNumber: vehicleOf(order, world)?.Registration ?? null,
    contactPerson: contacts[order.callOption as keyof typeof contacts] ?? null,
  };
}
