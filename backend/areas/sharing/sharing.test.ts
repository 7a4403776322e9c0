import { afterAll, expect, test } from 'vitest';
import { resourceIds } from '#/records/resources';
import type { ProviderAnswer, ResourceFoundPayload, ResourceRequestPayload, ResourceSearch } from '#/records/sharing';
import { offeredWeek, wantedWeek } from '#/records/week';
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

/** Some Monday from now on; each further one is free, whatever was promised before. */
const aMonday = (index: number) => {
  const day = new Date(Date.now() + 7 * 86_400_000 * (index + 1));
  day.setUTCDate(day.getUTCDate() + monday - day.getUTCDay());
  return day.toISOString();
};
let mondays = 0;
const search = (fromTime = '09:30:00', fromDate = aMonday(mondays++)): ResourceSearch => ({
  ResourceType: DRIVER,
  IsRecurring: false,
  Lattitude: 23.76,
  Longitude: 90.39,
  Duration: 4,
  DurationIn: 'hour',
  dayTime: [{ id: monday, isActive: true, slots: [{ fromTime, toTime: null, fromDate, toDate: null }] }],
});
const weekly = (): ResourceSearch => ({ ...search(), IsRecurring: true, dayTime: wantedWeek.pressSlot([], monday, 2) });

/** The last message to somebody: the screen that it opens, and what that learns. */
function news<Payload>(phone: string) {
  const { ScreenName, ScreenParameter = '' } = backend.world.pushes.findLast((push) => push.phone === phone)!.message
    .data!;
  return { screen: ScreenName, ...(JSON.parse(ScreenParameter) as Payload) };
}

async function ask(wanted = search(), provider: string = driver) {
  await backend.call('RESOURCE_SCHEDULE_SEARCH', wanted, customer);
  return news<ResourceRequestPayload>(provider);
}
const answer = ({ SearchGroupId, ProfileId }: ResourceRequestPayload, Accepted: boolean, RejectionDescription = '') =>
  backend.call(
    'SAVE_RESOURCE_SHARING_STATUS',
    { SearchGroupId, ResourceProfileId: ProfileId, Accepted, RejectionDescription } as ProviderAnswer,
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
  const { SearchGroupId, ProfileId } = request;
  const named = { SearchGroupId, ProfileId };
  expect(news(customer)).toEqual({ screen: 'TripStartedCustomer', TripStartTime: SharingStartDateTime, ...named });
  expect(await log(0)).toMatchObject({ LogId, SharingStartDateTime });
  expect(await cancel(request)).toMatchObject({ Success: false, Status: 'started' });
  expect(await answer(request, false)).toMatchObject({ Success: false, Status: 'started' });

  await log(LogId!);
  expect(news(customer)).toEqual({
    screen: 'rsHistory',
    resourceType: DRIVER,
    TripStartTime: SharingStartDateTime,
    ...named,
  });
  expect(await log(LogId!)).toMatchObject({ Success: false, Status: 'ended' });
  await log(LogId!, true);
  expect(await log(LogId!, true)).toMatchObject({
    Success: false,
    Status: 'over',
    Note: 'This trip is paid already',
  });
  const { List } = await backend.call(
    'RESOURCE_SEARCH_HISTORY',
    { ResourceType: null, pageSize: 10, pageNumber: 1 },
    customer,
  );
  expect(List).toMatchObject([{ Accepted: true, Hired: true, Bill: 500, FromTime: '09:30:00', ToTime: '13:30:00' }]);
});

test('of a weekly hire each day has its log, until either side ends it', async () => {
  const request = await ask(weekly());
  await answer(request, true);
  const days = new Set<number>();
  for (let day = 0; day < 2; day++) {
    const { LogId } = await log(0);
    days.add(LogId!);
    await log(LogId!);
    if (!day) await log(LogId!, true);
  }
  expect(days.size).toBe(2);
  await cancel(request);
  expect(news(driver)).toMatchObject({ screen: 'CustomerRejected', IsCustomerCanceled: true });
  // His last day is paid all the same.
  await log([...days][1]!, true);
  expect(await log(0)).toMatchObject({ Success: false, Status: 'over', Note: 'This request is over' });
});

