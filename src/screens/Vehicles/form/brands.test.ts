/*
 * Checks the first model that modelsOf gives for typed brands, including names that plain objects
 * inherit.
 */
import { expect, test } from 'vitest';
import { modelsOf } from './brands';

test.each([
  ['Toyota', 'Corolla'],
  [' land rover ', 'Defender'],
  ['Own make', undefined],
  ['constructor', undefined],
  ['__proto__', undefined],
])('The first model of the car brand %j is %s', (brand, model) => expect(modelsOf(1, brand)[0]).toBe(model));
