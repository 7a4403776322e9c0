import type { Page } from '@playwright/test';
import type { RouteName } from '#/navigation/params';
import { findService } from '../backend/sample/catalogue';
import { breakCall, expect, openScreens, press, pressBack, SENDS, sentTo, shownScreen, signIn, test } from './app';

const customer = '01711000001';

/** Taps a message that names a screen and what to open it with. */
async function follow(page: Page, phone: string, ScreenName: RouteName, params: object) {
  const data = { ScreenName, ScreenParameter: JSON.stringify(params) };
  await page.request.post('/control/push', { data: { phone, title: 'News', body: 'For you', data } });
  await page.getByRole('alert').getByRole('button', { name: 'News' }).click();
}

test.describe('A customer', () => {
  test.use({ user: customer });

  test('who follows a message about another vehicle finds a form of its own', async ({ page, backend }) => {
    const [first, second] = backend.world.vehicles;
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' }, { name: 'VehicleForms', params: { vehicle: first! } });
    await page.getByRole('button', { name: 'Model' }).click();
    await page.getByRole('radio').last().click();
    await press(page, 'Next');
    await expect(page.getByRole('heading', { name: 'Step 2 of 7' })).toBeVisible();

    await follow(page, customer, 'Update_VehicleInfo', { vehicle: second });
    await expect(page.getByRole('heading', { name: /^Step 1 of/ })).toBeVisible();
    await expect(page.getByRole('button', { name: `Model: ${second!.Model}` })).toBeVisible();
    // What was begun for the first one waits beneath.
    await pressBack(page);
    await pressBack(page);
    await expect(page.getByRole('heading', { name: 'Step 2 of 7' })).toBeVisible();
  });

  test('finds nothing in a visit that belongs to another', async ({ page }) => {
    await page.goto('/');
    const visits: [RouteName, object, object][] = [
      ['HealthCheckService', { id: 70, isFreeOrder: true }, { id: 171 }],
      ['maintenanceHistory', { vehicle: { Id: 1 }, details: true }, { vehicle: { Id: 2 } }],
    ];
    for (const [name, first, second] of visits) {
      await follow(page, customer, name, first);
      await expect.poll(() => shownScreen(page)).toMatchObject({ name, params: first });
      await follow(page, customer, name, second);
      await expect.poll(() => shownScreen(page)).toMatchObject({ name, params: second });
      const left = Object.keys(first).filter((key) => !(key in second));
      const { params = {} } = await shownScreen(page);
      expect(left.filter((key) => params[key])).toEqual([]);
      await pressBack(page);
      expect(await shownScreen(page)).toMatchObject({ name, params: first });
    }
  });

  test('who follows a message is led back to a page, but never out of what he is writing or paying', async ({
    page,
  }) => {
    const order = { name: 'OrderStatus', params: { reqId: 5012 } } as const;
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' }, order, { name: 'EditProfile_Screen' });
    await page.getByLabel('Name', { exact: true }).fill('Rakib');
    await follow(page, customer, order.name, order.params);
    await expect(page).toHaveURL(/OrderStatus/);
    await pressBack(page);
    await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Rakib');

    await openScreens(page, { name: 'Home_Screen' }, order, { name: 'Wallet' });
    await follow(page, customer, order.name, { reqId: '5012' });
    await expect(page).toHaveURL(/OrderStatus/);
    await pressBack(page);
    await expect(page).toHaveURL(/Home/);
  });

  test('whose order is placed while he reads a message is told so, and comes back to no form', async ({ page }) => {
    await page.goto('/');
    const params = { service: findService(302)! };
    await openScreens(page, { name: 'Home_Screen' }, { name: 'Order_A_Service_Screen_Old', params });
    await page.getByRole('button', { name: 'Vehicle:' }).click();
    await page.getByRole('radio', { name: 'Toyota Allion' }).click();
    await press(page, 'Next');
    await breakCall(page, 'PLACE_ORDER', 'slow', 1);
    await press(page, 'Submit');
    await follow(page, customer, 'OrderStatus', { reqId: 5012 });
    await expect(page.getByRole('alert')).toContainText('Your order was submitted successfully!');
    await expect(page).toHaveURL(/OrderStatus/);
    await pressBack(page);
    await expect.poll(async () => (await shownScreen(page)).name).toBe('Home_Screen');
    expect(await sentTo(page, 'PLACE_ORDER')).toHaveLength(1);
  });

  test('opens nothing that is for others, or that orders at a price from outside', async ({ page }) => {
    await page.goto('/');
    for (const name of ['TechnicianList', 'searchVehicle', 'BkashPayment', 'OrderSuccess_Screen'] as const) {
      await follow(page, customer, name, { amount: 1 });
    }
    expect((await shownScreen(page)).name).toBe('Home_Screen');
  });

  test('who taps the way back twice at once goes back once', async ({ page }) => {
    await page.goto('/');
    const under = [{ name: 'Home_Screen' }, { name: 'UserProfile_Screen' }, { name: 'EditProfile_Screen' }] as const;
    await openScreens(page, ...under);
    await expect(page).toHaveURL(/EditProfile/);
    await page.getByRole('button', { name: 'Back' }).dblclick();
    await expect(page).toHaveURL(/UserProfile/);
    await press(page, 'Back');
    await expect(page).toHaveURL(/Home/);
  });

  test('sees no old failure over his success', async ({ page }) => {
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' }, { name: 'EditProfile_Screen' });
    await page.getByLabel('Name', { exact: true }).fill('Rakib');
    await breakCall(page, 'UPDATE_USER_PROFILE_V3', 'offline', SENDS);
    await press(page, 'Update Profile');
    await expect(page.getByRole('alert')).toBeVisible();
    await press(page, 'Update Profile');
    await expect(page.getByText('Profile Updated')).toBeVisible();
    // Not just later: by itself it would go in some seconds.
    expect(await page.getByRole('alert').count()).toBe(0);
  });
});

test('a guest who signs in gets what he asked for, and his way back', async ({ page }) => {
  await page.goto('/');
  await openScreens(page, { name: 'Home_Screen' });
  await page.getByRole('tab', { name: 'Vehicle' }).click();
  await press(page, 'Sign In');
  await signIn(page, customer);
  await expect(page).toHaveURL(/Update_VehicleInfo/);
  await expect(page.getByRole('group', { name: 'Toyota Allion 2017' })).toBeVisible();
  await pressBack(page);
  await expect(page).toHaveURL(/Home/);
  expect(await sentTo(page, 'COMPLETE_SIGN_IN')).toHaveLength(1);
});

test('a guest whom a link brought into the app is led on once he has signed in', async ({ page }) => {
  await page.goto('/?id=82');
  await press(page, 'Sign In');
  await signIn(page, customer);
  await expect(page).toHaveURL(/EngineService/);
  await pressBack(page);
  await expect(page).toHaveURL(/Home/);
});
