import type { UserInfoRecord } from './accounts';
import { afterCashback, generalCashback } from './cashback';
import { parseStored } from './json';
import { isDriver, isFuelAttendant } from './roles';
import { isQuotationService, serviceIds, type ServiceAddOn, type ServiceRecord } from './services';
import type { StaticConfig } from './staticConfig';

/**
 * What a service costs, in taka. A row of the catalogue, the service's page, the order form, the order and the back end
 * all ask here, so that they name one price.
 */

/** What the price depends on besides the service. */
interface Circumstances {
  /** The offer that led to the service. */
  DiscountPercent?: number | null;
  DiscountedFixedPrice?: number | null;
  /** Help on the road: the hour by the clock and the way by road, which counts as long until it is known. */
  roadside?: { hour: number; kilometres?: number };
}

/** An offer's price is its own: nothing more comes off it, and nothing comes back. */
export const isOffered = ({ DiscountPercent, DiscountedFixedPrice }: Circumstances) =>
  !!(DiscountPercent || DiscountedFixedPrice);

/** At night, and further away than that, help on the road costs twice as much. */
const NEAR = 20;
const isNight = (hour: number) => hour >= 20 || hour <= 8;

/** What an offer makes of a price, in whole taka. */
export const offeredPrice = (price: number, { DiscountPercent, DiscountedFixedPrice }: Circumstances) =>
  Math.floor(DiscountedFixedPrice || price - (price * (DiscountPercent ?? 0)) / 100);

/** What the service itself costs, before anything is added to it or comes off it. */
export function servicePrice(
  { OriginalPrice, DiscountedPrice, GarageSpecificServicePrice }: ServiceRecord,
  { DiscountPercent, DiscountedFixedPrice, roadside }: Circumstances = {},
) {
  if (GarageSpecificServicePrice) return GarageSpecificServicePrice;
  const { hour = 12, kilometres = roadside ? Infinity : 0 } = roadside ?? {};
  if (isNight(hour) || kilometres > NEAR) return 2 * OriginalPrice;
  const offered = offeredPrice(OriginalPrice, { DiscountPercent, DiscountedFixedPrice });
  return Math.floor(Math.min(offered, DiscountedPrice || Infinity));
}

/** The price as it is written, if there is one: what it was before it was reduced, and whether more may come to it. */
export function priceText(service: ServiceRecord, price = servicePrice(service)) {
  const { OriginalPrice, DiscountedPrice, FixedPrice } = service;
  if (!OriginalPrice || !DiscountedPrice || isQuotationService(service)) return null;
  if (price === DiscountedPrice && price < OriginalPrice) return { price, before: OriginalPrice, isOpen: false };
  return { price, isOpen: !FixedPrice };
}

/** The extra that can be ordered along with the service. */
export const addOnOf = ({ HasAddOn, AddOnJson }: ServiceRecord) =>
  HasAddOn ? parseStored<{ AddOns?: ServiceAddOn[] }>(AddOnJson)?.AddOns?.[0] : undefined;

/** What a driver, or an attendant who sends a customer, earns by an order at this price. */
export function driverPoints(price: number, user: UserInfoRecord | null) {
  if (!user || !(isDriver(user) || isFuelAttendant(user))) return 0;
  return Math.floor(Math.min((user.DriverCommissionPercent * price) / 100, user.DriverCommissionCap));
}

interface Choices extends Circumstances {
  /** The chosen one of the service's `cashbackOptions`. */
  cashbackPercent?: number;
  withAddOn?: boolean;
}

/** What the service's page says of the price, and hands on to the order form. */
export function quote(service: ServiceRecord, choices: Choices, settings: StaticConfig) {
  const price = servicePrice(service, choices);
  const CashBackPercentage = (!isOffered(choices) && choices.cashbackPercent) || 0;
  const { pays, cashback } = afterCashback(price, CashBackPercentage);
  const addOnPrice = (choices.withAddOn && addOnOf(service)?.AddOnPrice) || 0;
  return {
    price,
    preSetteledCustomerPrice: isQuotationService(service) ? 0 : pays + addOnPrice,
    CashBackPercentage,
    CashBackAmount: cashback,
    gcbAmount: isOffered(choices) ? 0 : generalCashback(service, price, settings),
  };
}

