/*
 * Checks `namesPhone` with numbers written in digits or words, in English and Bengali, and with
 * digits that make no phone number.
 */
import { expect, test } from 'vitest';
import { namesPhone } from './spokenPhone';

// Ten digits are enough, as in '0 1711 00000'. Other words stay in the joined text, so 2013 and
// 04465 don't run together into a number.
test.each([
  ['call me at 01711000001 please', true],
  ['+880 1711-000001', true],
  ['আমার নাম্বার ০১৭১১ ০০০০০১', true],
  ['zero one seven double one triple zero double zero one', true],
  ['জিরো ওয়ান সেভেন ডাবল ওয়ান জিরো জিরো জিরো জিরো জিরো ওয়ান', true],
  ['শূন্য এক নয় এক দুই তিন চার পাঁচ ছয় সাত আট', true],
  ['0 1711 00000', true],
  ['brake pads for a Corolla of 2013, the number is 04465-02220', false],
  ['দাম ৫০০০ টাকা, ওয়ারেন্টি ১২ মাস', false],
  ['01711 is all that I know', false],
  ['', false],
])('%s: %s', (words, isPhone) => expect(namesPhone(words)).toBe(isPhone));
