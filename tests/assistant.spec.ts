import {
  breakCall,
  costs,
  expect,
  next,
  orderParams,
  press,
  pressBack,
  sentTo,
  shownScreen,
  startOn,
  test,
} from './app';

test.use({ user: '01711000001' });

test('a spoken problem is mended, answered and read aloud; only the latest answer goes along to the order', async ({
  page,
}) => {
  await page.addInitScript(() => {
    let speaking: SpeechSynthesisUtterance | undefined;
    const speechSynthesis = {
      getVoices: () => [],
      speak: (text: SpeechSynthesisUtterance) => Object.assign(globalThis, { spoken: (speaking = text).text }),
      cancel: () => speaking?.dispatchEvent(new Event('end')),
    };
    Object.defineProperty(globalThis, 'speechSynthesis', { value: speechSynthesis });
  });
  const problem = page.getByRole('textbox', { name: 'Or, please type' });
  const listen = page.getByRole('button', { name: 'Listen' });
  await page.goto('/');
  await press(page, 'Get instant solution');
  await page.getByRole('radio', { name: 'Toyota Allion' }).click();
  await next(page);

  await next(page);
  await expect(page.getByRole('alert').filter({ hasText: 'Required' })).toBeVisible();
  await problem.fill('It is slow');
  await breakCall(page, 'WHISPER_ENDPOINT', 'not-json', 1);
  async function say(control: string) {
    await press(page, control);
    await expect(page.getByText('28 S')).toBeVisible();
    await press(page, 'Stop recording');
  }
  await say('Record Voice (Optional)');
  await expect(page.getByText('Your words could not be written down')).toBeVisible();
  await expect(problem).toHaveValue('It is slow');
  await say('Record again');
  await expect(problem).toHaveValue('The brakes make a noise when I stop');
  expect(await sentTo(page, 'WHISPER_ENDPOINT')).toContainEqual({ model: 'whisper-1', language: 'en' });
  await problem.fill('The brakes squeal');
  await next(page);

  const aboutBrakes = page.getByText(/^The brake pads are probably worn/);
  await expect(aboutBrakes).toBeVisible();
  await listen.click();
  expect(await page.evaluate(() => (globalThis as any).spoken)).toBe(await aboutBrakes.textContent());
  await press(page, 'Stop');
  await expect(listen).toBeVisible();

  await pressBack(page);
  await problem.fill('The engine gets hot');
  await breakCall(page, 'OPEN_AI_URL', 'refused', 1);
  await next(page);
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(aboutBrakes).toBeHidden();
  await press(page, 'Try again');
  await expect(page.getByText(/^Stop and let the engine cool down/)).toBeVisible();
  await press(page, 'Repair Now');
  const question = expect.stringMatching(/^My vehicle is Toyota Allion .*The engine gets hot\. How to fix this now\?$/);
  expect(await orderParams(page)).toMatchObject({
    service: { Id: 40 },
    vehicle: { Model: 'Allion' },
    filterVehicleType: [2, 3, 4, 5],
    additionalServiceInformation: { Text_Problem1: question },
    problemType: expect.stringMatching(/^User query: My .*now\?\. \n\n Bot response: Stop and let/),
  });
  await costs(page, '500');
});

test.describe('without a vehicle', () => {
  test.use({ user: '01711000008' });

  test('one is added first', async ({ page }) => {
    await startOn(page, { name: 'VuveRuz' });
    await press(page, 'Add New');
    expect(await shownScreen(page)).toMatchObject({ name: 'Update_VehicleInfo', params: { getHelp: true } });
  });
});
