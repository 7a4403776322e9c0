import type { Page } from '@playwright/test';
import { anotherPhone, choose, expect, openScreens, press, test } from './app';

test.use({ user: '01711000001' });
test.setTimeout(180_000);

const openCard = (page: Page, reqId: number) =>
  openScreens(page, { name: 'Home_Screen' }, { name: 'jobCard', params: { reqId } });
const openOrder = (page: Page, reqId: number) =>
  openScreens(page, { name: 'Home_Screen' }, { name: 'OrderStatus', params: { reqId } });
const status = (page: Page) => page.getByRole('button', { name: /^Status/ });

async function move(page: Page, reqId: number, step: string) {
  await openCard(page, reqId);
  await choose(page, /^Status/, step);
  await press(page, 'Ok');
  await expect(page.getByText('Job Card Successfully Updated')).toBeVisible();
}

/** What a garage has found besides what was ordered goes to the customer. */
async function offer(page: Page, reqId: number, task: string, price: string) {
  await openCard(page, reqId);
  await press(page, 'Add Service');
  await choose(page, /^Vehicle Type/, 'Car');
  await choose(page, /^Service Area/, 'Engine');
  await press(page, 'Next');
  await press(page, 'Skip');
  await page.getByRole('textbox', { name: 'Service Name' }).fill(task);
  await page.getByLabel('Price', { exact: true }).fill(price);
  await press(page, 'Add');
  await press(page, 'Save');
  await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
  await move(page, reqId, 'Customer Review');
}

/** The garage notes all that it was paid so far. */
async function receive(page: Page, price: string, amount: string) {
  await press(page, `Payment: ${price}`);
  await page.getByLabel('Amount', { exact: true }).fill(amount);
  await press(page, 'Update');
  await expect(page.getByRole('dialog', { name: 'Payment' })).toBeHidden();
}

async function printed(page: Page) {
  await press(page, 'Print invoice');
  return page.frameLocator('iframe').last().locator('body');
}

test('a day of two garages ends with the same numbers on all pages and papers', async ({ page, backend }) => {
  const { users, approvals } = backend.world;
  const rival = '01911330077';
  const terms = users[rival]!.ServiceProviderAdditionalInformation!;
  users[rival]!.ServiceProviderAdditionalInformation = { ...terms, ServiceProviderId: 3114 };
  approvals[rival] = 2;
  const [garage, other] = [await anotherPhone(page, '01711000003', backend), await anotherPhone(page, rival, backend)];
  for (const phone of [page, garage, other]) await phone.goto('/');

  // The customer chooses the other garage's quotation; this one reads so, and waits.
  await move(page, 5009, 'Approving to start work');
  await openCard(garage, 5008);
  await expect(status(garage)).toContainText('Another quotation was chosen');
  await expect(status(garage)).toBeDisabled();
  await openOrder(page, 5007);
  await expect(page.getByRole('button', { name: 'Give Review' })).toBeHidden();
  await page.getByRole('button', { name: /^Quotation/ }).click();
  await expect(page.getByRole('button', { name: /47500/ })).toContainText('Chosen');
  await move(other, 5009, 'Work Started');

  // A hose comes to what was ordered for ৳500. It is done and paid on the order's page.
  await offer(garage, 5013, 'AC hose change', '999');
  await move(page, 5013, 'Approving to start work');
  await openOrder(garage, 5013);
  await receive(garage, '৳1,499', '500');
  await openOrder(page, 5013);
  await expect(page.getByText('Left to pay: ৳999')).toBeVisible();
  await receive(garage, '৳1,499', '1499');
  await press(garage, 'Update Status');
  await garage.getByRole('radio', { name: 'Work Completed' }).click();
  await press(garage, 'Next');
  await press(garage, 'Update');
  await expect(garage.getByText('Status updated')).toBeVisible();
  await openOrder(page, 5013);
  await expect(page.getByText('৳1,499', { exact: true })).toBeVisible();
  await expect(await printed(page)).toContainText('Total Payable Taka :1499');
  await openCard(page, 5013);
  await expect(status(page)).toContainText('Payment Done');
  await expect(await printed(page)).toContainText('Total৳1499');

  // The claim is made on one page and refused on the other.
  await openOrder(page, 5013);
  await press(page, 'Claim warranty');
  await press(page, 'Submit');
  await expect(page.getByText('Warranty claimed').first()).toBeVisible();
  await move(garage, 5013, 'Claim rejected');
  await openOrder(page, 5013);
  await expect(page.getByText('Warranty Claim Refused').first()).toBeVisible();

  // Without its card an order costs what it did, and there may be another card.
  await offer(garage, 5014, 'Gearbox', '48000');
  await move(page, 5014, 'Approving to start work');
  await openOrder(page, 5014);
  await expect(page.getByText('৳49,500', { exact: true })).toBeVisible();
  await openCard(garage, 5014);
  await choose(garage, /^Status/, 'Cancel job card');
  await garage
    .getByRole('dialog', { name: 'Cancel this job card?' })
    .getByRole('button', { name: /^Cancel/ })
    .click();
  await expect(garage.getByText('Job card cancelled')).toBeVisible();
  await openOrder(page, 5014);
  await expect(page.getByText('৳1,500', { exact: true })).toBeVisible();
  await openCard(garage, 5014);
  await press(garage, 'New job card');
  await expect(garage.getByText('Wheel Alignment')).toBeVisible();
  await expect(garage.getByText('Gearbox')).toBeHidden();

  await openScreens(garage, { name: 'Home_Screen' }, { name: 'SPSalesReport' });
  await expect(garage.getByRole('button', { name: /^5013/ })).toContainText('৳1499');
});
