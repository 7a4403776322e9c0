import dayjs from 'dayjs';
import { clock, momentAt, now, nowText, parseDate } from '#/i18n/dates';
import type { AppText } from '#/i18n/texts';
import type { DurationUnit, ResourceSearch, ShareDay } from '#/records/sharing';

/** When something is needed: once, for so long, or every week. */
export interface Times {
  how: 'once' | 'regular' | null;
  /** Not right now, but then: */
  isLater: boolean;
  /** A date text of the wire. */
  date: string;
  /** "15:05:09" */
  time: string;
  length: number;
  unit: DurationUnit;
  week: ShareDay[];
}

export const units: Record<DurationUnit, AppText> = {
  hour: { en: 'Hour', bn: 'ঘন্টা' },
  day: { en: 'Day', bn: 'দিন' },
  week: { en: 'Week', bn: 'সপ্তাহ' },
  month: 'ui:month',
};

const rightNow = () => ({ date: nowText(), time: dayjs(clock()).format('HH:mm:ss') });

export const someTime = (): Times => ({ how: null, isLater: false, ...rightNow(), length: 4, unit: 'hour', week: [] });

/** When it begins: "right now" is the moment in which one asks. */
export const startOf = ({ isLater, date, time }: Times) => (isLater ? { date, time } : rightNow());

/** The days that are searched for. */
export function wantedDays(times: Times): Pick<ResourceSearch, 'IsRecurring' | 'dayTime'> {
  if (times.how === 'regular') return { IsRecurring: true, dayTime: times.week };
  const { date, time } = startOf(times);
  const slot = { fromTime: time, toTime: null, fromDate: date, toDate: null };
  return { IsRecurring: false, dayTime: [{ id: parseDate(date)!.getDay(), isActive: true, slots: [slot] }] };
}

/** Whoever needs somebody later has to say when. */
export const isOver = ({ isLater, date, time }: Times) => isLater && momentAt(parseDate(date)!, time) < now();

export const isWholeWeek = (week: ShareDay[]) => week.length > 0 && week.every(({ slots }) => slots.length > 0);
