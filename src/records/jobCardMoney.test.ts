/*
 * Checks how job card prices are split between supplier, platform and garage, how the splits add
 * up, and when warranties end. Shares are compared with closeTo because percentages leave floating
 * point remainders.
 */
import { expect, test } from 'vitest';
import { cardTotals, isWarrantyOver, itemWarrantyEnd, splitPrice, wholeSplit } from './jobCardMoney';

test.each([
  ['a task of 999 at 15 %', splitPrice(999, 15), [999, 0, 149.85, 849.15]],
  ['a part bought at 1,000', splitPrice(1500, 10, 1000), [1500, 1000, 50, 450]],
  ['a part without a margin', splitPrice(1000, 10, 1000), [1000, 1000, 0, 0]],
  ['a part whose price was edited', wholeSplit(splitPrice(1299, 12.5, 1000)), [1299, 1000, 37, 261]],
])('%s', (_what, split, [customerPrice, supplierPrice, torvanaPrice, garagePrice]) =>
  expect(split).toEqual({
    customerPrice,
    supplierPrice,
    torvanaPrice: expect.closeTo(torvanaPrice!),
    garagePrice: expect.closeTo(garagePrice!),
  }),
);

test('totals cut each item to whole taka before they add', () => {
  const part = { ...splitPrice(1300, 12.5, 1000), quantity: 3 } as never;
  const task = splitPrice(999, 15) as never;
  const { services, parts, all } = cardTotals({ serviceList: [task], taskList: [task], partsPriceList: [part] });
  expect(services).toEqual({ customerPrice: 1998, supplierPrice: 0, torvanaPrice: 298, garagePrice: 1698 });
  // Quantity multiplies before the cut: 37.5 times 3 is 112.5, hence 112, where cutting first
  // would give 111.
  expect(parts).toEqual({ customerPrice: 3900, supplierPrice: 3000, torvanaPrice: 112, garagePrice: 787 });
  expect(all.customerPrice).toBe(5898);
});

test('a warranty is over when its last day is', () => {
  const from = new Date(2027, 2, 5, 10);
  // Three months from 5 March end on 5 June, and the hour doesn't matter.
  expect(isWarrantyOver(from, 3, new Date(2027, 5, 5, 23))).toBe(false);
  expect(isWarrantyOver(from, 3, new Date(2027, 5, 6))).toBe(true);
});

// Both spellings of a day are read; 31 August plus six months falls back to the last of February,
// and an unreadable day gives undefined.
test.each([
  ['5 Mar, 2026', '5 Sep, 2026'],
  ['2026-03-05T12:00:00.000Z', '5 Sep, 2026'],
  ['31 Aug, 2026', '28 Feb, 2027'],
  ['some day', undefined],
  [undefined, undefined],
])('a part that came on the card on %s is warranted until %s', (day, end) => expect(itemWarrantyEnd(day, 6)).toBe(end));
