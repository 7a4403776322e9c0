/*
 * Tables of inputs and expected texts for grouping, prices, typed numbers, amounts in words and
 * Bengali digits. What can't be used has a fixed result in each: a dash for a price, NaN for typed
 * text, an empty text for words.
 */
import { expect, test } from 'vitest';
import { AmountInWords, BengaliDigits, taka, toCustomLocaleString, typedNumber } from './numbers';

test.each([
  [999, '999'],
  [1234567, '1,234,567'],
  [-25000, '-25,000'],
  [1234.5678, '1,234.5678'],
  ['৳1500', '৳1,500'],
  ['1500 - 2500', '1,500 - 2,500'],
  ['১২৩৪৫', '১২৩৪৫'],
])('%j is grouped as %s', (amount, text) => expect(toCustomLocaleString(amount)).toBe(text));

// The sums of fractions carry floating-point errors, as 0.1 + 0.2 is 0.30000000000000004, which
// must not show.
test.each([
  [0.1 + 0.2, '৳0.3'],
  [1234.75, '৳1,234.75'],
  [3 * 1499.99, '৳4,499.97'],
  ['2500', '৳2,500'],
  [0, '৳0'],
  [null, '৳ –'],
  [NaN, '৳ –'],
])('%j is shown as %s', (amount, text) => expect(taka(amount)).toBe(text));

// Commas may group by threes or as in 1,25,000, but the last group needs three digits.
test.each([
  ['0', 0],
  [' 1250.5 ', 1250.5],
  ['১৬০০', 1600],
  ['12,500', 12500],
  ['1,25,000.50', 125000.5],
  ['১ ৫০০ ', 1500],
  ['', NaN],
  ['-5', NaN],
  ['1,5', NaN],
  ['1,500,00', NaN],
  ['12 taka', NaN],
])('%j is typed as %s', (typed, number) => expect(typedNumber(typed)).toBe(number));

test('six and a half is no whole number, least of all 65', () => expect(typedNumber('6.5', true)).toBe(NaN));

// 1499.6 is spelled as 1500, while 999999999.5 would round up past the largest amount spelled
// here.
test.each([
  [0, 'zero'],
  [5, 'five'],
  [20, 'twenty'],
  [105, 'one hundred and five'],
  [1234, 'one thousand two hundred and thirty four'],
  ['1234567', 'twelve lakh thirty four thousand five hundred and sixty seven'],
  [100000000, 'ten crore'],
  [999999999, 'ninety nine crore ninety nine lakh ninety nine thousand nine hundred and ninety nine'],
  [1499.6, 'one thousand five hundred'],
  [999999999.5, ''],
  [-5, ''],
  ['abc', ''],
])('%j is spelled %j', (amount, words) => expect(AmountInWords(amount)).toBe(words));

test.each([
  [12.5, '১২.৫'],
  ['1,250', '১২৫০'],
  [undefined, '০'],
])('%j is %s in Bengali digits', (number, digits) => expect(BengaliDigits(number)).toBe(digits));
