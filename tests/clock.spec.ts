import type { Page } from '@playwright/test';
import { findService } from '../backend/sample/catalogue';
import { anotherPhone, choose, expect, next, press, pressDay, sentTo, startOn, test } from './app';
import { offers, search } from './sharing';

test.use({ user: '01711000001' });

test('what happened grows old on the screen, too', async ({ page }) => {
  await page.clock.install();
  await startOn(page, { name: 'notifications' });
  await expect(page.getByText('3 hours ago')).toBeVisible();
  await page.clock.fastForward('08:00:00');
  await expect(page.getByText('11 hours ago')).toBeVisible();
  await expect(page.getByText('3 hours ago')).toBeHidden();
});

/** Puts a phone's clock wrong by so many days. */
async function misset(phone: Page, days: number) {
  await phone.clock.setFixedTime(Date.now() + days * 24 * 60 * 60 * 1000);
  await phone.route('**/GetUserProfile', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, headers: { ...response.headers(), date: new Date().toUTCString() } });
  });
}

test('a phone whose clock is a day behind goes by the time that answers carry', async ({ page }) => {
  await misset(page, -1);
  await startOn(page, { name: 'notifications' });
  await expect(page.getByText('3 hours ago')).toBeVisible();
});

test('a driver whose clock is a day ahead finds the customer who waits for him when he opens the app again', async ({
  page,
  backend,
}) => {
  const driver = '01711000002';
  offers(driver, backend);
  const drivers = await anotherPhone(page, driver, backend);
  await misset(drivers, 1);
  await drivers.goto('/');
  await search(page);
  await drivers.getByText('A customer is looking for you').last().click();
  await press(drivers, 'Confirm');
  const start = drivers.getByRole('button', { name: 'Start trip' });
  await expect(start).toBeVisible();
  // The first answer that carries the time is late.
  await drivers.unrouteAll();
  await drivers.goto('/');
  await expect(start).toBeVisible();
});

test('a time of the day before is no choice for a wash after midnight', async ({ page }) => {
  await page.clock.setFixedTime('2030-12-31T23:50:00+06:00');
  await startOn(page, { name: 'CarWash' });
  await next(page);
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
  await page.getByRole('radio', { name: 'My address' }).click();
  await next(page);
  await expect(page.getByRole('button', { name: /^Washing Date.*Today/ })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Morning' })).toBeDisabled();
  await page.getByRole('radio', { name: 'Evening' }).click();

  await page.clock.setFixedTime('2031-01-01T00:10:00+06:00');
  await expect(page.getByRole('radio', { name: 'Morning' })).toBeEnabled();
  await next(page);
  await expect(page.getByText('The chosen time is over')).toBeVisible();
  await page.getByRole('radio', { name: 'Evening' }).click();
  await next(page);
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  expect(await sentTo(page, 'PLACE_ORDER')).toMatchObject([
    { requestedDateTime: '2031-01-01T00:10:00+06:00', deliveryTimeSlot: 3 },
  ]);
});

test('a time that passes while the order is filled in is chosen anew', async ({ page }) => {
  await page.clock.setFixedTime('2030-12-30T11:55:00+06:00');
  const service = findService(302)!;
  await startOn(page, { name: 'Order_A_Service_Screen_Old', params: { service } });
  await page.getByRole('button', { name: 'Vehicle:' }).click();
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await page.getByRole('button', { name: /^Desired Date Time/ }).click();
  await pressDay(page, 30);
  await page.getByRole('radio', { name: 'Morning' }).click();
  await next(page);
  await page.clock.setFixedTime('2030-12-30T12:05:00+06:00');
  // The app looks at the clock once a second.
  await page.waitForTimeout(1100);
  await press(page, 'Submit');
  await expect(page.getByText('The chosen time is over')).toBeVisible();
  await page.getByRole('radio', { name: 'Noon' }).click();
  await next(page);
  await press(page, 'Submit');
  await expect(page.getByText('submitted successfully')).toBeVisible();
  expect(await sentTo(page, 'PLACE_ORDER')).toMatchObject([
    { requestedDateTime: '2030-12-30 00:00:00', deliveryTimeSlot: 2 },
  ]);
});

test('the day that somebody waits for is chosen anew in the order form once it is over', async ({ page }) => {
  await page.clock.install({ time: '2030-12-30T19:00:00+06:00' });
  await startOn(page, { name: 'ServiceDetails_Screen', params: { id: 301 } });
  await next(page);
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
  await choose(page, /^Cashback/, '0% Cashback');
  await page.getByRole('button', { name: /service date/ }).click();
  await pressDay(page, 30);
  await press(page, 'Submit Order');
  await expect(page.getByText('Problem Type')).toBeVisible();
  const day = page.getByRole('button', { name: /^Desired Date/ });
  await expect(day).toBeHidden();
  await page.clock.fastForward('14:00:00');
  await press(page, 'Submit');
  await expect(page.getByText('The chosen time is over')).toBeVisible();
  await day.click();
  await pressDay(page, 31);
  await press(page, 'Submit');
  await expect(page.getByText('submitted successfully')).toBeVisible();
  expect(await sentTo(page, 'PLACE_ORDER')).toMatchObject([{ requestedDateTime: '2030-12-31 00:00:00' }]);
});

test.describe('The staff of a garage', () => {
  test.use({ user: '01711000003' });

  test('read the sales of the new day after midnight, also when nobody touches the phone', async ({ page }) => {
    await page.clock.install({ time: '2030-12-31T23:50:00+06:00' });
    await startOn(page, { name: 'SPSalesReport' });
    await expect(page.getByText('Since Today')).toBeVisible();
    // What watches the day comes after the first screen.
    await expect.poll(() => sentTo(page, 'SAVE_FIREBASE_TOKEN')).toHaveLength(1);
    const before = (await sentTo(page, 'GET_SP_SALES_REPORT')).length;
    await page.clock.fastForward('20:00');
    await expect.poll(async () => (await sentTo(page, 'GET_SP_SALES_REPORT')).length).toBe(before + 1);
  });

  test('find the days that can be chosen at once where the latest one passed months ago', async ({ page, backend }) => {
    await page.clock.install({ time: '2030-12-30T12:00:00+06:00' });
    const garage = backend.world.garages.find(({ Id }) => Id === 2087)!;
    const NextOffDay = JSON.stringify([{ Date: '2030-09-05 00:00:00' }]);
    garage.wash = { NoOfWashPlant: 2, AverageWashTime: 30, NextOffDay };
    await startOn(page, { name: 'editGarageProile' });
    const day = page.getByRole('button', { name: /^Next off day/ });
    await day.click();
    await pressDay(page, 31);
    await expect(day).toContainText('2030-12-31');
  });
});
