import type { Page } from '@playwright/test';
import { newDriver } from '../backend/sample/drivers';
import {
  anotherPhone,
  type Backend,
  breakCall,
  expect,
  hideAfter,
  leaveAndReturn,
  next,
  openScreens,
  press,
  pressBack,
  sentTo,
  shownScreen,
  startOn,
  test,
} from './app';

const owner = '01711000001';

/** A driver who isn't monitored yet. */
function employ({ world }: Backend, of = owner) {
  const driver = { ...newDriver(22, '01819220099', of), Name: 'Abdul Jalil' };
  world.drivers.push(driver);
  return driver;
}
async function openForm(page: Page) {
  await startOn(page, { name: 'Pilotra' });
  await expect(page.getByText('For better visibility & safety')).toBeVisible();
  await next(page);
}
const ordersOf = ({ world }: Backend) => world.orders.filter(({ ServiceId }) => ServiceId === 235);

test.describe('an owner', () => {
  test.use({ user: owner });

  test('tries the monitoring of a driver for a week, and finds his trips from then on', async ({ page, backend }) => {
    employ(backend);
    const pick = async () => {
      await page.getByRole('button', { name: /^Pilotra/ }).click();
      await page.getByRole('button', { name: 'Abdul Jalil' }).click();
    };
    await page.goto('/');
    await pick();
    await expect(page.getByText('For better visibility & safety')).toBeVisible();
    await next(page);
    await next(page);
    await page.getByRole('radio', { name: 'Free trial' }).click();
    await press(page, 'Order Now');
    await press(page, 'Go to Home page');
    const [sent] = await sentTo(page, 'PLACE_ORDER');
    expect(sent).toMatchObject({
      phone: '1711000001',
      driverId: 22,
      preSetteledCustomerPrice: 0,
      IsPrepaidWithZeroValue: true,
      CashBackAmount: 0,
      Referral: null,
      additionalServiceInformation: { 'Pilotra_Full Solution': 'No', SteadixSubscriptionPlan: 1 },
    });
    await pick();
    await expect.poll(() => shownScreen(page)).toMatchObject({ name: 'trips', params: { driverId: 22 } });
  });

  test('subscribes once, also when no answer comes, and is then led to the payment', async ({ page, backend }) => {
    employ(backend);
    await openForm(page);
    await next(page);
    await expect(page.getByText('Please fill in: Driver')).toBeVisible();
    await page.getByRole('radio', { name: 'Abdul Jalil' }).click();
    await next(page);
    await next(page);
    await page.getByRole('textbox', { name: 'Referral code' }).fill('NOBODY');
    await next(page);
    await expect(page.getByText('Check your referral code first, or leave it out')).toBeVisible();
    await press(page, 'Check the referral code');
    await expect(page.getByText('Invalid referral code')).toBeVisible();
    await page.getByRole('textbox', { name: 'Referral code' }).fill('TD21');
    await press(page, 'Check the referral code');
    await expect(page.getByRole('radio', { name: /^Yearly \+ Free 30 days/ })).toBeChecked();
    await next(page);
    await expect(page.getByText('BDT 11,900')).toBeVisible();
    await breakCall(page, 'PLACE_ORDER', 'lost', 1);
    await press(page, 'Order Now');
    await press(page, 'Payment Options');
    await expect(page.getByRole('heading', { name: '৳11,900' })).toBeVisible();
    expect(ordersOf(backend)).toHaveLength(1);
    expect(ordersOf(backend)[0]).toMatchObject({
      fee: 11_900,
      cashBack: 500,
      monitoring: { driver: 22, bonusDays: 30 },
    });

    // Whoever begins anew is shown what he has ordered already.
    await openForm(page);
    await page.getByRole('radio', { name: 'Abdul Jalil' }).click();
    await expect(page.getByText(/has been ordered but not paid for yet/)).toBeVisible();
    await press(page, 'Pay Now');
    await expect.poll(() => shownScreen(page)).toMatchObject({ name: 'Payment_Selector' });
  });

  test('is led to the payment when it has been ordered on another phone meanwhile', async ({ page, backend }) => {
    employ(backend);
    await startOn(page, { name: 'Pilotra', params: { id: 22 } });
    const other = await anotherPhone(page, owner, backend);
    await startOn(other, { name: 'Pilotra', params: { id: 22 } });
    for (const phone of [page, other]) {
      for (let step = 0; step < 3; step++) await next(phone);
      await expect(phone.getByRole('button', { name: 'Order Now' })).toBeVisible();
    }
    for (const phone of [page, other]) {
      await press(phone, 'Order Now');
      await press(phone, 'Payment Options');
    }
    const [ordered] = ordersOf(backend);
    await expect
      .poll(() => shownScreen(other))
      .toMatchObject({ name: 'Payment_Selector', params: { id: ordered!.RequestId } });
    expect(ordersOf(backend)).toHaveLength(1);
  });

  test('chooses another driver in the end, for whom neither the trial nor the code of the first holds', async ({
    page,
    backend,
  }) => {
    employ(backend);
    await openForm(page);
    const driver = page.getByRole('radio', { name: /^(Abdul Jalil|মোঃ সেলিম)/ });
    await driver.last().click();
    await next(page);
    await next(page);
    await page.getByRole('textbox', { name: 'Referral code' }).fill('TD21');
    await press(page, 'Check the referral code');
    await expect(page.getByRole('radio', { name: /^Yearly \+ Free 30 days/ })).toBeVisible();
    await page.getByRole('radio', { name: 'Free trial' }).click();
    await pressBack(page);
    await pressBack(page);
    await driver.first().click();
    await next(page);
    await next(page);
    await expect(page.getByRole('radio', { name: /^Yearly Payment/ })).toBeChecked();
    await expect(page.getByRole('radio', { name: 'Free trial' })).toBeHidden();
    await press(page, 'Check the referral code');
    await expect(page.getByText('Invalid referral code')).toBeVisible();
  });

  test('finds the trial that nobody was sure of in the end, and no other plan instead', async ({ page, backend }) => {
    employ(backend);
    await startOn(page, { name: 'Pilotra', params: { id: 22 } });
    await next(page);
    await next(page);
    const trial = page.getByRole('radio', { name: 'Free trial' });
    await trial.click();
    await breakCall(page, 'PLACE_ORDER', 'lost', 1);
    await hideAfter(page, '**/api/v1/ServiceRequest', '**/api/v3/GetDrivers');
    await press(page, 'Order Now');
    const again = page.getByRole('button', { name: 'Check again' }).last();
    await expect(again).toBeEnabled();
    await page.unrouteAll();
    const read = page.waitForResponse(/GetDrivers/);
    await leaveAndReturn(page);
    await read;
    await expect(trial).toBeChecked();
    await again.click();
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
    expect(ordersOf(backend)).toHaveLength(1);
  });

  test('goes on only with a price, which he can ask for again; a renewal has no trial', async ({ page, backend }) => {
    const { appInfo } = backend.world;
    const known = appInfo.StaticConfigurations;
    appInfo.StaticConfigurations = [];
    await startOn(page, { name: 'Pilotra', params: { id: 21, isRenewing: true } });
    const failure = page.getByRole('button', { name: 'No price. Try again' });
    await expect(failure).toBeVisible();
    const asked = page.waitForResponse(/GetAppInfo/);
    await next(page);
    await asked;
    await expect(page.getByRole('progressbar', { name: 'Step 1 of 3' })).toBeVisible();
    appInfo.StaticConfigurations = known;
    await failure.click();
    await expect(failure).toBeHidden();
    await next(page);
    await expect(page.getByRole('radio', { name: /^Yearly/ })).toBeVisible();
    await expect(page.getByRole('radio', { name: /trial/ })).toBeHidden();
    await next(page);
    await page.getByRole('radio', { name: 'I want only App subscription' }).click();
    await expect(page.getByText('BDT 5,400')).toBeVisible();
    await press(page, 'Order Now');
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  });
});

