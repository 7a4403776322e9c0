import type { Page } from '@playwright/test';
import { setClock } from '#/i18n/dates';
import { vehicleTypes } from '#/records/vehicles';
import { findService } from '../backend/sample/catalogue';
import { newDriver } from '../backend/sample/drivers';
import { newOrder } from '../backend/sample/orders';
import { newVehicle } from '../backend/sample/vehicles';
import {
  anotherPhone,
  breakCall,
  choose,
  costs,
  expect,
  hideAfter,
  openScreens,
  press,
  pressBack,
  pressDay,
  priced,
  sentTo,
  startOn,
  test,
  TRIES,
} from './app';

test.afterEach(() => setClock(new Date().toISOString()));

/** The customers who come to the garage, one after the other. */
const first = { phone: '01819220045', vehicle: 'Toyota Premio' };
const next = { phone: '01552408817', vehicle: 'Toyota Noah' };

test.use({ geolocation: { latitude: 23.78, longitude: 90.41 }, permissions: ['geolocation'] });

const orderForm = (id: number) =>
  ({ name: 'Order_A_Service_Screen_Old', params: { service: findService(id)! } }) as const;

/** From the choice of the kind to the end of the form. */
async function registerCar(page: Page, model: string) {
  await page.getByRole('radio', { name: 'Car', exact: true }).click();
  await press(page, 'Next');
  await choose(page, 'Brand', 'Toyota');
  await choose(page, 'Model', model);
  await choose(page, 'Year', '2019');
  for (let step = 2; step <= 7; step++) {
    await press(page, 'Next');
    await expect(page.getByRole('heading', { name: `Step ${step} of 7` })).toBeVisible();
  }
  await press(page, 'Save now');
}

async function serve(page: Page, { phone, vehicle }: typeof first) {
  await page.getByRole('textbox', { name: 'Customer Phone' }).fill(phone);
  await press(page, 'Search Vehicle');
  await page.getByRole('button', { name: 'Vehicle: Ex.' }).click();
  await page.getByRole('radio', { name: vehicle }).click();
}

/** On the step of a wizard that asks for the vehicle. */
async function find(page: Page, { phone, vehicle }: typeof first) {
  const owner = page.getByRole('textbox', { name: 'Owner’s mobile number' });
  await owner.fill(phone);
  await owner.press('Enter');
  await page.getByRole('radio', { name: vehicle }).click();
  await press(page, 'Next');
}

const done = (page: Page) => page.getByText('Your order was submitted successfully!');

