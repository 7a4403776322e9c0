import type { Page } from '@playwright/test';
import type { ServiceRouteParams } from '#/navigation/params/services';
import {
  breakCall,
  choose,
  costs,
  expect,
  openScreens,
  orderParams,
  press,
  pressBack,
  sentTo,
  signIn,
  startOn,
  test,
  TRIES,
} from './app';

const showList = (page: Page, id: number, more?: ServiceRouteParams) =>
  startOn(page, { name: 'ServiceListByParent_Screen', params: { id, ...more } });
const showService = (page: Page, id: number, more?: ServiceRouteParams) =>
  startOn(page, { name: 'ServiceDetails_Screen', params: { id, ...more } });

test.describe('A customer', () => {
  test.use({
    user: '01711000001',
    geolocation: { latitude: 23.7808, longitude: 90.4127 },
    permissions: ['geolocation'],
  });

  test('goes down through the lists to a service, which is there before its details, and up again', async ({
    page,
  }) => {
    await showList(page, 72, { serviceName: 'Repairs of cars, of all kinds' });
    await expect(page.getByRole('heading', { name: 'Repairs of cars, of all k...' })).toBeVisible();
    await page.getByRole('button', { name: 'AC 15 Services Available' }).click();
    await breakCall(page, 'GET_SERVICE_DETAILS', 'slow', 1);
    const viewed = page.waitForRequest('**/app-events');
    await page.getByRole('button', { name: 'AC Servicing (Full) instead of ৳4,500 ৳ 3,999' }).click();

    await expect(page.getByRole('heading', { name: 'AC Servicing (Full)' }).last()).toBeVisible({ timeout: 1500 });
    await expect(page.getByRole('button', { name: 'Submit Order' })).toBeDisabled();
    await expect(page.getByText('Evaporator cleaned behind the dashboard')).toBeVisible();
    expect((await viewed).postDataJSON()).toMatchObject({
      event: 'ViewContent',
      CONTENT_ID: '107',
      VALUE_TO_SUM: 4500,
    });
    await press(page, 'Submit Order');
    expect(await orderParams(page)).toMatchObject({ service: { Id: 107 } });
    await costs(page, '3,999');

    await pressBack(page);
    await pressBack(page);
    await expect(page.getByRole('button', { name: /^AC Gas Refill/ })).toBeVisible();
    await pressBack(page);
    await expect(page.getByRole('button', { name: /^AC 15 Services/ })).toBeVisible();
  });

  test('reads a list again that could not be read', async ({ page }) => {
    await page.goto('/');
    await breakCall(page, 'HOME_GET_SERVICES', 'not-json', TRIES);
    await openScreens(page, { name: 'Home_Screen' }, { name: 'ServiceListByParent_Screen', params: { id: 105 } });
    await press(page, 'Try again');
    await expect(page.getByRole('button', { name: /^AC Gas Refill/ })).toBeVisible();
  });

  test('waits for a service, and pays less for it, by the vehicle', async ({ page, backend }) => {
    Object.assign(backend.world.vehicles[0]!, { VehicleType: 5 });
    await showService(page, 305);
    await press(page, 'Next');
    await page.getByRole('radio', { name: 'Toyota Allion' }).click();
    await press(page, 'Next');
    await press(page, 'Next');
    await expect(page.getByText(/^Please fill in/)).toBeVisible();

    await choose(page, 'Cashback: Select', '30% Cashback');
    const pickDate = async (after: number) => {
      await page.getByRole('button', { name: `Please select service date (After ${after} days)` }).click();
      await page.getByRole('button', { name: 'Next month' }).click();
      await page
        .getByRole('button', { name: /\b15\b/ })
        .last()
        .click();
    };
    await pickDate(10);
    await press(page, 'Next');
    await expect(page.getByText('Choose the service date and confirm that you agree')).toBeVisible();
    await page.getByRole('switch').click();
    await page.getByRole('button', { name: 'Cashback' }).click();
    await page.getByRole('radio', { name: '20% Cashback' }).click();
    // What was agreed to held for the longer time.
    await expect(page.getByRole('switch')).not.toBeChecked();
    await pickDate(5);
    await page.getByRole('switch').click();
    await expect(page.getByText('You pay:৳4,501')).toBeVisible();
    await press(page, 'Next');

    await expect(page.getByText('received your payment BDT 4,501')).toBeVisible();
    await expect(page.getByText(/full refund .* with 10% cashback/)).toBeVisible();
    const email = page.getByRole('textbox', { name: 'Email address' });
    await email.fill('rakib@');
    await press(page, 'Submit Order');
    await expect(page.getByText('This email address is not valid')).toBeVisible();
    await email.fill('rakib@example.com');
    await press(page, 'Submit Order');
    expect(await orderParams(page)).toMatchObject({
      CashBackPercentage: 20,
      DeliveryPeriod: 5,
      DeliveryDate: expect.stringMatching(/-15T/),
      Email: 'rakib@example.com',
    });
    await costs(page, '4,501');
    await press(page, 'Submit');
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
    expect(backend.world.orders.at(-1)!.fee).toBe(4501);
  });

  test('asks several garages for a quotation', async ({ page }) => {
    await showList(page, 151);
    await page.getByRole('button', { name: /^Full Overhaul EMI available$/ }).click();
    await press(page, 'Next');
    await expect(page.getByText('৳')).toBeHidden();
    await press(page, 'Next');
    for (const name of [/গুলশান/, /বনানী/, /ঢাকা অটো/, /বনানী/]) await page.getByRole('checkbox', { name }).click();
    await press(page, 'Next');
    expect(await orderParams(page)).toMatchObject({ providerList: [2240, 2087] });
  });

  test('adds an extra, gets an offer, and has help on the road by the way to it', async ({ page }) => {
    await showService(page, 331);
    await page.getByRole('checkbox').click();
    await press(page, 'Submit Order');
    expect(await orderParams(page)).toMatchObject({
      isAddOnSelected: true,
      additionalServiceInformation: { 'Addon_হুইল ব্যালেন্সিং (Wheel Balancing)': 600 },
    });

    await showService(page, 301, { DiscountPercent: 10 });
    await press(page, 'Submit Order');
    await costs(page, '16,200');

    await page.clock.setFixedTime('2027-03-01T10:00:00+06:00');
    await page.context().setGeolocation({ latitude: 22.3569, longitude: 91.7832 });
    await showService(page, 7);
    await expect(page.getByText('৳ 1,000 ++')).toBeVisible();
    await press(page, 'Submit Order');
    await costs(page, '1,000 ++');
  });
});

