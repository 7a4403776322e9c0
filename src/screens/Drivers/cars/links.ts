import i18next from 'i18next';
import { showToast } from '#/state/toast';

/** Stands for nobody, and for no vehicle, among the ids to choose from. */
export const NONE = 0;

/** Tells that a driver was given a vehicle, or taken off it. */
export const tellLink = (isGiven: boolean) =>
  isGiven ? showToast(i18next.t('driver:assign_success'), 'success') : showToast(i18next.t('driver:remove_success'));
