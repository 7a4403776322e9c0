/*
 * Makes up what a recorded trip looked like: its road, speeds, score and counts. A stored trip
 * holds little more than id, start and length, so the rest is worked out anew at each call from
 * these and from draws keyed by the id. The road comes first, as points on a grid of streets
 * turned into coordinates; the texts and the figures for the app are then read off it.
 */
import type { TripRecord } from '#/records/monitoring';
import { chance } from '../../chance';
import { STREETS } from '../../maps';
import type { World } from '../../world';
import type { RecordedTrip } from '../../worlds/monitoring';

/**
 * A running trip has null seconds and is measured up to now, so its figures grow between two
 * calls.
 */
const secondsOf = ({ start, seconds }: RecordedTrip) => seconds ?? Math.round((Date.now() - Date.parse(start)) / 1000);

/** Every twentieth trip is recorded as closely as any can be. */
const pointsOf = ({ id }: RecordedTrip) => (id % 20 ? 60 + Math.round(80 * chance(id)) : 2000);

/** A street is so long, in km. */
const BLOCK = 0.28;
const START = { x: Math.round(((90.39 + 180) / 360) * STREETS), y: 56_690 };

/**
 * The inverse of the Web Mercator projection on a grid STREETS wide: x = 0 is longitude -180, and
 * y at half the grid is the equator. Greater y lies further south.
 */
const placeAt = (x: number, y: number) => ({
  latitude: (Math.atan(Math.sinh((0.5 - y / STREETS) * 2 * Math.PI)) * 180) / Math.PI,
  longitude: (x / STREETS) * 360 - 180,
});

/** Through the streets of the town, with a turn now and then. */
export function roadOf(trip: RecordedTrip) {
  const count = pointsOf(trip);
  const hours = secondsOf(trip) / 3600 / count;
  let { x, y } = START;
  let [right, down] = [1, 0];
  let toCrossing = 1;
  return Array.from({ length: count }, (_, at) => {
    // Two waves around 42 km/h, held between 4 and 92, so the car doesn't stand still or roll
    // backwards.
    const speed = Math.round(10 * Math.max(4, 42 + 36 * Math.sin(at / 23 + trip.id) + 14 * Math.sin(at / 5))) / 10;
    let way = (speed * hours) / BLOCK;
    // One step may pass several crossings: 56 km/h for 0.01 hours is 0.56 km, or two blocks.
    while (way >= toCrossing) {
      // Rounding puts the crossing back on whole numbers, so errors don't pile up and the draw
      // below gets exact coordinates.
      [x, y] = [Math.round(x + right * toCrossing), Math.round(y + down * toCrossing)];
      way -= toCrossing;
      toCrossing = 1;
      const luck = chance(trip.id, x, y);
      // Both cases are right-angled turns: from east [1, 0] the first leads south, the second
      // north. From 0.4 on it goes straight ahead.
      if (luck < 0.4) [right, down] = luck < 0.28 ? [down, right] : [-down, -right];
    }
    toCrossing -= way;
    [x, y] = [x + right * way, y + down * way];
    return { ...placeAt(x, y), speed };
  });
}

export const routeText = (road: ReturnType<typeof roadOf>) =>
  road.map(({ latitude, longitude }) => `${latitude.toFixed(6)},${longitude.toFixed(6)}`).join('|');

/** The same as it lies on the roads, which not every trip has. */
export const roadText = (road: ReturnType<typeof roadOf>) =>
  JSON.stringify({
    snappedPoints: road.map(({ latitude, longitude }, originalIndex) => ({
      location: { latitude, longitude },
      originalIndex,
    })),
  });

/** "D: 0 H: 2 M: 3 S: 0" */
function lengthText(seconds: number) {
  // 7384 seconds become D: 0 H: 2 M: 3 S: 4.
  const [days, hours, minutes] = [seconds / 86_400, (seconds / 3600) % 24, (seconds / 60) % 60].map(Math.floor);
  return `D: ${days} H: ${hours} M: ${minutes} S: ${seconds % 60}`;
}

/**
 * A draw of 0.5 gives 7; the second argument keeps this draw apart from the others of the trip.
 */
export const scoreOf = ({ id }: RecordedTrip) => Math.round(40 + 60 * chance(id, 2)) / 10;

/** What the app is told of a trip. */
export function described(trip: RecordedTrip, { evidence }: World): TripRecord {
  const { id, start } = trip;
  const road = roadOf(trip);
  const speeds = road.map(({ speed }) => speed);
  const some = (what: number, most: number) => Math.floor(most * chance(id, what));
  // Speeding is counted by stretches above 80, not by points: 78, 85, 90, 70, 82 counts 2.
  // Distance is mean speed times hours, to one decimal: 42 km/h for 1800 seconds is 42 * 5 = 210,
  // so 21 km.
  return {
    id,
    tripscore: scoreOf(trip),
    tripdatetime: start,
    triplength: lengthText(secondsOf(trip)),
    isRunning: trip.seconds === null,
    numDrowsiness: some(3, 4),
    numPassenger: some(4, 5),
    maxSpeed: Math.max(...speeds),
    numMaxSpeed: speeds.filter((speed, at) => speed > 80 && !(speeds[at - 1]! > 80)).length,
    Distance:
      Math.round((speeds.reduce((sum, speed) => sum + speed, 0) / speeds.length) * (secondsOf(trip) / 360)) / 10,
    FaceAvailablePercentage: 70 + some(5, 31),
    SpeedbreakerCount: some(6, 5),
    HasEvidence: Number(evidence.some(({ TripId }) => TripId === id)),
    RecordVideo: true,
    routeString: routeText(road),
    speedString: speeds.join(),
  };
}
