import type { Locator, Page } from '@playwright/test';
import { orderSteps } from '#/records/orders';
import { breakCall, expect, leaveAndReturn, openScreens, press, pressBack, sentTo, startOn, test, TRIES } from './app';

const customer = '01711000001';
test.use({ user: customer });

const push = (page: Page, data: Record<string, string>, opened = false) =>
  page.request.post('/control/push', {
    data: { phone: customer, title: 'New bid', body: 'Somebody offers the part you need', data, opened },
  });

test('a message is shown over the app, and a press opens what it is about', async ({ page }) => {
  await page.goto('/');
  await push(page, { typeid: '10' });
  const banner = page.getByRole('alert');
  await banner.getByRole('button', { name: 'Close' }).click();
  await expect(banner).toBeHidden();

  await push(page, { typeid: '18', actionid: '5' });
  await banner.getByRole('button', { name: 'New bid' }).click();
  await expect(page).toHaveURL(/reqPartsListBidding$/);
  await expect(banner).toBeHidden();

  await push(page, { ScreenName: 'OfferModal', ScreenParameter: '{}' }, true);
  await page.getByRole('dialog', { name: 'Special offer' }).getByRole('button', { name: 'Order now' }).click();
  await expect(page).toHaveURL(/EngineService$/);
});

test('a message returns to the page that is open for the same, whatever that was opened with', async ({ page }) => {
  const list = { Id: 5, BatchName: 'Brakes', fromSeller: false };
  await startOn(page, { name: 'reqPartsListBidding', params: list });
  await openScreens(page, { name: 'Home_Screen' }, { name: 'reqPartsListBidding', params: list }, { name: 'Wallet' });
  await push(page, { typeid: '18', actionid: '5' }, true);
  await expect(page.getByText('Brakes')).toBeVisible();
  await expect(page).toHaveURL(/reqPartsListBidding$/);
  await pressBack(page);
  await expect(page).toHaveURL(/Home_Screen$/);

  const vehicle = { Id: 101, Model: 'Allion' };
  await openScreens(page, { name: 'Home_Screen' }, { name: 'maintenanceHistory', params: { vehicle } });
  await push(page, { typeid: '1', actionid: '101' }, true);
  await expect(page.getByRole('button', { name: 'Orders', exact: true })).toBeVisible();
  await pressBack(page);
  await expect(page).toHaveURL(/Home_Screen$/);
});

test('what a user was told goes with his sign-out', async ({ page }) => {
  await startOn(page, { name: 'UserProfile_Screen' });
  await push(page, { typeid: '10' });
  await expect(page.getByRole('alert')).toBeVisible();
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await expect(page).toHaveURL(/AppIntro/);
  await expect(page.getByRole('alert')).toBeHidden({ timeout: 1000 });
});

test('a message leads away from an open sheet, which is there again afterwards', async ({ page }) => {
  await startOn(page, { name: 'EditProfile_Screen' });
  await page.getByRole('button', { name: /^I am a/ }).click();
  const sheet = page.getByRole('dialog', { name: 'I am a' });
  await expect(sheet).toBeVisible();
  await push(page, { typeid: '10' });
  await page.getByRole('alert').getByRole('button', { name: 'New bid' }).click();
  await expect(page).toHaveURL(/Wallet$/);
  await expect(sheet).toBeHidden();
  await page.goBack();
  await expect(sheet).toBeVisible();
});

test('a tapped message starts the app on its screen, over the home', async ({ page }) => {
  await push(page, { orderid: '512' }, true);
  await page.goto('/');
  await expect(page).toHaveURL(/OrderStatus$/);
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('a page whose code takes its time leaves the bottom bar in place', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'My Orders' }).waitFor();
  let arrive = () => {};
  const arrived = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(/\.js$/, (route) => arrived.then(() => route.continue()));
  await page.getByRole('tab', { name: 'My Orders' }).click();
  await expect(page.getByRole('tab', { name: 'My Orders', selected: true })).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  arrive();
  await expect(page.getByText('Order #5016')).toBeVisible();
});

