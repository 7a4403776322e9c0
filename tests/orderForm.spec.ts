import type { Page } from '@playwright/test';
import type { OrderScreenParams } from '#/navigation/params/services';
import { orderSteps } from '#/records/orders';
import { take } from '../backend/areas/orders/steps';
import { findService } from '../backend/sample/catalogue';
import {
  type Backend,
  breakCall,
  expect,
  hideAfter,
  holdUp,
  leaveAndReturn,
  openScreens,
  press,
  pressBack,
  sentTo,
  startOn,
  test,
  TRIES,
} from './app';

const CUSTOMER = '01711000001';

test.use({
  user: CUSTOMER,
  geolocation: { latitude: 23.78, longitude: 90.41 },
  permissions: ['geolocation'],
});

/** The form as the service's page or its wizard opens it. */
const openForm = (page: Page, id: number, more: Partial<OrderScreenParams> = {}) =>
  openScreens(
    page,
    { name: 'Home_Screen' },
    { name: 'Order_A_Service_Screen_Old', params: { service: findService(id)!, ...more } },
  );

async function chooseVehicle(page: Page, name: string) {
  await page.getByRole('button', { name: 'Vehicle:' }).click();
  await page.getByRole('radio', { name }).click();
}

const done = (page: Page) => page.getByText('Your order was submitted successfully!');
const lastOrder = ({ world }: Backend) => world.orders.at(-1)!;

/** What every order of this customer says unless he has said otherwise. */
const usual = {
  category: 7,
  name: 'রাকিব হাসান',
  apptype: 'android',
  latitude: 23.78,
  longitude: 90.41,
  note: '',
  coupon: '',
  payfromcreditbalance: 0,
  requestedDateTime: null,
  deliveryLocationType: 1,
  provider: null,
  deliveryLocation: '',
  callOption: null,
  isCallToConfirm: true,
  customerphone: '',
  customername: null,
  priceFromSP: 0,
  additionalServiceInformation: {},
  isFreeOrder: false,
  spRank: null,
  CashBackPercentage: 0,
  CashBackAmount: 0,
  Email: '',
  DeliveryPeriod: 0,
  NextServiceAfterDays: null,
  providerList: [],
  orderWillBeQuot: false,
};

const allion = { vehicleid: 101, makemodel: 'Allion', vehicleType: 1 };

interface Kind {
  id: number;
  /** What its page or its wizard hands on. */
  more: Partial<OrderScreenParams>;
  /** What the card says. */
  shown: string[];
  /** What is sent besides the usual. */
  sent: object;
  fee: number;
}

const details = { providerList: [], additionalServiceInformation: {} };
const waiting = { CashBackPercentage: 30, DeliveryPeriod: 10, Email: 'rakib@example.com' };
const withAddOn = { additionalServiceInformation: { 'Addon_হুইল ব্যালেন্সিং (Wheel Balancing)': 600 } };

