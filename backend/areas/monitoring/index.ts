/*
 * Answers the app's requests about monitored drivers: their trips, the maps and clips of those
 * trips, and referral codes. The trip and map handlers first look the driver or trip up among what
 * the caller owns; a failed lookup throws a Refusal, so the lines after it can rely on the result.
 * Whether a map may be seen is worked out from the driver's orders at that moment, and roads are
 * computed from the trip. Clips and notices are the two things written to the world here.
 */
import { parseStored } from '#/records/json';
import { notificationTypes, pushTypes } from '#/records/messageTypes';
import { evidenceType } from '#/records/monitoring';
import { isPhone, nationalPhone } from '#/records/phone';
import { serviceIds } from '#/records/services';
import { nextId, Refusal, type Answers, type Caller } from '../../answers';
import { notify, type News } from '../../notify';
import { driverWith } from '../drivers';
import { inviterBy, monitoringOf } from './subscription';
import { described, roadOf, roadText, routeText, scoreOf } from './trips';

/** One of the caller's drivers. */
function driverOf(phone: string, caller: Caller) {
  const { driver } = driverWith(nationalPhone(phone), caller);
  if (!driver) throw new Refusal('This driver was not found');
  return driver;
}

/**
 * A trip names its driver but not its owner, so ownership is checked through the driver. An
 * unknown id and a trip of somebody else's driver get the same refusal. The id may come as text,
 * hence Number.
 */
function findTrip(id: number | string, caller: Caller) {
  const { recordedTrips, drivers } = caller.world;
  const trip = recordedTrips.find((one) => one.id === Number(id));
  const driver = drivers.find((one) => one.Id === trip?.driver && one.owner === caller.phone);
  if (!trip || !driver) throw new Refusal('This trip was not found');
  return { trip, driver };
}

/** Maps are for whose monitoring is running. */
const mapsOf = (phone: string, caller: Caller) => ({
  isMapShow: !!monitoringOf(driverOf(phone, caller), caller.world).SteadixExpiryDate,
});

export const monitoring = {
  // Pages count from 1: page 2 with 10 rows is slice(10, 20). The total and the average cover the
  // driver's whole list, not the page, and without trips the average is 0 instead of a division by
  // zero.
  GET_STEADIX_TRIP_LIST_PAGINATED({ driverPhone, pageNumber, rowspPage }, caller) {
    const { world } = caller;
    const { Id } = driverOf(driverPhone, caller);
    const trips = world.recordedTrips.filter(({ driver }) => driver === Id);
    const scores = trips.reduce((sum, trip) => sum + scoreOf(trip), 0);
    return {
      triplist: trips.slice((pageNumber - 1) * rowspPage, pageNumber * rowspPage).map((trip) => described(trip, world)),
      totalTrip: trips.length,
      userAverageScore: trips.length && scores / trips.length,
    };
  },

  IS_MAP_SHOWN: ({ driverPhone }, caller) => mapsOf(driverPhone, caller),
  COUNT_MAP_SHOWN: ({ driverPhone }, caller) => mapsOf(driverPhone, caller),

  GET_TRIP_MAP({ tripId, driverPhone }, caller) {
    const { trip } = findTrip(tripId, caller);
    const { isMapShow } = mapsOf(driverPhone, caller);
    const road = roadOf(trip);
    // Trips with an odd id have no snapped road: trip 4 gets both strings, trip 5 gets null and
    // its plain route.
    const isSnapped = trip.id % 2 === 0;
    return isMapShow
      ? { isMapShow, roadString: isSnapped ? roadText(road) : null, routeString: routeText(road) }
      : { isMapShow };
  },

  STEADIX_EVIDENCE_LIST({ TripId, PageNumber, RowspPage }, caller) {
    const { trip } = findTrip(TripId, caller);
    const own = caller.world.evidence.filter((one) => one.TripId === trip.id);
    const page = own.slice((PageNumber - 1) * RowspPage, PageNumber * RowspPage);
    // The stored folder is relative, so the origin the caller used is put before it, on a copy
    // that leaves the stored evidence as it was.
    return { evidenceList: page.map((one) => ({ ...one, FolderUrl: `${caller.origin}/store/${one.FolderUrl}` })) };
  },

  /** The phone in the car films, and the owner hears of it. */
  STEADIX_EVIDENCE_REQ({ TripId }, caller) {
    const { world, phone } = caller;
    const { trip, driver } = findTrip(TripId, caller);
    // Null seconds mark a running trip; one that ended after 0 seconds is refused too.
    if (trip.seconds !== null) throw new Refusal('This trip has ended');
    const Id = nextId(world);
    // Put in front, so that the newest clip is on page 1 of the evidence list.
    world.evidence.unshift({
      Id,
      TripId: trip.id,
      EvidenceType: evidenceType.general,
      EvidenceTime: new Date().toISOString(),
      VideoCount: 1,
      FolderUrl: 'videos/ride',
    });
    // Values under data are turned into strings, while the params under opens keep their numbers.
    const news: News = {
      title: { en: 'Your video clip is ready', bn: 'আপনার ভিডিও ক্লিপ এসেছে' },
      text: { en: `From ${driver.Name}’s car`, bn: `${driver.Name} এর গাড়ি থেকে` },
      about: { TypeId: notificationTypes.named },
      data: {
        typeid: String(pushTypes.clip),
        tripId: String(trip.id),
        evidenceId: String(Id),
        driverPhone: driver.Phone,
        isRunning: 'true',
      },
      opens: { name: 'tripEvidence', params: { tripId: trip.id, evidenceId: Id, driverPhone: driver.Phone } },
    };
    notify(phone, news, world);
    return {};
  },

  CHECK_REFERRAL_CODE: ({ ReferralCode, ConsumptionForUserId }, { world }) => ({
    IsValid: !!inviterBy(ReferralCode, ConsumptionForUserId, world),
  }),

  SHARE_REFERRAL_CODE({ PhoneList, ReferralCode }, { world, user }) {
    const invited = parseStored<{ PhoneWithoutCountryCode: string; CountryCode: string }[]>(PhoneList) ?? [];
    // Numbers come without the leading zero, as in 1711000008. An empty list would pass this
    // check, so its length is tested as well.
    const isRight = invited.every(({ PhoneWithoutCountryCode: phone }) => phone.length === 10 && isPhone(phone));
    if (!invited.length || !isRight || !inviterBy(ReferralCode, null, world)) throw new Refusal('');
    const { Name } = user;
    const news: News = {
      title: {
        en: `${Name ?? 'A friend'} invites you to Pilotra`,
        bn: `${Name ?? 'একজন বন্ধু'} আপনাকে পাইলোট্রায় ইনভাইট করেছেন`,
      },
      text: { en: `Order it with the code ${ReferralCode}`, bn: `${ReferralCode} কোড দিয়ে অর্ডার করুন` },
      about: { TypeId: notificationTypes.service, ServiceId: serviceIds.steadix },
      opens: { name: 'Pilotra' },
    };
    // Made national before they enter the set, so a number listed twice is told once. Numbers
    // without an account are passed over silently.
    const phones = new Set(invited.map(({ PhoneWithoutCountryCode }) => nationalPhone(PhoneWithoutCountryCode)));
    phones.forEach((phone) => world.users[phone] && notify(phone, news, world));
    return {};
  },
} satisfies Answers;
