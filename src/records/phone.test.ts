/*
 * Checks that one number comes out the same however it was written, and that completeness is
 * judged by what was typed as well.
 */
import { expect, test } from 'vitest';
import { barePhone, isPhone, nationalPhone, wholePhone } from './phone';

// "01711000001 Rahim" still yields eleven digits, so only its letters make it incomplete.
test.each([
  ['01711000001', '01711000001', true],
  ['+8801711000001', '01711000001', true],
  ['8801711000001', '01711000001', true],
  [' 01711-000 001 ', '01711000001', true],
  ['+৮৮০ ১৭১১-০০০০০১', '01711000001', true],
  ['008801711000001', '01711000001', true],
  ['0171100000', '0171100000', false],
  ['0171100000l', '0171100000', false],
  ['01711000001 Rahim', '01711000001', false],
  ['017110000012', '017110000012', false],
  ['', '', false],
  ['abc', '', false],
])('%j is %j to the back end', (typed, national, complete) => {
  expect(nationalPhone(typed)).toBe(national);
  expect(isPhone(typed)).toBe(complete);
});

// Empty input stays empty and doesn't become a bare "+88".
test('the other forms of a number', () => {
  expect([wholePhone('01711 000001'), wholePhone('+8801711000001'), wholePhone('')]).toEqual([
    '+8801711000001',
    '+8801711000001',
    '',
  ]);
  expect(barePhone('+8801711000001')).toBe('1711000001');
});
