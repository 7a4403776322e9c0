import type { Page } from '@playwright/test';
import { vehicleTypes } from '#/records/vehicles';
import { findService } from '../backend/sample/catalogue';
import { sampleOffers } from '../backend/sample/offers';
import { choose, costs, expect, press, pressBack, pressDay, priced, startOn, test } from './app';

test.use({ user: '01711000001', geolocation: { latitude: 23.78, longitude: 90.41 }, permissions: ['geolocation'] });

const services = [findService(302)!, findService(132)!, findService(216)!] as const;
const [alignment, painting, foamWash] = services;
const before = services.map(({ OriginalPrice, DiscountedPrice }) => ({ OriginalPrice, DiscountedPrice }));
test.afterEach(() => services.forEach((service, index) => Object.assign(service, before[index])));

async function chooseVehicle(page: Page) {
  await page.getByRole('button', { name: 'Vehicle:' }).click();
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
}

const refused = (page: Page) => expect(page.getByText('The price has changed. Please check it again.')).toBeVisible();
const done = (page: Page) => expect(page.getByText('Your order was submitted successfully!')).toBeVisible();

test('who is told that a price has changed reads the new one, also on the page before', async ({ page, backend }) => {
  await startOn(page, { name: 'ServiceDetails_Screen', params: { id: alignment.Id } });
  await press(page, 'Submit Order');
  await chooseVehicle(page);
  await press(page, 'Next');
  await costs(page, '900');
  Object.assign(alignment, { OriginalPrice: 950, DiscountedPrice: 950 });
  await press(page, 'Submit');
  await refused(page);
  await costs(page, '950');
  await pressBack(page);
  await pressBack(page);
  await priced(page, '950');
  await press(page, 'Submit Order');
  await press(page, 'Next');
  await press(page, 'Submit');
  await done(page);
  expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: alignment.Id, fee: 950 });
});

test('what comes off ends with its offer', async ({ page, backend }) => {
  const offer = { ...sampleOffers[0]!, HightlightServiceId: alignment.Id, DiscountPercent: 10 };
  sampleOffers.push(offer);
  try {
    await startOn(page, { name: 'ServiceDetails_Screen', params: { id: alignment.Id, DiscountPercent: 10 } });
    await press(page, 'Submit Order');
    await chooseVehicle(page);
    await press(page, 'Next');
    await costs(page, '810');
    offer.IsActive = false;
    await press(page, 'Submit');
    await refused(page);
    await costs(page, '900');
    await press(page, 'Submit');
    await done(page);
    expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: alignment.Id, fee: 900 });
  } finally {
    sampleOffers.splice(sampleOffers.indexOf(offer), 1);
  }
});

test('a pearl painting costs what its wizard says, and what that comes to by now', async ({ page, backend }) => {
  await startOn(page, { name: 'PaintingService', params: { id: painting.Id } });
  await press(page, 'Get Started');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await press(page, 'Next');
  await choose(page, /^Color Type/, 'Pearl');
  await priced(page, '71,500');
  for (let step = 0; step < 3; step++) await press(page, 'Next');
  await choose(page, /^Cashback/, '0% Cashback');
  await page.getByRole('button', { name: /Please select service date/ }).click();
  await press(page, 'Next month');
  await pressDay(page, 15);
  await press(page, 'Next');
  await press(page, 'Next');
  await press(page, 'Next');
  Object.assign(painting, { OriginalPrice: 60_000, DiscountedPrice: 60_000 });
  await press(page, 'Submit');
  await refused(page);
  await costs(page, '78,000');
  await press(page, 'Submit');
  await done(page);
  expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: painting.Id, fee: 78_000 });
});

test('a free check that was used on another phone meanwhile is offered at its price', async ({ page, backend }) => {
  const vehicle = backend.world.vehicles[0]!;
  await startOn(page, { name: 'HealthCheckService', params: { vehicle } });
  await press(page, 'Proceed');
  await choose(page, /^Health Check Type/, 'Basic Health Check');
  await priced(page, '0');
  await press(page, 'Next');
  await press(page, 'Next');
  vehicle.CallForActionServiceAssumed = true;
  await press(page, 'Submit');
  await expect(page.getByText('This service is not free')).toBeVisible();
  const { OriginalPrice } = findService(70)!;
  await costs(page, OriginalPrice.toLocaleString('en'));
  await press(page, 'Submit');
  await done(page);
  expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: 70, fee: OriginalPrice });
});

test('a car that turns out to be larger while its cleaning is ordered costs what such a one does', async ({
  page,
  backend,
}) => {
  const { orders, vehicles } = backend.world;
  const [car] = vehicles;
  await startOn(page, { name: 'PolishService', params: { id: 4, vehicle: { ...car! } } });
  await press(page, 'Proceed');
  await press(page, 'Next');
  await press(page, 'Next');
  await costs(page, '3,500');
  // His wife corrects it on her phone.
  car!.VehicleType = vehicleTypes.suv;
  await press(page, 'Submit');
  await refused(page);
  await costs(page, '4,200');
  // The pages before agree with that.
  for (let step = 0; step < 2; step++) await pressBack(page);
  await priced(page, '4,200');
  for (let step = 0; step < 2; step++) await press(page, 'Next');
  await press(page, 'Submit');
  await done(page);
  expect(orders.at(-1)).toMatchObject({ ServiceId: 4, fee: 4200 });

  await startOn(page, { name: 'CarWash' });
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'My address' }).click();
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'Evening' }).click();
  await press(page, 'Next');
  await priced(page, '870');
  car!.VehicleType = vehicleTypes.micro;
  await press(page, 'Submit');
  await refused(page);
  await priced(page, '990');
  await press(page, 'Submit');
  await done(page);
  expect(orders.at(-1)).toMatchObject({ ServiceId: 2, fee: 990 });
});

test('a year of services costs what they come to by now', async ({ page, backend }) => {
  await startOn(page, { name: 'ServiceCalendarBike', params: { id: 214, vehicleId: 102, vehicleType: 3 } });
  for (let step = 0; step < 4; step++) await press(page, 'Next');
  await choose(page, /^Service Delivery option/, 'Torvana partner garages');
  await priced(page, '9,720');
  Object.assign(foamWash, { OriginalPrice: 1000, DiscountedPrice: 1000 });
  await press(page, 'Submit');
  await refused(page);
  await priced(page, '18,900');
  await press(page, 'Submit');
  await expect(page.getByText('Order submitted successfully')).toBeVisible();
  expect(backend.world.orders.find(({ ServiceId }) => ServiceId === 214)).toMatchObject({ fee: 18_900 });
});
