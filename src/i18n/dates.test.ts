/*
 * Tests the date helpers under several device time zones, stubbed through TZ, and at fixed times
 * from fake timers; afterEach undoes both. Days of the wire are expected as they are in Dhaka,
 * whatever zone is stubbed. The offset that setClock keeps lives in the module and outlasts a
 * test, so one that shifts it has to bring it back to zero.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  dayText,
  daysBetween,
  longDate,
  monthsFrom,
  now,
  paperDay,
  parseDate,
  setClock,
  slashedDay,
  timeSince,
} from './dates';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const zones = ['Asia/Dhaka', 'UTC', 'Asia/Tokyo', 'America/Los_Angeles'];

test('a month from the end of January is the end of February', () =>
  expect(monthsFrom(new Date(2027, 0, 31), 1)).toEqual(new Date(2027, 1, 28)));

test.each(zones)('a day picked or read in %s is the same day everywhere', (zone) => {
  vi.stubEnv('TZ', zone);
  expect(dayText(new Date(2026, 4, 2))).toBe('2026-05-02T06:00:00.000Z');
  for (const text of [
    '2026-05-02T06:00:00.000Z',
    '2026-05-02',
    '2026-05-02T00:00:00',
    // Midnight in Dhaka.
    '2026-05-01T18:00:00Z',
  ]) {
    expect(longDate(parseDate(text)!)).toBe('May 2, 2026');
    expect(paperDay(text, 'DD MMM YYYY')).toBe('02 May 2026');
  }
});

test.each(zones)('in %s, too, today is the day in Bangladesh', (zone) => {
  vi.stubEnv('TZ', zone);
  // In Dhaka this is 00:30 on May 2, and the later time 23:30 of the same day.
  vi.useFakeTimers({ now: new Date('2026-05-01T18:30:00Z') });
  expect(slashedDay()).toBe('05/02/2026');
  vi.setSystemTime(new Date('2026-05-02T17:30:00Z'));
  expect(slashedDay()).toBe('05/02/2026');
});

test('a phone that is minutes off goes by the time of the answers, however late they come', () => {
  const start = Date.parse('2026-05-02T12:00:00Z');
  vi.useFakeTimers({ now: start });
  const hear = (minutes: number, late = 0) => setClock(new Date(start + 60_000 * minutes - 1000 * late).toISOString());
  hear(0, 20);
  expect(now()).toBe(start);
  // Of the minute and a half that a phone is behind, a slow answer takes nothing away.
  for (const late of [0, 20]) {
    // The late answer tells of 70 seconds, only 20 off the 90 already kept, and setClock ignores
    // up to 30.
    hear(1.5, late);
    expect(now()).toBe(start + 90_000);
  }
  // It was set right.
  hear(0);
  expect(now()).toBe(start);
});

test('days are whole ones, though clocks are changed between them', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  // The clocks go forward in March, so an hour is missing: counted in full 24 hours it would be
  // 29.
  expect(daysBetween(new Date(2026, 2, 1), new Date(2026, 2, 31))).toBe(30);
});

test.each([null, '', 'soon'])('%j is no day', (text) => expect(parseDate(text)).toBeUndefined());

test.each(zones)('how long ago something was is said in the language in use, and the same in %s', (zone) => {
  vi.stubEnv('TZ', zone);
  vi.useFakeTimers({ now: new Date('2026-05-02T12:00:00Z') });
  for (const text of ['2026-05-02T09:00:00Z', '2026-05-02T15:00:00'])
    expect([timeSince(text), timeSince(text, true)]).toEqual(['3 hours ago', '৩ ঘন্টা আগে']);
  expect(timeSince('')).toBe('');
});
