/*
 * Pins down how days off and hours become one line of text, and how a single date is judged open
 * or closed. The tables feed openingHours whole records, so day runs and clock format are checked
 * together.
 */
import { expect, test } from 'vitest';
import { isOpenOn, openingHours } from './openingHours';

// The rows cover a week that wraps round Saturday, one broken in two, and one with a single day
// left.
test.each([
  [[], 'Sun – Sat'],
  [['Friday'], 'Sat – Thu'],
  [['Sunday'], 'Mon – Sat'],
  [['Saturday'], 'Sun – Fri'],
  [['Friday', 'Saturday'], 'Sun – Thu'],
  [['Sunday', 'Saturday'], 'Mon – Fri'],
  [['Tuesday', 'Friday'], 'Sat – Mon, Wed – Thu'],
  [['Sunday', 'Monday', 'Tuesday', 'Thursday', 'Friday', 'Saturday'], 'Wed'],
])('with %j off it is open %s', (OffDaysList, days) =>
  expect(openingHours({ OffDaysList, OpenHour: '09:00', ClosingHour: '20:30' })).toBe(`${days}, 09:00 am – 08:30 pm`),
);

// The spread comes last, so its null replaces the full value.
test.each([
  [{ OffDaysList: null }, 'Sun – Sat, 09:00 am – 08:00 pm'],
  [{ OpenHour: null }, 'Sun – Sat'],
])('where it leaves %j open it is open %s', (missing, hours) =>
  expect(openingHours({ OffDaysList: [], OpenHour: '09:00', ClosingHour: '20:00', ...missing })).toBe(hours),
);

test('noon and midnight are twelve by the clock', () =>
  expect(openingHours({ OffDaysList: [], OpenHour: '00:00', ClosingHour: '12:05' })).toMatch(/12:00 am – 12:05 pm$/));

test('on its day off a garage is closed', () => {
  // Months count from zero here, so 4 is May, whose first day is a Friday in that year.
  const friday = new Date(2026, 4, 1);
  expect(isOpenOn(friday, { OffDaysList: ['Friday'] })).toBe(false);
  expect(isOpenOn(friday, { OffDaysList: ['Saturday'] })).toBe(true);
});
