import type { Page } from '@playwright/test';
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
  startOn,
  test,
} from './app';
import type { Backend } from './app';
import { offers } from './sharing';

const [customer, driver] = ['01711000001', '01711000002'];
const banani = { latitude: 23.794, longitude: 90.4043 };
test.use({ user: customer });

/** From the first page of a search to its last. */
async function toArea(page: Page) {
  await press(page, 'Proceed');
  await page.getByRole('radio', { name: 'Just once' }).click();
  await next(page);
  await expect(page.getByRole('heading', { name: 'Which area?' })).toBeVisible();
}

/** What the provider's phone was told last. */
const told = ({ world }: Backend) =>
  JSON.parse(world.pushes.findLast(({ phone }) => phone === driver)!.message.data!.ScreenParameter!);

test.describe('Whoever needs a driver', () => {
  test.use({ permissions: ['geolocation'], geolocation: banani });

  test('sees him come as soon as he has accepted, and can cancel for a while', async ({ page, backend }) => {
    offers(driver, backend);
    await startOn(page, { name: 'DriverSearch', params: { isActive: true } });
    await toArea(page);
    await press(page, 'Find now');
    await expect(page.getByText('Search in progress')).toBeVisible();
    const [search] = await sentTo(page, 'RESOURCE_SCHEDULE_SEARCH');
    expect(search).toMatchObject({
      ResourceType: resourceIds.DRIVER,
      IsRecurring: false,
      Lattitude: banani.latitude,
      Duration: 4,
      DurationIn: 'hour',
      dayTime: [{ isActive: true, slots: [{ toTime: null, toDate: null }] }],
    });

    const request = told(backend);
    const phone = await anotherPhone(page, driver, backend);
    const answer = { authtoken: `token of ${driver}`, SearchGroupId: request.SearchGroupId, Accepted: true };
    await phone.request.post('/api/ResourceSharing/SaveResourceSharingStatus', {
      data: { ...answer, ResourceProfileId: request.ProfileId },
    });
    await expect(page.getByText('Verified')).toBeHidden();
    await page.getByRole('button', { name: backend.world.users[driver]!.Name! }).click();
    await expect(page.getByText('Verified')).toBeVisible();
    await press(page, 'Cancel');
    await breakCall(page, 'SAVE_RESOURCE_SHARING_STATUS', 'offline', 1);
    await press(page, 'Yes');
    await expect(page.getByText('Network error')).toBeVisible();
    await press(page, 'Yes');
    await expect.poll(async () => (await shownScreen(page)).name).toBe('Home_Screen');
    expect(told(backend)).toMatchObject({ IsCustomerCanceled: true });
  });

  test('is told when nobody comes, and reads later what came of it', async ({ page }) => {
    await startOn(page, { name: 'DriverSearch', params: { isActive: true } });
    await toArea(page);
    await breakCall(page, 'RESOURCE_SCHEDULE_SEARCH', 'refused', 1);
    await press(page, 'Find now');
    await expect(page.getByText('Refused')).toBeVisible();
    await press(page, 'Find now');
    await expect(page.getByRole('heading', { name: 'None available now' })).toBeVisible();
    await pressBack(page);
    await openScreens(page, { name: 'Home_Screen' }, { name: 'rsHistory', params: { resourceType: 2 } });
    await page.getByRole('button', { name: 'Driver' }).click();
    await expect(page.getByText('None found')).toBeVisible();
  });

  test('hears after a minute that it takes longer; after three nobody is cancelled any more', async ({ page }) => {
    await page.clock.install();
    await startOn(page, { name: 'DriverSearching' });
    await expect(page.getByText('Search in progress')).toBeVisible();
    await page.clock.runFor(59_000);
    await expect(page.getByText('No driver found')).toBeHidden();
    await page.clock.runFor(2000);
    await expect(page.getByText('No driver found')).toBeVisible();
    await press(page, 'OK');
    expect((await shownScreen(page)).name).toBe('Home_Screen');

    await openScreens(page, { name: 'Home_Screen' }, { name: 'VehicleSearching' });
    await expect(page.getByRole('button', { name: 'Cancel' })).toBeEnabled();
    await page.clock.runFor(181_000);
    await expect(page.getByRole('button', { name: 'Cancel' })).toBeDisabled();
  });
});

test.describe('A search', () => {
  test('goes by the chosen area where the phone is not found, and needs one of the two', async ({ page, backend }) => {
    delete backend.world.addresses[customer];
    Object.assign(backend.world.users[customer]!, { Address: null });
    offers(driver, backend, resourceIds.PARKING);
    await startOn(page, { name: 'ParkingSpaceSearch', params: { isActive: true } });
    await toArea(page);
    await press(page, 'Find now');
    await expect(page.getByText(/position can’t be found/)).toBeVisible();
    expect(await sentTo(page, 'RESOURCE_SCHEDULE_SEARCH')).toEqual([]);

    await page.getByRole('button', { name: 'Zoom in' }).click();
    await page.mouse.move(200, 400);
    await page.mouse.down();
    await page.mouse.move(200, 500, { steps: 5 });
    await page.waitForTimeout(100);
    await page.mouse.up();
    await press(page, 'Find now');
    await expect(page.getByText('Search in progress')).toBeVisible();
    const [search] = await sentTo(page, 'RESOURCE_SCHEDULE_SEARCH');
    expect(search).toMatchObject({ ResourceType: resourceIds.PARKING });
    expect(search).not.toHaveProperty('Duration');
    expect(search!.Lattitude).toBeGreaterThan(23.78);
  });

  test('that is switched off says so at its end, and sends nothing', async ({ page }) => {
    await startOn(page, { name: 'VehicleSearch' });
    await press(page, 'Proceed');
    await choose(page, /^Select Vehicle/, 'Microbus');
    await next(page);
    await page.getByRole('radio', { name: 'I need regularly' }).click();
    await page.getByRole('checkbox', { name: 'Monday' }).click();
    await next(page);
    await expect(page.getByText('Choose the days, and the hours of each')).toBeVisible();
    await page.getByRole('checkbox', { name: 'Full time' }).click();
    await next(page);
    await press(page, 'Find now');
    await expect(page.getByRole('heading', { name: 'This service is not activated yet' })).toBeVisible();
    expect(await sentTo(page, 'RESOURCE_SCHEDULE_SEARCH')).toEqual([]);
    await pressBack(page);
    await expect(page.getByRole('heading', { name: 'Which area?' })).toBeVisible();
  });
});
