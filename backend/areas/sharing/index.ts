import { zonedText } from '#/i18n/dates';
import type { Sent } from '#/api/endpoints';
import { hoursOf, overlap, tripPrice } from '#/records/matches';
import { nationalPhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import type {
  ProviderAnswer,
  ResourceShareEntry,
  SearchHistoryEntry,
  SharedResource,
  WireMatchName,
} from '#/records/sharing';
import { allow, nextId, Refusal, type Answers, type Caller } from '../../answers';
import { ownerOfDriver } from '../../belongs';
import { HOUR } from '../../sample/days';
import type { World } from '../../world';
import type { Match, Share, Trip } from '../../worlds/sharing';
import { accept, askForMissed, askProvider, tell, withdraw } from './matches';
import { isFree } from './providers';
import { may, nameOf, providerOf, refuse, replyOf, shareOf, stateOf, tripOf } from './standing';
import { findVehicle, ownerOf } from '../vehicles';

export const sharing = {
  DRIVER_SHARE_SHEDULES(resource, caller) {
    const { provider, ...ResourceSchedule } = findShare(resource, caller) ?? {};
    return { ResourceSchedule: 'dayTime' in ResourceSchedule ? ResourceSchedule : null };
  },

  DRIVER_SHARE_ENTRY(entry, caller) {
    const { world } = caller;
    allow(areDays(entry.dayTime ?? []));
    const { provider, vehicle } = resourceOf(entry, caller);
    const known = findShare(entry, caller);
    if (known && !entry.ResourceProfileId) throw new Refusal('This schedule already exist for this resource.');
    const ResourceCommission = commissionIn(entry, known, caller);
    const ResourceProfileId = known?.ResourceProfileId ?? nextId(world);
    const share = { ...entry, ResourceProfileId, ResourceCommission, provider };
    if (known) Object.assign(known, share);
    else world.shares.push(share);
    if (vehicle) vehicle.HasResourceSharing = true;
    askForMissed(world);
    return {};
  },

  RESOURCE_SCHEDULE_SEARCH(search, { world, phone }) {
    allow(areDays(search.dayTime) && search.dayTime.every(({ slots }) => slots) && isList(search.attributes ?? []));
    // Whoever searches for the same again doesn't wait for the earlier one.
    const before = world.matches.filter(
      ({ customer, state, isMissed, search: earlier }) =>
        customer === phone &&
        (state === 'asked' || isMissed) &&
        earlier.ResourceType === search.ResourceType &&
        overlap(earlier, search),
    );
    before.forEach((match) => withdraw(match, world));
    const searchedAt = new Date().toISOString();
    const match: Match = {
      SearchGroupId: nextId(world),
      customer: phone,
      search,
      searchedAt,
      asked: [],
      silent: before.flatMap(silentIn),
      state: 'asked',
    };
    world.matches.push(match);
    askProvider(match, world);
    askForMissed(world);
    return { SearchGroupId: match.SearchGroupId };
  },

  SAVE_RESOURCE_SHARING_STATUS(sent, caller) {
    const { world, phone } = caller;
    const match = findMatch(sent, world);
    if (!match) return refuse(match, world);
    if ('Accepted' in sent) answer(match, sent, caller);
    else {
      allow(match.customer === phone);
      if (match.state !== 'over') may(match, 'customer', 'cancel', world);
      withdraw(match, world);
    }
    askForMissed(world);
    return {};
  },

  RESOURCE_SHARING_SAVE_LOG(sent, caller) {
    const { world, phone } = caller;
    const isPaying = 'Paid' in sent && sent.Paid;
    // Whoever starts his own trip may not know its number when he ends it.
    if (!sent.Id && !isPaying && 'Paid' in sent) return startTrip(sent, caller);
    const trip = sent.Id ? findTrip(sent.Id, caller) : openTrip(sent, caller);
    const match = world.matches.find(({ SearchGroupId }) => SearchGroupId === trip.match);
    allow(trip.startedBy === phone);
    // What was noted on another phone isn't noted twice.
    if (match && (isPaying ? trip.isPaid : trip.endedAt)) return refuse(match, world, trip);
    if (match) may(match, 'provider', isPaying ? 'pay' : 'end', world);
    trip.endedAt ??= new Date().toISOString();
    trip.isPaid ||= isPaying;
    if (match && !isPaying) {
      const news = {
        resourceType: match.search.ResourceType,
        TripStartTime: trip.startedAt,
        ...nameOf(match, shareOf(match, world)!),
      };
      tell(trip.customer, 'rsHistory', news, match, world);
    }
    askForMissed(world);
    return {};
  },

  /** Whoever was asked before, or came before, isn't a side of the match any more: for him it is over. */
  RESOURCE_SHARING_GET_SINGLE_LOG({ LogId, ...name }, caller) {
    const { world, phone } = caller;
    const match = findMatch(name, world);
    if (!match) return logOf(findTrip(LogId, caller));
    const isSide = [match.customer, providerOf(match, world)].includes(phone);
    if (!isSide || match.asked.at(-1) !== name.ResourceProfileId) return { Status: 'over' };
    const trip = tripOf(match, world);
    return { Status: stateOf(match, world), ...(trip && logOf(trip)) };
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

/** Who offers and who looks are held against each other: what can't be read of one would stop all others. */
const areDays = (days: unknown) => isList(days) && days.every(({ slots }) => isList(slots ?? []));
const isList = (given: unknown): given is { slots?: unknown }[] =>
  Array.isArray(given) && given.every((one) => !!one && typeof one === 'object');

const findMatch = (name: Partial<WireMatchName>, { matches }: World) =>
  matches.find(({ SearchGroupId }) => SearchGroupId === name.SearchGroupId);

const logOf = ({ Id, startedAt, endedAt, isPaid }: Trip) => ({
  LogId: Id,
  ResourceSharingLog: { SharingStartedAt: startedAt, SharingEndedAt: endedAt, Paid: !!isPaid },
});

/** What is shared, as its owner may say, or the driver himself and for whom he drives; and who is asked for it. */
function resourceOf({ ResourceId, ResourceType }: SharedResource, caller: Caller) {
  const { world, phone } = caller;
  if (ResourceType !== resourceIds.DRIVER) {
    const vehicle = findVehicle(ResourceId ?? 0, caller);
    allow(ownerOf(vehicle) === phone);
    return { provider: phone, vehicle };
  }
  const record = world.drivers.find(({ Id }) => Id === ResourceId);
  const provider = ResourceId ? nationalPhone(record?.Phone ?? '') : phone;
  allow([provider, ownerOfDriver(provider, world)].includes(phone));
  return { provider };
}

/** What a driver gets of his fares, in percent: for whom he drives says so, and he keeps that when he saves his hours. */
function commissionIn(entry: ResourceShareEntry, known: Share | undefined, { world, phone }: Caller) {
  if (entry.ResourceType !== resourceIds.DRIVER) return null;
  if (known?.provider === phone && ownerOfDriver(phone, world)) return known.ResourceCommission;
  const { MinComForDriver: least = 0 } = world.appInfo.resourceShareComInfo ?? {};
  return Math.min(100, Math.max(least, entry.ResourceCommission ?? 0));
}

/** In milliseconds: whoever hasn't answered by then may be asleep. A search can also be sent again at once. */
const ANSWERS_WITHIN = 60_000;
const silentIn = ({ asked, silent = [], searchedAt }: Match) =>
  Date.now() - Date.parse(searchedAt) < ANSWERS_WITHIN ? silent : [...silent, ...asked];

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
function answer(match: Match, { Accepted, ...sent }: ProviderAnswer, { world, phone }: Caller) {
  const share = shareOf(match, world);
  if (share?.ResourceProfileId !== sent.ResourceProfileId) return refuse(undefined, world);
  allow(providerOf(match, world) === phone);
  may(match, 'provider', Accepted ? 'accept' : 'reject', world);
  if (!Accepted && match.state === 'accepted' && !sent.RejectionDescription)
    throw new Refusal(saidYes, { Status: 'accepted' });
  if (!Accepted) return askProvider(match, world);
  if (match.state !== 'asked') return;
  if (!isFree(share, match, world)) throw new Refusal(isTaken);
  accept(match, share, world);
}

const isTaken = { en: 'You have another customer at that time', bn: 'ওই সময়ে আপনার আরেকজন কাস্টমার আছেন' };

type LogSent = Sent<'RESOURCE_SHARING_SAVE_LOG'>;

function findTrip(id: number, { world, phone }: Caller) {
  const trip = world.trips.find(({ Id }) => Id === id);
  if (!trip || ![trip.startedBy, trip.customer].includes(phone)) throw new Refusal('This trip was not found');
  return trip;
}

/** The trip of a match whose phone doesn't know its number, or the caller's own. */
function openTrip(sent: LogSent, { world, phone }: Caller) {
  const customer = nationalPhone(sent.CustomerPhoneWithoutContryCode);
  const match = 'SearchGroupId' in sent ? findMatch(sent, world) : undefined;
  const trip = world.trips.findLast(
    (one) =>
      one.startedBy === phone && !one.isPaid && (match ? one.match === match.SearchGroupId : one.customer === customer),
  );
  if (!trip) throw new Refusal('This trip was not found');
  return trip;
}

/** The match that a trip is started for: the one that is named, or else of several the one whose time is nearest. */
function promised(sent: LogSent, customer: string, { world, phone }: Caller) {
  const all = world.matches.filter((one) => one.customer === customer && providerOf(one, world) === phone);
  if ('SearchGroupId' in sent) return findMatch(sent, { ...world, matches: all });
  return all.reverse().sort((one, other) => distanceInTime(one, world) - distanceInTime(other, world))[0];
}

/** A customer starts a trip of his own; a provider the one that he has promised. */
function startTrip(sent: LogSent, caller: Caller) {
  const { world, phone } = caller;
  const customer = nationalPhone(sent.CustomerPhoneWithoutContryCode);
  const match = promised(sent, customer, caller);
  if (customer !== phone && !match) return refuse(match, world);
  if (match) may(match, 'provider', 'start', world);
  const known = match
    ? tripOf(match, world)
    : world.trips.find(({ startedBy, match, endedAt }) => startedBy === phone && !match && !endedAt);
  // Of a hire for days each has a trip of its own.
  const trip =
    known && !known.isPaid ? known : newTrip({ match: match?.SearchGroupId, startedBy: phone, customer }, world);
  if (match && trip !== known)
    tell(
      customer,
      'TripStartedCustomer',
      { TripStartTime: trip.startedAt, ...nameOf(match, shareOf(match, world)!) },
      match,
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
