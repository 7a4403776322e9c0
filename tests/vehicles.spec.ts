import type { Page } from '@playwright/test';
import { breakCall, changeUser, expect, leaveAndReturn, press, SENDS, sentTo, startOn, test, TRIES } from './app';

const openVehicles = async (page: Page) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Vehicle' }).click();
};

test.describe('An owner', () => {
  test.use({ user: '01711000001' });

  test('loses a vehicle only after a yes, and only when the back end has deleted it', async ({ page }) => {
    await openVehicles(page);
    const allion = page.getByRole('group', { name: 'Toyota Allion 2017' });
    const remove = async (answer: string) => {
      await allion.getByRole('button', { name: 'Delete' }).click();
      await expect(page.getByText('Are you sure you want to delete Toyota Allion?')).toBeVisible();
      await page.getByRole('button', { name: answer }).click({ clickCount: answer === 'Confirm' ? 2 : 1 });
      await expect(page.getByRole('alertdialog')).toBeHidden();
    };
    await remove('Cancel');
    expect(await sentTo(page, 'DELETE_VEHICLE')).toHaveLength(0);

    await breakCall(page, 'DELETE_VEHICLE', 'not-json', 1);
    await remove('Confirm');
    await expect(page.getByRole('alert')).toContainText('Network error');
    await expect(allion).toBeVisible();

    await remove('Confirm');
    await expect(allion).toBeHidden();
    expect(await sentTo(page, 'DELETE_VEHICLE')).toHaveLength(2);

    await breakCall(page, 'DELETE_VEHICLE', 'lost', 1);
    const yamaha = page.getByRole('group', { name: 'Yamaha FZS V3 2021' });
    await yamaha.getByRole('button', { name: 'Delete' }).click();
    await press(page, 'Confirm');
    await expect(yamaha).toBeHidden();
    await expect(page.getByText('Network error')).toBeHidden();
  });

  test('sees no deleted vehicle, though the list can not be read again', async ({ page }) => {
    await openVehicles(page);
    const allion = page.getByRole('group', { name: 'Toyota Allion 2017' });
    await allion.getByRole('button', { name: 'Delete' }).click();
    await breakCall(page, 'GET_VEHICLES', 'offline');
    await page.getByRole('button', { name: 'Confirm' }).click();
    await expect(allion).toBeHidden();
    await expect(page.getByRole('group', { name: 'Yamaha FZS V3 2021' })).toBeVisible();
  });

  test('gets the code of a vehicle whose drawing could not be loaded at first', async ({ page }) => {
    await openVehicles(page);
    await page.route('**/VehicleQrCard-*.js', (route) => route.abort(), { times: 1 });
    await page.getByRole('group', { name: 'Toyota Allion 2017' }).getByRole('button', { name: 'QR code' }).click();
    await press(page, 'Try again');
    await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible();
  });

  test('gets it by itself once the network is back', async ({ page, context }) => {
    await openVehicles(page);
    const card = page.getByRole('group', { name: 'Toyota Allion 2017' }).getByRole('button', { name: 'QR code' });
    await expect(card).toBeVisible();
    await context.setOffline(true);
    await card.click();
    await expect(page.getByRole('dialog').getByRole('button', { name: 'Try again' })).toBeVisible();
    await context.setOffline(false);
    await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible();
  });

  test('adds a vehicle by its kind, and going back leads to the list', async ({ page }) => {
    await openVehicles(page);
    await page.getByRole('button', { name: 'Add New' }).click();
    await expect(page.getByRole('button', { name: 'Next' })).toBeDisabled();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByRole('group', { name: 'Toyota Allion 2017' })).toBeVisible();
    await page.getByRole('button', { name: 'Add New' }).click();
    await page.getByRole('radio', { name: 'SUV' }).click();
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(page).toHaveURL(/VehicleForms/);
  });
});

