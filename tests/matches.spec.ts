import type { Page } from '@playwright/test';
import { daysFrom, today } from '#/i18n/dates';
import { resourceIds } from '#/records/resources';
import {
  anotherPhone,
  breakCall,
  expect,
  next,
  openScreens,
  press,
  pressDay,
  shownScreen,
  signIn,
  startOn,
  test,
} from './app';
import { offers, search, searchWeekly } from './sharing';

const [customer, driver, neighbour, colleague] = ['01711000001', '01711000002', '01711000008', '01711000003'];
test.use({ user: customer, permissions: ['geolocation'], geolocation: { latitude: 23.75, longitude: 90.38 } });
test.beforeEach(({ backend: { world } }) => {
  for (const user of [customer, driver, neighbour, colleague]) world.users[user]!.CurrentLanguage = 'english';
});

const found = async (page: Page) => (await shownScreen(page)).params?.ResourcePhone;
const asked = (phone: Page) => phone.getByText('A customer is looking for you').last().click();
const end = async (phone: Page) => {
  await press(phone, 'End trip');
  await press(phone, 'Paid Cash');
  await press(phone, 'Go to Home page');
};

test('an evening with two customers, two drivers, a parking place and a car leaves the same on every phone', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  offers(colleague, backend);
  offers(neighbour, backend, resourceIds.PARKING);
  offers(customer, backend, resourceIds.VEHICLE);
  const [drivers, colleagues, neighbours] = [
    await anotherPhone(page, driver, backend),
    await anotherPhone(page, colleague, backend),
    await anotherPhone(page, neighbour, backend),
  ];
  await neighbours.context().grantPermissions(['geolocation']);
  await neighbours.context().setGeolocation({ latitude: 23.75, longitude: 90.38 });
  for (const phone of [drivers, colleagues, neighbours]) await phone.goto('/');

  // The driver's yes is heard, and he isn't told: his phone looks by itself.
  await search(page);
  await asked(drivers);
  await breakCall(page, 'SAVE_RESOURCE_SHARING_STATUS', 'lost', 1);
  await press(drivers, 'Confirm');
  await expect(drivers.getByRole('button', { name: 'Start trip' })).toBeVisible();
  await expect.poll(() => found(page)).toBe(`+88${driver}`);

  // Another kind is another search, and needs another one.
  await search(page, 'ParkingSpaceSearch');
  await asked(neighbours);
  await press(neighbours, 'Confirm');
  await expect.poll(() => found(page)).toBe(`+88${neighbour}`);

  // Whoever is busy isn't asked.
  await search(neighbours);
  await asked(colleagues);
  await press(colleagues, 'Confirm');
  await expect.poll(() => found(neighbours)).toBe(`+88${colleague}`);

  // The customer lets out his car while he waits.
  await search(neighbours, 'VehicleSearch');
  await asked(page);
  await press(page, 'Confirm');
  await expect.poll(() => found(neighbours)).toBe(`+88${customer}`);
  await press(page, 'Start trip');
  await end(page);
  await neighbours.goto('/');
  await expect.poll(() => found(neighbours)).toBe(`+88${colleague}`);

  // A driver signs out on the way, and finds his trip when he is back.
  await press(drivers, 'Start trip');
  await expect(drivers.getByRole('timer')).toBeVisible();
  await openScreens(drivers, { name: 'Home_Screen' }, { name: 'UserProfile_Screen' });
  await press(drivers, 'Sign Out');
  await expect(drivers).toHaveURL(/AppIntro/);
  await openScreens(drivers, { name: 'SignInStepOne_Screen' } as never);
  await signIn(drivers, driver);
  await end(drivers);

  await page.goto('/');
  await expect.poll(() => found(page)).toBe(`+88${neighbour}`);
  await press(page, 'Call');
  await expect(page.getByText('The parking place is kept for you')).toBeVisible();
  await press(colleagues, 'Start trip');
  await expect(neighbours.getByText('Your trip started')).toBeVisible();
  await end(colleagues);
  await press(neighbours, 'OK');
  await expect(neighbours.getByText('BDT 500').last()).toBeVisible();
  expect(backend.world.trips).toMatchObject([
    { customer: neighbour, startedBy: customer, isPaid: true },
    { customer, startedBy: driver, isPaid: true },
    { customer: neighbour, startedBy: colleague, isPaid: true },
  ]);
  await drivers.goto('/');
  await expect(drivers.getByRole('tab').first()).toBeVisible();
  await expect.poll(async () => (await shownScreen(drivers)).name).toBe('Home_Screen');
});

