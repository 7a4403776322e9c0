import type { Page, Route } from '@playwright/test';
import type { Destination } from '#/navigation';
import { breakCall, choosePicture, expect, openScreens, press, pressBack, showKit, test, TRIES } from './app';

test.use({ user: '01711000001' });

const amounts: Record<string, number> = {
  'body Regular': 10_000,
  'body Pearl': 15_000,
  'roof Regular': 2000,
  'roof Pearl': 3000,
};

/** The sample wizard in place of the app, over a page of its own, to which it leads back. */
async function openWizard(page: Page, start = 'Get Started') {
  await showKit(page);
  await page.goto('/');
  await openScreens(page, ...([{ name: 'Buttons' }, { name: 'PaintWizard' }] as unknown as Destination[]));
  await press(page, start);
}

/** The same at its second step. Its prices come when the test says so. */
async function openPricedStep(page: Page, start = 'Get Started', next = 'Next') {
  const waiting: Record<string, Route> = {};
  await page.route('**/GetPaintingServicePrice', (route) => {
    const { PaintWithRoof, colorType } = route.request().postDataJSON();
    waiting[`${PaintWithRoof ? 'roof' : 'body'} ${colorType === 2 ? 'Pearl' : 'Regular'}`] = route;
  });
  await openWizard(page, start);
  await page.getByRole('radio', { name: 'Toyota' }).first().click();
  await press(page, next);
  return async (what: string, fails = false) => {
    await expect.poll(() => what in waiting, what).toBe(true);
    const route = waiting[what]!;
    delete waiting[what];
    if (fails) await route.abort();
    else await route.fulfill({ json: { Data: { Success: true, servicePrice: amounts[what] } } });
  };
}

async function choose(page: Page, colour: string, field = 'Color Type') {
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('radio', { name: colour }).click();
}

const next = (page: Page) => page.getByRole('button', { name: 'Next' });

test('a price belongs to the answers: an overtaken one is dropped, a failed one can be asked again', async ({
  page,
}) => {
  const answer = await openPricedStep(page);
  await next(page).click();
  await expect(page.getByRole('alert').filter({ hasText: 'Required' })).toBeVisible();

  await choose(page, 'Regular');
  await expect(page.getByText('Getting the price')).toBeVisible();
  await expect(next(page)).toBeDisabled();
  await choose(page, 'Pearl');
  await answer('body Pearl');
  await expect(page.getByText('৳ 15,000')).toBeVisible();
  await answer('body Regular');
  await page.getByRole('switch', { name: 'With roof' }).click();
  await expect(page.getByText('৳ 15,000')).toBeHidden();
  for (let tries = 0; tries < TRIES; tries++) await answer('roof Pearl', true);
  await page.getByRole('button', { name: 'No price. Try again' }).click();
  await answer('roof Pearl');
  await expect(page.getByText('৳ 18,000')).toBeVisible();
  await page.getByRole('switch', { name: 'With roof' }).click();
  await expect(page.getByText('৳ 15,000')).toBeVisible();
});

