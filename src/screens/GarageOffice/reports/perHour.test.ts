/*
 * Checks perHour with even and uneven quotients and with zero hours, where 800 / 0 and 0 / 0 must
 * both give 0.
 */
import { expect, test } from 'vitest';
import type { PerformanceRecord } from '#/records/garageReports';
import { perHour } from './perHour';

test.each([
  [1500, 2, 750],
  [1000, 3, 333.3333333333333],
  [800, 0, 0],
  [0, 0, 0],
])('%s taka in %s hours are %s an hour', (CommissionAmount, ElapsedTimeInHours, revenue) => {
  expect(perHour({ CommissionAmount, ElapsedTimeInHours } as PerformanceRecord)).toBe(revenue);
});
