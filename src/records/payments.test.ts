/*
 * Checks that an order is charged whole taka while a recharge keeps its fraction.
 */
import { expect, test } from 'vitest';
import { onlineAmount, withGatewayFee } from './payments';

// Cut, not rounded: 399 with the fee is 408.975 and costs 408.
test.each([
  [200, true, 205],
  [399, true, 408],
  [40, true, 41],
  [800, true, 820],
  [1000, true, 1025],
  [399, false, 399],
  [399.9, undefined, 399],
])('an order of %d taka, with the fee of the gateway: %s, costs %d', (fee, ChargeGatewayFee, amount) => {
  expect(onlineAmount(fee, { ChargeGatewayFee })).toBe(amount);
});

test('a recharge keeps the fraction of its fee', () => {
  expect([500, 200, 333].map(withGatewayFee)).toEqual([512.5, 205, 341.325]);
});
