import { afterAll, expect, test } from 'vitest';
import { resourceIds } from '#/records/resources';
import type { ProviderAnswer, ResourceFoundPayload, ResourceRequestPayload, ResourceSearch } from '#/records/sharing';
import { offeredWeek } from '#/records/week';
import { startCalled } from '../../caller';

const backend = await startCalled();
afterAll(() => backend.close());

const [owner, driver, customer] = ['01711000001', '01711000002', '01711000008'] as const;
const { DRIVER } = resourceIds;
const monday = 1;
const fullMonday = offeredWeek.pressSlot([], monday, 1);

const offer = {
  ResourceId: null,
  ResourceType: DRIVER,
  ResourceProfileId: null,
  dayTime: fullMonday,
  HourlyRate: 120,
  ResourceCommission: 100,
  ResourceImage: null,
  IsAvailable: true,
  Lattitude: 23.75,
  Longitude: 90.39,
};

const search = (fromTime = '09:30:00'): ResourceSearch => ({
  ResourceType: DRIVER,
  IsRecurring: false,
  Lattitude: 23.76,
  Longitude: 90.39,
  Duration: 4,
  DurationIn: 'hour',
  dayTime: [{ id: monday, isActive: true, slots: [{ fromTime, toTime: null, fromDate: '', toDate: null }] }],
});

/** The last message to somebody: the screen that it opens, and what that learns. */
function news<Payload>(phone: string) {
  const { ScreenName, ScreenParameter = '' } = backend.world.pushes.findLast((push) => push.phone === phone)!.message
    .data!;
  return { screen: ScreenName, ...(JSON.parse(ScreenParameter) as Payload) };
}

async function ask() {
  await backend.call('RESOURCE_SCHEDULE_SEARCH', search(), customer);
  return news<ResourceRequestPayload>(driver);
}
const answer = ({ SearchGroupId, ProfileId }: ResourceRequestPayload, Accepted: boolean) =>
  backend.call(
    'SAVE_RESOURCE_SHARING_STATUS',
    { SearchGroupId, ResourceProfileId: ProfileId, Accepted } as ProviderAnswer,
    driver,
  );
const cancel = ({ SearchGroupId, ProfileId }: ResourceRequestPayload) =>
  backend.call(
    'SAVE_RESOURCE_SHARING_STATUS',
    {
      ResourceType: DRIVER,
      SearchGroupId,
      ResourceProfileId: ProfileId,
      CanceledByCustomer: true,
      CanceledByCustomerOn: '',
      CustomerCancelationReason: '',
    },
    customer,
  );
const log = (Id: number, Paid = false, by: typeof driver | typeof customer = driver) =>
  backend.call(
    'RESOURCE_SHARING_SAVE_LOG',
    { Id, ResourceType: DRIVER, CustomerPhoneWithoutContryCode: customer.slice(1), Paid },
    by,
  );

test('a driver has one schedule, which he and his owner know', async () => {
  const { call } = backend;
  const stranger = await call('DRIVER_SHARE_ENTRY', { ...offer, ResourceId: 21 }, customer);
  expect(stranger.Success).toBe(false);
  expect(await call('DRIVER_SHARE_ENTRY', offer, driver)).toMatchObject({ Success: true });
  expect(await call('DRIVER_SHARE_ENTRY', offer, driver)).toMatchObject({
    Note: 'This schedule already exist for this resource.',
  });
  const { ResourceSchedule } = await call(
    'DRIVER_SHARE_SHEDULES',
    { ResourceId: 21, ResourceType: DRIVER, phone: owner },
    owner,
  );
  expect(ResourceSchedule).toMatchObject({ dayTime: fullMonday, ResourceCommission: 100 });
});

test('a match goes from the search to the paid trip, and repeated answers change nothing', async () => {
  const request = await ask();
  expect(request).toMatchObject({ screen: 'OrderForResource', CustomerPhone: `+88${customer}`, DistanceKM: 1.1 });
  await answer(request, true);
  const told = backend.world.pushes.length;
  expect(await answer(request, true)).toMatchObject({ Success: true });
  expect(backend.world.pushes).toHaveLength(told);
  expect(news<ResourceFoundPayload>(customer)).toMatchObject({ screen: 'DriverFound', ResourcePhone: `+88${driver}` });

  const { LogId, SharingStartDateTime } = await log(0);
  expect(news(customer)).toEqual({ screen: 'TripStartedCustomer', TripStartTime: SharingStartDateTime });
  expect(await log(0)).toMatchObject({ LogId, SharingStartDateTime });
  expect(await cancel(request)).toMatchObject({ Success: false });

  await log(LogId!);
  await log(LogId!, true);
  expect(await log(0)).toMatchObject({ Success: false });
  const { List } = await backend.call(
    'RESOURCE_SEARCH_HISTORY',
    { ResourceType: DRIVER, pageSize: 10, pageNumber: 1 },
    customer,
  );
  expect(List).toMatchObject([{ Accepted: true, Hired: true, Bill: 500 }]);
});

test('a trip that the customer has ended alone is still paid to the driver', async () => {
  await answer(await ask(), true);
  const { LogId } = await log(0, false, customer);
  await log(LogId!, false, customer);
  expect(await log(0)).toMatchObject({ LogId });
  await log(LogId!, true);
  expect(backend.world.trips.at(-1)).toMatchObject({ isPaid: true });
});

test('either side ends it, and the other hears of it', async () => {
  const withdrawn = await ask();
  await cancel(withdrawn);
  expect(news(driver)).toMatchObject({ screen: 'CustomerRejected', IsCustomerCanceled: true });
  expect(await answer(withdrawn, true)).toMatchObject({ Success: false, Note: 'This request is over' });

  const accepted = await ask();
  await answer(accepted, true);
  await answer(accepted, false);
  expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound' });
  expect(await log(0)).toMatchObject({ Success: false });

  await backend.call('RESOURCE_SCHEDULE_SEARCH', search('20:00:00'), customer);
  expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound' });
});
