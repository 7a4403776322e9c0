import type {
  FullProfileUpdatePayload,
  ProfileUpdatePayload,
  ProfileUpdateReply,
  UserInfoRecord,
} from '#/records/accounts';
import { withoutEmpty } from '#/records/drivers';
import { notificationTypes } from '#/records/messageTypes';
import { nationalPhone } from '#/records/phone';
import { isDriver, isFreeChoice, isRoleRequest, isSupplier, worksForGarage } from '#/records/roles';
import { approvals } from '#/records/staff';
import { nextId, Refusal, type Answers, type Caller } from '../../answers';
import { isManager } from '../../belongs';
import { notify, type News } from '../../notify';
import { newGarage, type Garage } from '../../sample/garages';
import { usualTerms } from '../../sample/users';
import { checkVersion } from '../../versions';
import type { World } from '../../world';
import { reemploy, takeUpDriving } from '../drivers';
import { codeOf, garageOf, isSameCode } from '../garages';
import { isExpertise } from '../garageSetup';
import { aboutHim, colleagues, nameOf, tellApproved } from '../staff';

export const profiles = {
  UPDATE_USER_PROFILE: saveProfile,
  UPDATE_USER_PROFILE_V3: saveProfile,

  UPDATE_LANGUAGE({ language }, { user }) {
    user.CurrentLanguage = language;
    return {};
  },

  GET_FILLING_STATION({ FillingStationCode }, { world }) {
    const FuelStation = stationOf(world, FillingStationCode);
    if (!FuelStation) throw new Refusal('No fuel station has this code');
    return { FuelStation };
  },

  GET_GARAGE_DETAILS({ GarageCode }, { world }) {
    const garage = garageOf(world, GarageCode);
    if (!garage) throw new Refusal('No garage has this code');
    const { Expertise, Name, Address } = garage;
    return { GarageDetails: { Expertise, Name, WorkshopName: Name, Address, WorkshopAddress: Address } };
  },
} satisfies Answers;

const stationOf = (world: World, code: string | null) =>
  world.stations.find((one) => isSameCode(one.FillingStationCode, code));

/** Whoever runs the parts business of that code. */
const supplierOf = (world: World, code: string | null) =>
  Object.values(world.users).find(
    ({ IsPartsSupplierOwner, PartsSupplierCode: own }) => IsPartsSupplierOwner && own && isSameCode(own, code),
  );

/** What belongs to a role goes with it. */
const withoutWork: Partial<UserInfoRecord> = {
  isGarageOwner: false,
  UserType: 1,
  FillingStationCode: null,
  FuelStationId: null,
  garageCode: null,
  Workshop: null,
  WorkshopAddress: null,
  Skill: null,
  PartsSupplierCode: null,
  IsPartsSupplierOwner: false,
  ServiceProviderAdditionalInformation: null,
};

/** What a save of a profile may change. */
export function contentOf(user: UserInfoRecord) {
  const { Name, Email, AlternatePhone, Address, Role } = user;
  const work = Object.keys(withoutWork).map((field) => user[field as keyof UserInfoRecord]);
  return { Name, Email, AlternatePhone, Address, Role, work };
}

/** He finds again what is his own: the code of his business here, while a garage names its owner itself. */
function changeRole(user: UserInfoRecord, changes: Partial<UserInfoRecord>, world: World) {
  const phone = nationalPhone(user.Phone);
  if (user.IsPartsSupplierOwner && user.PartsSupplierCode) world.businesses[phone] = user.PartsSupplierCode;
  const wasDriver = isDriver(user);
  reemploy([phone], world, () => {
    Object.assign(user, withoutWork, changes);
    if (wasDriver !== isDriver(user)) takeUpDriving(phone, !wasDriver, world);
  });
}

/** Anybody can be a customer or a driver; the other roles are noted as a request, for the office to grant. */
function saveProfile(
  sent: ProfileUpdatePayload & Partial<FullProfileUpdatePayload>,
  { world, user, phone }: Caller,
): ProfileUpdateReply {
  checkVersion(sent.Version, contentOf(user));
  const owner = garageOf(world, sent.garageCode)?.owner;
  if (sent.isGarageOwner && owner && owner !== phone)
    throw new Refusal('This workshop has an existing owner. Please create your own workshop.');
  const isRequest = isRoleRequest(sent, user);
  if (isRequest && sent.role === 'ps' && !sent.IsPartsSupplierOwner && !supplierOf(world, sent.SupplierCode))
    throw new Refusal('No supplier has this code');

  user.Name = sent.name || null;
  user.Email = sent.email || null;
  user.AlternatePhone = sent.alternatephone ?? user.AlternatePhone;
  user.Address = sent.address ?? user.Address;
  if (isRequest) {
    const open = world.roleRequests[phone];
    const isSame = open?.role === sent.role && open.isGarageOwner === sent.isGarageOwner;
    // The form doesn't show what an open request has said already.
    world.roleRequests[phone] = isSame ? { ...open, ...withoutEmpty(sent) } : sent;
  }
  if (!isRequest && isFreeChoice(sent.role)) {
    // Whoever let his customers see where he is has not agreed to be followed by the owner of a car.
    const IsSharingLocation = user.IsSharingLocation && isFreeChoice(user.Role);
    changeRole(user, { Role: sent.role, IsSharingLocation }, world);
  }
  // An owner describes his garage himself.
  else if (!isRequest && user.isGarageOwner && isManager({ user, world }))
    Object.assign(user, detailsOf(sent, user, world));

  const { isGarageOwner, Role, Name, AlternatePhone, Email, Address, WorkshopAddress, Skill, FuelStationId } = user;
  return {
    isGarageOwner,
    Role,
    Name,
    AlternatePhone,
    Email,
    Address,
    WorkshopAddress: WorkshopAddress ?? null,
    Skill: Skill ?? null,
    fuelstationId: FuelStationId,
  };
}

