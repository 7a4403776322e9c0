/*
 * Makes the sample garages, filling stations and technicians anew on each call. sampleGarages
 * reads its table row by row, lays the values over the blank garage of newGarage, and adds prices
 * and reviews. Those are worked out from the garage's number and tier by remainders, not at
 * random, so a garage gets the same ones each time, though the dates of its reviews move along
 * with today. Tier 3 has the longest hours, pictures, a description and the better opinions, while
 * tier 1 has no prices of its own.
 */
import type { Expertise, FuelStationRecord, MyTechnicianRecord } from '#/records/accounts';
import type {
  GarageDetails,
  GaragePrice,
  GarageProfileRecord,
  GarageReviewRecord,
  GarageTier,
  NearbyGarage,
} from '#/records/garages';
import type { GarageWashInfo } from '#/records/washes';
import { daysAgo } from './days';
import { rowsOf } from './table';

/** What a customer wrote about an order. */
type Review = Omit<GarageReviewRecord, 'DaysAgo'> & { writtenOn: string; order?: number };

/**
 * What a garage keeps under the same names and types as its profile record. Garage picks these and
 * declares the rest itself.
 */
type Shown =
  | 'PendingRank'
  | 'Description'
  | 'OffDaysList'
  | 'OpenHour'
  | 'ClosingHour'
  | 'DisabledServiceIds'
  | 'Latitude'
  | 'Longitude';

/** Its staff know a garage by its code: 2087 is "T-2087". */
export interface Garage
  extends Pick<NearbyGarage, 'Id' | 'Name' | 'Address' | 'GaragePic'>, Pick<GarageProfileRecord, Shown> {
  /**
   * The tier that it holds now, 1 to 3 in the table below. PendingRank is a field apart, and 0 in
   * every sample garage.
   */
  rank: GarageTier;
  /** Addresses, or names in the public image store. */
  ImageList: string[];
  Expertise: Expertise;
  /** What its people have said of it besides. */
  details?: GarageDetails;
  /** How it washes cars, once it has said so. */
  wash?: Omit<GarageWashInfo, 'Weekend'>;
  /** The national phone number of the garage owner who has an account. */
  owner: string | null;
  /**
   * Empty for tier 1. For the others the number of the garage spreads the prices: 2087 % 7 is 1,
   * so it asks 1400 + 50 = 1450 for service 106, and 2087 % 5 is 2, so it asks 2000 + 200 = 2200
   * for service 108.
   */
  prices: GaragePrice[];
  /** The newest first. */
  reviews: Review[];
}

export interface Station extends FuelStationRecord {
  Id: number;
  FillingStationCode: string;
}

/** Tier, number, name, address, place, what it repairs, the phone of an owner with an account, reviews, and days off. */
const garages = `
3 | 2087 | ঢাকা অটো কেয়ার | ৪১ তেজগাঁও শিল্প এলাকা, ঢাকা ১২০৮ | 23.7639 | 90.4019 | Car | 01711000004 | 24 | Friday
3 | 3114 | মিরপুর মোটরস | প্লট ১৭, রোড ৩, সেকশন ৭, মিরপুর, ঢাকা ১২১৬ | 23.8151 | 90.3612 | CarBike | | 17 | Friday
3 | 2240 | গুলশান কার ক্লিনিক | রোড ১৩৮, গুলশান ১, ঢাকা ১২১২ | 23.7772 | 90.4163 | Car | 01811778899 | 31 |
3 | 2315 | বনানী অটো ওয়ার্কস | রোড ১১, বনানী, ঢাকা ১২১৩ | 23.7937 | 90.4066 | Car | | 12 | Friday
3 | 2362 | উত্তরা সার্ভিস পয়েন্ট | সেক্টর ৬, উত্তরা, ঢাকা ১২৩০ | 23.8691 | 90.4003 | CarBike | | 9 | Friday
3 | 2391 | বসুন্ধরা কার হাব | ব্লক সি, বসুন্ধরা আবাসিক এলাকা, ঢাকা ১২২৯ | 23.8193 | 90.4326 | Car | | 0 | Saturday
2 | 1550 | উত্তরা বাইক পয়েন্ট | বাসা ৯, গরিব-এ-নেওয়াজ এভিনিউ, উত্তরা, ঢাকা ১২৩০ | 23.8728 | 90.3984 | Bike | 01811445566 | 14 | Friday
2 | 1873 | ধানমন্ডি অটোমোবাইলস | রোড ২৭, ধানমন্ডি, ঢাকা ১২০৯ | 23.7548 | 90.3745 | Car | | 11 | Friday
2 | 1902 | মগবাজার মোটর হাউস | ২৩ নিউ ইস্কাটন রোড, ঢাকা ১০০০ | 23.7483 | 90.4036 | Car | | 8 | Friday
2 | 1927 | রামপুরা এসি জোন | ডিআইটি রোড, রামপুরা, ঢাকা ১২১৯ | 23.7612 | 90.4208 | Car | | 6 | Friday
2 | 1961 | শ্যামলী সার্ভিস সেন্টার | রিং রোড, শ্যামলী, ঢাকা ১২০৭ | 23.7741 | 90.3654 | CarBike | | 5 | Friday;Saturday
2 | 1988 | পল্টন কার কেয়ার | পুরানা পল্টন, ঢাকা ১০০০ | 23.7346 | 90.4135 | Car | | 0 | Friday
1 | 1204 | শহিদ অটোমোবাইলস | ১২ গ্রীন রোড, ঢাকা ১২০৫ | 23.7472 | 90.3871 | Car | | 4 | Friday
1 | 1318 | বিসমিল্লাহ মোটর ওয়ার্কশপ | বেড়িবাঁধ রোড, মোহাম্মদপুর, ঢাকা ১২০৭ | 23.7588 | 90.3489 | Volcanize | | 3 |
1 | 1499 | ভাই ভাই ইঞ্জিন ওয়ার্কস | ধোলাইখাল, ঢাকা ১১০০ | 23.7106 | 90.4193 | CarBike | | 7 | Friday
1 | 1507 | মদিনা টায়ার হাউস | সায়েদাবাদ, ঢাকা ১২০৩ | 23.7185 | 90.4282 | Volcanize | | 2 |
1 | 1523 | নিউ জননী মোটরস | গাবতলী, ঢাকা ১২১৬ | 23.7832 | 90.3442 | CarBike | | 0 | Friday
`;

