import { expect, test } from 'vitest';
import type { FuelSalesRecord, RefuelOrderRequest } from '#/records/fuel';
import { isSaleOf } from './selling';

const sent = { orderId: 0, price: '531', fuelType: 'octane', paymentType: 1 } as RefuelOrderRequest;
const record = { ServiceRequestId: 5001, CustomerPrice: 531, FuelType: 'octane', PaymentType: 1 } as FuelSalesRecord;

test.each([
  ['the same', {}, {}, true],
  ['what a colleague sells meanwhile', {}, { CustomerPrice: 612 }, false],
  ['an ordered one, by its number', { orderId: 5001 }, { CustomerPrice: 612 }, true],
  ['the same amount for another order', { orderId: 5002 }, {}, false],
])('in the report a sale is %s', (_which, ofSent, ofRecord, isSame) =>
  expect(isSaleOf({ ...sent, ...ofSent }, { ...record, ...ofRecord })).toBe(isSame),
);
