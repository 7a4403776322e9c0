import type { TextPair } from '#/i18n/texts';
import type { AdditionalInfoEntry } from '#/records/orders';

/** Where a car carries advertising, how it is used, and what that brings, in taka a month. */

interface Place extends TextPair {
  amount: number;
  /** As the order says it. */
  wire: string;
}

export const outside: Place[] = [
  { en: 'Back glass', bn: 'ব্যাক গ্লাস', amount: 1500, wire: 'Back glass' },
  { en: '4 Doors', bn: 'চার দরজায়', amount: 3000, wire: '4 doors' },
  { en: 'Back glass + 4 doors', bn: 'ব্যাক গ্লাস আর চার দরজায়', amount: 5000, wire: 'Back glass + 4 doors' },
  { en: 'Full body', bn: 'ফুল বডি', amount: 7000, wire: 'Full body' },
];

export const inside: Place[] = [
  {
    en: 'Digital advertisement (If applicable)',
    bn: 'ডিজিটাল বিজ্ঞাপন (প্রযোজ্য হলে)',
    amount: 2000,
    wire: 'Digital advertisement',
  },
  {
    en: 'Items sales commission (If applicable)',
    bn: 'আইটেম সেলস কমিশন (প্রযোজ্য হলে)',
    amount: 2000,
    wire: 'Direct sales commission',
  },
  {
    en: 'Sales lead commission (If applicable)',
    bn: 'সেলস লিড কমিশন (প্রযোজ্য হলে)',
    amount: 2000,
    wire: 'Sales lead commission',
  },
];

export const uses: TextPair[] = [
  { en: 'Ridesharing', bn: 'রাইড শেয়ারিং' },
  { en: 'Rent a car', bn: 'রেন্ট এ কার' },
  { en: 'Business car', bn: 'বিজনেস কার' },
  { en: 'Private', bn: 'প্রাইভেট' },
];

export const income = (chosen: string[]) =>
  [...outside, ...inside].reduce((sum, { wire, amount }) => sum + (chosen.includes(wire) ? amount : 0), 0);

/** What the order says of it. The back end reads the outside under "Inside_Ad", and the other way round. */
export function advertisingInfo(place: string, more: string[], use: string) {
  const entry = (AttributeName: string, AttributeValue: string) => ({ AttributeName, AttributeValue });
  const chosen = inside.filter(({ wire }) => more.includes(wire));
  return [
    entry('Inside_Ad', place),
    ...chosen.map(({ wire }) => entry('Outside_Ad', wire)),
    entry('Car_Use in', use),
  ] satisfies Pick<AdditionalInfoEntry, 'AttributeName' | 'AttributeValue'>[];
}
