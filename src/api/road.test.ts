/*
 * Checks the decoding of an encoded line with three points, one point at zero, and an empty line.
 */
import { expect, test } from 'vitest';
import { pointsOf } from './road';

test.each([
  [
    '_p~iF~ps|U_ulLnnqC_mqNvxq`@',
    [
      [38.5, -120.2],
      [40.7, -120.95],
      [43.252, -126.453],
    ],
  ],
  ['??', [[0, 0]]],
  ['', []],
])('the line %s leads along %o', (line, points) => {
  expect(pointsOf(line).map(({ latitude, longitude }) => [latitude, longitude])).toEqual(points);
});