test('pictures and a voice note belong to the form: they go on and stay while another step shows', async ({
  page,
  backend,
}) => {
  const answer = await openPricedStep(page);
  await choose(page, 'Regular');
  await answer('body Regular');
  await next(page).click();
  await breakCall(page, 'UPLOAD', 'slow', 1);
  await choosePicture(page, 'Upload picture');
  await expect(page.getByRole('progressbar', { name: 'Uploading' })).toBeVisible();
  await next(page).click();
  await expect(page.getByText('Still being uploaded')).toBeVisible();
  await pressBack(page);
  await expect.poll(() => backend.world.files).toHaveLength(1);
  await next(page).click();
  await expect(page.getByRole('button', { name: 'Remove picture 1' })).toBeVisible();

  await breakCall(page, 'UPLOAD', 'refused', 1);
  await choosePicture(page, 'Upload picture');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await pressBack(page);
  await next(page).click();
  await next(page).click();
  await expect(page.getByText('The upload failed')).toBeVisible();
  await press(page, 'Remove picture 2');

  await press(page, 'Record Voice (Optional)');
  await expect(page.getByText('0:01')).toBeVisible();
  await pressBack(page);
  await next(page).click();
  await next(page).click();
  await expect(page.getByText('Save your recording first')).toBeVisible();
  await press(page, 'Save Audio');
  await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeVisible();
  await next(page).click();
  await pressBack(page);
  await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeVisible();
  for (let step = 2; step < 4; step++) await next(page).click();
  await page.getByRole('link', { name: 'Skip' }).click();
  await expect(page.getByRole('status')).toContainText(
    /"asked":\[{"of":"painting",.*"IMAGE_URL":"http[^,"]+","Voice_Link":"http/,
  );
});

test('a form with answers is not closed by one press, nor is it left by going back once too often', async ({
  page,
}) => {
  await openWizard(page);
  await press(page, 'Close');
  await expect(page).toHaveURL(/Buttons/);
  await openPricedStep(page);
  await next(page).click();
  const warning = page.getByRole('alert').filter({ hasText: 'Please fill in: Color Type' });
  await warning.getByRole('button', { name: 'Close' }).click();
  await next(page).click();
  await page.getByRole('button', { name: 'Close' }).first().click();
  const question = page.getByRole('alertdialog', { name: 'Leave this form?' });
  await question.getByRole('button', { name: 'Stay' }).click();
  await next(page).click();
  await expect(warning).toBeVisible();
  // Two at once count as one.
  await expect(async () => {
    await pressBack(page);
    await expect(question).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(warning).toBeHidden();
  await question.getByRole('button', { name: 'Leave', exact: true }).click();
  await expect(page).toHaveURL(/Buttons/);
});

test.describe('in Bengali', () => {
  test.use({ language: 'bn' });

  test('a step that drops out moves nobody, and the first page is no step', async ({ page }) => {
    const answer = await openPricedStep(page, 'শুরু করুন', 'পরবর্তী');
    const at = (step: string) => page.getByRole('progressbar', { name: step });
    await expect(at('স্টেপ 2 মোট 5')).toBeVisible();
    await pressBack(page);
    await pressBack(page);
    await expect(page.getByText('সেরা কোটেশন বেছে নিন')).toBeVisible();
    await press(page, 'শুরু করুন');
    await press(page, 'পরবর্তী');
    await choose(page, 'Regular', 'রঙের ধরন');
    await answer('body Regular');
    await press(page, 'পরবর্তী');
    await press(page, 'পরবর্তী');
    await page.getByRole('radio', { name: '২০% কমে' }).click();
    await expect(page.getByText('৳ 8,000')).toBeVisible();
    await expect(at('স্টেপ 4 মোট 6')).toBeVisible();
    await page.getByRole('radio', { name: 'এখনই' }).click();
    await expect(at('স্টেপ 4 মোট 5')).toBeVisible();
  });
});

test.describe('for a customer', () => {
  test.use({ user: '01711000003' });

  test('staff find his vehicle by phone; the next customer is not given it', async ({ page, backend }) => {
    const other = { ...backend.world.vehicles[0]!, Id: 9001, Model: 'Premio', CustomerPhone: '+8801819220099' };
    backend.world.vehicles.push(other);
    await openWizard(page);
    const find = async (phone: string) => {
      await page.getByRole('textbox').fill(phone);
      await press(page, 'Search Vehicle');
    };
    await expect(page.getByRole('button', { name: 'Search Vehicle' })).toBeDisabled();
    await find('+880 1711-000001');
    await page.getByRole('radio', { name: 'Toyota Allion' }).click();
    await next(page).click();
    await pressBack(page);
    await expect(page.getByRole('radio', { name: 'Toyota Allion' })).toBeChecked();
    await find('01819220099');
    await expect(page.getByRole('radio', { name: 'Toyota Premio' })).not.toBeChecked();
    await next(page).click();
    await expect(page.getByText('Please fill in: Vehicle')).toBeVisible();
  });
});

test.describe('for an owner', () => {
  test.use({ user: '01711000002' });

  test('a driver orders as long as he drives one of the vehicles, whichever it is', async ({ page, backend }) => {
    const { vehicles } = backend.world;
    const driven = vehicles.find(({ DriverId }) => DriverId)!;
    vehicles.unshift({ ...driven, Id: 9001, Model: 'Premio', DriverId: null });
    await openWizard(page);
    await expect(page.getByRole('radio', { name: 'Toyota' })).toHaveCount(2);
    driven.DriverId = null;
    await openWizard(page);
    await expect(page.getByText('No vehicle assigned')).toBeVisible();
    await press(page, 'Close');
    await expect(page).toHaveURL(/Buttons/);
  });
});

test.describe('without a vehicle', () => {
  test.use({ user: '01711000008' });

  test('a kind of vehicle will do', async ({ page }) => {
    await openWizard(page);
    await expect(page.getByRole('radio')).toHaveText(['Car', 'SUV']);
  });
});
