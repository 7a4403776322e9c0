import { comparable } from '#/i18n/comparable';
import { today } from '#/i18n/dates';
import { nationalPhone, wholePhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { endOfYear } from '#/records/subscriptions';
import { vehicleFormFields, vehicleName, type VehicleLookupRequest, type VehicleRecord } from '#/records/vehicles';
import { allow, nextId, Refusal, type Answers, type Caller } from '../../answers';
import { worksAt } from '../../belongs';
import { newVehicle } from '../../sample/vehicles';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { dueService } from './dueService';
import { isOver, statusOf } from '../orders/steps';

const HISTORY_PAGE = 10;

const typeNames = { 1: 'Car', 2: 'Micro', 3: 'Bike', 4: 'Other', 5: 'SUV' };

const yearRuns = {
  en: 'This vehicle can’t be deleted while its subscription is running',
  bn: 'সাবস্ক্রিপশন চলার সময় গাড়িটি ডিলিট করা যাবে না',
};

/** Staff serve every customer, and a driver the owner of his car. */
const serves = (caller: Caller, owner: string) => ordersForOthers(caller.user) || worksAt(caller, owner);

export const ownerOf = ({ CustomerPhone }: VehicleRecord) => nationalPhone(CustomerPhone ?? '');

/** A vehicle that the caller may see. */
export function findVehicle(id: number | string, caller: Caller) {
  const vehicle = caller.world.vehicles.find(({ Id }) => Id === Number(id));
  if (!vehicle || (ownerOf(vehicle) !== caller.phone && !serves(caller, ownerOf(vehicle)))) {
    throw new Refusal('This vehicle was not found');
  }
  return vehicle;
}

/** Up to here the ids of vehicles only name a kind. */
const KINDS = 5;

/** A vehicle that the caller may see, or nothing where only a kind was named. */
export const findRegistered = (id: number | null, caller: Caller) =>
  id && id > KINDS ? findVehicle(id, caller) : undefined;

/** Whether the vehicle has a subscription that lasts. */
export function hasYear({ ServiceCalendarId }: VehicleRecord, { orders }: World) {
  const year = orders.find(({ RequestId }) => RequestId === ServiceCalendarId);
  return !!year && statusOf(year) !== 'Cancelled' && endOfYear(year.orderDate)! > today();
}

/** A vehicle with all that follows from the rest of the world. */
export function described(world: World, vehicle: VehicleRecord): VehicleRecord {
  const due = dueService(vehicle);
  const isForIt = ({ vehicle: { id }, ServiceId }: Order) => id === vehicle.Id && ServiceId === due.TopServiceId;
  return {
    ...vehicle,
    ...due,
    fullName: vehicle.fullName ?? vehicleName(vehicle),
    TopServiceRequestId: world.orders.find((order) => isForIt(order) && !isOver(order, world))?.RequestId ?? null,
    CarOwnerName: world.users[ownerOf(vehicle)]?.Name ?? null,
    IsSerViceCalendarCreated: hasYear(vehicle, world),
    HasHealthProfile: world.healthProfiles.some(({ VehicleId }) => VehicleId === vehicle.Id),
  };
}

/** The letters and digits of a plate, word by word. */
const plateWords = (plate: string) =>
  comparable(plate)
    .split(/[^\p{L}\p{M}\d]+/u)
    .filter(Boolean);

function hasPlate(vehicle: VehicleRecord, wanted: string[]) {
  const { Registration, RegistrationPlateCityName, RegistrationPlateCategory } = vehicle;
  const words = plateWords([Registration, RegistrationPlateCityName, RegistrationPlateCategory].join(' '));
  return wanted.length > 0 && wanted.every((start) => words.some((word) => word.startsWith(start)));
}

function page(vehicles: VehicleRecord[], { PageNumber = 0, PageSize = Infinity }: VehicleLookupRequest, world: World) {
  const first = PageNumber && PageNumber * PageSize;
  const rows = vehicles.slice(first, first + PageSize).map((vehicle) => described(world, vehicle));
  return { Vehicles: rows.length ? rows : null };
}

export const vehicles = {
  GET_VEHICLES(sent, caller) {
    const { world, phone } = caller;
    const owner = sent.customerphone === null ? phone : nationalPhone(sent.customerphone ?? phone);
    allow(owner === phone || serves(caller, owner));
    return page(
      world.vehicles.filter((vehicle) => ownerOf(vehicle) === owner),
      sent,
      world,
    );
  },

  GET_UNDETECTED_VEHICLE(sent, { world, user }) {
    allow(ordersForOthers(user));
    const wanted = plateWords(sent.VehicleRegNo ?? '');
    return page(
      world.vehicles.filter((vehicle) => hasPlate(vehicle, wanted)),
      sent,
      world,
    );
  },

  GET_SINGLE_CUSTOMER_VEHICLE: ({ vehicleid }, caller) => ({
    Vehicle: described(caller.world, findVehicle(vehicleid, caller)),
  }),

  UPDATE_VEHICLE({ Id, VehicleType, CustomerPhone, ...sent }, caller) {
    const { world, phone } = caller;
    const owner = CustomerPhone === null ? phone : nationalPhone(CustomerPhone);
    if (!owner) throw new Refusal('Please name the vehicle’s owner');
    allow(owner === phone || serves(caller, owner));
    const vehicle = Id ? findVehicle(Id, caller) : newVehicle(nextId(world), wholePhone(owner));
    const answers = Object.fromEntries(vehicleFormFields.map((field) => [field, sent[field]]));
    Object.assign(vehicle, answers, { VehicleType, VehicleTypeName: typeNames[VehicleType] });
    if (!Id) world.vehicles.push(vehicle);
    return { VehicleId: vehicle.Id, Vehicle: described(world, vehicle) };
  },

  DELETE_VEHICLE({ vehicleId }, caller) {
    const vehicle = findVehicle(vehicleId, caller);
    if (ownerOf(vehicle) !== caller.phone) throw new Refusal('Only the owner can delete this vehicle');
    if (hasYear(vehicle, caller.world)) throw new Refusal(yearRuns);
    caller.world.vehicles = caller.world.vehicles.filter((other) => other !== vehicle);
    return {};
  },

  GET_MAINTENANCE_HISTORY({ vehicleId, pageNumber, fuellingHistory = false }, caller) {
    const { Id } = findVehicle(vehicleId, caller);
    const history = caller.world.history
      .filter(({ VehicleId, FuelType }) => VehicleId === Id && !!FuelType === fuellingHistory)
      .sort((one, other) => other.DisplayDateTime.localeCompare(one.DisplayDateTime));
    return {
      TotalPageCount: Math.ceil(history.length / HISTORY_PAGE),
      OrderList: history.slice((pageNumber - 1) * HISTORY_PAGE, pageNumber * HISTORY_PAGE),
    };
  },

  SAVE_TRAFFIC_ACTIVITY({ id, VehicleId }, caller) {
    allow(ordersForOthers(caller.user));
    const passage = caller.world.passages.find((one) => one.id === id);
    if (!passage || !VehicleId) throw new Refusal('This entry was not found');
    passage.VehicleId = findVehicle(VehicleId, caller).Id;
    passage.UnDetected = false;
    return {};
  },
} satisfies Answers;
