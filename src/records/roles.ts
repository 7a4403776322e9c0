import type { TextKey } from '#/i18n/texts';
import type { Role, UserInfoRecord } from './accounts';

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

/** The people of a garage: its technicians and its owner. */
export const isGarage = (role: Role | undefined) => role === 'sp' || role === 'go';

/** Garages and the contact centre serve customers, whom they find by phone. */
export const isStaff = (user: UserInfoRecord | null) => !!user && (isGarage(user.Role) || user.isContactCenterAdmin);

/** Whoever orders services for customers, and not for himself. */
export const ordersForOthers = (user: UserInfoRecord | null) => isStaff(user) || user?.Role === 'fa';

/** Every other role is a request, which the office grants. */
export const isFreeChoice = (role: Role) => role === 'customer' || role === 'driver';
