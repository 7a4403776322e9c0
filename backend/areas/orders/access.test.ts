/*
 * Checks through a started server who may read, finish, price and be paid for an order, depending
 * on role, garage and who placed it. The tests act by phone number: they place orders with one
 * account, read or change them with another, and compare the answers. Where no request leads to
 * the state they need, or a shorter way will do, they change the world directly, which the server
 * shares. One server serves the whole file, while its data starts anew before each test.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { sxPlan } from '#/records/monitoring';
import type { ServiceOrderRequest } from '#/records/newOrders';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { startCalled } from '../../caller';
import { newVehicle } from '../../sample/vehicles';
import { newWorld } from '../../world';
import { grantRole } from '../accounts/profiles';

const [customer, driver, technician, stranger] = ['01711000001', '01711000002', '01711000003', '01711000008'] as const;
const [attendant, office, other] = ['01711000005', '01711000007', '01819220045'] as const;

const { call, world, close } = await startCalled();
// The server holds on to this very object, so it is refilled, not replaced. The sessions are
// carried over from the old world, as the accounts would otherwise lose theirs between tests.
beforeEach(() => Object.assign(world, newWorld(), { sessions: world.sessions }));
afterAll(close);

/**
 * Places a plain order as the given phone; whatever stands in change wins over the defaults.
 */
const place = (change: Partial<ServiceOrderRequest>, phone: string) =>
  call(
    'PLACE_ORDER',
    { service: 311, vehicleid: 0, makemodel: 'Car', note: '', coupon: '', ...change } as ServiceOrderRequest,
    phone,
  );
/**
 * Whether an account may read an order is seen by whether its history is answered with success.
 */
const opens = async (serviceRequestId: number, phone: string) =>
  (await call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId }, phone)).Success;
const finish = (requestid: number, phone: string) =>
  call(
    'UPDATE_SERVICE_STATUS',
    { requestid, statusid: orderSteps.done, imageUrl: '', voiceUrl: null, statusNote: '' },
    phone,
  );

// The technician places eight orders that differ in one respect each, reads them, moves to another
// garage and reads them again.
test('who changes to another garage leaves the orders of the old one there, and keeps his own and older ones', async () => {
  const { RequestId: ofGarage = 0 } = await place({ customerphone: other }, technician);
  const { RequestId: quoted = 0 } = await place({ customerphone: other, service: 132 }, technician);
  const { RequestId: elsewhere = 0 } = await place({ customerphone: other, provider: 1873 }, technician);
  const { RequestId: own = 0 } = await place({ customerphone: technician }, technician);
  const { RequestId: older = 0 } = await place({ customerphone: other }, technician);
  // Stands for an order from before this field was kept. It must follow its own order directly,
  // since at(-1) is the latest one.
  delete world.orders.at(-1)!.addedAt;
  const userResponse = JSON.stringify([{ serviceId: serviceIds.carWash, selected: 1, price: 600 }]);
  const year = {
    serviceId: 194,
    vehicleId: 103,
    serviceDeliveryType: 'garage',
    totalPrice: 600,
    userResponse,
  } as const;
  const { RequestId: ofYear = 0 } = await call('SAVE_SERVICE_CALENDER', year as never, technician);
  // A driver can be monitored only for the customer who owns him, hence customerphone is the
  // customer here and not the other number.
  const monitoring = { service: serviceIds.steadix, driverId: 21, SteadixSubscriptionPlan: sxPlan.monthly };
  const { RequestId: ofDriver = 0 } = await place({ customerphone: customer, ...monitoring }, technician);
  // The yearly calendar makes several orders with ids in a row; its first two are read. The order
  // of this list is that of the expected results below.
  const all = [ofGarage, quoted, ofYear, ofYear + 1, ofDriver, elsewhere, own, older];
  const read = () => Promise.all(all.map((order) => opens(order, technician)));
  // Read once before the change, so that a refusal afterwards can come from nothing but the new
  // garage.
  expect(await read()).toEqual(all.map(() => true));
  grantRole(world, world.users[technician]!, { Role: 'sp', garageCode: 'T-3114' });
  expect(await read()).toEqual([false, false, false, false, false, true, true, true]);
});

test('a driver refuels each car that he was given; another account is told that this takes the role', async () => {
  world.vehicles.push({ ...newVehicle(903, `+88${stranger}`), Brand: 'Honda', Model: 'Fit' });
  // Gives the car to the driver with this phone, then orders fuel for it as its owner. The id is
  // taken from the world's last order.
  const ask = async (driverPhone: string) => {
    await call(
      'SAVE_DRIVER',
      { driverId: null, driverUserId: null, driverName: 'A', driverPhone, vehicleId: 903 },
      stranger,
    );
    const userResponse = {
      rdFuelType: 'octane',
      rdVehicle: 903,
      city: 'Dhaka',
      area: 0,
      station: 0,
      totalAmount: 1502,
    };
    await call('SAVE_DATA_FROM_JSON_UI', { serviceId: 196, appType: 'android', userResponse }, stranger);
    return world.orders.at(-1)!.RequestId;
  };
  const prove = (orderId: number, phone: string) =>
    call('CHANGE_ORDER_STATUS', { orderId, fuelFillingProof: 'a.jpg', fuelStationId: 7, OdometerImage: null }, phone);
  // Somebody else still has him on his list.
  const his = await ask(driver);
  expect((await call('GET_ORDER_LIST_FOR_DRIVER_SCREEN', {}, driver)).list?.[0]).toMatchObject({ orderId: his });
  expect(await prove(his, driver)).toMatchObject({ Success: true });
  // The same car now goes to an account without the driver's role. It may read the order for that
  // car but not prove the refuelling, and the earlier driver can't open this new order.
  const hers = await ask(other);
  expect(await opens(hers, other)).toBe(true);
  expect(await opens(hers, driver)).toBe(false);
  expect(await prove(hers, other)).toMatchObject({ Success: false });
});