const kinds: Record<string, Kind> = {
  'a fixed price': {
    id: 302,
    more: details,
    shown: ['৳900'],
    sent: { preSetteledCustomerPrice: 900 },
    fee: 900,
  },
  'a reduced price': {
    id: 107,
    more: details,
    shown: ['৳3,999'],
    sent: { preSetteledCustomerPrice: 3999 },
    fee: 3999,
  },
  'general cashback': {
    id: 108,
    more: details,
    shown: ['৳2,200', '৳150'],
    sent: { preSetteledCustomerPrice: 2200, CashBackAmount: 150 },
    fee: 2200,
  },
  'a price for waiting': {
    id: 301,
    more: { ...details, ...waiting, DeliveryDate: '2099-03-05T06:00:00.000Z' },
    shown: ['৳18,000', '৳4,153', '৳13,847'],
    sent: {
      ...waiting,
      preSetteledCustomerPrice: 13_847,
      CashBackAmount: 4153,
      requestedDateTime: '2099-03-05 00:00:00',
    },
    fee: 13_847,
  },
  'an extra': {
    id: 331,
    more: { ...details, ...withAddOn, isAddOnSelected: true },
    shown: ['৳1,600'],
    sent: { ...withAddOn, preSetteledCustomerPrice: 1600 },
    fee: 1600,
  },
  'a garage of its own price': {
    id: 331,
    more: { ...details, garageInfo: { value: 2087, label: 'Auto Care', rankValue: 3 } },
    shown: ['৳1,050'],
    sent: { preSetteledCustomerPrice: 1050, provider: 2087 },
    fee: 1050,
  },
  'quotations of two garages': {
    id: 352,
    more: { ...details, providerList: [2087, 3114] },
    shown: ['Door Denting'],
    sent: { preSetteledCustomerPrice: 0, providerList: [2087, 3114], orderWillBeQuot: true },
    fee: 0,
  },
  'help on the road at night': {
    id: 7,
    more: { ...details, roadside: { hour: 21 } },
    shown: ['৳1,000 ++'],
    sent: { preSetteledCustomerPrice: 1000 },
    fee: 1000,
  },
  'the first health check': {
    id: 70,
    more: details,
    shown: ['৳0'],
    // The garage of an order before is remembered, its price there is not.
    sent: { preSetteledCustomerPrice: 0, isFreeOrder: true, provider: 2087 },
    fee: 0,
  },
};

test('what the card says is what is sent and what is to be paid, for every kind of service', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  for (const [name, { id, more, shown, sent, fee }] of Object.entries(kinds)) {
    await test.step(name, async () => {
      await openForm(page, id, more);
      // From then on it is the last one, with which an order begins.
      if (name === 'a fixed price') await chooseVehicle(page, 'Toyota Allion');
      for (const amount of shown) await expect(page.getByText(amount, { exact: true })).toBeVisible();
      if (!more.DeliveryDate && id !== 7) await press(page, 'Next');
      await press(page, 'Submit');
      await expect(done(page)).toBeVisible();
      const { authtoken, apikey, phone, orderKey, ...body } = (await sentTo(page, 'PLACE_ORDER')).at(-1)!;
      expect([authtoken, apikey, phone, orderKey].every(Boolean)).toBe(true);
      expect.soft(body, name).toEqual({ ...usual, ...allion, service: id, ...sent });
      expect.soft(lastOrder(backend).fee, name).toBe(fee);
      const isPaidNow = fee > 0;
      await expect(page.getByRole('button', { name: 'Payment Options' })).toBeVisible({ visible: isPaidNow });
    });
  }
});

test('what the garages price first seems neither free nor open to coupons', async ({ page }) => {
  await page.goto('/');
  await openForm(page, 40, { providerList: [2087] });
  await expect(page.getByRole('textbox', { name: 'Enter Coupon Code' })).toBeVisible();
  await openForm(page, 40, { providerList: [2087, 3114] });
  await expect(page.getByRole('button', { name: 'Vehicle:' })).toBeEnabled();
  await expect(page.getByText('৳')).toBeHidden();
  await expect(page.getByRole('textbox', { name: 'Enter Coupon Code' })).toBeHidden();
});

const orderedIn = ({ world }: Backend, id: number) => world.orders.filter(({ ServiceId }) => ServiceId === id).length;

