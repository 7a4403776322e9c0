/*
 * Asks the browser for the device's position and turns its callbacks into a promise that fails
 * with an `Error`.
 */
import type { Position } from './location';

export const getLocation = ({ isRough = false } = {}) =>
  new Promise<Position>((found, fail) => {
    navigator.geolocation.getCurrentPosition(
      found,
      ({ code, message, PERMISSION_DENIED }) =>
        fail(new Error(code === PERMISSION_DENIED ? 'Permission denied' : message)),
      { enableHighAccuracy: !isRough, timeout: 4000 },
    );
  });
