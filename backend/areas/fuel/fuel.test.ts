/*
 * Plays refuelling through from three sides: the owner orders, his driver proves it with a
 * picture, and the attendant sells at the pump. The tests share one backend and change its world
 * directly to set up wallets, drivers and times, so they depend on running in order. Where a test
 * takes away something that later ones need, it puts it back. Results are read partly from the
 * answers and partly from the world itself.
 */
import { afterAll, expect, test } from 'vitest';
import { paymentTypes, type RefuelOrderRequest } from '#/records/fuel';
import { orderSteps } from '#/records/orders';
import { startCalled, writeCard } from '../../caller';
import { DAY } from '../../sample/days';
import { walletOf } from '../../wallets';
import { addOrder } from '../orders/placing';

const backend = await startCalled();
const { call, world } = backend;
afterAll(() => backend.close());

const [owner, driver, attendant] = ['01711000001', '01711000002', '01711000005'];
/**
 * Unless changed, this is a sale of 533 from the balance for car 101. An orderId of 0 names no
 * order, and whatever is in change wins over the defaults.
 */
const pumped = (change: Partial<RefuelOrderRequest>): RefuelOrderRequest => ({
  ...{ orderId: 0, vehicleId: 101, price: '533', fuelType: 'octane', paymentType: paymentTypes.balance },
  ...{ fuelFillingProof: 'meter.jpg', ...change },
});
const sell = async (change: Partial<RefuelOrderRequest>) =>
  (await call('COMPLETE_REFUELING_ORDER', pumped(change), attendant)).Success;

/** The owner lets his driver refuel. */
async function order(totalAmount: number, station = '0') {
  // Station '0' allows any station. The amounts used here are odd ones such as 1001 because round
  // amounts are refused, except for 0, which names no amount. The answer carries no id, so the new
  // order is read from the end of the list.
  const userResponse = { rdFuelType: 'octane', rdVehicle: 101, city: 'Dhaka', area: 0, station, totalAmount };
  await call('SAVE_DATA_FROM_JSON_UI', { serviceId: 196, appType: 'android', userResponse }, owner);
  return world.orders.at(-1)!;
}

test('a sale that is sent again is the same, though its order is over, the balance spent and the day gone', async () => {
  // Takes out the orders for fuel that nobody has refuelled yet, so that the one placed below is
  // the only such order.
  world.orders = world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  world.credits[owner] = { balance: 0, userCredit: 600 };
  const { RequestId: orderId } = await order(533);
  expect(await sell({ orderId })).toBe(true);
  const sale = world.fuelSales.at(-1)!;
  // Moves the sale a day back, so the repeat can't be recognised by its being recent.
  sale.RequestedDateTime = new Date(Date.now() - DAY).toISOString();
  expect(await sell({ orderId })).toBe(true);
  expect(world.fuelSales.at(-1)).toBe(sale);
  // 600 less 533 leaves 67, so the sale was charged once; a second charge wouldn't have been
  // covered.
  expect(walletOf(owner, world).userCredit).toBe(67);
  // The same picture is no proof of another sale.
  expect(await sell({ price: '51' })).toBe(false);
  // The sale can be looked up by its picture while the other filters stay null.
  const question = { pageIndex: 0, pageSize: 1, companyId: null, userName: null, paymentType: null };
  const found = await call('GET_FLEXI_FUEL_SALES_REPORTS', { ...question, fuelFillingProof: 'meter.jpg' }, attendant);
  expect(found.list).toMatchObject([{ Id: sale.Id }]);
});