test.describe('A technician', () => {
  test.use({ user: '01711000003' });

  test('finds a customer by phone, and again after a restart', async ({ page }) => {
    await openVehicles(page);
    const phone = page.getByRole('textbox', { name: 'Owner’s mobile number' });
    await phone.fill('+880 1552-408817');
    await page.getByRole('button', { name: 'Search' }).click();
    await expect(page.getByText('Vehicle owner: মাহবুব আলম')).toBeVisible();
    expect((await sentTo(page, 'GET_VEHICLES')).at(-1)).toMatchObject({ customerphone: '01552408817' });

    const hiace = page.getByRole('button', { name: 'Toyota Hiace 2014' });
    await expect(hiace).toBeVisible();
    await phone.fill('01819220045');
    await expect(hiace).toBeHidden();

    // Another phone was typed, but nobody was found by it.
    await openVehicles(page);
    await expect(phone).toHaveValue('');
    await page.getByRole('button', { name: 'Last customer: 01552408817' }).click();
    await expect(hiace).toBeVisible();
    await page.getByRole('button', { name: 'Clear' }).click();
    await expect(hiace).toBeHidden();
  });

  test('names the customer before a vehicle is registered', async ({ page }) => {
    await openVehicles(page);
    await page.getByRole('radio', { name: 'Car' }).click();
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(page.getByRole('alert')).toContainText("Input customer's phone number");
    await page.getByRole('textbox', { name: 'Owner’s mobile number' }).fill('৮৮০১৮১৯ ২২০০৪৫');
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(page).toHaveURL(/VehicleForms/);
  });

  test('looks into the history of a customer without serving him; before the search nothing is missing', async ({
    page,
  }) => {
    await startOn(page, { name: 'searchVehicle' });
    const phone = page.getByRole('textbox', { name: 'Owner’s mobile number' });
    await expect(phone).toBeVisible();
    await expect(page.getByText('No vehicle found')).toBeHidden();
    await phone.fill('01799999999');
    await phone.press('Enter');
    await expect(page.getByText('No vehicle found')).toBeVisible();
    await phone.fill('01819220045');
    await phone.press('Enter');
    await page.getByRole('button', { name: 'Toyota Premio 2015' }).click();
    await expect(page).toHaveURL(/maintenanceHistory/);
  });

  test('finds a vehicle by the plate that the gate has seen, and links the two', async ({ page, backend }) => {
    const passage = backend.world.passages.find(({ license_plate_number }) => license_plate_number.includes('2204'))!;
    await startOn(page, { name: 'Update_VehicleInfo', params: { undetectedItem: { ...passage } } });
    await breakCall(page, 'GET_SINGLE_CUSTOMER_VEHICLE', 'refused');
    await page.getByRole('button', { name: 'Honda Vezel 2018' }).click();
    await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
    await page.getByRole('button', { name: 'Select' }).click();
    await expect(page.getByRole('button', { name: 'Selected' })).toBeDisabled();
    expect(passage).toMatchObject({ VehicleId: 104, UnDetected: false });
  });

  test('reads a history to its end without a gap, though a page failed on the way', async ({ page, backend }) => {
    await startOn(page, { name: 'maintenanceHistory', params: { vehicle: { Id: '101' } } });
    await expect(page.getByRole('heading', { name: 'Toyota Allion 2017' })).toBeVisible();
    await expect(page.getByText(/^\w{3} \d+, \d{4}$/)).not.toHaveCount(0);

    await breakCall(page, 'GET_MAINTENANCE_HISTORY', 'not-json', TRIES);
    const last = page.getByText(/^\w{3} \d+, \d{4}$/).last();
    await last.scrollIntoViewIfNeeded();
    await page.getByRole('button', { name: 'Try again' }).click();

    const services = backend.world.history.filter(({ VehicleId, FuelType }) => VehicleId === 101 && !FuelType);
    const days = services
      .map(({ DisplayDateTime }) => DisplayDateTime)
      .sort()
      .reverse()
      .map((day) =>
        new Date(day).toLocaleDateString('en', {
          month: 'short',
          day: 'numeric',
          year: 'numeric',
          timeZone: 'Asia/Dhaka',
        }),
      );
    await expect(async () => {
      await last.scrollIntoViewIfNeeded();
      await expect(page.getByText(/^\w{3} \d+, \d{4}$/)).toHaveText(days, { timeout: 500 });
    }).toPass();
  });

  test('reads a history again from its first page, and tries again what was refused', async ({ page, backend }) => {
    backend.world.history = backend.world.history.slice(0, 1);
    const VehicleId = backend.world.history[0]!.VehicleId;
    await startOn(page, { name: 'maintenanceHistory', params: { vehicle: { Id: VehicleId } } });
    const entries = page.getByText(/^\w{3} \d+, \d{4}$/);
    await expect(entries).toHaveCount(1);
    await breakCall(page, 'GET_MAINTENANCE_HISTORY', 'refused', 1);
    await leaveAndReturn(page);
    await expect(page.getByText('Refused')).toBeVisible();
    await expect(entries).toHaveCount(1);
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByText('Refused')).toBeHidden();
  });

  test('goes over a health profile, which its owner then reads', async ({ page, backend }) => {
    await startOn(page, { name: 'HealthProfile', params: { id: 101 } });
    await page.getByRole('button', { name: '2 months ago (Full)' }).click();
    const save = page.getByRole('button', { name: 'Update Health Profile' });
    await page.getByRole('button', { name: 'Brakes' }).click();
    await expect(save).toBeDisabled();
    await page.getByRole('switch', { name: 'Service needed' }).click();
    await page.getByRole('button', { name: 'Score: 4' }).click();
    await page.getByRole('radio', { name: '9' }).click();
    // A quick thumb is in the next field at once.
    await page.getByRole('textbox', { name: 'Remark' }).click();
    await page.keyboard.type('New pads');
    await page.getByRole('textbox', { name: 'Pad thickness (mm)' }).fill('');

    // A colleague has looked at the tyres.
    const [profile] = backend.world.healthProfiles;
    profile!.HealthJson = profile!.HealthJson.replace('"vl":"33"', '"vl":"35"');
    await breakCall(page, 'UPDATE_HEALTH_PROFILE', 'not-json', SENDS);
    await save.click();
    await expect(page.getByRole('alert')).toContainText('Network error');
    await breakCall(page, 'UPDATE_HEALTH_PROFILE', 'slow', 1);
    await page.getByRole('textbox', { name: 'Remark' }).press('End');
    await save.click();
    await page.keyboard.type(' in front');
    await expect(page.getByRole('textbox', { name: 'Remark' })).toHaveValue('New pads');
    await expect(page.getByText('Your vehicle’s health profile is updated')).toBeVisible();
    expect(profile!.HealthJson).toContain('"vl":"35"');

    await changeUser(page, '01711000001', backend);
    await page.getByRole('tab', { name: 'Vehicle' }).click();
    await page.getByRole('button', { name: 'Health Profile' }).click();
    await expect(page.getByRole('img', { name: 'Service needed' })).toBeHidden();
    await page.getByRole('button', { name: '2 months ago (Full)' }).click();
    const brakes = page.getByRole('button', { name: 'Brakes' });
    await expect(brakes.getByRole('img', { name: '9/10' })).toBeVisible();
    await brakes.click();
    await expect(page.getByText('New pads')).toBeVisible();
    await expect(page.getByText('Pad thickness (mm)7')).toBeHidden();
    await expect(page.getByRole('button', { name: 'Update Health Profile' })).toBeHidden();
  });

  test('writes a new health profile once, and not over that of a colleague', async ({ page, backend }) => {
    const profiles = backend.world.healthProfiles;
    const [other] = structuredClone(profiles);
    await startOn(page, { name: 'HealthProfile', params: { id: 101 } });
    await page.getByRole('button', { name: 'Order health checkup' }).click();
    await page.getByRole('button', { name: 'Brakes' }).click();
    await page.getByRole('textbox', { name: 'Remark' }).fill('New pads');
    const before = profiles.length;
    await breakCall(page, 'CREATE_HEALTH_PROFILE', 'lost', 1);
    await breakCall(page, 'UPDATE_HEALTH_PROFILE', 'lost', 1);
    const save = page.getByRole('button', { name: 'Create Health Profile' });
    await save.click();
    await expect(page.getByRole('alert')).toContainText('Network error');
    profiles.push({ ...other!, Id: 999 });
    await page.getByRole('textbox', { name: 'Remark' }).fill('New pads in front');
    await save.click();
    await expect(page.getByText('health profile is')).toBeVisible();
    expect(profiles).toHaveLength(before + 2);
    expect(profiles[before]!.HealthJson).toContain('New pads in front');
    expect(profiles[before + 1]).toEqual({ ...other, Id: 999 });
  });
});
