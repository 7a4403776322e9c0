import type { Page } from '@playwright/test';
import { breakCall, choose, expect, leaveAndReturn, openScreens, press, sentTo, test } from './app';

const openMenu = async (page: Page) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Profile menu' }).click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
};
const editProfile = async (page: Page) => {
  await openMenu(page);
  await page.getByRole('button', { name: /^Edit/ }).click();
};
const chooseRole = async (page: Page, role: string) => {
  await page.getByRole('button', { name: /^I am a/ }).click();
  await page.getByRole('radio', { name: role }).click();
};
const grant = (page: Page, fields: object) => page.request.post('/control/user', { data: fields });
const stored = (page: Page) => page.evaluate(() => JSON.stringify(localStorage));

const menus = [
  ['customer', '01711000001', 'My Driver', 'Drivers'],
  ['driver', '01711000002', 'Duty schedule', 'resourceShare'],
  ['technician', '01711000003', 'Technician List', 'TechnicianList'],
  ['fuel attendant', '01711000005', 'Subscription', 'Vehicles'],
  ['parts supplier', '01711000006', 'Parts Management', 'PartsManagement'],
  ['contact-centre administrator', '01711000007', 'Job Card', 'jobCardListForAdmin'],
] as const;
for (const [who, user, entry, route] of menus) {
  test.describe(`A ${who}`, () => {
    test.use({ user });
    test('finds his own pages in the menu', async ({ page }) => {
      await openMenu(page);
      await page.getByRole('button', { name: entry }).click();
      await expect(page).toHaveURL(new RegExp(`/${route}$`));
    });
  });
}

