/*
 * Runs the profile check and the subscription check on the same user, because a role can pass one
 * and fail the other.
 */
import { expect, test } from 'vitest';
import type { Role, UserInfoRecord } from './accounts';
import { hasAllSubscriptions, isProfileComplete } from './completeness';
import type { VehicleRecord } from './vehicles';

/**
 * Passing null keeps the address empty; only leaving it out brings in the default.
 */
const user = (Role: Role, Email: string | null = 'rakib@example.com') =>
  ({ Role, Email, Name: 'রাকিব', Address: 'ঢাকা' }) as UserInfoRecord;
const vehicles = (...subscribed: boolean[]) =>
  subscribed.map((IsSerViceCalendarCreated) => ({ IsSerViceCalendarCreated }) as VehicleRecord);

// Undefined vehicles count as an empty list, which passes. The driver passes despite an
// unsubscribed vehicle, yet no role but the customer's gets a complete profile.
test.each([
  ['a guest', null, undefined, true, true],
  ['a customer without vehicles', user('customer'), [], true, true],
  ['a customer without an e-mail', user('customer', null), undefined, false, true],
  ['a customer with a vehicle left out', user('customer'), vehicles(true, false), true, false],
  ['a driver', user('driver'), vehicles(false), false, true],
  ['a supplier', user('ps'), vehicles(true), false, true],
])('%s', (_who, who, theirs, profile, subscriptions) => {
  expect([isProfileComplete(who), hasAllSubscriptions(who, theirs)]).toEqual([profile, subscriptions]);
});