test('who was asked to refuel can show that he did, though he was given another car at that moment, as long as he is employed', async () => {
  const vehicle = world.vehicles.find(({ Id }) => Id === 101)!;
  const { DriverId } = vehicle;
  // Both are ordered while the driver still has the car, because an order notes its driver when it
  // is placed.
  const [first, second] = [await order(1001), await order(1501)];
  const prove = async ({ RequestId: orderId }: typeof first) => {
    const proof = { orderId, fuelFillingProof: 'driver.jpg', fuelStationId: 7, OdometerImage: null };
    return (await call('CHANGE_ORDER_STATUS', proof, driver)).Success;
  };
  // Without a driver on the car, only the one noted on the order gives him the right to prove it.
  vehicle.DriverId = null;
  expect(await prove(first)).toBe(true);
  const { list } = await call('GET_ORDER_LIST_FOR_DRIVER_SCREEN', {}, driver);
  expect(list).toContainEqual(expect.objectContaining({ orderId: first.RequestId, isCompleted: true }));
  const employed = world.drivers;
  // Once his record is gone, the driver noted on the order can't be matched to his phone, and the
  // car has no driver to fall back on.
  world.drivers = employed.filter(({ Id }) => Id !== DriverId);
  expect(await prove(second)).toBe(false);
  world.drivers = employed;
  vehicle.DriverId = DriverId;
});

test('who refuels a car that its owner deletes at that moment reads that the order has ended', async () => {
  const ordered = await order(1001);
  // He has taken it over from whoever was asked.
  ordered.fuel!.driver = null;
  // Kept to be put back at the end, as later tests refuel car 101 again.
  const vehicles = world.vehicles;
  await call('DELETE_VEHICLE', { vehicleId: 101 }, owner);
  const proof = { orderId: ordered.RequestId, fuelFillingProof: 'driver.jpg', fuelStationId: 7, OdometerImage: null };
  expect(await call('CHANGE_ORDER_STATUS', proof, driver)).toMatchObject({ Note: 'This order has ended already' });
  world.vehicles = vehicles;
});

test('what the driver has proved before the attendant sells it is one refuelling, at that pump and for that hour', async () => {
  // Clears away the open orders of earlier tests, so that a scan of car 101 can find just the one
  // below.
  world.orders = world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  const ordered = await order(1001);
  const [orderId, station] = [ordered.RequestId, world.users[attendant]!.FuelStationId!];
  const scanned = async () => (await call('GET_QR_SCAN_RESULT', { VehicleId: 101 }, attendant)).ExistingRefuelingOrder;
  const proof = { orderId, fuelFillingProof: 'driver.jpg', OdometerImage: 'km.jpg' };
  expect(await call('CHANGE_ORDER_STATUS', { ...proof, fuelStationId: station }, driver)).toMatchObject({
    Success: true,
  });
  expect(await scanned()).toMatchObject({ Id: orderId });
  // The last step tells when the driver proved it. Moved a day back, it no longer counts as the
  // refuelling now at the pump; the time is restored before the station is tried in the same way.
  const { When } = ordered.steps.at(-1)!;
  ordered.steps.at(-1)!.When = new Date(Date.parse(When) - DAY).toISOString();
  expect(await scanned()).toBeNull();
  ordered.steps.at(-1)!.When = When;
  ordered.refuel!.station = station + 1;
  expect(await scanned()).toBeNull();
  ordered.refuel!.station = station;

  const cash = { price: '1001', paymentType: paymentTypes.cash, fuelFillingProof: 'pump.jpg' };
  expect(await sell({ ...cash, orderId })).toBe(true);
  // The sale joined the driver's order instead of adding another. His odometer picture survives,
  // there is one entry in the history, and the order isn't finished a second time.
  expect(world.orders.at(-1)).toBe(ordered);
  expect(ordered).toMatchObject({ refuel: { odometerImage: 'km.jpg' }, payments: [{ amount: 1001 }] });
  expect(world.history.filter((entry) => entry.order === orderId)).toHaveLength(1);
  expect(ordered.steps.map(({ StatusId }) => StatusId)).toEqual([orderSteps.received, orderSteps.done]);
  // Now that it is sold, a further scan must not offer it again.
  expect(await scanned()).toBeNull();
});

test('what a garage has on a job card stays its work, though the car is refuelled meanwhile', async () => {
  const [garage, technician] = [2087, '01711000003'];
  const vehicle = { id: 103, model: 'Premio' };
  // It has the same service number as a refuelling, so only its job card sets it apart as work of
  // the garage.
  const order = addOrder('01819220045', { ServiceId: 196, addedBy: technician, garage, vehicle }, world);
  await writeCard(call, world, order.RequestId, [{ serviceId: 302, customerPrice: 1500, price: 1500 }]);
  // Names no order, so the sale could be taken for the open order of car 103. The untouched
  // garage, payments and steps below show that it wasn't.
  const sale = { vehicleId: 103, paymentType: paymentTypes.cash, fuelFillingProof: 'premio.jpg' };
  expect(await sell(sale)).toBe(true);
  expect(order).toMatchObject({ garage, payments: [], steps: [{ StatusId: orderSteps.received }] });
});

