import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import type { Place } from './map/types';

const TASK = 'location-sharing';

let pass: (place: Place) => Promise<void> | void = () => {};

TaskManager.defineTask<{ locations?: Location.LocationObject[] } | null>(TASK, async ({ data }) => {
  const latest = data?.locations?.at(-1);
  if (latest) await pass(latest.coords);
});

/** Follows the device's position, also while the app is in the background. The user is asked to allow it first. */
export async function startTracker(onMove: typeof pass, onRefused: () => void) {
  pass = onMove;
  const { granted } = await Location.requestForegroundPermissionsAsync();
  if (!granted) return onRefused();
  // Android asks the user to switch location on: while it is off no position comes.
  const isOn = await Location.enableNetworkProviderAsync().then(
    () => true,
    () => false,
  );
  if (!isOn) return onRefused();
  // Also when it still runs from before a restart: only a fresh start lets it go on in the background.
  await Location.startLocationUpdatesAsync(TASK, {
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
  if (await Location.hasStartedLocationUpdatesAsync(TASK)) await Location.stopLocationUpdatesAsync(TASK);
}
