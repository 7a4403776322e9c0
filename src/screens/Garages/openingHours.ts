import { daysOfTheWeek, type GarageProfileRecord } from '#/records/garages';

type Hours = Pick<GarageProfileRecord, 'OffDaysList' | 'OpenHour' | 'ClosingHour'>;

export const isOpenOn = (day: Date, { OffDaysList }: Pick<Hours, 'OffDaysList'>) =>
  !OffDaysList?.includes(daysOfTheWeek[day.getDay()]!);

/** The day so many days after another one, in short. What isn't a day leads to the one given in its place. */
function dayBeside(name: string | undefined, step: 1 | -1, otherwise: string) {
  const day = daysOfTheWeek.indexOf(name ?? '');
  return (day < 0 ? otherwise : daysOfTheWeek[(day + step + 7) % 7]!).slice(0, 3);
}

/** "21:30" as "09:30 pm". */
function byTheClock(time: string) {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  return `${twoDigits(hour % 12 || 12)}:${twoDigits(minute)} ${hour < 12 ? 'am' : 'pm'}`;
}

/** "Sat – Thu, 09:00 am – 08:00 pm": from the day after the days off until the day before them. */
export function openingHours({ OffDaysList, OpenHour, ClosingHour }: Hours) {
  const days = `${dayBeside(OffDaysList?.at(-1), 1, 'Sunday')} – ${dayBeside(OffDaysList?.[0], -1, 'Saturday')}`;
  return OpenHour && ClosingHour ? `${days}, ${byTheClock(OpenHour)} – ${byTheClock(ClosingHour)}` : days;
}