test.describe('A customer', () => {
  test.use({ user: '01711000001' });

  test('changes the language of the app, its headers included, for good', async ({ page }) => {
    await openMenu(page);
    await page.getByRole('button', { name: 'Change Language' }).click();
    await page.getByRole('radio', { name: 'Bengali' }).click();

    await breakCall(page, 'UPDATE_LANGUAGE', 'offline');
    await page.getByRole('button', { name: 'Update' }).click();
    const failure = page.getByRole('alert').filter({ hasText: 'Network error' });
    await failure.getByRole('button', { name: 'Close' }).click();
    await expect(failure).toBeHidden();
    await breakCall(page, 'UPDATE_LANGUAGE');
    await expect(page.getByRole('heading', { name: 'Settings' })).toBeAttached();

    // The back end has the language then, whether the profile can be read in it at once or not.
    await breakCall(page, 'GET_USER_PROFILE', 'refused', 1);
    await page.getByRole('button', { name: 'Update' }).click();
    await expect(page.getByRole('heading', { name: 'সেটিংস' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'সাইন আউট করুন' })).toBeVisible();
    expect(await sentTo(page, 'UPDATE_LANGUAGE')).toContainEqual(expect.objectContaining({ language: 'bengali' }));

    await page.reload();
    await expect(page.getByRole('button', { name: 'প্রোফাইল মেনু' })).toBeVisible();
  });

  test('becomes a driver at once, whatever a slow answer says', async ({ page }) => {
    await openMenu(page);
    await breakCall(page, 'GET_USER_PROFILE', 'slow', 1);
    const late = page.waitForResponse(/GetUserProfile/);
    await page.getByRole('button', { name: /^Edit/ }).click();
    await chooseRole(page, 'Driver');
    await page.getByRole('button', { name: 'Update Profile' }).click();
    await expect(page.getByText('Profile Updated')).toBeVisible();
    await page.getByRole('button', { name: 'Go to Home page' }).click();
    await late;
    await expect(page.getByRole('tab', { name: 'Call' })).toBeVisible();
    const [sent] = await sentTo(page, 'UPDATE_USER_PROFILE_V3');
    expect(sent).toMatchObject({
      role: 'driver',
      email: 'rakib.hasan@example.com',
      address: expect.stringContaining('ধানমন্ডি'),
    });
  });

  test('keeps a role that was granted while he changes his name', async ({ page, backend }) => {
    await editProfile(page);
    const name = page.getByLabel('Name', { exact: true });
    await name.fill('Rakib');
    await grant(page, { phone: '01711000001', Role: 'driver' });
    await page.getByRole('button', { name: 'Update Profile' }).click();
    await expect(page.getByText('Profile Updated')).toBeVisible();
    expect(backend.world.users['01711000001']).toMatchObject({ Name: 'Rakib', Role: 'driver' });
  });

  test('asks to be a garage owner, and is one when that is granted', async ({ page }) => {
    await editProfile(page);
    await chooseRole(page, 'Garage Owner');
    await page.getByLabel('Garage name').fill('Rakib Motors');
    await page.getByRole('button', { name: 'Update Profile' }).click();
    await expect(page.getByText('Your update request is under review.')).toBeVisible();

    await editProfile(page);
    await page.getByRole('button', { name: 'I am a: Vehicle owner' }).click();
    await expect(page.getByRole('radio', { name: 'Garage Owner' })).toContainText('(Pending)');

    await grant(page, { phone: '01711000001', Role: 'sp', isGarageOwner: true, UserType: 3 });
    await page.goto('/');
    await expect(page.getByText('Please update your garage profile')).toBeVisible();
    await press(page, 'Close');
    await page.getByRole('button', { name: 'Profile menu' }).click();
    await page.getByRole('button', { name: /^Edit/ }).click();
    await expect(page.getByLabel('Garage name')).toHaveValue('Rakib Motors');
    await page.getByRole('button', { name: 'I am a: Garage Owner' }).click();
    await expect(page.getByRole('radio', { name: 'Garage Owner' })).not.toContainText('(Pending)');
  });

  test('ends what he is doing as a customer when he is a technician meanwhile, and goes on as that', async ({
    page,
  }) => {
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' }, { name: 'ServiceDetails_Screen', params: { id: 311 } });
    await press(page, 'Submit Order');
    await page.getByRole('button', { name: 'Vehicle:' }).click();
    await page.getByRole('radio', { name: 'Toyota Allion' }).click();
    await expect(page.getByRole('button', { name: 'Vehicle: Toyota Allion' })).toBeVisible();
    await grant(page, { phone: '01711000001', Role: 'sp', garageCode: 'T-2087' });
    await leaveAndReturn(page);
    const isTakenUp = () => localStorage.getItem('userInfo')?.includes('"Role":"sp"');
    await page.waitForFunction(isTakenUp);
    await expect(page.getByRole('button', { name: 'Vehicle: Toyota Allion' })).toBeVisible();
    await expect(page.getByLabel('Customer Phone', { exact: true })).toBeHidden();
    await press(page, 'Next');
    await press(page, 'Submit');
    await expect(page.getByText('Your order was submitted successfully')).toBeVisible();
    await openScreens(page, { name: 'Home_Screen' }, { name: 'ServiceDetails_Screen', params: { id: 311 } });
    await press(page, 'Submit Order');
    await expect(page.getByLabel('Customer Phone', { exact: true })).toHaveValue('');
  });

  test('can not take over a garage that has an owner, and loses no code to a bad network', async ({ page }) => {
    await editProfile(page);
    await chooseRole(page, 'Engineer/Technician');
    const code = page.getByLabel('Garage Code', { exact: true });
    const lookUp = page.getByRole('button', { name: 'Look up: Garage Code' });
    const update = page.getByRole('button', { name: 'Update Profile' });

    await code.fill('T-1550');
    await breakCall(page, 'GET_GARAGE_DETAILS', 'offline');
    await lookUp.click();
    await expect(page.getByText('Network error')).toBeVisible();
    await breakCall(page, 'GET_GARAGE_DETAILS');
    await expect(code).toHaveValue('T-1550');
    await expect(update).toBeDisabled();

    await lookUp.click();
    await expect(page.getByLabel('Garage name')).toHaveValue('উত্তরা বাইক পয়েন্ট');
    await expect(update).toBeEnabled();
    await chooseRole(page, 'Garage Owner');
    await update.click();
    await expect(page.getByText('Updating this garage is not allowed')).toBeVisible();

    await chooseRole(page, 'Engineer/Technician');
    await code.fill('T-0000');
    await lookUp.click();
    await expect(page.getByText('No garage found')).toBeVisible();
    await expect(code).toHaveValue('');
  });

  test('gives no garage another name that he finds by its code', async ({ page }) => {
    await editProfile(page);
    await chooseRole(page, 'Engineer/Technician');
    await page.getByLabel('Garage Code', { exact: true }).fill('T-1550');
    await chooseRole(page, 'Garage Owner');
    await page.getByLabel('Garage name').fill('Rakib Motors');
    await page.getByRole('button', { name: 'Update Profile' }).click();
    await expect(page.getByLabel('Garage name')).toHaveValue('উত্তরা বাইক পয়েন্ট');
    await expect(page.getByText('Updating this garage is not allowed')).toBeVisible();
    const [sent] = await sentTo(page, 'UPDATE_USER_PROFILE_V3');
    expect(sent).toMatchObject({ garageCode: 'T-1550' });
    expect(sent).not.toHaveProperty('workshop');
  });

  test('who presses twice is told once that his profile is saved', async ({ page }) => {
    await editProfile(page);
    await page.getByLabel('Name', { exact: true }).fill('Rakib');
    await page.getByRole('button', { name: 'Update Profile' }).dblclick();
    await expect(page.getByText('Profile Updated')).toHaveCount(1);
    await page.getByRole('button', { name: 'Go to Home page' }).click();
    await expect(page.getByRole('alert')).toHaveCount(0);
    expect(await sentTo(page, 'UPDATE_USER_PROFILE_V3')).toHaveLength(1);
  });

  test('names a technician of his own, and removes him for good', async ({ page }) => {
    await openMenu(page);
    await page.getByRole('button', { name: 'My technician' }).click();
    await page.getByLabel('Technician phone number', { exact: true }).fill('+8801911556677');
    await page.getByRole('button', { name: 'Look up: Technician phone number' }).click();
    await expect(page.getByLabel('Name', { exact: true })).not.toBeEditable();
    await page.getByLabel('Garage name').fill('বাবুল বাইক সার্ভিস');
    await page.getByLabel('Address').fill('মিরপুর ১০, ঢাকা');
    await page.getByRole('button', { name: 'Save' }).click();
    await expect(page.getByText('Technician saved successfully')).toBeVisible();

    await openMenu(page);
    await page.getByRole('button', { name: 'Remove technician' }).click();
    await page.getByRole('button', { name: 'Yes' }).click();
    await expect(page.getByRole('button', { name: 'Remove technician' })).toHaveCount(0);
    expect(JSON.parse((await page.evaluate(() => localStorage.getItem('userInfo'))) ?? '')).toMatchObject({
      MySPInfo: null,
    });
  });

  for (const network of ['with', 'without'] as const)
    test(`signs out and leaves nothing behind, ${network} a network`, async ({ page, context }) => {
      await openMenu(page);
      await expect.poll(() => stored(page)).toContain('persist:');
      await breakCall(page, 'GET_USER_PROFILE', 'slow');
      await page.getByRole('button', { name: /^Edit/ }).click();
      await page.getByRole('button', { name: 'Back' }).click();
      await page.evaluate(() => localStorage.setItem('driverData', '{"orderId":5015}'));
      await context.setOffline(network === 'without');
      await page.getByRole('button', { name: 'Sign Out' }).click();
      await expect(page).toHaveURL(/AppIntroScreen/);
      // What is still under way to him must not bring him back, nor be shown.
      await page.request.post('/control/push', { data: { phone: '01711000001', title: 'Your car is ready' } });
      await page.waitForTimeout(3500);
      await expect(page).toHaveURL(/AppIntroScreen/);
      await expect(page.getByText('Your car is ready')).toHaveCount(0);
      const left = await stored(page);
      for (const trace of ['1711000001', 'token of', 'রাকিব', 'Allion']) expect(left).not.toContain(trace);
      // A driver's report that the back end doesn't have yet.
      expect(left).toContain('driverData');

      await context.setOffline(false);
      await page.reload();
      await expect(page).toHaveURL(/Splash_Screen/);
    });
});

