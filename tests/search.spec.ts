import { expect, press, sentTo, shownScreen, test } from './app';

test.describe('The search', () => {
  test.use({ user: '01711000001' });

  test('finds services in both languages while the name is typed, without asking again', async ({ page }) => {
    await page.goto('/');
    await press(page, 'Search services');
    const field = page.getByRole('textbox', { name: 'Search services' });
    await expect(field).toBeFocused();
    await expect(page.getByRole('button', { name: 'Car Wash' })).toBeVisible();
    for (const text of ['foam', ' FOAM WASH and', 'ফোম ওয়াশ ও']) {
      await field.fill(text);
      await expect(page.getByRole('button', { name: 'Foam Wash and Vacuum' })).toBeVisible();
      await expect(page.getByRole('button', { name: 'Polish' })).toBeHidden();
    }
    await field.fill('(.*');
    await expect(page.getByText('No services found.')).toBeVisible();
    await field.fill('(basic');
    await page.getByRole('button', { name: 'AC Servicing (Basic)' }).click();
    expect(await shownScreen(page)).toMatchObject({ name: 'ServiceDetails_Screen', params: { id: 106 } });
    expect(await sentTo(page, 'GET_ULTIMATE_CHILD_SERVICES')).toHaveLength(1);
  });
});
