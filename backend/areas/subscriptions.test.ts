/*
 * Sells, pays, moves and renews years of services through the calls of one started backend, which
 * all the tests share. Its world is also read and changed directly, for instance to pay an order,
 * to finish a visit or to let time pass by writing an older date. What a test leaves behind stays:
 * the second one starts with the year that the first has sold and paid, and later ones clear a
 * vehicle's year or choose another vehicle. So the tests need their order.
 */
import { afterAll, expect, test } from 'vitest';
import { paperDay } from '#/i18n/dates';
import { amountsOf, orderSteps } from '#/records/orders';
import type { ServiceCalendarRequest } from '#/records/subscriptions';
import type { VehicleSavePayload } from '#/records/vehicles';
import { startCalled } from '../caller';
import type { Order } from '../worlds/orders';
import { finish } from './orders/finishing';
import { settleOrder } from './orders/payments';
import { addOrder } from './orders/placing';
import { isCancelled } from './orders/steps';

const backend = await startCalled();
afterAll(() => backend.close());

const [owner, stranger, technician, attendant] = ['01711000001', '01819220045', '01711000003', '01711000005'] as const;
/**
 * The chosen services as they are sent, in JSON: washes(2) gives one entry with serviceId 2,
 * selected 2 and price 100. Others cost 0 unless they bring a price.
 */
const washes = (selected: number, ...others: object[]) =>
  JSON.stringify([{ serviceId: 2, selected, price: 100 }, ...others.map((other) => ({ price: 0, ...other }))]);
const oil = { 'Engine Oil_Model': 'Synthetic Super 3000 5w-30', 'Engine Oil_Amount': 4 };
const unknownOil = { ...oil, 'Engine Oil_Model': 'synthetic super 3000 5W-30' };
/**
 * A year for vehicle 101 that its owner could buy as it stands; each test changes only what it is
 * about. HasRepairWarranty true means that totalPrice is paid at once, on the year itself.
 */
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

function pay(year: number) {
  const { world } = backend;
  const order = world.orders.find(({ RequestId }) => RequestId === year)!;
  settleOrder(world, order, order.fee);
}

