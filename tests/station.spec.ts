import type { Page } from '@playwright/test';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { take } from '../backend/areas/orders/steps';
import { newOrder } from '../backend/sample/orders';
import {
  anotherPhone,
  breakCall,
  choose,
  expect,
  hideAfter,
  leaveAndReturn,
  pictureSize,
  press,
  pressBack,
  sentTo,
  startOn,
  test,
} from './app';
import { cameraSees } from './codeFilm';
import { photographMeter } from './refuelling';

test.use({ user: '01711000005', ...cameraSees('{"Id":101}') });

const owner = '01711000001';
/** Sells for cash, and neither hears nor finds what came of it. */
async function sellUnheard(page: Page) {
  await choose(page, 'Payment type', 'Cash');
  await press(page, 'Next');
  await photographMeter(page, 'Meter image');
  await breakCall(page, 'COMPLETE_REFUELING_ORDER', 'lost', 1);
  await hideAfter(page, '**/CompleteRefuleingOrder', '**/getsalesreport');
  await press(page, 'Submit');
  await expect(page.getByText('We don’t know yet')).toBeVisible();
}

test('the code of a vehicle tells whose it is and what he can pay; the sale lowers his balance once', async ({
  page,
  backend,
}) => {
  backend.world.orders = backend.world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  await startOn(page, { name: 'VezizIdidScanner' });
  await expect(page.getByText('রাকিব হাসান')).toBeVisible();
  expect(await sentTo(page, 'GET_QR_SCAN_RESULT')).toEqual([expect.objectContaining({ VehicleId: 101 })]);
  await pressBack(page);
  await expect.poll(async () => (await sentTo(page, 'GET_QR_SCAN_RESULT')).length).toBe(2);
  await expect(page.getByText('BDT 1,200')).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByRole('heading', { name: 'রাকিব হাসান (Balance BDT 1200)' })).toBeVisible();
  await photographMeter(page, 'Meter image');
  await choose(page, /Fuel type/, 'Octane');
  for (const [amount, warning] of [
    ['530', 'can’t be divided by 5'],
    ['1201', 'Balance not available'],
  ] as const) {
    await page.getByLabel('BDT').fill(amount);
    await expect(page.getByRole('alert').filter({ hasText: warning })).toBeVisible();
  }
  await page.getByLabel('BDT').fill('53x3');
  await expect(page.getByText('Amount: 4.26 Litre')).toBeVisible();
  await breakCall(page, 'COMPLETE_REFUELING_ORDER', 'lost', 1);
  await page.getByRole('button', { name: 'Submit' }).dblclick();
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  expect(await sentTo(page, 'COMPLETE_REFUELING_ORDER')).toMatchObject([
    { orderId: 0, vehicleId: 101, price: '533', fuelType: 'octane', paymentType: 2 },
  ]);
  expect(await sentTo(page, 'GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE')).toEqual([]);
  expect(backend.world.credits[owner]?.userCredit).toBe(667);
  // The whole meter proves the sale.
  expect(await pictureSize(page, `/files/${backend.world.files[0]}`)).toEqual([900, 646]);

  await startOn(page, { name: 'VezizIdidSalesReport' });
  await page.getByRole('button', { name: 'রাকিব হাসান ৳520 (Balance) OCTANE' }).click();
  await expect(page.getByText('Torvana Commission: ৳13')).toBeVisible();
});

test('what the owner has ordered is fixed, and who has little balance pays cash', async ({ page, backend }) => {
  backend.world.credits[owner] = { balance: 0, userCredit: 99 };
  await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
  await expect(page.getByText('BDT 99')).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByRole('heading', { name: 'রাকিব হাসান (Cash)' })).toBeVisible();
  await expect(page.getByLabel('BDT')).toHaveValue('2001');
  await expect(page.getByLabel('BDT')).not.toBeEditable();
  expect(await sentTo(page, 'GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE')).toMatchObject([{ Price: '2001', FuelType: 'octane' }]);
  await photographMeter(page, 'Meter image');
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  await startOn(page, { name: 'RefuelForm', params: { id: 999 } });
  await expect(page.getByText('Vehicle not found')).toBeVisible();
});

