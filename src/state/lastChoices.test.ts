/*
 * Checks what comes back of the last customer, vehicle and order after a restart. A map stands in
 * for the device's storage and keeps its entries through `resetStore`, so that
 * `restoreLastChoices` can read them back. The user must be set before that call, since his role
 * decides whether the customer's phone returns.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { UserInfoRecord } from '#/records/accounts';
import type { VehicleRecord } from '#/records/vehicles';
import { chooseVehicle, restoreLastChoices, offerCustomer, setOrderData, useLastChoices } from './lastChoices';
import { clearSession, useAuth } from './session';
import { resetStore } from './store';

/**
 * Calls of `vi.mock` are moved above the imports, so the map that their factories use must be
 * hoisted, too.
 */
const device = vi.hoisted(() => new Map<string, string>());
vi.mock('#/device/secret', () => ({ secret: {} }));
vi.mock('#/device/storage', async (original) => ({
  ...(await original<object>()),
  storage: {
    getAll: async (...keys: string[]) => Object.fromEntries(keys.map((key) => [key, device.get(key)])),
    set: async (key: string, value: string) => void device.set(key, value),
    remove: async (key: string) => void device.delete(key),
  },
}));

const allion = { Id: 101, Model: 'Allion' } as VehicleRecord;
const hiace = { Id: 102, Model: 'Hiace' } as VehicleRecord;
const signIn = (user: Partial<UserInfoRecord>) => useAuth.setState({ userInfo: user as UserInfoRecord });

beforeEach(() => {
  device.clear();
  clearSession();
  resetStore();
});

test.each([
  [{ Role: 'sp' }, '01711000001'],
  [{ Role: 'customer', isContactCenterAdmin: true }, '01711000001'],
  [{ Role: 'customer' }, ''],
  [{ Role: 'fa' }, ''],
] as const)('After a restart, %j serves %j', async (user, phone) => {
  offerCustomer('01711000001', [allion]);
  chooseVehicle(allion);
  resetStore();
  signIn(user);
  await restoreLastChoices();
  expect(useLastChoices.getState()).toMatchObject({ customerPhone: phone, vehicle: '101' });
  // Order counts here: a map lists its keys as they were first set. For users who aren't staff
  // both customer entries are deleted from the device, while the vehicle stays.
  expect([...device.keys()]).toEqual([...(phone ? ['customerPhone', 'vehiclesByPhone'] : []), 'vehicle']);
});

test('The vehicle chosen last is the one that counts, whatever it was chosen for', async () => {
  chooseVehicle(allion);
  setOrderData({ vehicle: hiace });
  expect(useLastChoices.getState().vehicle).toBe('102');
  // The order data on the device still names 102, but the vehicle's own entry goes first, so 101
  // returns.
  chooseVehicle(allion);
  resetStore();
  await restoreLastChoices();
  expect(useLastChoices.getState().vehicle).toBe('101');
});

// Broken or empty entries must give null instead of an error; the order's vehicle counts only
// where the `vehicle` entry yields none.
test.each([
  [{ customerPhone: '+8801711-000001' }, '01711000001', null],
  [{ vehicle: '{"Id":2,"VehicleType":3,"isNew":true}' }, '', 'kind 3'],
  [{ orderData: '{"vehicle":{"Id":101}}' }, '', '101'],
  [{ vehicle: 'null', orderData: '{"vehicle":null}' }, '', null],
  [{ vehicle: '{"Model":"Toyota"}' }, '', null],
  [{ customerPhone: '', vehicle: '7', orderData: '"none"' }, '', null],
  [{ vehicle: '{"Id":10', orderData: '[]' }, '', null],
])('What an earlier release kept as %j is read safely', async (stored, phone, vehicle) => {
  Object.entries(stored).forEach(([key, value]) => device.set(key, value!));
  signIn({ Role: 'sp' });
  await restoreLastChoices();
  expect(useLastChoices.getState()).toMatchObject({ customerPhone: phone, vehicle });
});
