import { byTheClock, paperDay } from '#/i18n/dates';
import type { ResourceRequestPayload } from '#/records/sharing';

const time = (text: string | null | undefined) => (text ? byTheClock(text).replace(/^0/, '') : '');

/** When a customer needs somebody, line by line; in English in both languages. */
export const requestLines = ({ dayTime, IsRecurring, Duration, DurationIn }: ResourceRequestPayload): string[] =>
  (dayTime ?? []).flatMap(({ en = '', slots }) =>
    (slots ?? []).map(({ fromTime, toTime, fromDate }) => {
      // Who needs somebody at any time has chosen no hours.
      const hours = [fromTime, toTime].map(time).filter(Boolean).join(' - ');
      if (IsRecurring) return `${en} ${hours}`.trim();
      const start = `${paperDay(fromDate ?? '', 'dddd')} at ${time(fromTime)}`;
      return Duration && DurationIn ? `${start} for ${Duration} ${DurationIn}${Duration > 1 ? 's' : ''}` : start;
    }),
  );
