import type { Page } from '@playwright/test';
import type { VehicleFormsParams } from '#/navigation/params/vehicles';
import { vehicleTypes, type VehicleKind } from '#/records/vehicles';
import { breakCall, choose, expect, openScreens, press, pressDay, SENDS, sentTo, test } from './app';

test.use({ user: '01711000001' });

/** Goes on from one step to the next until the given one shows. */
async function goTo(page: Page, step: number, from: number, next = 'Next', title = (at: number) => `Step ${at} of`) {
  for (let at = from + 1; at <= step; at++) {
    await press(page, next);
    await expect(page.getByRole('heading', { name: title(at) })).toBeVisible();
  }
}

const car: VehicleKind = { Id: 1, VehicleType: vehicleTypes.car, label: 'Car', ImageUrl: '', isNew: true };

async function openForm(page: Page, params: VehicleFormsParams) {
  await page.goto('/');
  // A page of its own, for the browser's Back to return from.
  await page.getByRole('tab').nth(2).click();
  await page.waitForURL(/Update_VehicleInfo/);
  await openScreens(page, { name: 'Home_Screen' }, { name: 'VehicleForms', params: structuredClone(params) });
}

test.describe('in Bengali', () => {
  test.use({ language: 'bn' });
  const bengali = ['পরবর্তী', (at: number) => `স্টেপ ${at} মোট 7`] as const;

  test('a car is registered, and going back keeps the answers', async ({ page }) => {
    await openForm(page, { vehicle: car });
    await expect(page.getByRole('heading', { name: 'স্টেপ 1 মোট 7' })).toBeVisible();
    await press(page, 'পরবর্তী');
    await expect(page.getByText('আগে পূরণ করুন: ব্র্যান্ড, মডেল, সাল')).toBeVisible();

    await page.getByRole('button', { name: 'ব্র্যান্ড' }).click();
    await page.getByRole('textbox', { name: 'ব্র্যান্ড' }).fill('Land Rover');
    await page.getByRole('textbox', { name: 'ব্র্যান্ড' }).press('Enter');
    await choose(page, 'মডেল', 'Defender');
    await choose(page, 'সাল', '2019');
    await goTo(page, 3, 1, ...bengali);

    await page.getByRole('button', { name: 'রেজিস্ট্রেশন নাম্বার' }).click();
    await choose(page, 'শহরের নাম', 'ঢাকা মেট্রো - Dhaka Metro');
    await choose(page, 'ক্যাটাগরি', 'ঘ - GHA');
    await page.getByRole('textbox', { name: 'রেজিস্ট্রেশন' }).fill('২৩');
    await page.getByRole('textbox', { name: 'সিরিয়াল নাম্বার' }).fill('4567');
    await press(page, 'আচ্ছা');
    await page.getByRole('textbox', { name: 'সিট' }).fill('4');

    await page.goBack();
    await expect(page.getByText('ছবি আপলোড করুন')).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('button', { name: 'ব্র্যান্ড: Land Rover' })).toBeVisible();
    await goTo(page, 3, 1, ...bengali);
    await expect(page.getByRole('button', { name: 'Dhaka Metro GHA-23-4567' })).toBeVisible();
    await expect(page.getByRole('textbox', { name: 'সিট' })).toHaveValue('4');
    await goTo(page, 7, 3, ...bengali);
    await press(page, 'সেভ করুন');

    await expect(page.getByText('সফলভাবে সেভ')).toBeVisible();
    await expect(page.getByRole('button', { name: 'ফ্রি হেলথ চেকআপ বুক করুন' })).toBeVisible();
    const [saved] = await sentTo(page, 'UPDATE_VEHICLE');
    expect(saved).toMatchObject({ Id: 0, CC: '1500 CC', SeatCount: 4, CustomerPhone: null, Milage: '' });
    await page.reload();
    await expect(page.getByRole('button', { name: 'Land Rover Defender 2019' })).toBeVisible();
  });
});

