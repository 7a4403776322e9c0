/*
 * Lists eight garages with their tiers and places, made anew on each call.
 */
import type { GarageTier, NearbyGarage } from '#/api/records/garages';

/**
 * Distance is left out, as it depends on where one stands; the coordinates are there to work it
 * out.
 */
export interface LocatedGarage extends Omit<NearbyGarage, 'Distance'> {
  rank: GarageTier;
  Latitude: number;
  Longitude: number;
}

/**
 * Through as const each row stays a tuple, so every column keeps its own type and rank fits
 * GarageTier. The rows repeat values from the table in garages.ts, so a change belongs in both.
 */
export const sampleNearbyGarages = (): LocatedGarage[] =>
  (
    [
      [3, 2087, 'ঢাকা অটো কেয়ার', '৪১ তেজগাঁও শিল্প এলাকা, ঢাকা ১২০৮', 23.7639, 90.4019],
      [3, 3114, 'মিরপুর মোটরস', 'প্লট ১৭, রোড ৩, সেকশন ৭, মিরপুর, ঢাকা ১২১৬', 23.8151, 90.3612],
      [3, 2240, 'গুলশান কার ক্লিনিক', 'রোড ১৩৮, গুলশান ১, ঢাকা ১২১২', 23.7772, 90.4163],
      [2, 1550, 'উত্তরা বাইক পয়েন্ট', 'বাসা ৯, গরিব-এ-নেওয়াজ এভিনিউ, উত্তরা, ঢাকা ১২৩০', 23.8728, 90.3984],
      [2, 1873, 'ধানমন্ডি অটোমোবাইলস', 'রোড ২৭, ধানমন্ডি, ঢাকা ১২০৯', 23.7548, 90.3745],
      [1, 1204, 'শহিদ অটোমোবাইলস', '১২ গ্রীন রোড, ঢাকা ১২০৫', 23.7472, 90.3871],
      [1, 1318, 'বিসমিল্লাহ মোটর ওয়ার্কশপ', 'বেড়িবাঁধ রোড, মোহাম্মদপুর, ঢাকা ১২০৭', 23.7588, 90.3489],
      [1, 1499, 'ভাই ভাই ইঞ্জিন ওয়ার্কস', 'ধোলাইখাল, ঢাকা ১১০০', 23.7106, 90.4193],
    ] as const
  ).map(([rank, Id, Name, Address, Latitude, Longitude]) => ({
    rank,
    Id,
    Name,
    Address,
    Latitude,
    Longitude,
    GaragePic: null,
  }));
