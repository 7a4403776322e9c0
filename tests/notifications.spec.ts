import type { Page } from '@playwright/test';
import type { FullProfileUpdatePayload } from '#/records/accounts';
import { splitPrice } from '#/records/jobCardMoney';
import { cardStates } from '#/records/jobCardRights';
import { orderSteps } from '#/records/orders';
import { resourceIds } from '#/records/resources';
import { wantedWeek } from '#/records/week';
import { grantRole } from '../backend/areas/accounts/profiles';
import { callsTo, writeCard } from '../backend/caller';
import {
  anotherPhone,
  breakCall,
  expect,
  openScreens,
  press,
  pressBack,
  shownScreen,
  startOn,
  test,
  TRIES,
  type Backend,
} from './app';

const customer = '01711000001';

test.describe('The notifications', () => {
  test.use({ user: customer });

  test('come page by page without gaps, and each opens what it is about', async ({ page, backend: { world } }) => {
    const [sample] = world.notifications[customer]!;
    world.notifications[customer] = Array.from({ length: 45 }, (_, at) => ({
      ...sample!,
      Id: 900 - at,
      Title: `News ${at + 1}`,
      TypeId: 4,
      RequestId: 5001 + at,
    }));
    await page.goto('/');
    await page.getByRole('tab', { name: 'Notifications, 45 new' }).click();
    await expect(page.getByRole('button', { name: /^News 1 .*new$/ })).toBeVisible();
    await breakCall(page, 'GET_NOTIFICATIONS', 'offline', TRIES);
    const last = page.getByRole('button', { name: /^News 20 / });
    await last.scrollIntoViewIfNeeded();
    await press(page, 'Try again');
    for (const at of [21, 40, 45]) await page.getByRole('button', { name: `News ${at} ` }).scrollIntoViewIfNeeded();
    await page.getByRole('button', { name: 'News 45 ' }).click();
    expect(await shownScreen(page)).toMatchObject({ name: 'OrderStatus', params: { reqId: 5045 } });
    await expect.poll(() => world.notifications[customer]!.every(({ ReadByUser }) => ReadByUser)).toBe(true);
  });
});

test('a message leads to the same page from the phone’s notifications and from the app’s', async ({
  page,
  backend,
}) => {
  const { world } = backend;
  const call = callsTo(backend);
  const [driver, technician, owner, newcomer] = ['01711000002', '01711000003', '01711000004', '01552408817'] as const;
  world.notifications = {};

  const wanted = { IsRecurring: true, Lattitude: 23.76, Longitude: 90.39, dayTime: wantedWeek.pressSlot([], 1, 2) };
  await call('RESOURCE_SCHEDULE_SEARCH', { ...wanted, ResourceType: resourceIds.DRIVER }, customer);
  const trip = world.recordedTrips.find(({ seconds }) => seconds === null)!;
  await call('STEADIX_EVIDENCE_REQ', { TripId: trip.id, DriverPhoneWithCountryCode: '' }, customer);
  const started = { requestid: 5013, statusid: orderSteps.started, imageUrl: null, voiceUrl: null, statusNote: '' };
  await call('UPDATE_SERVICE_STATUS', started, technician);
  await call('SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING', { driverId: world.drivers[0]!.Id }, customer);
  const request = { role: 'sp', garageCode: 'T-2087', name: 'Masud', email: '' } as FullProfileUpdatePayload;
  await call('UPDATE_USER_PROFILE_V3', request, newcomer);
  grantRole(world, world.users[newcomer]!, { Role: 'sp' });

  const { pushes } = world;
  world.pushes = [];
  const opened: Record<string, string[]> = {};
  for (const user of [customer, driver, owner]) {
    const phone = await anotherPhone(page, user, backend);
    const ledTo = async () => {
      await expect.poll(async () => (await shownScreen(phone)).name).not.toMatch(/^(notifications|Home_Screen)$/);
      return (await shownScreen(phone)).name;
    };
    opened[user] = [];
    for (const { message } of pushes.filter((push) => push.phone === user)) {
      await startOn(phone, { name: 'notifications' });
      await phone.getByRole('button', { name: message.title }).click();
      const fromList = await ledTo();
      await phone.goto('/');
      await page.request.post('/control/push', { data: { phone: user, ...message, opened: true } });
      expect(await ledTo()).toBe(fromList);
      opened[user].push(fromList);
    }
  }
  expect(opened).toEqual({
    [customer]: ['ResourceNotFound', 'tripEvidence', 'OrderStatus'],
    [driver]: ['LocationShare'],
    [owner]: ['TechnicianList'],
  });
});

