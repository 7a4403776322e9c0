import { resetCustomer } from './customer';
import { resetJobCard } from './jobCards';

/** Forgets everything that belongs to the user who signs out. */
export function resetStore() {
  resetCustomer();
  resetJobCard();
}
