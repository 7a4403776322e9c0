/*
 * Calls a started backend as different people to check how drivers are added, changed, removed,
 * given cars, monitored and offered for hire, and what others learn of them. The tests share one
 * backend, whose world is refilled before each of them. Most steps go through the helpers for
 * listing, saving and ordering, and the outcome is read from a reply, from a fresh list or
 * straight from the world. Steps within a test build on each other: an added driver stands behind
 * the owner's first one, number 21, and who added somebody first matters.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { DriverRecord, DriverSavePayload } from '#/records/drivers';
import { sxPlan } from '#/records/monitoring';
import { bareOrder, type ServiceOrderRequest } from '#/records/newOrders';
import { serviceIds } from '#/records/services';
import { startCalled } from '../caller';
import { newWorld } from '../world';
import { isCancelled } from './orders/steps';

const [owner, driver, customer, staff] = ['01711000001', '01711000002', '01819220045', '01711000007'];
let backend: Awaited<ReturnType<typeof startCalled>>;
beforeAll(async () => (backend = await startCalled()));
// The world stays the same object and only its tables are replaced, so a test has to take orders
// or shares out of it in its own body. The sessions are carried over from test to test.
beforeEach(() => Object.assign(backend.world, newWorld(), { sessions: backend.world.sessions }));
afterAll(() => backend.close());

const listOf = async (who: string, CustomerPhone?: string) =>
  (await backend.call('GET_DRIVER_LIST', { CustomerPhone }, who)).list ?? [];
/**
 * Without a driverId a save adds a driver, or finds the one whom the caller already has under that
 * phone. Whatever a test sends overrides these defaults.
 */
const save = (who: string, sent: Partial<DriverSavePayload>) =>
  backend.call(
    'SAVE_DRIVER',
    { driverId: null, driverUserId: null, driverName: 'Karim', driverPhone: '01911000009', ...sent },
    who,
  );

