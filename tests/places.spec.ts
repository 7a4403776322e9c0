import type { Locator, Page, Route } from '@playwright/test';
import { breakCall, dragMap, expect, hideAfter, pressBack, sentTo, showKit, startOn, test, type Backend } from './app';

const gulshan = { latitude: 23.7937, longitude: 90.4066 };
test.use({ permissions: ['geolocation'], geolocation: gulshan });

const open = (page: Page, name: 'addressEdit' | 'LocationShare' | 'UserProfile_Screen') => startOn(page, { name });

test.describe('Addresses', () => {
  test.use({ user: '01711000001' });

  const correct = async (page: Page, text: string) => {
    await page.getByRole('button', { name: 'Edit' }).click();
    await page.getByRole('textbox', { name: 'Address' }).fill(text);
    await page.getByRole('button', { name: 'Done' }).click();
  };
  const isDefault = (row: Locator) => row.getByRole('radio', { name: 'Default address' });

  test('a new one is picked on the map, corrected by hand and made the default', async ({ page }) => {
    await open(page, 'addressEdit');
    await page.getByRole('button', { name: 'Add New' }).click();
    const found = page.getByRole('status');
    await expect(found).toContainText('Gulshan');
    const here = await found.innerText();
    await dragMap(page, 0, -300);
    await expect(found).not.toHaveText(here);
    await expect(found).toContainText('Dhaka');

    await correct(page, 'Flat 5B, behind the mosque');
    await page.getByRole('button', { name: 'Zoom in' }).click();
    await breakCall(page, 'SAVE_ADDRESS', 'lost', 1);
    await page.getByRole('button', { name: 'Save' }).click();
    const other = page.getByRole('group', { name: 'Others' });
    await expect(other).toContainText('Flat 5B, behind the mosque');
    const [sent] = await sentTo(page, 'SAVE_ADDRESS');
    expect(sent).toMatchObject({ AddressTitleId: 7, City: 'Dhaka District', Country: 'Bangladesh', IsDefault: false });
    expect(sent!.Longitude).toBeCloseTo(gulshan.longitude, 3);
    expect(sent!.Latitude).toBeLessThan(gulshan.latitude - 0.003);

    const home = page.getByRole('group', { name: 'Home' });
    await expect(isDefault(home)).toBeChecked();
    await isDefault(other).click();
    await expect(isDefault(other)).toBeChecked();
    await expect(isDefault(home)).not.toBeChecked();
  });

  test('a second new one is found while the first one is being saved', async ({ page }) => {
    let answer = () => {};
    const word = new Promise<void>((resolve) => (answer = resolve));
    await page.route('**/SaveUserAddress', (route) => word.then(() => route.fallback()), { times: 1 });
    await open(page, 'addressEdit');
    const found = page.getByRole('status').filter({ hasText: 'Gulshan' });
    await page.getByRole('button', { name: 'Add New' }).click();
    await expect(found).toBeVisible();
    await page.getByRole('button', { name: 'Save' }).click();
    await pressBack(page);
    await page.getByRole('button', { name: 'Add New' }).click();
    await expect(found).toBeVisible();
    answer();
  });

  test('a saved one holds its new text, also when the list can not be read again', async ({ page }) => {
    await open(page, 'addressEdit');
    const home = page.getByRole('group', { name: 'Home' });
    await home.getByRole('button', { name: 'Edit' }).click();
    await correct(page, 'House 9, Road 3');
    await hideAfter(page, '**/SaveUserAddress', '**/GetManyUserAddress');
    await page.getByRole('button', { name: 'Save' }).click();
    await expect(home).toContainText('House 9, Road 3');
  });

  test('what is changed of one leaves the rest as it was corrected on another phone', async ({ page, backend }) => {
    const [home, office] = backend.world.addresses['01711000001']!;
    await open(page, 'addressEdit');
    await page.getByRole('group', { name: 'Home' }).getByRole('button', { name: 'Edit' }).click();
    Object.assign(home!, { FullAddress: 'House 9, Road 3' });
    await page.getByRole('button', { name: 'Edit' }).click();
    await page.getByRole('textbox', { name: 'Instructions' }).fill('Ring twice');
    await page.getByRole('button', { name: 'Done' }).click();
    await page.getByRole('button', { name: 'Save' }).click();
    await expect(page.getByRole('group', { name: 'Home' })).toContainText('House 9, Road 3');
    expect(home).toMatchObject({ AddressTitle: 'বাসা', Instructions: 'Ring twice', IsDefault: true });

    Object.assign(office!, { FullAddress: 'Banani 11' });
    await isDefault(page.getByRole('group', { name: 'Office' })).click();
    await expect(page.getByRole('group', { name: 'Office' })).toContainText('Banani 11');
    await expect.poll(() => office).toMatchObject({ FullAddress: 'Banani 11', IsDefault: true });
  });

  test('the place where a gliding map comes to rest is saved', async ({ page, backend }) => {
    await open(page, 'addressEdit');
    await page.getByRole('button', { name: 'Add New' }).click();
    await expect(page.getByRole('status')).toContainText('Gulshan');
    await page.mouse.move(200, 250);
    await page.mouse.down();
    for (let y = 270; y <= 600; y += 40) await page.mouse.move(200, y);
    const lookedUp = page.waitForRequest(/geocode/);
    await page.mouse.up();
    await page.getByRole('button', { name: 'Save' }).click();
    await expect(page.getByRole('group', { name: 'Others' })).toBeVisible();
    const { Latitude, Longitude } = backend.world.addresses['01711000001']!.at(-1)!;
    expect(Latitude).toBeGreaterThan(gulshan.latitude + 0.003);
    expect((await lookedUp).url()).toContain(`${Latitude},${Longitude}`);
  });

  test('a late answer changes neither the next place nor what was typed', async ({ page }) => {
    const answer = (route: Route, formatted_address: string) =>
      route.fulfill({ json: { results: [{ formatted_address, address_components: [] }] } });
    let late: Route[] = [];
    let isSlow = true;
    await page.route('**/geocode/**', (route) => (isSlow ? void late.push(route) : answer(route, 'The second place')));
    const answerLate = async (address: string) => {
      await Promise.all(late.map((route) => answer(route, address)));
      late = [];
    };

    await open(page, 'addressEdit');
    await page.getByRole('group', { name: 'Home' }).getByRole('button', { name: 'Edit' }).click();
    const found = page.getByRole('status');
    await expect(found).toHaveText('বাসা ২৩, রোড ৭, ধানমন্ডি, ঢাকা ১২০৫');
    await dragMap(page, 100, 0);
    await expect.poll(() => late.length).not.toBe(0);
    isSlow = false;
    await dragMap(page, 0, 100);
    await expect(found).toHaveText('The second place');
    await answerLate('The first place');

    isSlow = true;
    await dragMap(page, 0, 100);
    await expect.poll(() => late.length).not.toBe(0);
    await expect(found).toHaveText('The second place');
    await correct(page, 'My own words');
    await answerLate('The third place');
    await page.getByRole('button', { name: 'Save' }).click();
    await expect(page.getByRole('group', { name: 'Home' })).toContainText('My own words');
  });
});

