import type { TextPair } from '#/i18n/texts';
import { papersIn, sentDriver, withoutEmpty, type DriverInfo, type DriverRecord } from '#/records/drivers';
import { notificationTypes } from '#/records/messageTypes';
import { isPhone, nationalPhone, wholePhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import { isCustomer, isDriver } from '#/records/roles';
import { allow, nextId, Refusal, type Answers, type Caller } from '../answers';
import { mayOrderForOthers, ownerOfDriven, ownerOfDriver, servesCustomers } from '../belongs';
import { notify, type News } from '../notify';
import { newDriver } from '../sample/drivers';
import { checkVersion, versionOf } from '../versions';
import { walletOf } from '../wallets';
import type { World } from '../world';
import type { Driver } from '../worlds/drivers';
import { cancelUnpaid, monitoringOf } from './monitoring/subscription';
import { findVehicle, ownerOf } from './vehicles';

/** In taka: for whom has less no national ID card is checked. */
const CHECK_FEE = 20;

/** The hours at which somebody can be hired as a driver. */
const offerOf = (phone: string, { shares }: World) =>
  shares.find(({ ResourceType, provider }) => ResourceType === resourceIds.DRIVER && provider === phone);

const phoneOf = ({ Phone }: Pick<Driver, 'Phone'>) => nationalPhone(Phone);

function describedDriver(known: Driver, world: World): DriverRecord {
  const { owner, monitored, ...driver } = known;
  const user = world.users[nationalPhone(driver.Phone)];
  return {
    ...driver,
    Version: versionOf(contentOf(known)),
    ...monitoringOf(known, world),
    vehicleId: world.vehicles.find(({ DriverId }) => DriverId === driver.Id)?.Id ?? null,
    driverUserId: user?.Id ?? null,
    HasResourceSharing: !!offerOf(phoneOf(known), world),
    IsLocationSharing: !!user?.IsSharingLocation && ownerOfDriven({ user, world }) === owner,
  };
}

/** What a save may change, besides his car. */
function contentOf(driver: Driver) {
  const { Name, Phone, ImageUrl, MaxSpeedLimit, HasSteadix, IsOwnerAsDriver } = driver;
  return { Name, Phone, ImageUrl, MaxSpeedLimit, HasSteadix, IsOwnerAsDriver, ...papersIn(driver) };
}

/** Who has this number: all that anybody learns of a driver who isn't his. */
function personWith(phone: string, world: World): DriverInfo | null {
  const records = world.drivers.filter((one) => phoneOf(one) === phone);
  const known = records.find(({ owner }) => owner === phone) ?? records[0];
  const Name = known?.Name || world.users[phone]?.Name;
  return Name ? { Name, Phone: wholePhone(phone), ImageUrl: known?.ImageUrl ?? null } : null;
}

/** One of the caller's drivers. Whoever serves customers gives their cars to theirs, and changes nothing of them. */
function findDriver(id: number, caller: Caller, isServed = false) {
  const driver = caller.world.drivers.find(({ Id }) => Id === Number(id));
  if (!driver || (driver.owner !== caller.phone && !(isServed && servesCustomers(caller))))
    throw new Refusal('This driver was not found');
  return driver;
}

/** What somebody has entered of himself, and keeps whoever has him on his list. */
const ownRecord = (phone: string, { drivers }: World) =>
  drivers.find((one) => one.owner === phone && phoneOf(one) === phone);

/** The driver with this phone among those of the caller; a driver himself stands among those of his owner. */
export function driverWith(wanted: string, { world, user, phone }: Caller) {
  const owner = (wanted === phone && isDriver(user) && ownerOfDriven({ user, world })) || phone;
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

/** Whoever comes back is monitored as long as was paid. */
function addDriver(phone: string, owner: string, world: World) {
  const former = world.formerDrivers.find((one) => one.owner === owner && phoneOf(one) === phone);
  const driver: Driver = {
    ...newDriver(former?.Id ?? nextId(world), phone, owner),
    ...withoutEmpty(personWith(phone, world) ?? {}),
    monitored: former?.monitored,
  };
  world.formerDrivers = world.formerDrivers.filter((one) => one !== former);
  world.drivers.push(driver);
  return driver;
}

/**
 * Changes who has these people on his list. Whoever drives for somebody else by then hears of it; his hours are his own
 * again, and where he is nobody sees until he says so.
 */
export function reemploy<Reply>(phones: string[], world: World, change: () => Reply) {
  const people = [...new Set(phones)].map((phone) => ({ phone, before: ownerOfDriver(phone, world) }));
  const reply = change();
  people.forEach(({ phone, before }) => {
    const owner = ownerOfDriver(phone, world);
    if (owner === before) return;
    const user = world.users[phone];
    if (user) user.IsSharingLocation = false;
    const share = offerOf(phone, world);
    // Without the app he can't be asked himself: they wait until his owner adds him again.
    if (share && before && user) Object.assign(share, { ResourceId: null, ResourceCommission: 100 });
    if (owner && user) askForPosition(phone, drivesFor(world.users[owner]?.Name ?? owner), world);
  });
  return reply;
}

/**
 * Without the app a number was only mistyped: his hours are under the right one from now on, unless that is somebody whom
 * his owner can't offer, or who has hours of his own.
 */
function correctOffer(driver: Driver, before: string, world: World) {
  const offer = offerOf(before, world);
  if (offer?.ResourceId !== driver.Id || world.users[before]) return;
  const phone = phoneOf(driver);
  const isHis = [phone, ownerOfDriver(phone, world)].includes(driver.owner);
  if (isHis && !offerOf(phone, world)) offer.provider = phone;
  else offer.IsAvailable = false;
}

/** Whoever gives up the role and takes it again drives for the one who added him last. */
export function takeUpDriving(phone: string, isDriver: boolean, { drivers, laterOwners }: World) {
  const last = drivers.findLast((one) => phoneOf(one) === phone && one.owner !== phone);
  if (!isDriver || phone in laterOwners) laterOwners[phone] = (isDriver && last?.owner) || null;
}

const drivesFor = (name: string) => ({
  title: { en: `You drive for ${name} now`, bn: `আপনি এখন ${name} এর ড্রাইভার` },
  text: { en: 'Share your location if they may see where you are', bn: 'চাইলে তাঁর সাথে আপনার লোকেশন শেয়ার করুন' },
});

/** Whoever has left somebody who forgot to remove him learns why he doesn't see the cars of the next one. */
function tellOfSecondOwner(phone: string, second: string, { world }: Caller) {
  const owner = ownerOfDriver(phone, world);
  if (!owner || [owner, phone].includes(second) || !world.users[phone]) return;
  const [first, other] = [owner, second].map((one) => world.users[one]?.Name ?? one);
  const news: News = {
    title: {
      en: `${other} has added you as a driver`,
      bn: `${other} আপনাকে ড্রাইভার হিসেবে যোগ করেছেন`,
    },
    text: {
      en: `In the app you still drive for ${first}. If that is over, ask them to remove you.`,
      bn: `অ্যাপে আপনি এখনও ${first} এর ড্রাইভার। সেই কাজ শেষ হয়ে থাকলে তাঁকে বলুন আপনাকে রিমুভ করতে।`,
    },
    about: { TypeId: notificationTypes.menu },
    // From there he can call his owner.
    opens: { name: 'UserProfile_Screen' },
  };
  notify(phone, news, world);
}

/** A tap leads to where he turns it on. */
const askForPosition = (phone: string, words: Record<'title' | 'text', TextPair>, world: World) =>
  notify(phone, { ...words, about: { TypeId: notificationTypes.menu }, opens: { name: 'LocationShare' } }, world);

type Paper = 'NID' | 'License';

/**
 * Under what the marks of a paper are kept: by its number for the driver himself, and for whoever has had him the longest.
 * What others find out they keep for themselves.
 */
function keyFor(paper: Paper, number: string, { world, phone }: Caller) {
  const holder = world.drivers.find((one) => one[paper] === number);
  return !holder || [holder.owner, phoneOf(holder)].includes(phone) ? number : `${number} ${phone}`;
}

/** Of somebody else's paper nobody learns more than that its number is right. */
function marksOf<Marks extends object>(
  all: Record<string, Marks>,
  paper: Paper,
  number: string,
  isNumber: keyof Marks,
  caller: Caller,
): Partial<Marks> {
  const own = all[keyFor(paper, number, caller)];
  const known = own ?? all[number];
  return own || !known ? { ...known } : ({ [isNumber]: known[isNumber] } as Partial<Marks>);
}

export const drivers = {
  GET_DRIVER_LIST({ CustomerPhone }, caller) {
    const { world, phone } = caller;
    const owner = nationalPhone(CustomerPhone ?? '') || phone;
    const isHis = owner === phone || servesCustomers(caller);
    allow(isHis || mayOrderForOthers(caller));
    const list = world.drivers.filter((one) => one.owner === owner).map((one) => describedDriver(one, world));
    if (owner === phone) return { list };
    // Whoever serves a customer needs to reach his drivers; who only orders for him, no more than their names.
    const hidden = { ...papersIn(), ...(!isHis && { Phone: '', ImageUrl: null }) };
    return { list: list.map((driver) => ({ ...driver, ...hidden })) };
  },

  GET_DRIVER({ driverPhone }, caller) {
    const { world, phone } = caller;
    const wanted = nationalPhone(driverPhone);
    const { driver } = driverWith(wanted, caller);
    if (!driver) return {};
    // What he has entered himself he finds again, whatever his owner has on him.
    const own = wanted === phone ? ownRecord(phone, world) : undefined;
    const papers = { ...papersIn(driver), ...withoutEmpty(papersIn(own)) };
    return { driverInfo: { ...describedDriver(driver, world), ...papers } };
  },

  GET_DRIVER_FOR_ADD_FROM_PHONE({ driverPhone }, caller) {
    const { world } = caller;
    const wanted = nationalPhone(driverPhone);
    allow(isCustomer(caller.user) || wanted === caller.phone);
    const own = driverWith(wanted, caller).driver;
    if (own) return { driverInfo: describedDriver(own, world) };
    return { driverInfo: personWith(wanted, world) };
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
    const before = chosen ?? withPhone;
    // What somebody leaves empty who adds a known driver again, he doesn't know.
    const isAdded = !chosen && !isSelf;
    if (before && (sent.Version || isAdded)) checkVersion(sent.Version, contentOf(before));
    const numberBefore = before && phoneOf(before);
    const driver = reemploy([wanted, numberBefore ?? ''], world, () => {
      const known = before ?? addDriver(wanted, owner, world);
      // With another number he is somebody else, whom others may have added before.
      if (phoneOf(known) !== wanted) world.drivers = [...world.drivers.filter((one) => one !== known), known];
      return Object.assign(known, isAdded ? withoutEmpty(sentDriver(sent)) : sentDriver(sent));
    });
    if (numberBefore !== wanted) {
      if (numberBefore) correctOffer(driver, numberBefore, world);
      tellOfSecondOwner(wanted, owner, caller);
    }
    // He shows it to his owner, and keeps it for himself.
    if (isSelf && owner !== phone)
      Object.assign(ownRecord(phone, world) ?? addDriver(phone, phone, world), sentDriver(sent));
    const { vehicleId } = sent;
    if (!isSelf && (vehicleId || (vehicleId === null && !isAdded))) give(vehicleId, driver, caller);
    return { DriverId: driver.Id };
  },

  DELETE_DRIVER({ driverId }, caller) {
    const { world } = caller;
    const driver = findDriver(driverId, caller);
    give(null, driver, caller);
    reemploy([phoneOf(driver)], world, () => {
      world.drivers = world.drivers.filter((other) => other !== driver);
    });
    const { Id, owner, Phone, monitored } = driver;
    world.formerDrivers.push({ Id, owner, Phone, monitored });
    cancelUnpaid(Id, world);
    return {};
  },

  ASSIGN_DRIVER_TO_VEHICLE({ vehicleId, ...sent }, caller) {
    if (sent.isSelfDriven) findVehicle(vehicleId, caller).DriverId = null;
    else give(vehicleId, findDriver(sent.driverId, caller, true), caller);
    return {};
  },

  SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING({ driverId }, caller) {
    const { world } = caller;
    const driver = findDriver(driverId, caller);
    if (phoneOf(driver) === caller.phone)
      throw new Refusal('This is your own phone. Only others can share their location with you.');
    const user = world.users[phoneOf(driver)];
    if (!user) throw new Refusal('This driver doesn’t use the app yet. Please ask them to install it.');
    if (ownerOfDriven({ user, world }) !== caller.phone)
      throw new Refusal(
        'This driver can’t share their location with you. Please ask them for whom they drive in the app.',
      );
    const name = caller.user.Name ?? caller.phone;
    const words = {
      title: { en: 'Please share your location', bn: 'আপনার লোকেশন শেয়ার করুন' },
      text: { en: `${name} wants to see where you are`, bn: `${name} জানতে চান আপনি কোথায় আছেন` },
    };
    askForPosition(phoneOf(driver), words, world);
    return {};
  },

  CHECK_AVAILABLE_BALANCE: (_sent, { world, phone }) => ({
    HasAvailableBalance: walletOf(phone, world).userCredit >= CHECK_FEE,
  }),

  /** Of the person it tells nothing: anybody can ask for any number. */
  GET_NID_INFORMATION({ NIdNumber }, caller) {
    const marks = marksOf(caller.world.nidCards, 'NID', NIdNumber, 'NIdNumberVerified', caller);
    const { NIdNumberVerified, NIdImageVerified, Photo } = marks;
    return { NIdNumberVerified, NIdImageVerified, Photo };
  },

  /** A failed check says nothing against one that succeeded. */
  SAVE_NID_INFORMATION(sent, caller) {
    if (sent.NIdNumberVerified) caller.world.nidCards[keyFor('NID', sent.NIdNumber, caller)] = sent;
    return {};
  },

  GET_DRIVING_LICENSE: ({ LicenseNumber }, caller) =>
    marksOf(caller.world.licences, 'License', LicenseNumber, 'IsLicenseNumberVerified', caller),

  SAVE_DRIVING_LICENSE({ LicenseNumber, IsLicenseNumberVerified, IsLicenseImageVerified, LicenseImage }, caller) {
    const marks = { IsLicenseNumberVerified, IsLicenseImageVerified, LicenseImage };
    caller.world.licences[keyFor('License', LicenseNumber, caller)] = marks;
    return {};
  },
} satisfies Answers;