test.describe('A technician', () => {
  test.use({ user: '01711000003' });

  test('orders for the next customer, though nobody knows yet what came of the order before', async ({
    page,
    backend,
  }) => {
    await startOn(page, orderForm(302));
    await serve(page, first);
    const name = page.getByRole('textbox', { name: 'Customer Name' });
    const price = page.getByRole('textbox', { name: 'Total price' });
    await name.fill('Sharmin');
    await price.fill('1200');
    await hideAfter(page, '**/api/v1/ServiceRequest', '**/api/v3/MyOrders');
    await breakCall(page, 'PLACE_ORDER', 'lost', 1);
    await press(page, 'Submit');
    const isOpen = page.getByRole('status').filter({ hasText: 'We don’t know yet' });
    await expect(isOpen).toBeVisible();
    await page.unrouteAll();

    await serve(page, next);
    await expect(isOpen).toBeHidden();
    await expect(name).toHaveValue('');
    await expect(price).toHaveValue('');
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect(backend.world.orders.slice(-2).map(({ customer }) => customer)).toEqual([first.phone, next.phone]);
  });

  test('serves the next customer while the answer for the last one is on its way', async ({ page }) => {
    await startOn(page, orderForm(302));
    await serve(page, first);
    await breakCall(page, 'PLACE_ORDER', 'slow', 1);
    await press(page, 'Submit');
    await openScreens(page, { name: 'Home_Screen' }, orderForm(302));
    await serve(page, next);
    await expect(page.getByText(`${first.phone}: Your order was submitted successfully!`)).toBeVisible();
    await expect(page.getByRole('textbox', { name: 'Customer Phone' })).toHaveValue(next.phone);
    await press(page, 'Submit');
    await expect(page).toHaveURL(/OrderSuccess/);
    expect((await sentTo(page, 'PLACE_ORDER')).map(({ customerphone }) => customerphone)).toEqual([
      first.phone,
      next.phone,
    ]);
  });

  test('sees nobody’s vehicles under another’s phone', async ({ page }) => {
    await startOn(page, { name: 'EngineService', params: { id: 82 } });
    await press(page, 'Get Started');
    const phone = page.getByRole('textbox', { name: 'Owner’s mobile number' });
    await phone.fill(first.phone);
    await phone.press('Enter');
    const vehicle = page.getByRole('radio', { name: first.vehicle });
    await vehicle.click();
    await phone.fill(next.phone);
    await expect(vehicle).toBeHidden();
    await press(page, 'Next');
    // Whom he has typed is looked for.
    await expect(page.getByRole('radio', { name: next.vehicle })).not.toBeChecked();
  });

  test('reads whose each car is that has the same plate', async ({ page, backend }) => {
    const { users, vehicles } = backend.world;
    const [sold] = vehicles;
    users['01711000008']!.Name = 'Karim Uddin';
    for (const [index, CustomerPhone] of ['+8801711000008', '+8801799123456'].entries())
      vehicles.push({ ...sold!, Id: 901 + index, CustomerPhone });
    await startOn(page, { name: 'Update_VehicleInfo' });
    await page.getByRole('textbox', { name: 'Registration Number' }).fill('GA-23-4567');
    await press(page, 'Search');
    await expect(page.getByRole('button', { name: 'Dhaka Metro GA-23-4567' })).toHaveText([
      /Vehicle owner: রাকিব হাসান/,
      /Vehicle owner: Karim Uddin/,
      /Vehicle owner: 01799123456/,
    ]);
  });

  test('goes on to serve whose vehicle he has found by its plate, or registered', async ({ page }) => {
    await startOn(page, { name: 'Update_VehicleInfo' });
    await page.getByRole('textbox', { name: 'Registration Number' }).fill('GA-31-0945');
    await press(page, 'Search');
    await page.getByRole('button', { name: first.vehicle }).click();
    await press(page, 'Orders');
    await page.getByRole('button', { name: /^Engine Bay Cleaning/ }).click();
    await press(page, 'Submit Order');
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ customerphone: first.phone, makemodel: 'Premio' });

    await startOn(page, { name: 'Update_VehicleInfo' });
    await page.getByRole('textbox', { name: 'Owner’s mobile number' }).fill(next.phone);
    await registerCar(page, 'Axio');
    await press(page, 'Go to Home page');
    await startOn(page, orderForm(302));
    await press(page, `Last customer: ${next.phone}`);
    await expect(page.getByRole('textbox', { name: 'Customer Phone' })).toHaveValue(next.phone);
  });
});

for (const user of ['01711000003', '01711000005'])
  test.describe(`Whoever serves customers, as ${user},`, () => {
    test.use({ user });
    test('registers the car of a new customer on the way, and comes back to his order with it', async ({ page }) => {
      await startOn(page, orderForm(302));
      await page.getByRole('textbox', { name: 'Customer Phone' }).fill('01799123456');
      await press(page, 'Submit');
      await press(page, 'Register a vehicle');
      await registerCar(page, 'Axio');
      await expect(page.getByRole('button', { name: 'Vehicle: Toyota Axio' })).toBeVisible();
      await press(page, 'Submit');
      await expect(done(page)).toBeVisible();
      expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ customerphone: '01799123456', makemodel: 'Axio' });
    });
  });

for (const user of ['01711000003', '01711000005'])
  test.describe(`Jump start ordered by ${user}`, () => {
    test.use({ user });
    test('has to know where the car stands', async ({ page, backend }) => {
      const { addresses } = backend.world;
      addresses[user] = addresses['01711000001']!;
      const ownAreKnown = page.waitForResponse('**/GetManyUserAddress');
      await startOn(page, orderForm(341));
      await ownAreKnown;
      await serve(page, first);
      await press(page, 'Submit');
      await expect(page.getByText('Please fill in: Address')).toBeVisible();
      await page.getByRole('textbox', { name: 'Address' }).fill('House 9, Banani');
      await press(page, 'Submit');
      await expect(done(page)).toBeVisible();
      expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({
        customerphone: first.phone,
        deliveryLocationType: 2,
        deliveryLocation: 'House 9, Banani',
      });

      await startOn(page, orderForm(341));
      await page.getByRole('textbox', { name: 'Customer Phone' }).fill(user);
      await press(page, 'Search Vehicle');
      await expect(page.getByText(addresses[user]![0]!.FullAddress!)).toBeVisible();
    });
  });

