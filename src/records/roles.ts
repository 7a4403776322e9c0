import type { TextKey } from '#/i18n/texts';
import type { ProfileUpdatePayload, Role, UserInfoRecord } from './accounts';

/** The roles to choose from, in the order of the list. */
export const roleNames: Record<Role, TextKey> = {
  customer: 'edit_profile:customer',
  driver: 'edit_profile:driver',
  sp: 'edit_profile:technician',
  go: 'edit_profile:garageOwner',
  fa: 'edit_profile:fuelAssistant',
  ps: 'edit_profile:ps',
};

/** The back end knows a garage owner as "sp" with two marks; to himself he is "go". */
export const effectiveRole = ({
  isGarageOwner,
  UserType,
  Role,
}: Pick<UserInfoRecord, 'isGarageOwner' | 'UserType' | 'Role'>): Role =>
  isGarageOwner && UserType === 3 ? 'go' : Role;

type User = UserInfoRecord | null;

export const hasAccount = (user: User) => !!user;
export const isCustomer = (user: User) => user?.Role === 'customer';
export const isDriver = (user: User) => user?.Role === 'driver';
/** Without an owner to drive for he has cars of his own, as everybody may. */
export const drivesForOwner = (user: User) => isDriver(user) && !!user?.CarOwnerPhoneForDriver;
/** Where he is concerns the owner whose car he drives, whatever he calls himself, or the customers to whom he comes. */
export const maySharePosition = (user: User) =>
  isDriver(user) || worksForGarage(user) || !!user?.CarOwnerPhoneForDriver;
export const isFuelAttendant = (user: User) => user?.Role === 'fa';
export const isSupplier = (user: User) => user?.Role === 'ps';
/** As a technician or as its owner. Whether it has approved him, the back end asks. */
export const worksForGarage = (user: User) => user?.Role === 'sp';

/** Garages have parts to sell, too. */
export const mayBid = (user: User) => isSupplier(user) || worksForGarage(user);

/** The garage's prices, people and figures are his business. */
export const mayManageGarage = (user: User) =>
  worksForGarage(user) && !!user?.ServiceProviderAdditionalInformation?.CanManageGarage;

export const isContactCentre = (user: User) => !!user?.isContactCenterAdmin;

/** Garages and the contact centre serve customers, whom they find by phone. */
export const isStaff = (user: User) => worksForGarage(user) || isContactCentre(user);

/** Whoever orders services for customers, and not for himself. */
export const ordersForOthers = (user: User) => isStaff(user) || isFuelAttendant(user);

/** For a car of his own, as suppliers have them, too. */
export const ordersAsCustomer = (user: User) => isCustomer(user) || isSupplier(user);

/** Anybody can be one of these. */
export const isFreeChoice = (role: Role) => role === 'customer' || role === 'driver';

/** Whether a profile asks for what the office has to grant: another role than the user has, or another place to work. */
export function isRoleRequest(sent: ProfileUpdatePayload, user: UserInfoRecord) {
  const role = sent.isGarageOwner ? 'go' : sent.role;
  if (isFreeChoice(role)) return false;
  const [wanted, own] = {
    fa: [sent.FillingStationCode, user.FillingStationCode],
    ps: [sent.SupplierCode, user.PartsSupplierCode],
    sp: [sent.garageCode, user.garageCode],
    go: [sent.garageCode, user.garageCode],
  }[role];
  const isPromoted = role === 'ps' && sent.IsPartsSupplierOwner !== user.IsPartsSupplierOwner;
  return role !== effectiveRole(user) || isPromoted || (wanted ?? '').toLowerCase() !== (own ?? '').toLowerCase();
}
