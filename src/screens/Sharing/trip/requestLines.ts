import { byTheClock, paperDay } from '#/i18n/dates';
import { BengaliDigits } from '#/i18n/numbers';
import type { ResourceRequestPayload } from '#/records/sharing';
import { wantedWeek } from '#/records/week';
import { units } from '../search/times';

const time = (text: string | null | undefined) => (text ? byTheClock(text).replace(/^0/, '') : '');

/** The day's name in the language of the app, by the English one. */
function dayName(en = '', isBn: boolean) {
  const day = wantedWeek.days.find((one) => one.en === en);
  return isBn && day ? `${day.bn}বার` : en;
}

/** When a customer needs somebody, line by line. */
export const requestLines = (
  { dayTime, IsRecurring, Duration, DurationIn }: ResourceRequestPayload,
  isBn = false,
): string[] =>
  (dayTime ?? []).flatMap(({ en, slots }) =>
    (slots ?? []).map(({ fromTime, toTime, fromDate }) => {
      // Who needs somebody at any time has chosen no hours.
      const hours = [fromTime, toTime].map(time).filter(Boolean).join(' - ');
      if (IsRecurring) return `${dayName(en, isBn)} ${hours}`.trim();
      const day = dayName(paperDay(fromDate ?? '', 'dddd'), isBn);
      const start = isBn ? `${day} ${time(fromTime)}` : `${day} at ${time(fromTime)}`;
      if (!Duration || !DurationIn) return start;
      return isBn
        ? `${start}, ${BengaliDigits(Duration)} ${units[DurationIn].bn}`
        : `${start} for ${Duration} ${DurationIn}${Duration > 1 ? 's' : ''}`;
    }),
  );