test.describe('What a message tells of', () => {
  const owner = '01711000004';
  test.use({ user: owner });

  test('stands on the page that it leads to, though that was open before', async ({ page, backend }) => {
    const { world } = backend;
    await startOn(page, { name: 'VehicleEntryExit' });
    const [last] = world.passages;
    await expect(page.getByRole('button', { name: last!.license_plate_number })).toBeVisible();
    const license_plate_number = 'Dhaka Metro GA-99-0001';
    world.passages.unshift({ ...last!, id: ++world.lastId, license_plate_number });
    const follow = (title: string) => page.getByRole('alert').getByRole('button', { name: title }).click();
    await page.request.post('/control/push', { data: { phone: owner, title: 'A vehicle', data: { typeid: '1' } } });
    await follow('A vehicle');
    await expect(page.getByRole('button', { name: license_plate_number })).toBeVisible();

    await openScreens(page, { name: 'Home_Screen' }, { name: 'TechnicianList' });
    await expect(page.getByRole('button', { name: world.users[owner]!.Name! })).toBeVisible();
    const newcomer = '01552408817';
    const request = { role: 'sp', garageCode: 'T-2087', name: 'Masud', email: '' } as FullProfileUpdatePayload;
    await callsTo(backend)('UPDATE_USER_PROFILE_V3', request, newcomer);
    await page.request.post('/control/user', { data: { phone: newcomer, Role: 'sp' } });
    await follow('Masud wants to work with you');
    await expect(page.getByRole('button', { name: /^Masud.*Pending/ })).toBeVisible();
  });
});

test.describe('From a half-filled form', () => {
  test.use({ user: customer });
  const follow = (page: Page, title: string) => page.getByRole('alert').getByRole('button', { name: title }).click();

  /** Nobody lets a parking place. */
  async function followMissed(page: Page, backend: Backend) {
    const wanted = { IsRecurring: true, Lattitude: 23.76, Longitude: 90.39, dayTime: wantedWeek.pressSlot([], 1, 2) };
    await callsTo(backend)('RESOURCE_SCHEDULE_SEARCH', { ...wanted, ResourceType: resourceIds.PARKING }, customer);
    await follow(page, 'No parking space is available now');
    await press(page, 'Back to home');
  }

  test('in a box over a page messages lead back to that, too', async ({ page, backend }) => {
    await startOn(page, { name: 'OrderStatus', params: { reqId: 5003 } });
    await press(page, 'Claim warranty');
    const note = page.getByRole('dialog').getByRole('textbox');
    await note.fill('It stalls again');
    await followMissed(page, backend);
    await expect(note).toHaveValue('It stalls again');
  });

  test('messages lead on to all that follows from them, and back to the form', async ({ page, backend }) => {
    const { world } = backend;
    const call = callsTo(backend);
    const [technician, supplier] = ['01711000003', '01711000006'] as const;
    world.notifications = {};
    await startOn(page, { name: 'DriverAdd', params: { driver: null } });
    await page.getByRole('textbox').first().fill('Kamal');
    const isBack = async () => {
      await expect(page).toHaveURL(/DriverAdd/);
      await expect(page.getByRole('textbox').first()).toHaveValue('Kamal');
    };

    await followMissed(page, backend);
    await isBack();

    const { parts } = world.partsLists.find(({ buyer }) => buyer === customer)!;
    const offered = {
      Warranty: 6,
      Condition: 1,
      Country: 1,
      Grade: 1,
      TorvanaCommission: 8,
      EstimatedSupplyDate: null,
    };
    await call('CREATE_PARTS_BIDDING', { ...offered, RequisitionId: parts[0]!.part.Id, BiddingPrice: 900 }, supplier);
    await follow(page, 'You have a new bid');
    await press(page, 'Accept');
    await expect(page).toHaveURL(/productSourcingDetails/);
    await pressBack(page);
    await expect(page).toHaveURL(/ProductSourcing/);
    await pressBack(page);
    await isBack();

    await writeCard(call, world, 5014, [{ serviceId: 311, serviceName: 'Oil', ...splitPrice(900, 10) }]);
    const Id = world.jobCards.at(-1)!.Id;
    await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: cardStates.inReview, note: '' }, technician);
    const data = { ScreenName: 'Update_VehicleInfo', ScreenParameter: '{}' };
    await page.request.post('/control/push', { data: { phone: customer, title: 'Renew your papers', data } });
    await follow(page, 'Renew your papers');
    await press(page, 'Check now');
    await expect(page).toHaveURL(/jobCard/);
    await pressBack(page);
    await isBack();
  });
});
