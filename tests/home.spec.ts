import type { JobCardResult } from '#/records/jobCards';
import {
  breakCall,
  expect,
  openScreens,
  press,
  pressBack,
  sentTo,
  shownScreen,
  startOn,
  test,
  type Backend,
} from './app';

const owner = '01711000001';

test.describe('The home', () => {
  test.use({ language: 'bn' });

  test('welcomes a guest, and asks him to sign in when he needs an account', async ({ page }) => {
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' });
    await expect(page.getByRole('heading', { name: 'গাড়ির সমস্যা?' })).toBeVisible();

    const question = page.getByRole('alertdialog', { name: 'সাইন ইন' });
    for (const name of ['কল করুন', 'গাড়ি', 'অর্ডার এর তালিকা', 'নোটিফিকেশন']) {
      await page.getByRole('tab', { name }).click();
      await question.getByRole('button', { name: 'বাতিল করুন' }).click();
      await expect(question).toBeHidden();
    }
    await page.getByRole('button', { name: 'ফ্রি হেলথ চেকাপ এর জন্য' }).click();
    await question.getByRole('button', { name: 'সাইন ইন করুন' }).click();
    await expect(page).toHaveURL(/SignInStepOne_Screen/);
    expect(await sentTo(page, 'GET_VEHICLES')).toEqual([]);
  });
});

test.describe('The home of a customer', () => {
  test.use({ user: owner });

  test('shows at once what the device knows, also without the back end', async ({ page }) => {
    const isKnown = async () => {
      await expect(page.getByRole('button', { name: 'Toyota Allion 2017 রাকিব হাসান' })).toBeVisible();
      await expect(page.getByRole('button', { name: 'My Credit: ৳ 1,250' })).toBeVisible();
      await expect(page.getByRole('button', { name: 'Engine servicing 10% discount' })).toBeVisible();
      await expect(page.getByRole('button', { name: 'Basic Health Checkup' })).toBeVisible();
    };
    await page.goto('/');
    await isKnown();
    await page.waitForFunction(() => Object.values(localStorage).some((text) => text.includes('userCredit')));
    await breakCall(page, '*', 'offline');
    await page.reload();
    await isKnown();
  });

  test('says that the services could not be read, and asks again', async ({ page }) => {
    await breakCall(page, 'GET_WIZARD_SERVICES', 'refused', 1);
    await page.goto('/');
    await press(page, 'Try again');
    await expect(page.getByRole('button', { name: 'Basic Health Checkup' })).toBeVisible();
  });

  test('follows the back end when the network is back', async ({ page, context, backend: { world } }) => {
    await page.goto('/');
    await expect(page.getByRole('button', { name: 'My Credit: ৳ 1,250' })).toBeVisible();
    await context.setOffline(true);
    world.credits[owner]!.balance = 300;
    world.vehicles = world.vehicles.filter(({ CustomerPhone }) => !CustomerPhone?.endsWith(owner));
    await context.setOffline(false);
    await expect(page.getByRole('button', { name: 'My Credit: ৳ 1,500' })).toBeVisible();
    await page.getByRole('button', { name: 'Free Health Checkup' }).click();
    await expect(page).toHaveURL(/Update_VehicleInfo/);
  });

  test('becomes that of a new role as soon as it is granted', async ({ page, backend: { world } }) => {
    world.users[owner]!.Role = 'sp';
    await page.goto('/');
    await expect(page.getByRole('tab', { name: 'Call' })).toBeVisible();
  });

  test('does not sign a user in again whose session ended meanwhile', async ({ page }) => {
    await breakCall(page, 'GET_USER_PROFILE', 'slow');
    await breakCall(page, 'GET_NOTIFICATIONS', 'signed-out');
    await breakCall(page, 'COMPLETE_SIGN_IN_NEW_APP', 'refused');
    const late = page.waitForResponse(/GetUserProfile/);
    await page.goto('/');
    await expect(page).toHaveURL(/SignInStepOne_Screen/);
    await late;
    await page.reload();
    await expect(page).not.toHaveURL(/Home_Screen/);
    expect(await page.evaluate(() => localStorage.getItem('userInfo'))).toBeNull();
  });
});

