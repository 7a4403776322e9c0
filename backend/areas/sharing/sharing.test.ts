/*
 * Plays whole hires of drivers and parking places through the backend's calls, and judges them by
 * the answers and by the messages pushed to the phones. The tests share one backend and its world,
 * so they depend on their order: the first enters the driver's schedule that later ones search,
 * and a test that replaces `world.shares` decides what the next one finds. Small helpers send a
 * search, an answer, a cancellation or a trip log, and `news` reads what the other side was told.
 */
import { afterAll, expect, test } from 'vitest';
import { resourceIds } from '#/records/resources';
import type { ProviderAnswer, ResourceFoundPayload, ResourceRequestPayload, ResourceSearch } from '#/records/sharing';
import { offeredWeek, wantedWeek } from '#/records/week';
import { startCalled } from '../../caller';
import { newDriver } from '../../sample/drivers';

const backend = await startCalled();
afterAll(() => backend.close());

const [owner, driver, colleague, customer] = ['01711000001', '01711000002', '01711000003', '01711000008'] as const;
const { DRIVER } = resourceIds;
const monday = 1;
/**
 * The tests need these hours to hold starts from 09:00 to 16:30 but not 20:00, which one of them
 * asks for in vain.
 */
const fullMonday = offeredWeek.pressSlot([], monday, 1);

/**
 * Without a ResourceId the driver offers himself. He is 0.01 degrees of latitude from the place
 * searched, hence the 1.1 km expected below.
 */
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
  // Goes index + 1 weeks ahead and then to the Monday of that UTC week, counted from Sunday. From
  // a Saturday, index 0 gives the next Saturday less 5 days, so the date is at least two days in
  // the future. Each further index adds exactly a week.
  const day = new Date(Date.now() + 7 * 86_400_000 * (index + 1));
  day.setUTCDate(day.getUTCDate() + monday - day.getUTCDay());
  return day.toISOString();
};
/**
 * Moves on with each search that names no date, so that a match left accepted by one test doesn't
 * block the driver for the next.
 */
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
/**
 * The inner search uses up a Monday, too, though its dayTime is replaced by the weekly one.
 */
const weekly = (): ResourceSearch => ({ ...search(), IsRecurring: true, dayTime: wantedWeek.pressSlot([], monday, 2) });

/** The last message to somebody: the screen that it opens, and what that learns. */
function news<Payload>(phone: string) {
  // The search runs from the end, so this has to be read before anything else is pushed to the
  // same phone. A phone that was never told anything makes the test fail here.
  const { ScreenName, ScreenParameter = '' } = backend.world.pushes.findLast((push) => push.phone === phone)!.message
    .data!;
  return { screen: ScreenName, ...(JSON.parse(ScreenParameter) as Payload) };
}

/**
 * The provider has to be the one who is really asked: for anybody else this returns an older
 * message, or fails if he has none.
 */
async function ask(wanted = search(), provider: string = driver) {
  await backend.call('RESOURCE_SCHEDULE_SEARCH', wanted, customer);
  return news<ResourceRequestPayload>(provider);
}
const answer = (
  { SearchGroupId, ProfileId }: ResourceRequestPayload,
  Accepted: boolean,
  RejectionDescription = '',
  by: string = driver,
) =>
  backend.call(
    'SAVE_RESOURCE_SHARING_STATUS',
    { SearchGroupId, ResourceProfileId: ProfileId, Accepted, RejectionDescription } as ProviderAnswer,
    by,
  );
/**
 * A cancellation goes through the same call as a provider's answer. What differs is the caller and
 * the CanceledByCustomer mark.
 */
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
/**
 * One call for three steps: with Id 0 it starts a trip, with the number of a running one it ends
 * it, and with Paid it settles it. The request is only needed where several matches of the same
 * two people could be meant.
 */
const log = (Id: number, Paid = false, by: string = driver, request?: ResourceRequestPayload) =>
  backend.call(
    'RESOURCE_SHARING_SAVE_LOG',
    {
      Id,
      ResourceType: DRIVER,
      CustomerPhoneWithoutContryCode: customer.slice(1),
      Paid,
      ...(request && { SearchGroupId: request.SearchGroupId, ResourceProfileId: request.ProfileId }),
    },
    by,
  );
const standing = ({ SearchGroupId, ProfileId }: ResourceRequestPayload, by: string) =>
  backend.call('RESOURCE_SHARING_GET_SINGLE_LOG', { LogId: 0, SearchGroupId, ResourceProfileId: ProfileId }, by);

