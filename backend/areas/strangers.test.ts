/*
 * Sends every answer the identifiers of other people's records, in the name of callers who should
 * get nothing from them. Each caller gets a world of his own, in which a marker text is written
 * into many records of others, and the calls then run on a copy of it. A reply with the marker is
 * a leak, and a difference between copy and original in what others hold is a change. A second
 * test enters unusable values as one user and checks that searches by others still answer.
 */
import { expect, test } from 'vitest';
import { approvals } from '#/records/staff';
import type { Caller } from '../answers';
import { newWorld, type World } from '../world';
import { answers } from '.';
import { grantRole } from './accounts/profiles';
import { checkRight } from './rights';

const [owner, driver] = ['01711000001', '01711000002'] as const;
/** The garage that has done most for him, and another. */
const [GARAGE, OTHER] = [2087, 3114];
const SECRET = 'nobody else may read this';
/**
 * The same number stands on the drivers' papers, as a key of the card records and in each call, so
 * that a lookup by card hits.
 */
const CARD = '1990411223';

interface Stranger {
  phone: string;
  /** How he has come to know of others. */
  begin?: (world: World) => void;
  /** Garages look after everybody's vehicles. */
  isServing?: boolean;
}

const [colleague, neighbour] = ['01911330077', '01552408817'] as const;
const strangers: Record<string, Stranger> = {
  'a customer': { phone: '01711000008' },
  'a parts supplier': { phone: '01715330142' },
  'who drives for somebody else': {
    phone: neighbour,
    // The copied driver record carries his phone with +88, the form in which privateWorld compares
    // drivers, so his own papers stay without the marker.
    begin({ users, drivers }) {
      users[neighbour]!.Role = 'driver';
      drivers.push({ ...drivers[0]!, Id: 77, owner: '01819220045', Phone: `+88${neighbour}` });
    },
  },
  'whom the garage has dismissed': {
    phone: colleague,
    begin: ({ approvals: all }) => (all[colleague] = approvals.cancelled),
  },
  'who manages another garage by now': {
    phone: colleague,
    begin(world) {
      const user = world.users[colleague]!;
      grantRole(world, user, { Role: 'sp', garageCode: `T-${OTHER}` });
      user.ServiceProviderAdditionalInformation!.CanManageGarage = true;
    },
    isServing: true,
  },
};

/** The records of others, each with something that is theirs alone. */
function privateWorld({ phone: stranger, begin, isServing }: Stranger) {
  const world = newWorld();
  // This runs before the marker is written, so records that it adds or alters are covered as well.
  begin?.(world);
  const secret = { Address: SECRET, Email: SECRET, AlternatePhone: SECRET };
  Object.entries(world.users).forEach(([phone, user]) => phone !== stranger && Object.assign(user, secret));
  // Whoever serves may read vehicles and their health, so the marker there would report a
  // permitted reply.
  if (!isServing) {
    world.vehicles.forEach((vehicle) => Object.assign(vehicle, { Registration: SECRET, Remark: SECRET }));
    world.healthProfiles.forEach((profile) => Object.assign(profile, { ServiceProviderGarageCode: SECRET }));
  }
  const papers = { NID: CARD, License: SECRET, LicenseUrl: SECRET };
  world.drivers.forEach((one) => one.Phone !== `+88${stranger}` && Object.assign(one, papers));
  world.nidCards[CARD] = { CustomerPhone: null, NIdNumber: CARD, NIdNumberVerified: true, Photo: SECRET };
  // He may have begun them himself, for the garage.
  const begun = { customerName: SECRET, coupon: SECRET, addedBy: stranger, addedAt: GARAGE, technician: stranger };
  // Having entered an order or worked on it doesn't open it: the stranger is named in each order
  // of the garage, and still must not see the marker.
  world.orders.forEach((order) => order.garage === GARAGE && Object.assign(order, begun));
  world.jobCards.forEach(
    (card) =>
      card.ServiceProviderId === GARAGE && Object.assign(card, { Note: SECRET, ServiceProviderPhone: stranger }),
  );
  world.addresses[owner]!.forEach((address) => Object.assign(address, { FullAddress: SECRET }));
  // Its number is fixed because the test below sends 900_001 among its ids; the trip with Id 1 is
  // reached the same way.
  world.recharges.push({ RequestId: 900_001, phone: owner, amount: 5, LoginToken: SECRET, date: '', isPaid: false });
  const hours = { ResourceType: 2, ResourceId: 21, dayTime: [], FullAddress: SECRET, ResourceProfileId: 1 } as const;
  world.shares.push({ ...hours, provider: driver } as never);
  world.trips.push({ Id: 1, startedBy: driver, customer: owner, startedAt: SECRET });
  return world;
}

