/*
 * Checks how a single start is turned into days for a request, when a later start counts as over
 * and when a week is complete. The cases begin with someTime() or an empty week and change only
 * what they are about. Weeks are built by pressing days and slots through wantedWeek, not written
 * out by hand.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import type { ShareDay } from '#/records/sharing';
import { wantedWeek } from '#/records/week';
import { isOver, isWholeWeek, someTime, wantedDays } from './times';

const { pressDay, pressSlot } = wantedWeek;
const [monday, tuesday] = [1, 2];

test('once is a single day in Bangladesh, from an hour on', () => {
  // Bangladesh is six hours ahead of UTC, so 20:30 on the 2nd is 02:30 on the 3rd there, which
  // agrees with fromTime.
  const fromDate = '2027-01-02T20:30:00.000Z';
  const slot = { fromTime: '02:30:00', toTime: null, fromDate, toDate: null };
  expect(wantedDays({ ...someTime(), how: 'once', isLater: true, date: fromDate, time: '02:30:00' })).toEqual({
    IsRecurring: false,
    dayTime: [{ id: 0, isActive: true, slots: [slot] }],
  });
});

test('"right now" is when it is asked, not when the form was opened', () => {
  vi.useFakeTimers({ now: Date.parse('2027-01-02T23:50:00+06:00') });
  // Restores the real clock even if an expectation fails; the next test reads Date.now().
  onTestFinished(() => void vi.useRealTimers());
  const times = { ...someTime(), how: 'once' as const };
  // The clock moves from 23:50 to 07:05 the next morning after times was made. A start fixed at
  // opening would still give the 2nd.
  vi.setSystemTime(Date.parse('2027-01-03T07:05:00+06:00'));
  expect(wantedDays(times).dayTime).toMatchObject([
    { id: 0, slots: [{ fromTime: '07:05:00', fromDate: '2027-01-03T01:05:00.000Z' }] },
  ]);
});

test('whoever needs somebody later has to say when', () => {
  const later = (days: number) => ({
    ...someTime(),
    isLater: true,
    date: new Date(Date.now() + days * 86_400_000).toISOString(),
  });
  // The third has the same past date as the first, but without isLater the date doesn't count.
  expect([later(-1), later(1), { ...later(-1), isLater: false }].map(isOver)).toEqual([true, false, false]);
});

// The order of the presses matters. Monday pressed without hours stays incomplete although Tuesday
// gets a slot, while Tuesday pressed after Monday has hours makes a whole week.
test.each<[string, ShareDay[], boolean]>([
  ['without days', [], false],
  ['with a day without hours', pressDay([], monday), false],
  ['whose later day has hours', pressSlot(pressDay([], monday), tuesday, 1), false],
  ['whose days have hours', pressDay(pressSlot([], monday, 1), tuesday), true],
])('a week %s', (_what, week, isWhole) => expect(isWholeWeek(week)).toBe(isWhole));
