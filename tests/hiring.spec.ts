import type { Page } from '@playwright/test';
import { resourceIds } from '#/records/resources';
import {
  breakCall,
  choose,
  dragMap,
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

test.describe('Whoever needs a driver', () => {
  test.use({ permissions: ['geolocation'], geolocation: banani });

  test('finds him by a message that opens the app, and can cancel once', async ({ page, backend: { world } }) => {
    const found = { ResourceName: 'Rafiqul', ResourcePhone: '+8801711000002', IsNIDVerified: true, ProfileId: 6 };
    const tell = () =>
      world.pushes.push({
        phone: customer,
        message: {
          title: 'We have found somebody',
          body: '',
          data: { ScreenName: 'DriverFound', ScreenParameter: JSON.stringify({ ...found, SearchGroupId: 5 }) },
          opened: true,
        },
      });
    world.users[customer]!.CurrentLanguage = 'english';
    await page.goto('/');
    await expect(page.getByRole('tab').first()).toBeVisible();
    tell();
    await page.reload();
    await page.getByRole('button', { name: 'Rafiqul', expanded: false }).click();
    await expect(page.getByText('Verified')).toBeVisible();
    await press(page, 'Cancel');
    await breakCall(page, 'SAVE_RESOURCE_SHARING_STATUS', 'offline', 1);
    await press(page, 'Yes');
    await expect(page.getByText('Network error')).toBeVisible();
    await press(page, 'Yes');
    // The back end doesn't know this match any more.
    await expect(page.getByText('This request is over')).toBeVisible();
    expect((await shownScreen(page)).name).toBe('Home_Screen');
    expect((await sentTo(page, 'SAVE_RESOURCE_SHARING_STATUS')).at(-1)).toMatchObject({
      SearchGroupId: 5,
      ResourceProfileId: 6,
      CanceledByCustomer: true,
    });

    tell();
    await page.reload();
    await expect(page.getByText('This request is over')).toBeVisible();
    expect((await shownScreen(page)).name).toBe('Home_Screen');
  });

  test('is told when nobody comes, and reads later what came of it', async ({ page }) => {
    await startOn(page, { name: 'DriverSearch', params: { isActive: true } });
    await toArea(page);
    await breakCall(page, 'RESOURCE_SCHEDULE_SEARCH', 'refused', 1);
    await press(page, 'Find now');
    await expect(page.getByText('Refused')).toBeVisible();
    await press(page, 'Find now');
    await expect(page.getByRole('heading', { name: 'None available now' })).toBeVisible();
    expect((await sentTo(page, 'RESOURCE_SCHEDULE_SEARCH')).at(-1)).toMatchObject({
      ResourceType: resourceIds.DRIVER,
      IsRecurring: false,
      Lattitude: banani.latitude,
      Duration: 4,
      DurationIn: 'hour',
      dayTime: [{ isActive: true, slots: [{ toTime: null, toDate: null }] }],
    });
    await pressBack(page);
    await openScreens(page, { name: 'Home_Screen' }, { name: 'rsHistory', params: { resourceType: 2 } });
    await page.getByRole('button', { name: /^Driver/ }).click();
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
    await dragMap(page, 0, 100);
    await press(page, 'Find now');
    await expect(page.getByText('Search in progress')).toBeVisible();
    const [search] = await sentTo(page, 'RESOURCE_SCHEDULE_SEARCH');
    expect(search).toMatchObject({ ResourceType: resourceIds.PARKING, Duration: 4, DurationIn: 'hour' });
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
    await pressBack(page);
    await expect(page.getByRole('heading', { name: 'Search vehicle' })).toBeVisible();
  });

  test('for an order begins with the area, and leaves the rest to be changed', async ({ page, context, backend }) => {
    await context.grantPermissions(['geolocation']);
    await context.setGeolocation(banani);
    const vehicle = backend.world.vehicles.find(({ Id }) => Id === 101)!;
    const orderData = { vehicle, service: { Id: 111 } };
    await startOn(page, { name: 'TechnicianSearch', params: { isActive: true, orderData } });
    await expect(page.getByRole('heading', { name: 'Which area?' })).toBeVisible();
    await pressBack(page);
    await expect(page.getByRole('heading', { name: 'Problem Details' })).toBeVisible();
    await pressBack(page);
    await pressBack(page);
    await expect(page.getByRole('radio', { name: 'Ac Techncian' })).toBeChecked();
    await page.getByRole('radio', { name: 'Wheel/Tyre Technician' }).click();
    await next(page);
    await next(page);
    await next(page);
    await press(page, 'Find now');
    await expect(page).toHaveURL(/TechnicianFound/);
    expect(await sentTo(page, 'REAL_TIME_SERVICE_PROVIDER_SEARCH')).toMatchObject([
      {
        Lattitude: banani.latitude,
        Link: '',
        VehicleNameAndModel: `${vehicle.Brand} ${vehicle.Model} ${vehicle.ManufactureYear}`,
        ServiceProviderType: { HasACService: null, HasWheelAlignment: true, coupon: null },
      },
    ]);
  });
});
