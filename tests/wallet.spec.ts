import type { Page } from '@playwright/test';
import type { WalletEntry } from '../backend/worlds/payments';
import { breakCall, choosePicture, expect, press, pressBack, sentTo, startOn, test, TRIES } from './app';

const user = '01711000001';
test.use({ user });

const entry = (requestId: number, amount: number): WalletEntry => ({
  phone: user,
  requestId,
  ServiceId: null,
  date: new Date(Date.UTC(2026, 0, 1, 6, requestId)).toISOString(),
  amount,
  purse: 'userCredit',
});

/** Up to the choice of how it is paid. */
async function recharge(page: Page, amount: string) {
  await startOn(page, { name: 'Wallet' });
  await press(page, 'Recharge');
  await page.getByLabel('Amount').fill(amount);
  await press(page, 'Next');
}
const choose = (page: Page, method: string) => page.getByRole('radio', { name: method }).click();

test('the wallet tells what it holds, what that is good for, and how it came about', async ({ page }) => {
  await startOn(page, { name: 'Wallet' });
  await page.getByRole('button', { name: 'Recharge ৳ 1,200' }).click();
  await expect(page.getByText('can be used to pay for any service')).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByText('[Cashback] Bike')).toBeVisible();
  await expect(page.getByText('1,199 Tk')).toBeVisible();
  await page.getByRole('tab', { name: 'Transaction History' }).click();
  await expect(page.getByText('(Order#5002)')).toBeVisible();
  await expect(page.getByText('3,999 Tk')).toBeVisible();
});

test('no amount in the wallet is cut off, however large it is', async ({ page, backend }) => {
  backend.world.credits[user] = { balance: 123_456_789, userCredit: 987_654_321 };
  await startOn(page, { name: 'Wallet' });
  for (const width of [320, 360, 390]) {
    await page.setViewportSize({ width, height: 640 });
    for (const amount of ['৳ 123,456,789', '৳ 987,654,321'])
      await expect.poll(() => page.getByText(amount).evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
  }
});

test('a history loses no row when new ones come while it is read, or a page fails', async ({ page, backend }) => {
  const { walletEntries } = backend.world;
  walletEntries.splice(0, Infinity, ...Array.from({ length: 50 }, (_, index) => entry(index + 1, 1000 + index + 1)));
  await startOn(page, { name: 'Wallet' });
  await expect(page.getByText('1,050 Tk')).toBeVisible();
  walletEntries.push(entry(51, 1051), entry(52, 1052));
  await breakCall(page, 'GET_USER_CREDIT_HISTORY', 'offline', TRIES);
  const seen = new Set<string>();
  await expect(async () => {
    for (const text of await page.getByText(/^1,0\d\d Tk$/).allTextContents()) seen.add(text);
    await page
      .getByText(/^1,0\d\d Tk$/)
      .last()
      .hover();
    await page.mouse.wheel(0, 500);
    const again = page.getByText('Try again');
    if (await again.isVisible()) await again.click();
    expect(seen.size).toBe(50);
  }).toPass({ intervals: [50] });
});

test('a recharge needs an amount in digits and a request of its own', async ({ page }) => {
  await breakCall(page, 'CREATE_SERVICE_REQUEST_FOR_RECHARGE', 'offline', 1);
  await recharge(page, '-৫0x0');
  await expect(page.getByLabel('Amount')).toHaveValue('500');
  await expect(page.getByText('Network error')).toBeVisible();
  await page.getByRole('button', { name: 'Next' }).dblclick();
  await expect(page.getByText('Choose Recharge Option')).toBeVisible();
  expect(await sentTo(page, 'CREATE_SERVICE_REQUEST_FOR_RECHARGE')).toHaveLength(2);
});

test('by card: the gateway’s page opens, and what is paid there is in the wallet', async ({ page, backend }) => {
  await recharge(page, '500');
  await choose(page, 'Online payment 512.5');
  await expect(page.getByRole('heading', { name: 'BDT 512.5 Recharge' })).toBeVisible();
  const opened = page.waitForEvent('popup');
  await press(page, 'Recharge Now');
  await press(await opened, 'Pay');
  await expect((await opened).getByText('Thank you')).toBeVisible();
  await expect(page).toHaveURL(/Home_Screen/);
  expect(backend.world.credits[user]?.userCredit).toBe(1700);
});

test('by bKash: the wallet holds what was paid in, without the fee', async ({ page, backend }) => {
  await recharge(page, '333');
  await choose(page, 'bKash 341.325');
  await press(page, 'Recharge Now');
  await page.frameLocator('iframe').getByRole('button', { name: 'Confirm' }).click();
  // The wallet below may say so, too.
  await expect(page.getByText('Recharged successfully').first()).toBeVisible();
  expect(backend.world.ledger.map(({ amount, by }) => [amount, by])).toEqual([
    [341.325, 'bkash'],
    [-333, 'recharge'],
  ]);
});

test('by bKash, when the answer is lost: nothing else can pay it, and the wallet finds it after a restart', async ({
  page,
  backend,
}) => {
  await recharge(page, '500');
  await choose(page, 'bKash');
  await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'lost');
  await press(page, 'Recharge Now');
  await page.frameLocator('iframe').getByRole('button', { name: 'Confirm' }).click();
  const unconfirmed = page.getByText('is not confirmed yet').filter({ visible: true });
  await expect(unconfirmed).toBeVisible();
  await pressBack(page);
  await expect(unconfirmed).toBeVisible();
  await startOn(page, { name: 'Wallet' });
  await expect(unconfirmed).toBeVisible();
  await breakCall(page, 'BKASH_EXECUTE_PAYMENT');
  await press(page, 'Check again');
  await expect(page.getByText('৳ 1,700')).toBeVisible();
  await expect(unconfirmed).toBeHidden();
  expect(backend.world.ledger.map(({ amount, by }) => [amount, by])).toEqual([
    [512.5, 'bkash'],
    [-500, 'recharge'],
  ]);
});

test('with a photographed slip, which counts as sent only when the back end says so', async ({ page }) => {
  await recharge(page, '500');
  await choose(page, 'Cash');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await choosePicture(page, 'Upload Receipt Image', 'assets/images/home_screen/assistant.png');
  await breakCall(page, 'UPDATE_SERVICE_REQUEST_FOR_RECHARGE', 'refused', 1);
  await press(page, 'Submit');
  await expect(page.getByText('Refused')).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Your recharge is in review')).toBeVisible();
  await startOn(page, { name: 'Wallet' });
  await expect(page.getByText('Pending')).toBeVisible();
});
