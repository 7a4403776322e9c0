import { resetCustomer } from './customer';

/** Forgets everything that belongs to the user who signs out. */
export function resetStore() {
  resetCustomer();
}