test('an order is placed once, whatever happens on its way', async ({ page, backend, context }) => {
  await page.goto('/');
  const begin = async () => {
    await openForm(page, 302, details);
    await expect(page.getByRole('button', { name: 'Vehicle:' })).toBeEnabled();
    if (await page.getByText('Ex. Toyota').isVisible()) await chooseVehicle(page, 'Toyota Allion');
    await press(page, 'Next');
  };
  const submit = page.getByRole('button', { name: 'Submit', exact: true });

  await begin();
  await breakCall(page, 'PLACE_ORDER', 'refused', 1);
  await submit.click();
  await expect(page.getByRole('alert')).toBeVisible();
  await context.setOffline(true);
  await submit.click();
  await expect(page.getByRole('alert')).toContainText('Network error');
  await context.setOffline(false);
  expect(orderedIn(backend, 302)).toBe(0);

  await breakCall(page, 'PLACE_ORDER', 'slow', 1);
  await submit.dblclick();
  await expect(done(page)).toBeVisible();
  expect(orderedIn(backend, 302)).toBe(1);

  await begin();
  await breakCall(page, 'PLACE_ORDER', 'lost', 1);
  await submit.click();
  await expect(done(page)).toBeVisible();
  expect(orderedIn(backend, 302)).toBe(2);
  await press(page, 'Payment Options');
  await expect(page.getByRole('heading', { name: '৳900' })).toBeVisible();

  // Nobody can tell until the orders can be read: not even who comes back later orders twice.
  for (const [answer, end] of [
    ['offline', page.getByText('This has not reached us')],
    ['lost', done(page)],
  ] as const) {
    await begin();
    await hideAfter(page, '**/api/v1/ServiceRequest', '**/api/v3/MyOrders');
    await breakCall(page, 'PLACE_ORDER', answer, 1);
    await submit.click();
    await expect(page.getByText('We don’t know yet').first()).toBeVisible();
    await openForm(page, 302, details);
    await page.unrouteAll();
    await press(page, 'Check again');
    await expect(end).toBeVisible();
  }
  expect(orderedIn(backend, 302)).toBe(3);
});

test('an order that was open when the app was killed is named before another one is placed', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  const open = async () => {
    await openForm(page, 302, details);
    await chooseVehicle(page, 'Toyota Allion');
    await press(page, 'Next');
  };
  await open();
  await breakCall(page, 'PLACE_ORDER', 'lost', 1);
  await hideAfter(page, '**/api/v1/ServiceRequest', '**/api/v3/MyOrders');
  await press(page, 'Submit');
  await expect(page.getByText('We don’t know yet').first()).toBeVisible();
  await page.unrouteAll();

  await page.reload();
  await open();
  // Nothing has to be filled in to look for it.
  await page.getByRole('radio', { name: 'Other Location' }).click();
  await page.getByRole('button', { name: 'Check again' }).last().click();
  const earlier = page.getByRole('alertdialog', { name: 'Your earlier order has reached us' });
  await expect(earlier).toContainText(`Engine Bay Cleaning, Allion, #${lastOrder(backend).RequestId}`);
  await press(page, 'Yes, I do');
  expect(orderedIn(backend, 302)).toBe(1);
  await page.getByRole('textbox', { name: 'Address' }).fill('House 9, Banani');
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect(orderedIn(backend, 302)).toBe(2);
});

test('an order that arrives after it was sent again is the same one', async ({ page, backend }) => {
  await page.goto('/');
  await openForm(page, 302, details);
  await chooseVehicle(page, 'Toyota Allion');
  await press(page, 'Next');
  const arrive = await holdUp(page, '**/api/v1/ServiceRequest');
  await press(page, 'Submit');
  await expect(page.getByRole('alert')).toContainText('Network error');
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  await arrive();
  expect(orderedIn(backend, 302)).toBe(1);
});

test('an order that was cancelled before its customer heard of it can be sent again', async ({ page, backend }) => {
  await page.goto('/');
  await openForm(page, 302, details);
  await chooseVehicle(page, 'Toyota Allion');
  await press(page, 'Next');
  await hideAfter(page, '**/api/v1/ServiceRequest', '**/api/v3/MyOrders');
  await breakCall(page, 'PLACE_ORDER', 'lost', 1);
  await press(page, 'Submit');
  await expect(page.getByText('We don’t know yet').first()).toBeVisible();
  await page.unrouteAll();
  take(orderSteps.cancelled, lastOrder(backend));
  await page.getByRole('status').getByRole('button', { name: 'Check again' }).click();
  await expect(page.getByText('You can send it again')).toBeVisible();
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect(orderedIn(backend, 302)).toBe(2);
});

