import type { UserInfoRecord } from './accounts';
import { afterCashback, generalCashback } from './cashback';
import { parseStored } from './json';
import { isDriver, isFuelAttendant } from './roles';
import { isQuotationService, serviceIds, traitsOf, type ServiceAddOn, type ServiceRecord } from './services';
import type { StaticConfig } from './staticConfig';

/**
 * What an order costs, in taka. Whoever names a price (a row of the catalogue, the service's page, its wizard, the order
 * form, the order that is sent, the back end) hands the parts to `orderPrice`, which alone adds them up.
 */

/** Of the offer that led to a service. Its price is its own: nothing more comes off it, and nothing comes back. */
export interface Offer {
  /** The service that it was made for, where it holds for another one, too. */
  offeredService?: number | null;
  DiscountPercent?: number | null;
  DiscountedFixedPrice?: number | null;
}

/** What was asked for a price: of what, the question itself, and how many of it are wanted. */
export interface PriceQuestion {
  of: string;
  sent: object;
  times?: number;
}

/** What the page of a service, or its wizard, knows of the price and hands on. */
export interface PriceParts extends Offer {
  /** The service's own share for the answers given. Without it, its record says what it costs. */
  base?: number | null;
  /** Help on the road: the hour by the clock and the way by road, which counts as long until it is known. */
  roadside?: { hour: number; kilometres?: number };
  /** What was chosen along with it: oil and filters, a wash, a polish. */
  extras?: number | null;
  /** The extra of `addOnOf`. It is no part of an offer, nor of what is paid back. */
  isAddOnSelected?: boolean;
  /** The chosen one of `cashbackOptions`: so much of the price is Torvana's for whoever waits. */
  CashBackPercentage?: number;
}

/** What else decides on it, as it is now. */
interface PriceTerms {
  isFreeOrder?: boolean;
  /** The garages name their prices first. */
  isQuoted?: boolean;
  /** What the service itself costs in the garage that gets the order, if it has set a price. */
  garagePrice?: number | null;
  /** What it costs for the kind of vehicle, if that makes a difference. */
  priceByVehicleType?: number | null;
  /** The service comes to the customer. */
  isDelivered?: boolean;
  /** What staff have typed: all in all. */
  typedPrice?: number;
  /** What an accepted coupon takes off. */
  couponDiscount?: number;
}

export const isOffered = ({ DiscountPercent, DiscountedFixedPrice }: Offer) =>
  !!(DiscountPercent || DiscountedFixedPrice);

const offeredPrice = (price: number, { DiscountPercent, DiscountedFixedPrice }: Offer) =>
  DiscountedFixedPrice || price - (price * (DiscountPercent ?? 0)) / 100;

/** At night, and further away than that, help on the road costs twice as much. */
const NEAR = 20;
const isNight = (hour: number) => hour >= 20 || hour <= 8;

/** What a service costs by its record alone. */
export const servicePrice = ({ OriginalPrice, DiscountedPrice }: ServiceRecord) =>
  Math.floor(Math.min(OriginalPrice, DiscountedPrice || Infinity));

/** The service's own share, and what it is reduced to. */
function ownShare(service: ServiceRecord, { base, roadside }: PriceParts, terms: PriceTerms) {
  // Where the service itself costs nothing, there is nothing for which a garage could ask another price.
  if (base === 0) return { full: 0 };
  const { garagePrice, priceByVehicleType } = terms;
  const set = garagePrice || base || service.GarageSpecificServicePrice || priceByVehicleType;
  if (set) return { full: set };
  const { OriginalPrice } = service;
  if (roadside && (isNight(roadside.hour) || (roadside.kilometres ?? Infinity) > NEAR))
    return { full: 2 * OriginalPrice };
  return { full: OriginalPrice, reduced: servicePrice(service) };
}

/** Help on the road has its way in its price. */
const comesHome = ({ Id, isHomeDelivery, IsOnlyHomeDelivery }: ServiceRecord, { isDelivered }: PriceTerms) =>
  isHomeDelivery && !traitsOf(Id).isOnRoad && (isDelivered || IsOnlyHomeDelivery);

const free = { price: 0, before: 0, total: 0, cashback: 0, pays: 0, credit: 0, isUnpriced: false };
/** It has yet to be named. */
const later = { ...free, isUnpriced: true };

/** What an order costs; null as long as it has no price. */
export function orderPrice(
  service: ServiceRecord,
  parts: PriceParts = {},
  terms: PriceTerms = {},
  settings: StaticConfig = {},
) {
  if (terms.isFreeOrder) return free;
  if (terms.isQuoted || isQuotationService(service)) return later;
  const { typedPrice = 0, couponDiscount = 0 } = terms;
  const { full, reduced = Infinity } = ownShare(service, parts, terms);
  const extras = parts.extras ?? 0;
  // The way to whoever calls for help is no part of an offer.
  const offer = typedPrice || service.Id === serviceIds.roadSideHelp ? {} : parts;
  const addOn = (parts.isAddOnSelected && addOnOf(service)?.AddOnPrice) || 0;
  const way = (comesHome(service, terms) && service.HomeDeliveryFee) || 0;
  // What staff have typed holds these as well.
  const asked = typedPrice
    ? Math.max(0, typedPrice - addOn - way)
    : Math.floor(Math.min(offeredPrice(full + extras, offer), reduced + extras));
  // What fuel costs shows at the pump.
  if (!asked && !typedPrice) return parts.base === 0 || service.Id === serviceIds.refuel ? later : null;

  const { cashback } = afterCashback(asked, isOffered(offer) ? 0 : (parts.CashBackPercentage ?? 0));
  const price = typedPrice || asked + addOn;
  const total = typedPrice || price + way;
  return {
    isUnpriced: false,
    /** Without the way to the customer: what a coupon is checked for. */
    price,
    total,
    /** What it would all be, had nothing been reduced. */
    before: typedPrice || full + extras + addOn + way,
    /** What Torvana pays in the customer's place, because he waits. */
    cashback,
    pays: Math.max(0, total - cashback - couponDiscount),
    /** What comes back to him. */
    credit: isOffered(offer) ? 0 : generalCashback(service, asked, settings),
  };
}

export type OrderPrice = NonNullable<ReturnType<typeof orderPrice>>;

/** The price as it is written, if there is one: what it was before it was reduced, and whether more may come to it. */
export function priceText(service: ServiceRecord, cost: OrderPrice | null) {
  if (!service.DiscountedPrice || !cost?.total) return null;
  const { total: price, before } = cost;
  return before > price ? { price, before, mayRise: false } : { price, mayRise: !service.FixedPrice };
}

/** The extra that can be ordered along with the service. */
export const addOnOf = ({ HasAddOn, AddOnJson }: ServiceRecord) =>
  HasAddOn ? parseStored<{ AddOns?: ServiceAddOn[] }>(AddOnJson)?.AddOns?.[0] : undefined;

/** What a driver, or an attendant who sends a customer, earns by an order at this price. */
export function driverPoints(price: number, user: UserInfoRecord | null) {
  if (!user || !(isDriver(user) || isFuelAttendant(user))) return 0;
  return Math.floor(Math.min((user.DriverCommissionPercent * Math.floor(price)) / 100, user.DriverCommissionCap));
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
