import { breakCall, choose, expect, press, pressBack, priced, sentTo, startOn, test } from './app';

test.use({
  user: '01711000001',
  geolocation: { latitude: 23.78, longitude: 90.41 },
  permissions: ['geolocation'],
});

test('an engine gets the chosen parts, and the garage reads their names', async ({ page, backend }) => {
  const vehicle = backend.world.vehicles[0]!;
  await startOn(page, { name: 'EngineService', params: { id: 82, vehicle } });
  await press(page, 'Get Started');
  await priced(page, '2,200');
  await breakCall(page, 'GET_PARTS_PRICE', 'refused', 1);
  await choose(page, /^Oil Type/, 'Synthetic - Super 3000 5w-30');
  await press(page, 'No price. Try again');
  await priced(page, '4,400');
  await choose(page, /^Brand/, 'Castrol');
  await press(page, 'Next');
  await expect(page.getByText('Please fill in: Oil Type')).toBeVisible();
  await choose(page, /^Oil Type/, 'Conventional - GTX 20w-50');
  await page.getByRole('switch', { name: 'Engine FLushing Oil' }).click();
  await priced(page, '3,200');

  await press(page, 'Next');
  await choose(page, 'Brand: None', 'NGK');
  await priced(page, '3,200');
  await press(page, 'Next');
  await expect(page.getByText('Please fill in: Model, Number')).toBeVisible();
  await choose(page, 'Brand: NGK', 'None');
  await expect(page.getByRole('button', { name: /^Model/ })).toBeHidden();
  await choose(page, 'Brand: None', 'NGK');
  await choose(page, /^Model/, 'Iridium - BKR6EIX');
  await priced(page, '6,800');
  await press(page, 'Next');
  await priced(page, '7,600');
  await choose(page, /^Model/, 'Not sure, use appropriate');
  await expect(page.getByText('* Price will be adjusted later')).toBeVisible();
  await priced(page, '6,800');
  await pressBack(page);
  await expect(page.getByRole('button', { name: 'Number: 4 Piece' })).toBeVisible();
  await press(page, 'Next');
  await press(page, 'Next');
  await priced(page, '7,250');
  await press(page, 'Next');
  await press(page, 'Next');
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  const [sent] = await sentTo(page, 'PLACE_ORDER');
  expect(sent).toMatchObject({
    service: 82,
    preSetteledCustomerPrice: 7250,
    additionalServiceInformation: {
      'Engine Oil_Manufacturer': 'Castrol',
      'Engine Oil_Model': 'Conventional GTX 20w-50',
      'Engine Oil_Amount': 4,
      'Engine Oil_Unit Type': 'Liter',
      'Engine Flushing Oil': true,
      'Engine Flushing Oil_Amount': 2,
      'Spark Plug_Model': 'Iridium BKR6EIX',
      'Spark Plug_Amount': 4,
      'Air Filter_Manufacturer': 'Genuine',
      'Air Filter_Model': 'Not sure, use appropriate',
      'Oil Filter_Model': 'Standard 90915-YZZE1',
    },
  });
});

test('whoever chooses the vehicle here is not asked for plugs, and an offer reduces the price', async ({ page }) => {
  await startOn(page, { name: 'EngineService', params: { id: 82, DiscountPercent: 10 } });
  await press(page, 'Get Started');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await press(page, 'Next');
  await expect(page.getByText('৳ 1,980', { exact: true })).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByRole('heading', { name: 'Air Filter Change Options' })).toBeVisible();
});

test('what is all left to the garage is priced by it, and is not free', async ({ page, backend }) => {
  await startOn(page, { name: 'EngineService', params: { id: 82, vehicle: backend.world.vehicles[0]! } });
  await press(page, 'Get Started');
  await choose(page, /^Oil Type/, 'Not sure, use appropriate');
  await priced(page, '–');
  await press(page, 'Next');
  await press(page, 'Next');
  await choose(page, /^Model/, 'Not sure, use appropriate');
  await press(page, 'Next');
  await choose(page, /^Model/, 'Not sure, use appropriate');
  await press(page, 'Next');
  await expect(page.getByText('৳ –').last()).toBeVisible();
  await press(page, 'Next');
  await press(page, 'Submit');
  await expect(page.getByText('Your order was submitted successfully!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Payment Options' })).toBeHidden();
  expect(backend.world.orders.at(-1)).toMatchObject({ ServiceId: 82, fee: 0 });
});
