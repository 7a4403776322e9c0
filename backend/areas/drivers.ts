import { sentDriver, withoutEmpty, type DriverInfo, type DriverRecord } from '#/records/drivers';
import { isPhone, nationalPhone, wholePhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import { drivesForOwner, isDriver, isStaff, ordersForOthers } from '#/records/roles';
import { allow, nextId, Refusal, type Answers, type Caller } from '../answers';
import { notify } from '../notify';
import { newDriver } from '../sample/drivers';
import { walletOf } from '../wallets';
import type { World } from '../world';
import type { Driver } from '../worlds/drivers';
import { monitoringOf } from './monitoring/subscription';
import { drives, findVehicle, ownerOf } from './vehicles';

/** In taka: for whom has less no national ID card is checked. */
const CHECK_FEE = 20;

const phoneOf = ({ Phone }: Driver) => nationalPhone(Phone);

function describedDriver(known: Driver, world: World): DriverRecord {
  const { owner, monitored, ...driver } = known;
  const user = world.users[nationalPhone(driver.Phone)];
  return {
    ...driver,
    ...monitoringOf(known, world),
    vehicleId: world.vehicles.find(({ DriverId }) => DriverId === driver.Id)?.Id ?? null,
    driverUserId: user?.Id ?? null,
    HasResourceSharing: world.shares.some(
      ({ ResourceType, provider }) => ResourceType === resourceIds.DRIVER && provider === phoneOf(known),
    ),
    IsLocationSharing: !!user?.IsSharingLocation && drives(user, owner),
  };
}

/** What an owner is told of a driver who isn't his. */
function infoOf(driver: Driver): DriverInfo {
  const { Name, Phone, ImageUrl, NID, NidUrl, License, LicenseUrl, MaxSpeedLimit, HasSteadix } = driver;
  return { Name, Phone, ImageUrl, NID, NidUrl, License, LicenseUrl, MaxSpeedLimit, HasSteadix, vehicleId: null };
}

/** A driver of the caller's, or of a customer whom he serves. */
function findDriver(id: number, { world, user, phone }: Caller) {
  const driver = world.drivers.find(({ Id }) => Id === Number(id));
  if (!driver || (driver.owner !== phone && !isStaff(user))) throw new Refusal('This driver was not found');
  return driver;
}

/** The driver with this phone among those of the caller; a driver himself stands among those of his owner. */
export function driverWith(wanted: string, { world, user, phone }: Caller) {
  const isSelf = wanted === phone && drivesForOwner(user);
  const owner = isSelf ? nationalPhone(user.CarOwnerPhoneForDriver!) : phone;
  const driver = world.drivers.find((one) => one.owner === owner && phoneOf(one) === wanted);
  return { owner, driver };
}

/** One driver has one vehicle, and one vehicle one driver. */
function give(vehicleId: number | null, driver: Driver, caller: Caller) {
  const vehicle = vehicleId ? findVehicle(vehicleId, caller) : null;
  allow(!vehicle || ownerOf(vehicle) === driver.owner);
  for (const other of caller.world.vehicles) if (other.DriverId === driver.Id) other.DriverId = null;
  if (vehicle) vehicle.DriverId = driver.Id;
}

/** Who has kept his own record brings it along to his first owner. */
function addDriver(phone: string, owner: string, world: World) {
  const own = world.drivers.find((one) => one.owner === phone && phoneOf(one) === phone);
  const driver = { ...newDriver(nextId(world), phone, owner), ...(own && withoutEmpty(infoOf(own))) };
  world.drivers.push(driver);
  return driver;
}

/** Who has the account of a driver works for the first owner who adds him, until that one parts with him. */
function employ({ owner, Phone }: Driver, { users }: World) {
  const user = users[nationalPhone(Phone)];
  if (!user || !isDriver(user) || drivesForOwner(user) || nationalPhone(Phone) === owner) return;
  user.CarOwnerPhoneForDriver = wholePhone(owner);
  user.CarOwnerNameForDriver = users[owner]?.Name ?? null;
}

function dismiss({ owner, Phone }: Driver, { users }: World) {
  const user = users[nationalPhone(Phone)];
  if (user && drives(user, owner)) Object.assign(user, { CarOwnerPhoneForDriver: null, CarOwnerNameForDriver: null });
}

export const drivers = {
  GET_DRIVER_LIST({ CustomerPhone }, { world, user, phone }) {
    const owner = nationalPhone(CustomerPhone ?? '') || phone;
    allow(owner === phone || ordersForOthers(user));
    return { list: world.drivers.filter((one) => one.owner === owner).map((one) => describedDriver(one, world)) };
  },

  GET_DRIVER({ driverPhone }, caller) {
    const { driver } = driverWith(nationalPhone(driverPhone), caller);
    return { driverInfo: driver && describedDriver(driver, caller.world) };
  },

  /** Whoever adds a driver is told what is known of him already, from another owner or from his own account. */
  GET_DRIVER_FOR_ADD_FROM_PHONE({ driverPhone }, caller) {
    const { world } = caller;
    const wanted = nationalPhone(driverPhone);
    const own = driverWith(wanted, caller).driver;
    if (own) return { driverInfo: describedDriver(own, world) };
    const Name = world.users[wanted]?.Name;
    const known =
      world.drivers.find((one) => phoneOf(one) === wanted) ?? (Name && { ...newDriver(0, wanted, ''), Name });
    return { driverInfo: known ? infoOf(known) : null };
  },

  SAVE_DRIVER(sent, caller) {
    const { world, user, phone } = caller;
    if (!isPhone(sent.driverPhone) || !sent.driverName.trim())
      throw new Refusal('Please enter the driver’s name and phone number');
    const wanted = nationalPhone(sent.driverPhone);
    const { owner, driver: withPhone } = driverWith(wanted, caller);
    // A driver knows himself by the id of his account, and gives himself no car.
    const isSelf = wanted === phone && isDriver(user);
    const chosen = sent.driverId && !isSelf ? findDriver(sent.driverId, caller) : undefined;
    if (chosen && withPhone && chosen !== withPhone) throw new Refusal('Another driver of yours has this number');
    const driver = chosen ?? withPhone ?? addDriver(wanted, owner, world);
    if (phoneOf(driver) !== wanted) dismiss(driver, world);
    // What somebody leaves empty who adds a known driver again, he doesn't know.
    const isAdded = !chosen && !isSelf;
    Object.assign(driver, isAdded ? withoutEmpty(sentDriver(sent)) : sentDriver(sent));
    employ(driver, world);
    const { vehicleId } = sent;
    if (!isSelf && (vehicleId || (vehicleId === null && !isAdded))) give(vehicleId, driver, caller);
    return { DriverId: driver.Id };
  },

  DELETE_DRIVER({ driverId }, caller) {
    const { world, phone } = caller;
    const driver = findDriver(driverId, caller);
    allow(driver.owner === phone);
    give(null, driver, caller);
    dismiss(driver, world);
    world.drivers = world.drivers.filter((other) => other !== driver);
    return {};
  },

  ASSIGN_DRIVER_TO_VEHICLE({ vehicleId, ...sent }, caller) {
    if (sent.isSelfDriven) findVehicle(vehicleId, caller).DriverId = null;
    else give(vehicleId, findDriver(sent.driverId, caller), caller);
    return {};
  },

  SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING({ driverId }, caller) {
    const { world, user } = caller;
    const phone = phoneOf(findDriver(driverId, caller));
    if (!world.users[phone]) throw new Refusal('This driver doesn’t use the app yet. Please ask them to install it.');
    const name = user.Name ?? nationalPhone(user.Phone);
    const news = {
      title: { en: 'Please share your location', bn: 'আপনার লোকেশন শেয়ার করুন' },
      text: { en: `${name} wants to see where you are`, bn: `${name} জানতে চান আপনি কোথায় আছেন` },
      about: { TypeId: 6 },
      data: { ScreenName: 'LocationShare', ScreenParameter: '{}' },
    };
    notify(phone, news, world);
    return {};
  },

  CHECK_AVAILABLE_BALANCE: (_sent, { world, phone }) => ({
    HasAvailableBalance: walletOf(phone, world).userCredit >= CHECK_FEE,
  }),

  /** Of the person it tells nothing: anybody can ask for any number. */
  GET_NID_INFORMATION({ NIdNumber }, { world }) {
    const { NIdNumberVerified, NIdImageVerified, Photo } = world.nidCards[NIdNumber] ?? {};
    return { NIdNumberVerified, NIdImageVerified, Photo };
  },

  /** A failed check says nothing against one that succeeded. */
  SAVE_NID_INFORMATION(sent, { world }) {
    if (sent.NIdNumberVerified) world.nidCards[sent.NIdNumber] = sent;
    return {};
  },

  GET_DRIVING_LICENSE: ({ LicenseNumber }, { world }) => world.licences[LicenseNumber] ?? {},

  SAVE_DRIVING_LICENSE({ LicenseNumber, IsLicenseNumberVerified, IsLicenseImageVerified, LicenseImage }, { world }) {
    world.licences[LicenseNumber] = { IsLicenseNumberVerified, IsLicenseImageVerified, LicenseImage };
    return {};
  },
} satisfies Answers;
