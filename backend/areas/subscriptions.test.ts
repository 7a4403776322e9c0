import { afterAll, expect, test } from 'vitest';
import { paperDay } from '#/i18n/dates';
import type { ServiceCalendarRequest } from '#/records/subscriptions';
import type { VehicleSavePayload } from '#/records/vehicles';
import { startCalled } from '../caller';

const backend = await startCalled();
afterAll(() => backend.close());

const [owner, stranger, technician, attendant] = ['01711000001', '01819220045', '01711000003', '01711000005'] as const;
const washes = (selected: number) => JSON.stringify([{ serviceId: 2, selected, price: 100 }]);
const year = (change: Partial<ServiceCalendarRequest> = {}): ServiceCalendarRequest => ({
  serviceId: 194,
  vehicleId: 101,
  appType: 'android',
  serviceDeliveryType: 'garage',
  discountPercantage: 0,
  CashBackPercentage: null,
  CashBackAmount: null,
  totalPrice: 1200,
  additionalServiceInformationForSparkPlug: {},
  additionalServiceInformation: {},
  userResponse: washes(2),
  HasRepairWarranty: true,
  customerPhone: null,
  ...change,
});

test('a year is sold once for each vehicle, by those who may, and only they move its days', async () => {
  const { call, world } = backend;
  const before = world.orders.length;
  world.addresses[stranger] = [];
  for (const [who, sent] of [
    [stranger, year()],
    [technician, year({ customerPhone: stranger })],
    // Nobody knows where his home is.
    [technician, year({ vehicleId: 103, customerPhone: stranger, serviceDeliveryType: 'home' })],
    [owner, year({ userResponse: washes(0) })],
    [owner, year({ userResponse: washes(1e9) })],
    [owner, year({ totalPrice: -5 })],
    [owner, year({ totalPrice: 1 })],
  ] as const)
    expect(await call('SAVE_SERVICE_CALENDER', sent, who)).toMatchObject({ Success: false });
  expect(world.orders).toHaveLength(before);

  expect(await call('SAVE_SERVICE_CALENDER', year({ customerPhone: owner }), attendant)).toMatchObject({
    Success: true,
  });
  expect(await call('SAVE_SERVICE_CALENDER', year(), owner)).toMatchObject({ Success: false });

  // What is to be paid is not behind its parts.
  const { OrderList } = await call('GET_MY_ORDERS', { pageNumber: 1 }, owner);
  expect(OrderList![0]).toMatchObject({ ServiceId: 194, ParentId: null });

  const child = world.orders.at(-1)!;
  const planned = child.deliveryDate;
  const move = (day: string) => ({ serviceCalendarUpdateValues: JSON.stringify({ [child.RequestId]: day }) });
  for (const [who, day] of [
    [stranger, '03/05/2099'],
    [owner, '03/05/2001'],
    [owner, 'soon'],
  ] as const)
    expect(await call('UPDATE_SERVICE_CALENDER', move(day), who)).toMatchObject({ Success: false });
  expect(child.deliveryDate).toBe(planned);
  expect(await call('UPDATE_SERVICE_CALENDER', move('03/05/2099'), technician)).toMatchObject({ Success: true });
  expect(child.deliveryDate).toMatch(/^2099-03-05/);
});

test('a car is kept as long as its year runs; a year that is over is renewed, and its covers begin at once', async () => {
  const { call, world } = backend;
  const [car] = world.vehicles;
  const remove = () => call('DELETE_VEHICLE', { vehicleId: 101 }, owner);
  expect(await remove()).toMatchObject({ Success: false });
  // His driver sees the year, too.
  const { serviceCalendars } = await call('GET_SERVICE_CALENDER_FOR_UPDATE', {}, '01711000002');
  expect(Object.keys(serviceCalendars!)).toEqual([String(car!.ServiceCalendarId)]);

  world.orders.find(({ RequestId }) => RequestId === car!.ServiceCalendarId)!.orderDate = '2024-03-05T10:00:00Z';
  const renewed = year({
    serviceDeliveryType: 'home',
    userResponse: JSON.stringify([{ serviceId: 68, selected: 1, price: 1100 }]),
  });
  expect(await call('SAVE_SERVICE_CALENDER', renewed, owner)).toMatchObject({ Success: true });
  const cover = world.orders.at(-1)!;
  expect(paperDay(cover.deliveryDate!)).toBe(paperDay(cover.orderDate));
  expect(cover.place.address).toBe(world.addresses[owner]![0]!.FullAddress);
  expect(await remove()).toMatchObject({ Success: false });
});

test('what was said of a vehicle that is gone is never taken for the next one', async () => {
  const { call, world } = backend;
  const phone = '01552408817';
  const { Id, VehicleType } = world.vehicles.at(-1)!;
  await call('DELETE_VEHICLE', { vehicleId: Id }, phone);
  const next = { Id: 0, VehicleType, CustomerPhone: null } as VehicleSavePayload;
  expect((await call('UPDATE_VEHICLE', next, phone)).VehicleId).toBeGreaterThan(Id);
});