test.describe('What the home offers', () => {
  test.use({ user: owner });

  test('has a place of its own, which never moves', async ({ page }) => {
    for (const call of ['GET_VEHICLES', 'GET_OFFERS', 'GET_WIZARD_SERVICES']) await breakCall(page, call, 'slow');
    await page.goto('/');
    const below = page.getByRole('heading', { name: 'Torvana digital garages' });
    await expect(below).toBeVisible();
    await page.evaluate(() => document.fonts.ready);
    const before = await below.evaluate((heading) => heading.getBoundingClientRect().top);
    for (const name of ['Toyota Allion 2017', 'Engine servicing 10% discount', 'Basic Health Checkup'])
      await expect(page.getByRole('button', { name })).toBeVisible();
    expect(await below.evaluate((heading) => heading.getBoundingClientRect().top)).toBe(before);
  });

  test('keeps that place when there are no offers', async ({ page }) => {
    let answer = () => {};
    const isWanted = new Promise<void>((wanted) => (answer = wanted));
    await page.route('**/GetOffers', async (route) => {
      await isWanted;
      await route.fulfill({ json: { Data: { Success: true, Offers: [] } } });
    });
    await page.goto('/');
    const below = page.getByRole('heading', { name: 'Regular service' });
    const top = () => below.evaluate((heading) => heading.getBoundingClientRect().top);
    await expect(page.getByText('Toyota Allion 2017')).toBeVisible();
    await page.evaluate(() => document.fonts.ready);
    const before = await top();
    answer();
    await expect(page.getByText('No offers at the moment')).toBeVisible();
    expect(await top()).toBe(before);
    const isKept = () => page.evaluate(() => Object.keys(localStorage).some((key) => key.includes('GetOffers')));
    await expect.poll(isKept).toBe(true);
    await page.reload();
    await expect(below).toBeVisible();
    await expect(page.getByText('No offers at the moment')).toBeHidden();
  });

  test('turns the offers by itself, but not under a finger, and opens the one that is pressed', async ({ page }) => {
    await page.goto('/');
    const [first, second] = ['Engine servicing 10%', 'A year of services'].map((name) =>
      page.getByRole('button', { name }),
    );
    await expect(first!).toBeInViewport({ ratio: 1 });
    await first!.dispatchEvent('touchstart');
    await page.waitForTimeout(5000);
    await expect(first!).toBeInViewport({ ratio: 1 });
    await first!.dispatchEvent('touchend');
    await expect(second!).toBeInViewport({ ratio: 1, timeout: 7000 });
    await second!.click();
    expect(await shownScreen(page)).toMatchObject({
      name: 'Vehicles',
      params: { id: 213, serviceName: 'Subscription Package', DiscountPercent: 0 },
    });
  });

  test('keeps the offers still for who wants less motion', async ({ page }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.goto('/');
    const first = page.getByRole('button', { name: 'Engine servicing 10%' });
    await expect(first).toBeInViewport({ ratio: 1 });
    await page.waitForTimeout(5000);
    await expect(first).toBeInViewport({ ratio: 1 });
  });

  test('leads to a special service, to the garages, and to all other services by their groups', async ({ page }) => {
    await page.goto('/');
    await press(page, 'Next');
    await page.getByRole('button', { name: 'Subscription package' }).click();
    expect(await shownScreen(page)).toMatchObject({
      name: 'Vehicles',
      params: { serviceName: 'SUBSCRIPTION PACKAGE' },
    });
    await openScreens(page, { name: 'Home_Screen' });
    await page.getByRole('button', { name: 'Ensures best service' }).click();
    expect((await shownScreen(page)).name).toBe('garageList');
    await openScreens(page, { name: 'Home_Screen' });
    await press(page, 'More');
    await page.getByRole('dialog').getByRole('button', { name: 'Motor Bike Services' }).click();
    expect(await shownScreen(page)).toMatchObject({ name: 'ServiceListByParent_Screen', params: { id: 73 } });
  });

  test('gives way to what a link of the app names', async ({ page }) => {
    await page.goto('/?id=82');
    await expect(page).toHaveURL(/EngineService$/);
  });
});

test.describe('What the home offers a guest', () => {
  test.use({ language: 'bn' });

  test('sees all services, and signs in for one', async ({ page }) => {
    await page.goto('/');
    await openScreens(page, { name: 'Home_Screen' });
    await page.getByRole('button', { name: 'রেগুলার সার্ভিস' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'ইন্স্যুরেন্স/পেপারওয়ার্ক' }).click();
    await expect(page.getByRole('button', { name: 'ফিটনেস' }).first()).toBeVisible();
    await openScreens(page, { name: 'Home_Screen' });
    await press(page, 'এসি');
    await expect(page.getByRole('alertdialog')).toContainText('অনুগ্রহ করে সাইন ইন করুন');
  });
});

