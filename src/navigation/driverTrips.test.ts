/*
 * Lays a few monitoring fields over one base driver in each row, and compares the whole route that
 * comes out, parameters included.
 */
import { expect, test } from 'vitest';
import type { DriverRecord } from '#/records/drivers';
import { tripsRoute } from './driverTrips';

/**
 * Without `OrderedSteadix` the base counts as not ordered, so the first row needs no changes to
 * lead to the order.
 */
const driver = { Id: 21, SteadixRequestId: 5001, SteadixCustomerFee: 600 } as DriverRecord;
const order = { id: 21, steadixRequestId: 5001, steadixCustomerFee: 600 };

test.each<[string, Partial<DriverRecord>, ReturnType<typeof tripsRoute>]>([
  ['nobody has ordered it', {}, { name: 'Pilotra', params: order }],
  ['it has run out', { IsSteadixExpired: true }, { name: 'Pilotra', params: { ...order, isRenewing: true } }],
  [
    'the order is unpaid',
    { OrderedSteadix: true, SteadixPaymentPending: true, IsSteadixExpired: true },
    { name: 'Pilotra', params: order },
  ],
  [
    'a renewal is unpaid, but the time before still lasts',
    { OrderedSteadix: true, SteadixPaymentPending: true, SteadixExpiryDate: '2027-03-01T00:00:00' },
    { name: 'trips', params: { driverId: 21 } },
  ],
  ['it runs', { OrderedSteadix: true, SteadixExpiryDate: null }, { name: 'trips', params: { driverId: 21 } }],
])('where the trips of a driver are when %s', (_when, monitoring, route) => {
  // `toEqual` passes over undefined properties, so `isRenewing: undefined` matches the rows that
  // leave it out.
  expect(tripsRoute({ ...driver, ...monitoring })).toEqual(route);
});
