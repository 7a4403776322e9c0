import { expect, test } from './app';

const bars = {
  customer: ['01711000001', ['Home', 'Driver', 'Vehicle', 'My Orders', 'Notifications, 2 new']],
  driver: ['01711000002', ['Home', 'Call', 'Vehicle', 'My Orders', 'Notifications']],
  'garage staff': ['01711000003', ['Home', 'Call', 'Vehicle, to do', 'My Orders', 'Notifications, 1 new']],
  'parts supplier': ['01711000006', ['Home', 'Call', 'Vehicle, to do', 'My Orders', 'Notifications']],
} as const;

for (const [who, [user, tabs]] of Object.entries(bars)) {
  test.describe(`A ${who}`, () => {
    test.use({ user });
    test('has a bar of his own, and the way to his profile menu', async ({ page }) => {
      await page.goto('/');
      for (const tab of tabs) await expect(page.getByRole('tab', { name: tab, exact: true })).toBeVisible();
      await expect(page.getByRole('tab')).toHaveCount(tabs.length);
      await page.getByRole('button', { name: 'Profile menu' }).click();
      await expect(page).toHaveURL(/UserProfile_Screen/);
    });
  });
}

test.describe('On the way between the pages', () => {
  test.use({ user: '01711000001' });

  test('the bar shows where one is, and the bell is silent once it was followed', async ({ page }) => {
    await page.goto('/');
    for (const [tab, title] of [
      ['My Orders', 'My Orders'],
      ['Driver', 'Driver'],
      ['Vehicle', 'Vehicle'],
      ['Notifications, 2 new', 'Notifications'],
    ] as const) {
      await page.getByRole('tab', { name: tab }).click();
      await expect(page.getByRole('heading', { name: title })).toBeVisible();
      await expect(page.getByRole('tab', { name: title, exact: true })).toHaveAttribute('aria-selected', 'true');
    }
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  });
});
