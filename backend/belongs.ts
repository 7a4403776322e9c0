import type { MySPInfo, UserInfoRecord } from '#/records/accounts';
import { nationalPhone, wholePhone } from '#/records/phone';
import {
  isContactCentre,
  isDriver,
  isFreeChoice,
  isFuelAttendant,
  isSupplier,
  mayManageGarage,
  worksForGarage,
} from '#/records/roles';
import { approvals } from '#/records/staff';
import type { Caller } from './answers';
import type { World } from './world';

export type Somebody = Pick<Caller, 'user' | 'world'>;

/** A garage by its number, a supplier by his code, the owner of driven cars by his phone. */
type Employer = number | string;

/** For whom somebody drives, with an account or without: of all who have him on their lists the one who added him first. */
export function ownerOfDriver(phone: string, { drivers, users, laterOwners }: World) {
  const { Role = 'driver' } = users[phone] ?? {};
  const records = drivers.filter(({ Phone, owner }) => owner !== phone && nationalPhone(Phone) === phone);
  const record = records.find(({ owner }) => owner === laterOwners[phone]) ?? records[0];
  return (isFreeChoice(Role) && record?.owner) || null;
}

export const ownerOfDriven = ({ user, world }: Somebody) => ownerOfDriver(nationalPhone(user.Phone), world);

/** Whom somebody has joined, whatever has come of it. Guests have joined nobody. */
export function employerOf({ user, world }: Somebody): Employer | null {
  if (isDriver(user)) return ownerOfDriven({ user, world });
  if (isSupplier(user)) return user.PartsSupplierCode;
  return worksForGarage(user) ? (user.ServiceProviderAdditionalInformation?.ServiceProviderId ?? null) : null;
}

export const approvalOf = ({ Phone }: UserInfoRecord, world: World) =>
  world.approvals[nationalPhone(Phone)] ?? approvals.active;

/** Garages have it in their people's records, suppliers apart from them. It counts once they are approved. */
export const isToManage = (user: UserInfoRecord, { managers }: World) =>
  isSupplier(user) ? user.IsPartsSupplierOwner || !!managers[nationalPhone(user.Phone)] : mayManageGarage(user);

type Standing = 'nothing' | 'pending' | 'member' | 'manager';

/** What somebody is to an employer now: all rights that follow from work are asked of this. */
export function standingOf(somebody: Somebody, employer: Employer | null): Standing {
  const { user, world } = somebody;
  if (!employer || employerOf(somebody) !== employer) return 'nothing';
  if (isDriver(user)) return 'member';
  const approval = approvalOf(user, world);
  if (approval !== approvals.active) return approval === approvals.pending ? 'pending' : 'nothing';
  return isToManage(user, world) ? 'manager' : 'member';
}

/** Whoever waits to be approved, or was dismissed, doesn't. */
export const worksAt = (somebody: Somebody, employer: Employer | null) =>
  ['member', 'manager'].includes(standingOf(somebody, employer));

/** In his job, whatever it is. */
export const isWorking = (somebody: Somebody) => worksAt(somebody, employerOf(somebody));
export const isManager = (somebody: Somebody) => standingOf(somebody, employerOf(somebody)) === 'manager';

/** Why somebody can't do the work of his role yet, if that will change: he waits, or never said where he works. */
export function whyNotYet(somebody: Somebody) {
  const employer = employerOf(somebody);
  if (standingOf(somebody, employer) === 'pending') return 'You can do this once you are approved';
  if (!employer && worksForGarage(somebody.user))
    return 'You have no garage yet. Please enter its code in your profile.';
  return undefined;
}

/** Garages and the contact centre look after customers, whom they find by phone. */
export const servesCustomers = (somebody: Somebody) =>
  isContactCentre(somebody.user) || (worksForGarage(somebody.user) && isWorking(somebody));

/** Fuel attendants order for them, too, and no more. */
export const mayOrderForOthers = (somebody: Somebody) => servesCustomers(somebody) || isFuelAttendant(somebody.user);

/** A customer's technician. If he uses the app himself, he says who he is, and his garage is the one where he works now. */
export function atWork<Technician extends Pick<MySPInfo, 'Name' | 'WorkshopName' | 'Address'>>(
  technician: Technician,
  phone: string,
  world: World,
): Technician {
  const user = world.users[nationalPhone(phone)];
  const garage = user && worksForGarage(user) && world.garages.find(({ Id }) => worksAt({ user, world }, Id));
  if (!garage) return technician;
  return { ...technician, Name: user.Name || technician.Name, WorkshopName: garage.Name, Address: garage.Address };
}

/** A user's record as he reads it: it says for whom he works or drives now, and under what name. */
export function profileOf(somebody: Somebody): UserInfoRecord {
  const { world } = somebody;
  const { MySPInfo } = somebody.user;
  const user = { ...somebody.user, MySPInfo: MySPInfo && atWork(MySPInfo, MySPInfo.Phone, world) };
  if (worksForGarage(user)) {
    if (!isWorking(somebody)) return { ...user, ServiceProviderAdditionalInformation: null };
    const garage = world.garages.find(({ Id }) => Id === employerOf(somebody));
    return garage ? { ...user, Workshop: garage.Name, WorkshopAddress: garage.Address } : user;
  }
  const owner = ownerOfDriven(somebody);
  return {
    ...user,
    CarOwnerPhoneForDriver: owner && wholePhone(owner),
    CarOwnerNameForDriver: (owner && world.users[owner]?.Name) || null,
  };
}
