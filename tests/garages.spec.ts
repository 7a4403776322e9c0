import { breakCall, expect, openScreens, press, pressBack, shownScreen, startOn, test, TRIES } from './app';

test.use({ geolocation: { latitude: 23.7808, longitude: 90.4127 }, permissions: ['geolocation'] });

test.describe('A customer', () => {
  test.use({ user: '01711000001' });

  test('finds a garage nearby, reads what others say of it, and has his vehicle repaired there', async ({ page }) => {
    await startOn(page, { name: 'garageList' });
    await expect(page.getByText('5% cashback for every service')).toBeVisible();
    await press(page, 'Explore');
    await breakCall(page, 'GET_NEARBY_GARAGES', 'slow', 1);
    await page.getByRole('tab', { name: 'Standard' }).click();
    await page.getByRole('tab', { name: 'Digital' }).click();
    await page.waitForTimeout(3500);
    await page.getByRole('button', { name: /^গুলশান কার ক্লিনিক/ }).click();

    await press(page, '31 reviews');
    await expect(page.getByText(/days ago/)).not.toHaveCount(0);
    await pressBack(page);
    await page.getByRole('tab', { name: 'AC', exact: true }).click();
    await page.getByRole('button', { name: /^AC Gas Refill/ }).click();
    await expect(page).toHaveURL(/ServiceDetails/);
    expect((await shownScreen(page)).params).toMatchObject({ garageInfo: { value: 2240, rankValue: 3 } });
    await pressBack(page);
    await press(page, 'Repair your vehicle');
    await expect(page).toHaveURL(/TroubleshootService/);
    expect((await shownScreen(page)).params).toMatchObject({ id: 40, garageInfo: { value: 2240 } });
    await pressBack(page);
    await pressBack(page);
    await expect(page.getByRole('tab', { name: 'Digital' })).toBeVisible();
    await pressBack(page);
    await expect(page.getByRole('button', { name: 'Explore' })).toBeVisible();
  });

  test('has a bike repaired where bikes are, and is asked where both are', async ({ page }) => {
    await startOn(page, { name: 'garageProile', params: { id: 1550 } });
    await press(page, 'Repair your vehicle');
    await expect(page).toHaveURL(/TroubleshootServiceBike/);
    await openScreens(page, { name: 'Home_Screen' }, { name: 'garageProile', params: { id: 3114 } });
    await press(page, 'Repair your vehicle');
    await expect(page.getByRole('radio')).toHaveText(['Car', 'Bike', 'Truck/Bus']);
    await page.getByRole('radio', { name: 'Truck/Bus' }).click();
    await expect(page).toHaveURL(/TroubleshootService$/);
    expect((await shownScreen(page)).params).toMatchObject({ id: 40, garageInfo: { value: 3114 } });
  });

  test('sees no service of another group under the one that he chose', async ({ page, backend }) => {
    const garage = backend.world.garages.find(({ Id }) => Id === 2240)!;
    garage.DisabledServiceIds = [80, 106];
    await startOn(page, { name: 'garageProile', params: { id: 2240 } });
    await expect(page.getByRole('tab', { name: 'Engine Servicing' })).toHaveAttribute('aria-selected', 'true');
    await expect(page.getByRole('tab', { name: 'Cleaning' })).toBeHidden();
    await expect(page.getByRole('button', { name: /^Engine Scan/ })).toBeVisible();
    await breakCall(page, 'HOME_GET_SERVICES', 'not-json', TRIES);
    await page.getByRole('tab', { name: 'AC', exact: true }).click();
    await expect(page.getByRole('button', { name: /^Engine Scan/ })).toBeHidden();
    await press(page, 'Try again');
    await expect(page.getByRole('button', { name: /^AC Servicing \(Full\)/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^AC Servicing \(Basic\)/ })).toBeHidden();
  });

  test('chooses a garage on its profile for the order that he was writing', async ({ page }) => {
    await page.goto('/');
    const forOrder = { serviceName: 'AC Gas Refill', price: 2400 };
    await openScreens(page, { name: 'Home_Screen' }, { name: 'Order_A_Service_Screen_Old' } as never, {
      name: 'garageProile',
      params: { id: 2087, forOrder },
    });
    await expect(page.getByText('৳2,400')).toBeVisible();
    await press(page, 'Select');
    await expect(page).toHaveURL(/Order_A_Service/);
    expect((await shownScreen(page)).params).toMatchObject({ chosenGarage: { value: 2087 } });
  });
});

test.describe('A technician', () => {
  test.use({ user: '01711000003', language: 'bn' });

  test('sees his own garage with what it earns', async ({ page }) => {
    await startOn(page, { name: 'garageProile' });
    await expect(page.getByRole('heading', { name: 'ঢাকা অটো কেয়ার' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'গাড়ি রিপেয়ার করুন' })).toBeHidden();
    await expect(page.getByText('মোট মূল্যের ৯০%')).toBeVisible();
    await press(page, 'এডিট করুন');
    await expect(page).toHaveURL(/editGarageProile/);
  });
});

test('Where nobody knows the place, one can try again', async ({ page, context }) => {
  await context.clearPermissions();
  await startOn(page, { name: 'garageList' });
  await press(page, 'Explore');
  await expect(page.getByText('Turn on location to see the garages near you')).toBeVisible();
  await context.grantPermissions(['geolocation']);
  await press(page, 'Try again');
  await expect(page.getByRole('button', { name: /^গুলশান/ })).toBeVisible();
});
