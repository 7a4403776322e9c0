/*
 * Finds garages for customers, shows and changes a garage's profile, and gives other areas the
 * helpers for distance, rating, code, price and place of work. Searches run over world.garages:
 * distanceTo measures, ratingOf averages the reviews, and offerIn decides through offering whether
 * a service is done there and for how much. The profile is put together from the same helpers, so
 * it agrees with the search. Changes are written straight into the garage object that the world
 * holds, and the next request sees them.
 */
import { latinDigits } from '#/i18n/numbers';
import { kilometres } from '#/records/distance';
import { isForSame, offerOf } from '#/records/garageOffers';
import { deliveryOptions, type GaragePrice } from '#/records/garages';
import { allow, Refusal, type Answers } from '../answers';
import { whyNotYet, worksAt, type Somebody } from '../belongs';
import { findService } from '../sample/catalogue';
import { DAY } from '../sample/days';
import type { Garage } from '../sample/garages';
import type { World } from '../world';
import { flagsOf, offering } from './garageSetup';
import { warrantyMonths } from './orders/warranty';
import { staffOf } from './staff';

/** In kilometres. */
const NEARBY = 40;

const washOffers = {
  en: [{ OfferText: 'Free vacuum before noon, Saturday to Thursday' }],
  bn: [{ OfferText: 'শনি থেকে বৃহস্পতিবার দুপুরের আগে ভ্যাকুয়াম ফ্রি' }],
};

export const garages = {
  // A garage whose distance isn't known is given NEARBY and then falls out, as the filter wants
  // strictly less. One at exactly 40 km falls out too.
  GET_NEARBY_GARAGES: ({ currentLat, currentLong, rank }, { world }) => ({
    GetNearestGarage_ResultList: world.garages
      .filter((garage) => garage.rank === rank)
      .map((garage) => ({
        Id: garage.Id,
        Name: garage.Name,
        Address: garage.Address,
        GaragePic: garage.GaragePic,
        Distance: distanceTo(garage, currentLat, currentLong) ?? NEARBY,
        ...ratingOf(garage),
      }))
      .filter(({ Distance }) => Distance < NEARBY)
      .sort((one, other) => one.Distance - other.Distance),
  }),

  GET_GARAGES(sent, { world }) {
    // Without the flag, a range that isn't 0 asks for the digital garages, those of rank 3;
    // otherwise all other ranks are searched. Whatever is left in conditions goes on to offerOf as
    // part of the job.
    const { serviceId, latitude, longitude, range, isDigitalGarage = !!range, vehicleType, ...conditions } = sent;
    const job = { ...conditions, VehicleType: vehicleType };
    return {
      list: world.garages
        .filter((garage) => (garage.rank === 3) === isDigitalGarage)
        .flatMap((garage) => {
          // No offer means an empty array, which flatMap drops. Unlike in the nearby list, an
          // unknown distance stays in: it passes the range filter as 0 and is also sent as 0.
          // Among equal distances the better rating comes first.
          const offer = offerIn(garage, serviceId, job);
          const distance = distanceTo(garage, latitude, longitude);
          return offer ? { garage, distance, rating: ratingOf(garage), ...offer } : [];
        })
        .filter(({ distance }) => (distance ?? 0) <= (range ?? NEARBY))
        // Those whose distance isn’t known come last.
        .sort(
          (one, other) =>
            (one.distance ?? NEARBY) - (other.distance ?? NEARBY) ||
            other.rating.FeedbackScore - one.rating.FeedbackScore,
        )
        .map(({ garage, distance, rating, price }) => ({
          value: garage.Id,
          label: garage.Name,
          address: garage.Address,
          rankValue: garage.rank,
          Distance: distance ?? 0,
          GarageSpecificServicePrice: price,
          ...rating,
        })),
    };
  },

  // Both languages travel in one JSON text inside the answer, and other garages get an empty text.
  GET_CAR_WASH_GARAGE_OFFER: ({ IsTorvanaDigitalGarage }) => ({
    GaragewiseOfferDetail: { OfferDescription: IsTorvanaDigitalGarage ? JSON.stringify(washOffers) : '' },
  }),

  GET_GARAGE_PROFILE({ Id }, caller) {
    const { world, origin } = caller;
    // Without an Id the caller asks for his own garage. If he has none, whyNotYet may give a
    // better reason than that it was not found.
    const garage = Id ? world.garages.find((one) => one.Id === Id) : ownGarage(caller);
    if (!garage) throw new Refusal((!Id && whyNotYet(caller)) || 'This garage was not found');
    const { rank, Name, Address, ImageList, PendingRank } = garage;
    const { Description, Latitude, Longitude, OffDaysList, OpenHour, ClosingHour } = garage;
    const delivery = deliveryOptions.find(({ value }) => value === garage.details?.DeliveryOption);
    return {
      ServiceProviderResult: {
        // What it says of itself takes the place of nothing else that is known of it.
        ...flagsOf(garage),
        Id: garage.Id,
        Name: world.users[garage.owner ?? '']?.Name || Name,
        WorkshopName: Name,
        Address,
        WorkshopAddress: Address,
        Description,
        Latitude,
        Longitude,
        Rank: rank,
        PendingRank,
        IsRankPending: !!PendingRank,
        GarageCode: codeOf(garage),
        ImageList: ImageList.map((image, index) => ({
          Id: index + 1,
          ImageURL: new URL(image, `${origin}/store/images/`).href,
        })),
        OffDaysList,
        OpenHour,
        ClosingHour,
        DeliveryOptionName: delivery?.label.bn ?? null,
        DeliveryOptionNameEn: delivery?.label.en ?? null,
        ServiceWarrantyInMonths: warrantyMonths(garage),
        ...offering(garage),
        ...ratingOf(garage),
      },
    };
  },

  UPDATE_GARAGE_PROFILE(sent, caller) {
    const { Id, WorkshopName, Rank, Description, Address, OffDays, OpenHour, ClosingHour, ImageList, ...details } =
      sent;
    const garage = ownGarage(caller);
    // Belonging to some garage isn't enough: the Id sent must be that of the caller's own.
    allow(!!garage && garage.Id === Id);
    // The new values are complete before any is assigned, so days off that can't be parsed leave
    // the garage as it was. An hour that hourOf can't read keeps the old one. The remaining fields
    // are merged into details, where flagsOf lets them win over what the expertise implies.
    Object.assign(garage!, {
      Name: WorkshopName,
      Description,
      Address,
      OffDaysList: JSON.parse(OffDays),
      OpenHour: hourOf(OpenHour) ?? garage.OpenHour,
      ClosingHour: hourOf(ClosingHour) ?? garage.ClosingHour,
      ImageList,
      details: { ...garage.details, ...details },
      // Another tier is only asked for: the office has a look first.
      PendingRank: Rank === garage.rank ? 0 : Rank,
    });
    // The time is stamped on everybody who belongs to the garage, not just on whoever sent the
    // change.
    for (const { ServiceProviderAdditionalInformation: information } of staffOf(Id, caller.world))
      information!.AdvancedProfileUpdated = new Date().toISOString();
    return {};
  },

  GET_GARAGE_REVIEWS({ GarageCode, PageNumber, PageSize }, { world }) {
    // An unknown code gives an empty list, not a refusal. Pages count from 1: page 2 of size 10
    // starts at the eleventh review. Started days don't count, so 36 hours are 1 day ago, and the
    // order behind a review is left out.
    const reviews = garageOf(world, GarageCode)?.reviews ?? [];
    return {
      List: reviews
        .slice((PageNumber - 1) * PageSize, PageNumber * PageSize)
        .map(({ writtenOn, order: _, ...review }) => ({
          ...review,
          DaysAgo: Math.floor((Date.now() - Date.parse(writtenOn)) / DAY),
        })),
    };
  },
} satisfies Answers;

