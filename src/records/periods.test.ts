/*
 * Checks reports' periods across a year's turn and a leap February.
 */
import { expect, test } from 'vitest';
import { reportDays, type Period } from './periods';

test.each<[Period, string, object]>([
  ['today', '2021-03-10', {}],
  ['week', '2021-03-10', { startDate: '03/07/2021', endDate: '03/13/2021' }],
  ['week', '2027-01-01', { startDate: '12/27/2026', endDate: '01/02/2027' }],
  ['month', '2028-02-09', { startDate: '02/01/2028', endDate: '02/29/2028' }],
])('a report of %s, asked on %s, is one of %j', (period, day, days) => {
  // Without the time, the day would be read as UTC and could shift to its neighbour.
  expect(reportDays(period, new Date(`${day}T00:00`))).toEqual(days);
});
