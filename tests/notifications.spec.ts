import type { FullProfileUpdatePayload } from '#/records/accounts';
import { orderSteps } from '#/records/orders';
import { resourceIds } from '#/records/resources';
import { wantedWeek } from '#/records/week';
import { grantRole } from '../backend/areas/accounts/profiles';
import { callsTo } from '../backend/caller';
import { anotherPhone, breakCall, expect, press, shownScreen, startOn, test, TRIES } from './app';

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