test.describe('The technician who notes a payment', () => {
  test.use({ user: '01711000003' });

  test('is not told "Unpaid" where it could not be read', async ({ page, backend }) => {
    const order = backend.world.orders.find(({ garage, cashBack }) => garage === 2087 && !cashBack)!;
    await breakCall(page, 'GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER', 'offline', TRIES);
    await startOn(page, { name: 'OrderStatus', params: { reqId: order.RequestId } });
    await page.getByRole('button', { name: /^Payment:/ }).click();
    await press(page, 'Try again');
    await expect(page.getByRole('button', { name: /^Status/ })).toBeVisible();
  });

  test('adds what he got to what the customer has paid in the app', async ({ page, backend }) => {
    const order = backend.world.orders.find(({ garage, fee }) => garage === 2087 && fee === 1500)!;
    const advance = { gateway: 'online', amount: 500, date: order.orderDate } as const;
    order.payments = [advance];
    await startOn(page, { name: 'OrderStatus', params: { reqId: order.RequestId } });
    await press(page, 'Payment: ৳1,500');
    const amount = page.getByLabel('Amount', { exact: true });
    await amount.fill('400');
    await expect(page.getByRole('button', { name: 'Update', exact: true })).toBeDisabled();
    await press(page, 'Close');
    await press(page, 'Payment: ৳1,500');
    await expect(amount).toHaveValue('1500');
    await press(page, 'Update');
    await expect(page.getByText('Updated successfully')).toBeVisible();
    expect(order.payments).toMatchObject([advance, { gateway: 'cash', amount: 1000 }]);

    // The price falls below what came in the app alone.
    order.fee = 400;
    await startOn(page, { name: 'OrderStatus', params: { reqId: order.RequestId } });
    await press(page, 'Payment: ৳400');
    await expect(page.getByText('৳1,000 is too much: once you have given it back, enter ৳500.')).toBeVisible();
    await amount.fill('500');
    await press(page, 'Update');
    await expect(page.getByText('৳100 paid too much')).toBeVisible();
    expect(order.payments).toEqual([advance]);
  });
});

