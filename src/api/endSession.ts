import { storage } from '#/device/storage';
import { OPEN_DEEDS } from '#/state/openDeeds';
import { OPEN_PAYMENTS } from '#/state/openPayments';
import { clearSession, dropSecrets } from '#/state/session';
import { resetStore } from '#/state/store';
import { queries } from './queries';

/**
 * What belongs to the device and not to its user, what may have been paid, ordered or sold (whoever signs in again must
 * not do it twice), and whose messages still find this phone. The language goes only with a user who signs out himself.
 */
const KEPT = [
  'hideIntro',
  'selectedFilterType',
  'selectedStatus',
  'isTracking',
  'messagesFor',
  OPEN_PAYMENTS,
  OPEN_DEEDS,
];

/** Signs the user out and leaves nothing of him, in memory or on the device, whatever fails on the way. */
export async function endSession(ended: 'signed-out' | 'expired' = 'signed-out') {
  resetStore();
  clearSession(ended);
  queries.clear();
  const kept = ended === 'expired' ? [...KEPT, 'lang'] : KEPT;
  await Promise.all([dropSecrets(), storage.clear(kept)]);
}
