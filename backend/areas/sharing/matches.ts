import type { TextPair } from '#/i18n/texts';
import { stateNow } from '#/records/matches';
import { notificationTypes } from '#/records/messageTypes';
import { nationalPhone, wholePhone } from '#/records/phone';
import { resourceIds, type ResourceKind } from '#/records/resources';
import type { ResourceFoundPayload, ResourceRequestPayload } from '#/records/sharing';
import { vehicleName } from '#/records/vehicles';
import { inWordsOf } from '../../answers';
import { naming, notify } from '../../notify';
import type { World } from '../../world';
import type { Match, Share } from '../../worlds/sharing';
import { distanceTo, driverOf, isFree, nextFor, speakerFor, vehicleOf } from './providers';
import { nameOf, providerOf, shareOf, stateOf } from './standing';

type Words = Record<'title' | 'text', TextPair>;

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
} satisfies Record<string, Words>;

/** What is said of some kinds in words of their own: nobody comes with a parking place, or goes anywhere in it. */
const newsOf: { [Kind in ResourceKind]?: { [Screen in keyof typeof news]?: Partial<Words> } } = {
  [resourceIds.DRIVER]: {
    ResourceNotFound: {
      title: { en: 'No driver is available now', bn: 'এই মুহূর্তে কোনো ড্রাইভার পাওয়া যায়নি' },
    },
  },
  [resourceIds.VEHICLE]: {
    ResourceNotFound: { title: { en: 'No vehicle is available now', bn: 'এই মুহূর্তে কোনো গাড়ি পাওয়া যায়নি' } },
  },
  [resourceIds.PARKING]: {
    ResourceNotFound: {
      title: { en: 'No parking space is available now', bn: 'এই মুহূর্তে কোনো পার্কিং স্পেস পাওয়া যায়নি' },
    },
    DriverFound: {
      title: { en: 'We have found a parking place', bn: 'পার্কিং স্পেস পাওয়া গেছে' },
      text: { en: 'See where it is', bn: 'কোথায় আছে দেখুন' },
    },
    TripStartedCustomer: {
      title: { en: 'Your parking has started', bn: 'আপনার পার্কিং শুরু হয়েছে' },
      text: { en: 'See since when', bn: 'কখন থেকে দেখুন' },
    },
    rsHistory: { title: { en: 'Your parking has ended', bn: 'আপনার পার্কিং শেষ হয়েছে' } },
  },
};

/** What the hub calls on phones that are connected. */
const hubMethods: Partial<Record<keyof typeof news, 'notifyResource' | 'notifyCustomer'>> = {
  OrderForResource: 'notifyResource',
  CustomerRejected: 'notifyResource',
  DriverFound: 'notifyCustomer',
};

/** Tells the other side of a match how it goes on. */
export function tell(phone: string, ScreenName: keyof typeof news, params: object, { search }: Match, world: World) {
  const method = hubMethods[ScreenName];
  if (method) world.hubCalls.push({ phone, method, news: params });
  const about = { TypeId: notificationTypes.named };
  const words = { ...news[ScreenName], ...newsOf[search.ResourceType]?.[ScreenName] };
  notify(phone, { ...words, about, opens: { name: ScreenName, params } }, world);
}

/** A phone that is new to its user hears what he has promised, and who comes to him: the old one may be gone. */
export function remind(phone: string, token: string, world: World) {
  const user = world.users[phone];
  const title = inWordsOf(user, { en: 'You have an open trip', bn: 'আপনার একটি ট্রিপ খোলা আছে' });
  const body = inWordsOf(user, { en: 'See how far it is', bn: 'ট্রিপটির অবস্থা দেখে নিন' });
  const send = (name: keyof typeof news, params: object) =>
    world.pushes.push({ phone, token, message: { title, body, data: naming({ name, params }) } });
  for (const match of world.matches) {
    const share = shareOf(match, world);
    if (!share || !['accepted', 'started', 'ended'].includes(stateOf(match, world))) continue;
    if (providerOf(match, world) === phone) send('OrderForResource', requestOf(match, share, world));
    if (match.customer === phone) send('DriverFound', foundIn(match, share, world));
  }
}

function ask(share: Share, match: Match, world: World) {
  const provider = speakerFor(share, world);
  Object.assign(match, { state: 'asked', isMissed: false, provider });
  match.asked.push(share.ResourceProfileId);
  tell(provider, 'OrderForResource', requestOf(match, share, world), match, world);
}