test('a trip goes on on a new phone of the driver, and is over on both when it is paid', async ({ page, backend }) => {
  offers(driver, backend);
  const old = await anotherPhone(page, driver, backend);
  await old.goto('/');
  await search(page);
  await asked(old);
  await press(old, 'Confirm');
  await press(old, 'Start trip');
  await expect(old.getByRole('timer')).toBeVisible();
  const fresh = await anotherPhone(page, driver, backend);
  await fresh.goto('/');
  await fresh.getByText('You have an open trip').click();
  await end(fresh);
  await press(old, 'End trip');
  await expect(old.getByText('This trip is paid already')).toBeVisible();
  await expect.poll(async () => (await shownScreen(old)).name).toBe('Home_Screen');
});

test('what one phone of an account has promised is not passed on by the other, where it still rings', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  const [his, hers] = [await anotherPhone(page, driver, backend), await anotherPhone(page, driver, backend)];
  for (const phone of [his, hers]) await phone.goto('/');
  await search(page);
  await asked(his);
  await asked(hers);
  await press(hers, 'Confirm');
  await expect.poll(() => found(page)).toBe(`+88${driver}`);
  await press(his, 'Cancel');
  await expect(his.getByText('You have accepted this request on another phone')).toBeVisible();
  await expect(his.getByRole('button', { name: 'Start trip' })).toBeVisible();
  await press(his, 'Cancel');
  await press(his, 'Yes');
  await expect(page.getByRole('heading', { name: 'None available now' })).toBeVisible();
});

test('whoever is found before the page of the search has loaded is shown all the same', async ({ page, backend }) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  let load = () => {};
  const loads = new Promise<void>((resolve) => (load = resolve));
  await page.route(/DriverSearching-/, (route) => loads.then(() => route.continue()));
  await search(page);
  await asked(phone);
  await press(phone, 'Confirm');
  await expect(page.getByText('We have found somebody')).toBeVisible();
  load();
  await expect.poll(() => found(page)).toBe(`+88${driver}`);
});

test('whoever has found nobody hears of the first who comes online', async ({ page, backend }) => {
  offers(driver, backend);
  backend.world.shares[0]!.IsAvailable = false;
  const drivers = await anotherPhone(page, driver, backend);
  await search(page);
  await press(page, 'Back to home');
  await startOn(drivers, { name: 'resourceShare', params: { resourceId: null, resourceType: resourceIds.DRIVER } });
  await drivers.getByRole('switch', { name: /^Status/ }).click();
  await asked(drivers);
  await press(drivers, 'Confirm');
  await page.getByText('We have found somebody').last().click();
  await expect.poll(() => found(page)).toBe(`+88${driver}`);
});

