import type { Page } from '@playwright/test';
import { breakCall, expect, sentTo, test } from './app';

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

  await push(page, { typeid: '19', actionid: '5' });
  await banner.getByRole('button', { name: 'New bid' }).click();
  await expect(page).toHaveURL(/reqPartsListBidding$/);
  await expect(banner).toBeHidden();
});
