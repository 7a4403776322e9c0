import { resetJobCard } from './jobCards';
import { resetLastChoices } from './lastChoices';
import { resetTrip } from './openTrip';
import { showToast } from './toast';

/** Forgets everything that belongs to the user who signs out. */
export function resetStore() {
  resetJobCard();
  resetLastChoices();
  resetTrip();
  showToast('');
}