const homes = [
  ['driver', '01711000002', ['Vehicle', 'Driver'], ['Sales Report', 'Parts', 'Entry/Exit']],
  [
    'technician',
    '01711000003',
    ['Sales Report Sales and income details', 'Vehicle', 'Parts', 'Entry/Exit'],
    ['Driver'],
  ],
  ['fuel attendant', '01711000005', ['Sales Report Sales and income details', 'Entry/Exit'], ['Vehicle', 'Parts']],
] as const;

for (const [who, user, tiles, none] of homes)
  test.describe(`A ${who}`, () => {
    test.use({ user });
    test('has the tiles of his work, and the services', async ({ page }) => {
      await page.goto('/');
      for (const name of [...tiles, 'Car Services 62 Services Available'])
        await expect(page.getByRole('button', { name, exact: true })).toBeVisible();
      for (const name of none) await expect(page.getByRole('button', { name })).toBeHidden();
    });
  });

test.describe('A driver without an owner', () => {
  test.use({ user: '01711000002' });
  test('goes to his own vehicles at once, and only there they are read', async ({ page, backend }) => {
    backend.world.drivers = [];
    await page.goto('/');
    await expect.poll(() => page.evaluate(() => localStorage.userInfo)).toContain('"CarOwnerPhoneForDriver":null');
    const before = (await sentTo(page, 'GET_VEHICLES')).length;
    await page.reload();
    await expect(page.getByRole('button', { name: 'Car Services' })).toBeVisible();
    expect(await sentTo(page, 'GET_VEHICLES')).toHaveLength(before);
    await page.getByRole('button', { name: 'Vehicle', exact: true }).click();
    await expect.poll(() => sentTo(page, 'GET_VEHICLES')).toHaveLength(before + 1);
  });
});

test.describe('The garages nearby', () => {
  test.use({ user: owner, geolocation: { latitude: 23.7465, longitude: 90.376 }, permissions: ['geolocation'] });

  test('are listed by tier, the nearest first, and give way to the one that is chosen', async ({ page }) => {
    await startOn(page, { name: 'nearbyGarages' });
    const sheet = page.getByRole('dialog', { name: 'Nearby Garages' });
    await expect(sheet.getByRole('button', { name: 'KM Away' }).first()).toContainText('ঢাকা অটো কেয়ার');
    await sheet.getByRole('tab', { name: 'Regular' }).click();
    await sheet.getByRole('button', { name: 'শহিদ অটোমোবাইলস' }).click();
    expect(await shownScreen(page)).toMatchObject({ name: 'garageProile', params: { title: 'শহিদ অটোমোবাইলস' } });
    expect(await sentTo(page, 'GET_NEARBY_GARAGES')).toMatchObject([{ rank: 3 }, { rank: 1 }]);
    await pressBack(page);
    await expect(sheet).toBeHidden();
  });
});

