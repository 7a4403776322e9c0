import { momentOf, now } from '#/i18n/dates';

/** A length of time as clocks write it, also beyond a day: "25:00:00". */
export const tripTime = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');

/** How many whole seconds have gone by since a moment of the wire. */
export const secondsSince = (start: string) => Math.max(0, Math.floor((now() - momentOf(start)) / 1000)) || 0;
