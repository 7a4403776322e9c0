/*
 * Checks that a year begun on either 28 or 29 February ends on 28 February, at local midnight.
 */
import { expect, test } from 'vitest';
import { endOfYear } from './subscriptions';

test.each([
  ['2028-02-29T10:00:00', new Date(2029, 1, 28)],
  ['2027-02-28T10:00:00', new Date(2028, 1, 28)],
  ['', undefined],
])('a year from %s on is over on %s', (begin, end) => expect(endOfYear(begin)).toEqual(end));