/** Where somebody of his role works, from what he entered. */
function detailsOf(sent: ProfileUpdatePayload, user: UserInfoRecord, world: World): Partial<UserInfoRecord> {
  if (sent.role === 'ps') {
    const known = supplierOf(world, sent.SupplierCode);
    // Whoever founds a business has a code of his own, for those who join him.
    const isNew = sent.IsPartsSupplierOwner && known !== user;
    return {
      PartsSupplierCode: isNew
        ? (world.businesses[nationalPhone(user.Phone)] ?? `S-${nextId(world)}`)
        : (known?.PartsSupplierCode ?? null),
      IsPartsSupplierOwner: sent.IsPartsSupplierOwner,
    };
  }
  if (sent.role === 'fa') {
    const station = stationOf(world, sent.FillingStationCode);
    return { FillingStationCode: station?.FillingStationCode ?? null, FuelStationId: station?.Id ?? null };
  }
  const garage = garageOf(world, user.isGarageOwner ? ownGarage(sent, user, world) : sent.garageCode);
  return {
    garageCode: garage ? codeOf(garage) : null,
    Workshop: garage?.Name ?? null,
    WorkshopAddress: garage?.Address ?? null,
    Skill: garage?.Expertise ?? null,
  };
}

/**
 * Gives a user a role in place of the one that he had. If he asked for it, he also gets the garage, station or supplier
 * that his request named, unless the office says another.
 */
export function grantRole(world: World, user: UserInfoRecord, granted: Partial<UserInfoRecord>) {
  const phone = nationalPhone(user.Phone);
  const request = world.roleRequests[phone];
  changeRole(user, { IsSharingLocation: false, ...granted }, world);
  // What those said of him for whom he worked before doesn't count where he works now.
  delete world.approvals[phone];
  delete world.managers[phone];
  const isAsked = request?.role === user.Role;
  if (isAsked) {
    delete world.roleRequests[phone];
    Object.assign(user, detailsOf(request, user, world), withoutEmpty(granted));
  }
  // Unasked, whoever runs a garage or a parts business has his own again.
  const own = user.isGarageOwner && world.garages.find(({ owner }) => owner === phone);
  if (own) user.garageCode ??= codeOf(own);
  if (user.IsPartsSupplierOwner) user.PartsSupplierCode ??= world.businesses[phone] ?? null;
  if (worksForGarage(user)) {
    user.UserType = 3;
    // Who has joined no garage does the work of none.
    const garage = garageOf(world, user.garageCode);
    if (garage)
      user.ServiceProviderAdditionalInformation ??= {
        ServiceProviderId: garage.Id,
        CanManageGarage: user.isGarageOwner,
        AdvancedProfileUpdated: null,
        ...usualTerms,
      };
  }
  const isPlaced = granted.garageCode || granted.PartsSupplierCode || user.isGarageOwner || user.IsPartsSupplierOwner;
  if (isAsked && !(!isPlaced && waitsForColleagues(user, world))) tellApproved(phone, world);
}

/** Whom the office hasn't placed itself is let in by those whose code he gave, if there is anybody who can. */
function waitsForColleagues(user: UserInfoRecord, world: World) {
  const phone = nationalPhone(user.Phone);
  const managers = colleagues({ user, world }).filter((one) => one !== user && isManager({ user: one, world }));
  if (!managers.length) return false;
  world.approvals[phone] = approvals.pending;
  const names = managers.map(nameOf).join(', ');
  const waits = {
    title: { en: 'You still have to be let in', bn: 'আরেকটি এপ্রুভাল বাকি আছে' },
    text: { en: `This can be done by ${names}`, bn: `এপ্রুভ করতে পারেন: ${names}` },
  };
  notify(phone, { ...waits, ...aboutHim }, world);
  const asks: News = {
    title: { en: `${nameOf(user)} wants to work with you`, bn: `${nameOf(user)} আপনাদের সাথে কাজ করতে চান` },
    text: { en: 'Approve them in your team', bn: 'আপনার টিমে তাঁকে এপ্রুভ করুন' },
    about: { TypeId: notificationTypes.menu },
    opens: { name: isSupplier(user) ? 'TeamList' : 'TechnicianList' },
  };
  managers.forEach(({ Phone }) => notify(nationalPhone(Phone), asks, world));
  return true;
}

/** The garage that an owner asked for, or has already, or else a new one, as he described it. */
function ownGarage(request: ProfileUpdatePayload, user: UserInfoRecord, world: World) {
  const phone = nationalPhone(user.Phone);
  const asked = garageOf(world, request.garageCode);
  // Somebody else may have got it meanwhile.
  const known =
    asked && [phone, null].includes(asked.owner) ? asked : world.garages.find(({ owner }) => owner === phone);
  const garage: Garage = {
    ...newGarage(),
    Id: nextId(world),
    Latitude: 0,
    Longitude: 0,
    ...known,
    Name: request.workshop || known?.Name || user.Name || '',
    Address: request.workshopaddress || known?.Address || user.Address,
    Expertise: isExpertise(request.skill) ? request.skill : (known?.Expertise ?? 'Car'),
    owner: phone,
  };
  world.garages = [...world.garages.filter((one) => one !== known), garage];
  return codeOf(garage);
}
