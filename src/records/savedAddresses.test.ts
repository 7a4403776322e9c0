/*
 * Checks which saved address is taken as the default, and how address types fill up the list of
 * saved ones.
 */
import { expect, test } from 'vitest';
import type { AddressRecord } from './addresses';
import { addressWithTypes, defaultAddress } from './savedAddresses';

const home: AddressRecord = { Id: 1, AddressTitleId: 1, IsDefault: false };
const office: AddressRecord = { Id: 2, AddressTitleId: 2, IsDefault: true };
/**
 * Marked as well, so that the order of the list has to decide between two defaults.
 */
const other: AddressRecord = { Id: 3, AddressTitleId: 7, IsDefault: true };

test.each([
  ['the only address', [home], home],
  ['the first that is marked', [home, office, other], office],
  ['the first when none is marked', [home, { ...office, IsDefault: false }], home],
  ['none of none', [], undefined],
])('the default address is %s', (_what, list, expected) => expect(defaultAddress(list)).toBe(expected));

test('types without an address follow the saved addresses', () => {
  const types = [1, 2, 7].map((AddressTitleId) => ({ AddressTitleId, AddressTitle: '', AddressTitleInEnglish: '' }));
  // The first type shares `AddressTitleId` 1 with the saved home and is left out.
  expect(addressWithTypes([home], types)).toEqual([home, types[1], types[2]]);
});
