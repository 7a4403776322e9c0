import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { storage } from '#/device/storage';
import type { DriverRefuelProof } from '#/records/fuel';
import { parseStored } from '#/records/json';

/** A driver's change of an order that an earlier release could not send. It stays until the back end has it. */
export async function sendDriverData() {
  const stored = parseStored<DriverRefuelProof & { phone?: string }>(await storage.get('driverData'));
  if (!stored || typeof stored !== 'object') return;
  // Whose change it is, the session says.
  const { phone: _, ...change } = stored;
  await ask(ApiEndpoints.CHANGE_ORDER_STATUS, change)
    .then(() => storage.remove('driverData'))
    .catch(() => {});
}
