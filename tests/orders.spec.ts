import type { Page } from '@playwright/test';
import { paperDay } from '#/i18n/dates';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { take } from '../backend/areas/orders/steps';
import { newOrder } from '../backend/sample/orders';
import {
  anotherPhone,
  breakCall,
  choose,
  choosePicture,
  expect,
  openScreens,
  PHOTO,
  press,
  pressBack,
  SENDS,
  sentTo,
  startOn,
  test,
} from './app';

const customer = '01711000001';
const technician = '01711000003';

const openList = (page: Page) => openScreens(page, { name: 'Home_Screen' }, { name: 'MyOrders_Screen' });
const openOrder = (page: Page, reqId: number) =>
  openScreens(page, { name: 'Home_Screen' }, { name: 'OrderStatus', params: { reqId } });
const card = (page: Page, id: number) => page.getByRole('button', { name: `Order #${id}` });
const filterBy = async (page: Page, row: string, choice: string) => {
  await page.getByRole('button', { name: `${row}: ` }).click();
  await page.getByRole('radio', { name: choice }).click();
};

test.describe('Two phones', () => {
  test.use({ user: customer, geolocation: { latitude: 23.78, longitude: 90.41 }, permissions: ['geolocation'] });

  test('follow an order from the first step to its warranty', async ({ page, backend }) => {
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' }, { name: 'ServiceDetails_Screen', params: { id: 311 } });
    await press(page, 'Submit Order');
    await page.getByRole('button', { name: 'Vehicle:' }).click();
    await page.getByRole('radio', { name: 'Toyota Allion' }).click();
    await press(page, 'Next');
    await press(page, 'Submit');
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
    const order = backend.world.orders.at(-1)!;
    const id = order.RequestId;

    backend.world.approvals['01911330077'] = 2;
    const garage = await anotherPhone(page, technician, backend);
    await garage.goto('/');
    const takeStep = async (step: string, photo?: string) => {
      await card(garage, id).click();
      await press(garage, 'Update Status');
      await garage.getByRole('radio', { name: step }).click();
      await press(garage, 'Next');
      if (photo) await choosePicture(garage, 'Upload Image', photo);
      if (photo) await expect.poll(() => backend.world.files).toHaveLength(1);
      await press(garage, 'Update');
      await expect(garage.getByText('Status updated')).toBeVisible();
      await expect(garage).toHaveURL(/MyOrders/);
    };

    await openList(page);
    await card(page, id).click();
    await expect(page.getByText('Order Confirmed')).toBeVisible();

    await openList(garage);
    await card(garage, id).click();
    await press(garage, 'Assign Order');
    await garage.getByRole('radio', { name: 'সুমন মিয়া' }).click();
    await expect(garage.getByText('Order reassigned')).toBeVisible();
    await pressBack(garage);
    // The customer reads along without doing anything.
    await expect(page.getByText('Technician Assigned').first()).toBeVisible();

    await takeStep('Work Started', PHOTO);
    await page.getByRole('button', { name: /^Work Started/ }).click();
    const photo = page.getByRole('dialog', { name: 'Photo' });
    await expect(photo.getByRole('img', { name: 'Photo' })).toBeVisible();
    await photo.getByRole('button', { name: 'Close' }).click();

    await card(garage, id).click();
    await press(garage, 'Payment: ৳400');
    await garage.getByLabel('Amount', { exact: true }).fill('২০০');
    await press(garage, 'Update');
    await expect(garage.getByText('Updated successfully')).toBeVisible();
    await pressBack(garage);
    await expect(page.getByText('Left to pay: ৳200').last()).toBeVisible();
    await takeStep('Work Completed');

    await pressBack(page);
    await page.getByRole('button', { name: 'Pay Now' }).first().click();
    await page.getByRole('radio', { name: 'Credit Balance' }).click();
    await press(page, 'Continue');
    await expect(page.getByText('Payment successful')).toBeVisible();

    // The home asks by itself how it was.
    await press(page, 'Go to Home page');
    await page.getByRole('radio', { name: '5 out of 5' }).click();
    await press(page, 'Give review');
    await page.getByRole('radio', { name: 'Of course' }).click();
    await page.getByRole('textbox', { name: 'Comments?' }).fill('Quick and clean');
    await press(page, 'Submit Review');
    await expect(page.getByRole('button', { name: 'Share this service' })).toBeVisible();
    expect(order.feedback).toEqual({ review: 5, remark: 'willShare', comment: 'Quick and clean' });

    await openOrder(page, id);
    await press(page, 'Claim warranty');
    await press(page, 'Record Voice (Optional)');
    await expect(page.getByText('0:02')).toBeVisible();
    await press(page, 'Stop recording');
    await press(page, 'Submit');
    await expect(page.getByText('Save your recording first')).toBeVisible();
    await press(page, 'Save Audio');
    await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeVisible();
    await page.getByRole('textbox', { name: 'Note' }).fill('It leaks');
    await press(page, 'Submit');
    await expect(page.getByText('Warranty claimed').first()).toBeVisible();
    await expect(page).toHaveURL(/Home_Screen/);
    expect(order.steps.at(-1)).toMatchObject({
      StatusId: 1014,
      statusNote: 'It leaks',
      voiceUrl: expect.stringContaining('/files/'),
    });
    await expect(card(garage, id)).toContainText('[Warranty Claimed]');
  });
});