test.describe('An area', () => {
  const area = async (page: Page) => JSON.parse(await page.getByRole('status').last().innerText());

  test.describe('of whoever has addresses', () => {
    test.use({ user: '01711000001' });

    test('is the default address, any other, or a place on the map, which none of them replaces', async ({ page }) => {
      await showKit(page);
      await page.goto('/Area');
      await expect.poll(() => area(page)).toMatchObject({ Id: 1, Latitude: 23.7465 });
      await dragMap(page, 0, 120);
      await expect.poll(async () => (await area(page))?.FullAddress).toContain('Dhaka');
      const moved = await area(page);
      expect(Object.keys(moved)).toEqual(['Latitude', 'Longitude', 'FullAddress']);
      expect(moved.Latitude).toBeGreaterThan(23.75);

      // The same address leads the map back, too.
      await page.getByRole('button', { name: 'Other' }).click();
      await page.getByRole('radio', { name: 'Home' }).click();
      await expect.poll(() => area(page)).toMatchObject({ Id: 1, Latitude: 23.7465 });
      await page.waitForTimeout(500);
      await dragMap(page, 0, 120);
      await expect.poll(async () => (await area(page)).Latitude).toBeCloseTo(moved.Latitude, 3);
    });
  });

  test.describe('of whose only address has no place', () => {
    test.use({ user: '01711000001' });

    test('has the address of the place to which the map was moved', async ({ page, backend }) => {
      const [home] = backend.world.addresses['01711000001']!;
      backend.world.addresses['01711000001'] = [{ ...home!, Latitude: null, Longitude: null }];
      await showKit(page);
      await page.goto('/Area');
      await expect.poll(() => area(page)).toMatchObject({ FullAddress: home!.FullAddress });
      await expect(page.getByRole('button', { name: 'Zoom in' })).toBeVisible();
      await dragMap(page, 0, 120);
      await expect.poll(async () => (await area(page)).FullAddress).toContain('Dhaka');
    });
  });

  test.describe('of whoever has none', () => {
    test.use({ user: '01711000008' });

    test('is where he is, in his own words', async ({ page }) => {
      await showKit(page);
      await page.goto('/Area');
      await expect.poll(async () => (await area(page))?.FullAddress).toContain('Gulshan');
      await page.getByRole('textbox').fill('Behind the mosque');
      const { latitude: Latitude, longitude: Longitude } = gulshan;
      expect(await area(page)).toEqual({ Latitude, Longitude, FullAddress: 'Behind the mosque' });
      await dragMap(page, 0, 120);
      await expect.poll(async () => (await area(page)).Latitude).toBeGreaterThan(Latitude + 0.003);
      expect(await area(page)).toMatchObject({ FullAddress: 'Behind the mosque' });
    });
  });
});