test('a year is sold once for each vehicle, by those who may, and only they move its days', async () => {
  const { call, world } = backend;
  const before = world.orders.length;
  // An empty list, not a missing one: the backend turns to the address in the profile only if
  // there is no list.
  world.addresses[stranger] = [];
  // The counts fail in three ways: 0 leaves nothing chosen, 1e9 is more than the 12 allowed, and
  // 0.1 is no whole number.
  for (const [who, sent] of [
    [stranger, year()],
    [technician, year({ customerPhone: stranger })],
    // Nobody knows where his home is.
    [technician, year({ vehicleId: 103, customerPhone: stranger, serviceDeliveryType: 'home' })],
    [owner, year({ userResponse: washes(0) })],
    [owner, year({ userResponse: washes(1e9) })],
    [owner, year({ totalPrice: -5 })],
    [owner, year({ totalPrice: 1 })],
    [owner, year({ userResponse: washes(0.1), totalPrice: 60 })],
    // Less than no oil would pay for the washes.
    [owner, year({ userResponse: washes(2, { serviceId: 82, selected: '-1,1' }), additionalServiceInformation: oil })],
    [
      owner,
      year({ userResponse: washes(2, { serviceId: 82, selected: '4,0' }), additionalServiceInformation: unknownOil }),
    ],
    // An engine's overhaul has no price that a year could hold.
    [owner, year({ userResponse: washes(2, { serviceId: 151, selected: 1 }) })],
  ] as const)
    expect(await call('SAVE_SERVICE_CALENDER', sent, who)).toMatchObject({ Success: false });
  expect(world.orders).toHaveLength(before);

  expect(await call('SAVE_SERVICE_CALENDER', year({ customerPhone: owner }), attendant)).toMatchObject({
    Success: true,
  });
  expect(world.notifications[owner]![0]).toMatchObject({ ServiceId: 194 });
  // Paid first, because a year that is still unpaid gives way to the next sale and wouldn't block
  // it.
  pay(world.vehicles[0]!.ServiceCalendarId!);
  expect(await call('SAVE_SERVICE_CALENDER', year(), owner)).toMatchObject({ Success: false });

  // What is to be paid is not behind its parts.
  const { OrderList } = await call('GET_MY_ORDERS', { pageNumber: 1 }, owner);
  expect(OrderList![0]).toMatchObject({ ServiceId: 194, ParentId: null });

  // Two washes make two visits, planned in the middle of each half-year, after 91 and 274 days;
  // the last order is the later one.
  const child = world.orders.at(-1)!;
  const planned = child.deliveryDate;
  const move = (day: string) => ({ serviceCalendarUpdateValues: JSON.stringify({ [child.RequestId]: day }) });
  // The text 'soon' has no slashes, so month, day and year come out as no numbers and it is
  // refused as a date.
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

  // What was ordered long ago begins when it is paid.
  const longAgo = '2024-03-05T10:00:00Z';
  // The year itself and its visits. The year was added first and therefore comes first, which the
  // destructuring below relies on.
  const parts = world.orders.filter(({ RequestId, ParentId }) =>
    [RequestId, ParentId].includes(car!.ServiceCalendarId),
  );
  parts.forEach((part) => (part.orderDate = longAgo));
  const [{ payments }, visit] = parts as [Order, Order];
  const told = await call('GET_MY_ORDERS', { pageNumber: 1, requestid: visit.RequestId }, owner);
  expect(told.OrderList![0]!.RequestTime).toBe(payments[0]!.date);
  expect(await remove()).toMatchObject({ Success: false });
  // This payments array is the one in the world itself, so the year is aged there; only with its
  // payment long ago is it over and can be renewed.
  payments[0]!.date = longAgo;
  const renewed = year({
    serviceDeliveryType: 'home',
    userResponse: JSON.stringify([{ serviceId: 68, selected: 1, price: 1100 }]),
  });
  expect(await call('SAVE_SERVICE_CALENDER', renewed, owner)).toMatchObject({ Success: true });
  const cover = world.orders.at(-1)!;
  // An ordinary single service would be planned 183 days ahead, in the middle of the year; a cover
  // has to start today.
  expect(paperDay(cover.deliveryDate!)).toBe(paperDay(cover.orderDate));
  const [home, office] = world.addresses[owner]!;
  expect(cover.place.address).toBe(home!.FullAddress);
  const correct = (address: typeof home, FullAddress: string) =>
    call('SAVE_ADDRESS', { ...address!, FullAddress, AddressTitle: address!.AddressTitle!, IsDefault: true }, owner);
  await correct(home, 'House 9, Road 3');
  await correct(office, 'Level 2');
  expect(cover.place.address).toBe('House 9, Road 3');
  pay(cover.ParentId!);
  expect(await remove()).toMatchObject({ Success: false });
});

test('the garage that sells a year has its visits; what is done is not moved, and what is left of it stays', async () => {
  const { call, world } = backend;
  const bike = world.vehicles.find(({ Id }) => Id === 102)!;
  const userResponse = JSON.stringify([{ serviceId: 217, selected: 2, price: 2400 }]);
  const sold = { serviceId: 214, vehicleId: 102, totalPrice: 2400, userResponse, customerPhone: owner };
  // A refused sale gives no RequestId; 0 then finds no visits, and the checks below fail instead
  // of looking at another year.
  const order = async () => {
    const { RequestId = 0 } = await call('SAVE_SERVICE_CALENDER', year(sold), technician);
    return world.orders.filter(({ ParentId }) => ParentId === RequestId);
  };
  const stepsFor = async ({ RequestId: serviceRequestId }: Order) =>
    (await call('GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER', { serviceRequestId }, technician)).list!.map(({ Id }) => Id);
  // What is to be paid at once waits until then, and makes way for another year, however long that takes.
  const unpaid = await order();
  expect(await stepsFor(unpaid[0]!)).toEqual([]);
  world.orders.find(({ RequestId }) => RequestId === unpaid[0]!.ParentId)!.orderDate = '2024-03-05T10:00:00Z';
  const [first, second] = await order();
  expect(unpaid.map(isCancelled)).toEqual([true, true]);
  expect([first!.garage, second!.garage]).toEqual([2087, 2087]);
  const RequestId = first!.ParentId!;
  pay(RequestId);
  expect(await stepsFor(first!)).toContain(orderSteps.done);
  // Once the year is paid the garage can report the visit done but isn't offered to cancel it.
  expect(await stepsFor(first!)).not.toContain(orderSteps.cancelled);

  // The year has paid for the servicing that the bike needs.
  bike.LastServicingDate = '2026-01-05T10:00:00Z';
  const due = async () => (await call('GET_SINGLE_CUSTOMER_VEHICLE', { vehicleid: 102 }, owner)).Vehicle;
  expect(await due()).toMatchObject({ TopServiceId: 223, TopServiceRequestId: first!.RequestId });
  const step = { statusid: orderSteps.done, imageUrl: null, voiceUrl: null, statusNote: '' };
  await call('UPDATE_SERVICE_STATUS', { ...step, requestid: first!.RequestId }, technician);
  const move = async (...visits: Order[]) => {
    const days = Object.fromEntries(visits.map(({ RequestId }) => [RequestId, '03/05/2099']));
    const serviceCalendarUpdateValues = JSON.stringify(days);
    return (await call('UPDATE_SERVICE_CALENDER', { serviceCalendarUpdateValues }, owner)).Success;
  };
  expect(await move(first!)).toBe(false);

  // Without the vehicle's link the year is still listed, because its second visit is open. The
  // finished visit can then be sent along with it: that one is skipped, and the other one moves.
  bike.ServiceCalendarId = null;
  const { serviceCalendars } = await call('GET_SERVICE_CALENDER_FOR_UPDATE', {}, owner);
  expect(serviceCalendars).toHaveProperty(String(RequestId));
  expect(await move(first!, second!)).toBe(true);
  expect([first, second].map((visit) => visit!.deliveryDate!.startsWith('2099'))).toEqual([false, true]);
});