test('the price follows the vehicle, the place and the coupon', async ({ page, backend }) => {
  await page.goto('/');
  await openForm(page, 302, details);
  await chooseVehicle(page, 'Toyota Allion');
  const price = (amount: string) => expect(page.getByText(amount, { exact: true })).toBeVisible();
  await page.getByRole('textbox', { name: 'Coupon' }).fill('nonsense');
  await press(page, 'Check the coupon');
  await expect(page.getByRole('textbox', { name: 'Coupon' })).toHaveAttribute('aria-invalid', 'true');
  await price('৳900');
  await page.getByRole('textbox', { name: 'Coupon' }).fill('torvana10');
  await press(page, 'Next');
  await price('৳810');
  await page.getByRole('radio', { name: 'My address' }).click();
  await price('৳960');
  await pressBack(page);
  await expect(page.getByRole('textbox', { name: 'Coupon' })).toHaveValue('torvana10');
  await page.getByRole('textbox', { name: 'Coupon' }).fill('torvana1');
  await price('৳1,050');
  await page.getByRole('textbox', { name: 'Coupon' }).fill('');
  await press(page, 'Next');
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect(lastOrder(backend)).toMatchObject({ fee: 1050, discount: 0, place: { type: 2 } });

  // The next one begins at the same place, and says so.
  await openForm(page, 302, details);
  await price('৳1,050');
  await expect(page.getByText('My address', { exact: true })).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByRole('radio', { name: 'My address' })).toBeChecked();
  await price('৳1,050');

  // What a wizard asked for one vehicle can't be had for another.
  const [toyota] = backend.world.vehicles;
  await openForm(page, 4, { isVehicleFixed: true, vehicle: toyota });
  await expect(page.getByRole('button', { name: 'Vehicle: Toyota Allion' })).toBeDisabled();
});

test('from the page of a service to a garage of his choice, and to the payment', async ({ page, backend }) => {
  await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 331 } });
  await press(page, 'Submit Order');
  await chooseVehicle(page, 'Toyota Allion');
  await press(page, 'Next');
  await press(page, 'Garage: Select Garage');
  await page.getByRole('button', { name: 'ঢাকা অটো কেয়ার' }).click();
  await press(page, 'Select');
  await expect(page.getByRole('button', { name: 'Garage: ঢাকা অটো কেয়ার' })).toBeVisible();
  await expect(page.getByText('৳1,050', { exact: true })).toBeVisible();

  await press(page, 'Submit');
  await press(page, 'Payment Options');
  await expect(page.getByText('৳1,050').last()).toBeVisible();
  expect(lastOrder(backend)).toMatchObject({ garage: 2087, fee: 1050 });
});

test('a service for cars is sold for no bike, however that comes to its form', async ({ page, backend }) => {
  const [car, bike] = backend.world.vehicles;
  await page.goto('/');
  await openForm(page, 302, { ...details, vehicle: bike });
  await page.getByRole('button', { name: `Vehicle: ${car!.Brand}` }).click();
  await expect(page.getByRole('radio')).toHaveText([/Allion/]);
  await page.getByRole('radio').click();
  await openForm(page, 223, { ...details, vehicle: car });
  await expect(page.getByRole('button', { name: `Vehicle: ${bike!.Brand}` })).toBeVisible();
});

test('on a slow network the order waits for the vehicles and addresses that he has', async ({ page, backend }) => {
  const [first] = backend.world.vehicles;
  backend.world.vehicles.push({ ...first!, Id: 109, Model: 'Axio' });
  let send = () => {};
  const isWanted = new Promise<void>((wanted) => (send = wanted));
  await page.route('**/GetManyUserAddress', (route) => isWanted.then(() => route.continue()));
  await breakCall(page, 'GET_VEHICLES', 'slow');
  await page.goto('/');
  await openForm(page, 302, details);
  await press(page, 'Next');
  // The list opens by itself, but not with the mere kinds of vehicle that are for others.
  await expect(page.getByRole('radio').first()).toHaveAccessibleName(/^Toyota Allion/);
  await page.getByRole('radio').first().click();
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'My address' }).click();
  await expect(page.getByRole('button', { name: 'Submit', exact: true })).toBeDisabled();
  send();
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ deliveryLocationType: 2, userAddressId: 1 });
});

