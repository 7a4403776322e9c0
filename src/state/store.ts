import { resetCustomer } from './customer';
import { resetJobCard } from './jobCards';
import { resetTrip } from './openTrip';
import { showToast } from './toast';

/** Forgets everything that belongs to the user who signs out. */
export function resetStore() {
  resetCustomer();
  resetJobCard();
  resetTrip();
  showToast('');
}
