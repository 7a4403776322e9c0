import type { Page } from '@playwright/test';
import type { JobCardDetail } from '#/records/jobCards';
import { anotherPhone, breakCall, choose, expect, openScreens, press, pressBack, startOn, test } from './app';

test.use({ user: '01711000003' });

/** An order of Rakib in the technician's garage that has no card yet. */
const ORDER = 5014;
const open = (page: Page, reqId = ORDER) =>
  openScreens(page, { name: 'Home_Screen' }, { name: 'jobCard', params: { reqId } });

/** Brings the card a step on, with a note or without. */
async function move(page: Page, step: string) {
  await choose(page, /^Status/, step);
  await press(page, 'Ok');
  await expect(page.getByText('Job Card Successfully Updated')).toBeVisible();
}

test('a job card grows from the first look to the warranty, over three phones', async ({ page, backend }) => {
  backend.world.orders.find(({ RequestId }) => RequestId === ORDER)!.deliveryDate = '2030-01-04T18:00:00.000Z';
  await startOn(page, { name: 'jobCard', params: { reqId: ORDER } });
  await press(page, 'Add Service');
  await choose(page, /^Vehicle Type/, 'Car');
  await choose(page, /^Service Area/, 'Brakes');
  await press(page, 'Next');
  await page.getByRole('button', { name: 'ব্রেক সার্ভিসিং' }).click();
  await page.getByLabel('Price', { exact: true }).fill('১৩০০');
  await press(page, 'Add');
  await expect(page.getByText('৳1,300').last()).toBeVisible();
  await page.getByRole('radio', { name: 'Noon' }).click();

  // A first save whose answer is lost makes no second card.
  await breakCall(page, 'CREATE_JOB_CARD', 'lost', 1);
  await press(page, 'Save');
  await expect(page.getByText('Job Card Successfully Updated')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
  expect(backend.world.jobCards.filter(({ ServiceRequestId }) => ServiceRequestId === ORDER)).toHaveLength(1);
  await move(page, 'Customer Review');

  const customer = await anotherPhone(page, '01711000001', backend);
  await startOn(customer, { name: 'jobCard', params: { reqId: ORDER } });
  await expect(customer.getByRole('button', { name: 'Add Service' })).toBeHidden();
  // He agrees to the time, too.
  await expect(customer.getByText('Service Date: 5 Jan, 2030')).toBeVisible();
  await expect(customer.getByText('12PM-05PM')).toBeVisible();
  await move(customer, 'Want Torvana’s feedback');

  const office = await anotherPhone(page, '01711000007', backend);
  await startOn(office, { name: 'jobCardListForAdmin' });
  await office.getByRole('button', { name: /need your review/ }).click();
  await move(office, 'Torvana review Done');

  await open(customer);
  await move(customer, 'Approving to start work');
  await openScreens(customer, { name: 'Home_Screen' }, { name: 'OrderStatus', params: { reqId: ORDER } });
  await expect(customer.getByText('৳2,800', { exact: true })).toBeVisible();
  await open(page);
  await move(page, 'Work Started');
});

test('what is not saved yet goes along with a step; one that was overtaken is refused in words', async ({
  page,
  backend,
}) => {
  const card = backend.world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === 5012)!;
  card.JobStatus = 6;
  await startOn(page, { name: 'jobCard', params: { reqId: 5012 } });
  await press(page, 'More');
  await expect(page.getByText('৳7,950').last()).toBeVisible();
  // It survives a look at another card.
  await open(page);
  await open(page, 5012);
  await expect(page.getByText('৳7,950').last()).toBeVisible();

  // So does what a colleague has written on the card meanwhile.
  const detail = JSON.parse(card.DetailJson) as JobCardDetail;
  const [task] = detail.taskList!;
  card.DetailJson = JSON.stringify({ ...detail, taskList: [task, { ...task, serviceUUId: 2, englishName: 'Wheels' }] });

  await breakCall(page, 'UPDATE_JOB_CARD', 'refused', 1);
  await choose(page, /^Status/, 'Customer Review');
  await press(page, 'Ok');
  await expect(page.getByRole('alert')).toBeVisible();
  expect(card.JobStatus).toBe(6);
  await move(page, 'Customer Review');
  expect(card).toMatchObject({ JobStatus: 2, DetailJson: expect.stringMatching(/Wheels.*"quantity":3/) });

  card.JobStatus = 8;
  await open(page, 5012);
  await choose(page, /^Status/, 'Work Completed');
  card.JobStatus = 19;
  await press(page, 'Ok');
  await expect(page.getByText('The job card has changed in the meantime')).toBeVisible();
  expect(card.JobStatus).toBe(19);
});

