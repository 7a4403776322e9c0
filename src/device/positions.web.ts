import type { Share } from './positions';

/** What becomes of the positions that the tracker finds. */
export let share: Share | undefined;

export const onPosition = (wanted: Share) => void (share = wanted);
