/*
 * Checks the parts search and the model catalogue by calling the backend as an app user would. One
 * backend is started for both tests, so they share its world, and the owner registered by the
 * first is still there in the second.
 */
import { afterAll, expect, test } from 'vitest';
import { partSources } from '#/records/stock';
import { startCalled } from '../caller';
import { grantRole } from './accounts/profiles';

const backend = await startCalled();
const { call, world } = backend;
afterAll(() => backend.close());

test('a garage finds parts from its first day on, though nobody has checked in there yet', async () => {
  const owner = '01711000008';
  const profile = { name: 'Masud', email: '', role: 'sp', isGarageOwner: true, fuelstationId: '' } as const;
  const none = { FillingStationCode: '', garageCode: null, IsPartsSupplierOwner: false, SupplierCode: null };
  // Goes before grantRole, which needs this user's record from the world.
  await call('UPDATE_USER_PROFILE', { ...profile, ...none }, owner);
  grantRole(world, world.users[owner]!, { Role: 'sp', isGarageOwner: true });
  const wanted = {
    PartsName: 'water pump',
    source: partSources.any,
    RangeKM: 10,
    PageNum: 0,
    PageSize: 10,
    ServiceProviderId: null,
  };
  // The range is 10 kilometres, but the new garage has no place yet. Its distance to any part then
  // counts as 0, and the range shuts nothing out.
  const { SPPartsPriceListResult } = await call('GET_PRODUCTS', wanted, owner);
  expect(SPPartsPriceListResult).toContainEqual(expect.objectContaining({ PartsName: 'Water Pump' }));
});

test('a model that several sellers offer stands in the catalogue once', async () => {
  const { PartsManufacturerId } = world.stock.find(({ PartsManufacturerName }) => PartsManufacturerName === 'Aisin')!;
  // The page is big enough that a second copy of the model would show up on it.
  const asked = { ManufacturerId: PartsManufacturerId, PageNum: 0, PageSize: 100 };
  const { PartsModelListResult } = await call('GET_PARTS_MODEL', asked, '01711000003');
  // Matching a list also compares its length, so a repeated model would fail here.
  expect(PartsModelListResult).toMatchObject([{ ModelName: 'Axio', ModelNo: '16100' }]);
});
