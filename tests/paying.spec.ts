import type { Page } from '@playwright/test';
import { cardStates } from '#/records/jobCardRights';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { take } from '../backend/areas/orders/steps';
import { newOrder } from '../backend/sample/orders';
import type { Movement } from '../backend/worlds/payments';
import {
  anotherPhone,
  breakCall,
  expect,
  leaveAndReturn,
  openScreens,
  press,
  pressBack,
  sentTo,
  signIn,
  test,
} from './app';

test.use({ user: '01711000001' });

/** The order to pay: ৳1,000, and by card or bKash ৳1,025. */
const id = 9001;

const openSelector = (page: Page, order = id) =>
  openScreens(page, { name: 'Home_Screen' }, { name: 'Payment_Selector', params: { id: order } });
const choose = (page: Page, method: string) => page.getByRole('radio', { name: method }).click();

/** The dialog of bKash's own page, with which the customer agrees. */
const bkashButton = (page: Page, name: string) => page.frameLocator('iframe').getByRole('button', { name });
async function agreeInBkash(page: Page) {
  await choose(page, 'bKash');
  await press(page, 'Continue');
  await bkashButton(page, 'Confirm').dblclick();
}

/** Every movement of money, and how it was made. */
async function ledger(page: Page) {
  const movements: Movement[] = await (await page.request.get('/control/ledger')).json();
  return movements.map(({ requestId, amount, by }) => [requestId, amount, by]);
}
/** Nothing is left to be found out about a payment. */
const isSettled = (page: Page) => page.waitForFunction(() => localStorage.getItem('openPayments') === '[]');

const PAID_BY_BKASH = [[id, 1025, 'bkash']];

test.beforeEach(async ({ page, backend }) => {
  backend.world.orders.push(newOrder(id, '01711000001', { ServiceId: serviceIds.fitnessHelp, fee: 1000 }));
  await page.goto('/');
  await openSelector(page);
});

test('by card: the gateway’s page opens once, and what is paid there is not asked for again', async ({ page }) => {
  await expect(page.getByRole('heading', { name: '৳1,000' })).toBeVisible();
  await choose(page, 'Online payment');
  await expect(page.getByRole('heading', { name: '৳1,025' })).toBeVisible();
  const open = page.context().pages().length;
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Continue' }).dblclick();
  const gateway = await opened;
  await expect(page).toHaveURL(/Home_Screen/);
  expect(page.context().pages()).toHaveLength(open + 1);

  await press(gateway, 'Pay with a card that is refused');
  await expect(gateway.getByRole('alert')).toBeVisible();
  expect(await ledger(page)).toEqual([]);
  await press(gateway, 'Pay');
  await expect(gateway.getByText('Thank you')).toBeVisible();
  await openSelector(page);
  await expect(page.getByText('Nothing is left to pay')).toBeVisible();
  expect(await ledger(page)).toEqual([[id, 1025, 'card']]);
});

test('a quotation whose choice is taken back meanwhile costs nothing, and its page says why', async ({
  page,
  backend,
}) => {
  const card = backend.world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === 5009)!;
  card.JobStatus = cardStates.approved;
  await openSelector(page, 5009);
  await choose(page, 'bKash');
  card.JobStatus = cardStates.inReview;
  await press(page, 'Continue');
  await expect(page.getByText('This quotation hasn’t been chosen').last()).toBeVisible();
  expect(await sentTo(page, 'BKASH_CREATE_PAYMENT')).toEqual([]);
});

