import type { Page } from '@playwright/test';
import { findService } from '../backend/sample/catalogue';
import { newOrder } from '../backend/sample/orders';
import {
  anotherPhone,
  breakCall,
  choose,
  choosePicture,
  expect,
  next,
  openScreens,
  press,
  pressBack,
  priced,
  sentTo,
  shownScreen,
  signIn,
  startOn,
  test,
  type Backend,
} from './app';

const customer = '01711000001';
test.use({ user: customer, geolocation: { latitude: 23.78, longitude: 90.41 }, permissions: ['geolocation'] });

/** The answer to the next call at this address waits for a word. */
async function holdAnswer(page: Page, address: string) {
  let letGo = () => {};
  const word = new Promise<void>((resolve) => (letGo = resolve));
  await page.route(
    address,
    async (route) => {
      const response = await route.fetch();
      await word;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  return letGo;
}

const wash = { ...findService(302)!, isHomeDelivery: true };
async function openOrder(page: Page) {
  await openScreens(page, { name: 'Home_Screen' }, { name: 'Order_A_Service_Screen_Old', params: { service: wash } });
  await page.getByRole('button', { name: 'Vehicle:' }).click();
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
}

test('while a step of a job card is under way none of its pages takes another, and then it shows what stands', async ({
  page,
  backend,
}) => {
  const card = backend.world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === 5012)!;
  card.JobStatus = 2;
  const jobCard = { name: 'jobCard', params: { reqId: 5012 } } as const;
  await startOn(page, jobCard);
  const status = page.getByRole('button', { name: /^Status/ });
  const answer = await holdAnswer(page, '**/ChangeJobCardStatus');
  await choose(page, /^Status/, 'Approving to start work');
  await press(page, 'Ok');
  await openScreens(page, { name: 'Home_Screen' }, jobCard);
  await expect(status).toBeDisabled();
  answer();
  // It was asked for on another page: this one stays, and is told.
  await expect(page.getByText('Job Card Successfully Updated')).toBeVisible();
  await expect(page).toHaveURL(/jobCard/);
  await expect(status).toContainText('Approving to start work');
  expect(await sentTo(page, 'UPDATE_JOB_CARD_STATUS')).toHaveLength(1);
});

test('an order that stands by now ends below the page that a message has opened, and the word of it leads to its payment', async ({
  page,
}) => {
  await page.goto('/');
  await expect.poll(() => sentTo(page, 'SAVE_FIREBASE_TOKEN')).toHaveLength(1);
  await openOrder(page);
  await next(page);
  const answer = await holdAnswer(page, '**/api/v1/ServiceRequest');
  await press(page, 'Submit');
  await page.request.post('/control/push', { data: { phone: customer, opened: true, data: { typeid: '10' } } });
  await expect(page).toHaveURL(/Wallet/);
  answer();
  await expect(page.getByText('submitted successfully')).toBeVisible();
  await expect(page).toHaveURL(/Wallet/);
  await press(page, 'Payment Options');
  await expect(page).toHaveURL(/Payment_Selector/);
  await pressBack(page);
  await expect(page).toHaveURL(/Wallet/);
  await pressBack(page);
  await expect(page).toHaveURL(/Home_Screen/);
});

test('nobody hears what came of the press of whoever was signed in before', async ({ page }) => {
  await startOn(page, { name: 'addressEdit', params: {} });
  const answer = await holdAnswer(page, '**/SaveUserAddress');
  await page.getByRole('radio', { name: 'Default address', checked: false }).first().click();
  await openScreens(page, { name: 'Home_Screen' }, { name: 'UserProfile_Screen' });
  await press(page, 'Sign Out');
  await expect(page).toHaveURL(/AppIntroScreen/);
  await openScreens(page, { name: 'SignInStepOne_Screen' });
  await signIn(page, '01711000004');
  await expect(page).toHaveURL(/Home_Screen/);
  answer();
  await page.waitForTimeout(1500);
  // A message goes by itself: it must never have come.
  expect(await page.getByRole('alert').count()).toBe(0);
});

test('an order that never left the phone isn’t taken for one that was placed meanwhile', async ({ page, backend }) => {
  const wife = await anotherPhone(page, customer, backend);
  await page.goto('/');
  await openOrder(page);
  await next(page);
  await wife.goto('/');
  await openOrder(wife);
  await next(wife);
  await press(wife, 'Submit');
  await expect(wife.getByText('submitted successfully')).toBeVisible();
  const { length } = backend.world.orders;
  await breakCall(page, 'PLACE_ORDER', 'offline', 1);
  await press(page, 'Submit');
  await expect(page.getByText('Network error')).toBeVisible();
  expect(backend.world.orders).toHaveLength(length);
});

test('an order that was refused because its vehicle is gone asks for another one', async ({ page, backend }) => {
  await page.goto('/');
  await openOrder(page);
  await next(page);
  const { world } = backend;
  world.vehicles = world.vehicles.filter(({ Id }) => Id !== 101);
  await press(page, 'Submit');
  await expect(page.getByText('This vehicle was not found')).toBeVisible();
  await press(page, 'Submit');
  await expect(page.getByText('Select vehicle to continue')).toBeVisible();
});

test('whoever wants a year for a vehicle that has one by now is led to it', async ({ page, backend }) => {
  await startOn(page, { name: 'ServiceCalendarBike', params: { id: 214, vehicleId: 102, vehicleType: 3 } });
  await priced(page, '5,940');
  for (const price of ['5,940', '9,720', '9,720']) {
    await next(page);
    await priced(page, price);
  }
  await next(page);
  await choose(page, /^Service Delivery option/, 'Torvana partner garages');
  const { orders, vehicles } = backend.world;
  orders.push(newOrder(9001, customer, { ServiceId: 214, vehicle: { id: 102, model: 'FZS' } }));
  vehicles.find(({ Id }) => Id === 102)!.ServiceCalendarId = 9001;
  await press(page, 'Submit');
  await expect(page).toHaveURL(/ServiceCalendarUpdate/);
  expect(await shownScreen(page)).toMatchObject({ params: { id: 9001 } });
});

test('a decision about a licence closes only its own prompt', async ({ page }) => {
  await startOn(page, { name: 'DriverAdd', params: { driver: { Id: 21, Phone: '' } } });
  await choosePicture(page, 'Select Driving License Photo');
  await page.getByRole('textbox', { name: 'Driving License Number' }).fill('DK0012345CL');
  await press(page, 'Verify');
  const answer = await holdAnswer(page, '**/SaveDrivingLicense');
  await press(page, 'Invalid');
  await pressBack(page);
  const marks = page.waitForResponse('**/GetDrivingLicense');
  answer();
  await marks;
  await expect(page.getByText('Unverified')).toHaveCount(2);
  // So long the prompt would have waited for the marks.
  await page.waitForTimeout(1200);
  await expect(page).toHaveURL(/DriverAdd/);
});

test.describe('A garage', () => {
  test.use({ user: '01711000003' });

  const details = (part: { Id: number; PartsPriceId: number }) =>
    ({ name: 'productDetails', params: { Id: part.Id, PartsPriceId: part.PartsPriceId, jobCardId: 5012 } }) as const;

  test('puts a part on a card at the price that it has just named', async ({ page, backend }) => {
    const part = backend.world.stock.find(({ ServiceProviderId }) => ServiceProviderId === 2087)!;
    await startOn(page, details(part));
    await press(page, 'Edit');
    await page.getByRole('textbox', { name: 'Supplier Price' }).fill('2500');
    // A colleague has counted them meanwhile.
    const counted = Number(part.StockCount) + 3;
    part.StockCount = counted;
    let slow = () => {};
    await page.route('**/updatespparts', async (route) => {
      slow = await holdAnswer(page, '**/getonespparts');
      await route.fallback();
    });
    await press(page, 'Save');
    await expect(page.getByText('Saved')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Add Parts' })).toBeHidden();
    slow();
    await press(page, 'Add Parts');
    await expect(page.getByRole('textbox', { name: 'Customer price update' })).toHaveValue('3000');
    const saved = backend.world.stock.find(({ Id }) => Id === part.Id);
    expect(saved).toMatchObject({ SupplierPrice: 2500, StockCount: counted });
  });

  const hundredParts = ({ world }: Backend) => {
    const [part] = world.stock.filter(({ ServiceProviderId }) => ServiceProviderId === 2087);
    world.stock = Array.from({ length: 100 }, (_, index) => ({
      ...part!,
      Id: 90001 + index,
      PartsPriceId: 90001 + index,
      PartsName: `Part ${index + 1}`,
    }));
  };

  test('reads on at the end of a list, also when he was there before its rows were drawn', async ({
    page,
    backend,
  }) => {
    hundredParts(backend);
    await page.goto('/');
    await page.evaluate(() => {
      const isList = (box: Element) => box.scrollHeight > box.clientHeight && /Part 1 /.test(box.textContent ?? '');
      const watch = new MutationObserver(() => {
        const list = [...document.querySelectorAll('div')].filter(isList).at(-1);
        if (!list) return;
        list.scrollTop = list.scrollHeight;
        if (list.scrollTop) watch.disconnect();
      });
      watch.observe(document.body, { childList: true, subtree: true });
    });
    await openScreens(page, { name: 'Home_Screen' }, { name: 'inventory' });
    await expect(page.getByText(/^Part 11\b/)).toBeVisible();
  });

  test('keeps its place in the stock when a part further down is deleted', async ({ page, backend }) => {
    hundredParts(backend);
    await startOn(page, { name: 'inventory' });
    await page.mouse.move(200, 500);
    const far = page.getByText(/^Part 60\b/);
    await expect(async () => {
      await page.mouse.wheel(0, 1500);
      await expect(far).toBeInViewport({ timeout: 50 });
    }).toPass({ intervals: [100] });
    await far.click();
    await press(page, 'Delete');
    await press(page, 'Yes');
    await expect(page.getByText('Deleted successfully')).toBeVisible();
    await expect(far).toBeHidden();
    await expect(page.getByText(/^Part (59|61)\b/).first()).toBeInViewport();
  });

  test('has a part once, though it was entered again after a lost answer', async ({ page, backend }) => {
    const { length } = backend.world.stock;
    await startOn(page, { name: 'inventory' });
    const enter = async () => {
      await press(page, 'Add new parts');
      await page.getByRole('button', { name: /^Parts Name/ }).click();
      await page.getByRole('textbox', { name: 'Parts Name' }).fill('Horn');
      await page.getByRole('radio', { name: 'Horn', exact: true }).click();
      await page.getByRole('textbox', { name: 'Supplier Price' }).fill('650');
      await press(page, 'Save');
    };
    await breakCall(page, 'SAVE_PRODUCT', 'lost', 1);
    await breakCall(page, 'EDIT_PRODUCT', 'lost', 1);
    await enter();
    await expect(page.getByText('Network error')).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).first().click();
    await press(page, 'Leave');
    await enter();
    await expect(page.getByRole('heading', { name: 'Horn' })).toBeVisible();
    expect(backend.world.stock).toHaveLength(length + 1);
  });

  test('copies a supplier’s part once, though the answer was lost', async ({ page, backend }) => {
    const { stock } = backend.world;
    await startOn(page, details(stock.find(({ Id, WarrentyInMonth }) => !Id && WarrentyInMonth)!));
    await press(page, 'Copy into our stock');
    await page.getByRole('textbox', { name: 'Supplier Price' }).fill('777');
    await breakCall(page, 'SAVE_PRODUCT', 'lost', 1);
    await press(page, 'Save');
    await expect(page.getByText('Saved successfully')).toBeVisible();
    expect(backend.world.stock).toHaveLength(stock.length + 1);
  });
});
