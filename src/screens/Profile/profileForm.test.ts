/*
 * Tests the rules between the stored profile, the form and what is sent: when a role has what it
 * needs, which values go out changed or not at all, and how a reply is merged into the user's
 * record. The cases share one technician with a garage and lay their changes over his stored form.
 */
import { describe, expect, test } from 'vitest';
import type { GarageDetailsRecord, ProfileUpdateReply, UserInfoRecord } from '#/records/accounts';
import { effectiveRole } from '#/records/roles';
import { isComplete, payloadOf, savedUser, sentPhone, storedForm, type ProfileForm } from './profileForm';

const user = {
  Name: 'Rakib',
  Email: 'rakib@example.com',
  AlternatePhone: '+8801911223344',
  Role: 'sp',
  garageCode: 'T-2087',
  Workshop: 'Dhaka Auto Care',
  FillingStationCode: null,
  PartsSupplierCode: null,
} as UserInfoRecord;
const garage = { WorkshopName: 'Mirpur Motors', Expertise: 'Bike' } as GarageDetailsRecord;
/**
 * No garage is passed to storedForm, so the workshop comes from the user's own record.
 */
const form = (changes: Partial<ProfileForm>) => ({ ...storedForm(user), ...changes });

// Only the first case is a garage owner: the second differs from it in UserType alone, and in the
// third the role isn't 'sp'.
test.each([
  [{ Role: 'sp', isGarageOwner: true, UserType: 3 }, 'go'],
  [{ Role: 'sp', isGarageOwner: true, UserType: 1 }, 'sp'],
  [{ Role: 'customer', isGarageOwner: false, UserType: 3 }, 'customer'],
] as const)('The effective role of %o is %s', (record, role) => {
  expect(effectiveRole(record)).toBe(role);
});

describe('A role has what it needs', () => {
  // The user's own code is T-2087, so T-3114 counts only when its garage was found. An untouched
  // code counts without a lookup.
  test.each<[boolean, string, Partial<ProfileForm>, { garage?: GarageDetailsRecord }]>([
    [true, 'with a garage that was found', { garageCode: 'T-3114' }, { garage }],
    [false, 'not with a garage code that was only typed', { garageCode: 'T-3114' }, {}],
    [true, 'with the garage that it had, though it can not be looked up', { name: 'R' }, {}],
    [false, 'not without a garage', { garageCode: '' }, {}],
    [false, 'not as a fuel assistant without a station', { role: 'fa' }, {}],
    [true, 'as the owner of a garage yet to come', { role: 'go', garageCode: '' }, {}],
    [true, 'as a driver', { role: 'driver', garageCode: '' }, {}],
  ])('%s: %s', (complete, _case, changes, found) => {
    expect(isComplete(form(changes), user, found)).toBe(complete);
  });
});

describe('What is sent', () => {
  test('is what was stored and what changed, but of his garage only the latter', () => {
    // The changes are passed beside the form because payloadOf takes the garage's name, address
    // and skill from them alone. The form also holds 'Dhaka Auto Care', yet workshop must stay
    // undefined.
    const changes = { email: ' Rakib.H@Example.com ', workshopAddress: 'Road 7' };
    const sent = payloadOf(form(changes), changes, user, {});
    expect(sent).toMatchObject({ name: 'Rakib', email: 'rakib.h@example.com', garageCode: 'T-2087', role: 'sp' });
    expect(sent).toMatchObject({ workshop: undefined, workshopaddress: 'Road 7', skill: undefined });
  });

  // The back end gets an owner as 'sp' with a flag, and a garage code that led to nothing as null.
  test.each<[Partial<ProfileForm>, object]>([
    [{ role: 'go' }, { role: 'sp', isGarageOwner: true }],
    [{ garageCode: 'T-3114' }, { garageCode: null }],
  ])('%o becomes %o', (changes, sent) => {
    expect(payloadOf(form(changes), changes, user, {})).toMatchObject(sent);
  });
});

// The stored +8801911223344 is shown as 01911223344. Left alone it goes back in its stored form; a
// typed number goes as typed, and an emptied field as an empty text.
test.each([
  [{}, '+8801911223344'],
  [{ alternatePhone: '01911223355' }, '01911223355'],
  [{ alternatePhone: '' }, ''],
])('The second phone is shown as people write it; with %o %j is sent', (changes, sent) => {
  expect(form({}).alternatePhone).toBe('01911223344');
  expect(sentPhone(form(changes), user)).toBe(sent);
});

// T-3114 isn't the user's code and no garage was found for it, so the name of his old garage must
// not appear beside it.
test('With the code of a garage goes its name', () => {
  expect(storedForm(user, null, 'T-3114').workshop).toBe('');
});

// Defaults in a destructuring step in for undefined only: the missing phone keeps its old value,
// while the null clears the email.
test('A reply without a field leaves it as it was, and one with nothing in it clears it', () => {
  const saved = savedUser(user, { Name: 'Hasan', Email: null } as ProfileUpdateReply);
  expect(saved).toMatchObject({ Name: 'Hasan', Email: null, AlternatePhone: user.AlternatePhone, Role: 'sp' });
});
