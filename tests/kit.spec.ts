import type { Page } from '@playwright/test';
import { breakCall, choosePicture, expect, PHOTO, pictureSize, press, pressDay, showKit, test } from './app';

test.use({ user: '01711000001' });

test.beforeEach(({ page }) => showKit(page));

/** What the control has handed over. */
const value = (page: Page) => page.getByRole('status');

test('several pictures: each is saved for itself, sent again when it failed, and removed alone', async ({
  page,
  backend,
}) => {
  const failure = page.getByRole('button', { name: 'Try again' });
  const saved = () => backend.world.files.map((name) => `${backend.url}/files/${name}`);
  await page.goto('/Pictures');
  await breakCall(page, 'UPLOAD', 'refused', 1);
  await choosePicture(page, '+ ছবি', PHOTO);
  await expect(failure).toBeVisible();
  await choosePicture(page, '+ ছবি');
  await expect.poll(saved).toHaveLength(1);
  await expect(failure).toBeVisible();
  await failure.click();
  await expect.poll(saved).toHaveLength(2);

  // In the order in which they were taken.
  const [second, first] = saved();
  await expect(value(page)).toHaveText(
    JSON.stringify([
      { id: 0, imageLink: first },
      { id: 1, imageLink: second },
    ]),
  );
  expect(await pictureSize(page, first!)).toEqual([500, 500]);
  await page.getByRole('button', { name: 'Remove picture 1' }).click();
  await expect(value(page)).toHaveText(JSON.stringify([{ id: 1, imageLink: second }]));
  await expect(page.getByRole('button', { name: 'Remove picture' })).toHaveCount(1);
});

