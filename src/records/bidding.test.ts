/*
 * Pins the arithmetic and the lookups of bids: what a buyer pays once the commission is on the
 * price, and which word a code gets.
 */
import { expect, test } from 'vitest';
import { codeName, priceWithCommission } from './bidding';

// 29 / 100 * 100 comes out just under 29, so truncation leaves 28 and the buyer pays 128. Rounding
// instead would break these rows.
test.each<[string, number | string, number | undefined, number]>([
  ['a tenth, without its fraction', 155, 10, 170],
  ['what binary fractions make of 29 %', 100, 29, 128],
  ['57 % likewise', 100, 57, 156],
  ['58 % likewise', 100, 58, 157],
  ['without a commission', 155, undefined, 155],
  ['nothing', 0, 8, 0],
  ['as it is typed, its fraction only in the commission', '120.5', 20, 144],
  ['a whole list, whose parts make ৳60 each', 110, 10, 121],
  ['one of them', '55', 10, 60],
  ['nothing typed', '', 10, NaN],
])('a buyer pays %s', (_what, price, percent, paid) => expect(priceWithCommission(price, percent)).toBe(paid));

// Country 0 gives "-" although the table lists it as Others, because `codeName` drops a zero
// before it searches.
test.each<[Parameters<typeof codeName>[0], number | string | null | undefined, string]>([
  ['condition', '2', 'Recondition'],
  ['country', 3, 'Thailand'],
  ['country', 0, '-'],
  ['grade', 9, '-'],
  ['grade', null, '-'],
  ['vehicle', '4', 'Truck'],
  ['vehicle', undefined, '-'],
])('the %s %s is called %s', (table, code, name) => expect(codeName(table, code).en).toBe(name));
