/*
 * Checks the trip clock against a faked system time, before its start, beyond a day and after a
 * correction.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { setClock } from '#/i18n/dates';
import { secondsSince, tripTime } from './tripTime';

afterEach(() => void vi.useRealTimers());

test("a trip's clock goes on beyond a day, and is right again once the phone's is known to be wrong", () => {
  vi.useFakeTimers({ now: new Date('2027-01-01T10:00:00Z') });
  const at = (time: string) => vi.setSystemTime(new Date(`2027-01-${time}Z`));
  // The start has no zone and counts as 10:00:02Z, two seconds ahead of the first check, which is
  // therefore held at zero.
  const shown = () => tripTime(secondsSince('2027-01-01T16:00:02'));
  expect(shown()).toBe('00:00:00');
  at('01T11:00:05');
  expect(shown()).toBe('01:00:03');
  at('02T11:00:02');
  expect(shown()).toBe('25:00:00');
  // The phone stays at 2 January; only the corrected clock goes back a day, so 25 hours become
  // one.
  setClock('2027-01-01T11:00:02Z');
  expect(shown()).toBe('01:00:00');
  expect(secondsSince('soon')).toBe(0);
});
