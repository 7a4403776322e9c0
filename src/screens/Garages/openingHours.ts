import { byTheClock } from '#/i18n/dates';
import type { GarageProfileRecord } from '#/records/garages';
import { daysOfTheWeek } from '#/records/week';

type Hours = Pick<GarageProfileRecord, 'OffDaysList' | 'OpenHour' | 'ClosingHour'>;

export const isOpenOn = (day: Date, { OffDaysList }: Pick<Hours, 'OffDaysList'>) =>
  !OffDaysList?.includes(daysOfTheWeek[day.getDay()]!);

/** The day so many days after another one, in short. What isn't a day leads to the one given in its place. */
function dayBeside(name: string | undefined, step: 1 | -1, otherwise: string) {
  const day = daysOfTheWeek.indexOf(name ?? '');
  return (day < 0 ? otherwise : daysOfTheWeek[(day + step + 7) % 7]!).slice(0, 3);
}

/** "Sat – Thu, 09:00 am – 08:00 pm": from the day after the days off until the day before them. */
export function openingHours({ OffDaysList, OpenHour, ClosingHour }: Hours) {
  const days = `${dayBeside(OffDaysList?.at(-1), 1, 'Sunday')} – ${dayBeside(OffDaysList?.[0], -1, 'Saturday')}`;
  return OpenHour && ClosingHour ? `${days}, ${byTheClock(OpenHour)} – ${byTheClock(ClosingHour)}` : days;
}
