/*
 * Hands the browser's positions to share, with one watch at a time: starting ends the one before.
 */
import { share } from './positions.web';
import type { startTracker as start } from './tracker';

let watch: number | undefined;

/** A browser follows the position only while its page is open. */
export const startTracker: typeof start = async (onRefused) => {
  await stopTracker();
  watch = navigator.geolocation.watchPosition(
    ({ coords }) => void share?.(coords),
    ({ code, PERMISSION_DENIED }) => code === PERMISSION_DENIED && onRefused(),
    { enableHighAccuracy: true },
  );
};

export async function stopTracker() {
  if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  watch = undefined;
}
