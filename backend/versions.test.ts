/*
 * Checks, for an address, a vehicle and a part, that a save based on an outdated reading is
 * declined. The three cases differ only in how they read and save and in the field they change;
 * they run against one back end, whose world keeps their changes.
 */
import { afterAll, expect, test } from 'vitest';
import { startCalled } from './caller';

const { call, world, close } = await startCalled();
afterAll(close);

const [customer, technician] = ['01711000001', '01711000003'];
/**
 * A part with an Id other than 0 from the technician's own garage, so that he may edit it.
 */
const { Id, PartsPriceId } = world.stock.find((part) => part.Id && part.ServiceProviderId === 2087)!;
const part = { Id, PartsPriceId, ServiceProviderId: 2087 };

test.each([
  {
    of: 'an address',
    read: async () => (await call('GET_ADDRESS_LIST', {}, customer)).UserAddresses![0],
    save: (address: object) => call('SAVE_ADDRESS', address as never, customer),
    field: 'FullAddress',
  },
  {
    of: 'a vehicle',
    read: async () => (await call('GET_SINGLE_CUSTOMER_VEHICLE', { vehicleid: 101 }, customer)).Vehicle,
    save: (vehicle: object) => call('UPDATE_VEHICLE', { ...vehicle, CustomerPhone: null } as never, customer),
    field: 'Registration',
  },
  {
    of: 'a part',
    read: async () => (await call('GET_PRODUCT_DETAILS', part, technician)).SPPartsPriceResult,
    save: (sent: object) => call('EDIT_PRODUCT', sent as never, technician),
    field: 'PartsName',
  },
])('a save of $of that arrives after a later one overwrites nothing', async ({ read, save, field }) => {
  // The first save changes the state that before describes, so the second, with the same Version,
  // is out of date. Reading again makes saving possible.
  const before = await read();
  expect(await save({ ...before, [field]: 'corrected' })).toMatchObject({ Success: true });
  expect(await save({ ...before, [field]: 'mistyped' })).toMatchObject({ Success: false, Status: 'Outdated' });
  const now = await read();
  expect(now).toMatchObject({ [field]: 'corrected' });
  expect(await save({ ...now, [field]: 'changed' })).toMatchObject({ Success: true });
  // Older apps don't say what they have read.
  expect(await save({ ...now, Version: undefined })).toMatchObject({ Success: true });
});
