/** A day written out: "May 2, 2026", "২ মে, ২০২৬". */
export const longDate = (day: Date, isBn: boolean) =>
  day.toLocaleDateString(isBn ? 'bn' : 'en', { day: 'numeric', month: 'long', year: 'numeric' });

/** A date text of the wire, or nothing when there is none or it can't be read. */
export function parseDate(text: string | null | undefined) {
  const date = new Date(text || NaN);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** A day for the wire. At noon it is the same day in UTC, as long as the clock is less than twelve hours off it. */
export const dayText = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12).toISOString();
