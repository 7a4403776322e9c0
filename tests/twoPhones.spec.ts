import type { Page } from '@playwright/test';
import { anotherPhone, choose, expect, hideAfter, leaveAndReturn, press, startOn, test } from './app';

test.use({ user: '01711000003' });

const ORDER = 5012;
const at = { name: 'jobCard', params: { reqId: ORDER } } as const;
const saved = (page: Page) => expect(page.getByText('Job Card Successfully Updated')).toBeVisible();

async function addTask(page: Page, name: string, price: string) {
  await press(page, 'Add Service');
  await choose(page, /^Vehicle Type/, 'Car');
  await choose(page, /^Service Area/, 'Brakes');
  await press(page, 'Next');
  await press(page, 'Skip');
  await page.getByRole('textbox', { name: 'Service Name' }).fill(name);
  await page.getByLabel('Price', { exact: true }).fill(price);
  await press(page, 'Add');
  await expect(page.getByText(name)).toBeVisible();
}

test('two who save a card at the same moment both keep their work; nobody is paid a sum that he hasn’t read', async ({
  page,
  backend,
}) => {
  const card = backend.world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === ORDER)!;
  const { payments } = backend.world.orders.find(({ RequestId }) => RequestId === ORDER)!;
  card.JobStatus = 8;
  const owner = await anotherPhone(page, '01711000004', backend);
  await startOn(page, at);
  await startOn(owner, at);
  await expect(page.getByText('Left to pay: ৳4,200')).toBeVisible();
  await addTask(page, 'Hose', '400');
  await expect(page.getByText('Left to pay: ৳4,600')).toBeVisible();
  await addTask(owner, 'Belt', '900');

  let go = () => {};
  const isSaved = new Promise<void>((resolve) => (go = resolve));
  await page.route('**/UpdateJobCard', (route) => isSaved.then(() => route.continue()), { times: 1 });
  const sending = page.waitForRequest('**/UpdateJobCard');
  await press(page, 'Update');
  await sending;
  await press(owner, 'Update');
  await saved(owner);
  go();
  await saved(page);
  expect(card.DetailJson).toMatch(/Belt.*Hose/);

  await expect(page.getByText('Left to pay: ৳5,500')).toBeVisible();
  await choose(page, /^Status/, 'Payment Done');
  await addTask(owner, 'Pump', '1000');
  await press(owner, 'Update');
  await expect(owner.getByText('Left to pay: ৳6,500')).toBeVisible();
  await press(page, 'Ok');
  await expect(page.getByText('The amount to pay has changed')).toBeVisible();
  await expect(page.getByText('Left to pay: ৳6,500')).toBeVisible();
  expect(card.JobStatus).toBe(8);
  await choose(page, /^Status/, 'Payment Done');
  await press(page, 'Ok');
  await saved(page);
  expect(payments.at(-1)).toMatchObject({ amount: 6500 });
});

test('what was saved isn’t saved again over what a colleague has changed since', async ({ page, backend }) => {
  const card = backend.world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === ORDER)!;
  card.JobStatus = 6;
  await startOn(page, at);
  await press(page, 'More');
  await hideAfter(page, '**/UpdateJobCard', '**/getonejobcard');
  await press(page, 'Update');
  await saved(page);
  await expect(page.getByText('৳7,950').last()).toBeVisible();
  await expect(page.getByText('Not everything is saved yet')).toBeHidden();
  await page.unrouteAll();

  card.DetailJson = card.DetailJson.replace('"quantity":3', '"quantity":4');
  await page.getByRole('radio', { name: /^Night/ }).click();
  await press(page, 'Update');
  await expect.poll(() => card.DeliveryTimeSlot).toBe('{"id":3}');
  expect(card.DetailJson).toContain('"quantity":4');
});

test('a customer agrees to the card that he has read, and to no other', async ({ page, backend }) => {
  const { jobCards } = backend.world;
  const card = jobCards.find(({ ServiceRequestId }) => ServiceRequestId === ORDER)!;
  const customer = await anotherPhone(page, '01711000001', backend);
  await startOn(customer, at);
  const agree = async () => {
    await choose(customer, /^Status/, 'Approving to start work');
    await expect(customer.getByRole('dialog', { name: 'Add Note' })).toBeVisible();
  };
  await agree();
  // The garage has made it dearer.
  card.DetailJson = card.DetailJson.replace('"quantity":2', '"quantity":5');
  await leaveAndReturn(customer);
  await expect(customer.getByText('৳11,450').last()).toBeAttached();
  await press(customer, 'Ok');
  await expect(customer.getByText('The job card has changed in the meantime')).toBeVisible();
  expect(card.JobStatus).toBe(2);

  // It has put another one in its place.
  await agree();
  card.JobStatus = 19;
  jobCards.push({ ...card, Id: 9999, JobStatus: 2 });
  await leaveAndReturn(customer);
  await expect(customer.getByRole('dialog', { name: 'Add Note' })).toBeHidden();
  await agree();
  await press(customer, 'Ok');
  await saved(customer);
  expect(jobCards.at(-1)).toMatchObject({ Id: 9999, JobStatus: 5 });
});

test('cash that a colleague has noted stays, though one was typing', async ({ page, backend }) => {
  const order = backend.world.orders.find(({ RequestId }) => RequestId === 5014)!;
  await startOn(page, { name: 'OrderStatus', params: { reqId: order.RequestId } });
  await press(page, 'Payment: ৳1,500');
  const amount = page.getByLabel('Amount', { exact: true });
  await amount.fill('500');
  order.payments = [{ gateway: 'cash', amount: 1000, date: new Date().toISOString() }];
  await press(page, 'Update');
  await expect(page.getByText('Another payment has been noted in the meantime')).toBeVisible();
  await expect(amount).toHaveValue('1000');
  await amount.fill('1500');
  await press(page, 'Update');
  await expect(page.getByText('Updated successfully')).toBeVisible();
  expect(order.payments).toMatchObject([{ amount: 1500 }]);
});

test('who writes on a card that a colleague has sent to its customer reads that this isn’t on it, and keeps it', async ({
  page,
  backend,
}) => {
  const card = backend.world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === ORDER)!;
  card.JobStatus = 6;
  await startOn(page, at);
  await addTask(page, 'Hose', '400');
  card.JobStatus = 2;
  await leaveAndReturn(page);
  await expect(page.getByText('Your last changes are not on the card')).toBeVisible();
  await expect(page.getByText('Hose')).toBeHidden();
  card.JobStatus = 6;
  await leaveAndReturn(page);
  await press(page, 'Update');
  await saved(page);
  expect(card.DetailJson).toContain('Hose');
});

test('who would finish without the job card isn’t asked that any more once its customer has approved it', async ({
  page,
  backend,
}) => {
  const card = backend.world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === ORDER)!;
  await startOn(page, { name: 'OrderStatus', params: { reqId: ORDER } });
  await press(page, 'Update Status');
  await page.getByRole('radio', { name: 'Work Completed' }).click();
  await press(page, 'Next');
  await press(page, 'Update');
  await expect(page.getByRole('alertdialog', { name: 'Complete without the job card?' })).toBeVisible();
  card.JobStatus = 5;
  await leaveAndReturn(page);
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await press(page, 'Update');
  await expect(page.getByText('Status updated')).toBeVisible();
  expect(card.JobStatus).toBe(9);
});
