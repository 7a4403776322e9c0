import { momentOf, now } from '#/i18n/dates';

/** A length of time as clocks write it, also beyond a day: "25:00:00". */
export const tripTime = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');

/** Tells how many seconds have gone by since a moment of the wire. Put back, the phone's clock holds it, not more. */
export function secondsSince(start: string) {
  let longest = 0;
  return () => {
    const passed = Math.floor((now() - momentOf(start)) / 1000);
    longest = Math.max(longest, passed || 0);
    return longest;
  };
}
