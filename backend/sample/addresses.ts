/*
 * Gives the kinds of address and the addresses a new world starts with, keyed by the owner's phone
 * number. Each address spreads one of the kinds into itself, so it carries the kind's id and both
 * titles.
 */
import type { AddressRecord, AddressTypeRecord } from '#/records/addresses';

export const addressTypes: AddressTypeRecord[] = [
  { AddressTitleId: 1, AddressTitle: 'বাসা', AddressTitleInEnglish: 'Home' },
  { AddressTitleId: 2, AddressTitle: 'অফিস', AddressTitleInEnglish: 'Office' },
  { AddressTitleId: 7, AddressTitle: 'অন্যান্য', AddressTitleInEnglish: 'Others' },
];

const inDhaka = { City: 'Dhaka District', Country: 'Bangladesh' };

/**
 * A function, so that each call builds new lists and records, and changes to one world don't show
 * up in the next.
 */
export const sampleAddresses = (): Record<string, AddressRecord[]> => ({
  '01711000001': [
    {
      ...inDhaka,
      ...addressTypes[0]!,
      Id: 1,
      FullAddress: 'বাসা ২৩, রোড ৭, ধানমন্ডি, ঢাকা ১২০৫',
      Latitude: 23.7465,
      Longitude: 90.376,
      Instructions: 'গেটে দারোয়ানকে বললে গ্যারেজ খুলে দেবে',
      IsDefault: true,
    },
    {
      ...inDhaka,
      ...addressTypes[1]!,
      Id: 2,
      FullAddress: '৮ম তলা, ৫২ গুলশান এভিনিউ, ঢাকা ১২১২',
      Latitude: 23.7806,
      Longitude: 90.4163,
      Instructions: '',
      IsDefault: false,
    },
  ],
});
