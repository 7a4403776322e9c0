/*
 * Checks that a scanned text yields only a plain id, its type kept: 101 stays a number and "101" a
 * string.
 */
import { expect, test } from 'vitest';
import { vehicleOfCode } from './vehicleCode';

test.each([
  ['{"Id":101}', 101],
  ['{"Id":"101"}', '101'],
  ['{"Id":0}', null],
  ['{"Id":{"$gt":0}}', null],
  ['{"Id":"1; drop table"}', null],
  ['{}', null],
  ['null', null],
  ['101', null],
  ['https://example.com', null],
  ['', null],
])('the code %s names the vehicle %s', (text, id) => {
  expect(vehicleOfCode(text)).toBe(id);
});