test.describe('The list of orders', () => {
  test.use({ user: customer });

  test('is narrowed by a filter, and never mixes in what an earlier one finds', async ({ page }) => {
    await page.goto('/');
    await openList(page);
    await expect(card(page, 5016)).toBeVisible();
    await press(page, 'Menu');
    await breakCall(page, 'GET_MY_ORDERS', 'slow', 1);
    await filterBy(page, 'Service', 'VERIRED ODOVEV');
    await filterBy(page, 'Service', 'Servicing/Cleaning');
    await press(page, 'Close');
    await expect(card(page, 5016)).toBeVisible();
    await page.waitForTimeout(3500);
    await expect(card(page, 5015)).toBeHidden();

    await press(page, 'Menu');
    await filterBy(page, 'Service', 'Paperwork');
    await press(page, 'Close');
    await expect(page.getByText('No orders found')).toBeVisible();
    await press(page, 'Menu');
    await press(page, 'Reset');
    await press(page, 'Close');
    await expect(card(page, 5015)).toBeVisible();
  });

  test('says that it could not be read, and is read again', async ({ page }) => {
    await breakCall(page, 'GET_MY_ORDERS', 'offline');
    await page.goto('/');
    await openList(page);
    await expect(page.getByText('Network error')).toBeVisible();
    await breakCall(page, 'GET_MY_ORDERS');
    await press(page, 'Try again');
    await expect(card(page, 5016)).toBeVisible();
  });

  test('has each of a thousand orders once, and keeps one’s place', async ({ page, backend }) => {
    await page.request.post('/control/orders', { data: { phone: customer, count: 1000 } });
    const own = backend.world.orders.filter((order) => order.customer === customer && !order.isAsked).reverse();
    await page.goto('/');
    await openList(page);
    await expect(card(page, own[0]!.RequestId)).toBeVisible();
    const seen = new Set<string>();
    await page.mouse.move(200, 500);
    while (seen.size < 60) {
      for (const text of await page.getByText(/^Order #/).allTextContents()) seen.add(text);
      await page.mouse.wheel(0, 600);
      await page.waitForTimeout(50);
    }
    const last = page.getByRole('button', { name: /^Order #/ }).last();
    const name = (await last.textContent())!.slice(0, 11);
    const opened = page.getByRole('button', { name: new RegExp(`^${name}`) });
    // Nobody presses what is still flying past.
    await opened.scrollIntoViewIfNeeded();
    await page.waitForTimeout(300);
    await opened.click();
    await expect(page.getByRole('heading', { name: name.slice(7) })).toBeVisible();
    await pressBack(page);
    await expect(page.getByText(name)).toBeInViewport();
    const asked = (await sentTo(page, 'GET_MY_ORDERS')).map(({ pageNumber, requestid }) => !requestid && pageNumber);
    const pages = asked.filter(Boolean);
    expect(pages).toEqual(pages.map((_, index) => index + 1));
  });
});

test.describe('A technician', () => {
  test.use({ user: technician });

  test('finds quotations apart, a customer by his phone and a day by one press', async ({ page, backend }) => {
    backend.world.orders.push(newOrder(5019, '01819220045', { ServiceId: 311, garage: 2087, fee: 400 }));
    await page.goto('/');
    await openList(page);
    await page.getByRole('tab', { name: 'Quotation' }).click();
    await expect(page.getByText('Full Body Paint').first()).toBeVisible();
    await page.getByRole('tab', { name: 'Order', exact: true }).click();
    await press(page, 'Menu');
    const opener = page.getByRole('button', { name: "User's phone number: " });
    const phone = page.getByRole('textbox', { name: "User's phone number" });
    await opener.click();
    await phone.press('Enter');
    await expect(phone).toBeFocused();
    await phone.fill(' ০১৮১৯২২০০৪৫ ');
    await press(page, 'Filter');
    await press(page, 'Today');
    await press(page, 'Close');
    await expect(page.getByText(/^Order #/)).toHaveText(['Order #5019']);
    expect((await sentTo(page, 'GET_MY_ORDERS')).at(-1)).toMatchObject({
      customerphone: '01819220045',
      IsQuotationChild: false,
      OrderDateFrom: paperDay(new Date().toISOString(), 'MM-DD-YYYY'),
    });
  });

  test('finishes an order far down in a narrowed list, which lets go of it and keeps his place', async ({
    page,
    backend,
  }) => {
    const open = Array.from({ length: 32 }, (_, index) => 5101 + index);
    const details = { ServiceId: 311, garage: 2087, fee: 400 };
    backend.world.orders.push(...open.map((id) => newOrder(id, '01819220045', details)));
    await page.goto('/');
    await openList(page);
    await press(page, 'Menu');
    await page.getByRole('switch', { name: 'Active Orders Only' }).click();
    await press(page, 'Close');
    const seen = new Set<string>();
    const scrollTo = async (id: number) => {
      await page.mouse.move(200, 500);
      while (!(await card(page, id).isVisible())) {
        for (const text of await page.getByText(/^Order #/).allTextContents()) seen.add(text);
        await page.mouse.wheel(0, 600);
        await page.waitForTimeout(50);
      }
    };
    await scrollTo(5115);
    await card(page, 5115).click();
    await press(page, 'Update Status');
    await page.getByRole('radio', { name: 'Work Completed' }).click();
    await press(page, 'Next');
    await press(page, 'Update');
    await expect(page).toHaveURL(/MyOrders/);
    await expect(card(page, 5115)).toBeHidden();
    await expect(card(page, 5114)).toBeInViewport();
    await scrollTo(5101);
    expect(open.slice(1).filter((id) => id !== 5115 && !seen.has(`Order #${id}`))).toEqual([]);
  });

  test('cancels an order only after a question that names it', async ({ page, backend }) => {
    await page.goto('/');
    await openOrder(page, 5016);
    await press(page, 'Update Status');
    await page.getByRole('radio', { name: 'Order Cancelled' }).click();
    await press(page, 'Next');
    await press(page, 'Update');
    await expect(page.getByRole('alertdialog', { name: 'Cancel order #5016?' })).toBeVisible();
    const order = backend.world.orders.find(({ RequestId }) => RequestId === 5016)!;
    expect(order.steps).toHaveLength(1);
    await press(page, 'Cancel order');
    await expect(page.getByText('Status updated')).toBeVisible();
    await openOrder(page, 5016);
    await expect(page.getByRole('heading', { name: '5016' })).toBeVisible();
    for (const name of ['Update Status', 'Assign Order', 'Payment: ৳400'])
      await expect(page.getByRole('button', { name })).toHaveCount(0);
  });

  test('reads why a paid order can’t be cancelled, and that it can once the money is given back', async ({ page }) => {
    await page.goto('/');
    await openOrder(page, 5012);
    const why = page.getByText('What is paid can’t be cancelled');
    const cancelled = page.getByRole('radio', { name: 'Order Cancelled' });
    await press(page, 'Update Status');
    await expect(why).toBeVisible();
    await expect(cancelled).toBeHidden();
    await press(page, 'Close');
    await press(page, 'Payment: ৳6,200');
    await page.getByLabel('Amount', { exact: true }).fill('0');
    await press(page, 'Update');
    await expect(page.getByText('Updated successfully')).toBeVisible();
    await press(page, 'Update Status');
    await expect(cancelled).toBeVisible();
    await expect(why).toBeHidden();
  });

  test('changes how a part was paid, and nothing else of it', async ({ page, backend }) => {
    await page.goto('/');
    await openOrder(page, 5012);
    await press(page, 'Payment: ৳6,200');
    const amount = page.getByLabel('Amount', { exact: true });
    await expect(amount).toHaveValue('2000');
    await amount.fill('62000');
    await expect(page.getByText('The amount can’t be more than ৳6,200')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Update', exact: true })).toBeDisabled();
    await amount.fill('2000');
    await choose(page, /^Payment method/, 'bKash (Manual)');
    await press(page, 'Update');
    await expect(page.getByText('Updated successfully')).toBeVisible();
    const order = backend.world.orders.find(({ RequestId }) => RequestId === 5012)!;
    expect(order.payments).toMatchObject([{ gateway: 'bkash', amount: 2000 }]);
  });

  test('corrects upwards what he got for work that nobody has priced', async ({ page, backend }) => {
    const order = newOrder(5019, customer, { ServiceId: serviceIds.engineServicing, garage: 2087, fee: 0 });
    take(orderSteps.done, order);
    backend.world.orders.push(order);
    await page.goto('/');
    await openOrder(page, order.RequestId);
    for (const amount of ['400', '4000']) {
      await page.getByRole('button', { name: /^Payment: / }).click();
      await page.getByLabel('Amount', { exact: true }).fill(amount);
      await press(page, 'Update');
      await expect(page.getByRole('dialog', { name: 'Payment' })).toBeHidden();
    }
    expect(order.payments).toMatchObject([{ amount: 4000 }]);
  });

  test('notes his pay at once when he has finished, and the page waits for him', async ({ page, backend }) => {
    await page.goto('/');
    await openOrder(page, 5016);
    await press(page, 'Update Status');
    await page.getByRole('radio', { name: 'Work Completed' }).click();
    await press(page, 'Next');
    // From here on time passes only here.
    await page.clock.install();
    await page.clock.pauseAt(Date.now() + 60_000);
    await press(page, 'Update');
    await expect(async () => {
      await page.clock.runFor(50);
      await expect(page.getByText('Status updated')).toBeVisible({ timeout: 1 });
    }).toPass();
    await press(page, 'Payment: ৳400');
    await page.clock.runFor(2000);
    await page.clock.resume();
    await press(page, 'Update');
    await expect(page.getByText('Updated successfully')).toBeVisible();
    const order = backend.world.orders.find(({ RequestId }) => RequestId === 5016)!;
    expect(order.payments).toMatchObject([{ gateway: 'cash', amount: 400 }]);
  });

  test('sees what he did when only the answer was lost', async ({ page }) => {
    await page.goto('/');
    await openOrder(page, 5016);
    await press(page, 'Update Status');
    await page.getByRole('radio', { name: 'Work Started' }).click();
    await press(page, 'Next');
    await breakCall(page, 'UPDATE_SERVICE_STATUS', 'lost', 1);
    await press(page, 'Update');
    await expect(page.getByText('Status updated')).toBeVisible();
    await expect(page.getByText('Network error')).toHaveCount(0);
  });

  test('ticks off what is done, which the customer can only read', async ({ page, backend }) => {
    await page.goto('/');
    await openOrder(page, 5013);
    await press(page, 'Details');
    await press(page, 'Mark as done: ব্রেক চাপলে শব্দ হয়');
    await expect(page.getByRole('img', { name: 'ব্রেক চাপলে শব্দ হয়: done' })).toBeVisible();

    const other = await anotherPhone(page, customer, backend);
    await other.goto('/');
    await openOrder(other, 5013);
    await press(other, 'Details');
    await expect(other.getByRole('img', { name: 'এসি ঠান্ডা কম: not done yet' })).toBeVisible();
    await expect(other.getByRole('button', { name: 'Mark as done' })).toHaveCount(0);
  });
});

test.describe('A customer', () => {
  test.use({ user: customer });

  test('compares what garages ask, and opens the card of one', async ({ page, backend }) => {
    const { orders, jobCards } = backend.world;
    orders.find(({ RequestId }) => RequestId === 5008)!.deliveryDate = null;
    jobCards.find(({ ServiceRequestId }) => ServiceRequestId === 5008)!.DeliveryDate = '9999-12-31T00:00:00';
    await page.goto('/');
    await openScreens(page, { name: 'OrderStatus', params: { reqId: 5007 } });
    await press(page, 'Quotation (2)');
    const offer = page.getByRole('button', { name: 'ঢাকা অটো কেয়ার' });
    await expect(offer).toContainText('৳ 52000');
    // Whoever names no day isn't taken for the fastest.
    await expect(offer).toContainText('Delivery Date: Not Provided');
    await page.getByRole('tab', { name: 'Inspection' }).click();
    await page.getByRole('button', { name: 'KM Away' }).click();
    await expect(page).toHaveURL(/jobCard/);
  });

  test('says what was wrong, and is asked for stars first', async ({ page }) => {
    await page.goto('/');
    await openOrder(page, 5003);
    await press(page, 'Give Review');
    await expect(page.getByText('Please review our Bike Servicing service')).toBeVisible();
    await press(page, 'Give review');
    await press(page, 'Submit Review');
    await expect(page.getByText('Required')).toBeVisible();
    await page.getByRole('radio', { name: '2 out of 5' }).click();
    await expect(page.getByText('Required')).toBeHidden();
    await press(page, 'Give review');
    await page.getByRole('radio', { name: 'Timeliness' }).click();
    await breakCall(page, 'SAVE_CUSTOMER_FEEDBACK', 'offline', SENDS);
    await press(page, 'Submit Review');
    await expect(page.getByText('Network error')).toBeVisible();
    await press(page, 'Submit Review');
    await expect(page.getByRole('heading', { name: 'Sorry' })).toBeVisible();
    expect((await sentTo(page, 'SAVE_CUSTOMER_FEEDBACK')).at(-1)).toMatchObject({ review: 2, remark: 'timeliness' });
  });

  test('goes back a step in a review, and hears how it ended after closing it', async ({ page }) => {
    await page.goto('/');
    await openOrder(page, 5003);
    await press(page, 'Give Review');
    await page.getByRole('radio', { name: '4 out of 5' }).click();
    await press(page, 'Give review');
    await pressBack(page);
    await expect(page.getByRole('radio', { name: '4 out of 5' })).toBeChecked();
    await press(page, 'Give review');
    await breakCall(page, 'SAVE_CUSTOMER_FEEDBACK', 'slow', 1);
    await press(page, 'Submit Review');
    await press(page, 'Close');
    await expect(page.getByText('Your review submitted successfully')).toBeVisible();
    await expect(page).toHaveURL(/OrderStatus/);
  });

  test('confirms a refuelling by its pictures', async ({ page, backend }) => {
    await page.goto('/');
    await openOrder(page, 5005);
    await press(page, 'View picture');
    await press(page, 'Verify');
    await expect(page.getByText('Verification done successfully')).toBeVisible();
    expect(backend.world.orders.find(({ RequestId }) => RequestId === 5005)?.refuel?.isVerified).toBe(true);
  });

  test('is told that an order is not there, and not to try again', async ({ page }) => {
    await startOn(page, { name: 'OrderStatus', params: { reqId: 1 } });
    await expect(page.getByText('This order was not found')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
  });

  test('keeps the order in sight when it can not be read again, and prints its invoice', async ({ page, backend }) => {
    backend.world.vehicles[1]!.fullName = 'FZS of 2021';
    await page.goto('/');
    await openOrder(page, 5003);
    await expect(page.getByText('Work Completed')).toBeVisible();
    await breakCall(page, 'GET_ORDER_PROCESS_HISTORY', 'refused');
    await press(page, 'Print invoice');
    const paper = page.frameLocator('iframe').locator('body');
    await expect(paper).toContainText('Total Payable Taka :900');
    await expect(paper).toContainText('Status: Paid');
    await expect(paper).toContainText('Vehicle Model: FZS of 2021,');
    await expect(page.getByText('Work Completed')).toBeVisible();
  });

  test('prints the vehicle, too, before that was read, and nothing of a request for quotations', async ({ page }) => {
    await page.goto('/');
    await breakCall(page, 'GET_SINGLE_CUSTOMER_VEHICLE', 'slow', 1);
    await openOrder(page, 5003);
    await press(page, 'Print invoice');
    await expect(page.frameLocator('iframe').locator('body')).toContainText('Vehicle Model: Yamaha');
    // Nor before it is known as one.
    await breakCall(page, 'GET_MY_ORDERS', 'slow', 1);
    await openOrder(page, 5007);
    await press(page, 'Print invoice');
    await expect(page.getByRole('button', { name: 'Print invoice' })).toBeHidden();
    await expect(page.locator('iframe')).toHaveCount(1);
  });
});