test.describe('staff', () => {
  test.use({ user: '01711000007' });

  test('order for the customer whose drivers they have found', async ({ page, backend }) => {
    employ(backend, '01819220045');
    await openForm(page);
    await page.getByLabel('Owner’s mobile number').fill('01819220045');
    await next(page);
    await page.getByRole('radio', { name: 'Abdul Jalil' }).click();
    await next(page);
    await next(page);
    await page.getByRole('radio', { name: 'Monthly Payment' }).click();
    await next(page);
    await press(page, 'Order Now');
    await press(page, 'Go to Home page');
    expect(ordersOf(backend)).toMatchObject([{ customer: '01819220045', addedBy: '01711000007', fee: 7100 }]);
  });
});

test.describe('the owner of a monitored driver', () => {
  test.use({ user: owner });

  test('reads on through his trips, and sees one on the map and in clips that follow each other', async ({ page }) => {
    await startOn(page, { name: 'trips', params: { driverId: 21 } });
    const trips = page.getByRole('button', { name: /\d (Sec|Min)$/ });
    await expect(trips).toHaveCount(10);
    const pages = async () => (await sentTo(page, 'GET_STEADIX_TRIP_LIST_PAGINATED')).map((sent) => sent.pageNumber);
    await trips.first().hover();
    await expect(async () => {
      await page.mouse.wheel(0, 2000);
      expect((await pages()).length).toBeGreaterThan(3);
    }).toPass();
    expect((await pages()).slice(0, 4)).toEqual([1, 2, 3, 4]);
    await page.mouse.wheel(0, -90_000);
    await trips.nth(1).click();
    await press(page, 'Show map');
    await expect(page.getByText('80+ km/h')).toBeVisible();
    await press(page, 'Back');

    const clips: string[] = [];
    page.on('request', (request) => clips.push(...(/\d\.mp4$/.exec(request.url()) ?? [])));
    await press(page, 'See Evidence');
    await page
      .getByRole('button', { name: /Video Clip/ })
      .first()
      .click();
    await expect(page.getByRole('button', { name: 'Play again' })).toBeEnabled();
    expect([...new Set(clips)]).toEqual(['1.mp4', '2.mp4', '3.mp4']);
  });

  test('looks into the car while it is on its way, and invites others', async ({ page, backend }) => {
    await startOn(page, { name: 'trips', params: { driverId: 21 } });
    await page.getByRole('button', { name: /under way/ }).click();
    await press(page, 'See Evidence');
    await expect(page.getByText('No evidence found')).toBeVisible();
    await press(page, 'Show video clip');
    const video = page.getByRole('dialog', { name: 'Evidence Video' });
    await expect(video).toBeVisible();
    await expect(video.getByRole('button', { name: 'Play again' })).toBeEnabled();
    await video.getByRole('button', { name: 'Close' }).first().click();
    await expect(page.getByRole('button', { name: /Video Clip/ })).toHaveCount(1);
    await page.getByRole('button', { name: /Video Clip/ }).click();
    await expect(video).toBeVisible();

    // A message shows its own clip over an older one. This one is gone.
    const data = { typeid: '4', tripId: '9000', evidenceId: '1', driverPhone: '+8801711000002', isRunning: 'true' };
    const message = { phone: owner, title: 'A clip', body: 'From the car', data, opened: true };
    await page.request.post('/control/push', { data: message });
    await expect(page.getByText('This clip was not found')).toBeVisible();
    await video.getByRole('button', { name: 'Close' }).first().click();
    await press(page, 'Back');
    await press(page, 'Back');
    await press(page, 'Plan and invitations');
    await press(page, 'Invite Now');
    await page.getByRole('textbox').fill('01911 222-333');
    await page.getByRole('checkbox', { name: '01911 222-333' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Invite Now' }).click();
    await expect(page.getByText('Invitation sent successfully')).toBeVisible();
    const [sent] = await sentTo(page, 'SHARE_REFERRAL_CODE');
    expect(JSON.parse(String(sent!.PhoneList))).toEqual([
      { PhoneWithoutCountryCode: '1911222333', CountryCode: '+880' },
    ]);
    expect(sent!.ReferralCode).toBe(backend.world.drivers[0]!.ReferralCode);

    // The list of notifications leads to the clip, too.
    await openScreens(page, { name: 'Home_Screen' }, { name: 'notifications' });
    await page.getByRole('button', { name: /^Your video clip is ready/ }).click();
    await expect(video.getByRole('button', { name: 'Play again' })).toBeEnabled();
  });
});
