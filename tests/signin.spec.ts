import { BengaliDigits } from '#/i18n/numbers';
import { findService } from '../backend/sample/catalogue';
import {
  askForCode,
  breakCall,
  choose,
  codeField,
  expect,
  hideAfter,
  openScreens,
  press,
  pressBack,
  sentCode,
  sentTo,
  signIn,
  startOn,
  test,
} from './app';

const customer = '01711000001';

test.describe('A first launch in Dhaka', () => {
  test.use({ language: null });

  test('leads in Bengali from the intro to a new account', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByRole('heading', { name: 'গাড়ির মেইনটেনেন্স' })).toBeVisible();
    await page.getByRole('button', { name: 'আরও জানুন' }).click();
    await expect(page.getByRole('heading', { name: 'ডিজিটাল গ্যারেজ দেবে' })).toBeVisible();
    await press(page, 'Skip');
    await press(page, 'মোবাইল নাম্বার দিয়ে');
    await expect(page.getByRole('button', { name: '+880' }).locator('img')).toHaveCount(1);
    await page.getByRole('textbox', { name: 'আপনার ফোন নাম্বার দিন' }).fill('০১৭৯৯ ৮৮৮৭৭৭');
    await press(page, 'কোড পাঠান');
    await page.getByLabel('কোড', { exact: true }).fill(await sentCode(page, '01799888777'));
    await press(page, 'কোড ভেরিফাই করুন');
    await expect(page).toHaveURL(/UpdateNameEmail/);
    expect(await sentTo(page, 'SEND_VERIFICATION_CODE')).toMatchObject([{ phone: '01799888777' }]);
    expect((await sentTo(page, 'GET_USER_PROFILE'))[0]).toMatchObject({ language: 'bengali' });

    await page.reload();
    await expect(page).toHaveURL(/UpdateNameEmail/);
  });
});

test('the language can be changed on a slide, and the intro is seen only once', async ({ page }) => {
  await page.goto('/');
  await press(page, 'English');
  await press(page, 'Bangla');
  await expect(page.getByText('Select Language')).toBeHidden();
  await expect(page.getByRole('heading', { name: 'গাড়ির মেইনটেনেন্স' })).toBeVisible();
  await press(page, 'বন্ধ করুন');
  await expect(page.getByRole('heading', { name: 'গাড়ি আপনার' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'গাড়ি আপনার' })).toBeVisible();
});

