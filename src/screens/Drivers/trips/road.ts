import type { Place } from '#/device/map';
import { parseStored } from '#/records/json';
import type { TripRoad } from '#/records/monitoring';

/** A point of the road, with the speed there in km/h. */
export interface RoadPoint extends Place {
  speed?: number;
}

interface SnappedPoint {
  location?: { latitude?: number | string; longitude?: number | string };
  originalIndex?: number | null;
}

const placeOf = (latitude: unknown, longitude: unknown): Place => ({
  latitude: parseFloat(String(latitude)),
  longitude: parseFloat(String(longitude)),
});

/** The road of a trip: as it lies on the map's roads, or else as it was recorded. Points that can't be read are left out. */
export function roadOf({ roadString, routeString }: TripRoad, speedString: string | null | undefined): RoadPoint[] {
  const speeds = (speedString ?? '').split(',').map(parseFloat);
  const speedAt = (at: number | null | undefined) => {
    const speed = at === null || at === undefined ? NaN : speeds[at];
    return speed! >= 0 ? { speed } : {};
  };
  const snapped = parseStored<{ snappedPoints?: SnappedPoint[] }>(roadString)?.snappedPoints;
  const points: RoadPoint[] = Array.isArray(snapped)
    ? snapped.map(({ location, originalIndex }) => ({
        ...placeOf(location?.latitude, location?.longitude),
        ...speedAt(originalIndex),
      }))
    : (routeString ?? '').split('|').map((point, at) => {
        const [latitude, longitude] = point.split(',');
        return { ...placeOf(latitude, longitude), ...speedAt(at) };
      });
  return points.filter(({ latitude, longitude }) => Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180);
}

/** How fast somebody was, by the limits of the town and of the open road. */
export const paces = { calm: 50, brisk: 80 } as const;
export type Pace = keyof typeof paces | 'fast';

const paceOf = (speed: number): Pace => (speed <= paces.calm ? 'calm' : speed < paces.brisk ? 'brisk' : 'fast');

/** So many lines can lie on a map without holding it up. */
const MOST = 150;

/**
 * The road in stretches of one pace, each of which begins where the one before ends: a few lines, however many points
 * there are. Between two points whose speed is known it stays the same.
 */
export function stretchesOf(road: RoadPoint[]) {
  const least = Math.ceil(road.length / MOST);
  const stretches: { pace?: Pace; places: Place[] }[] = [];
  for (const { speed, ...place } of road) {
    const last = stretches.at(-1);
    const pace = speed === undefined ? last?.pace : paceOf(speed);
    if (!last) stretches.push({ pace, places: [place] });
    else if (pace === last.pace || last.places.length <= least) last.places.push(place);
    else stretches.push({ pace, places: [last.places.at(-1)!, place] });
  }
  return stretches;
}
