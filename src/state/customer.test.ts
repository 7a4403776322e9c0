/*
 * Checks what is found again after a restart: the served customer for staff alone, the chosen
 * vehicle for everybody tested. A map takes the place of the device's storage, and it outlives
 * `resetStore`, which plays the restart.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { UserInfoRecord } from '#/records/accounts';
import type { VehicleRecord } from '#/records/vehicles';
import { chooseVehicle, forgetVehicle, lastVehicle, restoreCustomer, serveCustomer, useCustomer } from './customer';
import { clearSession, useAuth } from './session';
import { resetStore } from './store';

/**
 * Vitest moves `vi.mock` above the imports, so the map has to be hoisted as well to exist by then.
 */
const device = vi.hoisted(() => new Map<string, string>());
vi.mock('#/device/secret', () => ({ secret: {} }));
vi.mock('#/device/storage', async (original) => ({
  ...(await original<object>()),
  storage: {
    // A key that was never set gives undefined.
    getAll: async (...keys: string[]) => Object.fromEntries(keys.map((key) => [key, device.get(key)])),
    set: async (key: string, value: string) => void device.set(key, value),
    remove: async (key: string) => void device.delete(key),
  },
}));

const allion = { Id: 101, Model: 'Allion' } as VehicleRecord;
const signIn = (user: Partial<UserInfoRecord>) => useAuth.setState({ userInfo: user as UserInfoRecord });

beforeEach(() => {
  device.clear();
  clearSession(null);
  resetStore();
});

// An empty phone means that this user may serve nobody. The third row is a customer by role, whom
// the flag alone makes staff.
test.each([
  [{ Role: 'sp' }, '01711000001'],
  [{ Role: 'go' }, '01711000001'],
  [{ Role: 'customer', isContactCenterAdmin: true }, '01711000001'],
  [{ Role: 'customer' }, ''],
  [{ Role: 'fa' }, ''],
] as const)('After a restart, %j serves %j', async (user, phone) => {
  serveCustomer('01711000001', [allion]);
  chooseVehicle(allion);
  resetStore();
  // Has to come before restoring, which looks at the session to decide whether the phone is kept.
  signIn(user);
  await restoreCustomer();
  const customer = useCustomer.getState();
  expect(customer.customerPhone).toBe(phone);
  expect(customer.vehiclesByPhone).toEqual(phone ? [allion] : null);
  expect(lastVehicle(customer)).toEqual(allion);
  // A map lists its keys in the order they were first set, so this also fixes the order of
  // writing.
  expect([...device.keys()]).toEqual([...(phone ? ['customerPhone', 'vehiclesByPhone'] : []), 'vehicle']);
});

test('A deleted vehicle is not ordered for again', () => {
  chooseVehicle(allion);
  // Another vehicle's Id leaves the choice of 101 alone.
  forgetVehicle(102);
  expect(lastVehicle(useCustomer.getState())).toEqual(allion);
  forgetVehicle(101);
  expect(lastVehicle(useCustomer.getState())).toBeNull();
});