test.describe('A guest', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' }, { name: 'garageList' }, { name: 'SignInStepOne_Screen' });
  });

  test('is back where he was after the sign-in, with nothing else lost by a wrong code', async ({ page, backend }) => {
    await askForCode(page, customer);
    await codeField(page).fill('00000');
    await press(page, 'Verify Code');
    const dialog = page.getByRole('alertdialog', { name: 'Incorrect code' });
    await dialog.getByRole('button', { name: 'Try Again' }).click();
    await expect(dialog).toBeHidden();
    await expect(codeField(page)).toHaveValue('');
    await expect(codeField(page)).toBeFocused();
    expect(await page.evaluate(() => localStorage.getItem('lang'))).toContain('en');

    // A Bengali keyboard writes it otherwise.
    await codeField(page).fill(BengaliDigits(await sentCode(page, customer)));
    await press(page, 'Verify Code');
    await expect(page).toHaveURL(/garageList/);
    // Messages come in the language that he uses.
    await expect.poll(() => backend.world.users[customer]!.CurrentLanguage).toBe('english');
    await pressBack(page);
    await expect(page.getByRole('button', { name: 'Profile menu' })).toBeVisible();
  });

  test('tries again what the network held up, and loses nothing he typed', async ({ page }) => {
    await breakCall(page, 'SEND_VERIFICATION_CODE', 'offline', 1);
    await page.getByRole('textbox', { name: 'Enter your Phone' }).fill(customer);
    await press(page, 'Send Code');
    await expect(page.getByText('Network error')).toBeVisible();
    await press(page, 'Send Code');
    // The old failure doesn't stand over the new success.
    await expect(codeField(page)).toBeEditable();
    await expect(page.getByText('Network error')).toBeHidden({ timeout: 500 });

    await breakCall(page, 'COMPLETE_SIGN_IN', 'not-json', 1);
    await codeField(page).fill(await sentCode(page, customer));
    await press(page, 'Verify Code');
    await expect(page.getByRole('alert').and(page.getByText('Network error'))).toBeVisible();

    await breakCall(page, 'COMPLETE_SIGN_IN', 'slow', 1);
    await breakCall(page, 'GET_USER_PROFILE', 'not-json', 1);
    await press(page, 'Try Again');
    await expect(page.getByRole('button', { name: 'Checking Your Code...' })).toBeDisabled();
    await expect(page.getByText('Your code is correct')).toBeVisible();
    await press(page, 'Try again');
    await expect(page).toHaveURL(/garageList/);
    expect(await sentTo(page, 'COMPLETE_SIGN_IN')).toHaveLength(2);
  });

  test('gets in on a phone that has no room left, too', async ({ page }) => {
    await page.evaluate(() => {
      Storage.prototype.setItem = () => {
        throw new DOMException('', 'QuotaExceededError');
      };
    });
    await signIn(page, customer);
    await expect(page).toHaveURL(/garageList/);
  });

  test('is offered a new code where a lost answer has used the old one up', async ({ page }) => {
    await askForCode(page, customer);
    await breakCall(page, 'COMPLETE_SIGN_IN', 'lost', 1);
    await codeField(page).fill(await sentCode(page, customer));
    await press(page, 'Verify Code');
    await press(page, 'Try Again');
    await expect(page.getByText('This code may no longer be valid')).toBeVisible();
    await press(page, 'Get New Code');
    await signIn(page, customer);
    await expect(page).toHaveURL(/garageList/);
  });

  test('whose code comes late reads that he needs another one, not that he has mistyped it', async ({
    page,
    backend,
  }) => {
    await askForCode(page, customer);
    backend.world.codes[customer]!.sentAt -= 5 * 60_000;
    await codeField(page).fill(await sentCode(page, customer));
    await press(page, 'Verify Code');
    await expect(page.getByText('This code may no longer be valid')).toBeVisible();
    await press(page, 'Get New Code');
    await signIn(page, customer);
    await expect(page).toHaveURL(/garageList/);
  });

  test('can paste his code with what stood around it', async ({ page }) => {
    await askForCode(page, customer);
    const code = await sentCode(page, customer);
    await codeField(page).evaluate((_field, text) => document.execCommand('insertText', false, text), ` ${code} `);
    await expect(codeField(page)).toHaveValue(code);
  });

  test('with a foreign number wakes nobody in Bangladesh', async ({ page }) => {
    const phone = page.getByRole('textbox', { name: 'Enter your Phone' });
    await phone.fill('+491711000001');
    await expect(page.getByText('Please enter a Bangladeshi one')).toBeVisible();
    await phone.press('Enter');
    await phone.fill('+12015550123');
    await press(page, 'Send Code');
    await expect(codeField(page)).toBeEditable();
    expect(await sentTo(page, 'SEND_VERIFICATION_CODE')).toMatchObject([{ phone: '02015550123' }]);
  });

  test('whose code is late can call, or go back to the number he typed', async ({ page }) => {
    await page.clock.install();
    await askForCode(page, customer);
    await expect(page.getByText('Call hotline if needed')).toBeHidden();
    await page.clock.runFor(21_000);
    await expect(page.getByRole('button', { name: 'Call hotline if needed' })).toBeVisible();
    await page.getByRole('link', { name: 'Try login again' }).click();
    await expect(page.getByRole('textbox', { name: 'Enter your Phone' })).toHaveValue('01711-000001');
  });
});

test('a new fuel attendant who mistypes his station’s code hears so before it is sent', async ({ page }) => {
  await page.goto('/');
  await openScreens(page, { name: 'SignInStepOne_Screen' });
  await signIn(page, '01811000005');
  await page.getByRole('textbox', { name: /^Name/ }).fill('Selim');
  await choose(page, /^I am a/, 'Fuel Assistant');
  await page.getByRole('textbox', { name: 'Fuel Station Code' }).fill('XYZ-999');
  await press(page, 'Update');
  await expect(page.getByText('No fuel station found')).toBeVisible();
  expect(await sentTo(page, 'UPDATE_USER_PROFILE')).toEqual([]);
});

