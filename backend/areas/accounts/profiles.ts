import type {
  FullProfileUpdatePayload,
  ProfileUpdatePayload,
  ProfileUpdateReply,
  UserInfoRecord,
} from '#/records/accounts';
import { nationalPhone } from '#/records/phone';
import { isFreeChoice, isRoleRequest } from '#/records/roles';
import { nextId, Refusal, type Answers, type Caller } from '../../answers';
import { newGarage, type Garage } from '../../sample/garages';
import type { World } from '../../world';
import { codeOf, garageOf } from '../garages';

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

const isSame = (one: string, other: string | null) => one.toLowerCase() === other?.trim().toLowerCase();
const stationOf = (world: World, code: string | null) =>
  world.stations.find((one) => isSame(one.FillingStationCode, code));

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

/** Anybody can be a customer or a driver; the other roles are noted as a request, for the office to grant. */
function saveProfile(
  sent: ProfileUpdatePayload & Partial<FullProfileUpdatePayload>,
  { world, user, phone }: Caller,
): ProfileUpdateReply {
  const owner = garageOf(world, sent.garageCode)?.owner;
  if (sent.isGarageOwner && owner && owner !== phone)
    throw new Refusal('This workshop has an existing owner. Please create your own workshop.');

  user.Name = sent.name || null;
  user.Email = sent.email || null;
  user.AlternatePhone = sent.alternatephone ?? user.AlternatePhone;
  user.Address = sent.address ?? user.Address;
  if (isRoleRequest(sent, user)) world.roleRequests[phone] = sent;
  else if (isFreeChoice(sent.role)) Object.assign(user, withoutWork, { Role: sent.role });
  // An owner describes his garage himself.
  else if (user.isGarageOwner)
    Object.assign(user, detailsOf({ ...sent, garageCode: ownGarage(world, user, sent) }, world));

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
function detailsOf(sent: ProfileUpdatePayload, world: World): Partial<UserInfoRecord> {
  if (sent.role === 'ps')
    return { PartsSupplierCode: sent.SupplierCode, IsPartsSupplierOwner: sent.IsPartsSupplierOwner };
  if (sent.role === 'fa') {
    const station = stationOf(world, sent.FillingStationCode);
    return { FillingStationCode: station?.FillingStationCode ?? null, FuelStationId: station?.Id ?? null };
  }
  const garage = garageOf(world, sent.garageCode);
  return {
    garageCode: garage ? codeOf(garage) : null,
    Workshop: garage?.Name ?? null,
    WorkshopAddress: garage?.Address ?? null,
    Skill: garage?.Expertise ?? null,
  };
}

/**
 * Gives a user a role in place of the one that he had. If he asked for it, he also gets the garage, station or supplier
 * that his request named.
 */
export function grantRole(world: World, user: UserInfoRecord, granted: Partial<UserInfoRecord>) {
  const phone = nationalPhone(user.Phone);
  Object.assign(user, withoutWork, granted);
  const request = world.roleRequests[phone];
  if (request?.role === user.Role) {
    delete world.roleRequests[phone];
    const garageCode = user.isGarageOwner ? ownGarage(world, user, request) : request.garageCode;
    Object.assign(user, detailsOf({ ...request, garageCode }, world));
  }
  if (user.Role !== 'sp') return;
  user.UserType = 3;
  user.ServiceProviderAdditionalInformation ??= {
    ServiceProviderId: garageOf(world, user.garageCode)?.Id ?? user.Id,
    CanManageGarage: user.isGarageOwner,
    AdvancedProfileUpdated: null,
    ServicePriceCommission: 10,
    PartsPriceCommission: 5,
    TaskPriceCommission: 10,
    SPInitiatedCommissionPercent: 7,
    SPInitiatedPartsPriceCommission: 3,
  };
}

/** The garage that an owner asked for, or else a new one where he lives, as he described it. */
function ownGarage(world: World, user: UserInfoRecord, request: ProfileUpdatePayload) {
  const known = garageOf(world, request.garageCode);
  const garage: Garage = {
    ...newGarage(),
    Id: nextId(world),
    Latitude: user.Latitude ?? 23.7465,
    Longitude: user.Longitude ?? 90.376,
    ...known,
    Name: request.workshop || known?.Name || user.Name || '',
    Address: request.workshopaddress || known?.Address || user.Address,
    Expertise: request.skill || known?.Expertise || 'Car',
    owner: nationalPhone(user.Phone),
  };
  world.garages = [...world.garages.filter((one) => one !== known), garage];
  return codeOf(garage);
}
