/*
 * Tables of cases for the two rules about an order: nextStep, which picks what a user can do, and
 * placeOf, which tells where the service is given. Each row names only the fields that matter, and
 * casts fill in for the rest of the record.
 */
import { describe, expect, test } from 'vitest';
import type { UserInfoRecord } from '#/records/accounts';
import type { OrderProcessHistory } from '#/records/orders';
import { placeOf } from './deliveryPlace';
import { nextStep, type NextStep } from './nextStep';

const users: Record<string, Partial<UserInfoRecord>> = {
  customer: { Role: 'customer', UserType: 1 },
  driver: { Role: 'driver', UserType: 1 },
  technician: { Role: 'sp', UserType: 3 },
  attendant: { Role: 'fa', UserType: 1 },
};
const refuelling = { isvezizididreq: true, orderStatus: 'Received' } as const;
/**
 * Spread after refuelling it replaces the status 'Received', which makes a completed refuelling.
 */
const done = { orderStatus: 'Completed' } as const;

// Rows with several matching rules fix their order: a customer with a completed refuelling and a
// picture gets 'meter', since the picture is asked about first.
test.each<[keyof typeof users, Partial<OrderProcessHistory>, NextStep]>([
  ['driver', refuelling, 'refuel'],
  ['driver', { ...refuelling, ...done }, 'call'],
  ['driver', done, 'call'],
  ['customer', { ...refuelling, ...done, imageUrl: 'meter' }, 'meter'],
  ['customer', refuelling, 'remind'],
  ['customer', { ...refuelling, isVerifiedByOwner: true }, 'call'],
  ['customer', done, 'review'],
  ['customer', { ...done, isFeedbackGiven: true }, 'call'],
  ['customer', { orderStatus: 'Ongoing' }, 'call'],
  ['technician', { orderStatus: 'Ongoing' }, 'status'],
  ['technician', done, 'none'],
  ['attendant', done, 'call'],
])('a %s with %j can %s', (user, order, step) => {
  expect(nextStep(users[user] as UserInfoRecord, order as OrderProcessHistory)).toBe(step);
});

describe('a service is given', () => {
  // The garage's point differs from the customer's in both numbers, so a mix-up of the two shows.
  const points = { lattitude: 23.7, longitude: 90.3, garageLattitude: 23.8, garageLongitude: 90.4 };
  const home = { latitude: 23.7, longitude: 90.3 };
  test.each<[Partial<OrderProcessHistory>, unknown, unknown]>([
    [{ deliveryAddressType: 1, serviceProviderName: 'Dhaka Auto' }, 'Dhaka Auto', { latitude: 23.8, longitude: 90.4 }],
    [{ deliveryAddressType: 2, orderDeliveryAddress: 'Road 7' }, 'Road 7', home],
    [{ deliveryAddressType: 2 }, 'ui:home', home],
    [{ deliveryAddressType: 3, orderDeliveryAddress: 'Road 7' }, { en: 'GPS Location' }, home],
    [{ deliveryAddressType: 3, addedByGarageAddress: 'Tejgaon' }, 'Tejgaon', home],
    [{ deliveryAddressType: 4, lattitude: 0 }, { en: 'Other Address' }, null],
  ])('at %j', (order, text, point) => {
    // The kind counts only where the address is null: a position ignores 'Road 7' and gives its
    // label, yet 'Tejgaon' from addedByGarageAddress goes before it. A latitude of 0 yields no
    // point.
    const { address, kind, ...place } = placeOf({ ...points, ...order } as OrderProcessHistory);
    expect({ ...place, text: address ?? kind }).toMatchObject({ text, point });
  });
});