test.describe('Who signs in where a session has ended', () => {
  test.use({ user: customer });

  test('is led where a message leads that he has tapped meanwhile', async ({ page, backend }) => {
    await startOn(page, { name: 'MyOrders_Screen' });
    await expect(page.getByRole('button', { name: /^Order #/ }).first()).toBeVisible();
    await expect.poll(() => Object.values(backend.world.pushTokens)).toContain(customer);
    Object.assign(backend.world, { sessions: {}, cloudTokens: {} });
    await openScreens(page, { name: 'Home_Screen' }, { name: 'ServiceCalendars' });
    const phone = page.getByRole('textbox', { name: 'Enter your Phone' });
    await expect(phone).toBeVisible();
    await page.request.post('/control/push', { data: { phone: customer, title: 'News', data: { typeid: '10' } } });
    await page.getByRole('button', { name: 'News' }).click();
    await expect(phone).toBeVisible();
    await signIn(page, customer);
    await expect(page).toHaveURL(/Wallet/);
  });

  for (const [phone, finds] of [
    [customer, 'his form as he left it'],
    ['01819220045', 'nothing that was open'],
  ] as const)
    test(`with ${phone} finds ${finds}`, async ({ page, backend }) => {
      await startOn(page, { name: 'VehicleForms', params: { vehicle: backend.world.vehicles[1]! } });
      for (let at = 2; at <= 6; at++) {
        await press(page, 'Next');
        await expect(page.getByRole('heading', { name: `Step ${at} of 6` })).toBeVisible();
      }
      await page.getByRole('textbox', { name: 'About your Vehicle' }).fill('New tyres');
      Object.assign(backend.world, { sessions: {}, cloudTokens: {} });
      await press(page, 'Save now');
      await expect(page.getByRole('textbox', { name: 'Enter your Phone' })).toHaveValue('01711-000001');
      await pressBack(page);
      await press(page, 'Cancel');
      await signIn(page, phone);
      if (phone === customer) {
        await press(page, 'Save now');
        await expect(page.getByText('Successfully saved bike information')).toBeVisible();
        expect(backend.world.vehicles[1]).toMatchObject({ Remark: 'New tyres' });
      } else {
        await expect(page).toHaveURL(/Home_Screen/);
        await expect(page.getByText('Toyota Premio 2015')).toBeVisible();
      }
    });
});

// The first one's sign-in hangs, he goes back, the second one signs in, and then the late answer comes.
for (const call of ['GetUserProfile', 'CompleteSignIn'])
  test(`whose sign-in was left takes nobody's place (${call})`, async ({ page, backend }) => {
    await startOn(page, { name: 'SignInStepOne_Screen' });
    let release = () => {};
    const late = new Promise<void>((over) => (release = over));
    let isHeld = false;
    await page.route(new RegExp(`/${call}$`), async (route) => {
      if (isHeld) return route.continue();
      isHeld = true;
      const response = await route.fetch();
      await late;
      await route.fulfill({ response });
    });
    await signIn(page, '01711000002');
    await expect.poll(() => isHeld).toBe(true);
    await pressBack(page);
    await signIn(page, customer);
    await expect(page.getByText('Toyota Allion 2017')).toBeVisible();
    const answered = page.waitForResponse(new RegExp(`/${call}$`));
    release();
    await answered;
    // What would follow the answer has its time.
    await page.waitForTimeout(300);
    const [user, token] = await page.evaluate(() => [localStorage.userInfo, localStorage.userAuthToken]);
    expect(JSON.parse(user)).toMatchObject({ Phone: `+88${customer}` });
    expect(backend.world.sessions[token]).toBe(customer);
  });

test('the language in use stays that of the phone after another sign-in', async ({ page }) => {
  await startOn(page, { name: 'SignInStepOne_Screen' });
  // As after a sign-out.
  await page.evaluate(() => localStorage.removeItem('lang'));
  await signIn(page, customer);
  await expect(page).toHaveURL(/Home_Screen/);
  await expect.poll(() => page.evaluate(() => localStorage.lang)).toContain('en');
});

test.describe('An order whose answer was lost', () => {
  test.use({ user: customer, geolocation: { latitude: 23.78, longitude: 90.41 }, permissions: ['geolocation'] });

  test('waits for its own user', async ({ page, backend }) => {
    const form = { name: 'Order_A_Service_Screen_Old', params: { service: findService(302)! } } as const;
    const isOpen = page.getByRole('status').filter({ hasText: 'We don’t know yet' });
    async function follow(phone: string) {
      await openScreens(page, { name: 'Home_Screen' }, { name: 'UserProfile_Screen' });
      await press(page, 'Sign Out');
      await expect(page).toHaveURL(/AppIntro/);
      await openScreens(page, { name: 'SignInStepOne_Screen' });
      await signIn(page, phone);
      await expect(page).toHaveURL(/Home_Screen/);
      await openScreens(page, { name: 'Home_Screen' }, form);
      await expect(page.getByRole('button', { name: /^Vehicle:/ })).toBeVisible();
    }
    const vehicle = backend.world.vehicles[0]!;
    await startOn(page, { ...form, params: { ...form.params, vehicle } });
    await press(page, 'Next');
    await hideAfter(page, '**/api/v1/ServiceRequest', '**/api/v3/MyOrders');
    await breakCall(page, 'PLACE_ORDER', 'lost', 1);
    await press(page, 'Submit');
    await expect(isOpen).toBeVisible();
    await page.unrouteAll();
    await follow('01819220045');
    await expect(isOpen).toBeHidden();
    await follow(customer);
    await expect(isOpen).toBeVisible();
  });
});
