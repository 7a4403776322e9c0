/*
 * Turns a garage's days off and its two clock times into one readable line, and tells whether it
 * opens on a given date. Both take a missing list of days off as open all week.
 */
import { byTheClock } from '#/i18n/dates';
import type { GarageProfileRecord } from '#/records/garages';
import { daysOfTheWeek } from '#/records/week';

type Hours = Pick<GarageProfileRecord, 'OffDaysList' | 'OpenHour' | 'ClosingHour'>;

export const isOpenOn = (day: Date, { OffDaysList }: Pick<Hours, 'OffDaysList'>) =>
  !OffDaysList?.includes(daysOfTheWeek[day.getDay()]!);

/** "Sat – Thu"; with days off in between "Sat – Mon, Wed – Thu". The week begins after a day off. */
function openDays(off: string[]) {
  // With Friday off this is 5, so the week starts at Saturday; with no day off it is -1 and the
  // week stays Sunday to Saturday.
  const last = daysOfTheWeek.findLastIndex((day) => off.includes(day));
  const week = [...daysOfTheWeek.slice(last + 1), ...daysOfTheWeek.slice(0, last + 1)];
  // Tuesday and Friday off give "Sat Sun Mon | Wed Thu |", which splits into two runs and an empty
  // one.
  const runs = week
    .map((day) => (off.includes(day) ? '|' : day.slice(0, 3)))
    .join(' ')
    .split('|')
    .map((run) => run.trim().split(' '));
  // The empty run goes, and the Set keeps a run of one day from reading "Wed – Wed".
  return runs
    .filter(([first]) => first)
    .map((run) => [...new Set([run[0], run.at(-1)])].join(' – '))
    .join(', ');
}

/** "Sat – Thu, 09:00 am – 08:00 pm". */
export function openingHours({ OffDaysList, OpenHour, ClosingHour }: Hours) {
  // Both times are needed; if one is missing, the line holds the days alone.
  const hours = OpenHour && ClosingHour && `${byTheClock(OpenHour)} – ${byTheClock(ClosingHour)}`;
  return [openDays(OffDaysList ?? []), hours].filter(Boolean).join(', ');
}
