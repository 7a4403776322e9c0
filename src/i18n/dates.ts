import dayjs from 'dayjs';
import 'dayjs/locale/bn';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import { BengaliDigits } from './numbers';

dayjs.extend(advancedFormat);
dayjs.extend(relativeTime);

/** A day written out: "May 2, 2026", "২ মে, ২০২৬". */
export const longDate = (day: Date, isBn = false) =>
  day.toLocaleDateString(isBn ? 'bn' : 'en', { day: 'numeric', month: 'long', year: 'numeric' });

/** A day within a sentence: "2 May 2026", "২ মে, ২০২৬". */
export const shortDate = (day: Date, isBn = false) =>
  isBn
    ? day.toLocaleDateString('bn', { day: 'numeric', month: 'short', year: 'numeric' })
    : dayjs(day).format('D MMM YYYY');

/** The same time of day, so many days later. */
export const daysFrom = (day: Date, days: number) => dayjs(day).add(days, 'day').toDate();

/** The same day so many months later; in a month that is too short, its last. */
export const monthsFrom = (day: Date, months: number) => dayjs(day).add(months, 'month').toDate();

/** How many whole days it is from one day to another, also where clocks are changed between them. */
export const daysBetween = (from: Date, to: Date) => dayjs(to).diff(from, 'day');

/** Bangladesh's distance from UTC, all year round. A day on the wire is a day there, wherever the phone is. */
const ZONE = '+06:00';
const AHEAD = 6 * 60 * 60 * 1000;

/** A moment of the wire in milliseconds; not a number when there is none or it can't be read. */
export function momentOf(text: string | null | undefined) {
  const isWithoutZone = /T[\d:.]+$/.test(text ?? '');
  return new Date((isWithoutZone ? text + ZONE : text) || NaN).getTime();
}

/** What clocks and calendars there show then. */
function clockAt(text: string | null | undefined) {
  const moment = momentOf(text);
  if (Number.isNaN(moment)) return undefined;
  const there = new Date(moment + AHEAD);
  const [year, month, day] = [there.getUTCFullYear(), there.getUTCMonth(), there.getUTCDate()];
  return new Date(year, month, day, there.getUTCHours(), there.getUTCMinutes(), there.getUTCSeconds());
}

/** The day of a date text of the wire, or nothing when there is none or it can't be read. */
export function parseDate(text: string | null | undefined) {
  const moment = clockAt(text);
  moment?.setHours(0, 0, 0, 0);
  return moment;
}

/** How far the phone's clock is behind, in milliseconds. */
let behind = 0;
/** What is less may be the network's: no answer is waited for any longer. */
const TOLERATED = 30 * 1000;

/** Takes over the time of an answer where the phone's is wrong: "today" would be another day to the back end. */
export function setClock(time: string | null) {
  const difference = momentOf(time) - Date.now();
  if (Math.abs(difference - behind) > TOLERATED) behind = Math.abs(difference) > TOLERATED ? difference : 0;
}

/** The moment that it is, in milliseconds, and for the wire. */
export const now = () => Date.now() + behind;
export const nowText = () => new Date(now()).toISOString();

/** What clocks and calendars in Bangladesh show now. */
export const clock = () => clockAt(nowText())!;

/** The day that it is there. */
export const today = () => parseDate(nowText())!;

/** A day for the wire: its noon. */
export function dayText(day: Date) {
  const noon = Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), 12);
  return new Date(noon - AHEAD).toISOString();
}

/** A date text of the wire as the papers of garages carry it, in English in both languages; the time is "h:mm A". */
export function paperDay(text: string, pattern = 'MMM D, YYYY') {
  const moment = clockAt(text);
  return moment ? dayjs(moment).format(pattern) : '';
}

/** When something happened, in English in both languages: "Mar 1st 2026, 4:05 pm". */
export const moment = (text: string) => paperDay(text, 'MMM Do YYYY, h:mm a');

/** The same to the second, with the month written out. */
export const longMoment = (text: string) => paperDay(text, 'MMMM Do YYYY, h:mm:ss a');

/** "2 months ago", "২ মাস আগে". */
export function timeSince(text: string, isBn = false) {
  const moment = momentOf(text);
  if (Number.isNaN(moment)) return '';
  const words = dayjs(moment)
    .locale(isBn ? 'bn' : 'en')
    .from(now());
  return isBn ? words.replace(/\d+/g, BengaliDigits) : words;
}

/** A day as reports are asked for and checklists answered: "03/31/2026". Without one it is today. */
export const slashedDay = (day = today()) => dayjs(day).format('MM/DD/YYYY');

/** A day without a time, as forms send it, or one so much later: "2026-05-02". */
export const plainDay = (day: Date, { days = 0, years = 0 } = {}) =>
  dayjs(day).add(years, 'year').add(days, 'day').format('YYYY-MM-DD');

/** The moment of a day when clocks there show a time: "15:05:09". */
export const momentAt = (day: Date, time: string) => momentOf(`${plainDay(day)}T${time}`);

/** The same as the day begins, without a zone: "2026-05-02 00:00:00". */
export const midnight = (...day: Parameters<typeof plainDay>) => `${plainDay(...day)} 00:00:00`;

/** A moment of the wire as bookings carry it: what the clock shows there, and the zone. "2026-05-02T12:00:00+06:00" */
export const zonedText = (text: string) => new Date(Date.parse(text) + AHEAD).toISOString().slice(0, 19) + ZONE;

/** "21:30" as "09:30 pm". */
export function byTheClock(time: string) {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  return `${twoDigits(hour % 12 || 12)}:${twoDigits(minute)} ${hour < 12 ? 'am' : 'pm'}`;
}