/** "09:30 pm" as "21:30". */
function hourOf(time: string | null) {
  // The remainder by 12 handles both twelves: "12:15 am" becomes "00:15" and "12:15 pm" stays
  // "12:15". Without a match each part is undefined and the result null.
  const [, hour, minutes, half] = /^(\d\d):(\d\d) (am|pm)$/.exec(time ?? '') ?? [];
  return hour ? `${String((Number(hour) % 12) + (half === 'pm' ? 12 : 0)).padStart(2, '0')}:${minutes}` : null;
}

/** In kilometres, if both places are known: a new garage has none before its owner has checked in there. */
export const distanceTo = (
  { Latitude, Longitude }: Garage,
  latitude: number | null | undefined,
  longitude: number | null | undefined,
) =>
  Latitude && latitude && longitude
    ? kilometres({ latitude, longitude }, { latitude: Latitude, longitude: Longitude })
    : null;

/**
 * A review without a score counts as 0 and still divides: 5, 4 and none make 9 / 3 = 3. With no
 * reviews the divisor is 1, which gives 0 rather than NaN.
 */
export function ratingOf({ reviews }: Garage) {
  const stars = reviews.reduce((sum, { FeedbackScore }) => sum + (FeedbackScore ?? 0), 0);
  return { FeedbackScore: stars / (reviews.length || 1), NumberOfFeedback: reviews.length };
}

/**
 * Garage 2087 has the code "T-2087". It is derived from the Id and stored nowhere here, so
 * garageOf has to compare the code of one garage after another.
 */
export const codeOf = ({ Id }: Garage) => `T-${Id}`;

/** Codes are typed in either case, and with the digits of either language. */
export const isSameCode = (code: string, typed: string | null) =>
  code.toLowerCase() ===
  latinDigits(typed ?? '')
    .trim()
    .toLowerCase();

export const garageOf = (world: World, code: string | null) =>
  world.garages.find((garage) => isSameCode(codeOf(garage), code));

/** Where somebody works; guests and customers work in none. */
export const ownGarage = (somebody: Somebody) => somebody.world.garages.find(({ Id }) => worksAt(somebody, Id));

/** What a garage does of a service, and at which price; nothing if it doesn't do it. */
export const offerIn = (garage: Garage, Id: number, job?: Parameters<typeof offerOf>[2]) =>
  offerOf(offering(garage), findService(Id) ?? { Id, ParentLevel: 0 }, job);

/** A price of 0 takes the garage's own one back. */
export function setGaragePrice(garage: Garage, price: GaragePrice) {
  // The earlier price for the same thing goes first, so that setting it twice leaves one entry.
  garage.prices = garage.prices.filter((other) => !isForSame(other, price));
  if (price.Price) garage.prices.push(price);
}
