/*
 * Pins down the wording of dueText in both languages: the limits of the days, the borrowed name
 * and the cases without a text.
 */
import { expect, test } from 'vitest';
import { dueText } from './dueText';

const service = { TopServiceRequestName: 'কার ওয়াশ', TopServiceRequestEnglishName: 'Car Wash' };

// The rows stand on both sides of each limit: 2 still counts days while 1 and the overdue -5 read
// Today, and 90 is mentioned while 91 is not.
test.each([
  [90, 'Car Wash (in 90 days)', 'কার ওয়াশ (৯০ দিনের ভেতর)'],
  [2, 'Car Wash (in 2 days)', 'কার ওয়াশ (২ দিনের ভেতর)'],
  [1, 'Car Wash (Today)', 'কার ওয়াশ (আজ)'],
  [-5, 'Car Wash (Today)', 'কার ওয়াশ (আজ)'],
  [91, null, null],
  [null, null, null],
])('A service due in %s days reads %s', (DaysAfter, en, bn) => {
  expect(dueText({ ...service, DaysAfter }, false)).toBe(en);
  expect(dueText({ ...service, DaysAfter }, true)).toBe(bn);
});

test('A service that is named in one language is called so in the other', () => {
  expect(dueText({ DaysAfter: 3, TopServiceRequestName: 'কার ওয়াশ', TopServiceRequestEnglishName: null }, false)).toBe(
    'কার ওয়াশ (in 3 days)',
  );
});

test('A vehicle that needs nothing says nothing', () => {
  expect(dueText({ DaysAfter: 3, TopServiceRequestName: null }, true)).toBeNull();
});
