import { expect, test } from 'vitest';
import { fullPartName, partMaker, partModel, type PartsPriceRecord } from './stock';

test.each([
  [{ PartsModelName: 'Allion', PartsModelNo: 'D2118', PartsManufacturerName: 'Advics' }, 'Allion-D2118', 'Advics'],
  [{ PartsModelName: 'Unspecified', PartsModelNo: 'K16R', PartsManufacturerName: 'Unspecified' }, 'K16R', ''],
  [{ PartsModelName: null, PartsModelNo: null, PartsManufacturerName: null }, '', ''],
])('an offer says of its model and maker what it knows: %j', (named, model, maker) => {
  const part = { PartsName: 'Brake Pad', ...named } as PartsPriceRecord;
  expect([partModel(part), partMaker(part)]).toEqual([model, maker]);
  expect(fullPartName(part)).not.toContain('null');
});
