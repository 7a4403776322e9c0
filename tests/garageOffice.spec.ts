import type { Page } from '@playwright/test';
import { dayText, plainDay, today } from '#/i18n/dates';
import { orderSteps } from '#/records/orders';
import { daysOf } from '#/records/periods';
import {
  anotherPhone,
  breakCall,
  choose,
  expect,
  openScreens,
  press,
  pressBack,
  SENDS,
  sentTo,
  shownScreen,
  startOn,
  test,
} from './app';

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
  const ago = Date.now() - Date.parse(done.steps.find(({ StatusId }) => StatusId === orderSteps.done)!.When);
  done.steps.forEach((step) => (step.When = new Date(Date.parse(step.When) + ago).toISOString()));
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
  await expect(page.getByText('Checked out successful')).toBeVisible();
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

async function openMenu(page: Page) {
  await page.getByRole('button', { name: 'Profile menu' }).click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
}

test('a garage says who works there, and who may manage it', async ({ page, backend }) => {
  const colleague = await anotherPhone(page, '01911330077', backend);
  await startOn(page, { name: 'TechnicianList' });
  // The state is the back end's word, in the language that it knows of the user.
  await page.getByRole('button', { name: /^সুমন মিয়া.*Pending/ }).click();
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await choose(page, /^Status/, 'Active');
  await page.getByRole('switch', { name: /^Permission/ }).click();
  await press(page, 'Save');
  await expect(page.getByText('Saved successfully')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await page.goBack();
  await expect(page.getByRole('button', { name: /^সুমন মিয়া.*Active/ })).toBeVisible();

  // Who has lost the right himself doesn't get in any more; the others keep theirs.
  await colleague.goto('/');
  await openMenu(colleague);
  await expect(colleague.getByText('Technician List')).toBeHidden();
  await page.goto('/');
  await openMenu(page);
  await expect(page.getByText('Technician List')).toBeVisible();

  // Once he is dismissed, its figures are none of his business.
  await startOn(page, { name: 'TechnicianList' });
  await page.getByRole('button', { name: /^সুমন মিয়া/ }).click();
  await choose(page, /^Status/, 'Chancled');
  await press(page, 'Save');
  await expect(page.getByText('Saved successfully')).toBeVisible();
  await startOn(colleague, { name: 'SPSalesReport' });
  await expect(colleague.getByText('You are not allowed to do this')).toBeVisible();
});

test('a garage is asked for its profile until it is saved, washing included', async ({ page: first, backend }) => {
  const { users, garages } = backend.world;
  const garage = garages.find(({ Id }) => Id === 2087)!;
  users['01711000003']!.ServiceProviderAdditionalInformation!.AdvancedProfileUpdated = null;
  const page = await anotherPhone(first, '01711000003', backend);
  await page.goto('/');
  await press(page, 'Begin now');

  await page.getByRole('textbox', { name: 'Garage Name' }).fill('');
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await page.getByRole('textbox', { name: 'Garage Name' }).fill('Tejgaon Auto Care');
  await choose(page, /^Closing Time: 09:00 pm/, '10:30 pm');
  await page.getByRole('switch', { name: 'Paint job' }).click();
  await expect(page.getByRole('switch', { name: 'Paint booth' })).toBeHidden();
  await choose(page, /^#Of wash plants: 2/, '5');
  await page.getByRole('button', { name: 'Off Days: Friday' }).click();
  await page.getByRole('checkbox', { name: 'Thursday' }).click();
  await press(page, 'Done');
  await expect(page.getByRole('button', { name: 'Off Days: Thursday, Friday' })).toBeVisible();

  // Half of it saved is not saved.
  await breakCall(page, 'SAVE_GARAGE_INFO_WASH', 'offline', SENDS);
  await press(page, 'Save');
  await expect(page.getByText('Network error')).toBeVisible();
  await press(page, 'Save');
  await expect(page.getByText('Updated successfully')).toBeVisible();
  expect(garage).toMatchObject({
    Name: 'Tejgaon Auto Care',
    OpenHour: '09:00',
    ClosingHour: '22:30',
    OffDaysList: ['Thursday', 'Friday'],
    details: { HasPaintService: false, HasPaintBooth: true, HasACService: true },
    wash: { NoOfWashPlant: 5, AverageWashTime: 30, NextOffDay: null },
  });
  expect(garage.ImageList).toHaveLength(2);

  await page.goto('/');
  await expect(page.getByText('Entry/Exit')).toBeVisible();
  await expect(page.getByText('Please update your garage profile')).toBeHidden();

  await startOn(page, { name: 'garageProile' });
  await expect(page.getByRole('tab', { name: 'AC' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Paint' })).toBeHidden();
});

test('whoever turns to another customer finds the profile as he left it, and is asked before he drops it', async ({
  page,
}) => {
  await page.addInitScript(() => localStorage.setItem('customerPhone', '01819220045'));
  await page.goto('/');
  await openScreens(
    page,
    { name: 'Home_Screen' },
    { name: 'editGarageProile', params: { id: null } },
    { name: 'maintenanceHistory', params: { details: true, vehicle: { Id: 101 }, customerPhone: '+8801711000001' } },
  );
  await press(page, 'Orders');
  await pressBack(page);
  await pressBack(page);
  await expect(page.getByRole('button', { name: /^Remove picture/ })).toHaveCount(2);
  await press(page, 'Remove picture 2');
  await pressBack(page);
  await press(page, 'Stay');
  await expect(page.getByRole('textbox', { name: 'Garage Name' })).toBeVisible();
});

test('only who may save the profile is asked for it', async ({ page: first, backend }) => {
  const { users, approvals } = backend.world;
  const rights = users['01911330077']!.ServiceProviderAdditionalInformation!;
  approvals['01911330077'] = 2;
  Object.assign(rights, { AdvancedProfileUpdated: null, CanManageGarage: false });
  const page = await anotherPhone(first, '01911330077', backend);
  await page.goto('/');
  await expect(page.getByText('Entry/Exit')).toBeVisible();
  await expect(page.getByText('Please update your garage profile')).toBeHidden();
  await startOn(page, { name: 'garageProile' });
  await expect(page.getByRole('heading', { name: 'ঢাকা অটো কেয়ার' })).toBeVisible();
  const edit = (phone: Page) => phone.getByRole('button', { name: 'Edit', exact: true });
  await expect(edit(page)).toBeHidden();

  await startOn(first, { name: 'garageProile' });
  await expect(edit(first)).toBeVisible();
  const other = backend.world.garages.find(({ Id }) => Id !== 2087)!;
  await startOn(first, { name: 'garageProile', params: { id: other.Id } });
  await expect(first.getByRole('heading', { name: other.Name })).toBeVisible();
  await expect(edit(first)).toBeHidden();
});

test('a garage sets its prices by vehicle, and for painting by all that it depends on', async ({ page }) => {
  await startOn(page, { name: 'SPPriceUpdate' });
  const price = page.getByRole('textbox', { name: 'Price' });
  await page.getByRole('button', { name: 'Full Body Paint' }).click();
  await choose(page, /^Vehicle Type/, 'Car');
  await choose(page, /^Booth Type/, 'Non Booth');
  await choose(page, /^Roof Type/, 'Roof');
  await expect(price).toBeHidden();
  await breakCall(page, 'GET_GARAGE_WISE_SERVICE_PRICE', 'refused', 1);
  await choose(page, /^Color Type/, 'Pearl Color');
  // Nothing is saved over a price that nobody has seen.
  await expect(page.getByRole('button', { name: 'Save' })).toBeHidden();
  await press(page, 'Try again');

  await price.fill('');
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await price.fill('৪৫,০০০');
  const search = page.getByRole('textbox', { name: 'Find now' });
  await search.fill('polish');
  await expect(price).toBeHidden();
  await search.fill('full body');
  await breakCall(page, 'SAVE_SERVICE_PRICE', 'refused', 1);
  await press(page, 'Save: Full Body Paint');
  await press(page, 'Failed to save, try again: Full Body Paint');
  await expect(page.getByRole('button', { name: 'Saved Successfully' })).toBeDisabled();
  expect((await sentTo(page, 'SAVE_SERVICE_PRICE')).at(-1)).toMatchObject({
    Price: '45000',
    ServiceId: 132,
    vehicleType: 1,
    IsBoothForPaintSvc: false,
    WithRoofForPaintSvc: true,
    ColorTypeForPaintSvc: 2,
  });

  await choose(page, /^Color Type/, 'Regular Color');
  await expect(price).not.toHaveValue('45000');
  await choose(page, /^Color Type/, 'Pearl Color');
  await expect(price).toHaveValue('45000');

  // Its own price taken back, the garage asks what all do.
  await price.fill('0');
  await press(page, 'Save: Full Body Paint');
  await expect(price).toHaveValue(/^[1-9]\d*$/);
  await expect(price).not.toHaveValue('45000');
});

test.describe('With large texts', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('no amount of a report is broken', async ({ page, backend }) => {
    for (const order of backend.world.orders) order.fee *= 1000;
    await page.addInitScript(() => {
      const { insertRule } = CSSStyleSheet.prototype;
      CSSStyleSheet.prototype.insertRule = function (rule: string, at?: number) {
        const large = rule.replace(/(font-size):([\d.]+)px/g, (_, name, size) => `${name}:${size * 2}px`);
        return insertRule.call(this, large, at);
      };
    });
    await startOn(page, { name: 'SPSalesReport' });
    await page.getByRole('radio', { name: 'This Month' }).click();
    const amounts = page.getByText(/^৳\d{4,}$/);
    await expect(amounts.nth(2)).toBeVisible();
    const heights = await amounts.evaluateAll((texts) =>
      texts.map((text) => text.getBoundingClientRect().height / parseFloat(getComputedStyle(text).fontSize)),
    );
    expect(Math.max(...heights)).toBeLessThan(2);
  });
});
