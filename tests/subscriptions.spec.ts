import { paperDay } from '#/i18n/dates';
import { serviceIds } from '#/records/services';
import { newOrder } from '../backend/sample/orders';
import {
  breakCall,
  choose,
  expect,
  holdUp,
  press,
  pressBack,
  priced,
  SENDS,
  sentTo,
  shownScreen,
  startOn,
  test,
  TRIES,
} from './app';

test.use({ user: '01711000001' });

test("a car's year is priced step by step, and saved once though the answer is lost", async ({ page, backend }) => {
  backend.world.addresses['01711000001'] = [];
  await startOn(page, { name: 'ServiceCalendar', params: { id: 191, vehicleId: 101, vehicleType: 1 } });
  await priced(page, '7,480');
  await expect(page.getByText('৳ 292/month EMI')).toBeVisible();
  await breakCall(page, 'GET_PARTS_PRICE', 'offline', TRIES);
  await choose(page, /^Amount/, '3 Liter');
  await press(page, 'No price. Try again');
  await priced(page, '5,610');
  await choose(page, /^Amount/, '4 Liter');
  await press(page, 'Next');
  await priced(page, '11,730');
  const air = page.getByRole('switch', { name: 'Air filter change (yearly 4 time)' });
  await air.click();
  await press(page, 'Next');
  await expect(page.getByText('Please fill in: Air filter change (yearly 4 time)')).toBeVisible();
  await air.click();
  await press(page, 'Next');
  await expect(page.getByText('Required', { exact: true })).toHaveCount(1);
  // What a price brings with it takes its place from the page.
  let answer = () => {};
  const isAsked = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/GetPartsPrice', (route) => isAsked.then(() => route.continue()), { times: 1 });
  await choose(page, 'Model: Select', 'Carbon - S0123');
  await page.getByRole('switch', { name: 'Spark Plug' }).click();
  const number = page.getByRole('button', { name: /^Number/ });
  await expect(number).toBeInViewport({ ratio: 1 });
  answer();
  await expect(page.getByText(/month EMI/)).toBeVisible();
  await expect(number).toBeInViewport({ ratio: 1 });
  await choose(page, 'Model: Carbon - S0123', 'Standard - 17801-21050');
  await choose(page, 'Model: Select', 'Nickel - K20HR');
  await priced(page, '16,490');
  await press(page, 'Next');
  await priced(page, '32,810');
  await choose(page, /^Polish/, 'None');
  await priced(page, '26,860');
  await press(page, 'Next');
  await priced(page, '32,470');
  await press(page, 'Next');
  await page.getByRole('switch', { name: 'Roadside Help - ৳ 2,000' }).click();
  await priced(page, '37,995');
  await press(page, 'Next');

  await press(page, 'Submit');
  await expect(page.getByText('Please fill in: Service Delivery option')).toBeVisible();
  await choose(page, /^Service Delivery option/, 'Home Service');
  await priced(page, '39,950');
  await expect(page.getByText('15% Discount offer (৳7,050)')).toBeVisible();
  await page.getByRole('radio', { name: /^Pay later/ }).click();
  await expect(page.getByText('৳2,300 a year for Home Service')).toBeVisible();
  await page.getByRole('radio', { name: /^Make payment now/ }).click();
  // Whoever comes to a home must know where it is.
  await press(page, 'Submit');
  await expect(page.getByRole('alert')).toContainText('Save your address first');
  await press(page, 'Add New');
  await press(page, 'Edit: Home');
  await press(page, 'Save');
  await expect(page.getByText('Address saved successfully')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('button', { name: 'Submit', exact: true })).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Add New' })).toBeHidden();
  await pressBack(page);
  await page.getByRole('switch', { name: /^Roadside Help/ }).click();
  await press(page, 'Next');
  await choose(page, /^Service Delivery option/, 'Torvana Garage');
  await priced(page, '36,295');

  const before = backend.world.orders.length;
  await breakCall(page, 'SAVE_SERVICE_CALENDER', 'refused', 1);
  await press(page, 'Submit');
  await expect(page.getByRole('button', { name: 'Submit', exact: true })).toBeEnabled();
  await breakCall(page, 'SAVE_SERVICE_CALENDER', 'lost', 1);
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  const [parent, ...children] = backend.world.orders.slice(before);
  expect(parent).toMatchObject({ ServiceId: 194, fee: 36_295 });
  expect(children).toHaveLength(4 + 2 + 12 + 2 + 2 + 1 + 1);
  expect((await sentTo(page, 'SAVE_SERVICE_CALENDER')).at(-1)).toMatchObject({
    serviceId: 194,
    vehicleId: 101,
    appType: 'android',
    serviceDeliveryType: 'garage',
    discountPercantage: 15,
    CashBackPercentage: null,
    CashBackAmount: null,
    totalPrice: 36_295,
    additionalServiceInformationForSparkPlug: {
      'Spark Plug_Model': 'Nickel K20HR',
      'Spark Plug_Amount': 4,
      'Spark Plug_Unit Type': 'Piece',
    },
    additionalServiceInformation: {
      'Engine Oil_Amount': 4,
      'Engine Oil_Manufacturer': 'Mobil',
      'Engine Oil_Model': 'Conventional Super 1000 20w-50',
      'Engine Oil_Unit Type': 'Liter',
      'Engine Flushing Oil_Amount': 0,
      'Engine Flushing Oil_Unit Type': 0,
      'Air Filter_Model': 'Standard 17801-21050',
      'Oil Filter_Model': 'Standard 90915-YZZE1',
    },
    userResponse: JSON.stringify([
      { serviceId: 82, selected: '4,4', price: 19_400 },
      { serviceId: 3, selected: 2, price: 5000 },
      { serviceId: 2, selected: 12, price: 7200 },
      { serviceId: 4, selected: 0, price: 0 },
      { serviceId: 39, selected: 2, price: 3000 },
      { serviceId: 185, selected: 2, price: 3600 },
      { serviceId: 61, selected: 0, price: 0 },
      { serviceId: 68, selected: 0, price: 0 },
      { serviceId: 171, selected: 1, price: 2000 },
      { serviceId: 119, selected: 1, price: 2500 },
      { serviceId: 183, selected: 0, price: 0 },
      { serviceId: 194, selected: 0, price: 0 },
    ]),
    DeliveryDate: 0,
    HasRepairWarranty: true,
    customerPhone: null,
  });
  await press(page, 'Go to payment page');
  await expect(page.getByRole('heading', { name: '৳36,295' })).toBeVisible();
});

