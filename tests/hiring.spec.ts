import type { Page } from '@playwright/test';
import { resourceIds } from '#/records/resources';
import { anotherPhone, breakCall, expect, next, press, sentTo, shownScreen, startOn, test } from './app';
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
});
