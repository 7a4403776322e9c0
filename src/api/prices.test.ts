import { expect, test } from 'vitest';
import { partPrice, priceFrom, sumUp, type PricePart } from './prices';

const plugs = priceFrom('part', { partsId: 2 }, 2);

test.each<[string, PricePart, Parameters<typeof partPrice>[1], ReturnType<typeof partPrice>]>([
  ['not chosen', 'free', undefined, 0],
  ['an answer is missing', null, undefined, 'unpriced'],
  ['on its way', plugs, { isFetching: true }, 'asking'],
  ['no answer', plugs, { isFetching: false }, 'failed'],
  ['answered', plugs, { isFetching: false, data: { price: 300 } }, 600],
  ['quoted as free', plugs, { isFetching: false, data: { price: 0 } }, 0],
  ['answered with amounts that add up to nothing', plugs, { isFetching: false, data: { price: NaN } }, 'failed'],
  ['answered without a price', plugs, { isFetching: false, data: { price: null } }, 'failed'],
])('%s', (_what, part, read, price) => expect(partPrice(part, read)).toBe(price));

test.each([
  [[500, 0, 20.5], 'known', 520.5],
  [[], 'known', 0],
  [[500, 'unpriced'], 'unpriced', null],
  [['failed', 'unpriced'], 'failed', null],
  [['failed', 'asking', 500], 'asking', null],
] as const)('%j is %s', (parts, is, total) => expect(sumUp([...parts])).toEqual({ is, total }));