test('an order that comes while the attendant sells takes the place of nothing unless he says so', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  world.orders = world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  const order = (id: number, fee: number) => {
    const ordered = { ServiceId: serviceIds.refuel, fee, vehicle: { id: 101, model: null } };
    world.orders.push(newOrder(id, owner, { ...ordered, fuel: { city: '', area: 0, stations: '0', type: 'octane' } }));
    return world.orders.at(-1)!;
  };
  const openForm = async () => {
    await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
    await press(page, 'Next');
    await photographMeter(page, 'Meter image');
  };
  const news = page.getByRole('alertdialog');
  const sold = page.getByText('Your order was submitted successfully!');

  await openForm();
  const first = order(9001, 531);
  await leaveAndReturn(page);
  await expect(news).toContainText('New order: OCTANE, ৳531');
  await press(page, 'The new order');
  await expect(page.getByLabel('BDT')).toHaveValue('531');
  const second = order(9002, 1001);
  await leaveAndReturn(page);
  await expect(news).toContainText('In your form: OCTANE, ৳531');
  await press(page, 'What is in my form');
  await press(page, 'Submit');
  await expect(sold).toBeVisible();
  expect(first).toMatchObject({ fee: 531, refuel: { isVerified: false } });
  expect(second.refuel).toBeUndefined();

  take(orderSteps.cancelled, second);
  await openForm();
  await choose(page, /Fuel type/, 'Diesel');
  await page.getByLabel('BDT').fill('301');
  const third = order(9003, 701);
  await press(page, 'Submit');
  await press(page, 'What is in my form');
  await press(page, 'Submit');
  await expect(sold).toBeVisible();
  expect(third).toMatchObject({ fee: 301, fuel: { type: 'diesel' }, refuel: { isVerified: false } });
});

test('of a car that takes two fuels the attendant sells the order that it came for', async ({ page, backend }) => {
  const { world } = backend;
  world.orders = world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  const [gas, octane] = (['lpg', 'octane'] as const).map((type, index) => {
    const ordered = { ServiceId: serviceIds.refuel, fee: 501 + index, vehicle: { id: 101, model: null } };
    return newOrder(9001 + index, owner, { ...ordered, fuel: { city: '', area: 0, stations: '0', type } });
  });
  world.orders.push(gas!, octane!);
  await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
  await press(page, 'Next');
  await photographMeter(page, 'Meter image');
  await expect(page.getByLabel('BDT')).toHaveValue('502');
  await choose(page, 'Order', 'LPG, ৳501');
  await expect(page.getByLabel('BDT')).toHaveValue('501');
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  expect(gas).toMatchObject({ fee: 501, fuel: { type: 'lpg' }, refuel: { isVerified: false } });
  expect(octane!.refuel).toBeUndefined();
});

test('what staff have ordered as any other service is refuelled with what the car takes, and is no garage’s sale', async ({
  page,
  backend,
}) => {
  const ordered = newOrder(9001, '01552408817', {
    ...{ ServiceId: serviceIds.refuel, garage: 2087, addedBy: '01711000005' },
    ...{ fee: 3000, vehicle: { id: 105, model: 'Hiace' } },
  });
  backend.world.orders.push(ordered);
  await startOn(page, { name: 'RefuelForm', params: { id: 105 } });
  await press(page, 'Next');
  await photographMeter(page, 'Meter image');
  await choose(page, /Fuel type/, 'Diesel');
  await page.getByLabel('BDT').fill('2999');
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  expect(ordered).toMatchObject({ garage: null, fee: 2999, fuel: { type: 'diesel' }, refuel: { isVerified: false } });
});

test.describe('in Bengali', () => {
  test.use({ language: 'bn' });

  test('a fuel is chosen by its Bengali name, and stands there as on the pump', async ({ page, backend }) => {
    backend.world.orders = backend.world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
    await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
    await press(page, 'পরবর্তী');
    await choose(page, /ফুয়েল টাইপ/, 'অকটেন');
    await expect(page.getByText('OCTANE')).toBeVisible();
  });
});

test('a sale that the balance no longer covers becomes one for cash only by hand', async ({ page, backend }) => {
  const { world } = backend;
  world.orders = world.orders.filter(({ refuel, fuel }) => refuel || !fuel);
  await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
  await press(page, 'Next');
  await photographMeter(page, 'Meter image');
  await choose(page, /Fuel type/, 'Octane');
  await page.getByLabel('BDT').fill('1151');
  world.credits['01711000001'] = { balance: 50, userCredit: 60 };
  const { length } = world.fuelSales;
  await press(page, 'Submit');
  await expect(page.getByText('Balance not available')).toBeVisible();
  await press(page, 'Submit');
  expect(world.fuelSales).toHaveLength(length);
});