test('each visit of a year names the parts that are due then', async () => {
  const { call, world } = backend;
  const parts = {
    additionalServiceInformation: { 'Engine Oil_Model': 'Synthetic Super 3000 5w-30' },
    additionalServiceInformationForSparkPlug: { 'Spark Plug_Model': 'Nickel K20HR' },
  };
  const vehicleId = world.vehicles.find(({ Id, VehicleType }) => Id !== 101 && VehicleType === 1)!.Id;
  const userResponse = JSON.stringify([{ serviceId: 82, selected: '4,1', price: 40_000 }]);
  const sold = { serviceId: 191, vehicleId, totalPrice: 40_000, userResponse, customerPhone: null, ...parts };
  const { RequestId } = await call('SAVE_SERVICE_CALENDER', year(sold), technician);
  const visits = world.orders.filter(({ ParentId }) => ParentId === RequestId);
  // The selection '4,1' asks for oil four times and plugs once. Oil is due at turns 0 to 3, plugs
  // only at turn 0, where 0 * 1 % 4 is below 1; at turn 1 the rest is 1.
  expect(visits.map(({ answers }) => answers.length)).toEqual([2, 1, 1, 1]);
});

test('whoever pays service by service pays for its way, too, and his garage names the price of what it chooses', async () => {
  const { call, world } = backend;
  const [vehicleId, customer] = [103, stranger];
  // Needed for a year at home, since the first test left this customer with an empty list.
  world.addresses[customer] = world.addresses[owner]!;
  const userResponse = JSON.stringify([
    { serviceId: 82, selected: '2,0', price: 0 },
    { serviceId: 2, selected: 12, price: 6480 },
  ]);
  const sold = {
    vehicleId,
    userResponse,
    totalPrice: 0,
    HasRepairWarranty: false,
    serviceDeliveryType: 'home',
  } as const;
  const additionalServiceInformation = { 'Engine Oil_Model': 'Not sure, use appropriate', 'Engine Oil_Amount': 4 };
  const { RequestId } = await call('SAVE_SERVICE_CALENDER', year({ ...sold, additionalServiceInformation }), customer);
  const [oil, ...others] = world.orders.filter(({ ParentId }) => ParentId === RequestId);
  // The 12 washes come to 6480, so 540 each, and each way to the customer adds 150. The last order
  // is a wash, as visits are added in the order of the chosen services.
  expect(others.at(-1)!.fee).toBe(540 + 150);

  const row = async () =>
    (await call('GET_MY_ORDERS', { requestid: oil!.RequestId, pageNumber: 1 }, customer)).OrderList![0]!;
  expect(amountsOf(await row())).toMatchObject({ isUnpriced: true });
  finish(oil!, world);
  expect(await row()).toMatchObject({ Paid: false });
});