test.describe('A fuel attendant', () => {
  test.use({ user: '01711000005' });

  test('keeps what he has asked for when he changes his name, and leaves his old work with his old role', async ({
    page,
    backend,
  }) => {
    const user = backend.world.users['01711000005']!;
    await editProfile(page);
    await chooseRole(page, 'Garage Owner');
    await page.getByLabel('Garage name').fill('Zahid Motors');
    await page.getByRole('button', { name: 'Update Profile' }).click();
    await expect(page.getByText('Your update request is under review.')).toBeVisible();

    await editProfile(page);
    await page.getByLabel('Name', { exact: true }).fill('Zahid');
    await page.getByRole('button', { name: 'Update Profile' }).click();
    await expect(page.getByText('Profile Updated')).toBeVisible();
    expect(backend.world.roleRequests['01711000005']).toMatchObject({ isGarageOwner: true, workshop: 'Zahid Motors' });

    await grant(page, { phone: '01711000005', Role: 'sp', isGarageOwner: true });
    expect(user).toMatchObject({ Name: 'Zahid', Workshop: 'Zahid Motors', FuelStationId: null });
    await grant(page, { phone: '01711000005', Role: 'ps' });
    expect(user).toMatchObject({ isGarageOwner: false, UserType: 1, garageCode: null, Workshop: null });
  });

  test('has a car and a wallet of his own', async ({ page }) => {
    await page.goto('/');
    await page.getByRole('tab', { name: 'Vehicle' }).click();
    await page.getByRole('radio', { name: 'Car', exact: true }).click();
    await press(page, 'Next');
    for (const [field, choice] of [
      ['Brand', 'Toyota'],
      ['Model', 'Allion'],
      ['Year', '2012'],
    ] as const)
      await choose(page, field, choice);
    while (!(await page.getByRole('button', { name: 'Save now' }).isVisible())) await press(page, 'Next');
    await press(page, 'Save now');
    await press(page, 'Go to Home page');
    await page.getByRole('tab', { name: 'Vehicle' }).click();
    await page
      .getByRole('group', { name: /Allion/ })
      .getByRole('button', { name: 'Cleaning' })
      .click();
    await press(page, 'Proceed');
    await press(page, 'Next');
    await expect(page.getByLabel('Customer Phone', { exact: true })).toHaveValue('01711000005');
    await expect(page.getByRole('button', { name: 'Vehicle: Toyota Allion' })).toBeVisible();

    await openMenu(page);
    await page.getByRole('button', { name: 'Credit Balance' }).click();
    await expect(page).toHaveURL(/Wallet/);
  });
});

test.describe('A new user', () => {
  test.use({ user: '01711000008' });

  test('says who he is and is welcome', async ({ page }) => {
    await page.goto('/');
    const update = page.getByRole('button', { name: 'Update' });
    await expect(update).toBeDisabled();
    await page.getByLabel('Name', { exact: true }).fill('Nasrin Sultana');
    await page.getByLabel('Email').fill('Nasrin@Example.com');

    await breakCall(page, 'UPDATE_USER_PROFILE', 'offline');
    await update.click();
    await expect(page.getByText('Network error')).toBeVisible();
    await breakCall(page, 'UPDATE_USER_PROFILE');
    await update.click();
    await expect(page.getByText('Welcome to Torvana app')).toBeVisible();
    await page.getByRole('button', { name: 'Go to Home page' }).click();
    await expect(page).toHaveURL(/Home_Screen/);

    await page.reload();
    await page.getByRole('button', { name: 'Profile menu' }).click();
    await expect(page.getByRole('heading', { name: 'Nasrin Sultana' })).toBeVisible();
  });

  test('may put that off', async ({ page }) => {
    await page.goto('/');
    await page.getByRole('button', { name: 'Close' }).click();
    await expect(page).toHaveURL(/Home_Screen/);
  });
});
