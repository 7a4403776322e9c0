import type { Position } from './location';

export const getLocation = () =>
  new Promise<Position>((found, fail) => {
    navigator.geolocation.getCurrentPosition(
      found,
      ({ code, message, PERMISSION_DENIED }) =>
        fail(new Error(code === PERMISSION_DENIED ? 'Permission denied' : message)),
      { enableHighAccuracy: true, timeout: 4000 },
    );
  });