test('oil that is left to the garage isn’t free where the year has paid for the filters', async () => {
  const { call, world } = backend;
  // The year from the test before is taken off the vehicle, so that the new sale doesn't meet it.
  world.vehicles.find(({ Id }) => Id === 103)!.ServiceCalendarId = null;
  const userResponse = JSON.stringify([{ serviceId: 82, selected: '2,0', price: 1600 }]);
  const parts = { 'Engine Oil_Model': 'Not sure, use appropriate', 'Engine Oil_Amount': 4 };
  const additionalServiceInformation = { ...parts, 'Air Filter_Model': 'Standard 17801-21050' };
  const sold = { vehicleId: 103, totalPrice: 1600, userResponse, additionalServiceInformation };
  const { RequestId } = await call('SAVE_SERVICE_CALENDER', year(sold), stranger);
  pay(RequestId);
  const visit = world.orders.at(-1)!;
  finish(visit, world);
  const { OrderList } = await call('GET_MY_ORDERS', { requestid: visit.RequestId, pageNumber: 1 }, stranger);
  // The payment on the year covers the filters only, so its visit stays unpaid until the oil has a
  // price.
  expect(OrderList![0]).toMatchObject({ ParentId: RequestId, Paid: false });
  expect(amountsOf(OrderList![0]!)).toMatchObject({ isUnpriced: true });
});

test('a vehicle is next due when its owner has planned it, unless it was served since', async () => {
  const { call, world } = backend;
  const car = world.vehicles.find(({ Id }) => Id === 101)!;
  // Papers that expire could be due sooner than a service, so they are taken out of the
  // comparison.
  Object.assign(car, { FitnessExpiryDate: null, TaxTokenExpiryDate: null, InsuranceExpiryDate: null });
  const dueIn = async () => (await call('GET_SINGLE_CUSTOMER_VEHICLE', { vehicleid: 101 }, owner)).Vehicle;
  const details = { ServiceId: 82, garage: 2087, vehicle: { id: 101, model: null }, nextAfter: 15 };
  finish(addOrder(owner, details, world), world);
  expect(await dueIn()).toMatchObject({ TopServiceId: 82, DaysAfter: 15 });
  // One second ahead makes this servicing later than the visit just finished; the 15 days planned
  // there no longer count.
  car.LastServicingDate = new Date(Date.now() + 1000).toISOString();
  expect((await dueIn())!.DaysAfter).toBeGreaterThan(80);

  // What was ordered first may be done last, and planned last come first.
  const polish = { ...details, ServiceId: 4 };
  // This visit is ordered first but finished at the very end, without a nextAfter; the order in
  // which they are finished has to decide, not their ids.
  const visit = addOrder(owner, { ...polish, nextAfter: undefined }, world);
  finish(addOrder(owner, polish, world), world);
  const later = addOrder(owner, { ...polish, deliveryDate: '2099-03-05T06:00:00Z' }, world);
  const sooner = addOrder(owner, { ...polish, deliveryDate: '2099-02-05T06:00:00Z' }, world);
  // Checks the setup: the visit with the earlier day has the higher number, so that taking the
  // first by number would give the wrong one.
  expect(later.RequestId).toBeLessThan(sooner.RequestId);
  expect(await dueIn()).toMatchObject({ TopServiceId: 4, DaysAfter: 15, TopServiceRequestId: sooner.RequestId });
  // Dates go down to the millisecond, so without a pause both visits could be finished at the same
  // one.
  await new Promise((passed) => setTimeout(passed, 2));
  finish(visit, world);
  expect((await dueIn())!.TopServiceId).not.toBe(4);
});

test('what was said of a vehicle that is gone is never taken for the next one', async () => {
  const { call, world } = backend;
  const phone = '01552408817';
  const { Id, VehicleType } = world.vehicles.at(-1)!;
  await call('DELETE_VEHICLE', { vehicleId: Id }, phone);
  const next = { Id: 0, VehicleType, CustomerPhone: null } as VehicleSavePayload;
  // The last vehicle is deleted because a number counted from those that remain could be its own
  // again, and old orders that name it would then seem to belong to the new one.
  expect((await call('UPDATE_VEHICLE', next, phone)).VehicleId).toBeGreaterThan(Id);
});
