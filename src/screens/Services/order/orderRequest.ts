import type { CouponAnswers } from '#/api/coupons';
import { midnight, parseDate } from '#/i18n/dates';
import type { OrderScreenParams } from '#/navigation/params/services';
import type { UserInfoRecord } from '#/records/accounts';
import type { AddressRecord } from '#/records/addresses';
import type { OrderDraft } from '#/records/newOrders';
import { deliveryTypes, type DeliveryType, type TimeSlot } from '#/records/orders';
import { isOffered, type OrderPrice } from '#/records/prices';
import { ordersAsCustomer, worksForGarage } from '#/records/roles';
import { traitsOf } from '#/records/services';
import { makeAndModel, type ChosenVehicle } from '#/records/vehicles';
import { isAtHomeOnly, isQuoted } from './delivery';

export const DRIVER = 2;

/** Whom to call about an order. */
export const contacts = [
  { value: 1, label: { en: 'Me', bn: 'আমাকে' } },
  { value: DRIVER, label: { en: 'My Driver', bn: 'ড্রাইভারকে' } },
  { value: 3, label: { en: 'Any one', bn: 'যেকোন একজনকে' } },
];

/** What the order form asks. */
export interface OrderAnswers extends CouponAnswers {
  /** The one chosen here, or before. */
  vehicle: ChosenVehicle | null;
  /** A vehicle in the customer's own words, where his list can't be read. */
  model: string;
  note: string;
  date: string | null;
  slot: TimeSlot | null;
  /** In days. */
  nextService: number | null;
  customerName: string;
  /** What the staff ask for the order, as typed. */
  price: string;
  delivery: DeliveryType;
  /** The delivery page was opened: what it began with counts from then on. */
  isDeliverySeen: boolean;
  ownTechnician: boolean;
  address: Partial<AddressRecord> | null;
  typedAddress: string;
  noCall: boolean;
  /** One of `contacts`. */
  contact: number | null;
}

/** What the answers come to. */
interface Settled {
  user: UserInfoRecord;
  vehicle: ChosenVehicle | undefined;
  /** The garage, or the customer's own technician. */
  provider: number | null;
  /** The customer whom staff serve. */
  customerphone: string;
  isFreeOrder: boolean;
  /** An accepted one. */
  coupon: string;
  price: OrderPrice | null;
  /** What the order says of what its price was asked for. */
  told?: OrderDraft['told'];
}

/** The order as it is sent. */
export function orderRequest(params: OrderScreenParams, answers: OrderAnswers, settled: Settled): OrderDraft {
  const { service, providerList = null } = params;
  const { user, vehicle, provider, customerphone, isFreeOrder, coupon, price, told } = settled;
  const { ownTechnician, address } = answers;
  const day = parseDate(answers.date);
  const isFoundByWords = traitsOf(service.Id).isOnRoad && !!answers.typedAddress;
  const delivery = isFoundByWords
    ? deliveryTypes.typedAddress
    : service.isHomeDelivery && (!ownTechnician || isAtHomeOnly(params))
      ? answers.delivery
      : deliveryTypes.garage;
  const isAtGarage = delivery === deliveryTypes.garage;
  return {
    category: service.CategoryId,
    service: service.Id,
    name: ordersAsCustomer(user) ? user.Name : null,
    vehicleid: vehicle?.Id ?? 0,
    makemodel: vehicle ? makeAndModel(vehicle) : answers.model,
    vehicleType: vehicle?.VehicleType,
    note: answers.note,
    coupon,
    requestedDateTime: day ? midnight(day) : null,
    deliveryTimeSlot: answers.slot ?? undefined,
    deliveryLocationType: delivery,
    provider: providerList?.length ? null : ownTechnician || isAtGarage || params.garageInfo ? provider : '',
    deliveryLocation:
      delivery === deliveryTypes.savedAddress
        ? (address?.FullAddress ?? '')
        : delivery === deliveryTypes.typedAddress
          ? answers.typedAddress
          : '',
    userAddressId: address?.Id,
    callOption: answers.contact,
    isCallToConfirm: !answers.noCall,
    customerphone,
    customername: answers.customerName || null,
    // A technician asks for what his garage has set.
    priceFromSP: answers.price || (worksForGarage(user) && !params.asked && price?.total) || 0,
    additionalServiceInformation: { ...params.additionalServiceInformation },
    told,
    // The back end adds the way, and takes off the coupon.
    preSetteledCustomerPrice: price && price.price - price.cashback,
    priceAskedFor: params.asked,
    offeredService: isOffered(params) ? params.offeredService : undefined,
    isFreeOrder,
    spRank: worksForGarage(user) ? 1 : null,
    CashBackPercentage: params.CashBackPercentage ?? 0,
    CashBackAmount: price?.credit || price?.cashback || 0,
    Email: params.Email ?? '',
    DeliveryPeriod: params.DeliveryPeriod ?? 0,
    NextServiceAfterDays: answers.nextService,
    providerList,
    orderWillBeQuot: isQuoted(params),
  };
}