test('whoever has a year done at home reads where that is, after an order that went to his office, too', async ({
  page,
  backend: { world },
}) => {
  const [home, office] = world.addresses['01711000001']!;
  Object.assign(home!, { IsDefault: false });
  Object.assign(office!, { IsDefault: true });
  await startOn(page, { name: 'ServiceCalendar', params: { id: 191, vehicleId: 101, vehicleType: 1 } });
  for (const price of ['7,480', '11,730', '28,050', '33,660', '37,485']) {
    await priced(page, price);
    await press(page, 'Next');
  }
  await choose(page, /^Service Delivery option/, 'Home Service');
  await expect(page.getByText(`Office: ${office!.FullAddress}`)).toBeVisible();
  await press(page, 'Change');
  await page.getByRole('radio', { name: 'Default address: Home' }).click();
  await expect(page.getByText('Saved as default address')).toBeVisible();
  await pressBack(page);
  await expect(page.getByText(`Home: ${home!.FullAddress}`)).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  expect(world.orders.at(-1)!.place.address).toBe(home!.FullAddress);
});

test.describe('in Bengali', () => {
  test.use({ language: 'bn' });
  test("a bike's year is paid service by service, each with its discount", async ({ page, backend }) => {
    await startOn(page, { name: 'ServiceCalendarBike', params: { id: 214, vehicleId: 102, vehicleType: 3 } });
    await priced(page, '5,940');
    for (const amount of ['5,940', '9,720', '9,720']) {
      await press(page, 'পরবর্তী');
      await priced(page, amount);
    }
    await press(page, 'পরবর্তী');
    await page.getByRole('radio', { name: 'প্রতিটি সার্ভিসের জন্য পরে পে করুন' }).click();
    await expect(page.getByText('10% ডিসকাউন্ট সুবিধা')).toBeVisible();
    await page.getByRole('button', { name: /^সার্ভিস ডেলিভারি অপশন/ }).click();
    await page.getByRole('radio', { name: 'তোরভানা পার্টনার গ্যারেজ' }).click();
    await expect
      .poll(() => sentTo(page, 'GET_SERVICE_CALENDER_HOME_SERVICE_PRICE'))
      .toMatchObject([{ isHomeDelivery: 'garage', userResponse: '[]' }]);
    await press(page, 'সাবমিট করুন');
    await expect(page.getByText('অর্ডার সাবমিট হয়েছে')).toBeVisible();
    const [sent] = await sentTo(page, 'SAVE_SERVICE_CALENDER');
    expect(sent).toMatchObject({ serviceId: 214, totalPrice: 0, discountPercantage: 0, HasRepairWarranty: false });
    expect(sent).toHaveProperty(['additionalServiceInformation', 'Engine FLushing Oil_Amount'], 0);
    expect(JSON.parse(sent!.userResponse as string)[1]).toEqual({
      serviceId: 216,
      selected: 12,
      price: 1620,
      ServicePrice: 1800,
      DiscountPercent: 10,
      DiscountAmount: 180,
    });
    expect(backend.world.vehicles.find(({ Id }) => Id === 102)).toMatchObject({ IsSerViceCalendarCreated: true });

    await press(page, 'ডেটগুলো পছন্দ মত আপডেট করে নিন');
    await expect(page.getByText(/^সাবস্ক্রিপশন এর মেয়াদ \w+ \d+, \d+ পর্যন্ত$/)).toBeVisible();
    const [other, child] = backend.world.orders.filter(({ ServiceId, ParentId }) => ParentId && ServiceId === 217);
    const day = paperDay(child!.deliveryDate!, 'MMMM Do YYYY');
    await page.getByRole('button', { name: day }).last().click();
    await page.getByRole('button', { name: /^২৮, / }).click();
    // His wife moves another day on her phone.
    other!.deliveryDate = '2099-03-05T06:00:00.000Z';
    await breakCall(page, 'UPDATE_SERVICE_CALENDER', 'offline', SENDS);
    await press(page, 'আপডেট করুন');
    await expect(page.getByRole('button', { name: 'আপডেট করুন' })).toBeEnabled();
    await press(page, 'আপডেট করুন');
    await expect(page.getByText('আপডেট হয়েছে, ধন্যবাদ')).toBeVisible();
    expect(paperDay(child!.deliveryDate!, 'D')).toBe('28');
    expect(other!.deliveryDate).toBe('2099-03-05T06:00:00.000Z');

    const id = child!.ParentId;
    backend.world.orders.forEach((order) => (order.orderDate = '2024-03-05T06:00:00.000Z'));
    await startOn(page, { name: 'ServiceCalendarUpdate', params: { id } });
    await press(page, 'রিনিউ করুন');
    expect(await shownScreen(page)).toMatchObject({ name: 'ServiceCalendarBike', params: { vehicleId: 102 } });
  });
});