test('a driver has one schedule, which he and his owner know', async () => {
  const { call } = backend;
  const stranger = await call('DRIVER_SHARE_ENTRY', { ...offer, ResourceId: 21 }, customer);
  expect(stranger.Success).toBe(false);
  expect(await call('DRIVER_SHARE_ENTRY', offer, driver)).toMatchObject({ Success: true });
  expect(await call('DRIVER_SHARE_ENTRY', offer, driver)).toMatchObject({
    Note: 'This schedule already exist for this resource.',
  });
  // The driver entered the schedule without a ResourceId, yet the owner finds it under his
  // driver's number 21: both ways lead to the same share.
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
  // An answer may arrive twice. The second has to succeed as well, but the customer must not be
  // told again.
  const told = backend.world.pushes.length;
  expect(await answer(request, true)).toMatchObject({ Success: true });
  expect(backend.world.pushes).toHaveLength(told);
  expect(news<ResourceFoundPayload>(customer)).toMatchObject({ screen: 'DriverFound', ResourcePhone: `+88${driver}` });

  const { LogId, SharingStartDateTime } = await log(0);
  const { SearchGroupId, ProfileId } = request;
  const named = { SearchGroupId, ProfileId };
  expect(news(customer)).toEqual({ screen: 'TripStartedCustomer', TripStartTime: SharingStartDateTime, ...named });
  // Starting again gives back the running trip with its first start time, instead of opening a
  // second one.
  expect(await log(0)).toMatchObject({ LogId, SharingStartDateTime });
  // Once the trip runs, neither side can step back from the match; both are told that it has
  // started.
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
  // The search named no end: 09:30 and a Duration of 4 hours give 13:30. The list has to hold
  // exactly this one entry, so no earlier test may leave the customer another.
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
    // The first day is paid at once, the second is left open, to be settled after the hire was
    // cancelled.
    if (!day) await log(LogId!, true);
  }
  // Had the second `log(0)` returned the first day's trip, the set would hold one number only.
  expect(days.size).toBe(2);
  await cancel(request);
  expect(news(driver)).toMatchObject({ screen: 'CustomerRejected', IsCustomerCanceled: true });
  // His last day is paid all the same.
  await log([...days][1]!, true);
  // Cancelling stops new days only; the payment just before still went through.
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
  // The match has started, so a late yes from another phone is refused, but the refusal carries
  // the LogId of the trip that runs now and not that of the unpaid one.
  expect(await answer(request, true)).toMatchObject({ Success: false, Status: 'started', LogId: id });
  await log(id);
  for (const one of [unpaid.id, id]) expect(await log(one, true)).toMatchObject({ Success: true });
});

test('a customer starts no trip that another has accepted, but his own', async () => {
  const request = await ask();
  await answer(request, true);
  const { LogId } = await log(0, false, customer);
  // The driver's match is accepted, but a log from the customer's own phone is not tied to it: it
  // opens a trip without a match, and the driver's start still gets a number of its own.
  expect(backend.world.trips.at(-1)).toMatchObject({ Id: LogId, startedBy: customer, match: undefined });
  expect((await log(0)).LogId).not.toBe(LogId);
  await log(backend.world.trips.at(-1)!.Id);
  await log(backend.world.trips.at(-1)!.Id, true);
});

test('whoever is promised is asked for no other at that time, and again as soon as he is free', async () => {
  const { call, world } = backend;
  // Index 30 is beyond what the counter reaches in this file, so no other search falls on this
  // day.
  const day = aMonday(30);
  // Two ask him at once, and he takes the first.
  await call('RESOURCE_SCHEDULE_SEARCH', search('10:00:00', day), owner);
  // Being asked doesn't bind him, so both requests reach him. Accepting 09:00 to 13:00 then rules
  // out the owner's 10:00, and with no other driver the owner hears that nobody is available.
  const first = await ask(search('09:00:00', day));
  await answer(first, true);
  expect(news(owner)).toMatchObject({ screen: 'ResourceNotFound', ResourceType: DRIVER });
  expect(await standing({ ...first, SearchGroupId: world.matches.at(-2)!.SearchGroupId }, driver)).toMatchObject({
    Status: 'over',
  });
  // 12:00 is still within the accepted four hours and finds nobody, while 16:30 below begins after
  // them and does.
  await call('RESOURCE_SCHEDULE_SEARCH', search('12:00:00', day), customer);
  expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound' });
  const missed = world.matches.at(-1)!;
  const later = await ask(search('16:30:00', day));
  expect(await answer(later, true)).toMatchObject({ Success: true });

  await cancel(first);
  // Freed again, he is asked for the owner's 10:00 and for the missed 12:00. The owner's match can
  // return to him because `accept` took him off its asked list. The count covers the whole world,
  // so earlier tests must leave no request unanswered.
  expect(world.matches.filter(({ state }) => state === 'asked')).toHaveLength(2);
  const { SearchGroupId } = missed;
  expect(await answer({ ...first, SearchGroupId }, true)).toMatchObject({ Success: true });
  await Promise.all([{ ...first, SearchGroupId }, later].map(cancel));
});

