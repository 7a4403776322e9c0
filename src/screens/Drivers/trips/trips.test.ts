/*
 * Checks the text for a trip's length, the points read from its stored road and the stretches
 * drawn from them. The road tests go from stored strings to points, the stretch tests start from
 * points made here.
 */
import { expect, test } from 'vitest';
import { roadOf, stretchesOf } from './road';
import { tripLength } from './tripLength';

// The parts are found by their position between single spaces, so the doubled space in the fourth
// row shifts them all and leaves the text empty.
test.each([
  ['D: 0 H: 0 M: 12 S: 5', '12 Min 5 Sec'],
  ['D: 0 H: 2 M: 03 S: 0', '2 Hour 3 Min'],
  ['D: 1 H: 0 M: 0 S: 9', '1 Day 0 Hour 0 Min'],
  ['D:  0 H: 0 M: 12 S: 5', ''],
  ['D: 0 H: 2 M: x S: 0', ''],
  ['D: -1 H: 2 M: 1 S: 0', ''],
  ['Day 1 H: 2 M: 1 S: 0', ''],
  [null, ''],
])('a trip of "%s" took "%s"', (text, length) => {
  expect(tripLength(text)).toBe(length);
});

/**
 * The middle point has no original index and therefore no speed, while the last one takes the
 * second speed, 80.
 */
const snapped = JSON.stringify({
  snappedPoints: [
    { location: { latitude: '23.7', longitude: 90.4 }, originalIndex: 0 },
    { location: { latitude: 23.71, longitude: 90.4 }, originalIndex: null },
    { location: { latitude: 23.72, longitude: 90.4 }, originalIndex: 1 },
  ],
});
/**
 * The empty third point and the unreadable fourth one are dropped, which leaves two points with 30
 * and 80.
 */
const recorded = '23.7,90.4|23.8,90.5||23.9,x';

test.each([
  ['on the roads', { roadString: snapped, routeString: recorded }, [30, undefined, 80]],
  ['as recorded', { roadString: 'null', routeString: recorded }, [30, 80]],
  ['as recorded, where the roads can’t be read', { roadString: '{', routeString: recorded }, [30, 80]],
  ['nowhere', { roadString: null }, []],
])('a trip is drawn %s, with the speed at each point', (_where, road, speeds) => {
  expect(roadOf(road, '30,80').map(({ speed }) => speed)).toEqual(speeds);
});

const drive = (...speeds: (number | undefined)[]) =>
  speeds.map((speed, at) => ({ latitude: 23 + at / 1000, longitude: 90, speed }));

// With seven points a stretch may end once it has two places. The 50 therefore still joins the
// first stretch, and the unknown speed after 50.01 stays brisk.
test('a road changes its colour above 50 and from 80 km/h on, and has no gaps', () => {
  const stretches = stretchesOf(drive(undefined, 50, 50.01, undefined, 79.99, 80, 20));
  expect(stretches.map(({ pace, places }) => [pace, places.length])).toEqual([
    [undefined, 2],
    ['brisk', 4],
    ['fast', 2],
    ['calm', 2],
  ]);
  stretches.slice(1).forEach(({ places }, at) => expect(places[0]).toEqual(stretches[at]!.places.at(-1)));
});

// For 2000 points the least is 2000 / 150, rounded up to 14, so a stretch has at least 15 places
// before another pace can end it.
test('thousands of points make few lines, however the speed changes', () => {
  expect(stretchesOf(drive(...Array.from({ length: 2000 }, (_, at) => (at % 2 ? 40 : 60)))).length).toBeLessThan(160);
});
