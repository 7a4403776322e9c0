import type { Page } from '@playwright/test';
import { paperDay } from '#/i18n/dates';
import { resourceIds } from '#/records/resources';
import {
  anotherPhone,
  breakCall,
  choose,
  expect,
  next,
  openScreens,
  press,
  pressBack,
  sentTo,
  shownScreen,
  signIn,
  startOn,
  test,
} from './app';
import { offers, search } from './sharing';

const [customer, driver, other] = ['01711000008', '01711000002', '01711000001'];
test.use({ user: customer, permissions: ['geolocation'], geolocation: { latitude: 23.75, longitude: 90.38 } });

/** Messages come in the language of their reader. */
test.beforeEach(({ backend: { world } }) => {
  for (const user of [customer, driver, other]) world.users[user]!.CurrentLanguage = 'english';
});

/** The customer looks for a driver, whose phone tells him so. */
async function ask(page: Page, driversPhone: Page) {
  await search(page);
  await expect(page.getByRole('heading', { name: 'Search in progress' })).toBeFocused();
  await driversPhone.getByText('A customer is looking for you').click();
  await expect(driversPhone.getByText(/^\w+day at .* for 4 hours$/).last()).toBeVisible();
}

test("a match's life, from the offered hours to the paid trip", async ({ page, backend }) => {
  const phone = await anotherPhone(page, driver, backend);
  await startOn(phone, { name: 'resourceShare', params: { resourceType: resourceIds.DRIVER } });
  await press(phone, 'Get Started');
  await phone.getByRole('checkbox', { name: paperDay(new Date().toISOString(), 'dddd') }).click();
  await phone.getByRole('checkbox', { name: 'When possible' }).click();
  for (const end of [/^Start time/, /^End time/]) await choose(phone, end, '12:00 am');
  await next(phone);
  await phone.getByRole('textbox').fill('Road 7, Dhanmondi');
  await next(phone);
  await next(phone);
  for (const box of await phone.getByRole('checkbox').all()) await box.click();
  await press(phone, 'Submit');
  await expect(phone.getByText('Sharing information saved successfully')).toBeVisible();

  await ask(page, phone);
  await breakCall(page, 'SAVE_RESOURCE_SHARING_STATUS', 'lost', 1);
  await press(phone, 'Confirm');
  await expect(phone.getByRole('heading', { name: /for 4 hours$/ })).toBeFocused();
  await expect.poll(async () => (await shownScreen(page)).name).toBe('DriverFound');
  const { Name } = backend.world.users[driver]!;
  const marker = page.getByRole('button', { name: Name! }).filter({ has: page.getByRole('img') });
  await marker.press('Enter');
  await expect(page.getByRole('button', { name: `Name: ${Name}` })).toBeAttached();

  await press(phone, 'Start trip');
  await expect(page.getByText('Your trip started')).toBeVisible();
  await expect(phone.getByRole('timer')).toHaveText(/^00:00:0[1-9]$/);

  // The driver's phone was switched off on the way.
  await phone.goto('/');
  await expect(phone.getByRole('timer')).toBeVisible();
  await pressBack(phone);
  await press(phone, 'Stay');
  await press(phone, 'End trip');
  await expect(phone.getByText('BDT 450')).toBeVisible();
  await press(phone, 'Paid Cash');
  await expect(phone.getByText('Payment successful')).toBeVisible();
  expect(backend.world.trips).toMatchObject([{ customer, isPaid: true }]);
  expect(await sentTo(page, 'RESOURCE_SHARING_SAVE_LOG')).toHaveLength(3);

  await phone.goto('/');
  await expect(phone.getByRole('tab').first()).toBeVisible();
  expect((await shownScreen(phone)).name).toBe('Home_Screen');
});

test('either side cancels, and the other one sees it at once; what comes late changes nothing', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  await ask(page, phone);
  const { params: request } = await shownScreen(phone);
  await press(phone, 'Confirm');
  await expect(phone.getByRole('button', { name: 'Start trip' })).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await press(page, 'Yes');
  await expect(phone.getByText('Your request has been cancelled')).toBeVisible();
  await press(phone, 'OK');
  expect((await shownScreen(phone)).name).toBe('Home_Screen');
  await openScreens(phone, { name: 'Home_Screen' }, { name: 'OrderForResource', params: request as never });
  await expect(phone.getByText('This request is over')).toBeVisible();
  expect((await shownScreen(phone)).name).toBe('Home_Screen');

  await ask(page, phone);
  await press(phone, 'Confirm');
  await press(phone, 'Cancel');
  await press(phone, 'Yes');
  await expect(page.getByText('None available now')).toBeVisible();
  await expect.poll(async () => (await shownScreen(phone)).name).toBe('Home_Screen');
});

test('who says no with one of his offers is asked for the other; a customer who calls him hears what comes of it', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  await ask(page, phone);
  await press(phone, 'Cancel');
  await phone.getByText('A customer is looking for you').click();
  await press(phone, 'Confirm');
  await press(page, 'Call');
  await expect(page.getByRole('heading', { name: / is coming$/ })).toBeVisible();
  await press(phone, 'Cancel');
  await press(phone, 'Yes');
  await expect(page.getByText('None available now')).toBeVisible();
  await pressBack(page);
  expect((await shownScreen(page)).name).toBe('Home_Screen');
});