test('whoever sees nothing is led to each page and back, stays in a prompt, and keeps the button that waits', async ({
  page,
}) => {
  await page.goto('/');
  const credit = page.getByRole('button', { name: /^My Credit/ });
  await credit.click();
  await expect(page.getByRole('heading', { level: 1 }).first()).toBeFocused();
  await expect(page).toHaveTitle(/^\w.* – Torvana$/);
  await expect(page.locator('html')).toHaveAttribute('lang', 'en');
  await pressBack(page);
  await expect(credit).toBeFocused();

  await openScreens(page, { name: 'Home_Screen' }, { name: 'OfferModal', params: {} });
  const prompt = page.getByRole('dialog', { name: 'Special offer' });
  await expect(prompt).toBeFocused();
  for (let tabs = 0; tabs < 9; tabs++) {
    await page.keyboard.press('Tab');
    // After its last button comes the browser's own bar.
    const isOutside = await prompt.evaluate(
      (box, { activeElement, body }) => activeElement !== body && !box.contains(activeElement),
      await page.evaluateHandle(() => document),
    );
    expect(isOutside).toBe(false);
  }

  await startOn(page, { name: 'EditProfile_Screen' });
  await page.getByLabel('Name', { exact: true }).fill('Rakib');
  await breakCall(page, 'UPDATE_USER_PROFILE_V3', 'slow');
  const save = page.getByRole('button', { name: /^Updat/ });
  await save.click();
  await expect(save).toBeDisabled();
  await expect(save).toBeFocused();
});

test('without a network a strip says so, and what failed is read again when it is back', async ({ page, context }) => {
  await page.goto('/');
  await expect.poll(() => sentTo(page, 'SAVE_FIREBASE_TOKEN')).toHaveLength(1);
  const before = (await sentTo(page, 'GET_VEHICLES')).length;
  await context.setOffline(true);
  await expect(page.getByText('No internet connection')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('No internet connection')).toBeHidden();
  await expect.poll(async () => (await sentTo(page, 'GET_VEHICLES')).length).toBeGreaterThan(before);
});

test("the ends of a list and of a tall dialog lie above the phone's own bar", async ({ page, context }) => {
  await page.setViewportSize({ width: 360, height: 400 });
  const phone = await context.newCDPSession(page);
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 24, bottom: 48 } });
  await startOn(page, { name: 'addressEdit' });
  const last = page.getByRole('button', { name: 'Add New' });
  await last.scrollIntoViewIfNeeded();
  const endOf = async (thing: Locator) => {
    const { y, height } = (await thing.boundingBox())!;
    return y + height;
  };
  expect(await endOf(last)).toBeLessThanOrEqual(400 - 48);
  await startOn(page, { name: 'Vehicles', params: {} });
  await press(page, 'Benefits');
  const end = page.getByText('Enjoy EMI benifits');
  await end.scrollIntoViewIfNeeded();
  expect(await endOf(end)).toBeLessThanOrEqual(400 - 48);
});

test('who comes back from another app sees the new balance, and is still told of messages', async ({
  page,
  backend,
}) => {
  await breakCall(page, 'SAVE_FIREBASE_TOKEN', 'offline', TRIES);
  await page.goto('/');
  const balance = page.getByRole('button', { name: /^My Credit/ });
  await expect(balance).toBeVisible();
  await expect.poll(() => sentTo(page, 'SAVE_FIREBASE_TOKEN')).toHaveLength(TRIES);
  backend.world.credits[customer] = { balance: 0, userCredit: 4321 };
  await leaveAndReturn(page);
  await expect(balance).toContainText('৳ 4,321');
  await expect.poll(() => sentTo(page, 'SAVE_FIREBASE_TOKEN')).toHaveLength(TRIES + 1);
});

test('what was read is there at the next start, however long ago a screen showed it', async ({ page }) => {
  await page.clock.install();
  await startOn(page, { name: 'addressEdit' });
  await expect(page.getByRole('group', { name: 'Home' })).toBeVisible();
  await openScreens(page, { name: 'Home_Screen' });
  await page.clock.fastForward('10:00');
  await leaveAndReturn(page);
  await page.clock.runFor(2000);
  await breakCall(page, '*', 'offline');
  await page.reload();
  await openScreens(page, { name: 'Home_Screen' }, { name: 'addressEdit' });
  await expect(page.getByRole('group', { name: 'Home' })).toContainText('ধানমন্ডি');
});

