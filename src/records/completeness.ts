import type { UserInfoRecord } from './accounts';
import { isCustomer, isDriver } from './roles';
import type { VehicleRecord } from './vehicles';

/** Only a customer's profile can be complete; staff are always asked to look at theirs. */
export const isProfileComplete = (user: UserInfoRecord | null) =>
  !user || (isCustomer(user) && !!user.Name && !!user.Email && !!user.Address);

/** Every vehicle should have its yearly subscription. */
export const hasAllSubscriptions = (user: UserInfoRecord | null, vehicles: VehicleRecord[] = []) =>
  isDriver(user) || vehicles.every(({ IsSerViceCalendarCreated }) => IsSerViceCalendarCreated);

/** One health check is free for a vehicle of which everything is known. */
export const hasFreeCheck = (vehicle: VehicleRecord) =>
  !vehicle.CallForActionServiceAssumed &&
  !!vehicle.Brand &&
  !!vehicle.Model &&
  !!vehicle.ManufactureYear &&
  !!vehicle.FitnessExpiryDate &&
  !!vehicle.InsuranceExpiryDate &&
  !!vehicle.TaxTokenExpiryDate;
