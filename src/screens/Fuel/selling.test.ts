/*
 * Lists cases of matching a sent sale with a row of the sales report; each overrides a field or
 * two of a pair that agrees.
 */
import { expect, test } from 'vitest';
import type { FuelSalesRecord } from '#/records/fuel';
import { isSaleOf, type Sale } from './selling';

const sent = { orderId: 0, price: '531', fuelType: 'octane', paymentType: 1, owner: 'Rakib' } as Sale;
const record = {
  ServiceRequestId: 5001,
  CustomerPrice: 531,
  FuelType: 'octane',
  PaymentType: 1,
  UserName: 'Rakib',
} as FuelSalesRecord;

// Order 5001 is expected to match even at 612 instead of 531, order 5002 not even at the same
// price.
test.each([
  ['the same', {}, {}, true],
  ['what a colleague sells meanwhile', {}, { CustomerPrice: 612 }, false],
  ['the same, sold to somebody else', {}, { UserName: 'Nadia' }, false],
  ['an ordered one, by its number', { orderId: 5001 }, { CustomerPrice: 612 }, true],
  ['the same amount for another order', { orderId: 5002 }, {}, false],
])('in the report a sale is %s', (_which, ofSent, ofRecord, isSame) =>
  expect(isSaleOf({ ...sent, ...ofSent }, { ...record, ...ofRecord })).toBe(isSame),
);
