import type { Expertise, FuelStationRecord, MyTechnicianRecord } from '#/records/accounts';
import type { GarageTier, NearbyGarage } from '#/records/garages';

/** Its staff know a garage by its code: 2087 is "G-2087". */
export interface Garage extends Omit<NearbyGarage, 'Distance'> {
  rank: GarageTier;
  Latitude: number;
  Longitude: number;
  Expertise: Expertise;
  /** The national phone number of the garage owner who has an account. */
  owner: string | null;
}

export interface Station extends FuelStationRecord {
  Id: number;
  FillingStationCode: string;
}

export const sampleGarages = (): Garage[] =>
  (
    [
      [3, 2087, 'ঢাকা অটো কেয়ার', '৪১ তেজগাঁও শিল্প এলাকা, ঢাকা ১২০৮', 23.7639, 90.4019, 'Car', '01711000004'],
      [3, 3114, 'মিরপুর মোটরস', 'প্লট ১৭, রোড ৩, সেকশন ৭, মিরপুর, ঢাকা ১২১৬', 23.8151, 90.3612, 'CarBike', null],
      [3, 2240, 'গুলশান কার ক্লিনিক', 'রোড ১৩৮, গুলশান ১, ঢাকা ১২১২', 23.7772, 90.4163, 'Car', '01811778899'],
      [
        2,
        1550,
        'উত্তরা বাইক পয়েন্ট',
        'বাসা ৯, গরিব-এ-নেওয়াজ এভিনিউ, উত্তরা, ঢাকা ১২৩০',
        23.8728,
        90.3984,
        'Bike',
        '01811445566',
      ],
      [2, 1873, 'ধানমন্ডি অটোমোবাইলস', 'রোড ২৭, ধানমন্ডি, ঢাকা ১২০৯', 23.7548, 90.3745, 'Car', null],
      [1, 1204, 'শহিদ অটোমোবাইলস', '১২ গ্রীন রোড, ঢাকা ১২০৫', 23.7472, 90.3871, 'Car', null],
      [1, 1318, 'বিসমিল্লাহ মোটর ওয়ার্কশপ', 'বেড়িবাঁধ রোড, মোহাম্মদপুর, ঢাকা ১২০৭', 23.7588, 90.3489, 'Volcanize', null],
      [1, 1499, 'ভাই ভাই ইঞ্জিন ওয়ার্কস', 'ধোলাইখাল, ঢাকা ১১০০', 23.7106, 90.4193, 'CarBike', null],
    ] as const
  ).map(([rank, Id, Name, Address, Latitude, Longitude, Expertise, owner]) => ({
    rank,
    Id,
    Name,
    Address,
    Latitude,
    Longitude,
    Expertise,
    owner,
    GaragePic: null,
  }));

export const sampleStations = (): Station[] => [
  { Id: 12, FillingStationCode: 'TEJ-012', Name: 'সিটি ফিলিং স্টেশন', Area: 'তেজগাঁও', City: 'ঢাকা' },
  { Id: 7, FillingStationCode: 'UTT-007', Name: 'আজমপুর ফুয়েল সেন্টার', Area: 'উত্তরা', City: 'ঢাকা' },
  { Id: 21, FillingStationCode: 'GAB-021', Name: 'গাবতলী সিএনজি অ্যান্ড ফিলিং', Area: 'গাবতলী', City: 'ঢাকা' },
];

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
