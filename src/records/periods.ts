import dayjs from 'dayjs';
import { dayText, paperDay, slashedDay } from '#/i18n/dates';
import type { TextPair } from '#/i18n/texts';

/** A first and a last day. */
export interface DayRange {
  start: Date;
  end: Date;
}

/** Days by their name: which ones they are depends on the day that it is. */
export type NamedDays = 'today' | 'tomorrow' | 'week' | 'month';
export type Period = NamedDays | DayRange;

export const periodNames: Record<NamedDays, TextPair> = {
  today: { en: 'Today', bn: 'আজ' },
  tomorrow: { en: 'Tomorrow', bn: 'কাল' },
  week: { en: 'This Week', bn: 'চলতি সপ্তাহ' },
  month: { en: 'This Month', bn: 'চলতি মাস' },
};

/** The days of a period, as seen from a day in Bangladesh. Weeks begin on Sunday. */
export function daysOf(period: Period, from: Date): DayRange {
  if (typeof period === 'object') return period;
  const day = dayjs(from);
  if (period === 'today' || period === 'tomorrow') {
    const only = day.add(period === 'today' ? 0 : 1, 'day').toDate();
    return { start: only, end: only };
  }
  return { start: day.startOf(period).toDate(), end: day.endOf(period).startOf('day').toDate() };
}

/** "May 2, 2026 - May 9, 2026". */
export const rangeText = ({ start, end }: DayRange) => [start, end].map((day) => paperDay(dayText(day))).join(' - ');

/** As a report is asked for them: "03/31/2026". What today is, the back end knows. */
export function reportDays(period: Period, today: Date): { startDate?: string; endDate?: string } {
  const { start, end } = daysOf(period, today);
  return period === 'today' ? {} : { startDate: slashedDay(start), endDate: slashedDay(end) };
}

/** Since when a report counts, in English in both languages; picked days as the back end has understood them. */
export const sinceText = (period: Period, from = '', to = '', pattern?: string) =>
  typeof period === 'string' ? periodNames[period].en : [from, to].map((day) => paperDay(day, pattern)).join(' to ');
