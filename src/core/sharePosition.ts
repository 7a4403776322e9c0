/*
 * Merges a position into the cloud document under the user's phone number, if he shares it and his
 * role permits.
 */
import { cloudDocuments } from '#/device/cloud';
import type { Place } from '#/device/map/types';
import type { UserInfoRecord } from '#/records/accounts';
import { maySharePosition } from '#/records/roles';
import { getSession } from '#/state/session';

/**
 * As a type guard it also rules out null, so Phone can be read below.
 */
export const isSharing = (user: UserInfoRecord | null): user is UserInfoRecord =>
  !!user?.IsSharingLocation && maySharePosition(user);

export async function sharePosition({ latitude, longitude }: Place) {
  const { userInfo } = getSession();
  if (isSharing(userInfo)) {
    await cloudDocuments.merge('driverLocations', userInfo.Phone, { coords: { latitude, longitude } });
  }
}
