/*
 * Answers requests about vehicles: listing, saving and deleting them, their history, and tying a
 * garage's passage to one of them. Where a request names an owner or a vehicle id, it is refused
 * unless the caller may act for that owner. Vehicles go out through described, which adds what
 * follows from orders, users, former vehicles and health profiles, so those fields are worked out
 * for each answer. The handlers change caller.world in place.
 */
import { comparable } from '#/i18n/comparable';
import { today } from '#/i18n/dates';
import { orderSteps } from '#/records/orders';
import { nationalPhone, wholePhone } from '#/records/phone';
import { serviceIds } from '#/records/services';
import { endOfYear } from '#/records/subscriptions';
import { vehicleFormFields, vehicleName, type VehicleLookupRequest, type VehicleRecord } from '#/records/vehicles';
import { allow, nextId, Refusal, type Answers, type Caller } from '../../answers';
import { mayOrderForOthers, servesCustomers, worksAt } from '../../belongs';
import { newVehicle } from '../../sample/vehicles';
import { checkVersion, versionOf } from '../../versions';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import type { FormerVehicle } from '../../worlds/vehicles';
import { dueService, isSameNeed } from './dueService';
import { isBeingConfirmed, priceOf } from '../orders/payments';
import { beginningOf, isCancelled, isOver, isQuotation } from '../orders/steps';
import { termsOf } from '../orders/terms';
import { advance } from '../orders/together';

const HISTORY_PAGE = 10;

const typeNames = { 1: 'Car', 2: 'Micro', 3: 'Bike', 4: 'Other', 5: 'SUV' };

const yearRuns = {
  en: 'This vehicle can’t be deleted while its subscription is running. If you have sold it, please call the hotline.',
  bn: 'সাবস্ক্রিপশন চলার সময় গাড়িটি ডিলিট করা যাবে না। গাড়িটি বিক্রি করে থাকলে হটলাইনে কল করুন।',
};

/** Garages and the office look after everybody's vehicles, drivers after their owner's. */
const looksAfter = (owner: string, caller: Caller) =>
  owner === caller.phone || worksAt(caller, owner) || servesCustomers(caller);

/** Fuel attendants, too, find a customer's vehicles, add one, and order for them. */
const orders = (owner: string, caller: Caller) => looksAfter(owner, caller) || mayOrderForOthers(caller);

/**
 * Brings the stored phone into the form that caller.phone is compared with, so a vehicle saved
 * with the whole number still matches its owner.
 */
export const ownerOf = ({ CustomerPhone }: Pick<VehicleRecord, 'CustomerPhone'>) => nationalPhone(CustomerPhone ?? '');

/**
 * An unknown id and a vehicle of somebody else end in the same refusal, so the answer doesn't tell
 * which ids exist. The id may come as text; Number makes it fit the strict comparison.
 */
function find(id: number | string, caller: Caller, isHis: typeof orders) {
  const vehicle = caller.world.vehicles.find(({ Id }) => Id === Number(id));
  if (!vehicle || !isHis(ownerOf(vehicle), caller)) throw new Refusal('This vehicle was not found');
  return vehicle;
}

/** A vehicle that the caller looks after. */
export const findVehicle = (id: number | string, caller: Caller) => find(id, caller, looksAfter);

/** One that he may order something for. */
export const findServed = (id: number | string, caller: Caller) => find(id, caller, orders);

/** It may have been named or changed since the work was done. */
function feeOf(id: number | undefined, world: World) {
  // An entry whose order can't be found counts as 0.
  const order = world.orders.find(({ RequestId }) => RequestId === id);
  return order ? priceOf(order, world) : 0;
}

/** Up to here the ids of vehicles only name a kind. */
const KINDS = 5;

/** The same, or nothing where only a kind was named. */
export const findRegistered = (id: number | null, caller: Caller) =>
  id && id > KINDS ? findServed(id, caller) : undefined;

/** The vehicle's subscription, though it may be over. */
const yearFor = ({ ServiceCalendarId }: VehicleRecord, { orders }: World) =>
  orders.find((order) => order.RequestId === ServiceCalendarId && !isCancelled(order));

/** It was to be paid as a whole, and nothing came. */
const isUnpaidYear = ({ RequestId, fee, payments }: Order, world: World) =>
  fee > 0 && !payments.length && !isBeingConfirmed(RequestId, world);

/** Whether the vehicle has a subscription that holds. */
export function hasYear(vehicle: VehicleRecord, world: World) {
  const year = yearFor(vehicle, world);
  // The comparison is strict: a year whose end equals today() no longer holds.
  return !!year && endOfYear(beginningOf(year))! > today() && !isUnpaidYear(year, world);
}