test('from an offer to the card in two presses, at a price of which everybody has his share', async ({ page }) => {
  await startOn(page, { name: 'jobCard', params: { reqId: ORDER } });
  await press(page, 'Add Parts');
  const search = page.getByRole('textbox', { name: 'Search' });
  await search.fill('shock premio');
  await page
    .getByRole('button', { name: /^Shock Absorber Premio-48520/ })
    .first()
    .click();
  await press(page, 'Add Parts');
  const price = page.getByRole('textbox', { name: 'Customer price update' });
  await price.fill('900');
  await expect(page.getByText(/^Can't be less than/)).toBeVisible();
  await price.fill('2000');
  await press(page, 'Update');
  await expect(page.getByText('Shock Absorber Premio-48520')).toBeVisible();
  await expect(page.getByText('৳2,000').last()).toBeVisible();
  await expect(page.getByText(/^Warranty: \d+ months? \(\d+ \w+, \d+\)$/)).toBeVisible();

  // Another price leaves the number of pieces as it is.
  await press(page, 'More');
  await page.getByText('Shock Absorber Premio-48520').click();
  await expect(price).toHaveValue('2000');
  await price.fill('2100');
  await press(page, 'Update');
  await expect(page.getByText('৳4,200').last()).toBeVisible();

  // What another garage has run out of is not for this one to restock.
  await press(page, 'Add Parts');
  await search.fill('alternator');
  await page
    .getByRole('button', { name: /^Alternator/ })
    .first()
    .click();
  await press(page, 'Add Parts');
  await expect(page.getByRole('dialog', { name: 'Out of stock' })).toBeVisible();
});

test('a quotation begins with a look at the vehicle; nobody is reminded of what he has done', async ({
  page,
  backend,
}) => {
  const { orders, notifications } = backend.world;
  const order = orders.find(({ RequestId }) => RequestId === 5010)!;
  order.garage = 2087;
  await startOn(page, { name: 'OrderStatus', params: { reqId: order.RequestId } });
  await press(page, 'Quotation');
  await breakCall(page, 'CREATE_JOB_CARD', 'lost', 1);
  await choose(page, /^Status/, 'Want to inspection');
  await expect(page.getByText('Job Card Successfully Updated')).toBeVisible();

  const customer = await anotherPhone(page, '01711000001', backend);
  await startOn(customer, { name: 'OrderStatus', params: { reqId: order.ParentId! } });
  await customer.getByRole('button', { name: /^Quotation/ }).click();
  await customer.getByRole('tab', { name: 'Inspection' }).click();
  await customer
    .getByRole('button', { name: /KM Away/ })
    .last()
    .click();
  await move(customer, 'Send for inspection');
  await expect.poll(() => notifications['01711000001']![0]).toMatchObject({ TypeId: 8, ReadByUser: true });

  await open(page, order.RequestId);
  await press(page, 'Add Service');
  await choose(page, /^Vehicle Type/, 'Jeep');
  await choose(page, /^Service Area/, 'Brakes');
  await press(page, 'Next');
  await press(page, 'Skip');
  await page.getByRole('textbox', { name: 'Service Name' }).fill('Brake hose');
  await page.getByLabel('Price', { exact: true }).fill('900');
  await press(page, 'Add');
  await press(page, 'Update');
  await expect(page.getByText('Waiting for customer response')).toBeVisible();
});

test('a garage looks for parts by what they are', async ({ page }) => {
  await startOn(page, { name: 'productSearch' });
  await press(page, 'Filter');
  await page.getByRole('radio', { name: 'Suppliers' }).click();
  await page.getByRole('radio', { name: 'Recondition' }).click();
  await press(page, 'Filter now');
  await expect(page.getByRole('button', { name: /Origin/ })).toHaveCount(3);
  await page.getByRole('textbox', { name: 'Search' }).fill('no such part');
  await expect(page.getByText('Parts not found')).toBeVisible();
});

test('a search for parts goes on to its last one', async ({ page, backend }) => {
  const part = backend.world.stock[0]!;
  backend.world.stock = Array.from({ length: 400 }, (_, index) => ({
    ...part,
    PartsPriceId: 90001 + index,
    PartsName: `Part ${index + 1}`,
  }));
  await startOn(page, { name: 'productSearch' });
  await expect(page.getByText(/^Part 1\b/)).toBeVisible();
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(page.getByText(/^Part 400\b/)).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [0] });
});

