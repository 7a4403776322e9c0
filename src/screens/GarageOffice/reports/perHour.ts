import type { PerformanceRecord } from '#/records/garageReports';

/** What an hour of the work has brought; nothing where no time was noted. */
export function perHour({ CommissionAmount, ElapsedTimeInHours }: PerformanceRecord) {
  const revenue = CommissionAmount / ElapsedTimeInHours;
  return Number.isFinite(revenue) ? revenue : 0;
}
