/*
 * Holds `getStrokeColor` to its bands: yellow from 5, primary from 8, red from 11 and for NaN.
 */
import { expect, test } from 'vitest';
import { COLOR_PRIMARY, COLOR_RED, COLOR_YELLOW, getStrokeColor } from './colors';

test.each([
  [0, COLOR_RED],
  [4.5, COLOR_RED],
  ['5', COLOR_YELLOW],
  [7.5, COLOR_YELLOW],
  [8, COLOR_PRIMARY],
  [10.5, COLOR_PRIMARY],
  [11, COLOR_RED],
  [NaN, COLOR_RED],
])('a score of %s has the colour %s', (score, color) => expect(getStrokeColor(score)).toBe(color));
