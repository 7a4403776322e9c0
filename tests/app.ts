import { expect, test as base, type Page } from '@playwright/test';
import type { Destination } from '#/navigation';
import { profileOf } from '../backend/belongs';
import { startBackend } from '../backend/server';

export type Backend = Awaited<ReturnType<typeof startBackend>>;

interface Options {
  /** The language that the app starts in; null leaves the choice to the app. */
  language: 'bn' | 'en' | null;
  /** The sample account that is signed in when the app starts. */
  user: string | null;
}

/** Every test has a back end of its own, with the sample data, that also serves the app. */
export const test = base.extend<{ backend: Backend } & Options>({
  language: ['en', { option: true }],
  user: [null, { option: true }],
  backend: async ({}, provide) => {
    const backend = await startBackend();
    await provide(backend);
    backend.close();
  },
  baseURL: ({ backend }, provide) => provide(backend.url),
  page: async ({ page, browser, backend, language, user }, provide) => {
    await prepare(page, backend, { language, user });
    await provide(page);
    // Phones that stay on would slow down all journeys after this one.
    for (const phone of browser.contexts()) if (phone !== page.context()) await phone.close();
  },
});

/** What the phone holds when the app starts on it for the first time. */
async function prepare(page: Page, backend: Backend, { language, user }: Options) {
  const stored: Record<string, string> = language ? { lang: JSON.stringify({ current: language }) } : {};
  if (user) {
    backend.world.users[user]!.CurrentLanguage = language === 'en' ? 'english' : 'bengali';
    Object.assign(stored, sessionOf(user, backend));
  }
  await page.addInitScript((entries) => {
    // The navigator reports itself here, as it would to developer tools.
    Object.assign(globalThis, {
      REACT_NAVIGATION_DEVTOOLS: { set: (stack: object) => Object.assign(globalThis, { stack }) },
    });
    // A browser without windows tells only the window that the network is gone or back.
    const { connection } = navigator as unknown as { connection?: EventTarget };
    const tell = () => connection?.dispatchEvent(new Event('change'));
    ['online', 'offline'].forEach((event) => addEventListener(event, tell));
    if (sessionStorage.getItem('prepared')) return;
    sessionStorage.setItem('prepared', 'yes');
    Object.entries(entries).forEach(([key, value]) => localStorage.setItem(key, value));
  }, stored);
}

/** A phone of another sample account, beside the one of the test. */
export async function anotherPhone(page: Page, user: string, backend: Backend) {
  const other = await (await page.context().browser()!.newContext({ baseURL: backend.url })).newPage();
  await prepare(other, backend, { language: 'en', user });
  return other;
}

/** What the device holds after the user has signed in. */
function sessionOf(phone: string, { world }: Backend) {
  const userAuthToken = `token of ${phone}`;
  const cloudUser = `cloud token of ${phone}`;
  world.sessions[userAuthToken] = phone;
  world.cloudTokens[cloudUser] = phone;
  return {
    userInfo: JSON.stringify(profileOf({ user: world.users[phone]!, world })),
    userAuthToken,
    cloudUser,
    hideIntro: 'true',
  };
}

/** In place of the app, the pages show the shared controls that their addresses name. */
export async function showKit(page: Page) {
  const script = (name: RegExp, answer: object) => page.route(name, (route) => route.fulfill(answer));
  await script(/\/index-\w+\.js$/, { path: 'dist/kit/index.js' });
  // The kit brings all its modules along; the app's have the same numbers.
  await script(/\/__[\w-]+\.js$/, { body: '' });
}

/** Goes on with the phone of another sample account. */
export async function changeUser(page: Page, phone: string, backend: Backend) {
  await page.evaluate(
    (stored) => {
      const lang = localStorage.getItem('lang')!;
      localStorage.clear();
      Object.entries({ ...stored, lang }).forEach(([key, value]) => localStorage.setItem(key, value));
    },
    sessionOf(phone, backend),
  );
  await page.goto('/');
}

interface Stack {
  getRootState(): { routeNames: string[] };
  reset(state: object): void;
  goBack(): void;
  getCurrentRoute(): { name: string; params?: Record<string, unknown> };
}
const stackOf = (page: Page) => page.waitForFunction(() => (globalThis as unknown as { stack: Stack }).stack);

/** Puts screens on the stack as the app itself would, when the way to them is not what the test is about. */
export async function openScreens(page: Page, ...routes: Destination[]) {
  const state = { index: routes.length - 1, routes };
  await (await stackOf(page)).evaluate((stack, state) => stack.reset(state), state);
}

/** Starts the app with this screen over its home. */
export async function startOn(page: Page, screen: Destination) {
  await page.goto('/');
  await openScreens(page, { name: 'Home_Screen' }, screen);
}

