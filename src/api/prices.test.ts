import { expect, test } from 'vitest';
import { at } from './endpoints/endpoint';
import { partPrice, priceFrom, sumUp, type PricePart } from './prices';

const wash = priceFrom(
  at<object, { price: number | null }>('/price', { shows: null }),
  {},
  ({ price }) => price && 2 * price,
);

test.each<[string, PricePart, Parameters<typeof partPrice>[1], ReturnType<typeof partPrice>]>([
  ['not chosen', 'free', undefined, 0],
  ['an answer is missing', null, undefined, 'unpriced'],
  ['on its way', wash, { isFetching: true }, 'asking'],
  ['no answer', wash, { isFetching: false }, 'failed'],
  ['answered', wash, { isFetching: false, data: { price: 300 } }, 600],
  ['quoted as free', wash, { isFetching: false, data: { price: 0 } }, 0],
  ['answered with amounts that add up to nothing', wash, { isFetching: false, data: { price: NaN } }, 'failed'],
  ['answered without a price', wash, { isFetching: false, data: { price: null } }, 'failed'],
])('%s', (_what, part, read, price) => expect(partPrice(part, read)).toBe(price));

test.each([
  [[500, 0, 20.5], 'known', 520.5],
  [[], 'known', 0],
  [[500, 'unpriced'], 'unpriced', null],
  [['failed', 'unpriced'], 'failed', null],
  [['failed', 'asking', 500], 'asking', null],
] as const)('%j is %s', (parts, is, total) => expect(sumUp([...parts])).toEqual({ is, total }));
