import * as Location from 'expo-location';
import { inFront } from './front';
import { allowLocation } from './location';
import { TRACKER } from './positions';

/** Follows the device's position, also while the app is in the background. The user is asked to allow it first. */
export async function startTracker(onRefused: () => void) {
  const isAllowed = await allowLocation().then(
    () => true,
    () => false,
  );
  if (!isAllowed) return onRefused();
  // Android lets it start only there, and the question may still lie over the app.
  await inFront();
  // Also when it still runs from before a restart: only a fresh start lets it go on in the background.
  await Location.startLocationUpdatesAsync(TRACKER, {
    accuracy: Location.Accuracy.High,
    distanceInterval: 50,
    timeInterval: 10_000,
    activityType: Location.ActivityType.AutomotiveNavigation,
    pausesUpdatesAutomatically: false,
    showsBackgroundLocationIndicator: true,
    foregroundService: {
      notificationTitle: 'Background tracking',
      notificationBody: 'enabled',
      killServiceOnDestroy: true,
    },
  });
}

export async function stopTracker() {
  if (await Location.hasStartedLocationUpdatesAsync(TRACKER)) await Location.stopLocationUpdatesAsync(TRACKER);
}
