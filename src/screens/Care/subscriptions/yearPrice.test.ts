/*
 * Pins down how a year's price is rounded and which fields a later payment carries.
 */
import { expect, test } from 'vitest';
import { paidLater, paidOnline } from './yearPrice';

// The last case gives 206, not 207: in floating point 54% of 450 comes out a hair above 243, and
// the rest is rounded down.
test.each([
  [1000, 10, 900],
  [1999, 5, 1899],
  [450, 54, 206],
])('%d less %d%% is %d', (total, percent, pays) => expect(paidOnline(total, percent)).toBe(pays));

test('a service that is paid later says what came off', () =>
  expect(paidLater({ serviceId: 3, selected: 2, price: 1999 }, 10)).toEqual({
    serviceId: 3,
    selected: 2,
    price: 1799.1,
    ServicePrice: 1999,
    DiscountPercent: 10,
    DiscountAmount: 199.9,
  }));