test.describe('A driver', () => {
  test.use({ user: '01711000002', language: 'bn' });

  const banani = { latitude: 23.794, longitude: 90.4043 };
  const sharedBy = ({ world }: Backend) => world.cloudDocuments['driverLocations/+8801711000002'];
  const turnOn = (page: Page) => page.getByRole('button', { name: 'চালু করুন' });
  // The cross of a message has the same name.
  const turnOff = (page: Page) => page.getByRole('button', { name: 'বন্ধ করুন' }).first();

  test('shares where he is until he turns it off, also after a restart', async ({ page, context, backend }) => {
    const shared = () => sharedBy(backend);
    await open(page, 'LocationShare');
    await breakCall(page, 'UPDATE_LOCATION_SHARE_STATUS', 'lost', 1);
    await turnOn(page).click();
    await expect(turnOff(page)).toBeVisible();
    await expect.poll(shared).toEqual({ coords: gulshan });
    await page.reload();
    await context.setGeolocation(banani);
    await expect.poll(shared).toEqual({ coords: banani });

    await open(page, 'LocationShare');
    await turnOff(page).click();
    await expect(turnOn(page)).toBeEnabled();
    await context.setGeolocation(gulshan);
    await open(page, 'LocationShare');
    await expect(turnOn(page)).toBeVisible();
    await page.waitForTimeout(500);
    expect(shared()).toEqual({ coords: banani });
  });

  test('is not followed to where he signed out', async ({ page, backend }) => {
    backend.world.users['01711000002']!.IsSharingLocation = true;
    await open(page, 'UserProfile_Screen');
    await expect.poll(() => sharedBy(backend)).toEqual({ coords: gulshan });
    await page.getByRole('button', { name: 'সাইন আউট করুন' }).click();
    await expect.poll(() => backend.world.users['01711000002']!.IsSharingLocation).toBe(false);
  });

  test('is not followed any longer when his session has ended', async ({ page, context, backend }) => {
    const shared = () => sharedBy(backend);
    await open(page, 'LocationShare');
    await turnOn(page).click();
    await expect.poll(shared).toEqual({ coords: gulshan });
    await breakCall(page, '*', 'signed-out');
    await turnOff(page).click();
    await expect(page).toHaveURL(/SignInStepOne_Screen/);
    await context.setGeolocation(banani);
    await page.waitForTimeout(500);
    expect(shared()).toEqual({ coords: gulshan });
  });
});

test.describe('A customer who drives for somebody', () => {
  test.use({ user: '01819220045' });

  test('can be followed by him, too', async ({ page, backend }) => {
    const { cloudDocuments, drivers } = backend.world;
    drivers.push({ ...drivers[0]!, Id: 31, Phone: '+8801819220045' });
    await page.goto('/');
    await open(page, 'UserProfile_Screen');
    await page.getByRole('button', { name: 'Share Location' }).click();
    await page.getByRole('button', { name: 'Turn On' }).click();
    await expect.poll(() => cloudDocuments['driverLocations/+8801819220045']).toEqual({ coords: gulshan });
  });
});