test('with the wallet: two quick presses and a lost answer end with one charge', async ({ page }) => {
  await breakCall(page, 'PAY_BY_CREDIT_POINT', 'lost');
  await choose(page, 'Credit Balance ৳1,250');
  await page.getByRole('button', { name: 'Continue' }).dblclick();
  await expect(page.getByText('Payment successful')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Wonderful!' })).toBeFocused();
  expect(await sentTo(page, 'PAY_BY_CREDIT_POINT')).toHaveLength(1);
  expect(await ledger(page)).toEqual([[id, 1000, 'credit']]);
});

test('with the wallet: as long as nobody knows whether it was paid, it is only looked for', async ({ page }) => {
  await choose(page, 'Credit Balance');
  await page.route(/PayByCreditPoint/, async (route) => {
    await route.fetch();
    await breakCall(page, 'GET_MY_ORDERS', 'not-json');
    await route.abort();
  });
  await press(page, 'Continue');
  await expect(page.getByText('We don’t know yet')).toBeVisible();
  await press(page, 'Check again');
  await expect(page.getByRole('button', { name: 'Check again' })).toBeEnabled();
  await breakCall(page, 'GET_MY_ORDERS');
  await press(page, 'Check again');
  await expect(page.getByText('Payment successful')).toBeVisible();
  expect(await ledger(page)).toHaveLength(1);
});

test('with an empty wallet the customer chooses again', async ({ page, backend }) => {
  backend.world.credits['01711000001'] = { balance: 50, userCredit: 100 };
  await choose(page, 'Credit Balance');
  await press(page, 'Continue');
  await expect(page.getByText('Sorry, insufficient balance')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('radio', { name: 'Credit Balance' })).toBeChecked();
  expect(await ledger(page)).toEqual([]);
});

test('with the wallet: nobody pays more than he has read, also when that changes behind his press', async ({
  page,
  backend,
}) => {
  const order = backend.world.orders.at(-1)!;
  await choose(page, 'Credit Balance');
  await page.route(/PayByCreditPoint/, (route) => {
    order.fee = 1100;
    return route.continue();
  });
  await press(page, 'Continue');
  await expect(page.getByText('The amount to pay has changed')).toBeVisible();
  expect(await ledger(page)).toEqual([]);
  await press(page, 'OK');
  await expect(page.getByRole('heading', { name: '৳1,100' })).toBeVisible();
  await press(page, 'Continue');
  await expect(page.getByText('Payment successful')).toBeVisible();
  expect(await ledger(page)).toEqual([[id, 1100, 'credit']]);
});

test('with the wallet: a changed price is shown before it is charged, and a refusal says why', async ({
  page,
  backend,
}) => {
  const order = backend.world.orders.at(-1)!;
  await choose(page, 'Credit Balance');
  order.fee = 1100;
  await press(page, 'Continue');
  await expect(page.getByText('The price is ৳1,100 now')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('heading', { name: '৳1,100' })).toBeVisible();
  await choose(page, 'bKash');
  order.fee = 1200;
  await press(page, 'Continue');
  await expect(page.getByText('The price is ৳1,200 now')).toBeVisible();
  await press(page, 'OK');
  await choose(page, 'Credit Balance');
  await breakCall(page, 'PAY_BY_CREDIT_POINT', 'refused', 1);
  const reads = async () => (await sentTo(page, 'GET_MY_ORDERS')).length;
  await press(page, 'Continue');
  await expect(page.getByText('Refused')).toBeVisible();
  const before = await reads();
  await press(page, 'OK');
  // After a refusal the order is read again: it has to stand there as before.
  await expect.poll(reads).toBeGreaterThan(before);
  take(orderSteps.cancelled, order);
  await press(page, 'Continue');
  await expect(page.getByRole('alertdialog')).toContainText('This order was cancelled');
  await press(page, 'OK');
  await expect(page.getByText('This order was cancelled')).toBeVisible();
  await expect(page.getByRole('radio')).toBeHidden();
  expect(await ledger(page)).toEqual([]);
});

test.describe('by bKash', () => {
  test('two quick presses and a lost answer end with one charge', async ({ page }) => {
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'lost', 1);
    await agreeInBkash(page);
    await expect(page.getByText('Your payment was successful')).toBeVisible();
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
    expect(await sentTo(page, 'BKASH_CREATE_PAYMENT')).toHaveLength(1);
  });

  test('money that was taken is never taken again, however long the confirmation fails', async ({ page }) => {
    await breakCall(page, 'BKASH_VERIFY_AFTER_PAYMENT', 'refused');
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await pressBack(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await expect(page.getByRole('radio')).toBeHidden();
    await breakCall(page, 'BKASH_VERIFY_AFTER_PAYMENT');
    await press(page, 'Check again');
    await expect(page.getByText('Your payment was successful')).toBeVisible();
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });

  test('what was declined is not tried again unasked', async ({ page }) => {
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'refused', 1);
    await agreeInBkash(page);
    await expect(page.getByText('Refused')).toBeVisible();
    await press(page, 'OK');
    await expect(page.getByRole('radio', { name: 'bKash' })).toBeChecked();
    expect(await sentTo(page, 'BKASH_EXECUTE_PAYMENT')).toHaveLength(1);
    expect(await ledger(page)).toEqual([]);
  });

  test('before another order is paid, the customer hears what became of the last payment', async ({
    page,
    backend,
  }) => {
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'offline');
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT');
    const other = id + 1;
    backend.world.orders.push(newOrder(other, '01711000001', { ServiceId: serviceIds.fitnessHelp, fee: 700 }));
    await openSelector(page, other);
    await choose(page, 'bKash');
    await press(page, 'Continue');
    await expect(page.getByText('Your earlier payment of ৳1,025 is complete')).toBeVisible();
    await press(page, 'Continue');
    await bkashButton(page, 'Confirm').click();
    await expect(page.getByText('Your payment was successful')).toBeVisible();
    expect(await ledger(page)).toEqual([...PAID_BY_BKASH, [other, 717, 'bkash']]);
  });

  test('a restart in the middle loses nothing, whether the money was taken by then or not', async ({ page }) => {
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'offline');
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT');
    await breakCall(page, 'BKASH_VERIFY_AFTER_PAYMENT', 'offline');
    await page.reload();
    await openSelector(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await breakCall(page, 'BKASH_VERIFY_AFTER_PAYMENT');
    await page.reload();
    await isSettled(page);
    await openSelector(page);
    await expect(page.getByText('Nothing is left to pay')).toBeVisible();
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });

  test('a payment without an answer is settled at the next start, and only as long as its order takes money', async ({
    page,
    backend,
  }) => {
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'lost', 2);
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await page.reload();
    await isSettled(page);
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);

    const other = newOrder(id + 1, '01711000001', { ServiceId: serviceIds.fitnessHelp, fee: 700 });
    backend.world.orders.push(other);
    await openSelector(page, other.RequestId);
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'offline');
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    take(orderSteps.cancelled, other);
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT');
    await page.reload();
    await expect(page.getByRole('alert')).toContainText('bKash payment of ৳717: This order was cancelled');
    await isSettled(page);
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });

  test('a payment without an answer is settled when its customer looks at the app again', async ({ page }) => {
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'lost');
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await openScreens(page, { name: 'Home_Screen' });
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT');
    await leaveAndReturn(page);
    await isSettled(page);
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });

  test('a payment without an answer is settled when its user signs in again', async ({ page }) => {
    await breakCall(page, 'BKASH_EXECUTE_PAYMENT', 'lost', 2);
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();
    await breakCall(page, '*', 'signed-out');
    await press(page, 'Check again');
    await expect(page).toHaveURL(/SignInStepOne_Screen/);
    await breakCall(page, '*');
    await signIn(page, '01711000001');
    await isSettled(page);
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });

  test('money that is taken counts on every phone before it is confirmed', async ({ page, backend }) => {
    const wifes = await anotherPhone(page, '01711000001', backend);
    const daughters = await anotherPhone(page, '01711000001', backend);
    for (const phone of [wifes, daughters]) await phone.goto('/');
    await openSelector(wifes);
    await choose(wifes, 'Online payment');
    await breakCall(page, 'BKASH_VERIFY_AFTER_PAYMENT', 'offline');
    await agreeInBkash(page);
    await expect(page.getByText('is not confirmed yet')).toBeVisible();

    await openSelector(daughters);
    await expect(daughters.getByText('A payment for this order is being confirmed')).toBeVisible();
    await expect(daughters.getByRole('radio')).toBeHidden();
    await press(wifes, 'Continue');
    await expect(wifes.getByRole('alertdialog')).toContainText('is being confirmed');
    await breakCall(page, 'BKASH_VERIFY_AFTER_PAYMENT');
    await press(page, 'Check again');
    await expect(page.getByText('Your payment was successful')).toBeVisible();
    await press(daughters, 'Check again');
    await expect(daughters.getByText('Nothing is left to pay')).toBeVisible();
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });

  test('of two phones that pay at once the later one reads that the order is paid', async ({ page, backend }) => {
    const wifes = await anotherPhone(page, '01711000001', backend);
    await wifes.goto('/');
    await openSelector(wifes);
    await choose(wifes, 'bKash');
    await press(wifes, 'Continue');
    await expect(bkashButton(wifes, 'Confirm')).toBeVisible();
    await agreeInBkash(page);
    await expect(page.getByText('Your payment was successful')).toBeVisible();
    await bkashButton(wifes, 'Confirm').click();
    await expect(wifes.getByText('Your order is paid')).toBeVisible();
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });

  test('nobody pays for another order than the one he agreed to', async ({ page, backend }) => {
    const other = id + 1;
    backend.world.orders.push(newOrder(other, '01711000001', { ServiceId: serviceIds.fitnessHelp, fee: 700 }));
    await openSelector(page, other);
    await choose(page, 'bKash');
    await press(page, 'Continue');
    await bkashButton(page, 'Close').click();
    await openSelector(page);
    await breakCall(page, 'BKASH_CREATE_PAYMENT', 'empty', 1);
    await choose(page, 'bKash');
    await press(page, 'Continue');
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await press(page, 'OK');

    await press(page, 'Continue');
    await expect(bkashButton(page, 'Confirm')).toBeVisible();
    const wifes = await anotherPhone(page, '01711000001', backend);
    await wifes.goto('/');
    await openSelector(wifes, other);
    await agreeInBkash(wifes);
    await expect(wifes.getByText('Your payment was successful')).toBeVisible();
    await bkashButton(page, 'Confirm').click();
    await expect(page.getByText('another payment: ৳717 (#9002)')).toContainText('No money was taken for it');
    await press(page, 'OK');
    await agreeInBkash(page);
    await expect(page.getByText('Your payment was successful')).toBeVisible();
    expect(await ledger(page)).toEqual([[other, 717, 'bkash'], ...PAID_BY_BKASH]);
  });

  test('a checkout that failed begins anew, a closed one costs nothing, and the next is the only charge', async ({
    page,
  }) => {
    await breakCall(page, 'BKASH_CREATE_PAYMENT', 'refused', 1);
    await choose(page, 'bKash');
    await press(page, 'Continue');
    await expect(page.getByText('Refused')).toBeVisible();
    await page.mouse.click(10, 800);
    await bkashButton(page, 'Close').click();
    await expect(page.getByRole('radio', { name: 'bKash' })).toBeChecked();
    expect(await ledger(page)).toEqual([]);
    await agreeInBkash(page);
    await expect(page.getByText('Your payment was successful')).toBeVisible();
    expect(await ledger(page)).toEqual(PAID_BY_BKASH);
  });
});