test('a driver added twice is one driver, who keeps what was left out or empty the second time', async () => {
  const { DriverId } = await save(owner, { nID: '1234567890', MaxSpeedLimit: '60', vehicleId: 101 });
  // The prefix +88 makes no other number: phones are compared in their national form, so this
  // finds the record of the first save. The empty nID is dropped instead of wiping the one entered
  // before.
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

const order: ServiceOrderRequest = {
  ...{ ...bareOrder, service: serviceIds.steadix, name: null, payfromcreditbalance: 0 },
  ...{ apptype: 'android', latitude: null, longitude: null },
};
const monitor = (driverId: number, SteadixSubscriptionPlan: number, who = owner) =>
  backend.call('PLACE_ORDER', { ...order, driverId, SteadixSubscriptionPlan }, who);

test('what is ordered again for a driver is the order that waits for its payment, and another plan takes its place', async () => {
  const { orders } = backend.world;
  const { RequestId } = await monitor(21, sxPlan.yearly);
  expect(await monitor(21, sxPlan.yearly)).toMatchObject({ RequestId });
  const monthly = await monitor(21, sxPlan.monthly);
  // Three calls leave only two orders: the second call got the id of the first order back, and the
  // monthly plan cancelled that order when it took its place.
  expect(orders.filter(({ monitoring }) => monitoring).map((order) => isCancelled(order))).toEqual([true, false]);
  // Money that is on its way isn't lost.
  backend.world.bkashPayments.push({ trxID: 'TRX1', merchantInvoiceNumber: String(monthly.RequestId) } as never);
  // The payment names the monthly order as its invoice, so this order can no longer give way to
  // another plan.
  expect(await monitor(21, sxPlan.yearly)).toMatchObject({ Success: false });
});

test('a driver who is removed and comes back is monitored as before, and pays nothing meanwhile', async () => {
  const [before] = await listOf(owner);
  await monitor(21, sxPlan.yearly);
  await backend.call('DELETE_DRIVER', { driverId: 21 }, owner);
  // Removing a driver also cancels what was ordered for him and not yet paid.
  expect(isCancelled(backend.world.orders.at(-1)!)).toBe(true);
  // His next owner has his own trial, and only one.
  for (const [who, Success] of [
    [customer, true],
    [customer, false],
  ] as const) {
    // The first round makes a new record for this owner. The second finds it among the former
    // drivers, by owner and phone, and takes over its id and what is kept of its monitoring, so
    // removing and adding him again brings no second trial.
    const { DriverId } = await save(who, { driverPhone: driver });
    expect(await monitor(DriverId!, sxPlan.trial, who)).toMatchObject({ Success });
    await backend.call('DELETE_DRIVER', { driverId: DriverId }, who);
  }
  await save(owner, { driverPhone: driver });
  // His record with the first owner comes back with its old id 21, and the unpaid yearly order has
  // not moved the expiry date.
  expect((await listOf(owner))[0]).toMatchObject({ Id: 21, SteadixExpiryDate: before!.SteadixExpiryDate });
});

test('a save over another record than was read changes nothing', async () => {
  const [known] = await listOf(owner);
  // The version is worked out from the content of the record, so it stops matching as soon as a
  // save changes the name. Both of the next saves send this same one.
  const named = { driverId: known!.Id, driverPhone: known!.Phone, Version: known!.Version };
  await save(owner, { ...named, driverName: 'Selim' });
  expect(await save(owner, { ...named, driverName: 'Salim' })).toMatchObject({ Success: false, Status: 'Outdated' });
  const [{ Name, Version }] = (await listOf(owner)) as [DriverRecord];
  expect(Name).toBe('Selim');
  // With the version that was read after the change, the same form goes through.
  expect(await save(owner, { ...named, Version })).toMatchObject({ Success: true });
});

test('a driver has one vehicle and a vehicle one driver, whichever side it is said from', async () => {
  const { DriverId } = await save(owner, { vehicleId: 101 });
  const given = async () => (await listOf(owner)).map(({ vehicleId }) => vehicleId);
  // A vehicle holds the id of its one driver, so giving 101 to the new driver takes it from driver
  // 21 without a word about him.
  expect(await given()).toEqual([null, 101]);
  const papers = { nID: '', nidUrl: '', license: '', licenseUrl: '' };
  await backend.call(
    'ASSIGN_DRIVER_TO_VEHICLE',
    { vehicleId: 101, driverId: 21, isSelfDriven: false, ...papers },
    owner,
  );
  expect(await given()).toEqual([101, null]);
  await save(owner, { driverId: DriverId, vehicleId: 102 });
  // For a driver chosen by his id, a vehicleId of null takes his car away. When one is added, null
  // changes nothing.
  await save(owner, { driverId: 21, driverName: 'Selim', driverPhone: driver, vehicleId: null });
  expect(await given()).toEqual([null, 102]);
  await backend.call('DELETE_DRIVER', { driverId: DriverId }, owner);
  // Removal has to clear the vehicle too, or it would go on pointing to a driver who is no longer
  // on the list.
  expect(backend.world.vehicles.map(({ DriverId: one }) => one).filter(Boolean)).toEqual([]);
});

test("a driver's own form finds him by his phone, and leaves him his car", async () => {
  const { Id } = backend.world.users[driver]!;
  // The id sent here is that of his account, not 21. Since the phone is his own and his role is
  // driver, the id is passed over and his owner's record is found by the phone; the null for the
  // car is ignored as well.
  await save(driver, { driverId: Id, driverPhone: driver, driverName: 'Selim', vehicleId: null });
  expect(await listOf(owner)).toMatchObject([{ Id: 21, Name: 'Selim', vehicleId: 101 }]);
});

test('the papers that a driver has entered are his: saving his form shows them to his owner, and off the list he keeps them', async () => {
  const papers = { NID: '1990411223', License: 'DK0012345CL' };
  Object.assign(backend.world.users[customer]!, { Role: 'driver' });
  const own = { driverPhone: customer, driverName: 'Karim Ali', nID: papers.NID, license: papers.License };
  // Nobody has added him yet, so this makes a record of which he is the owner himself. The one
  // that his owner makes next is a second record, and starts without these papers.
  await save(customer, own);
  const { DriverId } = await save(owner, { driverPhone: customer, driverName: 'Karim', nID: '1', license: '' });
  const shown = async () => (await listOf(owner))[1];
  const known = async () => (await backend.call('GET_DRIVER', { driverPhone: customer }, customer)).driverInfo;
  expect(await shown()).toMatchObject({ Name: 'Karim', NID: '1', License: null });
  // The name comes from his owner's record, while the papers of his own record go over the
  // owner's.
  expect(await known()).toMatchObject({ Name: 'Karim', ...papers });
  // Now that he has an owner, one save writes to both records. That is why the papers are still
  // there after the owner has removed him.
  await save(customer, own);
  expect(await shown()).toMatchObject({ Name: 'Karim Ali', ...papers });
  await backend.call('DELETE_DRIVER', { driverId: DriverId }, owner);
  expect(await known()).toMatchObject(papers);
});

test('staff reach the drivers of a customer and give them his cars; nobody else sees or changes them', async () => {
  const papers = { NID: '1990411223', License: 'DK0012345CL' };
  const [record] = backend.world.drivers;
  // With papers on the record, the nulls that staff get below show that they are hidden, not that
  // there are none.
  Object.assign(record!, papers);
  expect(await backend.call('GET_DRIVER_LIST', { CustomerPhone: owner }, customer)).toMatchObject({ Success: false });
  expect(await backend.call('DELETE_DRIVER', { driverId: 21 }, customer)).toMatchObject({ Success: false });
  expect(await listOf(staff, owner)).toMatchObject([{ Id: 21, Phone: `+88${driver}`, NID: null, License: null }]);
  expect(await listOf(staff)).toEqual([]);
  // A fuel attendant can order the monitoring of a driver, and learns nothing else of him.
  expect(await listOf('01711000005', owner)).toMatchObject([{ Id: 21, Phone: '', License: null }]);
  // A refused call has no list, which the helper turns into an empty one. As this owner does have
  // a driver, empty means refused here, whereas the staff member's own list above is really empty.
  expect(await listOf('01711000006', owner)).toEqual([]);
  const none = { nID: '', nidUrl: '', license: '', licenseUrl: '' };
  const given = { vehicleId: 102, driverId: 21, isSelfDriven: false, ...none } as const;
  expect(await backend.call('ASSIGN_DRIVER_TO_VEHICLE', given, staff)).toMatchObject({ Success: true });
  // The empty papers sent along with the car have not overwritten those on the record.
  expect(await listOf(owner)).toMatchObject([{ vehicleId: 102, ...papers }]);
  // Whoever had his number would read what his owner orders.
  for (const who of [customer, staff, '01711000003'])
    expect(await save(who, { driverId: 21, driverPhone: customer })).toMatchObject({ Success: false });
});

test("a driver's hours are his and his owner's, with an account or without, and of nobody who merely adds him", async () => {
  const hours = {
    ...{ ResourceType: 2, HourlyRate: 120, ResourceCommission: 75, FullAddress: 'Banani', dayTime: [] },
    ...{ Lattitude: 23.79, Longitude: 90.4, ResourceImage: null, IsAvailable: true, ResourceProfileId: null },
  } as const;
  const offer = (who: string, more: object) =>
    backend.call('DRIVER_SHARE_ENTRY', { ...hours, ResourceId: null, ...more } as never, who);
  const { shares } = backend.world;
  await offer(driver, {});
  const { ResourceProfileId } = shares[0]!;
  const change = { ResourceProfileId, ResourceCommission: 50 };
  const { DriverId } = await save(customer, { driverPhone: driver });
  // He has a record of the driver, but the owner had him first, and only that one counts as the
  // driver's owner.
  expect(await offer(customer, { ...change, ResourceId: DriverId })).toMatchObject({ Success: false });
  expect(await offer(owner, { ...change, ResourceId: 21, provider: owner })).toMatchObject({ Success: true });
  // The owner sent himself as provider, yet the hours stay under the driver's phone; only the
  // commission has changed.
  expect(shares).toMatchObject([{ ResourceCommission: 50, provider: driver }]);
  // What he gets is not for him to say, and never nothing.
  expect(await offer(driver, { ...change, ResourceCommission: 100, FullAddress: 'Gulshan' })).toMatchObject({
    Success: true,
  });
  expect(shares).toMatchObject([{ ResourceCommission: 50, FullAddress: 'Gulshan' }]);
  await offer(owner, { ...change, ResourceId: 21, ResourceCommission: 0 });
  // A commission of 0 is raised to 10.
  expect(shares).toMatchObject([{ ResourceCommission: 10 }]);

  const guest = '01911000009';
  // The saves run one after the other, so the owner is the first to have this guest. The guest has
  // no account, so his owner has to offer the hours.
  const [first, second] = [await save(owner, { driverPhone: guest }), await save(customer, { driverPhone: guest })];
  expect(await offer(customer, { ResourceId: second.DriverId })).toMatchObject({ Success: false });
  expect(await offer(owner, { ResourceId: first.DriverId })).toMatchObject({ Success: true });
  // A corrected number takes along nobody else's hours, and offers nobody who doesn't drive for him who corrects it.
  await save(customer, { driverId: second.DriverId, driverPhone: '01911000010' });
  // These hours are tied to the owner's record, so a new number on the customer's record leaves
  // them alone.
  expect(shares[1]).toMatchObject({ provider: guest, IsAvailable: true });
  await save(owner, { driverId: first.DriverId, driverPhone: '01711000003' });
  // The new number belongs to somebody whom this owner can't offer. The hours therefore stay under
  // the old number and are withdrawn, instead of moving along.
  expect(shares[1]).toMatchObject({ provider: guest, IsAvailable: false });
});

test('somebody drives for whoever added him first and still has him, whatever his account was by then', async () => {
  const { users, drivers, notifications } = backend.world;
  users[customer]!.CurrentLanguage = 'english';
  const drivesFor = async () => (await backend.call('GET_USER_PROFILE', {}, customer)).CarOwnerPhoneForDriver;
  const other = '01552408817';
  // Turned on beforehand to show that it goes off: a change of owner ends the sharing until he
  // allows it again.
  users[customer]!.IsSharingLocation = true;
  const { DriverId } = await save(owner, { driverPhone: customer });
  await save(other, { driverPhone: customer });
  // Changed papers are no news.
  await save(other, { driverPhone: customer, license: 'DK0012345CL' });
  users[customer]!.Role = 'driver';
  expect(await drivesFor()).toBe(`+88${owner}`);
  // The newest comes first. Two entries for three saves: the last one kept the number, so it told
  // him nothing.
  expect(notifications[customer]).toMatchObject([
    { Title: 'মাহবুব আলম has added you as a driver', Description: expect.stringContaining('drive for রাকিব হাসান') },
    { Title: 'You drive for রাকিব হাসান now' },
  ]);
  // Nobody is followed because somebody knows his number.
  expect((await listOf(owner))[1]).toMatchObject({ Phone: `+88${customer}`, IsLocationSharing: false });
  await backend.call('UPDATE_LOCATION_SHARE_STATUS', { isSharingLocation: true }, customer);
  expect((await listOf(owner))[1]).toMatchObject({ IsLocationSharing: true });
  // Sharing is one switch on his account, but it shows only on the record of the owner for whom he
  // drives.
  expect(await listOf(other)).toMatchObject([{ IsLocationSharing: false }]);
  const ask = (who: string, driverId: number) =>
    backend.call('SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING', { driverId }, who);
  // The last record is the one that the second owner added. Having him on the list is not enough
  // to ask him for his position.
  expect(await ask(other, drivers.at(-1)!.Id)).toMatchObject({ Success: false });
  // He lets his owner see where he is, not the garage that looks after the car.
  expect(await ask('01711000003', DriverId!)).toMatchObject({ Success: false });
  // Whoever drives himself is told so, not that he drives for somebody else.
  const { DriverId: himself } = await save(owner, { driverPhone: owner });
  expect(await ask(owner, himself!)).toMatchObject({ Note: expect.stringContaining('আপনার নিজের ফোন') });

  users[customer]!.Role = 'customer';
  await backend.call('DELETE_DRIVER', { driverId: DriverId }, owner);
  // Once the first owner has removed him, the second moves up and he is told so. The empty objects
  // match any content, but the list must be three long.
  expect(notifications[customer]).toMatchObject([{ Title: 'You drive for মাহবুব আলম now' }, {}, {}]);
  expect(await listOf(other)).toMatchObject([{ IsLocationSharing: false }]);
  users[customer]!.Role = 'driver';
  expect(await drivesFor()).toBe(`+88${other}`);
});

test('a driver refuels the car that he drives, and no other of his owner; what he has refuelled stays his', async () => {
  const { users } = backend.world;
  users[customer]!.Role = 'driver';
  await save(owner, { driverPhone: customer, vehicleId: 102 });
  const userResponse = { rdFuelType: 'octane', rdVehicle: 102, city: 'Dhaka', area: 0, station: 0, totalAmount: 1502 };
  await backend.call('SAVE_DATA_FROM_JSON_UI', { serviceId: 196, appType: 'android', userResponse }, owner);
  const { RequestId: orderId } = backend.world.orders.at(-1)!;
  const ordersOf = async (who: string) =>
    ((await backend.call('GET_ORDER_LIST_FOR_DRIVER_SCREEN', {}, who)).list ?? []).map((order) => order.orderId);
  // Both drive for the same owner; what decides is who has vehicle 102.
  expect(await ordersOf(driver)).not.toContain(orderId);
  expect(await ordersOf(customer)).toContain(orderId);
  const proof = { orderId, fuelFillingProof: 'meter.jpg', fuelStationId: 7, OdometerImage: null };
  expect(await backend.call('CHANGE_ORDER_STATUS', proof, driver)).toMatchObject({ Success: false });
  expect(await backend.call('CHANGE_ORDER_STATUS', proof, customer)).toMatchObject({ Success: true });
  // The car changes hands only after the proof was handed in. From then on the order stays with
  // the one who refuelled, and doesn't follow the car to its next driver.
  await save(owner, { driverId: 21, driverName: 'Selim', driverPhone: driver, vehicleId: 102 });
  expect(await ordersOf(driver)).not.toContain(orderId);
  expect(await ordersOf(customer)).toContain(orderId);
  const read = await backend.call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId: orderId }, owner);
  expect(read.driverPhone).toBe(`+88${customer}`);
});