test('whoever is hired again before he is paid starts another trip, and each of his phones learns which one runs', async () => {
  const started = async () => {
    const request = await ask();
    await answer(request, true);
    return { request, id: (await log(0)).LogId! };
  };
  const unpaid = await started();
  await log(unpaid.id);
  const { request, id } = await started();
  expect(id).not.toBe(unpaid.id);
  expect(await answer(request, true)).toMatchObject({ Success: false, Status: 'started', LogId: id });
  await log(id);
  for (const one of [unpaid.id, id]) expect(await log(one, true)).toMatchObject({ Success: true });
});

test('a customer starts no trip that another has accepted, but his own', async () => {
  const request = await ask();
  await answer(request, true);
  const { LogId } = await log(0, false, customer);
  expect(backend.world.trips.at(-1)).toMatchObject({ Id: LogId, startedBy: customer, match: undefined });
  expect((await log(0)).LogId).not.toBe(LogId);
  await log(backend.world.trips.at(-1)!.Id);
  await log(backend.world.trips.at(-1)!.Id, true);
});

test('nothing is promised twice for the same hours', async () => {
  const day = aMonday(30);
  const first = await ask(search('09:00:00', day));
  await answer(first, true);
  const [second, third] = [await ask(search('12:00:00', day)), await ask(search('13:30:00', day))];
  expect(await answer(second, true)).toMatchObject({ Success: false });
  expect(await answer(third, true)).toMatchObject({ Success: true });
  await Promise.all([first, second, third].map(cancel));
});

test('what is offered ends with its vehicle', async () => {
  const { call, world } = backend;
  const place = { ...offer, ResourceId: 101, ResourceType: resourceIds.PARKING };
  await call('DRIVER_SHARE_ENTRY', place, owner);
  const needed = { ...search(), ResourceType: resourceIds.PARKING };
  expect((await ask(needed, owner)).screen).toBe('OrderForResource');
  world.vehicles = world.vehicles.filter(({ Id }) => Id !== 101);
  await call('RESOURCE_SCHEDULE_SEARCH', { ...needed, dayTime: search().dayTime }, customer);
  expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound' });
});

test('either side ends it, and the other hears of it', async () => {
  const withdrawn = await ask();
  await cancel(withdrawn);
  expect(news(driver)).toMatchObject({ screen: 'CustomerRejected', IsCustomerCanceled: true });
  expect(await answer(withdrawn, true)).toMatchObject({ Success: false, Note: 'This request is over', Status: 'over' });

  const accepted = await ask();
  await answer(accepted, true);
  // His other phone has only passed the request on.
  expect(await answer(accepted, false)).toMatchObject({ Success: false, Status: 'accepted' });
  await answer(accepted, false, 'Ill');
  expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound', SearchGroupId: accepted.SearchGroupId });
  expect(await log(0)).toMatchObject({ Success: false });

  await backend.call('RESOURCE_SCHEDULE_SEARCH', search('20:00:00'), customer);
  expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound' });
});

test('whoever looks in vain is told when somebody offers it after all, unless he needs nobody any more', async () => {
  const { call, world } = backend;
  world.shares = [];
  const inVain = async () => {
    await call('RESOURCE_SCHEDULE_SEARCH', search(), customer);
    expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound' });
    return world.matches.at(-1)!;
  };
  const [missed, dropped] = [await inVain(), await inVain()];
  await cancel({ SearchGroupId: dropped.SearchGroupId, ProfileId: 0 } as ResourceRequestPayload);
  await call('DRIVER_SHARE_ENTRY', offer, driver);
  expect([missed.state, dropped.state]).toEqual(['asked', 'over']);
  const request = news<ResourceRequestPayload>(driver);
  expect(request).toMatchObject({ screen: 'OrderForResource', SearchGroupId: missed.SearchGroupId });
  await answer(request, true);
  expect(news(customer)).toMatchObject({ screen: 'DriverFound' });
});
