import { ask, isRefusal } from './calls';
import type { Endpoint } from './endpoints';
import { renew, renewed } from './queries';
import { refreshSession } from './refreshSession';

/**
 * What is declined may be so for what is known here: a price that has changed, the kind of a vehicle, a garage, the
 * user's own technician or a free check that is gone. The next press finds what stands now.
 */
export async function sendOrder<Sent extends object, Data extends object>(endpoint: Endpoint<Sent, Data>, sent: Sent) {
  try {
    return await ask(endpoint, sent);
  } catch (error) {
    if (isRefusal(error)) {
      void refreshSession();
      await renewed(renew('price', 'technician', 'vehicle'));
    }
    throw error;
  }
}
