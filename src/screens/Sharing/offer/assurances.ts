/*
 * Holds the sentences a provider agrees to when he offers something, and picks the set by what is
 * offered and by who offers it.
 */
import type { TextPair } from '#/i18n/texts';
import { resourceIds, type OfferedKind } from '#/records/resources';

/**
 * One object stands in both the driver's and the owner's list, so a change of wording reaches
 * both. The parking list goes without it.
 */
const credit = {
  en: 'I am willing to accept my income as credit balance',
  bn: 'আয় ক্রেডিট ব্যালেন্স হিসেবে নিতে রাজি আছি',
};

const ofDriver = [
  { en: 'Ensuring that I am skilled driver', bn: 'আমি দক্ষ ড্রাইভার সেটির নিশ্চয়তা দিচ্ছি' },
  { en: 'I am willing to share any info about me', bn: 'আমার যেকোন তথ্য দিতে রাজি আছি' },
  credit,
];
const ofOwner = [
  { en: 'I am ensuring that my driver is skilled', bn: 'আমার ড্রাইভার দক্ষ আমি সেটির নিশ্চয়তা দিচ্ছি' },
  { en: 'I am willing to share any info about driver', bn: 'আমার ড্রাইভার এর যেকোন তথ্য দিতে রাজি আছি' },
  credit,
];
/**
 * Chosen by the kind alone: `isDriver` has no say for a parking space. For the other kinds it
 * decides between the two lists above.
 */
const ofParking = [
  { en: 'Security arrangement available at parking space', bn: 'পার্কিং স্পেস এ নিরাপত্তার ব্যবস্থা আছে' },
  {
    en: "If any damage occurs to the vehicle during the parking, it's my responsibility",
    bn: 'পার্ক করা অবস্থায় গাড়ির কোন সমস্যা হলে সেটির দায়িত্ব আমার',
  },
];

/** What the provider vouches for. */
export const assurances = (kind: OfferedKind, isDriver: boolean): TextPair[] =>
  kind === resourceIds.PARKING ? ofParking : isDriver ? ofDriver : ofOwner;

/** How the income is shared. */
export const driverPoints: TextPair[] = [
  { en: 'Driver will earn up to 80% of total income', bn: 'মোট আয়ের ৮০% পর্যন্ত ড্রাইভার পাবে' },
  { en: 'You will earn up to 20% of total income', bn: 'মোট আয়ের ২০% পর্যন্ত আপনি পাবেন' },
];
