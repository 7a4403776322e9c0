import { serviceIds } from '#/records/services';
import { callsTo } from '../backend/caller';
import { anotherPhone, breakCall, choose, expect, holdUp, next, press, pressBack, sentTo, startOn, test } from './app';
import { cameraSees } from './codeFilm';
import { chooseFuel, orderFuel, photographMeter, pick, prove } from './refuelling';

const owner = '01711000001';
const driver = '01711000002';
const attendant = '01711000005';
test.use({ user: owner, ...cameraSees('{"Id":101}') });

test('an owner orders fuel for chosen stations, in an amount that nobody else buys', async ({ page, backend }) => {
  await orderFuel(page, '53০');
  await expect(page.getByRole('alert').filter({ hasText: 'cannot be divided by 5' }).first()).toBeVisible();
  await page.getByLabel('Amount in BDT').fill('-53x1');
  await pressBack(page);
  await page.getByRole('switch', { name: 'Any Fuel Station' }).click();
  await next(page);
  await expect(page.getByText('Please fill in: Select Area')).toBeVisible();
  await choose(page, /Select Area/, 'তেজগাঁও');
  await page.getByRole('checkbox', { name: 'সাতরাস্তা সিএনজি' }).click();
  await page.getByRole('checkbox', { name: 'সিটি ফিলিং স্টেশন' }).click();
  await next(page);
  await next(page);
  await expect(page.getByText('তেজগাঁও, Dhaka')).toBeVisible();
  await press(page, 'Change: Fuel Type');
  await pick(page, 'Diesel');
  for (let step = 2; step <= 5; step++) await next(page);

  await breakCall(page, 'SAVE_DATA_FROM_JSON_UI', 'lost', 1);
  const before = backend.world.orders.length;
  await page.getByRole('button', { name: 'Submit' }).dblclick();
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  expect(backend.world.orders).toHaveLength(before + 1);
  expect((await sentTo(page, 'SAVE_DATA_FROM_JSON_UI')).map(({ userResponse }) => userResponse)).toEqual([
    { rdFuelType: 'diesel', rdVehicle: 101, city: 'Dhaka', area: 'তেজগাঁও', station: '14, 12', totalAmount: '531' },
  ]);

  await orderFuel(page, '0');
  await expect(page.getByText('তেজগাঁও, Dhaka')).toBeVisible();
  await pressBack(page);
  await pressBack(page);
  await page.getByRole('switch', { name: 'Any Fuel Station' }).click();
  await next(page);
  await next(page);
  await expect(page.getByText('Dhaka', { exact: true })).toBeVisible();
});

test('that any station will do is remembered in whatever language the next order is written', async ({ page }) => {
  const memo = { city: null, area: null, station: JSON.stringify([{ value: 0, label: 'যেকোন স্টেশন' }]) };
  await page.addInitScript((memo) => localStorage.setItem('f_fuel_addr', memo), JSON.stringify(memo));
  await orderFuel(page, '0');
  await expect(page.getByText('Any Fuel Station')).toBeVisible();
});

test('a station that was remembered and has closed since is no longer chosen', async ({ page, backend }) => {
  const area = backend.world.stations[0]!.Area;
  backend.world.stations = backend.world.stations.filter(({ Id }) => Id !== 14);
  const station = JSON.stringify([{ value: 14, label: 'সাতরাস্তা সিএনজি' }]);
  const memo = { city: null, area: { value: area, label: area }, station };
  await page.addInitScript((memo) => localStorage.setItem('f_fuel_addr', memo), JSON.stringify(memo));
  await chooseFuel(page);
  await expect(page.getByRole('checkbox', { name: 'সিটি ফিলিং স্টেশন' })).toBeVisible();
  await next(page);
  await expect(page.getByText('Please fill in: Select Fuel Station')).toBeVisible();
});

test('whoever has no driver is led to where he gets one', async ({ page, backend }) => {
  backend.world.vehicles.forEach((vehicle) => (vehicle.DriverId = null));
  await startOn(page, { name: 'VerifiedFuel', params: { id: serviceIds.refuel } });
  await press(page, 'Proceed');
  await pick(page, 'CNG');
  await next(page);
  await press(page, 'Assign driver');
  await expect(page).toHaveURL(/AssignDriver/);
  backend.world.vehicles[0]!.DriverId = 21;
  backend.world.drivers[0]!.ImageUrl = `${backend.url}/store/images/icons/jeep.png`;
  await pressBack(page);
  await expect(page.getByRole('radio', { name: 'Toyota Allion' })).toContainText('+8801711000002');
});

test('the demonstration shows an order’s code, and a receipt in its place', async ({ page }) => {
  await startOn(page, { name: 'VezizIdidPayment', params: { order: { orderId: 5015, amountTaka: 531 } } });
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible();
  await expect(page.getByText('531', { exact: true })).toBeVisible();
  await press(page, 'Make alternative payments');
  await expect(page.getByText('Payment Successful')).toBeVisible();
  await expect(page.getByText('Filling Station Name')).toBeVisible();
});