test('A guest signs in before he orders, and is then at the same service', async ({ page }) => {
  await showService(page, 331);
  await page.getByRole('checkbox').click();
  await press(page, 'Submit Order');
  await expect(page.getByText('Sign in to order the service')).toBeVisible();
  await press(page, 'Sign In');
  await signIn(page, '01711000001');
  await expect(page.getByRole('checkbox')).toBeChecked();
  await press(page, 'Submit Order');
  await costs(page, '1,600');
});

test.describe('A driver', () => {
  test.use({ user: '01711000002', language: 'bn' });

  test('sees what he earns, and orders only for the vehicle that he drives', async ({ page, backend }) => {
    backend.world.vehicles.forEach((vehicle) => Object.assign(vehicle, { DriverId: null }));
    await showList(page, 105);
    await page.getByRole('button', { name: /এসি সার্ভিসিং \(বেসিক\) ৳ 1,500 ৭৫ পয়েন্ট/ }).click();
    await press(page, 'অর্ডার দিন');
    await expect(page.getByRole('alert')).toContainText('গাড়ি');
    await expect(page).toHaveURL(/ServiceDetails/);
  });
});

test.describe('A technician', () => {
  test.use({ user: '01711000003' });

  test('sets the price of his garage, which then stands everywhere', async ({ page }) => {
    await showList(page, 105);
    await page.getByRole('button', { name: /^AC Gas Refill/ }).click();
    await press(page, 'Price Update');
    const dialog = page.getByRole('dialog');
    await dialog.getByRole('textbox').fill('2400');
    await breakCall(page, 'SAVE_SERVICE_PRICE', 'refused', 1);
    await dialog.getByRole('button', { name: 'Update' }).click();
    await expect(page.getByRole('alert')).toContainText('Refused');
    await expect(dialog.getByRole('textbox')).toHaveValue('2400');
    await dialog.getByRole('button', { name: 'Update' }).click();
    await expect(dialog).toBeHidden();
    await expect(page.getByText('৳ 2,400').last()).toBeVisible();
    await press(page, 'Submit Order');
    await costs(page, '2,400');
    await pressBack(page);
    await pressBack(page);
    await expect(page.getByRole('button', { name: /^AC Gas Refill ৳ 2,400/ })).toBeVisible();
  });

  test('asks for the extra, too', async ({ page }) => {
    await showService(page, 331);
    await page.getByRole('checkbox').click();
    await press(page, 'Submit Order');
    await costs(page, '1,650');
  });

  test('adds a service to a job card, and is back at the card', async ({ page }) => {
    await page.goto('/');
    await openScreens(
      page,
      { name: 'Home_Screen' },
      { name: 'jobCard', params: { reqId: 5001 } },
      { name: 'ServiceListByParent_Screen', params: { id: 80, jobCardId: 5001, commision: 10 } },
    );
    await page.getByRole('button', { name: /^Engine Bay Cleaning/ }).click();
    await press(page, 'Submit Order');
    await expect(page).toHaveURL(/jobCard/);
    expect(await sentTo(page, 'PLACE_ORDER')).toHaveLength(0);
  });
});
