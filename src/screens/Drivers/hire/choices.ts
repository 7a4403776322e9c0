/*
 * Holds the fixed options, terms and sample driver that the hiring screens show. Texts are kept as
 * a key or as an English and Bengali pair and are translated only when a screen passes its t to
 * optionsIn, so these constants can be built once and still follow a change of language. The value
 * of an option is what the screens store as the answer; the label is for display only.
 */
import { storeImage } from '#/components/basics/images';
import type { OptionItem, OptionValue } from '#/components/choices/OptionList';
import type { AppText, TextPair } from '#/i18n/texts';

/* What this demonstration shows: none of it comes from the back end. */

interface Shown<Value> {
  value: Value;
  /**
   * Either a key of the app's texts, such as 'driver:manual', or a pair written in place.
   */
  label: AppText;
  description?: TextPair;
}

/** The choices in the language in use. */
export const optionsIn = <Value extends OptionValue>(
  t: (text: AppText) => string,
  choices: Shown<Value>[],
): OptionItem<Value>[] =>
  choices.map(({ value, label, description }) => ({
    value,
    label: t(label),
    description: description && t(description),
  }));

export const transmissions: Shown<number>[] = [
  { value: 1, label: { en: 'Auto', bn: 'অটো' } },
  { value: 2, label: 'driver:manual' },
];

export const levels: Shown<number>[] = [
  {
    value: 1,
    label: { en: 'Basic (৳99 Per hour)', bn: 'বেসিক (ঘন্টায় ৯৯ টাকা)' },
    description: { en: '1-3 Years of experience', bn: '১ থেকে ৩ বছরের অভিজ্ঞ' },
  },
  {
    value: 2,
    label: { en: 'Experienced (৳129 Per hour)', bn: 'এক্সপিরিয়েন্সড (ঘন্টায় ১২৯ টাকা)' },
    description: { en: '3-6 Years of experience', bn: '৩ থেকে ৬ বছরের অভিজ্ঞ' },
  },
  {
    value: 3,
    label: { en: 'Advanced (159 Per hour)', bn: 'এডভান্সড (ঘন্টায় ১৫৯ টাকা)' },
    description: { en: '6-20 Years of experience', bn: '৬ থেকে ২০ বছরের অভিজ্ঞ' },
  },
];

/**
 * Shared by the three shifts that cover part of a day, so a change here shows in all three.
 */
const short = { en: '4-6 Hours', bn: '৪-৬ ঘণ্টা' };
/**
 * Shared by the full day and the full night.
 */
const long = { en: '8-12 Hours', bn: '৮-১২ ঘণ্টা' };
export const shifts: Shown<number>[] = [
  { value: 1, label: { en: 'Morning to Afternoon', bn: 'সকাল থেকে দুপুর' }, description: short },
  { value: 2, label: { en: 'Afternoon to Evining', bn: 'দুপুর থেকে সন্ধ্যা' }, description: short },
  { value: 3, label: { en: 'Evining to Night', bn: 'সন্ধ্যা থেকে রাত' }, description: short },
  { value: 4, label: { en: 'Full Day', bn: 'সারাদিন' }, description: long },
  { value: 5, label: { en: 'Full Night', bn: 'সারারাত' }, description: long },
];

/**
 * These values are strings, as they name ranges; the request sheet starts with '1-3'.
 */
export const durations: Shown<string>[] = [
  { value: '1-3', label: { en: '1 to 3 Month', bn: '১ থেকে ৩ মাস' } },
  { value: '3-6', label: { en: '3 to 6 Month', bn: '৩ থেকে ৬ মাস' } },
  { value: '6-12', label: { en: '6 Month to 1 Year', bn: '৬ মাস থেকে ১ বছর' } },
  { value: '12+', label: { en: 'More than 1 Year', bn: '১ বছরের বেশি' } },
  { value: 'unlimited', label: { en: 'Unlimited', bn: 'আনলিমিটেড' } },
];

/**
 * Also the key type of terms, so a new mode does not compile until it has terms. The list of
 * paymentModes is not checked that way and needs its entry by hand.
 */
export type PaymentMode = 'hourly' | 'fixed';
export const paymentModes: Shown<PaymentMode>[] = [
  { value: 'hourly', label: { en: 'Hourly', bn: 'ঘণ্টা হিসেবে' } },
  { value: 'fixed', label: { en: 'Fixed', bn: 'ফিক্সড' } },
];

/**
 * Used in both lists of terms. It holds no amount, so the request sheet shows it as one piece
 * without bold. The English text of a term serves as its React key there, so it must be unique
 * within a mode.
 */
const fullDay = { en: 'Full day', bn: 'সকাল থেকে সন্ধ্যা' };
/** What each of them means. */
export const terms: Record<PaymentMode, TextPair[]> = {
  fixed: [
    { en: 'Monthly ৳19,000 Taka', bn: 'মাসে ৳19,000 টাকা' },
    fullDay,
    { en: 'One day weekend', bn: 'সপ্তাহে একদিন ছুটি' },
  ],
  hourly: [
    { en: 'Hourly ৳159 Taka', bn: 'ঘন্টায় ৳১৫৯ টাকা' },
    fullDay,
    { en: 'Daily payment', bn: 'প্রতিদিনের পেমেন্ট প্রতিদিন' },
  ],
};

/**
 * The shift and the payment are taken from the first entries of their lists, now "Morning to
 * Afternoon" and "Hourly"; putting another entry first changes the profile, too. The rate is
 * written out on its own, and the hourly term above repeats its 159, so the two have to be changed
 * together.
 */
export const driver = {
  name: { en: 'Abdul Karim', bn: 'আব্দুল করিম' },
  picture: { uri: storeImage('images/other/sample_driver.png') },
  shift: shifts[0]!.label,
  experience: { en: '8 years', bn: '৮ বছর' },
  rate: { en: '৳159 per hour', bn: 'ঘণ্টায় ৳১৫৯' },
  area: { en: 'Dhanmondi, Dhaka', bn: 'ধানমন্ডি, ঢাকা' },
  start: { en: '1 March', bn: '১ মার্চ' },
  payment: paymentModes[0]!.label,
};
