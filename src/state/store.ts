import { resetCustomer } from './customer';
import { resetJobCard } from './jobCards';
import { showToast } from './toast';

/** Forgets everything that belongs to the user who signs out. */
export function resetStore() {
  resetCustomer();
  resetJobCard();
  showToast('');
}
