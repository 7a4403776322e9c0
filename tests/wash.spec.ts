import type { Page } from '@playwright/test';
import { type Backend, breakCall, expect, next, press, pressDay, pressBack, sentTo, startOn, test, TRIES } from './app';

test.use({
  user: '01711000001',
  geolocation: { latitude: 23.7808, longitude: 90.4127 },
  permissions: ['geolocation'],
});

const time = (page: Page, hour: string) => page.getByRole('radio', { name: new RegExp(`^${hour}:00`) });

/** The wizard where the garage is chosen, which is open every day. */
async function openGarages(page: Page, { world }: Backend) {
  world.garages.forEach((garage) => (garage.OffDaysList = []));
  await startOn(page, { name: 'CarWash' });
  await expect(page.getByText('One free car wash for every 5!')).toBeVisible();
  await next(page);
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
}

/** Some day on which no time is over yet. */
async function chooseDay(page: Page) {
  await page.getByRole('button', { name: /^Washing Date/ }).click();
  await press(page, 'Next month');
  await pressDay(page, 15);
}

test('of two who want the same time one gets it; the other chooses anew, and his order keeps its time', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  await openGarages(page, backend);
  await page.getByRole('radio', { name: 'My address' }).click();
  await next(page);
  await page.getByRole('radio', { name: 'Evening' }).click();
  await pressBack(page);
  await page.getByRole('radio', { name: 'Garage', exact: true }).click();
  await page.getByRole('radio', { name: 'গুলশান কার ক্লিনিক' }).click();
  await next(page);
  await chooseDay(page);
  await time(page, '10').click();
  await page.getByRole('radio', { name: 'Plant 2' }).click();
  await expect(time(page, '10')).not.toBeChecked();
  await next(page);
  await expect(page.getByText('Please fill in: Time')).toBeVisible();
  await time(page, '10').click();
  await next(page);

  const [sent] = await sentTo(page, 'GET_CAR_WASH_SLOTS');
  const day = `${String((await sentTo(page, 'GET_CAR_WASH_SLOTS')).at(-1)!.BookingDate).slice(0, 10)}`;
  expect(sent!.BookingDate).toMatch(/T[\d:]{8}\+06:00$/);
  const other = { phone: '+8801711000002', name: 'Nadia', vehicle: null, bookedAt: new Date().toISOString(), order: 1 };
  world.washes.push({ ...other, plant: 22402, day, slot: 10 });
  const orders = world.orders.length;
  await press(page, 'Submit');
  await expect(page.getByText('Somebody else has just taken this time')).toBeVisible();
  await expect(time(page, '10')).toBeDisabled();
  await expect(page.getByText('Nadia')).toBeHidden();
  expect(world.orders).toHaveLength(orders);

  await time(page, '11').click();
  await next(page);
  await breakCall(page, 'PLACE_ORDER', 'refused', 1);
  await press(page, 'Submit');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeEnabled();
  await pressBack(page);
  await expect(time(page, '11')).toBeChecked();
  await next(page);
  await breakCall(page, 'VERIFY_COUPON_CODE', 'offline', TRIES);
  await page.getByRole('textbox').fill('TORVANA১০');
  await press(page, 'Check the coupon');
  await press(page, 'No price. Try again');
  await expect(page.getByText('৳ 540').first()).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  const order = world.orders.at(-1)!;
  expect(world.washes).toMatchObject([{ order: 1 }, { plant: 22402, slot: 11, order: order.RequestId }]);
  const placed = (await sentTo(page, 'PLACE_ORDER')).at(-1);
  expect(placed).not.toHaveProperty('deliveryTimeSlot');
  expect(placed).toMatchObject({
    phone: '1711000001',
    category: 1,
    service: 2,
    provider: 2240,
    deliveryLocationType: 1,
    deliveryLocation: null,
    requestedDateTime: `${day}T12:00:00+06:00`,
    isFreeOrder: false,
    preSetteledCustomerPrice: 600,
    coupon: 'TORVANA10',
    customerphone: null,
  });
  await press(page, 'Payment Options');
  await expect(page).toHaveURL(/Payment_Selector/);

  // He can look up when to come.
  await pressBack(page);
  await page.getByRole('button', { name: `#${order.RequestId}` }).click();
  await expect(page.getByText('Desired Service Time: 11:00 AM - 11:30 AM')).toBeVisible();
});

test('a garage that is open at midnight takes a car then', async ({ page, backend }) => {
  const { world } = backend;
  world.garages.forEach((garage) => Object.assign(garage, { OpenHour: '18:00', ClosingHour: '02:00' }));
  await openGarages(page, backend);
  await page.getByRole('radio', { name: 'গুলশান কার ক্লিনিক' }).click();
  await next(page);
  await chooseDay(page);
  await time(page, '12').click();
  await next(page);
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  expect(world.washes).toMatchObject([{ slot: 0, order: world.orders.at(-1)!.RequestId }]);
});

