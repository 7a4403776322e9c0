/**
 * Under this name the device keeps that it tells where its user is. On phones the tracker outlives the app: the next start
 * stops it if sharing has ended.
 */
export const TRACKING = 'isTracking';
