import { zonedText } from '#/i18n/dates';
import type { TextPair } from '#/i18n/texts';
import {
  afterDeed,
  hoursOf,
  isInWay,
  matchIsOver,
  overlap,
  tripPrice,
  type MatchDeed,
  type MatchSide,
  type MatchState,
} from '#/records/matches';
import { nationalPhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import type { ProviderAnswer, SearchHistoryEntry, SharedResource } from '#/records/sharing';
import { allow, nextId, Refusal, type Answers, type Caller } from '../../answers';
import { HOUR } from '../../sample/days';
import type { World } from '../../world';
import type { Match, Share, Trip } from '../../worlds/sharing';
import { askForMissed, askProvider, foundIn, nameOf, shareOf, stateOf, tell, tripOf, withdraw } from './matches';
import { findVehicle, ownerOf } from '../vehicles';

export const sharing = {
  DRIVER_SHARE_SHEDULES(resource, caller) {
    const { provider, ...ResourceSchedule } = findShare(resource, caller) ?? {};
    return { ResourceSchedule: 'dayTime' in ResourceSchedule ? ResourceSchedule : null };
  },

  DRIVER_SHARE_ENTRY(entry, caller) {
    const { world } = caller;
    const { provider, vehicle } = resourceOf(entry, caller);
    const known = findShare(entry, caller);
    if (known && !entry.ResourceProfileId) throw new Refusal('This schedule already exist for this resource.');
    if (known) Object.assign(known, entry);
    else world.shares.push({ ...entry, ResourceProfileId: nextId(world), provider });
    if (vehicle) vehicle.HasResourceSharing = true;
    askForMissed(world);
    return {};
  },

  RESOURCE_SCHEDULE_SEARCH(search, { world, phone }) {
    // Whoever searches for the same again doesn't wait for the earlier one.
    world.matches
      .filter(
        ({ customer, state, isMissed, search: earlier }) =>
          customer === phone &&
          (state === 'asked' || isMissed) &&
          earlier.ResourceType === search.ResourceType &&
          overlap(earlier, search),
      )
      .forEach((match) => withdraw(match, world));
    const searchedAt = new Date().toISOString();
    const match: Match = {
      SearchGroupId: nextId(world),
      customer: phone,
      search,
      searchedAt,
      asked: [],
      state: 'asked',
    };
    world.matches.push(match);
    askProvider(match, world);
    return {};
  },

  SAVE_RESOURCE_SHARING_STATUS(sent, caller) {
    const { world, phone } = caller;
    const match = world.matches.find(({ SearchGroupId }) => SearchGroupId === sent.SearchGroupId);
    if (!match) return refuse('over');
    if ('Accepted' in sent) return answer(match, sent, caller);
    allow(match.customer === phone);
    if (match.state !== 'over') may(match, 'customer', 'cancel', world);
    withdraw(match, world);
    return {};
  },

  RESOURCE_SHARING_SAVE_LOG({ Id, CustomerPhoneWithoutContryCode, ...more }, caller) {
    const { world, phone } = caller;
    if (!Id) return startTrip(nationalPhone(CustomerPhoneWithoutContryCode), caller);
    const trip = findTrip(Id, caller);
    const match = world.matches.find(({ SearchGroupId }) => SearchGroupId === trip.match);
    const isPaying = 'Paid' in more && more.Paid;
    allow(trip.startedBy === phone);
    // What was noted on another phone isn't noted twice.
    if (match && (isPaying ? trip.isPaid : trip.endedAt)) return refuse(stateOf(match, world), trip);
    if (match) may(match, 'provider', isPaying ? 'pay' : 'end', world);
    trip.endedAt ??= new Date().toISOString();
    trip.isPaid ||= isPaying;
    if (match && !isPaying) {
      const news = {
        resourceType: match.search.ResourceType,
        TripStartTime: trip.startedAt,
        ...nameOf(match, shareOf(match, world)!),
      };
      tell(trip.customer, 'rsHistory', news, world);
    }
    return {};
  },

  RESOURCE_SHARING_GET_SINGLE_LOG({ LogId }, caller) {
    const { startedAt, endedAt, isPaid } = findTrip(LogId, caller);
    return { ResourceSharingLog: { SharingStartedAt: startedAt, SharingEndedAt: endedAt, Paid: !!isPaid } };
  },

  RESOURCE_SHARING_GET_MULTIPLE_LOG: () => ({}),

  RESOURCE_SEARCH_HISTORY({ ResourceType, pageSize, pageNumber }, { world, phone }) {
    const searches = world.matches
      .filter(({ customer, search }) => customer === phone && (!ResourceType || search.ResourceType === ResourceType))
      .reverse();
    const first = (pageNumber - 1) * pageSize;
    return { List: searches.slice(first, first + pageSize).map((match) => remembered(match, world)) };
  },

  REAL_TIME_SERVICE_PROVIDER_SEARCH: () => ({}),
} satisfies Answers;

/** Why something can't be done with a match any more, or not yet. */
const reasons: Record<MatchState, TextPair> = {
  asked: { en: 'Nobody has accepted this request yet', bn: 'এই রিকোয়েস্টটি এখনও কেউ কনফার্ম করেননি' },
  accepted: { en: 'This trip has not started yet', bn: 'এই ট্রিপটি এখনও শুরু হয়নি' },
  started: { en: 'This trip has started already', bn: 'এই ট্রিপটি আগেই শুরু হয়েছে' },
  ended: { en: 'This trip has ended already', bn: 'এই ট্রিপটি আগেই শেষ হয়েছে' },
  over: matchIsOver,
};
const paid = { en: 'This trip is paid already', bn: 'এই ট্রিপের পেমেন্ট আগেই হয়েছে' };

/** Says how the match stands, to the user and to his phone, which may not know the trip that is open. */
function refuse(Status: MatchState, trip?: Trip): never {
  if (trip?.isPaid) throw new Refusal(paid, { Status });
  throw new Refusal(reasons[Status], { Status, ...(trip && replyOf(trip)) });
}

const replyOf = ({ Id, startedAt }: Trip) => ({ LogId: Id, SharingStartDateTime: startedAt });

/** Refuses what the side can't do as the match stands. */
function may(match: Match, side: MatchSide, deed: MatchDeed, world: World) {
  const state = stateOf(match, world);
  const trip = tripOf(match, world);
  // Of a weekly hire the last day may be paid long ago.
  if (!afterDeed(state, side, deed, match.search.IsRecurring))
    refuse(state, match.search.IsRecurring && trip?.isPaid ? undefined : trip);
}

/** What is shared, as its owner or the driver himself may say, and who is asked for it. */
function resourceOf({ ResourceId, ResourceType }: SharedResource, caller: Caller) {
  const { world, phone } = caller;
  if (ResourceType !== resourceIds.DRIVER) {
    const vehicle = findVehicle(ResourceId ?? 0, caller);
    allow(ownerOf(vehicle) === phone);
    return { provider: phone, vehicle };
  }
  const record = world.drivers.find(({ Id, Phone }) =>
    ResourceId ? Id === ResourceId : nationalPhone(Phone) === phone,
  );
  allow(!ResourceId || nationalPhone(record?.owner ?? '') === phone);
  return { provider: record ? nationalPhone(record.Phone) : phone };
}

/** A driver has one schedule, whether he keeps it himself or his owner does. */
function findShare(resource: SharedResource, caller: Caller) {
  const { ResourceType, ResourceId } = resource;
  const { provider } = resourceOf(resource, caller);
  const isOne = ResourceType === resourceIds.DRIVER;
  return caller.world.shares.find(
    (share) =>
      share.ResourceType === ResourceType && share.provider === provider && (isOne || share.ResourceId === ResourceId),
  );
}

/** A request still rings on his other phone: passed on there, it would break his word. */
const saidYes = {
  en: 'You have accepted this request on another phone',
  bn: 'আপনি অন্য ফোনে এই রিকোয়েস্টটি কনফার্ম করেছেন',
};

/** The provider's answer counts while he is the one who was asked. Repeated, it changes nothing. */
function answer(match: Match, { Accepted, ...sent }: ProviderAnswer, caller: Caller) {
  const { world, phone } = caller;
  const share = shareOf(match, world);
  if (share?.ResourceProfileId !== sent.ResourceProfileId) return refuse('over');
  allow(share.provider === phone);
  may(match, 'provider', Accepted ? 'accept' : 'reject', world);
  if (!Accepted && match.state === 'accepted' && !sent.RejectionDescription)
    throw new Refusal(saidYes, { Status: 'accepted' });
  if (!Accepted) askProvider(match, world);
  else if (match.state === 'asked') accept(match, share, world);
  return {};
}

/** Nothing is promised to two customers for the same hours. */
function accept(match: Match, share: Share, world: World) {
  const isTaken = world.matches.some(
    (other) => shareOf(other, world) === share && isInWay(stateOf(other, world), other.search, match.search),
  );
  if (isTaken)
    throw new Refusal({
      en: 'You have another customer at that time',
      bn: 'ওই সময়ে আপনার আরেকজন কাস্টমার আছেন',
    });
  Object.assign(match, { state: 'accepted', acceptedAt: new Date().toISOString() });
  tell(match.customer, 'DriverFound', foundIn(match, share, world), world);
}

function findTrip(id: number, { world, phone }: Caller) {
  const trip = world.trips.find(({ Id }) => Id === id);
  if (!trip || ![trip.startedBy, trip.customer].includes(phone)) throw new Refusal('This trip was not found');
  return trip;
}

/** A customer starts a trip of his own; a provider the one that he has promised, of several the one whose time is nearest. */
function startTrip(customer: string, caller: Caller) {
  const { world, phone } = caller;
  const [match] = world.matches
    .filter((one) => one.customer === customer && shareOf(one, world)?.provider === phone)
    .reverse()
    .sort((one, other) => distanceInTime(one, world) - distanceInTime(other, world));
  if (customer !== phone && !match) return refuse('over');
  if (match) may(match, 'provider', 'start', world);
  const known = match
    ? tripOf(match, world)
    : world.trips.find(({ startedBy, match, endedAt }) => startedBy === phone && !match && !endedAt);
  // Of a weekly hire each day has a trip of its own.
  const trip =
    known && !known.isPaid ? known : newTrip({ match: match?.SearchGroupId, startedBy: phone, customer }, world);
  if (match && trip !== known)
    tell(
      customer,
      'TripStartedCustomer',
      { TripStartTime: trip.startedAt, ...nameOf(match, shareOf(match, world)!) },
      world,
    );
  return replyOf(trip);
}

function newTrip(of: Pick<Trip, 'match' | 'startedBy' | 'customer'>, world: World) {
  const trip: Trip = { Id: nextId(world), ...of, startedAt: new Date().toISOString() };
  world.trips.push(trip);
  return trip;
}

/** In milliseconds. What runs is now, what has ended is far away, also if it isn't paid, and the rest is never. */
function distanceInTime(match: Match, world: World) {
  const state = stateOf(match, world);
  if (state === 'accepted') return Math.min(...hoursOf(match.search).map(([from]) => Math.abs(from - Date.now())));
  return { asked: Infinity, started: 0, ended: Number.MAX_VALUE, over: Infinity }[state];
}

/** A search as its customer finds it later. */
function remembered(match: Match, world: World): SearchHistoryEntry {
  const { SearchGroupId, search, searchedAt, state } = match;
  const trips = world.trips.filter((trip) => trip.match === SearchGroupId);
  const lengths = trips.flatMap(({ startedAt, endedAt }) =>
    endedAt ? Date.parse(endedAt) - Date.parse(startedAt) : [],
  );
  const [from, to] = (!search.IsRecurring && hoursOf(search)[0]) || [];
  const { fromTime = null, toTime = null } = search.dayTime[0]?.slots[0] ?? {};
  return {
    Id: SearchGroupId,
    ResourceType: search.ResourceType,
    Day: search.dayTime.length,
    FromDate: from ? new Date(from).toISOString() : searchedAt,
    ToDate: to ? new Date(to).toISOString() : null,
    FromTime: fromTime,
    ToTime: to ? zonedText(new Date(to).toISOString()).slice(11, 19) : toTime,
    IsRecurring: search.IsRecurring,
    dayTime: search.IsRecurring ? search.dayTime : null,
    Accepted: state === 'accepted' || trips.length > 0,
    Hired: trips.length > 0,
    Bill: lengths.length ? lengths.length * tripPrice.fare : null,
    Duration: lengths.length ? `${(lengths.reduce((sum, one) => sum + one) / HOUR).toFixed(1)} h` : null,
  };
}