/** Stars, service, and what the customer wrote. */
const opinions = rowsOf(`
5 | ইঞ্জিন সার্ভিসিং | কাজ শুরুর আগে দাম জানিয়েছে, পরে এক টাকাও বেশি নেয়নি।
5 | কার ওয়াশ | ৪০ মিনিটে শেষ। ভেতরটাও একদম পরিষ্কার।
4 | এসি সার্ভিসিং (ফুল) | এসি এখন ভালো ঠান্ডা হয়। একটু অপেক্ষা করতে হয়েছে।
5 | ব্রেক প্যাড চেঞ্জ | পুরোনো পার্টস ফেরত দিয়েছে, নতুনটার ওয়ারেন্টি কার্ডও।
4 | হুইল অ্যালাইনমেন্ট | গাড়ি আর বাঁয়ে টানে না।
5 | ইন্টেরিওর ক্লিনিং | Seats look new again. Very polite team.
3 | ইঞ্জিন অয়েল চেঞ্জ | কাজ ঠিক আছে, কিন্তু সময়মতো শুরু করেনি।
4 | কার রিপেয়ার | Found the noise in ten minutes. Fair price.
2 | দরজার ডেন্টিং | পেইন্টের রং পুরোপুরি মেলেনি, আবার যেতে হয়েছে।
4 | ব্যাটারি চার্জ | কাছেই, তাড়াতাড়ি হয়ে গেছে।
`);
/**
 * Picked by the garage's number plus the turn, so seven reviews in a row carry seven different
 * names before the first comes round again.
 */
const customers = 'সাবরিনা রহমান|তানভীর আহমেদ|মোস্তাফিজুর রহমান|ফারহানা ইসলাম|রাশেদ করিম|নাসরিন সুলতানা|ইমরান হোসেন'.split(
  '|',
);

/** What a garage's customers wrote, the newest first. Well equipped ones have the happier customers. */
const reviewsOf = (id: number, tier: number, count: number): Review[] =>
  Array.from({ length: count }, (_, turn) => {
    // Steps of 3 through ten opinions reach every one before any repeats, as 3 and 10 share no
    // factor. Tier 3 is held to the first six rows, none of them below four stars, so the order of
    // the rows matters. There the step only swaps between two: garage 2087 begins at 2087 % 6 = 5,
    // then takes 2090 % 6 = 2, then 5 again. Each turn lies six days further back, here 4, 10 and
    // 16 days ago, which puts the newest first.
    const [stars, ServiceName = '', Comment = ''] = opinions[(id + turn * 3) % (tier === 3 ? 6 : opinions.length)]!;
    return {
      CustomerName: customers[(id + turn) % customers.length]!,
      IsRecomened: Number(stars) > 3,
      FeedbackScore: Number(stars),
      writtenOn: daysAgo(2 + turn * 6 + (id % 5)),
      ServiceName,
      Comment,
    };
  });

