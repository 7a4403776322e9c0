import { BODY_WASH } from '#/records/care';
import { serviceIds } from '#/records/services';
import {
  breakCall,
  choosePicture,
  costs,
  expect,
  next,
  orderParams,
  press,
  pressDay,
  pressBack,
  shownScreen,
  startOn,
  test,
} from './app';

test.use({
  user: '01711000001',
  geolocation: { latitude: 23.7808, longitude: 90.4127 },
  permissions: ['geolocation'],
});

test('the interior is cleaned at the price of the vehicle and of what is added, less the offer', async ({ page }) => {
  await startOn(page, { name: 'InteriorCleaningService', params: { DiscountPercent: 10 } });
  await press(page, 'Proceed');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await expect(page.getByText('৳ 2,250')).toBeVisible();
  await next(page);
  await breakCall(page, 'GET_CLEANING_AND_POLISHING_PRICE', 'offline', 1);
  await page.getByRole('checkbox', { name: 'Body Wash' }).click();
  await expect(page.getByText('৳ 2,790')).toBeVisible();
  await next(page);
  expect(await orderParams(page)).toMatchObject({
    service: { Id: 3 },
    vehicle: { Model: 'Allion' },
    filterVehicleType: [3],
    asked: [{ sent: { serviceId: serviceIds.interiorCleaning } }, { sent: { serviceId: BODY_WASH } }],
    DiscountPercent: 10,
    additionalServiceInformation: { 'Interior Cleaning_Body Wash': true },
  });
  await costs(page, '2,790');
  await pressBack(page);
  await expect(page.getByRole('checkbox', { name: 'Body Wash' })).toBeChecked();
});

test.describe('in Bengali', () => {
  test.use({ language: 'bn' });

  test('polish can bring the interior along', async ({ page, backend }) => {
    const vehicle = backend.world.vehicles[0]!;
    await startOn(page, { name: 'PolishService', params: { vehicle, DiscountPercent: 10 } });
    await press(page, 'শুরু করুন');
    await expect(page.getByText('৳ 3,500')).toBeVisible();
    await page.getByRole('switch', { name: 'ইন্টেরিওর ক্লিনিং' }).click();
    await expect(page.getByText('৳ 6,000')).toBeVisible();
    await press(page, 'পরবর্তী');
    expect(await orderParams(page)).toMatchObject({
      isFreeOrder: false,
      pageHeading: 'পলিশ',
      asked: [{ sent: { serviceId: serviceIds.polish } }, { sent: { serviceId: serviceIds.interiorCleaning } }],
      additionalServiceInformation: { 'Polish_Interior Cleaning': true },
    });
    await costs(page, '6,000');
    await costs(page, '600');
  });
});

test('a vehicle of a fleet is found by its plate', async ({ page, backend }) => {
  const { vehicles } = backend.world;
  const plates = Array.from({ length: 50 }, (_, index) => `Dhaka Metro GA-${1001 + index}`);
  vehicles.push(...plates.map((Registration, index) => ({ ...vehicles[0]!, Id: 7001 + index, Registration })));
  await startOn(page, { name: 'PolishService' });
  await press(page, 'Proceed');
  await page.getByRole('button', { name: /^Vehicle/ }).click();
  await page.getByRole('textbox').fill('1049');
  await page.getByRole('radio').click();
  await expect(page.getByRole('button', { name: /^Vehicle/ })).toContainText('GA-1049');
  await next(page);
  await next(page);
  expect(await orderParams(page)).toMatchObject({ vehicle: { Id: 7049 } });
});

test('the order form is found as it was left after a change of the answers before it', async ({ page }) => {
  await startOn(page, { name: 'PolishService' });
  await press(page, 'Proceed');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
  await next(page);
  await page.getByRole('button', { name: /^Desired Date Time/ }).click();
  await press(page, 'Next month');
  await pressDay(page, 15);
  await page.getByRole('radio', { name: 'Noon' }).click();
  await pressBack(page);
  await page.getByRole('switch', { name: 'Interior Cleaning' }).click();
  await next(page);
  await costs(page, '6,000');
  await expect(page.getByRole('radio', { name: 'Noon' })).toBeChecked();
});

