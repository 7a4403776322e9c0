/*
 * Tests how a typed number is cleaned, how the technician form is put together from the linked
 * technician, the one found and the user's typing, and when a customer may save it.
 */
import { describe, expect, test } from 'vitest';
import type { MySPInfo, MyTechnicianRecord } from '#/records/accounts';
import { canSave, technicianForm, typedMobile } from './technician';

const linked: MySPInfo = { Id: 1, Name: 'Babul', Phone: '01911556677', Address: 'Mirpur', WorkshopName: 'Babul Bikes' };
/**
 * Not approved and without an address, so the address is the one detail that a customer may still
 * fill in.
 */
const found: MyTechnicianRecord = {
  Id: 2,
  Mobile: '+8801811223344',
  Name: 'Shahid',
  WorkshopName: 'Shahid Automobiles',
  Address: '',
  ProviderType: 'Car',
  IsApproved: false,
};

// Only texts of more than 12 characters lose the country code: the first two have 14 and 13, while
// the last is merely trimmed.
test.each([
  ['+8801811223344', '01811223344'],
  ['8801811223344', '01811223344'],
  [' 01811 ', '01811'],
])('The number %s becomes %s', (typed, mobile) => {
  expect(typedMobile(typed)).toBe(mobile);
});

describe('The form', () => {
  test('starts with the technician that the customer has', () => {
    expect(technicianForm(linked, null, {})).toMatchObject({ Mobile: linked.Phone, Name: 'Babul', ProviderType: '' });
  });
  // The typed 01811 is no longer the linked technician's number, so his name and address must not
  // show under it.
  test('knows nothing of another number', () => {
    expect(technicianForm(linked, null, { Mobile: '01811' })).toMatchObject({ Mobile: '01811', Name: '', Address: '' });
  });
  test('holds what is known, and takes what is missing', () => {
    const typed = { Mobile: '01811223344', Name: 'Somebody', Address: 'Green Road' };
    expect(technicianForm(linked, found, typed)).toMatchObject({ Name: 'Shahid', Address: 'Green Road' });
  });
});

/**
 * All four details are filled, which locks each of them even without approval.
 */
const whole = { ...found, Address: 'Green Road' };
test.each([
  ['somebody else, whom nobody has to complete', whole, false, true],
  ['his own, with nothing left to fill in', whole, true, false],
  ['his own, with an address that was missing', found, true, true],
  ['his own, who is approved', { ...found, IsApproved: true }, true, false],
])('A customer saves %s', (_case, record, isLinked, allowed) => {
  const form = technicianForm(null, record, { Mobile: '01811223344', Address: 'Green Road' });
  // The address is put in again because an approved record locks its empty one. So every form is
  // complete, and only the link and the locked fields decide.
  expect(canSave({ ...form, Address: 'Green Road' }, record, isLinked)).toBe(allowed);
});