test('a trip is that of the match which it names, and is paid without its number, too', async () => {
  const { trips } = backend.world;
  const [first, second] = [await ask(), await ask()];
  for (const request of [first, second]) await answer(request, true);
  const before = trips.length;
  // Started in reverse order, so that a trip put down to the oldest accepted match would show.
  for (const request of [second, first]) await log(0, false, driver, request);
  expect(trips.slice(before).map(({ match }) => match)).toEqual([second, first].map((one) => one.SearchGroupId));
  for (const by of [driver, customer])
    expect(await standing(second, by)).toMatchObject({ Status: 'started', LogId: trips[before]!.Id });
  for (const { Id } of trips.slice(before)) await log(Id);
  // Id 0 with Paid must settle the trip of the named match. The length checked at the end proves
  // that no new trip was started instead.
  await log(0, true, driver, second);
  expect(trips.slice(before).map(({ isPaid }) => isPaid)).toEqual([true, false]);
  await log(0, true, driver, first);
  expect(trips).toHaveLength(before + 2);
});

test('a hire for days goes on after its first trip, until either side ends it', async () => {
  const request = await ask({ ...search(), Duration: 3, DurationIn: 'day' });
  await answer(request, true);
  const { LogId } = await log(0);
  await log(LogId!);
  await log(LogId!, true);
  // A hire by the hour is over once its trip is paid; this one lasts three days and returns to
  // accepted, so that the next trip can start.
  expect(await standing(request, customer)).toMatchObject({ Status: 'accepted', ResourceSharingLog: { Paid: true } });
  expect((await log(0)).LogId).not.toBe(LogId);
  await log(backend.world.trips.at(-1)!.Id);
  await cancel(request);
  await log(backend.world.trips.at(-1)!.Id, true);
  expect(await standing(request, driver)).toMatchObject({ Status: 'over' });
});

test('for a driver without the app his owner answers; his customer reads who comes, and what was checked of him', async () => {
  const { call, world } = backend;
  const jamal = '01911222333';
  const papers = { License: 'DK1', NID: '1990', LicenseUrl: '/files/dk1.jpg', NidUrl: '/files/1990.jpg' };
  world.drivers.push({ ...newDriver(22, jamal, owner), Name: 'Jamal', ...papers });
  await call('DRIVER_SHARE_ENTRY', { ...offer, ResourceId: 22 }, owner);
  // Takes the driver's own share out, or he could be asked in place of Jamal. It is put back at
  // the end, and Jamal's is dropped with it.
  const [share] = world.shares.splice(0, 1);
  const request = await ask(search(), owner);
  expect(request).toMatchObject({ screen: 'OrderForResource', ResourceType: DRIVER, ResourceName: 'Jamal' });
  expect(await answer(request, true, '', jamal)).toMatchObject({ Success: false });
  await answer(request, true, '', owner);
  const found = news<ResourceFoundPayload>(customer);
  // Jamal is no user, so his name comes from the driver's record. The customer gets Jamal's
  // number, although the owner did the answering.
  expect(found).toMatchObject({ ResourceName: 'Jamal', ResourcePhone: `+88${jamal}`, IsNIDVerified: false });
  expect(found.DrivingLicenseNumber).toBeUndefined();
  expect(await log(0, false, owner, request)).toMatchObject({ Success: true });
  await log(0, true, owner, request);

  // The address differs from the one in the driver's record, but the file name is the same, and
  // only that is compared. The marks have to be there before the next yes, as the papers are
  // looked up when `accept` tells the customer.
  const checked = { NIdNumberVerified: true, NIdImageVerified: true, Photo: 'http://10.0.0.1/files/1990.jpg' };
  world.nidCards['1990'] = { CustomerPhone: null, NIdNumber: '1990', ...checked };
  world.licences.DK1 = { IsLicenseNumberVerified: true, IsLicenseImageVerified: true, LicenseImage: papers.LicenseUrl };
  await answer(await ask(search(), owner), true, '', owner);
  expect(news(customer)).toMatchObject({ IsNIDVerified: true, DrivingLicenseNumber: 'DK1' });
  // Somebody else has only entered the numbers.
  Object.assign(world.drivers.at(-1)!, { LicenseUrl: null, NidUrl: '/files/another.jpg' });
  // The numbers are still those that were checked, but one picture is missing and the other is a
  // different file, so neither paper counts.
  await answer(await ask(search(), owner), true, '', owner);
  expect(news(customer)).toMatchObject({ IsNIDVerified: false });
  expect(news<ResourceFoundPayload>(customer).DrivingLicenseNumber).toBeUndefined();
  world.shares = [share!];
});

