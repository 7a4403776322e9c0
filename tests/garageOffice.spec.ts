import { dayText, plainDay, today } from '#/i18n/dates';
import { daysOf } from '#/records/periods';
import { breakCall, choose, expect, press, pressBack, sentTo, shownScreen, startOn, test } from './app';

test.use({ user: '01711000003' });

test('the sales report says what a period brought, and who got what of each sale', async ({ page, backend }) => {
  const { orders, jobCards } = backend.world;
  const repair = orders.find(({ ServiceId, garage }) => ServiceId === 222 && garage === 2087)!;
  const card = jobCards.find(({ ServiceRequestId }) => ServiceRequestId === repair.RequestId)!;
  card.JobStatus = 11;
  orders.forEach((order) => (order.orderDate = '2020-01-01T06:00:00Z'));
  const wash = orders.find(({ ServiceId, garage }) => ServiceId === 106 && garage === 2087)!;
  wash.orderDate = new Date().toISOString();
  repair.orderDate = dayText(daysOf('month', today()).start);

  await startOn(page, { name: 'SPSalesReport' });
  await expect(page.getByText('Since Today')).toBeVisible();
  await page.getByRole('button', { name: `${wash.RequestId} ` }).click();
  await expect(page.getByRole('dialog')).toContainText('Torvana Commission৳150Garrage Commission৳1350');
  await press(page, 'Close');

  // An answer that another choice has overtaken is dropped.
  await breakCall(page, 'GET_SP_SALES_REPORT', 'slow', 1);
  const pick = (name: string) => page.getByRole('radio', { name, exact: true }).click();
  await pick('This Week');
  await pick('This Month');
  const row = page.getByRole('button', { name: `${repair.RequestId} ` });
  await expect(row).toContainText('৳6200৳');
  await row.click();
  const bill = page.getByRole('dialog');
  await expect(bill).toContainText('Bill for parts:1) Shock Absorber Allion-48510Sales Amount৳3500');
  await expect(bill).toContainText('Bill for tasks:1) সামনের সাসপেনশন রিপেয়ারSales Amount৳2700');
  await press(page, 'Close');

  await choose(page, /^Status/, 'Ongoing');
  await expect(page.getByText('No sales found')).toBeVisible();
  expect((await sentTo(page, 'GET_SP_SALES_REPORT')).at(-1)).toMatchObject({ status: 4, pageIndex: 0, pageSize: 20 });
  expect((await sentTo(page, 'GET_SP_SALES_REPORT')).at(-1)).not.toHaveProperty('startDate');
});

test('the report on people says what their work took and brought', async ({ page, backend }) => {
  const { orders } = backend.world;
  const done = orders.find(({ ServiceId, garage }) => ServiceId === 107 && garage === 2087)!;
  done.orderDate = new Date().toISOString();
  await startOn(page, { name: 'Performance' });
  // 3,999 taka, of which a tenth isn't the garage's, in two hours.
  await expect(page.getByText('2 Hours')).toBeVisible();
  await expect(page.getByText('৳3599', { exact: true })).toBeVisible();
  await expect(page.getByText('৳1799.5/hr')).toBeVisible();
  await page.getByRole('radio', { name: 'This Week' }).click();
  const { start, end } = daysOf('week', today());
  const midnight = (day: Date) => `${plainDay(day)} 00:00:00`;
  await expect
    .poll(async () => (await sentTo(page, 'GET_PERF_HISTORY')).at(-1))
    .toMatchObject({ StartDate: midnight(start), EndDate: midnight(end), PageNumber: 0 });
  const asked = (await sentTo(page, 'GET_PERF_HISTORY')).length;
  await choose(page, /^Select Technician/, 'আরিফুল ইসলাম');
  expect(await sentTo(page, 'GET_PERF_HISTORY')).toHaveLength(asked);
});

test('who checks in has to be in his garage', async ({ page, context, backend }) => {
  const garage = backend.world.garages.find(({ Id }) => Id === 2087)!;
  const stand = (latitude: number) => context.setGeolocation({ latitude, longitude: garage.Longitude });
  await startOn(page, { name: 'CheckInOut' });
  await press(page, 'Check In');
  await expect(page.getByText('Your position could not be found')).toBeVisible();
  await context.grantPermissions(['geolocation']);
  await stand(garage.Latitude + 0.1);
  await press(page, 'Check In');
  await expect(page.getByText('You have to be in the garage')).toBeVisible();
  await stand(garage.Latitude);
  await press(page, 'Check In');
  await expect(page.getByText('Checked in successful')).toBeVisible();
  // An answer that is lost on the way has counted all the same.
  await breakCall(page, 'SAVE_SERVICE_PROVIDER_CHECK_IN_OUT', 'lost', 1);
  await press(page, 'Check Out');
  await expect(page.getByRole('button', { name: 'Check In' })).toBeVisible();
  expect(backend.world.checkedIn).toEqual([]);
});

test('what came through the gate leads to its vehicle, or to the search for it', async ({ page, backend }) => {
  const [known, unknown] = backend.world.passages;
  await startOn(page, { name: 'VehicleEntryExit' });
  await expect(page.getByRole('heading', { name: 'Entry/Exit(1)' })).toBeVisible();
  await page.getByRole('button', { name: known!.license_plate_number }).click();
  await expect(page).toHaveURL(/maintenanceHistory/);
  await pressBack(page);
  await press(page, 'Menu');
  await page.getByRole('radio', { name: 'Exit' }).click();
  await press(page, 'Close');
  await expect(page.getByText(known!.license_plate_number)).toBeHidden();
  expect((await sentTo(page, 'GET_MANY_TRAFFIC_ACTIVITY')).at(-1)).toMatchObject({
    garage_id: '2087',
    entry_state: false,
    StartDate: null,
  });
  await page.getByRole('button', { name: unknown!.license_plate_number }).click();
  await expect(page).toHaveURL(/Update_VehicleInfo/);
  expect((await shownScreen(page)).params!.undetectedItem).toEqual(unknown);
});

test('the vehicles that a garage has worked on are found by their owner', async ({ page }) => {
  await startOn(page, { name: 'SpServicedVehicle' });
  await expect(page.getByRole('button', { name: 'রাকিব হাসান' })).toHaveCount(2);
  await page.getByLabel('Search using phone number').fill('01819220045');
  await press(page, 'Search');
  await expect(page.getByRole('button', { name: 'রাকিব হাসান' })).toHaveCount(0);
  await page.getByRole('button', { name: 'শারমিন সুলতানা' }).click();
  await expect(page).toHaveURL(/maintenanceHistory/);
  expect((await shownScreen(page)).params).toMatchObject({ customerPhone: '+8801819220045', fromSP: true });
});
