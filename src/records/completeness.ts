import type { UserInfoRecord } from './accounts';
import type { VehicleRecord } from './vehicles';

/** Only a customer's profile can be complete; staff are always asked to look at theirs. */
export const isProfileComplete = (user: UserInfoRecord | null) =>
  !user || (user.Role === 'customer' && !!user.Name && !!user.Email && !!user.Address);

/** Every vehicle should have its yearly subscription. */
export const hasAllSubscriptions = (user: UserInfoRecord | null, vehicles: VehicleRecord[] = []) =>
  user?.Role === 'driver' || vehicles.every(({ IsSerViceCalendarCreated }) => IsSerViceCalendarCreated);