test('a refused token is replaced without a word', async ({ page }) => {
  await breakCall(page, 'GET_VEHICLES', 'signed-out', 1);
  await page.goto('/');
  await expect.poll(() => sentTo(page, 'GET_VEHICLES')).toHaveLength(2);
  const [refused, repeated] = await sentTo(page, 'GET_VEHICLES');
  expect(repeated?.authtoken).not.toBe(refused?.authtoken);
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('an ended session leads to the sign-in and leaves nothing on the device but the language', async ({
  page,
  backend,
}) => {
  Object.assign(backend.world, { sessions: {}, cloudTokens: {} });
  await page.goto('/');
  await expect(page).toHaveURL(/SignInStepOne_Screen$/);
  await expect(page.getByRole('alert')).toContainText('Please sign in first');
  await expect.poll(() => page.evaluate(() => localStorage.userInfo || localStorage.userAuthToken)).toBeUndefined();
  await page.reload();
  await expect(page.getByRole('button', { name: 'With mobile phone' })).toBeVisible();
});

test('a page that crashes takes nothing else down', async ({ page }) => {
  await page.goto('/');
  // Nobody said which vehicle.
  await openScreens(page, { name: 'Home_Screen' }, { name: 'VehicleForms' });
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('answers that another release kept in another form are read anew', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('persist:root', '{"queries":[{}]}'));
  await page.goto('/');
  await expect(page.getByText('Toyota Allion 2017')).toBeVisible();
});

test('a newer release is offered at home, until it is refused', async ({ page, backend: { world } }) => {
  const prompt = page.getByRole('alertdialog', { name: 'Update' });
  const readAgain = async () => {
    const before = (await sentTo(page, 'GET_APP_INFO')).length;
    await expect(async () => {
      await leaveAndReturn(page);
      expect((await sentTo(page, 'GET_APP_INFO')).length).toBeGreaterThan(before);
    }).toPass();
  };
  await startOn(page, { name: 'EditProfile_Screen' });
  world.appInfo.ReleaseNo++;
  await readAgain();
  await expect(prompt).toBeHidden();
  await pressBack(page);
  await prompt.getByRole('button', { name: 'Cancel' }).click();
  await readAgain();
  await expect(prompt).toBeHidden();
  await press(page, 'Regular service');
  const sheet = page.getByRole('dialog', { name: 'SERVICE LIST' });
  await expect(sheet).toBeVisible();
  world.appInfo.ReleaseNo++;
  await readAgain();
  await expect(prompt).toBeHidden();
  await press(page, 'Close');
  await expect(prompt).toBeVisible();
});

test('a customer is asked about the order that ended last once he is at home, and no dialog is open', async ({
  page,
  backend,
}) => {
  const last = backend.world.orders.findLast((order) => order.customer === customer);
  last!.steps.push({ StatusId: orderSteps.done, When: new Date().toISOString(), ImageUrl: null });
  backend.world.appInfo.ReleaseNo++;
  await page.goto('/');
  const update = page.getByRole('alertdialog', { name: 'Update' });
  await expect(update).toBeVisible();
  await expect.poll(() => sentTo(page, 'CHECK_CUSTOMER_FEEDBACK')).not.toHaveLength(0);
  await page.waitForTimeout(1500);
  await expect(page).not.toHaveURL(/Feedback$/);
  await update.getByRole('button', { name: 'Cancel' }).click();
  await expect(page).toHaveURL(/Feedback$/);
  await page.goBack();
  await leaveAndReturn(page);
  await page.waitForTimeout(1500);
  await expect(page).toHaveURL(/Home_Screen$/);
});

test.describe('A driver', () => {
  test.use({ user: '01711000002' });
  test('who presses twice at once sends his change once', async ({ page }) => {
    await startOn(page, { name: 'LocationShare' });
    const button = page.getByRole('button', { name: 'Turn On' });
    await button.evaluate((element) => [1, 2].forEach(() => (element as HTMLElement).click()));
    await expect(page.getByRole('button', { name: 'Turn off' })).toBeEnabled();
    expect(await sentTo(page, 'UPDATE_LOCATION_SHARE_STATUS')).toHaveLength(1);
  });
});