test("nobody takes away the marks of somebody else's driver, or learns more than his name and picture", async () => {
  const marks = { IsLicenseNumberVerified: true, IsLicenseImageVerified: true, LicenseImage: 'front.jpg' };
  const paper = { LicenseNumber: 'DK0012345CL', CustomerPhone: driver };
  // The number has to stand on a driver's record first. Without a holder, anybody's marks would be
  // kept under the plain number, and the customer's save below would replace the owner's.
  await save(owner, { driverId: 21, driverName: 'Selim', driverPhone: driver, license: paper.LicenseNumber });
  await backend.call('SAVE_DRIVING_LICENSE', { ...paper, ...marks }, owner);
  const none = { IsLicenseNumberVerified: false, IsLicenseImageVerified: false };
  // This is kept under the number together with the customer's phone, so he reads his own result
  // back while the owner still finds his.
  await backend.call('SAVE_DRIVING_LICENSE', { ...paper, ...none }, customer);
  expect(await backend.call('GET_DRIVING_LICENSE', paper, owner)).toMatchObject(marks);
  expect(await backend.call('GET_DRIVING_LICENSE', paper, customer)).toMatchObject(none);
  // By its number anybody can ask for a paper.
  const asked = await backend.call('GET_DRIVING_LICENSE', paper, '01552408817');
  // Who has saved nothing himself gets the mark of the number alone; neither the image nor its
  // mark is in the reply.
  expect(asked).toEqual({ Success: true, IsLicenseNumberVerified: true });
  const lookUp = (who: string) => backend.call('GET_DRIVER_FOR_ADD_FROM_PHONE', { driverPhone: driver }, who);
  const person = { Name: 'Selim', Phone: `+88${driver}`, ImageUrl: null };
  // The exact comparison matters: an id, a car or papers in the reply would make it fail.
  expect(await lookUp(customer)).toEqual({ Success: true, driverInfo: person });
  expect(await lookUp('01711000005')).toMatchObject({ Success: false });
});
