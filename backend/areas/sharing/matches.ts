import type { TextPair } from '#/i18n/texts';
import { kilometres } from '#/records/distance';
import { stateNow, type MatchName, type MatchState } from '#/records/matches';
import { wholePhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import type { ResourceFoundPayload, ResourceRequestPayload, SearchedDay, ShareDay, ShareSlot } from '#/records/sharing';
import { inWordsOf } from '../../answers';
import { notify } from '../../notify';
import type { World } from '../../world';
import type { Match, Share } from '../../worlds/sharing';

/** What is said when one of these screens is to be opened. */
const news = {
  OrderForResource: {
    title: { en: 'A customer is looking for you', bn: 'একজন কাস্টমার আপনাকে খুঁজছেন' },
    text: { en: 'Open the request and answer it', bn: 'রিকোয়েস্টটি খুলে উত্তর দিন' },
  },
  CustomerRejected: {
    title: { en: 'The request was cancelled', bn: 'রিকোয়েস্ট বাতিল হয়েছে' },
    text: { en: 'The customer no longer needs anyone', bn: 'কাস্টমারের আর কাউকে প্রয়োজন নেই' },
  },
  DriverFound: {
    title: { en: 'We have found somebody', bn: 'একজনকে পাওয়া গেছে' },
    text: { en: 'See who it is and where', bn: 'কে আসছেন আর কোথায় আছেন দেখুন' },
  },
  ResourceNotFound: {
    title: { en: 'Nobody is available now', bn: 'এই মুহূর্তে কাউকে পাওয়া যায়নি' },
    text: { en: 'We will tell you as soon as somebody is', bn: 'কাউকে পাওয়া গেলে আপনাকে জানাবো' },
  },
  TripStartedCustomer: {
    title: { en: 'Your trip has started', bn: 'আপনার ট্রিপ শুরু হয়েছে' },
    text: { en: 'Have a good journey', bn: 'আপনার যাত্রা শুভ হোক' },
  },
  rsHistory: {
    title: { en: 'Your trip has ended', bn: 'আপনার ট্রিপ শেষ হয়েছে' },
    text: { en: 'Please pay in cash', bn: 'অনুগ্রহ করে ক্যাশে পেমেন্ট করুন' },
  },
} satisfies Record<string, { title: TextPair; text: TextPair }>;

/** What the hub calls on phones that are connected. */
const hubMethods: Partial<Record<keyof typeof news, 'notifyResource' | 'notifyCustomer'>> = {
  OrderForResource: 'notifyResource',
  CustomerRejected: 'notifyResource',
  DriverFound: 'notifyCustomer',
};

/** Tells the other side of a match how it goes on. */
export function tell(phone: string, ScreenName: keyof typeof news, params: object, world: World) {
  const method = hubMethods[ScreenName];
  if (method) world.hubCalls.push({ phone, method, news: params });
  // In the list of notifications it leads nowhere: by then the match has gone on.
  notify(phone, { ...news[ScreenName], about: { TypeId: 0 }, data: opening(ScreenName, params) }, world);
}

const opening = (ScreenName: keyof typeof news, params: object) => ({
  ScreenName,
  ScreenParameter: JSON.stringify(params),
});

/** A phone that is new to its user hears what he has promised, and who comes to him: the old one may be gone. */
export function remind(phone: string, token: string, world: World) {
  const user = world.users[phone];
  const title = inWordsOf(user, { en: 'You have an open trip', bn: 'আপনার একটি ট্রিপ খোলা আছে' });
  const body = inWordsOf(user, { en: 'See how far it is', bn: 'ট্রিপটির অবস্থা দেখে নিন' });
  const send = (data: ReturnType<typeof opening>) =>
    world.pushes.push({ phone, token, message: { title, body, data } });
  for (const match of world.matches) {
    const share = shareOf(match, world);
    if (!share || !['accepted', 'started', 'ended'].includes(stateOf(match, world))) continue;
    if (share.provider === phone) send(opening('OrderForResource', requestOf(match, share, world)));
    if (match.customer === phone) send(opening('DriverFound', foundIn(match, share, world)));
  }
}

/** A provider works from one hour to another, maybe past midnight or all day. */
const isWithin = (time: string | null, { fromTime, toTime }: ShareSlot) =>
  !time ||
  !fromTime ||
  !toTime ||
  (fromTime < toTime ? time >= fromTime && time < toTime : time >= fromTime || time < toTime);

/** On each day that is asked for he has to be there when it begins. */
const fits = ({ dayTime }: Share, wanted: (ShareDay | SearchedDay)[]) =>
  wanted.every(({ id, slots }) => {
    const day = dayTime?.find((one) => one.id === id && one.isActive);
    const offered = day?.slots?.filter(({ isActive }) => isActive) ?? [];
    return slots.every(({ fromTime }) => offered.some((slot) => isWithin(fromTime, slot)));
  });

const distanceTo = ({ Lattitude, Longitude }: Share, { search }: Match) =>
  kilometres(
    { latitude: search.Lattitude, longitude: search.Longitude },
    { latitude: Lattitude ?? 0, longitude: Longitude ?? 0 },
  );

/** What was offered is gone with its vehicle or driver. */
function isThere({ ResourceId, ResourceType }: Share, { vehicles, drivers }: World) {
  const all: { Id: number }[] = ResourceType === resourceIds.DRIVER ? drivers : vehicles;
  return ResourceId === null || all.some(({ Id }) => Id === ResourceId);
}

/** The nearest provider who wasn't asked yet. */
const nextFor = (match: Match, world: World) =>
  world.shares
    .filter(
      (share) =>
        share.IsAvailable &&
        share.ResourceType === match.search.ResourceType &&
        share.provider !== match.customer &&
        !match.asked.includes(share.ResourceProfileId) &&
        isThere(share, world) &&
        fits(share, match.search.dayTime),
    )
    .sort((one, other) => distanceTo(one, match) - distanceTo(other, match))[0];

function ask(share: Share, match: Match, world: World) {
  Object.assign(match, { state: 'asked', isMissed: false });
  match.asked.push(share.ResourceProfileId);
  tell(share.provider, 'OrderForResource', requestOf(match, share, world), world);
}

/** Asks the next provider. Without one the search has ended. */
export function askProvider(match: Match, world: World) {
  const before = shareOf(match, world);
  const wasPromised = match.state === 'accepted';
  const next = nextFor(match, world);
  // Nobody is on his way any more, also while the next one is being asked.
  if (!next || wasPromised) tell(match.customer, 'ResourceNotFound', before ? nameOf(match, before) : {}, world);
  if (next) ask(next, match, world);
  else Object.assign(match, { state: 'over', isMissed: true });
}

/** What is newly offered may be what somebody has looked for in vain. */
export function askForMissed(world: World) {
  for (const match of world.matches) {
    const isWanted = match.isMissed && stateNow('asked', Date.parse(match.searchedAt), match.search) !== 'over';
    const share = isWanted && nextFor(match, world);
    if (share) ask(share, match, world);
  }
}

/** The customer needs nobody any more: whoever was asked for him hears of it. */
export function withdraw(match: Match, world: World) {
  const share = match.state !== 'over' && shareOf(match, world);
  Object.assign(match, { state: 'over', isMissed: false });
  if (share)
    tell(share.provider, 'CustomerRejected', { ...requestOf(match, share, world), IsCustomerCanceled: true }, world);
}

/** What was offered by whoever was asked last. */
export const shareOf = ({ asked }: Match, { shares }: World) =>
  shares.find(({ ResourceProfileId }) => ResourceProfileId === asked.at(-1));

/** All news of a match names it. */
export const nameOf = ({ SearchGroupId }: Match, { ResourceProfileId }: Share): MatchName => ({
  SearchGroupId,
  ProfileId: ResourceProfileId,
});

/** The latest trip of a match. */
export const tripOf = ({ SearchGroupId }: Match, { trips }: World) =>
  trips.findLast(({ match }) => match === SearchGroupId);

/** How far a match is by now, as both of its sides may know it. */
export function stateOf(match: Match, world: World): MatchState {
  const { search, searchedAt, acceptedAt = searchedAt, state } = match;
  const trip = tripOf(match, world);
  if (trip && !trip.isPaid) return trip.endedAt ? 'ended' : 'started';
  return trip && !search.IsRecurring ? 'over' : stateNow(state, Date.parse(acceptedAt), search);
}

function requestOf(match: Match, share: Share, { users }: World): ResourceRequestPayload {
  const { search, customer } = match;
  const ResourceSharingScheduleId = share.ResourceProfileId;
  return {
    IsCustomerCanceled: false,
    CustomerName: users[customer]?.Name ?? '',
    CustomerPhone: wholePhone(customer),
    ProfilePictureURL: null,
    ProfileImageUrl: null,
    IsRecurring: search.IsRecurring,
    dayTime: search.dayTime.map((day) => ({
      ...day,
      slots: day.slots.map((slot) => ({ ...slot, ResourceSharingScheduleId })),
    })),
    Duration: search.Duration ?? null,
    DurationIn: search.DurationIn ?? null,
    DistanceKM: distanceTo(share, match),
    ...nameOf(match, share),
    SearchedLat: search.Lattitude,
    SearchedLon: search.Longitude,
  };
}

export const foundIn = (match: Match, share: Share, { users }: World): ResourceFoundPayload => ({
  ResourceLat: share.Lattitude,
  ResourceLon: share.Longitude,
  ResourceName: users[share.provider]?.Name ?? '',
  ResourceAddress: share.FullAddress,
  ResourcePhone: wholePhone(share.provider),
  IsNIDVerified: true,
  PerformanceScore: 4.5,
  DrivingLicenseNumber: 'DK0231458L00009',
  ...nameOf(match, share),
});
