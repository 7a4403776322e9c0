/*
 * Holds the selling words and pictures for each kind of resource that can be offered, keyed by its
 * id. The sums are written by hand as upper limits and are not worked out from the rates.
 */
import type { ImageRequireSource } from 'react-native';
import { storeImage } from '#/components/basics/images';
import type { TextPair } from '#/i18n/texts';
import { resourceIds, type OfferedKind } from '#/records/resources';

const { DRIVER, VEHICLE, PARKING, BODY_SHARE } = resourceIds;

/**
 * The record below needs one of these for every OfferedKind, so a new kind does not compile until
 * it has its entry. The 13K of the body offer agrees with `income` in advertising.ts: full body
 * 7000 and three ways inside at 2000 each make 13000.
 */
interface Kind {
  /** What it can bring. */
  earns: TextPair;
  /** What speaks for it, line by line. */
  pitch: { en: string[]; bn: string[] };
  /**
   * Either a string, as `storeImage` gives for `intro`, or the number that `require` gives for a
   * bundled picture.
   */
  picture: string | ImageRequireSource;
}

const extra = { en: 'Earn extra money', bn: 'অতিরিক্ত আয় করুন' };
const intro = storeImage('images/ResourceSharing/intro.png');

/**
 * The amount comes twice because the Bangla text has its own digits: `hourly(120, '১২০')` puts 120
 * in the English line and ১২০ in the other. Change both together.
 */
const hourly = (amount: number, bn: string): TextPair => ({
  en: `Earn upto ৳${amount} per hour`,
  bn: `আয় করুন ঘন্টায় ${bn} টাকা পর্যন্ত`,
});

/** What somebody can earn money with. */
export const offered: Record<OfferedKind, Kind> = {
  [DRIVER]: {
    earns: hourly(120, '১২০'),
    pitch: {
      en: ['Share your driver', 'And earn both'],
      bn: ['আপনার ড্রাইভারকে শেয়ার করে', 'দুজনেই আয় করুন'],
    },
    picture: intro,
  },
  [VEHICLE]: {
    earns: hourly(250, '২৫০'),
    pitch: { en: ['Share your vehicle', extra.en], bn: ['আপনার গাড়ি শেয়ার করে', extra.bn] },
    picture: intro,
  },
  [PARKING]: {
    earns: hourly(50, '৫০'),
    pitch: { en: ['Share your parking space', extra.en], bn: ['আপনার পার্কিং স্পেস শেয়ার করে', extra.bn] },
    picture: require('../../../../assets/images/parking.png'),
  },
  [BODY_SHARE]: {
    earns: { en: 'Earn upto 13K per month', bn: 'আয় করুন মাসে ১৩ হাজার টাকা পর্যন্ত' },
    pitch: {
      en: ['Advertise on your car', 'And earn every month'],
      bn: ['আপনার গাড়িতে বিজ্ঞাপন দিয়ে', 'আয় করুন প্রতি মাসে'],
    },
    picture: require('../../../../assets/images/body_share.png'),
  },
};

/** For a driver who offers himself. */
export const ownPitch = {
  en: ['Make extra income', 'By working in spare time'],
  bn: ['অবসর সময়ে কাজ করে', 'অতিরিক্ত আয় করুন'],
};