test('a station that the owner has left out sells for cash only, and leaves his order alone', async ({
  page,
  backend,
}) => {
  const { orders, fuelSales } = backend.world;
  const ordered = orders.find(({ RequestId }) => RequestId === 5015)!;
  ordered.fuel = { ...ordered.fuel!, stations: '14' };
  await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
  await press(page, 'Next');
  await expect(page.getByRole('heading', { name: 'রাকিব হাসান (Cash)' })).toBeVisible();
  await photographMeter(page, 'Meter image');
  await choose(page, /Fuel type/, 'Octane');
  await page.getByLabel('BDT').fill('531');
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  expect(fuelSales.at(-1)).toMatchObject({ CustomerPrice: 531, PaymentType: 1 });
  expect(ordered.refuel).toBeUndefined();
});

test('an order that the driver has proved at another station meanwhile is not sold a second time', async ({
  page,
  backend,
}) => {
  await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
  await choose(page, 'Payment type', 'Cash');
  await press(page, 'Next');
  await photographMeter(page, 'Meter image');
  backend.world.orders.find(({ RequestId }) => RequestId === 5015)!.refuel = {
    meterImage: 'http://localhost/meter.jpg',
    odometerImage: null,
    isVerified: false,
  };
  // What has been ordered since doesn't take its place.
  const vehicle = { id: 101, model: null };
  backend.world.orders.push(newOrder(9001, owner, { ServiceId: serviceIds.refuel, fee: 701, vehicle }));
  await press(page, 'Submit');
  await expect(page.getByText('the driver has already sent the meter pictures')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Submit' })).toBeHidden();
});

test('as long as nobody knows whether a sale was recorded it is only looked for, also by who signs in anew', async ({
  page,
  backend,
}) => {
  const form = { name: 'RefuelForm', params: { id: 101 } } as const;
  await startOn(page, form);
  await sellUnheard(page);
  const sales = backend.world.fuelSales.length;
  await page.unrouteAll();
  await breakCall(page, '*', 'signed-out');
  await page.getByRole('status').getByRole('button').click();
  await expect(page).toHaveURL(/SignInStepOne_Screen/);
  await breakCall(page, '*');
  await page.getByRole('textbox', { name: 'Enter your Phone' }).fill('01711000005');
  await press(page, 'Send Code');
  await expect.poll(() => backend.world.codes['01711000005']).toBeTruthy();
  await page.getByLabel('Code', { exact: true }).fill(backend.world.codes['01711000005']!.code);
  await press(page, 'Verify Code');
  await expect(page).toHaveURL(/RefuelForm/);
  await startOn(page, form);
  await press(page, 'Check again');
  await expect(page.getByRole('alertdialog')).toContainText('রাকিব হাসান, ৳2,001, OCTANE');
  await press(page, 'No, that’s all');
  await expect(page).toHaveURL(/Home_Screen/);
  expect(backend.world.fuelSales).toHaveLength(sales);
});

test('whoever has sold an order and then wants it paid otherwise reads that it was recorded, not that it was somebody else', async ({
  page,
}) => {
  await startOn(page, { name: 'RefuelForm', params: { id: 101 } });
  await sellUnheard(page);
  await page.unrouteAll();
  await pressBack(page);
  await choose(page, 'Payment type', 'Balance');
  await page.getByRole('status').getByRole('button', { name: 'Check again' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('রাকিব হাসান, ৳2,001, OCTANE');
  await press(page, 'Yes, I do');
  await expect(page.getByText('To sell something else, scan the vehicle again')).toBeVisible();
});

test('two trucks of a company that take the same are two sales, though an answer is lost', async ({
  page,
  backend,
}) => {
  const { credits, fuelSales } = backend.world;
  credits['01552408817'] = { balance: 0, userCredit: 10_000 };
  const before = fuelSales.length;
  const colleague = await anotherPhone(page, '01711000005', backend);
  const trucks: [Page, number][] = [
    [page, 105],
    [colleague, 106],
  ];
  for (const [phone, id] of trucks) {
    await startOn(phone, { name: 'RefuelForm', params: { id } });
    await press(phone, 'Next');
    await photographMeter(phone, 'Meter image');
    await choose(phone, /Fuel type/, 'Diesel');
    await phone.getByLabel('BDT').fill('2001');
  }
  await page.route('**/CompleteRefuleingOrder', (route) => route.abort(), { times: 1 });
  await press(colleague, 'Submit');
  await expect(colleague.getByText('submitted successfully')).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Network error')).toBeVisible();
  expect(fuelSales).toHaveLength(before + 1);
  await press(page, 'Submit');
  await expect(page.getByText('submitted successfully')).toBeVisible();
  expect(credits['01552408817'].userCredit).toBe(10_000 - 2 * 2001);
});

test('an attendant who is asked to refuel a car reads what it costs him to become its driver', async ({
  page,
  backend,
}) => {
  backend.world.drivers.find(({ Id }) => Id === 21)!.Phone = '01711000005';
  await startOn(page, { name: 'OrderStatus', params: { reqId: 5015 } });
  await expect(page.getByText('To return to your present role later, you have to be approved again')).toBeVisible();
});

test('an attendant without a station reads so in place of what he would sell', async ({ page, backend }) => {
  Object.assign(backend.world.users['01711000005']!, { FuelStationId: null, FillingStationCode: null });
  for (const name of ['RefuelForm', 'VezizIdidSalesReport'] as const) {
    await startOn(page, { name, params: { id: 101 } });
    await expect(page.getByText('You have no fuel station yet')).toBeVisible();
  }
});

test('the report adds up for each filter, and an overtaken answer is dropped', async ({ page, backend }) => {
  const sales = backend.world.fuelSales;
  sales.forEach((sale) => (sale.RequestedDateTime = new Date().toISOString()));
  const total = (rows: typeof sales) => `৳${rows.reduce((sum, { Earning }) => sum + Earning, 0)}`;
  await startOn(page, { name: 'VezizIdidSalesReport' });
  await expect(page.getByText('* Since Today')).toBeVisible();
  await expect(page.getByText(total(sales), { exact: true })).toBeVisible();

  await breakCall(page, 'GET_FLEXI_FUEL_SALES_REPORTS', 'slow', 1);
  const pick = (name: string) => page.getByRole('radio', { name, exact: true }).click();
  await pick('Cash');
  await pick('Balance');
  const byBalance = total(sales.filter(({ PaymentType }) => PaymentType === 2));
  await expect(page.getByText(byBalance, { exact: true })).toBeVisible();
  await page.waitForTimeout(3500);
  await expect(page.getByText(byBalance, { exact: true })).toBeVisible();
  await pick('All');
  await expect(page.getByText(total(sales), { exact: true })).toBeVisible();

  const reports = async () => (await sentTo(page, 'GET_FLEXI_FUEL_SALES_REPORTS')).length;
  await expect.poll(reports).toBe(4);
  await pick('Personal vehicle');
  await expect(page.getByText('First enter the owner’s phone number or choose a company')).toBeVisible();
  expect(await reports()).toBe(4);
  await page.getByLabel('Owner Phone Number').fill('01999999999');
  await press(page, 'Search');
  await expect(page.getByText('Invalid phone number', { exact: true })).toBeVisible();
  await page.getByLabel('Owner Phone Number').fill(owner);
  await press(page, 'Search');
  await expect(page.getByText(`Showing result for ${owner}`)).toBeVisible();
  await expect(page.getByText(total(sales.filter((sale) => sale.owner === owner)), { exact: true })).toBeVisible();

  await pick('Personal vehicle');
  await expect(page.getByLabel('Owner Phone Number')).toHaveValue('');

  await pick('Company vehicle');
  // Whoever chooses all companies reads nothing of personal sales.
  await choose(page, 'Select Company', 'All company');
  await expect(page.getByText(total(sales.filter(({ companyId }) => companyId)), { exact: true })).toBeVisible();
  await choose(page, 'Select Company', sales.find(({ companyId }) => companyId)!.CompanyName!);
  await expect(page.getByText(total(sales.filter(({ companyId }) => companyId)), { exact: true })).toBeVisible();
});