/** What belongs to others of it. Whatever the stranger may add stands behind it. */
const held = ({ users, addresses, credits, ...world }: World, before: World, { phone, isServing }: Stranger) => ({
  users: { ...users, [phone]: null },
  vehicles: !isServing && world.vehicles.slice(0, before.vehicles.length),
  drivers: world.drivers.slice(0, before.drivers.length),
  orders: world.orders.slice(0, before.orders.length),
  jobCards: world.jobCards.slice(0, before.jobCards.length),
  addresses: { ...addresses, [phone]: null },
  garages: world.garages.filter(({ Id }) => Id !== OTHER),
  stock: world.stock,
  healthProfiles: world.healthProfiles,
  recharges: world.recharges.slice(0, before.recharges.length),
  credits: { ...credits, [phone]: null },
  shares: world.shares.slice(0, before.shares.length),
  trips: world.trips.slice(0, before.trips.length),
  approvals: world.approvals,
  partsLists: world.partsLists.slice(-before.partsLists.length),
  partBids: world.partBids.slice(0, before.partBids.length),
  listBids: world.listBids.slice(0, before.listBids.length),
});

/** All that names somebody or something in a call. */
function naming(id: number, phone: string) {
  // The names are split at any run of whitespace, since the text goes over several lines. All get
  // the same id, so a call meets it under whatever spelling it reads.
  const names =
    `Id id driverId vehicleId vehicleid VehicleId vehicle_id requestid serviceRequestId ServiceRequestId RequestId
    orderId reqId ResourceId ResourceProfileId SearchGroupId LogId TripId tripId RequisitionId RequisitionBatchId
    PartsRequisitionBatchId PartsBiddingBatchId parentServiceRequestId parentId notificationId GarageId garage_id
    ServiceProviderId SupplierId PartsPriceId userAddressId invoiceNumber`.split(/\s+/);
  const phones = 'CustomerPhone customerphone customerPhone driverPhone phone Mobile'.split(' ');
  // The day in serviceCalendarUpdateValues is far ahead, since a past one would be refused for
  // being over and would prove nothing about access.
  return {
    ...Object.fromEntries(names.map((name) => [name, id])),
    ...Object.fromEntries(phones.map((name) => [name, phone])),
    CustomerPhoneWithoutContryCode: phone,
    NIdNumber: CARD,
    serviceCalendarUpdateValues: JSON.stringify({ [id]: '03/05/2099' }),
    userResponse: { rdVehicle: id, rdFuelType: 'octane', city: 'Dhaka', area: 0, station: 0, totalAmount: 501 },
  };
}

/** Answers that many calls need before they look at anything. */
const rest = {
  ...{
    pageNumber: 1,
    PageNumber: 1,
    pageno: 1,
    pageIndex: 0,
    pageSize: 99,
    PageSize: 99,
    RowsInPage: 99,
    rowspPage: 99,
  },
  ...{ name: 'X', email: '', driverName: 'X', FullAddress: 'X', AddressTitleId: 7, IsDefault: true },
  ...{
    service: 311,
    note: '',
    coupon: '',
    makemodel: 'Car',
    statusid: 7,
    JobStatus: 5,
    Amount: '5',
    PaymentMethod: 'cash',
  },
  ...{ fuelFillingProof: 'a.jpg', fuelStationId: 7, review: 5, VehicleType: 1, ResourceType: 2, dayTime: [] },
  ...{ AcceptedBid: true, Accepted: true, Paid: true, isApproved: true, CanManageGarage: true, isSelfDriven: true },
};

