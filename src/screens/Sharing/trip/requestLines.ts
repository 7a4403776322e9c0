import { byTheClock, paperDay } from '#/i18n/dates';
import type { Wanted } from '#/records/matches';

const time = (text: string | null | undefined) => (text ? byTheClock(text).replace(/^0/, '') : '');

/** The parts of a text that are known. */
const joined = (parts: (string | null | undefined)[], between: string) => parts.filter(Boolean).join(between);

/** When a customer needs somebody, line by line; in English in both languages. */
export const requestLines = ({ dayTime, IsRecurring, Duration, DurationIn }: Wanted): string[] =>
  (dayTime ?? []).flatMap(({ en, slots }) =>
    (slots ?? []).map(({ fromTime, toTime, fromDate }) => {
      // Who needs somebody at any time has chosen no hours.
      if (IsRecurring) return joined([en, joined([time(fromTime), time(toTime)], ' - ')], ' ');
      const start = joined([paperDay(fromDate ?? '', 'dddd'), time(fromTime)], ' at ');
      return Duration && DurationIn ? `${start} for ${Duration} ${DurationIn}${Duration > 1 ? 's' : ''}` : start;
    }),
  );
