import type { Page } from '@playwright/test';
import { breakCall, choose, choosePicture, expect, press, pressBack, priced, startOn, test, TRIES } from './app';

test.use({
  user: '01711000001',
  geolocation: { latitude: 23.78, longitude: 90.41 },
  permissions: ['geolocation'],
});

async function pickVehicle(page: Page, start: string, name = 'Toyota Allion') {
  await press(page, start);
  await page.getByRole('radio', { name }).click();
  await press(page, 'Next');
}

/** When the service is wanted. */
async function pickDay(page: Page) {
  await page.getByRole('button', { name: 'Please select service date' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  const day = page.getByRole('button', { name: /\b15\b/ });
  await day.last().click();
}

/** The order form, which needs no more answers. */
async function order(page: Page, ...buttons: string[]) {
  for (const name of buttons) await press(page, name);
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
}

test('the first basic health check is free; no other one is, however its price fails', async ({ page, backend }) => {
  await startOn(page, { name: 'HealthCheckService', params: { id: 70 } });
  await pickVehicle(page, 'Proceed');
  await choose(page, /^Health Check Type/, 'Basic Health Check');
  await priced(page, '0');
  await breakCall(page, 'GET_HEALTH_CHECK_PRICE', 'offline', TRIES);
  await choose(page, /^Health Check Type/, 'Full Health Check');
  await press(page, 'No price. Try again');
  await priced(page, '2,000');
  await press(page, 'Next');
  await expect(page.getByText('৳2,000')).toBeVisible();
  await pressBack(page);
  await choose(page, /^Health Check Type/, 'Basic Health Check');
  await priced(page, '0');
  await press(page, 'Next');
  await order(page, 'Next', 'Submit');
  expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: 70, fee: 0, vehicle: { id: 101 } });

  const vehicle = backend.world.vehicles[0];
  await startOn(page, { name: 'HealthCheckService', params: { id: 70, vehicle, DiscountPercent: 10 } });
  await press(page, 'Proceed');
  await choose(page, /^Health Check Type/, 'Basic Health Check');
  await priced(page, '450');

  await startOn(page, { name: 'HealthCheckService', params: { id: 70, vehicle, DiscountedFixedPrice: 300 } });
  await press(page, 'Proceed');
  await priced(page, '300');
});

test('a bike pays no tax of a car, though its card led there', async ({ page, backend }) => {
  const [, bike] = backend.world.vehicles;
  await startOn(page, { name: 'FitnessHelpService', params: { vehicle: bike } });
  await press(page, 'Get Started');
  await expect(page.getByRole('radio')).toHaveText([/Toyota Allion/]);
  await expect(page.getByRole('radio')).not.toBeChecked();
  await press(page, 'Next');
  await expect(page.getByText('Please fill in: Vehicle')).toBeVisible();
});

test('the fees of the yearly papers follow what was corrected, and what is paid through Torvana', async ({
  page,
  backend,
}) => {
  await startOn(page, { name: 'FitnessHelpService', params: { id: 119 } });
  await pickVehicle(page, 'Get Started');
  await priced(page, '34,194');
  await page.getByRole('textbox', { name: 'CC' }).fill('২,০০০');
  await pressBack(page);
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await press(page, 'Next');
  await expect(page.getByRole('textbox', { name: 'CC' })).toHaveValue('2000');
  await priced(page, '62,644');
  const seats = page.getByRole('textbox', { name: 'Number of seats' });
  await seats.fill('-4');
  await expect(page.getByRole('alert').filter({ hasText: 'Type a whole number' })).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByText(/Please (fill in|correct): Number of seats/)).toBeVisible();
  await breakCall(page, 'GET_FITNESS_HELP_PRICE', 'refused', 1);
  await seats.fill('5');
  await press(page, 'Next');
  await press(page, 'Try again');
  await priced(page, '62,644');
  // So soon after the last press and so near to it, a click would count as its second half.
  await page.getByRole('button', { name: 'Fitness Fee ৳1892', exact: true }).press('Enter');
  await press(page, 'Second Year Fitness Fee ৳805');
  await expect(page.getByText('Fitness Fee Vat')).toBeVisible();
  await press(page, 'Tax Token Fee ৳9252');
  await expect(page.getByText('Fitness Fee Vat')).toBeHidden();

  await press(page, 'Next');
  await page.getByRole('switch', { name: 'Driver Support' }).click();
  await page.getByRole('radio', { name: 'Torvana service charge' }).click();
  await priced(page, '2,500');
  await press(page, 'Next');
  await order(page, 'Submit');
  const placed = backend.world.orders.at(-1)!;
  expect(placed).toMatchObject({ ServiceId: 119, fee: 2500 });
  expect(
    Object.fromEntries(placed.answers.map(({ AttributeName, AttributeValue }) => [AttributeName, AttributeValue])),
  ).toMatchObject({
    Vehicle_CC: '2000',
    // His driver fetches the car.
    Address_Address: 'বাসা ২৩, রোড ৭, ধানমন্ডি, ঢাকা ১২০৫',
    'Fitness_Total  Fee': '1087',
    'Vehicle_Need Driver Support': 'true',
    Payment_Type: 'Torvana service charge',
  });
});

