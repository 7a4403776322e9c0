import { latinDigits, taka } from '#/i18n/numbers';
import type { ApiLanguage } from '#/i18n/texts';
import { ownPrice } from '#/records/garageOffers';
import type { HomePageTopService } from '#/records/home';
import { servicePrice, takesCoupon } from '#/records/prices';
import { traitsOf, type ServiceRecord } from '#/records/services';
import { vehicleTypes, type VehicleType } from '#/records/vehicles';
import { allow, inWordsOf, Refusal, type Answers, type Caller } from '../answers';
import { catalogue, findService } from '../sample/catalogue';
import { coupons } from '../sample/coupons';
import { ownGarage, setGaragePrice } from './garages';

const below = (parent: number) => catalogue.filter(({ ParentLevel }) => ParentLevel === parent);

/** Some are ordered themselves, though others stand below them. */
const isGroup = ({ Id, ChildCount }: ServiceRecord) =>
  !!ChildCount && (!traitsOf(Id).opensIn || !!traitsOf(Id).leadsOn);

/** The services themselves, without the groups that they stand in. */
const servicesBelow = (parent: number): ServiceRecord[] =>
  below(parent).flatMap((service) => [
    ...(isGroup(service) ? [] : [service]),
    ...(service.ChildCount ? servicesBelow(service.Id) : []),
  ]);

/** Groups of services for which the page of a garage has a tab. */
const tabs = [80, 82, 105, 140, 121, 73, 230];

/** The tiles of the home. */
const topServices = [82, 70, 80, 105, 40, 86, 196];

export const services = {
  HOME_GET_SERVICES: ({ service, language }, caller) => ({
    Services: below(Number(service)).map((one) => shown(one, caller, language)),
  }),

  /** The staff of a garage set its prices by this list, so theirs holds everything. */
  GARAGE_PROFILE_OTHER_SERVICES(_sent, caller) {
    const others = below(72).filter(({ Id }) => !tabs.includes(Id));
    return { Services: (ownGarage(caller) ? catalogue : others).map((one) => shown(one, caller)) };
  },

  GET_ULTIMATE_CHILD_SERVICES: ({ parentLevel }, caller) => ({
    ultimateChilds: servicesBelow(parentLevel ?? 0).map((one) => shown(one, caller)),
  }),

  GET_SERVICE_DETAILS: ({ service, language }, caller) => ({ Service: shown(known(service), caller, language) }),

  GET_WIZARD_SERVICES: (_sent, caller) => ({
    HomePageTopServices: topServices.map((id): HomePageTopService => {
      const { Id, ServiceName, EnglishName, IconUrl, ChildCount } = shown(known(id), caller);
      return {
        HomePageTopServiceId: Id,
        HomePageTopServiceName: ServiceName,
        HomePageTopServiceEnglishName: EnglishName,
        HomePageTopServiceIconUrl: IconUrl,
        HomePageTopServiceTapAction: ChildCount ? 'ShowChildServices' : 'ShowServiceDetail',
        ServiceName,
        EnglishName,
      };
    }),
  }),

  GET_SERVICE_PRICE_BY_VEHICLE_TYPE: ({ serviceId, vehicleType }, caller) => ({
    servicePrice:
      ownPrice(ownGarage(caller)?.prices, { ServiceId: serviceId, VehicleType: vehicleType }) ||
      priceByVehicleType(known(serviceId), vehicleType),
  }),

  GET_GARAGE_WISE_SERVICE_PRICE: (asked, caller) => ({ Price: ownPrice(ownGarage(caller)?.prices, asked) }),

  SAVE_SERVICE_PRICE({ Price, ServiceId, vehicleType, ...conditions }, caller) {
    const garage = ownGarage(caller);
    allow(!!garage);
    const price = Number(latinDigits(Price));
    if (!Price.trim() || !(price >= 0 && price < Infinity)) throw new Refusal('The price is not valid');
    setGaragePrice(garage, { ...conditions, ServiceId: known(ServiceId).Id, VehicleType: vehicleType, Price: price });
    return {};
  },

  VERIFY_COUPON_CODE({ coupon, service, serviceprice }, { user }) {
    const discount = couponDiscount(coupon, known(service), serviceprice);
    if (!discount)
      throw new Refusal({ en: 'This coupon is not valid for this service', bn: 'এই সার্ভিসে কুপনটি প্রযোজ্য নয়' });
    return {
      Note: inWordsOf(user, { en: `You get ${taka(discount)} off`, bn: `${taka(discount)} ডিসকাউন্ট পেয়েছেন` }),
      ServicePrice: serviceprice - discount,
      MaxDiscountAmount: discount,
    };
  },
} satisfies Answers;

export function known(id: number | string) {
  const service = findService(id);
  if (!service) throw new Refusal('This service was not found');
  return service;
}

/** As a caller gets it: pictures by their address, the description in his language, the price of his own garage. */
function shown(service: ServiceRecord, caller: Caller, language?: ApiLanguage): ServiceRecord {
  const store = `${caller.origin}/store/images/`;
  return {
    ...service,
    IconUrl: store + service.IconUrl,
    DescriptionImageUrl: store + service.DescriptionImageUrl,
    Description: language === 'english' ? service.EnglishDescription : service.Description,
    showTextIN_BN: language !== 'english',
    GarageSpecificServicePrice: ownPrice(ownGarage(caller)?.prices, { ServiceId: service.Id }),
  };
}

/** Cleaning and cooling a larger vehicle takes more. */
const sizeMatters = [80, 105];
const sizes: Record<VehicleType, number> = {
  [vehicleTypes.bike]: 1,
  [vehicleTypes.car]: 1,
  [vehicleTypes.suv]: 1.2,
  [vehicleTypes.micro]: 1.4,
  [vehicleTypes.other]: 1.6,
};

/** What a service costs for a kind of vehicle; 0 where that makes no difference. */
export const priceByVehicleType = (service: ServiceRecord, type: VehicleType) =>
  sizeMatters.includes(service.ParentLevel) && sizes[type] > 1
    ? Math.round((servicePrice(service) * sizes[type]) / 10) * 10
    : 0;

/** What a coupon takes off a price, in taka; 0 when it doesn't hold for the service. */
export function couponDiscount(code: string, service: ServiceRecord, price: number) {
  const coupon = coupons.find((one) => one.code === code.trim().toUpperCase());
  const holds = coupon && takesCoupon(service) && (!coupon.parent || coupon.parent === service.ParentLevel);
  return holds ? Math.floor(Math.min((coupon.percent * price) / 100, coupon.limit)) : 0;
}