test('each vehicle leads to its own subscription', async ({ page, backend }) => {
  Object.assign(backend.world.vehicles[0]!, { IsSerViceCalendarCreated: true, ServiceCalendarId: 5001 });
  await startOn(page, { name: 'Vehicles', params: {} });
  await press(page, 'Benefits');
  await expect(page.getByText('Up to 10% discount on regular servicing')).toBeVisible();
  await press(page, 'Close');
  for (const [vehicle, name, params] of [
    ['Toyota Allion', 'ServiceCalendarUpdate', { id: 5001 }],
    ['Yamaha FZS', 'ServiceCalendarBike', { id: 214, vehicleId: 102 }],
  ] as const) {
    await page.getByRole('button', { name: vehicle }).click();
    expect(await shownScreen(page)).toMatchObject({ name, params });
    await pressBack(page);
  }
  await startOn(page, { name: 'ServiceCalendars' });
  await page.getByRole('button', { name: 'Service calander #5001' }).click();
});

test.describe('staff', () => {
  test.use({ user: '01711000003' });
  test('find the vehicle by the phone of its owner', async ({ page }) => {
    await startOn(page, { name: 'Vehicles', params: {} });
    await page.getByRole('textbox').fill('01711000001');
    await page.getByRole('textbox').press('Enter');
    await page.getByRole('radio', { name: 'Yamaha FZS' }).click();
    expect(await shownScreen(page)).toMatchObject({
      name: 'ServiceCalendarBike',
      params: { vehicleId: 102, customerPhone: '01711000001' },
    });
  });

  test('read which parts a year has left to them, and that the others are paid', async ({
    page,
    backend: { world },
  }) => {
    const payments = [{ gateway: 'online' as const, amount: 5000, date: '2027-01-02T06:00:00.000Z' }];
    const oil = { AttributeName: 'Engine Oil_Model', AttributeValue: 'Not sure, use appropriate', IsFixed: false };
    const visit = { ServiceId: serviceIds.engineServicing, ParentId: 9001, garage: 2087 };
    world.orders.push(
      newOrder(9001, '01711000001', { ServiceId: serviceIds.carYear, fee: 5000, payments }),
      newOrder(9002, '01711000001', { ...visit, answers: [oil] }),
      newOrder(9003, '01711000001', visit),
    );
    const text = page.getByText(/^This is paid with the whole year, except for parts/);
    await startOn(page, { name: 'OrderStatus', params: { reqId: 9002 } });
    await expect(page.getByRole('button', { name: 'Payment: ৳ –' })).toBeVisible();
    await expect(text).toBeVisible();
    await startOn(page, { name: 'OrderStatus', params: { reqId: 9003 } });
    await expect(page.getByRole('button', { name: 'Payment: ৳0' })).toBeVisible();
    await expect(text).toBeHidden();
  });
});

