import { storage } from '#/device/storage';
import { BEHIND } from '#/device/time';
import { MATCHES } from '#/state/matches';
import { OPEN_DEEDS } from '#/state/openDeeds';
import { OPEN_PAYMENTS } from '#/state/openPayments';
import { clearSession, dropSecrets, useAuth } from '#/state/session';
import { resetStore } from '#/state/store';
import { TRACKING } from '#/state/tracking';
import { queries } from './queries';

/**
 * What belongs to the device and not to its user, what may have been paid, ordered or sold (whoever signs in again must
 * not do it twice), who waits for him or comes to him, what a driver has yet to report, and whose messages still find
 * this phone. The language goes only with a user who signs out himself.
 */
const KEPT = [
  'hideIntro',
  BEHIND,
  'selectedFilterType',
  'selectedStatus',
  TRACKING,
  'messagesFor',
  'driverData',
  OPEN_PAYMENTS,
  OPEN_DEEDS,
  MATCHES,
];

/** Signs the user out and leaves nothing of him, in memory or on the device, whatever fails on the way. */
export async function endSession() {
  forget();
  clearSession();
  await Promise.all([dropSecrets(), storage.clear(KEPT)]);
}

/** What was known to the user who is gone. */
export function forget() {
  resetStore();
  queries.clear();
}

/** The back end no longer takes the user's token. Nothing of him stays on the device, but what he has open waits for him. */
export async function expireSession() {
  useAuth.setState({ authToken: null, ended: 'expired' });
  await Promise.all([dropSecrets(), storage.clear([...KEPT, 'lang'])]);
}