/** Makes way for another year, or for the end of the vehicle here. */
export function cancelUnpaidYear(vehicle: VehicleRecord, world: World) {
  // A year that was free, has any payment or has one being confirmed stays as it is.
  const year = yearFor(vehicle, world);
  if (year && isUnpaidYear(year, world)) advance(orderSteps.cancelled, year, world);
}

/** Nobody refuels a car that is gone. */
function cancelRefuelling({ Id }: VehicleRecord, world: World) {
  for (const order of world.orders)
    if (order.vehicle.id === Id && order.ServiceId === serviceIds.refuel && !isOver(order, world))
      advance(orderSteps.cancelled, order, world);
}

/** One health check is free for each car of an owner, though he deletes it and adds it again. */
export const hadFreeCheck = (vehicle: VehicleRecord, { vehicles, formerVehicles }: World) =>
  [...vehicles, ...formerVehicles].some(
    (other) =>
      other.CallForActionServiceAssumed &&
      (other.Id === vehicle.Id || (ownerOf(other) === ownerOf(vehicle) && hasSamePlate(other, vehicle))),
  );

/** What a save may change. */
const contentOf = (vehicle: VehicleRecord) => [
  vehicle.VehicleType,
  ...vehicleFormFields.map((field) => vehicle[field]),
];

/** A vehicle with all that follows from the rest of the world. */
export function described(world: World, vehicle: VehicleRecord): VehicleRecord {
  const due = dueService(vehicle, world);
  // Compares needs, not ids: an order for bikeFullService counts when bikeServicing is due, since
  // both stand in one group of renewals. Without a due service the id is null and no order fits.
  const isForIt = (order: Order) =>
    order.vehicle.id === vehicle.Id &&
    isSameNeed(order.ServiceId, due.TopServiceId) &&
    !isOver(order, world) &&
    !isQuotation(order, world);
  // Orders without a day come last. The far date is a finite number, so two of them differ by 0,
  // where Infinity minus Infinity would give NaN.
  const dayOf = (order: Order) => Date.parse(termsOf(order, world).day ?? '9999-12-31');
  const [next] = world.orders.filter(isForIt).sort((one, other) => dayOf(one) - dayOf(other));
  // The order matters: fields after the spread win over stored ones. The result is a new object,
  // and the record in the world stays untouched.
  return {
    ...vehicle,
    ...due,
    Version: versionOf(contentOf(vehicle)),
    fullName: vehicle.fullName ?? vehicleName(vehicle),
    TopServiceRequestId: next?.RequestId ?? null,
    CarOwnerName: world.users[ownerOf(vehicle)]?.Name ?? null,
    IsSerViceCalendarCreated: hasYear(vehicle, world),
    CallForActionServiceAssumed: hadFreeCheck(vehicle, world),
    HasHealthProfile: world.healthProfiles.some(({ VehicleId }) => VehicleId === vehicle.Id),
  };
}

/** The letters and digits of a plate, word by word. */
const plateWords = (plate: string) =>
  comparable(plate)
    .split(/[^\p{L}\p{M}\d]+/u)
    .filter(Boolean);

/**
 * Words are joined by single spaces, so the separators between them don't matter. Without a plate
 * nothing matches; otherwise all cars of an owner that lack one would share a single free check.
 */
function hasSamePlate(one: FormerVehicle, other: FormerVehicle) {
  const [plate, wanted] = [one, other].map(({ Registration }) => plateWords(Registration ?? '').join(' '));
  return !!plate && plate === wanted;
}

/**
 * Each wanted word must begin some word of the plate, city or category, in any order: 12 and 34
 * find a plate with the words 12 and 3456. The length check is needed because every is true for an
 * empty list, which would find all vehicles.
 */
function hasPlate(vehicle: VehicleRecord, wanted: string[]) {
  const { Registration, RegistrationPlateCityName, RegistrationPlateCategory } = vehicle;
  const words = plateWords([Registration, RegistrationPlateCityName, RegistrationPlateCategory].join(' '));
  return wanted.length > 0 && wanted.every((start) => words.some((word) => word.startsWith(start)));
}

function page(vehicles: VehicleRecord[], { PageNumber = 0, PageSize = Infinity }: VehicleLookupRequest, world: World) {
  // Pages count from 0: page 2 of 10 rows starts at row 20. The check for 0 keeps 0 * Infinity,
  // which is NaN, from emptying the answer when no page size is sent.
  const first = PageNumber && PageNumber * PageSize;
  const rows = vehicles.slice(first, first + PageSize).map((vehicle) => described(world, vehicle));
  return { Vehicles: rows.length ? rows : null };
}