test('the free health check that a new car is promised costs nothing, once', async ({ page, backend }) => {
  await openForm(page, { vehicle: car });
  await choose(page, 'Brand', 'Toyota');
  await choose(page, 'Model', 'Allion');
  await choose(page, 'Year', '2012');
  await goTo(page, 7, 1);
  await press(page, 'Save now');
  await press(page, 'Book free health checkup');
  const chooseBasic = async () => {
    await press(page, 'Proceed');
    await choose(page, 'Health Check Type', 'Basic Health Check');
  };
  await chooseBasic();
  await press(page, 'Next');
  await expect(page.getByText('৳0', { exact: true })).toBeVisible();
  await press(page, 'Next');
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: 70, fee: 0 });

  const vehicle = backend.world.vehicles.at(-1)!;
  await openScreens(page, { name: 'Home_Screen' }, { name: 'HealthCheckService', params: { id: 70, vehicle } });
  await chooseBasic();
  await expect(page.getByText('৳ 500')).toBeVisible();
});

test('a bike is asked less; the first step leads back out, and a double tap skips none', async ({ page }) => {
  const bike = { ...car, VehicleType: vehicleTypes.bike };
  await openForm(page, { vehicle: bike });
  await page.goBack();
  await expect(page).not.toHaveURL(/VehicleForms/);

  await openForm(page, { vehicle: bike });
  await choose(page, 'Brand', 'Honda');
  await choose(page, 'Model', 'Hornet');
  await choose(page, 'Year', '2021');
  await page.getByRole('button', { name: 'Next' }).dblclick();
  await expect(page.getByRole('heading', { name: 'Step 2 of 6' })).toBeVisible();
  await goTo(page, 3, 2);
  await expect(page.getByRole('button', { name: 'CC: 150 CC' })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'seats' })).toHaveCount(0);
  await goTo(page, 6, 3);
  await press(page, 'Save now');
  await expect(page.getByText('Successfully saved bike information')).toBeVisible();
});

for (const kind of ['lost', 'offline'])
  test(`a new vehicle is there once when its call was ${kind}, and touches no other`, async ({ page, backend }) => {
    const { vehicles } = backend.world;
    await openForm(page, { vehicle: { ...car, VehicleType: vehicleTypes.bike } });
    await choose(page, 'Brand', 'Honda');
    await choose(page, 'Model', 'Hornet');
    await choose(page, 'Year', '2021');
    await goTo(page, 6, 1);
    const before = structuredClone(vehicles);
    await breakCall(page, 'UPDATE_VEHICLE', kind, SENDS);
    await press(page, 'Save now');
    await expect(page.getByText('Network error')).toBeVisible();
    // A driver registers another one at the same time.
    vehicles.push({ ...vehicles[0]!, Id: 999, Model: 'CB Shine' });
    await page.getByRole('textbox', { name: 'About your Vehicle' }).fill('New tyres');
    await press(page, 'Save now');
    await expect(page.getByText('Successfully saved bike information')).toBeVisible();
    expect(vehicles.slice(0, before.length)).toEqual(before);
    expect(
      vehicles
        .slice(before.length)
        .map(({ Model, Remark }) => [Model, Remark])
        .sort(),
    ).toEqual([
      ['CB Shine', vehicles[0]!.Remark],
      ['Hornet', 'New tyres'],
    ]);
  });

test('an edited vehicle keeps what it had, and its dates to the day', async ({ page, backend }) => {
  const before = structuredClone(backend.world.vehicles[0]!);
  await openForm(page, { vehicle: backend.world.vehicles[0]! });
  await goTo(page, 4, 1);
  await page.getByRole('button', { name: 'Last Fitness Renewal Date' }).click();
  await page.getByRole('button', { name: 'Previous month' }).click();
  await pressDay(page, 15);
  const picked = page.getByRole('button', { name: /^Last Fitness Renewal Date: \w+ 15, \d+\b/ });
  const shown = await picked.getAttribute('aria-label');
  await goTo(page, 7, 4);
  // Meanwhile the garage notes what it sees.
  Object.assign(backend.world.vehicles[0]!, { Milage: 71000, Remark: 'Timing belt changed' });
  await press(page, 'Save now');
  await expect(page.getByText('Vehicle information saved successfully')).toBeVisible();

  const { FitnessExpiryDate, ...after } = backend.world.vehicles[0]!;
  expect(FitnessExpiryDate).toMatch(/-15T06:00:00.000Z$/);
  expect(after).toMatchObject({
    Id: before.Id,
    DriverId: before.DriverId,
    TaxTokenExpiryDate: before.TaxTokenExpiryDate,
    Milage: '71000',
    Remark: 'Timing belt changed',
  });
  await openForm(page, { vehicle: backend.world.vehicles[0]! });
  await goTo(page, 4, 1);
  await expect(page.getByRole('button', { name: shown! })).toBeVisible();
});