test('a care package is ordered as the service that stands for it', async ({ page }) => {
  await startOn(page, { name: 'LockdownCareService' });
  await press(page, 'Proceed');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
  await page.getByRole('button', { name: /^Select Package/ }).click();
  await page.getByRole('radio', { name: 'Full Care Package' }).click();
  await expect(page.getByText('All of the care package')).toBeVisible();
  await expect(page.getByRole('button', { name: /month EMI/ })).toBeVisible();
  await page.getByRole('button', { name: /^Select Package/ }).click();
  await breakCall(page, 'GET_SERVICE_DETAILS', 'offline', 1);
  await page.getByRole('radio', { name: 'Care Package', exact: true }).click();
  await expect(page.getByText('৳ 3,500')).toBeVisible();
  await expect(page.getByRole('button', { name: /month EMI/ })).toBeHidden();
  await next(page);
  expect(await orderParams(page)).toMatchObject({ service: { Id: 227 } });
  await costs(page, '3,500');
});

test('a free check is for a car of which all is known, once', async ({ page, backend }) => {
  const [car] = backend.world.vehicles;
  car!.TaxTokenExpiryDate = null;
  await startOn(page, { name: 'HealthCheckupService', params: { id: 70, isFreeOrder: true } });
  await expect(page.getByRole('radio')).toHaveCount(1);
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
  await expect(page).toHaveURL(/VehicleForms/);

  const open = async () => {
    await startOn(page, { name: 'HealthCheckupService', params: { id: 70, isFreeOrder: true } });
    await page.getByRole('radio', { name: 'Toyota Allion' }).click();
    await next(page);
  };
  car!.TaxTokenExpiryDate = car!.FitnessExpiryDate;
  await open();
  await expect(page).toHaveURL(/ServiceDetails/);
  expect((await shownScreen(page)).params).toMatchObject({ id: 70, isFreeOrder: true, vehicle: { Model: 'Allion' } });

  car!.CallForActionServiceAssumed = true;
  await open();
  await expect(page.getByText('Already free service taken for this car')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('radio', { name: 'Toyota Allion' })).toBeChecked();
});

test('what is wrong with a car reaches the garages that were chosen, in words, sound and pictures', async ({
  page,
}) => {
  await startOn(page, { name: 'TroubleshootService', params: { DiscountedFixedPrice: 400 } });
  await next(page);
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);
  const garages = page.getByRole('checkbox');
  await garages.nth(0).click();
  await garages.nth(1).click();
  await next(page);

  await next(page);
  await expect(page.getByText('Please fill in: Problem list')).toBeVisible();
  await page.getByRole('checkbox', { name: 'It does not start' }).click();
  await page.getByRole('checkbox', { name: 'Another problem' }).click();
  await page.getByRole('textbox').fill('The left door is stuck');
  await press(page, 'Add problem');
  await press(page, 'Add problem');
  await expect(page.getByRole('textbox').last()).toBeFocused();
  await page.getByRole('textbox').last().fill('A smell of petrol');
  await next(page);

  await press(page, 'Record Voice (Optional)');
  await expect(page.getByText('0:01')).toBeVisible();
  await press(page, 'Stop recording');
  await next(page);
  await expect(page.getByText('Save your recording first')).toBeVisible();
  await press(page, 'Save Audio');
  await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeVisible();
  await choosePicture(page, 'Upload picture');
  await expect(page.getByRole('button', { name: 'Remove picture 1' })).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Uploading' })).toBeHidden();
  await next(page);

  const { additionalServiceInformation, ...rest } = await orderParams(page);
  expect(additionalServiceInformation).toEqual({
    Voice_Link: expect.stringContaining('http'),
    Text_Problem1: 'It does not start',
    Text_Problem2: 'The left door is stuck',
    Text_Problem3: 'A smell of petrol',
    Text_Problem11: 'Another problem',
    IMAGE_URL: expect.stringMatching(/^http[^,]+$/),
  });
  expect(rest).toMatchObject({ service: { Id: 40 } });
  expect(rest.providerList).toHaveLength(2);
});

test('a bike has its own problems, and no garages to choose', async ({ page }) => {
  await startOn(page, { name: 'TroubleshootServiceBike' });
  await next(page);
  await expect(page.getByRole('radio')).toHaveText([/Yamaha/]);
  await page.getByRole('radio').click();
  await next(page);
  await page.getByRole('checkbox', { name: 'The clutch slips' }).click();
  // What he has typed is meant no more.
  await page.getByRole('checkbox', { name: 'Another problem' }).click();
  await page.getByRole('textbox').fill('A scratch');
  await page.getByRole('checkbox', { name: 'Another problem' }).click();
  await next(page);
  await next(page);
  expect(await orderParams(page)).toMatchObject({
    service: { Id: 86 },
    filterVehicleType: [1, 2, 4, 5],
    additionalServiceInformation: { Text_Problem5: 'The clutch slips' },
  });
});