for (const { route, id, vehicle, fee, seats } of [
  { route: 'CarInsuranceService', id: 68, vehicle: 'Toyota Allion', fee: 1059, seats: 1 },
  { route: 'BikeInsuranceService', id: 69, vehicle: 'Yamaha FZS', fee: 559, seats: 0 },
] as const) {
  test(`${route}: what is typed goes on the papers, and a lost answer orders no second one`, async ({
    page,
    backend,
  }) => {
    await startOn(page, { name: route, params: { id } });
    await press(page, 'Proceed');
    await expect(page.getByRole('radio')).toHaveCount(1);
    await page.getByRole('radio', { name: vehicle }).click();
    await press(page, 'Next');
    await expect(page.getByRole('textbox', { name: 'Number of seats' })).toHaveCount(seats);
    const owner = page.getByRole('textbox', { name: 'Owner name' });
    await owner.fill(' ');
    await priced(page, fee.toLocaleString('en'));
    await press(page, 'Next');
    await expect(page.getByText('Please fill in: Owner name')).toBeVisible();
    await owner.fill('Rakib Hasan');
    await press(page, 'Next');
    await expect(page.getByText(`Grand Total`)).toBeVisible();
    const before = backend.world.orders.length;
    await breakCall(page, 'PLACE_ORDER', 'lost', 1);
    await press(page, 'Submit');
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
    expect(backend.world.orders.slice(before)).toMatchObject([{ ServiceId: id, fee, customerName: 'Rakib Hasan' }]);
    await press(page, 'Payment Options');
    await expect(page.getByText(fee.toLocaleString('en')).last()).toBeVisible();
  });
}

test('an insurance that is due begins with its vehicle', async ({ page, backend }) => {
  const car = backend.world.vehicles.find(({ Id }) => Id === 101)!;
  Object.assign(car, { LastServicingDate: null, FitnessExpiryDate: null, TaxTokenExpiryDate: null });
  car.InsuranceExpiryDate = '2026-01-05T10:00:00Z';
  await startOn(page, { name: 'Update_VehicleInfo' });
  await page.getByRole('button', { name: /^Car Insurance/ }).click();
  await press(page, 'Proceed');
  await expect(page.getByRole('textbox', { name: 'Registration' })).toHaveValue(car.Registration!);
});

test('a painting is priced by every answer; two garages are asked, and see what is to be painted', async ({
  page,
  backend,
}) => {
  await startOn(page, { name: 'PaintingService', params: { id: 132 } });
  await pickVehicle(page, 'Get Started');
  await priced(page, '55,000');
  await choose(page, /^Color Type/, 'Pearl');
  await priced(page, '71,500');
  await press(page, 'Next');
  await choose(page, /^Booth Type/, 'Non Booth');
  await press(page, 'Next');
  await choose(page, /^Paint option/, 'Without roof');
  await priced(page, '50,500');
  await choosePicture(page, 'Upload picture');
  await expect.poll(() => backend.world.files).toHaveLength(1);
  await expect(page.getByRole('progressbar', { name: 'Uploading' })).toBeHidden();
  await press(page, 'Next');
  await choose(page, 'Cashback', '30% Cashback');
  await priced(page, '38,847');
  await choose(page, 'Cashback', '0% Cashback');
  await pickDay(page);
  await press(page, 'Next');
  for (const index of [0, 1]) await page.getByRole('checkbox').nth(index).click();
  await press(page, 'Next');
  await expect(page.getByRole('button', { name: 'Vehicle: Toyota Allion' })).toBeDisabled();
  const before = backend.world.orders.length;
  await order(page, 'Next', 'Submit');
  const [whole, ...parts] = backend.world.orders.slice(before);
  expect(whole!.answers).toContainEqual(
    expect.objectContaining({ AttributeName: 'Painting_Color Type', AttributeValue: 'Pearl' }),
  );
  expect(whole!.answers).toContainEqual(expect.objectContaining({ AttributeName: 'IMAGE_URL' }));
  expect(parts).toMatchObject([{ ParentId: whole!.RequestId }, { ParentId: whole!.RequestId }]);
});

test('a gas cylinder that has no such size is chosen anew', async ({ page, backend }) => {
  const vehicle = backend.world.vehicles[0];
  await startOn(page, { name: 'LPGConversionService', params: { id: 100, vehicle } });
  for (const name of ['Get Started', 'Next', 'Next']) await press(page, name);
  await choose(page, /^Cylinder Size/, '120 Liter');
  await priced(page, '56,000');
  await pressBack(page);
  await choose(page, /^Cylinder Type/, 'Donut ( Spiral )');
  await press(page, 'Next');
  await press(page, 'Next');
  const missing = page.getByText('Please fill in: Cylinder Size');
  await expect(missing).toBeVisible();
  await pressBack(page);
  await expect(missing).toBeHidden();
  await press(page, 'Next');
  await choose(page, /^Cylinder Size/, '60 Liter');
  await press(page, 'Next');
  await choose(page, 'Cashback', '0% Cashback');
  await pickDay(page);
  await press(page, 'Next');
  await page.getByRole('button', { name: 'Skip' }).click();
  await order(page, 'Submit');
  expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: 100, fee: 52_000 });
});

test('steps that come late are answered, too, and their default takes nothing off before', async ({ page }) => {
  let answer = () => {};
  const isWanted = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/api/v2/getservice', async (route) => {
    await isWanted;
    await route.continue();
  });
  await startOn(page, { name: 'PaintingService', params: { id: 132 } });
  await pickVehicle(page, 'Get Started');
  for (let step = 0; step < 3; step++) await press(page, 'Next');
  await expect(page.getByRole('progressbar', { name: 'Step 5 of 5' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Next' })).toBeDisabled();
  answer();
  await expect(page.getByRole('progressbar', { name: 'Step 7 of 7' })).toBeVisible();
  await priced(page, '55,000');
  await press(page, 'Next');
  await expect(page.getByText('Please fill in: Cashback')).toBeVisible();
  await choose(page, 'Cashback', '30% Cashback');
  await priced(page, '42,308');
  await press(page, 'Next');
  await expect(page.getByText('Choose the service date and confirm that you agree')).toBeVisible();
});
