import { resetJobCard } from './jobCards';
import { resetLastChoices } from './lastChoices';
import { showToast } from './toast';

/** Forgets everything that belongs to the user who signs out. */
export function resetStore() {
  resetJobCard();
  resetLastChoices();
  showToast('');
}
