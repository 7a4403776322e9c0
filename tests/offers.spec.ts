import type { Route } from '@playwright/test';
import { resourceIds } from '#/records/resources';
import {
  breakCall,
  choose,
  dragMap,
  expect,
  next,
  openScreens,
  press,
  pressBack,
  sentTo,
  startOn,
  test,
  TRIES,
} from './app';
import { offers } from './sharing';

const [owner, driver] = ['01711000001', '01711000002'];
const DRIVER = 2;

test.describe('An owner', () => {
  test.use({ user: owner });

  test('shares his driver once, though the answer is lost, and takes him offline', async ({ page, backend }) => {
    await startOn(page, { name: 'earningModal' });
    await page.getByRole('button', { name: /^Driver Share/ }).click();
    await page.getByRole('button', { name: /8801711000002/ }).click();
    await press(page, 'Get Started');
    await page.getByRole('checkbox', { name: 'Monday' }).click();
    await page.getByRole('checkbox', { name: 'When possible' }).click();
    await next(page);
    await expect(page.getByText('Choose the days, and the hours of each')).toBeVisible();
    await choose(page, /^Start time/, '09:30 pm');
    await choose(page, /^End time/, '02:00 am');
    await next(page);
    await next(page);
    const commission = page.getByLabel(/^Driver's commission/);
    for (const [percent, bound] of [
      ['9', 'Minimum 10'],
      ['101', 'Maximum 100'],
    ] as const) {
      await commission.fill(percent);
      await next(page);
      await expect(page.getByText(bound).first()).toBeVisible();
    }
    await commission.fill('75');
    await expect(page.getByText('৳৯০')).toBeVisible();
    await expect(page.getByText('৳৩০')).toBeVisible();
    await next(page);
    for (const box of await page.getByRole('checkbox').all()) await box.click();

    await breakCall(page, 'DRIVER_SHARE_ENTRY', 'lost', 1);
    await press(page, 'Submit');
    await expect(page.getByText('Sharing information saved successfully')).toBeVisible();
    expect(backend.world.shares).toMatchObject([
      {
        provider: driver,
        HourlyRate: 120,
        ResourceCommission: 75,
        Lattitude: 23.7465,
        dayTime: [{ id: 1, slots: [{ id: 0, fromTime: '21:30:00', toTime: '02:00:00' }] }],
      },
    ]);

    await press(page, 'Go to Home page');
    await openScreens(page, { name: 'Home_Screen' }, { name: 'earningModal' });
    await page.getByRole('button', { name: /^Driver Share/ }).click();
    await expect(page.getByText('(Shared already)')).toBeVisible();
    await openScreens(page, { name: 'resourceShare', params: { resourceId: 21, resourceType: DRIVER } });
    const status = page.getByRole('switch', { name: /^Status/ });
    await breakCall(page, 'DRIVER_SHARE_ENTRY', 'refused', 1);
    await status.click();
    await expect(page.getByText('Refused')).toBeVisible();
    await expect(status).toBeChecked();
    await status.click();
    await expect(page.getByText('Status Updated')).toBeVisible();
    await expect(status).not.toBeChecked();
    expect(backend.world.shares).toMatchObject([{ IsAvailable: false, ResourceCommission: 75 }]);
    // The answer is lost, but he can be asked again.
    await breakCall(page, 'DRIVER_SHARE_ENTRY', 'lost', 1);
    await status.click();
    await expect(page.getByText('Status Updated')).toBeVisible();
    await expect(status).toBeChecked();
  });

  test('changes what his driver gets, and leaves the hours that the driver has changed meanwhile', async ({
    page,
    backend,
  }) => {
    offers(driver, backend);
    const [share] = backend.world.shares;
    await startOn(page, { name: 'resourceShare', params: { resourceId: 21, resourceType: DRIVER } });
    await press(page, 'Update');
    share!.dayTime = share!.dayTime!.slice(0, 2);
    await next(page);
    await next(page);
    await page.getByLabel(/^Driver's commission/).fill('60');
    await next(page);
    for (const box of await page.getByRole('checkbox').all()) await box.click();
    await press(page, 'Submit');
    await expect(page.getByText('Sharing information saved successfully')).toBeVisible();
    expect(share).toMatchObject({ ResourceCommission: 60 });
    expect(share!.dayTime).toHaveLength(2);
  });

  test('moves his parking place, whose address comes although he has gone a step back', async ({ page, backend }) => {
    offers(owner, backend, resourceIds.PARKING);
    const [share] = backend.world.shares;
    Object.assign(share!, { ResourceId: 101, AdressTitle: 'Office', AddressTitleId: 2 });
    backend.world.vehicles.find(({ Id }) => Id === 101)!.HasResourceSharing = true;
    let found: Route | undefined;
    await page.route('**/geocode/**', (route) => void (found = route));

    await startOn(page, { name: 'earningModal' });
    const shared = page.getByText('(Shared already)');
    await page.getByRole('button', { name: /^Vehicle Share/ }).click();
    const car = page
      .getByRole('dialog')
      .getByRole('button', { name: /Toyota/ })
      .first();
    await expect(car).toBeVisible();
    await expect(shared).toBeHidden();
    await startOn(page, { name: 'earningModal' });
    await page.getByRole('button', { name: /^Parking Space Share/ }).click();
    await shared.click();
    await press(page, 'Update');
    await next(page);
    await expect(page.getByRole('button', { name: 'Zoom in' })).toBeVisible();
    await dragMap(page, 0, 100);
    await expect.poll(() => found).toBeDefined();
    await pressBack(page);
    await found!.fulfill({ json: { results: [{ formatted_address: 'Lake Road', address_components: [] }] } });
    await next(page);
    await expect(page.getByText('Lake Road')).toBeVisible();
    await next(page);
    await next(page);
    for (const box of await page.getByRole('checkbox').all()) await box.click();
    await press(page, 'Submit');
    await expect(page.getByText('Sharing information saved successfully')).toBeVisible();
    expect(share).toMatchObject({ FullAddress: 'Lake Road', AdressTitle: null, AddressTitleId: null });
  });

  test('offers the body of his car for advertising', async ({ page }) => {
    await startOn(page, { name: 'bsAd', params: { resourceId: 101, resourceType: 5 } });
    await press(page, 'Get Started');
    await page.getByRole('radio', { name: /^Back glass \+ 4 doors/ }).click();
    await page.getByRole('checkbox', { name: /^Sales lead/ }).click();
    await expect(page.getByText('Monthly income up to BDT 7000')).toBeVisible();
    await next(page);
    await page.getByRole('radio', { name: 'Ridesharing' }).click();
    await page.getByRole('switch').click();
    await press(page, 'Submit');
    await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
    expect(await sentTo(page, 'PLACE_ORDER')).toMatchObject([
      {
        phone: '1711000001',
        service: 233,
        vehicleid: 0,
        latitude: null,
        additionalServiceInformation: [
          { AttributeName: 'Inside_Ad', AttributeValue: 'Back glass + 4 doors' },
          { AttributeName: 'Outside_Ad', AttributeValue: 'Sales lead commission' },
          { AttributeName: 'Car_Use in', AttributeValue: 'Ridesharing' },
        ],
      },
    ]);
  });
});

test.describe('A driver', () => {
  test.use({ user: driver });

  test('finds his stored hours, or is told why not', async ({ page, backend }) => {
    const { resourceShareComInfo } = backend.world.appInfo;
    backend.world.appInfo.resourceShareComInfo = null;
    await breakCall(page, 'DRIVER_SHARE_SHEDULES', 'offline', TRIES);
    await startOn(page, { name: 'resourceShare', params: { resourceType: DRIVER } });
    await expect(page.getByText(/^Nothing can be shared at the moment/)).toBeVisible();
    backend.world.appInfo.resourceShareComInfo = resourceShareComInfo;
    await press(page, 'Try again');
    await expect(page.getByText('Network error')).toBeVisible();
    await press(page, 'Try again');
    await press(page, 'Get Started');
    await expect(page.getByRole('heading', { name: 'When can you work?' })).toBeVisible();
    expect((await sentTo(page, 'DRIVER_SHARE_SHEDULES')).at(-1)).toMatchObject({ ResourceId: null, phone: driver });

    // He can't share the cars of his owner.
    await openScreens(page, { name: 'Home_Screen' }, { name: 'earningModal' });
    await page.getByRole('button', { name: /^Vehicle Share/ }).click();
    await expect(page.getByText('You have no car yet')).toBeVisible();
  });
});
