/*
 * Holds the content of the intro as plain data, one entry a slide, with its picture and its texts
 * in two languages. IntroSlide draws an entry and chooses the language, so a slide can be added or
 * changed here without touching the layout. The order of the array is the order of the entries;
 * the keys have no part in it.
 */
import type { ImageSourcePropType } from 'react-native';

export interface IntroSlideEntry {
  /**
   * Has to be unique, but is no position: 'sixth' comes right after 'fourth'.
   */
  key: string;
  /**
   * Each picture is required by a literal path, because the bundler has to find it at build time;
   * a path put together from the key would not work.
   */
  image: ImageSourcePropType;
  /** The lines in Bengali. */
  text: string[];
  /**
   * Need not have as many lines as the Bengali text: 'sixth' has one there and two here. The lines
   * of one language must differ within a slide, as they are used as React keys.
   */
  textEN: string[];
  /** A button that leads on to the next slide. */
  subText?: string;
  /**
   * Goes together with subText: with one of them missing, the button would be absent in that
   * language.
   */
  subTextEn?: string;
}

/** What the app offers, one thing a slide. */
export const introSlides: IntroSlideEntry[] = [
  {
    key: 'first',
    image: require('../../../assets/images/intro/first.png'),
    text: ['গাড়ির মেইনটেনেন্স', 'হাতের মুঠোয়'],
    textEN: ['Vehicle maintenance', 'Simplified'],
    subText: 'আরও জানুন ',
    subTextEn: 'Learn more ',
  },
  {
    key: 'second',
    image: require('../../../assets/images/intro/second.png'),
    text: ['ডিজিটাল গ্যারেজ দেবে', 'সেরা সার্ভিস ও অভিজ্ঞতা'],
    textEN: ['Digital Garages offer', 'Best service & experience'],
  },
  {
    key: 'third',
    image: require('../../../assets/images/intro/third.png'),
    text: ['ডিজিটাল কোটেশন দেবে', 'কম খরচ ও মানের নিশ্চয়তা'],
    textEN: ['Digital Quotation ensures', 'Quality and cost control'],
  },
  {
    key: 'fourth',
    image: require('../../../assets/images/intro/fourth.png'),
    text: ['তোরভানা এর সুপারভিশন', 'দেবে মানের নিশ্চয়তা'],
    textEN: ['Quality assured by', "Torvana's supervision"],
  },
  {
    key: 'sixth',
    image: require('../../../assets/images/intro/sixth.png'),
    text: ['বাৎসরিক সাবস্ক্রিপশন কমাবে খরচ, বাঁচাবে ঝামেলা'],
    textEN: ['Yearly subscription', 'Cuts cost, saves hassle'],
  },
  {
    key: 'seven',
    image: require('../../../assets/images/intro/seven.png'),
    text: ['ডিজিটাল রিফুয়েল নিশ্চিত করবে তেল/গ্যাসের পরিমাণ'],
    textEN: ['“VERIRED ODOVEV” ensures', 'Exact refueling amount'],
  },
  {
    key: 'eight',
    image: require('../../../assets/images/intro/eight.png'),
    text: ['"পাইলোট্রা" দিয়ে', 'ট্র্যাক করা যাবে গাড়ি '],
    textEN: ['Track  your vehicle', 'With "Pilotra"'],
  },
  {
    key: 'nine',
    image: require('../../../assets/images/intro/nine.png'),
    text: ['সার্ভিস পাওয়া যাবে', 'নিজের বাসায়'],
    textEN: ['Home service for', 'Vehicle maintenance'],
  },
  {
    key: 'tenth',
    image: require('../../../assets/images/intro/tenth.png'),
    text: ['সারা দেশের হাইওয়েতে পাওয়া যাবে রোডসাইড হেল্প'],
    textEN: ['Roadside Assistance Country wide'],
  },
];