test.each(Object.keys(strangers))('%s reads and changes nothing of others by naming it in a call', async (who) => {
  const stranger = strangers[who]!;
  const before = privateWorld(stranger);
  const [list] = before.partsLists;
  // Most are read from the world rather than written down, since a number that no record bears
  // would be refused as unknown and show nothing about rights.
  const ids = [
    ...[before.drivers, before.vehicles, before.jobCards, before.healthProfiles].map((all) => all[0]!.Id),
    ...[list!.Id, list!.parts[0]!.part.Id, ...[...before.partBids, ...before.listBids].map(({ bid }) => bid.Id)],
    ...[before.recordedTrips[0]!.id, before.addresses[owner]![0]!.Id!, 5013, 5015, 900_001, 1],
    ...[GARAGE, before.stock[0]!.Id, before.users['01711000003']!.Id],
  ];
  // The calls change the copy only; the original stays as the measure for the comparison at the
  // end.
  const world = structuredClone(before);
  const { phone } = stranger;
  const caller: Caller = { world, phone, user: world.users[phone]!, origin: 'http://localhost' };
  const told = new Set<string>();
  for (const id of ids) {
    const sent = { ...rest, role: before.users[phone]!.Role, ...naming(id, owner) };
    for (const name of Object.keys(answers) as (keyof typeof answers)[])
      try {
        checkRight(name, caller);
        const reply = await (answers[name] as (sent: object, by: Caller) => unknown)(sent, caller);
        // A call that returns nothing makes JSON.stringify give undefined; the search in it then
        // throws and counts as no leak. Changes it made still show in the comparison at the end.
        if (JSON.stringify(reply).includes(SECRET)) told.add(name);
      } catch {
        // Refused, or not understood.
      }
  }
  expect([...told]).toEqual([]);
  // Both sides are cut to the lengths of the original: had it 3 orders and the copy 5, only the
  // first 3 are compared. For callers who serve, vehicles is false on both sides and so left out.
  expect(held(world, before, stranger)).toEqual(held(before, before, stranger));
});

test('what nobody can read of one keeps no others from garages, parts and drivers', () => {
  const world = newWorld();
  const as = (phone: string): Caller => ({ world, phone, user: world.users[phone]!, origin: 'http://localhost' });
  // This goes past checkRight and returns what the answer gives without awaiting it, so that a
  // refusal can be caught by toThrow directly.
  const run = (name: keyof typeof answers, sent: object, phone: string = owner) =>
    (answers[name] as (sent: object, by: Caller) => unknown)(sent, as(phone));
  const founder = '01711000004';
  const garage = { role: 'sp', isGarageOwner: true, garageCode: `T-${GARAGE}`, name: 'A', skill: 'B' };
  run('UPDATE_USER_PROFILE_V3', garage, founder);
  run(
    'SAVE_PRODUCT',
    { PartsName: null, PartsManufacturerName: 5, Tags: 5, SupplierPrice: '5', StockCount: '1', IsForOthers: true },
    founder,
  );
  run('CREATE_PARTS_REQUISITION_BATCH', { BatchName: {}, VehicleType: 1, Requisitions: [{ Name: 'A' }] });
  expect(world.partsLists[0]!.BatchName).toEqual(expect.any(String));
  const place = { ResourceId: null, ResourceType: 2, IsAvailable: true, Lattitude: 23.7, Longitude: 90.4 };
  const week = (slots: unknown) => [0, 1, 2, 3, 4, 5, 6].map((id) => ({ id, isActive: true, slots }));
  // A number, a list with null and a full week with null for its slots, each in both calls: all
  // six are to be refused.
  for (const dayTime of [5, [null], week([null])])
    for (const name of ['RESOURCE_SCHEDULE_SEARCH', 'DRIVER_SHARE_ENTRY'] as const)
      expect(() => run(name, { ...place, dayTime }, colleague)).toThrow('not allowed');

  const found = expect.arrayContaining([expect.objectContaining({ value: GARAGE })]);
  expect(run('GET_GARAGES', { serviceId: 311, range: 10_000 })).toEqual({ list: found });
  for (const name of ['GET_PARTS_PRODUCT', 'GET_PARTS_MANUFACTURER'] as const)
    expect(run(name, { Name: 'a', PageNum: 0, PageSize: 9 }, colleague)).toBeTruthy();
  expect(run('GET_PRODUCTS', { Tags: ['a'], PageNum: 0, PageSize: 9 }, colleague)).toBeTruthy();
  const dayTime = week([{ isActive: true, fromTime: null, toTime: null, fromDate: new Date().toISOString() }]);
  // The offer has to come before the search, which is matched with it. Null times must not prevent
  // that; toMatchObject also compares the length, so exactly one match is expected.
  run('DRIVER_SHARE_ENTRY', { ...place, dayTime }, driver);
  run('RESOURCE_SCHEDULE_SEARCH', { ...place, dayTime });
  expect(world.matches).toMatchObject([{ customer: owner, provider: driver }]);
});