/** Asks the next provider. Without one the search has ended. */
export function askProvider(match: Match, world: World) {
  const { SearchGroupId, asked, customer, search, state } = match;
  const next = nextFor(match, world);
  const about = { SearchGroupId, ProfileId: asked.at(-1), ResourceType: search.ResourceType };
  // Nobody is on his way any more, also while the next one is being asked.
  if (!next || state === 'accepted') tell(customer, 'ResourceNotFound', about, match, world);
  if (next) ask(next, match, world);
  else Object.assign(match, { state: 'over', isMissed: true });
}

/** What is newly offered, or free again, may be what somebody has looked for in vain. */
export function askForMissed(world: World) {
  for (const match of world.matches) {
    const isWanted = match.isMissed && stateNow('asked', Date.parse(match.searchedAt), match.search) !== 'over';
    const share = isWanted && nextFor(match, world);
    if (share) ask(share, match, world);
  }
}

/** The provider comes. Whoever else has asked him for these hours is sent the next one. */
export function accept(match: Match, share: Share, world: World) {
  Object.assign(match, { state: 'accepted', acceptedAt: new Date().toISOString() });
  tell(match.customer, 'DriverFound', foundIn(match, share, world), match, world);
  world.matches
    .filter((other) => other.state === 'asked' && shareOf(other, world) === share && !isFree(share, other, world))
    .forEach((other) => {
      // He hasn't said no: when he is free again he may be asked once more.
      other.asked.pop();
      askProvider(other, world);
    });
}

/** The customer needs nobody any more: whoever was asked for him hears of it. */
export function withdraw(match: Match, world: World) {
  const share = match.state !== 'over' && shareOf(match, world);
  const provider = providerOf(match, world);
  Object.assign(match, { state: 'over', isMissed: false });
  if (share && provider)
    tell(provider, 'CustomerRejected', { ...requestOf(match, share, world), IsCustomerCanceled: true }, match, world);
}

function requestOf(match: Match, share: Share, world: World): ResourceRequestPayload {
  const { search, customer, provider } = match;
  const vehicle = vehicleOf(share, world);
  const ResourceSharingScheduleId = share.ResourceProfileId;
  return {
    IsCustomerCanceled: false,
    CustomerName: world.users[customer]?.Name ?? '',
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
    ResourceType: search.ResourceType,
    attributes: search.attributes,
    ResourceName: vehicle ? vehicleName(vehicle) : provider === share.provider ? null : driverOf(share, world)?.Name,
  };
}

/** The file of a picture, by whatever address of the store. */
const fileIn = (address: string | null | undefined | false) => (address && address.split('/').at(-1)) || undefined;

/**
 * Whether somebody's paper was checked with the picture that he has of it: its number alone may be anybody's. Of one number
 * there are several marks if several people have entered it.
 */
function isChecked<Marks>(
  all: Record<string, Marks>,
  number: string | null,
  picture: string | null,
  checkedWith: (marks: Marks) => string | null | undefined | false,
) {
  const marks = Object.keys(all).filter((key) => key === number || key.startsWith(`${number} `));
  return !!fileIn(picture) && marks.some((key) => fileIn(checkedWith(all[key]!)) === fileIn(picture));
}

/** What was checked of a driver's papers, whoever has had it checked. */
function checksOf(phone: string, { drivers, nidCards, licences }: World) {
  const records = drivers.filter(({ Phone }) => nationalPhone(Phone) === phone);
  return {
    IsNIDVerified: records.some(({ NID, NidUrl }) =>
      isChecked(nidCards, NID, NidUrl, (card) => card.NIdNumberVerified && card.NIdImageVerified && card.Photo),
    ),
    DrivingLicenseNumber: records.find(({ License, LicenseUrl }) =>
      isChecked(licences, License, LicenseUrl, (licence) => licence.IsLicenseNumberVerified && licence.LicenseImage),
    )?.License,
  };
}

const foundIn = (match: Match, share: Share, world: World): ResourceFoundPayload => ({
  ResourceLat: share.Lattitude,
  ResourceLon: share.Longitude,
  ResourceName: world.users[share.provider]?.Name ?? driverOf(share, world)?.Name ?? '',
  ResourceAddress: share.FullAddress,
  ResourcePhone: wholePhone(share.provider),
  PerformanceScore: 4.5,
  ...(share.ResourceType === resourceIds.DRIVER && checksOf(share.provider, world)),
  ...nameOf(match, share),
});
