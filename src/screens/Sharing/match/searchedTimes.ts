import { byTheClock, parseDate, shortDate } from '#/i18n/dates';
import type { AppText } from '#/i18n/texts';
import type { SearchHistoryEntry } from '#/records/sharing';
import { days } from '#/records/week';

/** When somebody was looked for: a day, or those of every week as far as they are told, each with its hours. */
export function searchedTimes(
  { IsRecurring, FromDate, FromTime, dayTime }: SearchHistoryEntry,
  t: (text: AppText) => string,
  isBn: boolean,
): [day: string, hours: string][] {
  const from = parseDate(FromDate);
  if (!IsRecurring) return from ? [[shortDate(from, isBn), FromTime ? byTheClock(FromTime) : '']] : [];
  return days.flatMap((day) => {
    const wanted = dayTime?.find(({ en }) => en === day.en);
    const hours = (wanted?.slots ?? []).map(({ fromTime, toTime }) =>
      fromTime && toTime ? `${byTheClock(fromTime)} - ${byTheClock(toTime)}` : t(anyTime),
    );
    return wanted ? [[t(day), hours.join(', ')]] : [];
  });
}

const anyTime = { en: 'Any time', bn: 'যেকোনো সময়' };
