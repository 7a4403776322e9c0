import { findService } from '../backend/sample/catalogue';
import { breakCall, expect, next, openScreens, press, pressBack, test } from './app';

test.use({ user: '01711000001' });
test.beforeEach(({ page }) => page.goto('/'));

test('every way off the success screen leads home', async ({ page }) => {
  // The second tap of an impatient user presses nothing on the home.
  const ways = [() => page.getByRole('button', { name: 'Go to Home page' }).dblclick(), () => pressBack(page)];
  for (const leave of ways) {
    await openScreens(page, { name: 'Home_Screen' }, { name: 'OrderSuccess_Screen', params: { message: 'Saved' } });
    await expect(page.getByRole('heading', { name: 'Wonderful!' })).toBeVisible();
    await expect(page.getByText('Saved')).toBeVisible();
    await leave();
    await expect(page).toHaveURL(/Home_Screen/);
  }
  expect(await page.evaluate(() => localStorage.getItem('hideAllPrompt'))).toBe('5');
});

test('a service is recommended to others in the language of the app', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const service = { en: 'Engine Servicing', bn: 'ইঞ্জিন সার্ভিসিং' };
  await openScreens(
    page,
    { name: 'Home_Screen' },
    { name: 'OrderSuccess_Screen', params: { shareOption: true, service } },
  );
  await page.getByRole('button', { name: 'Share this service' }).click();
  await expect(page.getByText('Copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('Engine Servicing of Torvana');
});

test("who presses again while his order is on its way doesn't miss how it ended", async ({ page }) => {
  const service = findService(302)!;
  await openScreens(page, { name: 'Home_Screen' }, { name: 'Order_A_Service_Screen_Old', params: { service } });
  await page.getByRole('button', { name: 'Vehicle:' }).click();
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
  const submit = page.getByRole('button', { name: 'Submit', exact: true });
  const { x, y, width, height } = (await submit.boundingBox())!;
  await breakCall(page, 'PLACE_ORDER', 'slow', 1);
  await submit.click();
  const pressed = await page.evaluate(
    async ([x, y]) => {
      while (!document.body.innerText.includes('Payment Options')) await new Promise(requestAnimationFrame);
      return !!document.elementFromPoint(x!, y!)!.closest('[role=button]');
    },
    [x + width / 2, y + height / 2],
  );
  expect(pressed).toBe(false);
  await press(page, 'Payment Options');
  await expect(page.getByRole('heading', { name: 'Wonderful!' })).toBeHidden();
});