test('a customer who cancels takes along only his own request, also when the acceptance is still on its way', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  await ask(page, phone);
  const others = await anotherPhone(page, other, backend);
  await ask(others, phone);
  const isCancelled = phone.getByText('Your request has been cancelled');
  await search(page);
  await expect(isCancelled).toBeVisible();
  await press(phone, 'OK');
  expect(await shownScreen(phone)).toMatchObject({
    name: 'OrderForResource',
    params: { CustomerPhone: `+88${other}` },
  });

  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  await phone.route('**/SaveResourceSharingStatus', async (route) => {
    const response = await route.fetch();
    await arrival;
    await route.fulfill({ response });
  });
  await press(phone, 'Confirm');
  await expect.poll(async () => (await shownScreen(others)).name).toBe('DriverFound');
  await press(others, 'Cancel');
  await press(others, 'Yes');
  await expect(isCancelled).toBeVisible();
  const answered = phone.waitForResponse('**/SaveResourceSharingStatus');
  arrive();
  await answered;
  await press(phone, 'OK');
  await expect.poll(async () => (await shownScreen(phone)).name).toBe('Home_Screen');
});

test.describe('Whoever looks for a driver', () => {
  test.use({ user: other });

  test('knows who is on his way, though the search was lost, the app closed, or somebody else comes', async ({
    page,
    backend,
  }) => {
    for (const provider of [driver, customer]) offers(provider, backend);
    const [phone, others] = [await anotherPhone(page, driver, backend), await anotherPhone(page, customer, backend)];
    for (const one of [phone, others]) await one.goto('/');
    const found = async () => (await shownScreen(page)).params?.ResourcePhone;
    await breakCall(page, 'RESOURCE_SCHEDULE_SEARCH', 'lost', 1);
    await search(page);
    await expect(page.getByText('Network error')).toBeVisible();
    // The local back end sends its messages with the next call that it answers.
    await breakCall(page, 'RESOURCE_SCHEDULE_SEARCH');
    await phone.getByText('A customer is looking for you').click();
    await press(phone, 'Confirm');
    await expect.poll(found).toBe(`+88${driver}`);
    await expect(page.getByRole('button', { name: 'Call', exact: true })).toBeVisible();
    await page.goto('/');
    await expect.poll(found).toBe(`+88${driver}`);

    await press(phone, 'Cancel');
    await press(phone, 'Yes');
    await expect(page.getByText('None available now')).toBeVisible();
    await others.getByText('A customer is looking for you').click();
    await press(others, 'Confirm');
    await expect.poll(found).toBe(`+88${customer}`);
    await pressBack(page);
    await page.goto('/');
    await expect.poll(found).toBe(`+88${customer}`);

    // He taps the old word that the first one doesn't come.
    const { pushes, matches, shares } = backend.world;
    const about = { SearchGroupId: matches.at(-1)!.SearchGroupId, ProfileId: shares[0]!.ResourceProfileId };
    const data = { ScreenName: 'ResourceNotFound', ScreenParameter: JSON.stringify(about) };
    pushes.push({ phone: other, message: { title: 'Late', body: '', data, opened: true } });
    await page.goto('/');
    await expect.poll(() => backend.world.pushes.length).toBe(0);
    await page.waitForLoadState('networkidle');
    await expect.poll(found).toBe(`+88${customer}`);
  });
});

test('whoever has put off his name is shown after a restart who is on his way, and then how far the trip is', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  await ask(page, phone);
  await press(phone, 'Confirm');
  await expect(page.getByRole('button', { name: 'Call' })).toBeVisible();
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Call' })).toBeVisible();

  // He reads something else when the trip begins, and leaves the message alone.
  const found = await shownScreen(page);
  await openScreens(page, { name: 'UpdateNameEmail' }, found as never, { name: 'LocationShare' });
  await press(phone, 'Start trip');
  await expect(page.getByText('Have a good journey')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('timer')).toBeVisible();
  const data = { ScreenName: 'DriverFound', ScreenParameter: JSON.stringify(found.params) };
  backend.world.pushes.push({ phone: customer, message: { title: 'Late', body: '', data, opened: true } });
  await page.goto('/');
  await expect(page.getByRole('timer')).toBeVisible();

  await press(phone, 'End trip');
  await expect(page.getByText('BDT 500')).toBeVisible();
  await press(page, 'OK');
  backend.world.pushes.push({ phone: customer, message: { title: 'Late', body: '', data, opened: true } });
  await page.goto('/');
  await expect(page.getByText('This request is over')).toBeVisible();
  expect((await shownScreen(page)).name).toBe('UpdateNameEmail');
});

test.describe('A guest', () => {
  test.use({ user: null });

  test('signs in on the way to a driver, and goes on there', async ({ page, backend }) => {
    offers(driver, backend);
    await startOn(page, { name: 'DriverSearch', params: { isActive: true } });
    await press(page, 'Proceed');
    await press(page, 'Sign In');
    await signIn(page, other);
    await page.getByRole('radio', { name: 'Just once' }).click();
    await next(page);
    await press(page, 'Find now');
    await expect(page.getByText('Search in progress')).toBeVisible();
  });
});

test('a demonstration of a match sends nothing before it is pressed', async ({ page }) => {
  await startOn(page, { name: 'DriverSearching', params: { shows: 'DriverInfoMock' } });
  await page.getByRole('dialog', { name: 'Driver' }).getByRole('button', { name: 'Confirm' }).click();
  const trip = page.getByRole('dialog', { name: 'Trip', exact: true });
  await expect(trip.getByRole('button', { name: 'Start trip' })).toBeVisible();
  expect(await sentTo(page, 'RESOURCE_SHARING_SAVE_LOG')).toHaveLength(0);
  await trip.getByRole('button', { name: 'Start trip' }).click();
  await trip.getByRole('button', { name: 'End trip' }).click();
  await expect(page.getByText('10 Hours')).toBeVisible();
  await expect(trip).toBeHidden();
  await pressBack(page);
  expect((await shownScreen(page)).name).toBe('Home_Screen');
});
