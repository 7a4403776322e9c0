import { resetCustomer } from './customer';
import { resetJobCard } from './jobCards';
import { resetOpenDeeds } from './openDeeds';

/** Forgets everything that belongs to the user who signs out. */
export function resetStore() {
  resetCustomer();
  resetJobCard();
  resetOpenDeeds();
}
