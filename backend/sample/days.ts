/** A day in the past, so that the sample data never grows old. */
export function daysAgo(days: number) {
  const day = new Date();
  day.setUTCDate(day.getUTCDate() - days);
  day.setUTCHours(6, 0, 0, 0);
  return day.toISOString();
}