test('an order says as what somebody has placed it, whatever he is later', async () => {
  const { RequestId: serviceRequestId = 0 } = await place({}, stranger);
  // The role comes after the order, so the answer can't be derived from what the account is now.
  grantRole(world, world.users[stranger]!, { Role: 'sp', garageCode: 'T-2087' });
  const read = await call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId }, stranger);
  expect(read.addedByUserType).toBe('Customer');
});

test('work that its own customer reports as done brings him nothing; a colleague’s word counts', async () => {
  // The world is not reset between the two rounds, so the one that must bring nothing comes first;
  // a wrong credit there would show in both balances.
  for (const [reporter, cashback, washes] of [
    [technician, 0, 0],
    ['01711000004', 250, 1],
  ] as const) {
    const { RequestId = 0 } = await place({ service: serviceIds.interiorCleaning, CashBackAmount: 250 }, technician);
    // Read before the car wash is placed, because that would then be the last order.
    const { fee } = world.orders.at(-1)!;
    const { RequestId: wash = 0 } = await place({ service: serviceIds.carWash, deliveryLocationType: 1 }, technician);
    for (const order of [RequestId, wash]) await finish(order, reporter);
    const paid = { ServiceRequestId: RequestId, Amount: String(fee), PaymentMethod: 'cash' } as const;
    await call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', paid, reporter);
    // Without a credit there may be no entry for the technician, which counts as 0.
    expect(world.credits[technician]?.balance ?? 0).toBe(cashback);
    const { OrderList } = await call('GET_MY_ORDERS', { requestid: RequestId, pageNumber: 1 }, technician);
    expect(OrderList?.[0]?.CashBackAmount).toBe(cashback);
    const question = { GarageId: 2087, vehicleId: null, vehicleType: 1 } as const;
    const { NumberOfCompletedCarWash } = await call('GET_CAR_WASH_GARAGE_PRICE', question, technician);
    expect(NumberOfCompletedCarWash).toBe(washes);
    const stars = { serviceRequestId: RequestId, review: 5 };
    // Feedback is taken in the same round in which the cashback is paid, so the amount serves as
    // the yes or no here.
    expect((await call('SAVE_CUSTOMER_FEEDBACK', stars as never, technician)).Success).toBe(!!cashback);
  }
});

test('who orders for himself pays the listed price; in his own garage a technician’s price holds', async () => {
  // The price without a wish of one's own, against which the others are measured.
  const listed = (await place({}, customer)).customerFee;
  // All three ask 700 for an order of their own, but just the technician gets it.
  for (const [phone, fee] of [
    [attendant, listed],
    [office, listed],
    [technician, 700],
  ] as const)
    expect(await place({ priceFromSP: 700, customerphone: phone }, phone)).toMatchObject({ customerFee: fee });
  // For somebody else's order the attendant's price does hold, so the listed price above came from
  // ordering for himself.
  expect(await place({ priceFromSP: 700, customerphone: other }, attendant)).toMatchObject({ customerFee: 700 });
  // No garage stands behind what somebody's own technician would be paid, nor behind its cashback.
  world.users[attendant]!.MySPInfo = { Id: 77, Name: 'Shahid', Phone: stranger, WorkshopName: '', Address: '' };
  // Provider 77 is the attendant's own technician set above, not a garage, so the same 700 falls
  // back to the listed price.
  const elsewhere = { priceFromSP: 700, customerphone: other, provider: 77 };
  expect(await place(elsewhere, attendant)).toMatchObject({ customerFee: listed });
});

test('an order for a technician without an account reaches the contact centre; a driver without one can’t be reminded', async () => {
  const technicianPhone = '01811999888';
  const MySPInfo = { Id: 77, Name: 'Shahid', Phone: technicianPhone, WorkshopName: 'Shahid Motors', Address: 'Mirpur' };
  Object.assign(world.users[customer]!, { MySPInfo });
  const { RequestId } = await place({ provider: 77 }, customer);
  // The technician can't be notified, so the office finds the order at the top of its notices.
  expect(world.notifications[office]?.[0]).toMatchObject({ RequestId });
  const serviceRequestId = RequestId!;
  // The office counts as the one who serves the order, while the phone shown remains the
  // technician's.
  expect(await call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId }, office)).toMatchObject({
    IsServedByReader: true,
    technicianPhone,
  });
  expect(await finish(RequestId!, office)).toMatchObject({ Success: true });

  // No garage can name a price for what he alone was asked to do.
  const overhaul = await place({ service: 132, provider: 77 }, customer);
  expect(world.orders.at(-1)).toMatchObject({ RequestId: overhaul.RequestId, technician: technicianPhone });
  expect(await finish(overhaul.RequestId!, office)).toMatchObject({ Success: true });

  // Relies on the sample data having a refuelling order without refuel details; its driver is the
  // first in the list, whose phone is changed below.
  const orderId = world.orders.find(({ ServiceId, refuel }) => ServiceId === serviceIds.refuel && !refuel)!.RequestId;
  const remind = () => call('SEND_FCM_NOTIFICATION_TO_DRIVER', { orderId }, customer);
  // The reminder must work first, so that the later failure is due to the changed phone alone.
  expect(await remind()).toMatchObject({ Success: true });
  world.drivers[0]!.Phone = '+8801899112233';
  expect(await remind()).toMatchObject({ Success: false });
});