test('where news names no match, the search history tells which one it is about', async ({ page, backend }) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  await page.routeWebSocket('**/push?**', (socket) => {
    socket.connectToServer().onMessage((text) => {
      const isNamed = String(text).includes('DriverFound');
      socket.send(isNamed ? text : String(text).replace(/SearchGroupId|ProfileId/g, 'Unknown'));
    });
  });
  await search(page);
  await asked(phone);
  await press(phone, 'Confirm');
  await expect.poll(() => found(page)).toBe(`+88${driver}`);
  // These are about something else.
  for (const ScreenName of ['rsHistory', 'ResourceNotFound'])
    backend.world.pushes.push({
      phone: customer,
      message: { title: `About ${ScreenName}`, body: '', data: { ScreenName, ScreenParameter: '{}' } },
    });

  await search(page);
  await expect(page.getByText('is booked for you at that time already')).toBeVisible();
  await press(page, 'Show');
  await expect.poll(() => found(page)).toBe(`+88${driver}`);
  await press(phone, 'Start trip');
  await press(page, 'OK');
  await expect(page.getByRole('timer')).toBeVisible();
  await press(phone, 'End trip');
  await expect(page.getByText('BDT 500')).toBeVisible();
});

test('a driver who is hired for every week starts each of its days', async ({ page, backend }) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  await searchWeekly(page, 'DriverSearch');
  await asked(phone);
  await press(phone, 'Confirm');
  for (let day = 0; day < 2; day++) {
    await press(phone, 'Start trip');
    await end(phone);
    await phone.goto('/');
  }
  expect(backend.world.trips).toMatchObject([{ isPaid: true }, { isPaid: true }]);
  await press(phone, 'Cancel');
  await expect(phone.getByText('All further days are cancelled, too.')).toBeVisible();
  await press(phone, 'Yes');
  await expect(page.getByText('None available now')).toBeVisible();
});

test('whoever comes the day after tomorrow is known tomorrow, also if nobody could say at first for when he is needed', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  await phone.goto('/');
  await startOn(page, { name: 'DriverSearch', params: { isActive: true } });
  await press(page, 'Proceed');
  await page.getByRole('radio', { name: 'Just once' }).click();
  await page.getByRole('radio', { name: 'Later' }).click();
  await page.getByRole('button', { name: /^From Date/ }).click();
  const day = daysFrom(today(), 2).getDate();
  if (day === 1) await press(page, 'Next month');
  await pressDay(page, day);
  await next(page);
  await press(page, 'Find now');
  await asked(phone);
  await page.route('**/GetSearchHistory', (route) => route.abort());
  await press(phone, 'Confirm');
  await expect.poll(() => found(page)).toBe(`+88${driver}`);

  await page.clock.install({ time: Date.now() + 20 * 3_600_000 });
  await page.unrouteAll();
  const read = page.waitForResponse('**/GetSearchHistory');
  await page.goto('/');
  await read;
  // Today he needs somebody else.
  await search(page);
  await expect(page.getByText('Search in progress')).toBeVisible();
  await page.goto('/');
  await expect.poll(() => found(page)).toBe(`+88${driver}`);
  await press(page, 'Cancel');
  await expect(page.getByText(/The booking is for \d+ \w+ 20\d\d, \d\d:\d\d [ap]m\./)).toBeVisible();
  await press(page, 'No');
  await press(page, 'Call');
  await expect(page.getByText(/^\d+ \w+ 20\d\d, \d\d:\d\d [ap]m$/)).toBeVisible();
});

test('a request that was missed is answered from the list of notifications, as long as it stands', async ({
  page,
  backend,
}) => {
  offers(driver, backend);
  const phone = await anotherPhone(page, driver, backend);
  const open = async () => {
    await startOn(phone, { name: 'notifications' });
    await phone.getByRole('button', { name: /^A customer is looking for you/ }).click();
  };
  await search(page);
  await expect(page.getByText('Search in progress')).toBeVisible();
  backend.world.pushes = [];
  await open();
  await press(phone, 'Confirm');
  await expect.poll(() => found(page)).toBe(`+88${driver}`);
  await press(page, 'Cancel');
  await press(page, 'Yes');
  await expect(phone.getByText('Your request has been cancelled')).toBeVisible();

  // Only the back end knows it.
  await phone.evaluate(() => localStorage.removeItem('matches'));
  backend.world.pushes = [];
  await open();
  await expect(phone.getByText('This request is over')).toBeVisible();
  expect((await shownScreen(phone)).name).toBe('notifications');
});