test.describe('A prompt rises over the home', () => {
  test.use({ user: owner });

  const tellOfJobCard = ({ world }: Backend, Id: number) => {
    const [notification] = world.notifications[owner]!;
    world.notifications[owner]!.unshift({ ...notification!, Id, TypeId: 8, RequestId: Id, JobCardId: Id });
    world.jobCards.push({ Id, ServiceRequestId: Id, JobStatus: 2, RequestedByPhone: owner } as JobCardResult);
  };

  test('for a job card that waits, once', async ({ page, backend }) => {
    tellOfJobCard(backend, 5016);
    await page.goto('/');
    const prompt = page.getByRole('dialog', { name: 'Job card review' });
    await expect(prompt.getByText('Job card ready for Order #5016. Need your action')).toBeVisible();
    await prompt.getByRole('button', { name: 'Close' }).click();
    await expect(page.getByRole('tab', { name: 'My Orders, to do' })).toBeVisible();
    const checked = await sentTo(page, 'GET_NOTIFICATIONS');
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect.poll(async () => (await sentTo(page, 'GET_NOTIFICATIONS')).length).toBeGreaterThan(checked.length);
    await expect(prompt).toBeHidden();
  });

  test('until its message has opened the card', async ({ page, backend }) => {
    tellOfJobCard(backend, 5016);
    await page.goto('/');
    const prompt = page.getByRole('dialog', { name: 'Job card review' });
    await expect(prompt).toBeVisible();
    await page.request.post('/control/push', { data: { phone: owner, data: { jobcardid: '5016' }, opened: true } });
    await expect(page.getByText('Job Card(5016)')).toBeVisible();
    await pressBack(page);
    await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
    await expect(prompt).toBeHidden();
  });

  test('and over the other pages of the bar, but for later job cards only at home', async ({ page, backend }) => {
    const prompt = page.getByRole('dialog', { name: 'Job card review' });
    await page.goto('/');
    await openScreens(page, { name: 'EditProfile_Screen' });
    tellOfJobCard(backend, 5016);
    await openScreens(page, { name: 'MyOrders_Screen' });
    await expect(prompt.getByText('#5016')).toBeVisible();
    await prompt.getByRole('button', { name: 'Close' }).click();

    tellOfJobCard(backend, 5014);
    await page.getByRole('tab', { name: 'Vehicle' }).click();
    await expect(page.getByRole('tab', { name: 'Notifications, 4 new' })).toBeVisible();
    await expect(prompt).toBeHidden();
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(prompt.getByText('#5014')).toBeVisible();
  });

  test('for a free health check, not too often, and until the customer refuses it', async ({ page, backend }) => {
    backend.world.vehicles = [];
    backend.world.users[owner]!.HasCallForAction = true;
    const readAgain = async () => {
      const before = (await sentTo(page, 'GET_VEHICLES')).length;
      await page.context().setOffline(true);
      await page.context().setOffline(false);
      await expect.poll(async () => (await sentTo(page, 'GET_VEHICLES')).length).toBeGreaterThan(before);
    };
    const prompt = page.getByRole('dialog', { name: 'Health Checkup' });
    const visitHome = async () => {
      await page.getByRole('tab', { name: 'My Orders' }).click();
      await expect(page).toHaveURL(/MyOrders/);
      await page.getByRole('tab', { name: 'Home' }).click();
    };
    await page.goto('/');
    await prompt.getByRole('button', { name: 'Close' }).click();
    await readAgain();
    await readAgain();
    await expect(prompt).toBeHidden();

    await page.evaluate(() => localStorage.setItem('hideAllPrompt', '4'));
    await visitHome();
    await expect.poll(() => page.evaluate(() => localStorage.getItem('hideAllPrompt'))).toBe('5');
    await expect(prompt).toBeHidden();
    await visitHome();
    await prompt.getByRole('button', { name: 'Not needed' }).click();
    await page.evaluate(() => localStorage.setItem('hideAllPrompt', '5'));
    await visitHome();
    await expect(page).toHaveURL(/Home/);
    await expect(prompt).toBeHidden();
  });
});

const bars = {
  customer: [owner, ['Home', 'Driver', 'Vehicle', 'My Orders', 'Notifications, 2 new']],
  driver: ['01711000002', ['Home', 'Call', 'Vehicle', 'My Orders', 'Notifications']],
  'garage engineer': ['01711000003', ['Home', 'Call', 'Vehicle, to do', 'My Orders', 'Notifications, 1 new']],
  'parts supplier': ['01711000006', ['Home', 'Call', 'Vehicle, to do', 'My Orders', 'Notifications']],
} as const;

for (const [who, [user, tabs]] of Object.entries(bars)) {
  test.describe(`A ${who}`, () => {
    test.use({ user });
    test('has a bar of his own, and the way to his profile menu', async ({ page }) => {
      await page.goto('/');
      const bar = page.getByRole('tablist').last();
      for (const tab of tabs) await expect(bar.getByRole('tab', { name: tab, exact: true })).toBeVisible();
      await expect(bar.getByRole('tab')).toHaveCount(tabs.length);
      await page.getByRole('button', { name: 'Profile menu' }).click();
      await expect(page).toHaveURL(/UserProfile_Screen/);
    });
  });
}

test.describe('The bar', () => {
  test.use({ user: owner });

  test('shows where one is, and is silent about notifications that were opened', async ({ page }) => {
    await page.goto('/');
    for (const [tab, title] of [
      ['My Orders', 'My Orders'],
      ['Driver', 'Driver'],
      ['Vehicle', 'Vehicle'],
      ['Notifications, 2 new', 'Notifications'],
    ] as const) {
      await page.getByRole('tab', { name: tab }).click();
      await expect(page.getByRole('heading', { name: title })).toBeVisible();
      await expect(page.getByRole('tab', { name: title, exact: true })).toHaveAttribute('aria-selected', 'true');
    }
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  });
});