/** The better garages have set prices of their own for what everybody asks for. */
const pricesOf = (id: number, tier: number): GaragePrice[] =>
  tier === 1
    ? []
    : [
        { ServiceId: 106, Price: 1400 + (id % 7) * 50 },
        { ServiceId: 108, Price: 2000 + (id % 5) * 100 },
        { ServiceId: 311, Price: 350 + (id % 3) * 50 },
        { ServiceId: 331, Price: 900 + (id % 4) * 50 },
      ];

/** A garage as it begins. */
export const newGarage = () => ({
  rank: 1 as GarageTier,
  PendingRank: 0 as GarageTier | 0,
  GaragePic: null,
  Description: null,
  ImageList: [],
  OffDaysList: ['Friday'],
  OpenHour: '09:00',
  ClosingHour: '20:00',
  DisabledServiceIds: [],
  prices: [],
  reviews: [],
});

/** The one that takes trucks and buses, too. */
const FOR_TRUCKS = 2362;

/**
 * The names follow the columns of the table, so both must change together. An empty phone becomes
 * null, and an empty last column a list without days off, while 'Friday;Saturday' gives two
 * entries.
 */
export const sampleGarages = (): Garage[] =>
  rowsOf(garages).map(([tier, id, Name = '', Address = '', latitude, longitude, skill, owner, count, daysOff]) => {
    const Id = Number(id);
    // The cast, like the one for Expertise, only tells the type checker what the table holds.
    // Nothing tests it at run time, so a wrong tier or skill in a row goes through unnoticed.
    const rank = Number(tier) as GarageTier;
    // The blank garage goes first so that the values of the row win. What remains of it is
    // PendingRank, GaragePic and DisabledServiceIds. As newGarage is a function, each garage gets
    // arrays of its own, and a change to one does not show in another.
    return {
      ...newGarage(),
      rank,
      Id,
      Name,
      Address,
      Latitude: Number(latitude),
      Longitude: Number(longitude),
      Expertise: skill as Expertise,
      owner: owner || null,
      Description: rank === 3 ? 'ডিজিটাল কোটেশন, কাজের ছবি ও ৩০ দিনের রিপেয়ার ওয়ারেন্টি।' : null,
      ImageList: rank === 3 ? ['garage/garage_profile.png', 'garage/trusted_garage.png'] : [],
      OffDaysList: daysOff ? daysOff.split(';') : [],
      OpenHour: rank === 1 ? '10:00' : '09:00',
      ClosingHour: rank === 3 ? '21:00' : '20:00',
      details: { DeliveryOption: rank === 3 ? 2 : 1, HasBusTruckService: Id === FOR_TRUCKS },
      prices: pricesOf(Id, rank),
      reviews: reviewsOf(Id, rank, Number(count)),
    };
  });

/**
 * The figures in a code repeat the Id, padded to three places: 7 has UTT-007. Neither is derived
 * from the other, so a new station needs both written to match.
 */
export const sampleStations = (): Station[] => [
  { Id: 12, FillingStationCode: 'TEJ-012', Name: 'সিটি ফিলিং স্টেশন', Area: 'তেজগাঁও', City: 'ঢাকা' },
  { Id: 7, FillingStationCode: 'UTT-007', Name: 'আজমপুর ফুয়েল সেন্টার', Area: 'উত্তরা', City: 'ঢাকা' },
  { Id: 21, FillingStationCode: 'GAB-021', Name: 'গাবতলী সিএনজি অ্যান্ড ফিলিং', Area: 'গাবতলী', City: 'ঢাকা' },
  { Id: 14, FillingStationCode: 'TEJ-014', Name: 'সাতরাস্তা সিএনজি', Area: 'তেজগাঁও', City: 'ঢাকা' },
  { Id: 33, FillingStationCode: 'AGR-033', Name: 'আগ্রাবাদ ফিলিং স্টেশন', Area: 'আগ্রাবাদ', City: 'চট্টগ্রাম' },
];

/**
 * One is approved and has a workshop; the other is not, and his workshop and address are empty
 * texts rather than null. Their phone numbers come in two forms, with the country code and
 * without, so comparing them needs one form first.
 */
export const sampleTechnicians = (): MyTechnicianRecord[] => [
  {
    Id: 501,
    Mobile: '01811223344',
    Name: 'শহিদুল ইসলাম',
    WorkshopName: 'শহিদ অটোমোবাইলস',
    Address: '১২ গ্রীন রোড, ঢাকা ১২০৫',
    ProviderType: 'Car',
    IsApproved: true,
  },
  {
    Id: 502,
    Mobile: '+8801911556677',
    Name: 'বাবুল মিয়া',
    WorkshopName: '',
    Address: '',
    ProviderType: 'Bike',
    IsApproved: false,
  },
];