test('a part from the own shelf is there for other garages, and saved once though the answer was lost', async ({
  page,
  backend,
}) => {
  const { stock } = backend.world;
  await startOn(page, { name: 'inventory' });
  await press(page, 'Add new parts');
  await page.getByRole('button', { name: /^Parts Name/ }).click();
  await page.getByRole('textbox', { name: 'Parts Name' }).fill('Horn');
  await page.getByRole('radio', { name: 'Horn', exact: true }).click();
  await page.getByRole('textbox', { name: 'Supplier Price' }).fill('৬৫০');
  await page.getByRole('radio', { name: 'Others can purchase' }).click();
  await breakCall(page, 'SAVE_PRODUCT', 'lost', 1);
  await press(page, 'Save');
  await expect(page.getByRole('heading', { name: 'Horn' })).toBeVisible();
  expect(backend.world.stock).toHaveLength(stock.length + 1);
  expect(backend.world.stock[0]).toMatchObject({ SupplierPrice: 650, WarrentyInMonth: 6, IsForOthers: true });
});

test('a message leads to its job card, over nothing else that was opened meanwhile, and says when it is gone', async ({
  page,
  backend,
}) => {
  const phone = '01711000001';
  const [card] = backend.world.jobCards;
  const customer = await anotherPhone(page, phone, backend);
  await customer.goto('/');
  async function tap(data: object) {
    await customer.request.post('/control/push', { data: { phone, title: 'News', data } });
    await customer.getByRole('alert').getByRole('button', { name: 'News' }).click();
  }
  await breakCall(customer, 'GET_ONE_JOB_CARD', 'slow', 1);
  await tap({ jobcardid: String(card!.Id) });
  await tap({ typeid: '10' });
  await expect(customer).toHaveURL(/Wallet$/);
  const below = customer.getByText(`Job Card(${card!.ServiceRequestId})`);
  await expect(below).toBeAttached();
  await expect(customer).toHaveURL(/Wallet$/);
  await customer.goBack();
  await expect(below).toBeVisible();
  await customer.getByRole('button', { name: /^Warranty Period/ }).click();
  const condition = 'Warranty can be claimed after the job is completed and payment is done.';
  await expect(customer.getByText(condition, { exact: true })).toBeVisible();
  await customer.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  await customer.goBack();
  backend.world.jobCards = backend.world.jobCards.filter((one) => one !== card);
  await tap({ jobcardid: String(card!.Id) });
  await expect(customer.getByText('This job card no longer exists')).toBeVisible();
});

test('a service that is being described outlasts a message that one follows, and isn’t thrown away unasked', async ({
  page,
}) => {
  await startOn(page, { name: 'jobCard', params: { reqId: 5013 } });
  await press(page, 'Add Service');
  await choose(page, /^Vehicle Type/, 'Car');
  await choose(page, /^Service Area/, 'Engine');
  await press(page, 'Next');
  await press(page, 'Skip');
  const name = page.getByRole('textbox', { name: 'Service Name' });
  await name.fill('AC hose change');
  const data = { ScreenName: 'OrderStatus', ScreenParameter: JSON.stringify({ reqId: 5014 }) };
  await page.request.post('/control/push', { data: { phone: '01711000003', title: 'News', data } });
  await page.getByRole('alert').getByRole('button', { name: 'News' }).click();
  await expect(page).toHaveURL(/OrderStatus/);
  await pressBack(page);
  await expect(name).toHaveValue('AC hose change');
  await page.getByRole('dialog', { name: 'Service' }).getByRole('button', { name: 'Close' }).click();
  await press(page, 'Stay');
  await expect(name).toHaveValue('AC hose change');
});
