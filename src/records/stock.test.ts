/*
 * Checks the names built from a part's model and maker when either is missing, null or
 * "Unspecified".
 */
import { expect, test } from 'vitest';
import { fullPartName, listedPartName, partMaker, partModel, type PartsPriceRecord } from './stock';

test.each([
  [{ PartsModelName: 'Allion', PartsModelNo: 'D2118', PartsManufacturerName: 'Advics' }, 'Allion-D2118', 'Advics'],
  [{ PartsModelName: 'Unspecified', PartsModelNo: 'K16R', PartsManufacturerName: 'Unspecified' }, 'K16R', ''],
  [{ PartsModelName: null, PartsModelNo: null, PartsManufacturerName: null }, '', ''],
])('an offer says of its model and maker what it knows: %j', (named, model, maker) => {
  // The cast lets through nulls that the record's type rules out.
  const part = { PartsName: 'Brake Pad', ...named } as PartsPriceRecord;
  expect([partModel(part), partMaker(part)]).toEqual([model, maker]);
  // With all three null the full name is "Brake Pad Unspecified-Unspecified".
  expect(fullPartName(part)).not.toContain('null');
});

// Empty halves become "Unspecified" first, and only the pair of them is cut out, so one known half
// keeps the other's placeholder.
test.each([
  ['Allion', 'D2118', 'Brake Pad Allion-D2118'],
  ['Allion', 'Unspecified', 'Brake Pad Allion-Unspecified'],
  ['Unspecified', 'Unspecified', 'Brake Pad'],
  ['', '', 'Brake Pad'],
])('a list names a part of the model %j, number %j', (PartsModelName, PartsModelNo, name) =>
  expect(listedPartName({ PartsName: 'Brake Pad', PartsModelName, PartsModelNo } as PartsPriceRecord)).toBe(name),
);
