import { nationalPhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import type { ProviderAnswer, SearchHistoryEntry, SharedResource } from '#/records/sharing';
import { allow, nextId, Refusal, type Answers, type Caller } from '../../answers';
import { HOUR } from '../../sample/days';
import type { World } from '../../world';
import type { Match } from '../../worlds/sharing';
import { askProvider, foundIn, shareOf, tell, withdraw } from './matches';
import { findVehicle, ownerOf } from '../vehicles';

/** In taka, for any trip. */
const FARE = 500;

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
    return {};
  },

  RESOURCE_SCHEDULE_SEARCH(search, { world, phone }) {
    // Whoever searches again doesn't wait for the earlier one.
    world.matches
      .filter(({ customer, state }) => customer === phone && state === 'asked')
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
    if (!match) return over();
    if ('Accepted' in sent) return answer(match, sent, caller);
    allow(match.customer === phone);
    if (match.state === 'cancelled') return {};
    if (match.state === 'nobody' || tripOf(match, world)) return over();
    withdraw(match, world);
    return {};
  },

  RESOURCE_SHARING_SAVE_LOG({ Id, CustomerPhoneWithoutContryCode, ...more }, caller) {
    const { world, phone } = caller;
    if (!Id) return startTrip(nationalPhone(CustomerPhoneWithoutContryCode), caller);
    const trip = findTrip(Id, caller);
    if (!trip.endedAt) {
      trip.endedAt = new Date().toISOString();
      const match = world.matches.find(({ SearchGroupId }) => SearchGroupId === trip.match);
      if (match && trip.customer !== phone)
        tell(trip.customer, 'rsHistory', { resourceType: match.search.ResourceType }, world);
    }
    trip.isPaid ||= 'Paid' in more && more.Paid;
    return {};
  },

  RESOURCE_SHARING_GET_SINGLE_LOG: ({ LogId }, caller) => ({
    ResourceSharingLog: { SharingStartedAt: findTrip(LogId, caller).startedAt },
  }),

  RESOURCE_SHARING_GET_MULTIPLE_LOG: () => ({}),

  RESOURCE_SEARCH_HISTORY({ ResourceType, pageSize, pageNumber }, { world, phone }) {
    const searches = world.matches
      .filter(({ customer, search }) => customer === phone && search.ResourceType === ResourceType)
      .reverse();
    const first = (pageNumber - 1) * pageSize;
    return { List: searches.slice(first, first + pageSize).map((match) => remembered(match, world)) };
  },

  REAL_TIME_SERVICE_PROVIDER_SEARCH: () => ({}),
} satisfies Answers;

function over(): never {
  throw new Refusal({ en: 'This request is over', bn: 'এই রিকোয়েস্টটি শেষ হয়ে গেছে' });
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

/** The provider's answer counts while he is the one who was asked. Repeated, it changes nothing. */
function answer(match: Match, { Accepted, ResourceProfileId }: ProviderAnswer, caller: Caller) {
  const { world, phone } = caller;
  const share = shareOf(match, world);
  const isAsked = match.state === 'asked' || match.state === 'accepted';
  if (!isAsked || share?.ResourceProfileId !== ResourceProfileId || tripOf(match, world)) return over();
  allow(share.provider === phone);
  const isPromised = match.state === 'accepted';
  if (!Accepted) {
    askProvider(match, world);
    // Nobody is on his way any more while the next one is being asked.
    if (isPromised && match.state === 'asked') tell(match.customer, 'ResourceNotFound', {}, world);
  } else if (!isPromised) {
    match.state = 'accepted';
    tell(match.customer, 'DriverFound', foundIn(match, share, world), world);
  }
  return {};
}

const tripOf = ({ SearchGroupId }: Match, { trips }: World) => trips.find(({ match }) => match === SearchGroupId);

function findTrip(id: number, { world, phone }: Caller) {
  const trip = world.trips.find(({ Id }) => Id === id);
  if (!trip || ![trip.startedBy, trip.customer].includes(phone)) throw new Refusal('This trip was not found');
  return trip;
}

/** One trip for each match, whoever starts it and however often. Without a match it is one's own. */
function startTrip(customer: string, caller: Caller) {
  const { world, phone } = caller;
  const match = world.matches.findLast(
    (one) =>
      one.state === 'accepted' &&
      one.customer === customer &&
      [customer, shareOf(one, world)?.provider].includes(phone),
  );
  if (!match && customer !== phone) return over();
  const known = match
    ? tripOf(match, world)
    : world.trips.find(({ startedBy, match, endedAt }) => startedBy === phone && !match && !endedAt);
  // The customer may have ended it before the driver has started his clock: it is still to be paid.
  if (known?.isPaid) return over();
  const trip = known ?? {
    Id: nextId(world),
    match: match?.SearchGroupId,
    startedBy: match ? shareOf(match, world)!.provider : phone,
    customer,
    startedAt: new Date().toISOString(),
  };
  if (!known) {
    world.trips.push(trip);
    if (customer !== phone) tell(customer, 'TripStartedCustomer', { TripStartTime: trip.startedAt }, world);
  }
  return { LogId: trip.Id, SharingStartDateTime: trip.startedAt };
}

/** A search as its customer finds it later. */
function remembered(match: Match, world: World): SearchHistoryEntry {
  const { SearchGroupId, search, searchedAt, state } = match;
  const trip = tripOf(match, world);
  const hours = trip?.endedAt && (Date.parse(trip.endedAt) - Date.parse(trip.startedAt)) / HOUR;
  const { fromTime = null, toTime = null } = search.dayTime[0]?.slots[0] ?? {};
  return {
    Id: SearchGroupId,
    ResourceType: search.ResourceType,
    Day: search.dayTime.length,
    FromDate: searchedAt,
    ToDate: trip?.endedAt ?? null,
    FromTime: fromTime,
    ToTime: toTime,
    IsRecurring: search.IsRecurring,
    Accepted: state === 'accepted',
    Hired: !!trip,
    Bill: trip ? FARE : null,
    Duration: hours ? `${hours.toFixed(1)} h` : null,
  };
}