test('a driver proves what he refuelled, once, and reads that the owner has looked at it', async ({
  page,
  backend,
}) => {
  await orderFuel(page, '531');
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  const hisPhone = await anotherPhone(page, driver, backend);
  await breakCall(page, 'CHANGE_ORDER_STATUS', 'lost', 1);
  const id = await prove(hisPhone, backend);
  await expect(hisPhone.getByText('Meter image uploaded successfully')).toBeVisible();
  expect(await sentTo(page, 'CHANGE_ORDER_STATUS')).toMatchObject([{ orderId: id, OdometerImage: null }]);

  await startOn(page, { name: 'TransactionDetails', params: { id } });
  await expect(page.getByRole('img', { name: 'Meter Image' })).toBeVisible();
  backend.world.orders.at(-1)!.refuel!.isVerified = true;
  await startOn(hisPhone, { name: 'VerifiedFuelDriver', params: { id: serviceIds.refuel } });
  await press(hisPhone, `Next: ${id}`);
  await expect(hisPhone.getByText('Verified')).toBeVisible();
});

test('a driver’s open list has a new order at once, and his pictures are looked for without new ones', async ({
  page,
  backend,
}) => {
  const hisPhone = await anotherPhone(page, driver, backend);
  await startOn(hisPhone, { name: 'VerifiedFuelDriver', params: { id: serviceIds.refuel } });
  await expect(hisPhone.getByRole('button', { name: 'Next: 5015' })).toBeVisible();
  await orderFuel(page, '531');
  await press(page, 'Submit');

  await press(hisPhone, 'Next: 5019');
  await pick(hisPhone, 'সিটি ফিলিং স্টেশন');
  await photographMeter(hisPhone, 'Upload meter image');
  await breakCall(page, 'CHANGE_ORDER_STATUS', 'lost', 1);
  await breakCall(page, 'GET_ORDER_LIST_FOR_DRIVER_SCREEN', 'offline');
  await press(hisPhone, 'Submit');
  await expect(hisPhone.getByRole('status')).toContainText('whether your pictures have reached us');
  await pressBack(hisPhone);
  await breakCall(page, 'GET_ORDER_LIST_FOR_DRIVER_SCREEN');
  await hisPhone.getByRole('status').getByRole('button', { name: 'Check again' }).click();
  await expect(hisPhone.getByText('Meter image uploaded successfully')).toBeVisible();
});

test('an order whose answer never came is known again by whatever a station has sold for it, and by no other sale', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  world.orders = world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  const call = callsTo(backend);
  for (const [arrives, price, word] of [
    [true, '1501', 'Order submitted successfully'],
    [false, '501', 'This has not reached us'],
  ] as const) {
    const { length } = world.orders;
    await orderFuel(page, '0');
    await page.route('**/SaveDataFromJsonUi', (route) => void (arrives && route.fetch()), { times: 1 });
    const sent = page.waitForRequest('**/SaveDataFromJsonUi');
    await press(page, 'Submit');
    await sent;
    await expect.poll(() => world.orders.length).toBe(length + Number(arrives));
    const orderId = arrives ? world.orders.at(-1)!.RequestId : 0;
    const sale = {
      orderId,
      price,
      vehicleId: 101,
      fuelFillingProof: price,
      fuelType: 'octane',
      paymentType: 1,
    } as const;
    await call('COMPLETE_REFUELING_ORDER', sale, attendant);
    // The app was killed meanwhile.
    await orderFuel(page, '0');
    await page.getByRole('status').getByRole('button', { name: 'Check again' }).click();
    await expect(page.getByText(word)).toBeVisible();
  }
});

test('fuel is ordered once, though the first order arrives after it was sent again', async ({ page, backend }) => {
  const { length } = backend.world.orders;
  await orderFuel(page, '531');
  const arrive = await holdUp(page, '**/SaveDataFromJsonUi');
  await press(page, 'Submit');
  await expect(page.getByText('Network error')).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  await arrive();
  expect(backend.world.orders).toHaveLength(length + 1);
});

test('the owner orders, his driver refuels, and the station sells him what he orders next', async ({
  page,
  backend,
}) => {
  backend.world.orders = backend.world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  await orderFuel(page, '531');
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();

  const driversPhone = await anotherPhone(page, driver, backend);
  const id = await prove(driversPhone, backend);
  await expect(driversPhone.getByText('Meter image uploaded successfully')).toBeVisible();
  await startOn(page, { name: 'TransactionDetails', params: { id } });
  await expect(page.getByRole('img', { name: 'Meter Image' })).toBeVisible();

  await orderFuel(page, '612');
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  await press(page, 'Go to Home page');
  const stationsPhone = await anotherPhone(page, attendant, backend);
  await stationsPhone.goto('/');
  await press(stationsPhone, 'Digital Refuel');
  await next(stationsPhone);
  await expect(stationsPhone.getByLabel('BDT')).toHaveValue('612');
  await photographMeter(stationsPhone, 'Meter image');
  await press(stationsPhone, 'Submit');
  await expect(stationsPhone.getByText('Your order was submitted successfully!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'My Credit: ৳ 650' })).toBeVisible();

  await startOn(page, { name: 'Wallet' });
  await expect(page.getByText('৳ 588')).toBeVisible();
  await startOn(stationsPhone, { name: 'VezizIdidSalesReport' });
  await expect(stationsPhone.getByRole('button', { name: 'রাকিব হাসান ৳597 (Balance) OCTANE' })).toBeVisible();
  expect(backend.world.ledger).toEqual([{ phone: owner, requestId: id + 1, amount: 612, by: 'credit' }]);
});
