/*
 * Checks that differently typed forms of a text compare as equal.
 */
import { expect, test } from 'vitest';
import { comparable } from './comparable';

test.each([
  ['বগুড়া', 'বগুড়া'.normalize('NFD')],
  ['আষাঢ়', 'আষাঢ়'.normalize('NFD')],
  ['ময়মনসিংহ', 'ময়মনসিংহ'.normalize('NFD')],
  ['Toyota ২০১৭', 'TOYOTA 2017'],
])('%s is found in whatever way it is typed', (text, typed) => {
  // Equal texts would pass without any conversion.
  expect(typed).not.toBe(text);
  expect(comparable(typed)).toBe(comparable(text));
});
