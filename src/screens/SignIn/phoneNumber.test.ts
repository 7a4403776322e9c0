/*
 * Pins down how typed numbers are turned into what is sent, which ones are held back, and how the
 * field behaves while it is edited.
 */
import type { CountryCode } from 'libphonenumber-js/min';
import { expect, test } from 'vitest';
import { digitsOf, groupDigits, isStrangers, wirePhone } from './phoneNumber';

// The leading zero and the country code make no difference to the result, while one digit too few
// or too many gives undefined.
test.each<[string, CountryCode, string | undefined]>([
  ['01711000001', 'BD', '01711000001'],
  ['1711000001', 'BD', '01711000001'],
  ['+8801711000001', 'BD', '01711000001'],
  ['2015550123', 'US', '02015550123'],
  ['0171100000', 'BD', undefined],
  ['017110000012', 'BD', undefined],
  ['', 'BD', undefined],
])('%s in %s goes out as %s', (typed, country, phone) => expect(wirePhone(typed, country)).toBe(phone));

// A country code in the number outweighs the chosen country, so '+880…' under 'DE' is no
// stranger's.
test.each<[string, CountryCode, boolean]>([
  ['01711000001', 'BD', false],
  ['+8801711000001', 'DE', false],
  ['0171 1000001', 'DE', true],
  ['+491711000001', 'BD', true],
  ['0171 10000', 'DE', false],
  ['2015550123', 'US', false],
])('%s in %s reaches a stranger in Bangladesh: %s', (typed, country, reaches) =>
  expect(isStrangers(typed, country)).toBe(reaches),
);

test.each<[string, CountryCode]>([
  ['01711000001', 'BD'],
  ['2015550123', 'US'],
])('%s in %s can be typed, and deleted sign by sign', (number, country) => {
  let typed = '';
  // Plays one change of the field: the edit works on the grouped text, and the digits are read
  // back from it.
  const change = (edit: (shown: string) => string) => {
    const shown = groupDigits(typed, country);
    typed = digitsOf(edit(shown), shown);
  };
  for (const digit of number) change((shown) => shown + digit);
  expect(typed).toBe(number);
  change(() => number);
  expect(typed).toBe(number);
  // As many deletions as digits must empty the field, although grouping signs stand between them.
  [...number].forEach(() => change((shown) => shown.slice(0, -1)));
  expect(typed).toBe('');
});
