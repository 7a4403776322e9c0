import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);

/** Records of the past carry English dates in both languages, as the papers of a garage do. */
export const serviceDay = (date: string) => dayjs(date).format('MMM D, YYYY');
export const profileDay = (date: string) => dayjs(date).format('DD MMM YYYY');
export const timeSince = (date: string) => dayjs(date).fromNow();

/** A day as the answers of a checklist hold it; without one, today. */
export const checklistDay = (day?: Date) => dayjs(day).format('MM/DD/YYYY');

/** The answer of a checklist as a date text of the wire. */
export function answeredDay(answer: string) {
  const [month, day, year] = answer.split('/');
  return year ? `${year}-${month}-${day}T12:00:00` : null;
}
