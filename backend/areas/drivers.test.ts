import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { DriverSavePayload } from '#/records/drivers';
import { startCalled } from '../caller';
import { newWorld } from '../world';

const [owner, driver, customer, staff] = ['01711000001', '01711000002', '01819220045', '01711000007'];
let backend: Awaited<ReturnType<typeof startCalled>>;
beforeAll(async () => (backend = await startCalled()));
beforeEach(() => Object.assign(backend.world, newWorld(), { sessions: backend.world.sessions }));
afterAll(() => backend.close());

const listOf = async (who: string, CustomerPhone?: string) =>
  (await backend.call('GET_DRIVER_LIST', { CustomerPhone }, who)).list ?? [];
const save = (who: string, sent: Partial<DriverSavePayload>) =>
  backend.call(
    'SAVE_DRIVER',
    { driverId: null, driverUserId: null, driverName: 'Karim', driverPhone: '01911000009', ...sent },
    who,
  );

test('a driver added twice is one driver, who keeps what was left out or empty the second time', async () => {
  const { DriverId } = await save(owner, { nID: '1234567890', MaxSpeedLimit: '60', vehicleId: 101 });
  expect(await save(owner, { driverName: 'Karim Ali', driverPhone: '+8801911000009', nID: '' })).toMatchObject({
    DriverId,
  });
  expect(await listOf(owner)).toHaveLength(2);
  expect((await listOf(owner))[1]).toMatchObject({
    Name: 'Karim Ali',
    Phone: '+8801911000009',
    NID: '1234567890',
    MaxSpeedLimit: 60,
    vehicleId: 101,
  });
});

test('a driver has one vehicle and a vehicle one driver, whichever side it is said from', async () => {
  const { DriverId } = await save(owner, { vehicleId: 101 });
  const given = async () => (await listOf(owner)).map(({ vehicleId }) => vehicleId);
  expect(await given()).toEqual([null, 101]);
  const papers = { nID: '', nidUrl: '', license: '', licenseUrl: '' };
  await backend.call(
    'ASSIGN_DRIVER_TO_VEHICLE',
    { vehicleId: 101, driverId: 21, isSelfDriven: false, ...papers },
    owner,
  );
  expect(await given()).toEqual([101, null]);
  await save(owner, { driverId: DriverId, vehicleId: 102 });
  await save(owner, { driverId: 21, driverName: 'Selim', driverPhone: driver, vehicleId: null });
  expect(await given()).toEqual([null, 102]);
  await backend.call('DELETE_DRIVER', { driverId: DriverId }, owner);
  expect(backend.world.vehicles.map(({ DriverId: one }) => one).filter(Boolean)).toEqual([]);
});

test("a driver's own form finds him by his phone, and leaves him his car", async () => {
  const { Id } = backend.world.users[driver]!;
  await save(driver, { driverId: Id, driverPhone: driver, driverName: 'Selim', vehicleId: null });
  expect(await listOf(owner)).toMatchObject([{ Id: 21, Name: 'Selim', vehicleId: 101 }]);
});

test('who has kept his own record brings it along to his first owner', async () => {
  Object.assign(backend.world.users[customer]!, { Role: 'driver' });
  await save(customer, { driverPhone: customer, license: 'DK0012345CL' });
  await save(owner, { driverPhone: customer, driverName: 'Karim Ali', license: '' });
  expect((await listOf(owner))[1]).toMatchObject({ Name: 'Karim Ali', License: 'DK0012345CL' });
  const { driverInfo } = await backend.call('GET_DRIVER', { driverPhone: customer }, customer);
  expect(driverInfo).toMatchObject({ Name: 'Karim Ali', License: 'DK0012345CL' });
});

test("nobody but staff sees or changes another owner's drivers", async () => {
  expect(await backend.call('GET_DRIVER_LIST', { CustomerPhone: owner }, customer)).toMatchObject({ Success: false });
  expect(await save(customer, { driverId: 21 })).toMatchObject({ Success: false });
  expect(await backend.call('DELETE_DRIVER', { driverId: 21 }, customer)).toMatchObject({ Success: false });
  expect(await listOf(staff, owner)).toHaveLength(1);
  expect(await listOf(staff)).toEqual([]);
});
