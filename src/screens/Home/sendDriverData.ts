import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { storage } from '#/device/storage';
import type { DriverRefuelProof } from '#/records/fuel';
import { parseStored } from '#/records/json';

/**
 * A driver's change of an order that an earlier release could not send. It stays until the back end has it, and is sent
 * under the phone that it names, whoever is signed in by then.
 */
export async function sendDriverData() {
  const stored = parseStored<DriverRefuelProof>(await storage.get('driverData'));
  if (!stored || typeof stored !== 'object') return;
  await ask(ApiEndpoints.CHANGE_ORDER_STATUS, stored)
    .then(() => storage.remove('driverData'))
    .catch(() => {});
}
