import type { Page } from '@playwright/test';
import { breakCall, costs, expect, press, pressDay, priced, startOn, test, type Backend } from './app';

test.use({
  user: '01711000001',
  // Far from every garage.
  geolocation: { latitude: 22.3569, longitude: 91.7832 },
  permissions: ['geolocation'],
});

async function chooseVehicle(page: Page, name: string) {
  await page.getByRole('button', { name: 'Vehicle:' }).click();
  await page.getByRole('radio', { name }).click();
}

const ownPrice = ({ world }: Backend, garage: number, ServiceId: number, Price: number) =>
  world.garages.find(({ Id }) => Id === garage)!.prices.push({ ServiceId, Price });

test('from the page of a garage to the payment there is one price, and one garage', async ({ page, backend }) => {
  await startOn(page, { name: 'garageProile', params: { id: 1873 } });
  await page.getByRole('tab', { name: 'Others' }).click();
  await page.getByRole('button', { name: /^Tyres and Wheels/ }).click();
  await page.getByRole('button', { name: 'Wheel Alignment ৳ 950', exact: true }).click();
  await page.getByRole('checkbox').click();
  await priced(page, '1,550');
  await press(page, 'Submit Order');
  await chooseVehicle(page, 'Toyota Allion');
  await costs(page, '1,550');
  await press(page, 'Next');
  await expect(page.getByRole('button', { name: 'Garage: ধানমন্ডি অটোমোবাইলস' })).toBeDisabled();
  await press(page, 'Submit');
  await press(page, 'Payment Options');
  await costs(page, '1,550');
  expect(backend.world.orders.at(-1)).toMatchObject({ garage: 1873, fee: 1550 });
});

test('a garage that does not do a service neither gets the order nor sets its price', async ({ page, backend }) => {
  const garage = backend.world.garages.find(({ Id }) => Id === 2087)!;
  garage.DisabledServiceIds = [331];
  const garageInfo = { value: 2087, label: garage.Name, rankValue: garage.rank };
  await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 331, garageInfo } });
  await press(page, 'Submit Order');
  await chooseVehicle(page, 'Toyota Allion');
  await expect(page.getByText('ঢাকা অটো কেয়ার doesn’t do this')).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByRole('button', { name: 'Garage: Select Garage' })).toBeEnabled();
  await press(page, 'Submit');
  await expect(page.getByText('successfully')).toBeVisible();
  expect(backend.world.orders.at(-1)).toMatchObject({ garage: 3114, fee: 1000 });
});

test('a garage that paints no more is not asked to', async ({ page, backend }) => {
  const garage = backend.world.garages.find(({ Id }) => Id === 2087)!;
  garage.DisabledServiceIds = [132];
  const garageInfo = { value: 2087, label: garage.Name, rankValue: garage.rank };
  const vehicle = backend.world.vehicles[0];
  await startOn(page, { name: 'PaintingService', params: { id: 132, vehicle, garageInfo } });
  await press(page, 'Get Started');
  for (let step = 0; step < 3; step++) await press(page, 'Next');
  await page.getByRole('button', { name: 'Cashback' }).click();
  await page.getByRole('radio', { name: '0% Cashback', exact: true }).click();
  await page.getByRole('button', { name: /Please select service date/ }).click();
  await press(page, 'Next month');
  await pressDay(page, 15);
  await press(page, 'Next');
  await expect(page.getByText(`${garage.Name} doesn’t do this`)).toBeVisible();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await expect(page.getByRole('checkbox', { name: garage.Name })).toBeHidden();
  await press(page, 'Next');
  await press(page, 'Next');
  await press(page, 'Submit');
  await expect(page.getByText('successfully')).toBeVisible();
  expect(backend.world.orders.at(-1)!.garage).not.toBe(2087);
});

test('a garage without a booth does what its page offers, paint in the open, and nobody is asked about a booth', async ({
  page,
  backend,
}) => {
  const garage = backend.world.garages.find(({ Id }) => Id === 2087)!;
  garage.details = { ...garage.details, HasPaintBooth: false };
  garage.prices = [{ ServiceId: 132, VehicleType: 1, IsBoothForPaintSvc: false, Price: 42_000 }];
  await startOn(page, { name: 'garageProile', params: { id: 2087 } });
  await page.getByRole('tab', { name: 'Paint' }).click();
  await page.getByRole('button', { name: /^Full Body Paint ৳ 42,000/ }).click();
  await press(page, 'Get Started');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await press(page, 'Next');
  await press(page, 'Next');
  await expect(page.getByRole('status')).toHaveText('৳ 42,000');
  await expect(page.getByText('Booth Type')).toBeHidden();
});

test('who waits for a garage with a price of its own agrees to what he then pays', async ({ page, backend }) => {
  ownPrice(backend, 2087, 301, 10_000);
  await startOn(page, { name: 'garageProile', params: { id: 2087 } });
  await page.getByRole('tab', { name: 'Paint' }).click();
  await page.getByRole('button', { name: /^Ceramic Coating ৳ 10,000/ }).click();
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await press(page, 'Next');
  await page.getByRole('button', { name: 'Cashback' }).click();
  await page.getByRole('radio', { name: '30% Cashback' }).click();
  await page.getByRole('button', { name: /Please select service date/ }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page
    .getByRole('button', { name: /\b15\b/ })
    .last()
    .click();
  await page.getByRole('switch').click();
  await press(page, 'Next');
  await expect(page.getByText('received your payment BDT 7,693')).toBeVisible();
  await page.getByRole('textbox', { name: 'Email address' }).fill('rakib@example.com');
  await press(page, 'Submit Order');
  await expect(page.getByRole('button', { name: 'Vehicle: Toyota Allion' })).toBeDisabled();
  await costs(page, '7,693');
  await press(page, 'Submit');
  await press(page, 'Payment Options');
  await costs(page, '7,693');
  expect(backend.world.orders.at(-1)).toMatchObject({ garage: 2087, fee: 7693, cashBack: 2307 });
});

test('the price stays while a coupon can not be checked, and the order waits for it', async ({ page }) => {
  await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 302 } });
  await press(page, 'Submit Order');
  await chooseVehicle(page, 'Toyota Allion');
  await breakCall(page, 'VERIFY_COUPON_CODE', 'offline');
  await page.getByRole('textbox', { name: 'Coupon' }).fill('torvana10');
  await press(page, 'Next');
  const retry = page.getByRole('button', { name: 'Coupon not checked. Try again' });
  await expect(retry).toBeVisible();
  await costs(page, '900');
  await breakCall(page, 'VERIFY_COUPON_CODE');
  await retry.click();
  await costs(page, '810');
});

test('a list of cashback that can not be read offers none', async ({ page }) => {
  const unreadable = { CashBackPercentAndWaitingDaysJson: '[{"Cash' };
  await page.route('**/api/v2/getservice', async (route) => {
    const reply = await route.fetch();
    const { Data } = await reply.json();
    await route.fulfill({ json: { Data: { ...Data, Service: { ...Data.Service, ...unreadable } } } });
  });
  await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 301 } });
  await press(page, 'Submit Order');
  await costs(page, '18,000');
  await expect(page.getByText('Desired Date Time')).toBeVisible();
});
