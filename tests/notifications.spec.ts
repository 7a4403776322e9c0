import { breakCall, expect, press, shownScreen, test, TRIES } from './app';

const customer = '01711000001';

test.describe('The notifications', () => {
  test.use({ user: customer });

  test('come page by page without gaps, and each opens what it is about', async ({ page, backend: { world } }) => {
    const [sample] = world.notifications[customer]!;
    world.notifications[customer] = Array.from({ length: 45 }, (_, at) => ({
      ...sample!,
      Id: 900 - at,
      Title: `News ${at + 1}`,
      TypeId: 4,
      RequestId: 5001 + at,
    }));
    await page.goto('/');
    await page.getByRole('tab', { name: 'Notifications, 45 new' }).click();
    await expect(page.getByRole('button', { name: /^News 1 .*new$/ })).toBeVisible();
    await breakCall(page, 'GET_NOTIFICATIONS', 'offline', TRIES);
    const last = page.getByRole('button', { name: /^News 20 / });
    await last.scrollIntoViewIfNeeded();
    await press(page, 'Try again');
    for (const at of [21, 40, 45]) await page.getByRole('button', { name: `News ${at} ` }).scrollIntoViewIfNeeded();
    await page.getByRole('button', { name: 'News 45 ' }).click();
    expect(await shownScreen(page)).toMatchObject({ name: 'OrderStatus', params: { reqId: 5045 } });
    await expect.poll(() => world.notifications[customer]!.every(({ ReadByUser }) => ReadByUser)).toBe(true);
  });
});
