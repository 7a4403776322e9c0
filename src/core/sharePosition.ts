import { cloudDocuments } from '#/device/cloud';
import type { Place } from '#/device/map/types';
import type { UserInfoRecord } from '#/records/accounts';
import { isDriver, worksForGarage } from '#/records/roles';
import { getSession } from '#/state/session';

/** Drivers and the staff of garages may let the vehicle's owner see where they are. */
export const isSharing = (user: UserInfoRecord | null): user is UserInfoRecord =>
  !!user?.IsSharingLocation && (isDriver(user) || worksForGarage(user));

export async function sharePosition({ latitude, longitude }: Place) {
  const { userInfo } = getSession();
  if (isSharing(userInfo)) {
    await cloudDocuments.merge('driverLocations', userInfo.Phone, { coords: { latitude, longitude } });
  }
}
