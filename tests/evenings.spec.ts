import type { Page } from '@playwright/test';
import { resourceIds } from '#/records/resources';
import { newDriver } from '../backend/sample/drivers';
import { anotherPhone, expect, press, shownScreen, startOn, test, type Backend } from './app';
import { offers, search, searchWeekly } from './sharing';

const [customer, driver, neighbour] = ['01711000001', '01711000002', '01711000008'];
const here = { latitude: 23.75, longitude: 90.38 };
test.use({ user: customer, permissions: ['geolocation'], geolocation: here });
test.beforeEach(({ backend: { world } }) => {
  for (const user of [customer, driver, neighbour]) world.users[user]!.CurrentLanguage = 'english';
});

const asked = (phone: Page) => phone.getByText('A customer is looking for you').last().click();
async function phonesOf(page: Page, users: string[], backend: Backend) {
  const phones = [];
  for (const user of users) {
    const phone = await anotherPhone(page, user, backend);
    await phone.context().grantPermissions(['geolocation']);
    await phone.context().setGeolocation(here);
    await phone.goto('/');
    phones.push(phone);
  }
  return phones as [Page, Page];
}

test('of two customers who ask a driver at once, he can take the second when the trip with the first is over', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  const [drivers, neighbours] = await phonesOf(page, [driver, neighbour], backend);
  for (const phone of [page, neighbours]) {
    await search(phone);
    await asked(drivers);
    await expect(drivers.getByText(`+88${phone === page ? customer : neighbour}`).last()).toBeVisible();
  }
  for (const button of ['Confirm', 'Start trip', 'End trip', 'Paid Cash', 'Go to Home page'])
    await press(drivers, button);
  await asked(drivers);
  await press(drivers, 'Confirm');
  await expect.poll(async () => (await shownScreen(page)).params?.ResourcePhone).toBe(`+88${driver}`);
});

test('whoever lets a driver go for him is shown his own, and not that there is no parking place', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  const jamal = '01911222333';
  world.drivers.push({ ...newDriver(22, jamal, customer), Name: 'Jamal' });
  offers(jamal, backend);
  world.shares[0]!.ResourceId = 22;
  const [drivers, neighbours] = await phonesOf(page, [driver, neighbour], backend);
  await page.goto('/');
  await search(neighbours);
  await asked(page);
  await expect(page.getByText('Driver, Jamal')).toBeVisible();
  await press(page, 'Confirm');
  await press(page, 'Start trip');
  await expect(page.getByRole('timer')).toBeVisible();

  offers(neighbour, backend, resourceIds.PARKING);
  offers(driver, backend);
  await search(page, 'ParkingSpaceSearch');
  await asked(neighbours);
  await search(page);
  await asked(drivers);
  await press(drivers, 'Confirm');
  await expect.poll(async () => (await shownScreen(page)).name).toBe('DriverFound');
  await press(neighbours, 'Cancel');
  await expect(page.getByText('No parking space is available now')).toBeVisible();
  expect((await shownScreen(page)).name).toBe('DriverFound');
  await press(drivers, 'Cancel');
  await press(drivers, 'Yes');
  await expect(page.getByRole('heading', { name: 'None available now' })).toBeVisible();
});

test('whoever lets his car and its parking place reads which of them a trip is for, and finds the other one still running', async ({
  page,
  backend,
}) => {
  for (const kind of [resourceIds.PARKING, resourceIds.VEHICLE]) {
    offers(customer, backend, kind);
    Object.assign(backend.world.shares.at(-1)!, { ResourceId: 101 });
  }
  const [neighbours] = await phonesOf(page, [neighbour], backend);
  await page.goto('/');
  for (const name of ['ParkingSpaceSearch', 'VehicleSearch'] as const) {
    await search(neighbours, name);
    await asked(page);
    await press(page, 'Confirm');
    await press(page, 'Start trip');
    await expect(page.getByRole('timer').last()).toBeVisible();
  }
  await expect(page.getByText(/^Vehicle, Toyota Allion/).last()).toBeVisible();
  await press(page, 'End trip');
  await press(page, 'Paid Cash');
  await expect(page.getByText('Payment successful')).toBeVisible();
  await press(page, 'Go Back');
  await expect(page.getByText(/^Parking Space, Toyota Allion/).last()).toBeVisible();
  for (const button of ['End trip', 'Paid Cash', 'Go to Home page']) await press(page, button);
  expect(backend.world.trips).toMatchObject([{ isPaid: true }, { isPaid: true }]);
});

test('a parking place for every week is known as such on a new phone, whatever was looked for since', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  offers(neighbour, backend, resourceIds.PARKING);
  const [neighbours] = await phonesOf(page, [neighbour], backend);
  await searchWeekly(page, 'ParkingSpaceSearch');
  await asked(neighbours);
  await press(neighbours, 'Confirm');
  await expect.poll(async () => (await shownScreen(page)).name).toBe('DriverFound');
  const [found] = world.matches;
  for (let later = 0; later < 12; later++)
    world.matches.push({ ...found!, SearchGroupId: ++world.lastId, asked: [], state: 'over' });

  const fresh = await anotherPhone(page, customer, backend);
  await fresh.goto('/');
  await fresh.getByText('You have an open trip').click();
  await press(fresh, 'Call');
  await expect(fresh.getByText('The parking place is kept for you')).toBeVisible();
});

test('whoever is asked for his parking place while he fills in a form finds it as it was when that is paid', async ({
  page,
  backend,
}) => {
  offers(customer, backend, resourceIds.PARKING);
  const [neighbours] = await phonesOf(page, [neighbour], backend);
  await startOn(page, { name: 'DriverAdd' });
  await page.getByRole('textbox', { name: /Driver.s Name/ }).fill('Jamal');
  await search(neighbours, 'ParkingSpaceSearch');
  await asked(page);
  for (const button of ['Confirm', 'Start trip', 'End trip', 'Paid Cash', 'Go Back']) await press(page, button);
  await expect(page.getByRole('textbox', { name: /Driver.s Name/ })).toHaveValue('Jamal');
});