export const vehicles = {
  GET_VEHICLES(sent, caller) {
    const { world, phone } = caller;
    const owner = sent.customerphone === null ? phone : nationalPhone(sent.customerphone ?? phone);
    allow(orders(owner, caller));
    return page(
      world.vehicles.filter((vehicle) => ownerOf(vehicle) === owner),
      sent,
      world,
    );
  },

  GET_UNDETECTED_VEHICLE(sent, { world }) {
    const wanted = plateWords(sent.VehicleRegNo ?? '');
    return page(
      world.vehicles.filter((vehicle) => hasPlate(vehicle, wanted)),
      sent,
      world,
    );
  },

  GET_SINGLE_CUSTOMER_VEHICLE: ({ vehicleid }, caller) => ({
    Vehicle: described(caller.world, findServed(vehicleid, caller)),
  }),

  UPDATE_VEHICLE({ Id, VehicleType, CustomerPhone, Version, ...sent }, caller) {
    const { world, phone } = caller;
    const owner = CustomerPhone === null ? phone : nationalPhone(CustomerPhone);
    if (!owner) throw new Refusal('Please name the vehicle’s owner');
    allow(orders(owner, caller));
    // The check above covers only the phone that was sent. For an existing vehicle findVehicle
    // also checks its stored owner, so naming one's own phone doesn't open somebody else's
    // vehicle.
    const vehicle = Id ? findVehicle(Id, caller) : newVehicle(nextId(world), wholePhone(owner));
    // Has to come before Object.assign: afterwards contentOf would give the new content, not the
    // one that the sender's Version belongs to.
    if (Id) checkVersion(Version, contentOf(vehicle));
    // Takes over just the form's fields, whatever else was sent. A field that is missing becomes
    // undefined and so overwrites the old value.
    const answers = Object.fromEntries(vehicleFormFields.map((field) => [field, sent[field]]));
    Object.assign(vehicle, answers, { VehicleType, VehicleTypeName: typeNames[VehicleType] });
    if (!Id) world.vehicles.push(vehicle);
    return { VehicleId: vehicle.Id, Vehicle: described(world, vehicle) };
  },

  DELETE_VEHICLE({ vehicleId }, caller) {
    const vehicle = findVehicle(vehicleId, caller);
    // Stricter than findVehicle, which also lets garages and the office through.
    if (ownerOf(vehicle) !== caller.phone) throw new Refusal('Only the owner can delete this vehicle');
    if (hasYear(vehicle, caller.world)) throw new Refusal(yearRuns);
    cancelUnpaidYear(vehicle, caller.world);
    cancelRefuelling(vehicle, caller.world);
    // Compares by reference, which works because find returns the world's own record.
    caller.world.vehicles = caller.world.vehicles.filter((other) => other !== vehicle);
    const { Id, CustomerPhone, Registration, CallForActionServiceAssumed } = vehicle;
    // Keeps just what hadFreeCheck reads, so that the same plate added again by the same owner
    // doesn't get a second free check.
    caller.world.formerVehicles.push({ Id, CustomerPhone, Registration, CallForActionServiceAssumed });
    return {};
  },

  GET_MAINTENANCE_HISTORY({ vehicleId, pageNumber, fuellingHistory = false }, caller) {
    const { Id } = findVehicle(vehicleId, caller);
    const history = caller.world.history
      .filter(({ VehicleId, FuelType }) => VehicleId === Id && !!FuelType === fuellingHistory)
      .sort((one, other) => other.DisplayDateTime.localeCompare(one.DisplayDateTime));
    // Pages count from 1 here, unlike in page: 23 entries make 3 pages, and page 2 is slice(10,
    // 20). A fee kept with the entry wins, even 0; otherwise feeOf asks the order.
    return {
      TotalPageCount: Math.ceil(history.length / HISTORY_PAGE),
      OrderList: history
        .slice((pageNumber - 1) * HISTORY_PAGE, pageNumber * HISTORY_PAGE)
        .map(({ order, CustomerFee, ...service }) => ({
          ...service,
          CustomerFee: CustomerFee ?? feeOf(order, caller.world),
        })),
    };
  },

  SAVE_TRAFFIC_ACTIVITY({ id, VehicleId }, caller) {
    // The passage must belong to a garage where the caller works, and the vehicle to an owner whom
    // he looks after. findVehicle throws before anything is changed.
    const passage = caller.world.passages.find((one) => one.id === id && worksAt(caller, one.garage));
    if (!passage || !VehicleId) throw new Refusal('This entry was not found');
    passage.VehicleId = findVehicle(VehicleId, caller).Id;
    passage.UnDetected = false;
    return {};
  },
} satisfies Answers;