test('once the last time of today is over, the choice begins with tomorrow', async ({ page, backend }) => {
  backend.world.garages.forEach((garage) => Object.assign(garage, { OpenHour: '00:00', ClosingHour: '00:30' }));
  await openGarages(page, backend);
  await page.getByRole('radio', { name: 'গুলশান কার ক্লিনিক' }).click();
  await next(page);
  await expect(page.getByRole('button', { name: 'Washing Date: Tomorrow' })).toBeVisible();
  await expect(time(page, '12')).toBeEnabled();
});

test.describe('ordered by a technician', () => {
  test.use({ user: '01711000003' });

  test('is paid by its customer, not by him', async ({ page, backend }) => {
    backend.world.garages.forEach((garage) => (garage.OffDaysList = []));
    await startOn(page, { name: 'CarWash' });
    await next(page);
    const phone = page.getByRole('textbox', { name: 'Owner’s mobile number' });
    await phone.fill('01819220045');
    await phone.press('Enter');
    await page.getByRole('radio', { name: 'Toyota Premio' }).click();
    await next(page);
    await page.getByRole('radio', { name: 'গুলশান কার ক্লিনিক' }).click();
    await next(page);
    await chooseDay(page);
    await time(page, '11').click();
    await next(page);
    await press(page, 'Submit');
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Payment Options' })).toBeHidden();
    expect(backend.world.orders.at(-1)).toMatchObject({ customer: '01819220045' });
  });
});

test.describe('in Bengali', () => {
  test.use({ language: 'bn' });

  test('a free wash at home costs only the way', async ({ page, backend }) => {
    const { orders } = backend.world;
    const washed = orders.find(({ ServiceId, customer }) => ServiceId === 2 && customer === '01711000001')!;
    orders.unshift(...[1, 2, 3, 4].map((RequestId) => ({ ...washed, RequestId })));
    await startOn(page, { name: 'CarWash' });
    await press(page, 'পরবর্তী');
    await page.getByRole('radio', { name: 'Toyota Allion' }).click();
    await press(page, 'পরবর্তী');
    await expect(page.getByText('৫ টি নিলে একটি ফ্রি! [৫ টা হয়েছে]')).toBeVisible();
    await page.getByRole('radio', { name: 'আমার ঠিকানা' }).click();
    await expect(page.getByText('৳ 150')).toBeVisible();
    await expect(page.getByText(/ধানমন্ডি/).first()).toBeVisible();
    await press(page, 'পরবর্তী');
    await page.getByRole('radio', { name: 'বিকাল' }).click();
    await press(page, 'পরবর্তী');
    await press(page, 'সাবমিট করুন');
    await expect(page.getByText('আপনার অর্ডারটি সফলভাবে সাবমিট হয়েছে!')).toBeVisible();
    expect(backend.world.orders.at(-1)).toMatchObject({ fee: 150, slot: 3, place: { type: 2 } });
    expect(backend.world.washes).toEqual([]);
  });
});

test.describe('for somebody without a saved address', () => {
  test.use({ user: '01711000008' });

  test('nobody is sent to wash a car at home without knowing where that is', async ({ page, backend }) => {
    await startOn(page, { name: 'CarWash' });
    await next(page);
    await page.getByRole('radio', { name: 'Car' }).click();
    await next(page);
    await page.getByRole('radio', { name: 'My address' }).click();
    await next(page);
    await expect(page.getByText('Please fill in: Address')).toBeVisible();
    await page.getByRole('textbox', { name: 'Address' }).fill('House 9, Road 4, Uttara');
    await next(page);
    await page.getByRole('radio', { name: 'Evening' }).click();
    await next(page);
    await press(page, 'Submit');
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
    expect(backend.world.orders.at(-1)!.place).toMatchObject({ type: 2, address: 'House 9, Road 4, Uttara' });
  });
});

test.describe('The staff of a garage', () => {
  test.use({ user: '01711000003' });

  test('see when cars come, plant by plant', async ({ page, backend }) => {
    const { world } = backend;
    world.garages.forEach((garage) => (garage.OffDaysList = []));
    const day = new Date(Date.now() + 6 * 60 * 60 * 1000).toISOString().slice(0, 10);
    const booking = { day, phone: '+8801711000001', name: 'Rakib', vehicle: 101, bookedAt: '', order: 5001 };
    world.washes.push({ ...booking, plant: 20872, slot: 15 }, { ...booking, plant: 20872, slot: 9 });
    await startOn(page, { name: 'WashListSP' });
    await expect(page.getByText('No booking for this date')).toBeVisible();
    await page.getByRole('radio', { name: 'Plant 2' }).click();
    await expect(page.getByRole('radio', { name: /:00/ })).toHaveText(['09:00 AM - 09:30 AM', '03:00 PM - 03:30 PM']);
    await expect(page.getByText('Rakib')).toBeHidden();
  });
});
