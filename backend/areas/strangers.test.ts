import { expect, test } from 'vitest';
import type { Caller } from '../answers';
import { newWorld, type World } from '../world';
import { answers } from '.';
import { checkRight } from './rights';

const [owner, driver, stranger] = ['01711000001', '01711000002', '01711000008'] as const;
const SECRET = 'nobody else may read this';
const CARD = '1990411223';

/** The records of others, each with something that is theirs alone. */
function privateWorld() {
  const world = newWorld();
  const secret = { Address: SECRET, Email: SECRET, AlternatePhone: SECRET };
  Object.entries(world.users).forEach(([phone, user]) => phone !== stranger && Object.assign(user, secret));
  world.vehicles.forEach((vehicle) => Object.assign(vehicle, { Registration: SECRET, Remark: SECRET }));
  world.drivers.forEach((one) => Object.assign(one, { NID: CARD, License: SECRET, LicenseUrl: SECRET }));
  world.nidCards[CARD] = { CustomerPhone: null, NIdNumber: CARD, NIdNumberVerified: true, Photo: SECRET };
  world.orders.forEach((order) => Object.assign(order, { customerName: SECRET, coupon: SECRET }));
  world.jobCards.forEach((card) => Object.assign(card, { Note: SECRET }));
  world.addresses[owner]!.forEach((address) => Object.assign(address, { FullAddress: SECRET }));
  world.healthProfiles.forEach((profile) => Object.assign(profile, { ServiceProviderGarageCode: SECRET }));
  world.recharges.push({ RequestId: 900_001, phone: owner, amount: 5, LoginToken: SECRET, date: '', isPaid: false });
  const hours = { ResourceType: 2, ResourceId: 21, dayTime: [], FullAddress: SECRET, ResourceProfileId: 1 } as const;
  world.shares.push({ ...hours, provider: driver } as never);
  world.trips.push({ Id: 1, startedBy: driver, customer: owner, startedAt: SECRET });
  return world;
}

/** What belongs to others of it. Whatever the stranger may add stands behind it. */
const held = ({ users, vehicles, drivers, orders, jobCards, addresses, ...world }: World, before: World) => ({
  users: { ...users, [stranger]: null },
  vehicles: vehicles.slice(0, before.vehicles.length),
  drivers: drivers.slice(0, before.drivers.length),
  orders: orders.slice(0, before.orders.length),
  jobCards: jobCards.slice(0, before.jobCards.length),
  addresses: { ...addresses, [stranger]: null },
  garages: world.garages,
  stock: world.stock,
  healthProfiles: world.healthProfiles,
  recharges: world.recharges.slice(0, before.recharges.length),
  credits: { ...world.credits, [stranger]: null },
  shares: world.shares.slice(0, before.shares.length),
  trips: world.trips.slice(0, before.trips.length),
  approvals: world.approvals,
  partsLists: world.partsLists.slice(-before.partsLists.length),
  partBids: world.partBids,
  listBids: world.listBids,
});

/** All that names somebody or something in a call. */
function naming(id: number, phone: string) {
  const names =
    `Id id driverId vehicleId vehicleid VehicleId vehicle_id requestid serviceRequestId ServiceRequestId RequestId
    orderId reqId ResourceId ResourceProfileId SearchGroupId LogId TripId tripId RequisitionId RequisitionBatchId
    PartsRequisitionBatchId PartsBiddingBatchId parentServiceRequestId parentId notificationId GarageId garage_id
    ServiceProviderId SupplierId PartsPriceId userAddressId invoiceNumber`.split(/\s+/);
  const phones = 'CustomerPhone customerphone customerPhone driverPhone phone Mobile'.split(' ');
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
  ...{ name: 'X', email: '', role: 'customer', driverName: 'X', FullAddress: 'X', AddressTitleId: 7, IsDefault: true },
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

test('whoever names the records of others in a call reads and changes none of them', async () => {
  const before = privateWorld();
  const [list] = before.partsLists;
  const ids = [
    ...[before.drivers, before.vehicles, before.jobCards, before.healthProfiles].map((all) => all[0]!.Id),
    ...[list!.Id, list!.parts[0]!.part.Id, ...[...before.partBids, ...before.listBids].map(({ bid }) => bid.Id)],
    ...[before.recordedTrips[0]!.id, before.addresses[owner]![0]!.Id!, 5013, 5015, 900_001, 1],
  ];
  const world = structuredClone(before);
  const caller: Caller = { world, phone: stranger, user: world.users[stranger]!, origin: '' };
  const told = new Set<string>();
  for (const id of ids) {
    const sent = { ...rest, ...naming(id, owner) };
    for (const name of Object.keys(answers) as (keyof typeof answers)[])
      try {
        checkRight(name, caller);
        const reply = await (answers[name] as (sent: object, by: Caller) => unknown)(sent, caller);
        if (JSON.stringify(reply).includes(SECRET)) told.add(name);
      } catch {
        // Refused, or not understood.
      }
  }
  expect([...told]).toEqual([]);
  expect(held(world, before)).toEqual(held(before, before));
});
