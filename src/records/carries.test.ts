/*
 * Checks when a stored record counts as holding what was sent, though the two may write the same
 * value differently.
 */
import { expect, test } from 'vitest';
import { carries } from './carries';

/**
 * Null and 0 stand here on purpose: both must equal an empty text or "0" once they are made plain.
 */
const record = { Model: 'Allion', Milage: 42000, Remark: null, Seats: 0, ServicedOn: '2026-05-15T12:00:00' };

test.each<[string, object, boolean]>([
  ['the same', { Model: 'Allion', Milage: '42000', Remark: '', Seats: '0' }, true],
  ['a day that is written otherwise', { ServicedOn: '2026-05-15T06:00:00.000Z' }, true],
  ['another day', { ServicedOn: '2026-05-16T06:00:00.000Z' }, false],
  ['what was not sent', { Model: 'Allion', Milage: undefined }, true],
  ['one other value', { Model: 'Allion', Remark: 'New tyres' }, false],
  ['a value that is not there', { Brand: 'Toyota' }, false],
])('a record and %s', (_what, sent, isSame) => expect(carries(record, sent)).toBe(isSame));