interface OrderTerms {
  service: ServiceRecord;
  /** Free of charge, or to be priced by the garages. */
  isFreeOrder?: boolean;
  orderWillBeQuot?: boolean;
  /** What the service's page or its wizard asked for the answers given; without it the service's own price holds. */
  preSetteledCustomerPrice?: number | null;
  /** What has come off that price already. General cashback comes later, as credit. */
  CashBackAmount?: number;
  addOnPrice?: number;
  /** The service comes to the customer. */
  isDelivered: boolean;
  /** What the chosen garage asks for this service. */
  garagePrice?: number | null;
  /** What the service costs for the chosen kind of vehicle. */
  priceByVehicleType?: number | null;
  /** What the staff of a garage typed: all in all. */
  priceFromSP?: number;
  /** What an accepted coupon takes off. */
  couponDiscount?: number;
}

/** What an order costs; nothing as long as its price isn't known. */
export function orderPrice(terms: OrderTerms) {
  const { service, preSetteledCustomerPrice = null, isDelivered, garagePrice, priceByVehicleType, priceFromSP } = terms;
  const { addOnPrice = 0, CashBackAmount = 0, couponDiscount = 0 } = terms;
  const free = { price: 0, total: 0, pays: 0, preSetteledCustomerPrice: 0 };
  if (terms.isFreeOrder || terms.orderWillBeQuot || isQuotationService(service)) return free;
  if (priceFromSP) return { price: priceFromSP, total: priceFromSP, pays: priceFromSP, preSetteledCustomerPrice };

  const own = servicePrice(service);
  const asked = preSetteledCustomerPrice ? preSetteledCustomerPrice + CashBackAmount : own + addOnPrice;
  /** Not so when an offer, a wizard, the garage's own price or the way to the customer set it. */
  const isForAnyVehicle =
    asked === own + addOnPrice &&
    !CashBackAmount &&
    !service.GarageSpecificServicePrice &&
    service.Id !== serviceIds.roadSideHelp;
  let price = asked;
  if (garagePrice) price = addOnPrice + (isDelivered ? Math.min(garagePrice, own) : garagePrice);
  else if (priceByVehicleType && isForAnyVehicle) price = addOnPrice + priceByVehicleType;
  if (!price) return null;

  const total = price + ((isDelivered && service.HomeDeliveryFee) || 0);
  return {
    /** What a coupon is checked for. */
    price,
    total,
    pays: Math.max(0, total - CashBackAmount - couponDiscount),
    /** As it is sent. The back end adds what it knows itself: way, coupon and kind of vehicle. */
    preSetteledCustomerPrice: garagePrice ? price : preSetteledCustomerPrice,
  };
}

/** Only a fixed price that nothing else comes off can be reduced by a coupon. */
export const takesCoupon = ({ FixedPrice, HideCoupon, HasCashBack, IsGeneralCashback }: ServiceRecord) =>
  FixedPrice && !HideCoupon && !HasCashBack && !IsGeneralCashback;

/** The instalments of a credit card: in so many months, with so much on top of the price, in per mille. */
export const emiTerms = [
  { months: 36, charge: 195 },
  { months: 24, charge: 155 },
  { months: 18, charge: 115 },
  { months: 12, charge: 85 },
  { months: 9, charge: 65 },
  { months: 6, charge: 45 },
  { months: 3, charge: 30 },
] as const;

export const hasEmi = (price: number) => price >= 5000;

/** What is to be paid each month. */
export const instalment = (price: number, { months, charge }: (typeof emiTerms)[number] = emiTerms[0]) =>
  Math.floor(((1000 + charge) * price) / 1000 / months);