/** The screen in sight, and what it was opened with. */
export const shownScreen = async (page: Page) => (await stackOf(page)).evaluate((stack) => stack.getCurrentRoute());

/** The phone's back key. */
export const pressBack = async (page: Page) => (await stackOf(page)).evaluate((stack) => stack.goBack());

/** Looks into another app for a moment. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }
  });

/** What the order form was opened with. */
export async function orderParams(page: Page) {
  await expect(page).toHaveURL(/Order_A_Service/);
  return (await shownScreen(page)).params!;
}

/** Presses the button of exactly that name. */
export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
/** Picks a day of the calendar that is open. */
export const pressDay = (page: Page, day: number) =>
  page
    .getByRole('button', { name: new RegExp(`^${day}, `) })
    .last()
    .click();
export const next = (page: Page) => press(page, 'Next');

/** Waits for the price that a wizard shows. */
export const priced = (page: Page, amount: string) =>
  expect(page.getByText(`৳ ${amount}`, { exact: true }).first()).toBeVisible();

/** Waits for the price that the order form says. */
export const costs = (page: Page, amount: string) =>
  expect(page.getByText(`৳${amount}`, { exact: true }).last()).toBeVisible();

export const codeField = (page: Page) => page.getByLabel('Code', { exact: true });

/** The latest code for that number, as soon as there is one. */
export async function sentCode(page: Page, phone: string) {
  let code = '';
  const read = async () => (code = (await (await page.request.get(`/control/code?phone=${phone}`)).json()).code);
  await expect.poll(read).toBeTruthy();
  return code;
}

/** Brings a guest from the field for his phone to the one for the code. */
export async function askForCode(page: Page, phone: string) {
  await page.getByRole('textbox', { name: 'Enter your Phone' }).fill(phone);
  await press(page, 'Send Code');
  await expect(codeField(page)).toBeEditable();
}

/** From the same field on, the whole way. */
export async function signIn(page: Page, phone: string) {
  await askForCode(page, phone);
  await codeField(page).fill(await sentCode(page, phone));
  await press(page, 'Verify Code');
}

/** Opens a field with choices, and makes one. */
export async function choose(page: Page, field: string | RegExp, choice: string) {
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('radio', { name: choice, exact: true }).click();
}

export async function dragMap(page: Page, right: number, down: number) {
  await page.mouse.move(200, 500);
  await page.mouse.down();
  await page.mouse.move(200 + right, 500 + down, { steps: 5 });
  // Without a rest at its end the map would glide on.
  await page.waitForTimeout(100);
  await page.mouse.up();
}

/** Makes a call go wrong, as the network or the back end would. */
export const breakCall = (page: Page, endpoint: string, kind?: string, times?: number) =>
  page.request.post('/control/fault', { data: { endpoint, kind, times } });

/** Once the app has sent something, it can't read what came of it. `page.unrouteAll` ends that. */
export const hideAfter = (page: Page, sent: string, reading: string) =>
  page.route(sent, async (route) => {
    await page.route(reading, (later) => later.abort());
    await route.fallback();
  });

/** The next call at this address is given up by the app, and arrives only when the returned function is called. */
export async function holdUp(page: Page, address: string) {
  let arrive = async () => {};
  await page.route(
    address,
    async (route) => {
      arrive = async () => void (await page.request.fetch(route.request()));
      await route.abort();
    },
    { times: 1 },
  );
  return () => arrive();
}

/** So often something is read before the app gives up on it. */
export const TRIES = 4;

/** So often a change is sent that may be made twice. */
export const SENDS = 2;

/** What the app has sent to one call so far. */
export async function sentTo(page: Page, name: string) {
  const calls: { name: string; sent: Record<string, unknown> }[] = await (
    await page.request.get('/control/calls')
  ).json();
  return calls.filter((call) => call.name === name).map(({ sent }) => sent);
}

/** A large picture. */
export const PHOTO = 'assets/images/splash_screen/MiddleSection.jpg';

/** Chooses a picture for the control of that name, a small one unless another is given. */
export async function choosePicture(
  page: Page,
  control: string,
  file = 'backend/store/images/icons/jeep.png',
  from: 'Choose from gallery' | 'Open camera' = 'Choose from gallery',
) {
  await page.getByRole('button', { name: control }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: from }).click();
  await (await chooser).setFiles(file);
}

/** The width and height in pixels of the picture that is read at an address. */
export const pictureSize = (page: Page, address: string) =>
  page.evaluate(async (address) => {
    const { width, height } = await createImageBitmap(await (await fetch(address)).blob());
    return [width, height];
  }, address);

export { expect };
