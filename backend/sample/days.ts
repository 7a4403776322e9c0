/** In milliseconds. */
export const HOUR = 60 * 60 * 1000;
export const DAY = 24 * HOUR;

/** A day in the past, so that the sample data never grows old. */
export function daysAgo(days: number) {
  const day = new Date();
  day.setUTCDate(day.getUTCDate() - days);
  day.setUTCHours(6, 0, 0, 0);
  return day.toISOString();
}