test('a voice note is recorded, heard, recorded again and saved; the microphone goes off with the control', async ({
  page,
  backend,
}) => {
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (what) => {
      const stream = await open(what);
      Object.assign(globalThis, { microphone: stream.getTracks()[0] });
      return stream;
    };
  });
  const microphone = () =>
    page.evaluate(() => (globalThis as unknown as { microphone: MediaStreamTrack }).microphone.readyState);
  async function record() {
    await page.getByRole('button', { name: 'Record Voice' }).click();
    await expect(page.getByText('0:01')).toBeVisible();
    expect(await microphone()).toBe('live');
  }
  await page.goto('/VoiceNote');
  await page.getByRole('button', { name: 'Open' }).click();

  await record();
  await page.getByRole('button', { name: 'Stop recording' }).click();
  await page.getByRole('button', { name: 'Play Now' }).click();
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', /[1-9]/);
  await expect(page.getByRole('button', { name: 'Play Now' })).toBeVisible();
  await page.getByRole('button', { name: 'Record again' }).click();

  await record();
  await page.getByRole('button', { name: 'Stop recording' }).click();
  await page.getByRole('button', { name: 'Save Audio' }).click();
  await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeDisabled();
  const [name] = backend.world.files;
  const sound = await page.request.get(`${backend.url}/files/${name}`);
  expect((await sound.body()).length).toBeGreaterThan(1000);

  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(value(page)).toHaveText(`"${backend.url}/files/${name}"`);
  await page.getByRole('button', { name: 'Play Now' }).click();
  await expect(page.getByRole('button', { name: 'Stop' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Play Now' })).toBeVisible();

  await page.getByRole('button', { name: 'Open' }).click();
  await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeVisible();
  await page.getByRole('button', { name: 'Record again' }).click();
  await record();
  await page.keyboard.press('Escape');
  await expect.poll(microphone).toBe('ended');
  await expect(value(page)).toHaveText('null');
});

test('a note in which a phone number is heard is taken back; another is handed over once it was heard whole', async ({
  page,
  backend,
}) => {
  /** What the phone understands of the note that is played to it. */
  const phone = { hears: 'আমাকে কল করুন জিরো ওয়ান সেভেন ডাবল ওয়ান ০০০০০১' };
  await page.exposeFunction('understand', () => phone.hears);
  await page.addInitScript(() => {
    class Listener extends EventTarget {
      start() {
        this.dispatchEvent(new Event('start'));
      }
      async stop() {
        const best = { transcript: await (globalThis as any).understand(), confidence: 1 };
        const results = [Object.assign([best], { isFinal: true })];
        this.dispatchEvent(Object.assign(new Event('result'), { resultIndex: 0, results }));
        this.dispatchEvent(new Event('end'));
      }
    }
    Object.assign(globalThis, { webkitSpeechRecognition: Listener });
  });
  const save = page.getByRole('button', { name: 'Save Audio' });
  const isChecked = page.getByText('Verifying...');
  async function record() {
    await page.getByRole('button', { name: 'Record Voice' }).click();
    await expect(page.getByText('28 S')).toBeVisible();
    await page.getByRole('button', { name: 'Stop recording' }).click();
    await save.click();
    await expect(isChecked).toBeVisible();
  }
  await page.goto('/ScreenedNote');
  await expect(value(page)).toHaveText('"/store/earlier.m4a"');
  await page.getByRole('button', { name: 'Open' }).click();
  await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeDisabled();

  await page.getByRole('button', { name: 'Record again' }).click();
  await record();
  await expect(page.getByText('Phone number not allowed. Please record again')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Record Voice' })).toBeVisible();

  phone.hears = 'বাম দিকের হেডলাইট লাগবে';
  await record();
  await expect.poll(() => backend.world.files).toHaveLength(2);
  await page.keyboard.press('Escape');
  await expect(value(page)).toHaveText('null');
  await page.getByRole('button', { name: 'Open' }).click();
  await save.click();
  await expect(page.getByRole('button', { name: 'Audio Saved' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(value(page)).toHaveText(`"${backend.url}/files/${backend.world.files[1]}"`);
  expect(backend.world.files).toHaveLength(2);
});

test('choices are made with the keyboard alone', async ({ page }) => {
  await page.goto('/Payment');
  await page.getByRole('radio', { name: 'Cash' }).focus();
  await page.keyboard.press('Space');
  await expect(value(page)).toHaveText('"cash"');
  await expect(page.getByText('আপনার কাছে থাকা টাকা')).toBeVisible();

  await page.goto('/Districts');
  await page.getByRole('button', { name: 'Districts' }).focus();
  await page.keyboard.press('Enter');
  const sheet = page.getByRole('dialog', { name: 'Districts' });
  await expect(sheet.getByRole('button', { name: 'Close' })).toBeFocused();
  await page.keyboard.press('Tab');
  // Some keyboards give two characters for the letter that the list has as one.
  await page.keyboard.insertText('য়'.normalize('NFD'));
  await expect(sheet.getByRole('checkbox')).toHaveText(['নারায়ণগঞ্জ', 'ব্রাহ্মণবাড়িয়া', 'ময়মনসিংহ']);
  for (const key of ['Tab', 'Space', 'Tab', 'Tab', 'Enter', 'Escape']) await page.keyboard.press(key);
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('button', { name: 'Districts: নারায়ণগঞ্জ, ময়মনসিংহ' })).toBeFocused();
  await expect(value(page)).toHaveText('[3,12]');
});

test('a period is handed over once it has both ends', async ({ page }) => {
  await page.clock.setFixedTime('2026-03-15T10:00:00+06:00');
  await page.goto('/Period');
  await page.getByRole('radio', { name: 'Date Range' }).click();
  await pressDay(page, 7);
  await expect(page.getByRole('button', { name: 'Done' })).toBeDisabled();
  await pressDay(page, 9);
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(value(page)).toHaveText(/^{"start":"2026-03-0.*"end":"2026-03-0/);
  await expect(page.getByRole('radio', { name: 'Date Range' })).toBeChecked();
});

test('a birthday is a year, a month and a day away', async ({ page }) => {
  await page.clock.setFixedTime('2026-03-15T10:00:00+06:00');
  await page.goto('/PickedFields');
  await page.getByRole('button', { name: /^Due date/ }).click();
  await press(page, 'March 2026');
  await press(page, '1988');
  await press(page, 'Previous month');
  await pressDay(page, 29);
  await expect(page.getByRole('button', { name: 'Due date: February 29, 1988' })).toBeVisible();
});

test('a rating is given in stars', async ({ page }) => {
  await page.goto('/Rating');
  await page.getByRole('radio', { name: '4 out of 5' }).click();
  await expect(page.getByRole('radiogroup', { name: '4 out of 5' })).toBeVisible();
  await expect(value(page)).toHaveText('4');
});

test('a typed address stays when the saved ones come late', async ({ page, context }) => {
  await breakCall(page, 'GET_ADDRESS_LIST', 'refused', 1);
  await page.addInitScript(() => {
    const user = JSON.parse(localStorage.getItem('userInfo')!);
    localStorage.setItem('userInfo', JSON.stringify({ ...user, Address: null }));
  });
  await page.goto('/Address');
  await page.getByRole('textbox', { name: 'Address' }).fill('House 9, Road 3');
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(page.getByRole('button', { name: /House 9, Road 3/ })).toBeVisible();
  await expect(value(page)).toHaveText(JSON.stringify({ FullAddress: 'House 9, Road 3' }));
});

test('what the back end describes in HTML is drawn as text, and leads nowhere but to pages, phones and mail', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const opened: string[] = [];
    Object.assign(globalThis, { opened, open: (address: string) => opened.push(address) });
  });
  await page.goto('/Service');
  await expect(page.getByText('Full wash')).toBeVisible();
  for (const link of ['win', 'read on']) await page.getByText(link, { exact: true }).click();
  expect(await page.evaluate(() => (globalThis as unknown as { opened: string[] }).opened)).toEqual([
    'https://example.com/',
  ]);
  await expect(page).not.toHaveTitle('Taken over');
  await expect(page.locator('iframe')).toHaveCount(0);

  await page.getByRole('button', { name: '৳ 331/month EMI' }).click();
  await expect(page.getByText('3 Months: ৳3,433')).toBeVisible();
});