test('a refused save keeps everything', async ({ page, backend }) => {
  await openForm(page, { vehicle: backend.world.vehicles[0]! });
  await goTo(page, 7, 1);
  await page.getByRole('textbox', { name: 'About your Vehicle' }).fill('New tyres');
  await breakCall(page, 'UPDATE_VEHICLE', 'refused', 1);
  await press(page, 'Save now');
  await expect(page.getByText('Something went wrong while creating new vechicle. Refused')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'About your Vehicle' })).toHaveValue('New tyres');
  await press(page, 'Save now');
  await expect(page.getByText('Vehicle information saved successfully')).toBeVisible();
  expect((await sentTo(page, 'UPDATE_VEHICLE')).at(-1)).toMatchObject({ Brand: 'Toyota', Remark: 'New tyres' });
});

test('what was being saved when the form was closed is on the home', async ({ page, backend }) => {
  await openForm(page, { vehicle: backend.world.vehicles[0]! });
  await choose(page, 'Model', 'Premio');
  await goTo(page, 7, 1);
  await breakCall(page, 'UPDATE_VEHICLE', 'slow', 1);
  await press(page, 'Save now');
  await press(page, 'Close');
  await expect(page.getByRole('button', { name: 'Toyota Premio 2017' })).toBeVisible();
});

test('the late word that a new car has no driver takes away none who was chosen meanwhile', async ({
  page,
  backend,
}) => {
  await openForm(page, { vehicle: { ...car, VehicleType: vehicleTypes.car } });
  await choose(page, 'Brand', 'Toyota');
  await choose(page, 'Model', 'Allion');
  await choose(page, 'Year', '2017');
  await goTo(page, 7, 1);
  await breakCall(page, 'ASSIGN_DRIVER_TO_VEHICLE', 'slow', 1);
  await press(page, 'Save now');
  await expect(page.getByText(/saved successfully/i)).toBeVisible();
  await openScreens(page, { name: 'Home_Screen' }, { name: 'AssignDriver' });
  await page
    .getByRole('button', { name: /^Driver: Assign/ })
    .last()
    .click();
  await page.getByRole('radio', { name: /সেলিম/ }).click();
  await expect(page.getByText('Assigned successfully')).toBeVisible();
  expect(backend.world.vehicles.at(-1)).toMatchObject({ DriverId: 21 });
  expect((await sentTo(page, 'ASSIGN_DRIVER_TO_VEHICLE')).map(({ isSelfDriven }) => isSelfDriven)).toEqual([
    true,
    false,
  ]);
});

test.describe('by garage staff', () => {
  test.use({ user: '01711000003' });

  test("a customer's vehicle takes the plate that the gate read", async ({ page, backend }) => {
    const passage = backend.world.passages.find(({ UnDetected }) => UnDetected)!;
    await openForm(page, {
      vehicle: { ...car, VehicleType: vehicleTypes.micro },
      customerPhone: '01819220045',
      undetectedItem: passage,
    });
    await choose(page, 'Brand', 'Toyota');
    await choose(page, 'Model', 'Noah');
    await choose(page, 'Year', '2014');
    await goTo(page, 3, 1);
    await page.getByRole('button', { name: passage.license_plate_number }).click();
    await expect(page.getByRole('button', { name: 'City Name: Dhaka Metro' })).toBeVisible();
    await press(page, 'OK');
    await goTo(page, 7, 3);
    await press(page, 'Save now');
    await expect(page.getByText('Vehicle information saved successfully')).toBeVisible();

    const saved = backend.world.vehicles.at(-1)!;
    expect(saved).toMatchObject({ CustomerPhone: '+8801819220045', RegistrationPlateCategory: 'GA' });
    await expect.poll(() => passage.VehicleId).toBe(saved.Id);
  });
});

test.describe('by the contact centre', () => {
  test.use({ user: '01711000007' });

  test('without a customer, the vehicle is the own one', async ({ page }) => {
    await openForm(page, { vehicle: { ...car, VehicleType: vehicleTypes.bike }, customerPhone: '' });
    await choose(page, 'Brand', 'Honda');
    await choose(page, 'Model', 'Hornet');
    await choose(page, 'Year', '2021');
    await goTo(page, 6, 1);
    await press(page, 'Save now');
    await expect(page.getByText('Successfully saved bike information')).toBeVisible();
    await page.reload();
    await expect(page.getByRole('button', { name: 'Honda Hornet 2021' })).toBeVisible();
  });
});