test.describe('The contact centre', () => {
  const user = '01711000007';
  test.use({ user });

  test('gives no customer its own address, nor what the one before had wanted', async ({ page, backend }) => {
    const { addresses } = backend.world;
    addresses[user] = addresses['01711000001']!;
    const noCall = page.getByRole('switch', { name: 'No need to call me to confirm order' });
    await startOn(page, orderForm(302));
    await serve(page, first);
    await press(page, 'Next');
    await noCall.click();
    await page.getByRole('radio', { name: 'My address' }).click();
    const address = page.getByRole('textbox', { name: 'Address' });
    await expect(address).toHaveValue('');
    await address.fill('House 9, Banani');
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ deliveryLocation: 'House 9, Banani' });

    await startOn(page, orderForm(302));
    await serve(page, next);
    await press(page, 'Next');
    await expect(noCall).not.toBeChecked();
    await expect(page.getByRole('radio', { name: 'Garage' })).toBeChecked();
  });

  test('gives no customer the garage that another has chosen', async ({ page, backend }) => {
    const vehicle = backend.world.vehicles.find(({ Model }) => Model === 'Noah')!;
    await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 302, vehicle } });
    await press(page, 'Submit Order');
    await serve(page, first);
    await costs(page, '900');
    await press(page, 'Next');
    const garage = page.getByRole('button', { name: /^Garage:/ });
    await garage.click();
    await page.getByRole('button', { name: /^মিরপুর মোটরস/ }).click();
    await press(page, 'Select');
    await expect(garage).toContainText('মিরপুর মোটরস');
    await pressBack(page);
    await serve(page, next);
    await costs(page, '1,260');
    await press(page, 'Next');
    await expect(garage).not.toContainText('মিরপুর মোটরস');
  });

  test('asks the next caller anew what the one before had agreed to', async ({ page }) => {
    const agreeTo = async (cashback: string) => {
      await choose(page, /^Cashback/, cashback);
      await page.getByRole('button', { name: /service date/ }).click();
      await press(page, 'Next month');
      await pressDay(page, 20);
    };
    await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 301 } });
    await press(page, 'Next');
    await find(page, first);
    await agreeTo('30% Cashback');
    await page.getByRole('switch').click();
    await press(page, 'Next');
    await page.getByRole('textbox', { name: 'Email address' }).fill('sharmin@example.com');
    await press(page, 'Submit Order');
    await expect(page.getByRole('textbox', { name: 'Customer Phone' })).toHaveValue(first.phone);
    // She has agreed to a price.
    await expect(page.getByRole('textbox', { name: 'Total price' })).toBeHidden();
    // She hangs up, and the next one wants the same service.
    for (let step = 0; step < 3; step++) await pressBack(page);
    await find(page, next);
    await agreeTo('30% Cashback');
    await page.getByRole('switch').click();
    await press(page, 'Next');
    await expect(page.getByText(/^Dear/)).toContainText('মাহবুব আলম');
    await expect(page.getByRole('textbox', { name: 'Email address' })).toHaveValue('');
    await pressBack(page);
    await agreeTo('0% Cashback');
    await press(page, 'Submit Order');
    await expect(page.getByRole('textbox', { name: 'Total price' })).toBeVisible();
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({
      customerphone: next.phone,
      makemodel: 'Noah',
      CashBackPercentage: 0,
      Email: '',
    });
  });

  test('serves whoever is on the line while the one before is still looked for, and has a technician of its own', async ({
    page: other,
    backend,
  }) => {
    const { users, vehicles } = backend.world;
    users[user]!.MySPInfo = { Id: 501, Name: 'Shahid', Phone: '01811223344', Address: '', WorkshopName: '' };
    vehicles.push({ ...newVehicle(903, `+88${user}`), Brand: 'Toyota', Model: 'Axio' });
    const page = await anotherPhone(other, user, backend);
    await startOn(page, orderForm(302));
    await breakCall(page, 'GET_VEHICLES', 'slow', 1);
    const phone = page.getByRole('textbox', { name: 'Customer Phone' });
    const late = page.waitForResponse((reply) => reply.request().postData()?.includes(first.phone) ?? false);
    await phone.fill(first.phone);
    await press(page, 'Search Vehicle');
    await serve(page, next);
    await late;
    await press(page, 'Next');
    const technician = page.getByText('My technician (Shahid)');
    await expect(page.getByRole('button', { name: /^Garage:/ })).toBeVisible();
    await expect(technician).toBeHidden();
    await pressBack(page);
    await expect(phone).toHaveValue(next.phone);
    await serve(page, { phone: user, vehicle: 'Toyota Axio' });
    await press(page, 'Next');
    await expect(technician).toBeVisible();
  });

  test('registers a caller’s car on the way, though it has looked for the plate before', async ({ page, backend }) => {
    const caller = '01799123456';
    await startOn(page, { name: 'EngineService', params: { id: 82 } });
    await press(page, 'Get Started');
    const phone = page.getByRole('textbox', { name: 'Owner’s mobile number' });
    await phone.fill(caller);
    await phone.press('Enter');
    await press(page, 'Register a vehicle');
    await page.getByRole('textbox', { name: 'Registration Number' }).fill('GA-77-1234');
    await press(page, 'Search');
    await expect(page.getByText(`Owner’s mobile number: ${caller}`)).toBeVisible();
    await registerCar(page, 'Axio');
    await expect(page.getByRole('radio', { name: 'Toyota Axio' })).toBeChecked();
    expect(backend.world.vehicles.at(-1)).toMatchObject({ Model: 'Axio', CustomerPhone: `+88${caller}` });
  });

  test('registers a caller’s car, though it drives for somebody itself who has given it none', async ({
    page: other,
    backend,
  }) => {
    const { users, drivers, vehicles } = backend.world;
    users[user]!.Role = 'driver';
    drivers.push(newDriver(91, user, '01711000001'));
    const page = await anotherPhone(other, user, backend);
    await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 302 } });
    await press(page, 'Submit Order');
    await page.getByRole('textbox', { name: 'Customer Phone' }).fill('01799123456');
    await press(page, 'Search Vehicle');
    await press(page, 'Register a vehicle');
    await registerCar(page, 'Axio');
    await expect(page.getByRole('button', { name: 'Vehicle: Toyota Axio' })).toBeVisible();
    expect(vehicles.at(-1)).toMatchObject({ Model: 'Axio', CustomerPhone: '+8801799123456' });
  });

  test('goes on under the number that was corrected on the registration of his car', async ({ page }) => {
    const phone = page.getByRole('textbox', { name: 'Customer Phone' });
    await startOn(page, orderForm(302));
    await phone.fill('01799123456');
    await press(page, 'Search Vehicle');
    await press(page, 'Register a vehicle');
    await page.getByRole('textbox', { name: 'Owner’s mobile number' }).fill('01799123457');
    await registerCar(page, 'Axio');
    await expect(phone).toHaveValue('01799123457');
    await expect(page.getByRole('button', { name: 'Vehicle: Toyota Axio' })).toBeVisible();
  });

  test('keeps what a caller has chosen when his number is corrected, but for his name', async ({ page, backend }) => {
    const garage = backend.world.garages.find(({ Id }) => Id === 2362)!;
    await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 351 } });
    await press(page, 'Next');
    await page.getByRole('checkbox', { name: garage.Name! }).click();
    await press(page, 'Next');
    const name = page.getByRole('textbox', { name: 'Customer Name' });
    const find = async (phone: string) => {
      await page.getByRole('textbox', { name: 'Customer Phone' }).fill(phone);
      await press(page, 'Search Vehicle');
    };
    await find('01819220046');
    await expect(page.getByText('No vehicle found')).toBeVisible();
    await name.fill('Sharmin');
    await page.getByRole('button', { name: /^Problem/ }).click();
    await page.getByRole('textbox', { name: /^Problem/ }).fill('The door is bent');
    await press(page, 'Ok');
    await serve(page, first);
    await expect(name).toHaveValue('');
    await press(page, 'Next');
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({
      customerphone: first.phone,
      providerList: [garage.Id],
      note: 'The door is bent',
    });
  });

  test('goes on with the next caller’s car while one of its kind is being saved, and after', async ({ page }) => {
    let send = () => {};
    const isWanted = new Promise<void>((wanted) => (send = wanted));
    await page.route('**/SaveCustomerVehicle', (route) => isWanted.then(() => route.continue()));
    const owner = page.getByRole('textbox', { name: 'Owner’s mobile number' });
    await startOn(page, { name: 'Update_VehicleInfo' });
    await owner.fill(first.phone);
    await registerCar(page, 'Axio');
    await openScreens(page, { name: 'Home_Screen' }, { name: 'Update_VehicleInfo' });
    await owner.fill(next.phone);
    await page.getByRole('radio', { name: 'Car', exact: true }).click();
    await press(page, 'Next');
    await choose(page, 'Brand', 'Toyota');
    send();
    await expect(page.getByText(`${first.phone}: Vehicle information saved successfully`)).toBeVisible();
    await press(page, 'Book free health checkup');
    await press(page, 'Proceed');
    await choose(page, 'Health Check Type', 'Basic Health Check (6 items)');
    for (const button of ['Next', 'Next', 'Submit']) await press(page, button);
    await expect(done(page)).toBeVisible();
    expect((await sentTo(page, 'PLACE_ORDER'))[0]).toMatchObject({ customerphone: first.phone, makemodel: 'Axio' });
    await press(page, 'Go Back');
    await expect(page.getByRole('button', { name: 'Brand: Toyota' })).toBeVisible();
  });

  test('finds a caller’s insurance whose answer was lost, however many others have ordered since', async ({
    page,
    backend,
  }) => {
    const { orders } = backend.world;
    await startOn(page, { name: 'CarInsuranceService', params: { id: 68 } });
    await press(page, 'Proceed');
    await find(page, first);
    await page.getByRole('textbox', { name: 'Delivery address' }).fill('House 9, Banani');
    await press(page, 'Next');
    await expect(page.getByText('Grand Total')).toBeVisible();
    await hideAfter(page, '**/api/v1/ServiceRequest', '**/api/v3/MyOrders');
    await breakCall(page, 'PLACE_ORDER', 'lost', 1);
    await press(page, 'Submit');
    await expect(page.getByRole('status').filter({ hasText: 'We don’t know yet' })).toBeVisible();
    for (let id = 9001; id <= 9010; id++) orders.push(newOrder(id, next.phone, { ServiceId: 302 }));
    await page.unrouteAll();
    await page.getByRole('button', { name: 'Check again' }).last().click();
    await expect(done(page)).toBeVisible();
    expect(await sentTo(page, 'PLACE_ORDER')).toHaveLength(1);
  });

  test('reads that a service isn’t for the only vehicle of a caller', async ({ page, backend }) => {
    const caller = '01799123456';
    backend.world.vehicles.push({ ...newVehicle(903, `+88${caller}`), VehicleType: vehicleTypes.bike });
    await startOn(page, orderForm(302));
    await page.getByRole('textbox', { name: 'Customer Phone' }).fill(caller);
    await press(page, 'Search Vehicle');
    await expect(page.getByText('This service isn’t for the vehicles that this customer has')).toBeVisible();
  });

  test('has a car of its own, whoever has called last', async ({ page, backend }) => {
    await startOn(page, orderForm(302));
    await serve(page, first);
    await page.goto('/');
    await page.getByRole('button', { name: /Add vehicle to claim/ }).click();
    await registerCar(page, 'Axio');
    await expect(page.getByText('Vehicle information saved successfully')).toBeVisible();
    expect(backend.world.vehicles.at(-1)).toMatchObject({ Model: 'Axio', CustomerPhone: `+88${user}` });
  });

  test('pays for help on the road by its own way, and is found where it is', async ({ page, backend }) => {
    // The back end goes by its own clock.
    const noon = '2027-03-01T12:00:00+06:00';
    setClock(noon);
    backend.world.vehicles.push({ ...newVehicle(903, `+88${user}`), Brand: 'Toyota', Model: 'Axio' });
    await page.clock.setFixedTime(noon);
    await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 7 } });
    await press(page, 'Submit Order');
    await serve(page, first);
    await costs(page, '1,000 ++');
    await serve(page, { phone: user, vehicle: 'Toyota Axio' });
    await costs(page, '500 ++');
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect(backend.world.orders.at(-1)).toMatchObject({
      customer: user,
      fee: 500,
      place: { type: 3, latitude: 23.78, longitude: 90.41 },
    });
  });

  test('is back with the first customer where it had opened a wizard for his car', async ({ page, backend }) => {
    const vehicle = backend.world.vehicles.find(({ Model }) => Model === 'Premio')!;
    const wizard = { name: 'PolishService', params: { vehicle } } as const;
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' }, wizard, orderForm(302));
    await serve(page, next);
    await pressBack(page);
    await press(page, 'Proceed');
    await priced(page, '3,500');
    await press(page, 'Next');
    await expect(page.getByRole('textbox', { name: 'Customer Phone' })).toHaveValue(first.phone);
    await expect(page.getByRole('button', { name: `Vehicle: ${first.vehicle}` })).toBeVisible();
  });

  test('starts a wizard over with each customer, and says where help is to come', async ({ page }) => {
    const problem = page.getByRole('checkbox', { name: 'It does not start' });
    await startOn(page, { name: 'TroubleshootService' });
    await press(page, 'Next');
    await find(page, first);
    await page.getByRole('checkbox').first().click();
    await press(page, 'Next');
    await problem.click();
    await pressBack(page);
    await pressBack(page);
    await find(page, next);
    await expect(page.getByRole('checkbox').first()).not.toBeChecked();
    await page.getByRole('checkbox').first().click();
    await press(page, 'Next');
    await expect(problem).not.toBeChecked();

    await startOn(page, orderForm(7));
    await press(page, `Last customer: ${next.phone}`);
    await press(page, 'Submit');
    await expect(page.getByText('Where is help needed?').last()).toBeVisible();
    await page.getByRole('textbox', { name: 'Where is help needed?' }).fill('Airport Road, near the flyover');
    await page.getByRole('button', { name: /^Vehicle/ }).click();
    await page.getByRole('radio', { name: next.vehicle }).click();
    await press(page, 'Submit');
    await expect(done(page)).toBeVisible();
    expect((await sentTo(page, 'PLACE_ORDER')).at(-1)).toMatchObject({
      deliveryLocation: 'Airport Road, near the flyover',
      latitude: null,
    });
  });
});