test('nobody waits for a driver without the app whom his owner has let go; added again he is offered as before', async () => {
  const { call, world } = backend;
  const before = world.shares;
  const [phone, right] = ['01911222444', '01911222445'];
  world.shares = [];
  world.drivers.push({ ...newDriver(23, phone, owner), Name: 'Babul' });
  await call('DRIVER_SHARE_ENTRY', { ...offer, ResourceId: 23, ResourceCommission: 60 }, owner);
  await call('DELETE_DRIVER', { driverId: 23 }, owner);
  await call('RESOURCE_SCHEDULE_SEARCH', search(), customer);
  // The share alone isn't enough: `nextFor` passes over one whose driver has no record any more.
  expect(news(customer)).toMatchObject({ screen: 'ResourceNotFound' });

  const save = (driverId: number | null, driverPhone: string) =>
    call('SAVE_DRIVER', { driverId, driverUserId: null, driverName: 'Babul', driverPhone }, owner);
  await save(null, phone);
  // Changes the phone under number 23, which only works if the driver added again has his old
  // number. The share is entered once only, so the commission of 60 at the end shows that it
  // outlived his removal.
  await save(23, right);
  const request = await ask(search(), owner);
  expect(request).toMatchObject({ screen: 'OrderForResource', ResourceName: 'Babul' });
  await answer(request, true, '', owner);
  expect(news(customer)).toMatchObject({ screen: 'DriverFound', ResourcePhone: `+88${right}` });
  expect(world.shares).toMatchObject([{ ResourceCommission: 60 }]);
  world.shares = before;
});

test('what is offered ends with its vehicle', async () => {
  const { call, world } = backend;
  const place = { ...offer, ResourceId: 101, ResourceType: resourceIds.PARKING };
  await call('DRIVER_SHARE_ENTRY', place, owner);
  const needed = { ...search(), ResourceType: resourceIds.PARKING };
  expect((await ask(needed, owner)).screen).toBe('OrderForResource');
  world.vehicles = world.vehicles.filter(({ Id }) => Id !== 101);
  // The first request still waits for an answer; another Monday makes this a search of its own,
  // and it fails for want of the vehicle.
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
  // Only a no with a reason takes back a promise; the bare one before it left the match accepted.
  await answer(accepted, false, 'Ill');
  // He is on the match's asked list already, so the search doesn't return to him, and there is
  // nobody else.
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
  // Nobody was asked, so there is no profile to name, and the SearchGroupId has to be enough.
  // Withdrawing clears `isMissed`, which keeps this match out of `askForMissed`.
  await cancel({ SearchGroupId: dropped.SearchGroupId, ProfileId: 0 } as ResourceRequestPayload);
  await call('DRIVER_SHARE_ENTRY', offer, driver);
  expect([missed.state, dropped.state]).toEqual(['asked', 'over']);
  // Older missed searches may be sent to him as well. Matches are gone through from the oldest on,
  // so the newest one makes his last message.
  const request = news<ResourceRequestPayload>(driver);
  expect(request).toMatchObject({ screen: 'OrderForResource', SearchGroupId: missed.SearchGroupId });
  await answer(request, true);
  expect(news(customer)).toMatchObject({ screen: 'DriverFound' });
});

test('whoever searches again because nobody has answered is not left to the same driver', async () => {
  const { call, world } = backend;
  world.shares = [];
  await call('DRIVER_SHARE_ENTRY', offer, driver);
  await call('DRIVER_SHARE_ENTRY', { ...offer, Lattitude: 23.7 }, colleague);
  const wanted = search();
  const askedNext = async () => {
    await call('RESOURCE_SCHEDULE_SEARCH', wanted, customer);
    const { provider, searchedAt } = world.matches.at(-1)!;
    // Sets the search back by 61 seconds, so that the next one comes as if the customer had waited
    // in vain.
    world.matches.at(-1)!.searchedAt = new Date(Date.parse(searchedAt) - 61_000).toISOString();
    return provider;
  };
  const turns = [await askedNext(), await askedNext(), await askedNext(), await askedNext()];
  // The driver is nearer and comes first. After that the one asked longest ago has his turn: with
  // driver and colleague at places 0 and 1 of `silent` it is the driver, and once he is at 2 as
  // well, the colleague.
  expect(turns).toEqual([driver, colleague, driver, colleague]);
});

test('an owner who looks for a driver is not sent the one whom he shares', async () => {
  const { call, world } = backend;
  world.shares = [];
  await call('DRIVER_SHARE_ENTRY', { ...offer, ResourceId: 21 }, owner);
  await call('RESOURCE_SCHEDULE_SEARCH', search(), owner);
  expect(news(owner)).toMatchObject({ screen: 'ResourceNotFound' });
  // The same share does reach another customer, so the owner was refused for being the owner and
  // not for the hours.
  expect(await ask()).toMatchObject({ screen: 'OrderForResource', CustomerPhone: `+88${customer}` });
});
