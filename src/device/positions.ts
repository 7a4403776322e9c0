import type { LocationObject } from 'expo-location';
import { defineTask } from 'expo-task-manager';
import type { Place } from './map/types';

export type Share = (place: Place) => Promise<void>;

export const TRACKER = 'location-sharing';

/**
 * Says what becomes of the tracker's positions. It has to be said while the app's code starts: when Android has ended the
 * app to save memory, it starts that code alone, without any screen, to hand over the next position.
 */
export const onPosition = (share: Share) =>
  defineTask<{ locations?: LocationObject[] } | null>(TRACKER, async ({ data }) => {
    const latest = data?.locations?.at(-1);
    if (latest) await share(latest.coords);
  });