test('a vehicle in his own words stays, when the list that could not be read comes late', async ({ page }) => {
  await breakCall(page, 'GET_VEHICLES', 'offline');
  await page.goto('/');
  await openForm(page, 302, { ...details, filterVehicleType: [3] });
  await page.getByRole('textbox', { name: 'Vehicle' }).fill('Honda Vezel');
  await breakCall(page, 'GET_VEHICLES');
  const list = page.waitForResponse(/GetCustomerVehicles/);
  await leaveAndReturn(page);
  await list;
  await press(page, 'Next');
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ vehicleid: 0, makemodel: 'Honda Vezel' });
});

test('the driver of one car is not called about another one', async ({ page, backend }) => {
  const [driven] = backend.world.vehicles;
  const parked = { ...driven!, Id: 9001, Model: 'Axio', DriverId: null };
  backend.world.vehicles.push(parked);
  const contact = { value: 2, label: { en: 'My Driver', bn: 'ড্রাইভারকে' } };
  await page.addInitScript((last) => localStorage.setItem('orderData', last), JSON.stringify({ contact }));
  for (const vehicle of [parked, driven!]) {
    await page.goto('/');
    await openForm(page, 302, { ...details, vehicle });
    await press(page, 'Next');
    await expect(page.getByRole('button', { name: /^Whom should we call/ })).toBeVisible();
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
  }
  expect((await sentTo(page, 'PLACE_ORDER')).map(({ callOption }) => callOption)).toEqual([null, 2]);
});

test('a garage stays chosen, though no two positions of a phone are the same', async ({ page, context }) => {
  await page.clock.install();
  await page.goto('/');
  await openForm(page, 331, { ...details, chosenGarage: { value: 2087, label: 'Auto Care', rankValue: 3 } });
  await chooseVehicle(page, 'Toyota Allion');
  await press(page, 'Next');
  await expect(page.getByText('৳1,050', { exact: true })).toBeVisible();
  await pressBack(page);
  await context.setGeolocation({ latitude: 23.7801, longitude: 90.4101 });
  await page.clock.fastForward('02:00');
  await breakCall(page, 'GET_GARAGES', 'offline');
  await press(page, 'Next');
  await press(page, 'Garage: Auto Care');
  await press(page, 'Close');
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ provider: 2087, preSetteledCustomerPrice: 1050 });
});

test.describe('for somebody without vehicles', () => {
  test.use({ user: '01711000008' });
  test('a kind of vehicle will do, at its own price', async ({ page, backend }) => {
    await page.goto('/');
    await openForm(page, 302, details);
    const choices = page.getByRole('heading', { name: 'Select Vehicle' });
    await press(page, 'Next');
    await press(page, 'Close');
    await expect(choices).toBeHidden();
    await press(page, 'Next');
    await expect(choices).toBeVisible();
    await breakCall(page, 'GET_SERVICE_PRICE_BY_VEHICLE_TYPE', 'offline', TRIES);
    await page.getByRole('radio', { name: 'Jeep' }).click();
    await press(page, 'Next');
    await press(page, 'No price. Try again');
    await expect(page.getByText('৳1,080', { exact: true })).toBeVisible();
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ vehicleid: 3, makemodel: 'Jeep' });
    expect(lastOrder(backend).fee).toBe(1080);
  });
});

