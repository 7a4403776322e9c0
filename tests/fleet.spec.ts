import { newDriver } from '../backend/sample/drivers';
import { newVehicle } from '../backend/sample/vehicles';
import { expect, press, sentTo, startOn, test } from './app';

test.use({ user: '01711000001' });

test.beforeEach(({ backend: { world } }) => {
  for (let index = 0; index < 100; index++) {
    const id = 20_000 + index;
    const Registration = `Dhaka Metro GA-11-${1000 + index}`;
    const named = { Brand: 'Toyota', Model: 'Hiace', ManufactureYear: '2017', Registration, HasResourceSharing: true };
    world.vehicles.push({ ...newVehicle(id, '+8801711000001'), ...named });
    world.drivers.push({ ...newDriver(id, `018400${10_000 + index}`, '01711000001'), Name: `Driver ${index}` });
  }
});

test('a fleet’s drivers aren’t read for every car, however far one scrolls', async ({ page }) => {
  await startOn(page, { name: 'AssignDriver' });
  const last = page.getByRole('group', { name: 'Toyota Hiace 2017 (Dhaka Metro GA-11-1099)' });
  await expect(page.getByRole('group', { name: /GA-11-1000/ })).toBeVisible();
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(last).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [50] });
  // By the home and by the page itself, not by each row.
  expect((await sentTo(page, 'GET_DRIVER_LIST')).length).toBeLessThan(5);
});

test('whoever shares one of many cars waits only for those in sight', async ({ page }) => {
  await startOn(page, { name: 'earningModal' });
  await page.getByRole('button', { name: /^Vehicle Share/ }).click();
  await expect(page.getByRole('button', { name: /GA-11-1003/ })).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect((await sentTo(page, 'DRIVER_SHARE_SHEDULES')).length).toBeLessThan(30);
});

test('orders are narrowed to one of several equal cars by its plate', async ({ page }) => {
  await startOn(page, { name: 'MyOrders_Screen' });
  await press(page, 'Menu');
  await page.getByRole('button', { name: /^Vehicle: / }).click();
  await page.getByPlaceholder('Find now').fill('1007');
  await page.getByRole('radio', { name: /Toyota Hiace 2017/ }).click();
  await expect(page.getByRole('button', { name: /^Vehicle: .*GA-11-1007/ })).toBeVisible();
});