test('the stations that an owner chose hold until he has refuelled by a later order', async () => {
  world.credits[owner] = { balance: 0, userCredit: 5000 };
  // Numbers the pictures by the sales so far, since a picture that was used for one sale is
  // refused for another.
  const byBalance = (change: object) => sell({ fuelFillingProof: `${world.fuelSales.length}.jpg`, ...change });
  // This order allows station 14 alone, which isn't the attendant's. It holds back payment from
  // the balance, while cash is still taken and doesn't lift the restriction.
  const elsewhere = await order(531, '14');
  expect(await byBalance({})).toBe(false);
  expect(await byBalance({ paymentType: paymentTypes.cash })).toBe(true);
  expect(await byBalance({})).toBe(false);
  // A later order for any station replaces that choice once it has been refuelled, so the sale
  // without an order passes afterwards, although the first order was never used.
  const { RequestId: orderId } = await order(701);
  expect(await byBalance({ orderId })).toBe(true);
  expect(await byBalance({})).toBe(true);
  expect(elsewhere.refuel).toBeUndefined();
});

// Each row gives the switch, the amount ordered, the attendant's sale and the cashback. At 2
// percent, 1001 sold gives 20.02, cut to 20, and 2001 ordered gives 40.02, cut to 40. A row
// without a sale goes by the driver's proof and the owner's consent.
test.each([
  ['of what the attendant sold', true, 2001, { price: '1001' }, 20],
  ['of what the owner ordered, where he looks at the picture', true, 2001, undefined, 40],
  ['of nothing, where he named no amount', true, 0, { price: '1001' }, 0],
  ['of nothing, where that is switched off', false, 2001, { price: '1001' }, 0],
])('the cashback of an ordered refuelling is a share %s', async (_which, isOn, ordered, sold, cashback) => {
  const setting = world.appInfo.StaticConfigurations.find(
    ({ ConfigurationName }) => ConfigurationName === 'CashbackForDigitalRefuel',
  )!;
  // Has to be set before the order is placed, as the order keeps the percentage of that moment.
  setting.ConfigurationValue = String(isOn);
  // The balance starts at 0 and the credit pays for the fuel, so whatever is on the balance at the
  // end is cashback.
  world.credits[owner] = { balance: 0, userCredit: 5000 };
  const { RequestId: orderId } = await order(ordered);
  if (sold) expect(await sell({ orderId, fuelFillingProof: `${orderId}.jpg`, ...sold })).toBe(true);
  else {
    const proof = { orderId, fuelFillingProof: `${orderId}.jpg`, fuelStationId: 7, OdometerImage: null };
    await call('CHANGE_ORDER_STATUS', proof, driver);
    await call('VERIFY_VEZIZIDID_TRANSACTION', { serviceRequestId: orderId, verifiedByOwner: true }, owner);
  }
  expect(walletOf(owner, world).balance).toBe(cashback);
});

test('what is still to be refuelled waits for the next driver of the car, and ends with the car', async () => {
  const { RequestId } = await order(501);
  const status = async () =>
    (await call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId: RequestId }, owner)).orderStatus;
  // Losing the driver leaves the order open, and reminding him is answered with a note to assign
  // one. Only deleting the car cancels it. Neither is put back, so a test added below would have
  // to do without them.
  await call('DELETE_DRIVER', { driverId: 21 }, owner);
  expect(await call('SEND_FCM_NOTIFICATION_TO_DRIVER', { orderId: RequestId }, owner)).toMatchObject({
    Note: 'This vehicle has no driver now. Please assign one first.',
  });
  expect(await status()).toBe('Received');
  await call('DELETE_VEHICLE', { vehicleId: 101 }, owner);
  expect(await status()).toBe('Cancelled');
});