const staff = { technician: '01711000003', administrator: '01711000007' };
for (const [who, user] of Object.entries(staff)) {
  test.describe(`for a customer of the ${who}`, () => {
    test.use({ user });
    test('the vehicle is that of whoever was found', async ({ page, backend }) => {
      await page.goto('/');
      await openForm(page, 302, details);
      const find = async (phone: string) => {
        await page.getByRole('textbox', { name: 'Customer Phone' }).fill(phone);
        await press(page, 'Search Vehicle');
      };
      await find('+880 1711-000001');
      await chooseVehicle(page, 'Toyota Allion');
      // A vehicle that was handed over is his, too.
      await openForm(page, 302, { ...details, vehicle: backend.world.vehicles[0] });
      await expect(page.getByRole('button', { name: 'Vehicle: Toyota Allion' })).toBeVisible();
      await page.getByRole('textbox', { name: 'Customer Phone' }).fill('');
      await expect(page.getByRole('button', { name: 'Vehicle: Ex.' })).toBeVisible();
      await find('01819220045');
      await expect(page.getByText('শারমিন')).toBeVisible();
      await expect(page.getByRole('button', { name: 'Vehicle: Ex.' })).toBeVisible();
      await chooseVehicle(page, 'Toyota Premio');
      // A code whose field goes out of sight holds nothing up.
      if (who === 'administrator') await page.getByRole('textbox', { name: 'Coupon' }).fill('nonsense');
      await page.getByRole('textbox', { name: 'Total price' }).fill('৳');
      await page.getByRole('textbox', { name: 'Total price' }).fill('১২০০');
      await expect(page.getByText('৳1,200', { exact: true })).toBeVisible();
      if (who === 'administrator') {
        await expect(page.getByText('Coupons can’t be used with a price you typed yourself.')).toBeVisible();
        await press(page, 'Next');
      }
      await press(page, 'Submit');
      await expect(done(page)).toBeVisible();
      await expect(page.getByRole('button', { name: 'Payment Options' })).toBeHidden();
      expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({
        customerphone: '01819220045',
        makemodel: 'Premio',
        priceFromSP: '1200',
        spRank: who === 'technician' ? 1 : null,
      });
      expect(lastOrder(backend)).toMatchObject({ customer: '01819220045', fee: 1200 });
    });
  });
}

test.describe('by a driver', () => {
  test.use({ user: '01711000002' });
  test('the order is the owner’s', async ({ page, backend }) => {
    await page.goto('/');
    await openForm(page, 302, details);
    await chooseVehicle(page, 'Toyota Allion');
    await press(page, 'Next');
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect(lastOrder(backend)).toMatchObject({ customer: CUSTOMER, fee: 900 });
  });
});

test('an order goes to the chosen address as it stands by now, not to a new default', async ({ page, backend }) => {
  const addresses = backend.world.addresses[CUSTOMER]!;
  await page.goto('/');
  await openForm(page, 311);
  await chooseVehicle(page, 'Toyota Allion');
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'My address' }).click();
  await expect(page.getByRole('button', { name: /Home/ }).last()).toBeVisible();
  // His wife is on her own phone.
  addresses.forEach((one) => (one.IsDefault = one.AddressTitleId === 2));
  const home = addresses.find(({ AddressTitleId }) => AddressTitleId === 1)!;
  home.FullAddress = 'House 99, Uttara';
  await leaveAndReturn(page);
  await expect(page.getByText('House 99, Uttara')).toBeVisible();
  home.FullAddress = 'House 100, Uttara';
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect(lastOrder(backend).place).toMatchObject({ address: 'House 100, Uttara' });
});

test('a service without a price for the kind of vehicle is ordered at its own', async ({ page, backend }) => {
  await page.goto('/');
  await openForm(page, 302);
  await breakCall(page, 'GET_SERVICE_PRICE_BY_VEHICLE_TYPE', 'refused');
  await chooseVehicle(page, 'Toyota Allion');
  await press(page, 'Next');
  await press(page, 'Submit');
  await expect(done(page)).toBeVisible();
  expect(lastOrder(backend)).toMatchObject({ ServiceId: 302, fee: findService(302)!.OriginalPrice });
});