test('whoever finds out later that his year was saved isn’t asked whether the vehicle needs another one', async ({
  page,
  backend: { world },
}) => {
  const bike = { name: 'ServiceCalendarBike', params: { id: 214, vehicleId: 102, vehicleType: 3 } } as const;
  await startOn(page, bike);
  for (const price of ['5,940', '5,940', '9,720', '9,720']) {
    await priced(page, price);
    await press(page, 'Next');
  }
  await choose(page, /^Service Delivery option/, 'Torvana partner garages');
  await page.route('**/SaveServiceCalendar', (route) => void route.fetch(), { times: 1 });
  await press(page, 'Submit');
  await expect.poll(() => world.vehicles.find(({ Id }) => Id === 102)?.ServiceCalendarId).toBeTruthy();
  // The app was killed meanwhile, and has forgotten what was chosen.
  await startOn(page, bike);
  await page.getByRole('status').getByRole('button', { name: 'Check again' }).click();
  await expect(page.getByText('What you sent before has reached us: Subscription')).toBeVisible();
});

test('a year that arrives after it was sent again takes nothing from whoever is about to pay it', async ({ page }) => {
  await startOn(page, { name: 'ServiceCalendarBike', params: { id: 214, vehicleId: 102, vehicleType: 3 } });
  for (const price of ['5,940', '5,940', '9,720', '9,720']) {
    await priced(page, price);
    await press(page, 'Next');
  }
  await choose(page, /^Service Delivery option/, 'Torvana partner garages');
  const arrive = await holdUp(page, '**/SaveServiceCalendar');
  await press(page, 'Submit');
  await expect(page.getByText('Network error')).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  await arrive();
  await press(page, 'Go to payment page');
  await expect(page.getByRole('radio', { name: 'bKash' })).toBeVisible();
});
