import { parseDate } from '#/i18n/dates';

/** What is empty or nought is the same, however it is written; a number may come as a text, and a day at another hour. */
const plain = (value: unknown) =>
  typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value)
    ? parseDate(value)?.getTime()
    : String(value || '')
        .trim()
        .replace(/^0$/, '');

/** The answers that aren't what is stored. */
export const changesOf = <Answers extends object>(answers: Partial<Answers>, stored: Answers) =>
  Object.fromEntries(
    Object.entries(answers).filter(([name, value]) => value !== stored[name as keyof Answers]),
  ) as Partial<Answers>;

/** Whether a record has these values, field by field. What wasn't sent doesn't count. */
export const carries = <Sent extends object>(record: Partial<Record<keyof Sent, unknown>>, sent: Sent) =>
  (Object.keys(sent) as (keyof Sent)[]).every(
    (field) => sent[field] === undefined || plain(sent[field]) === plain(record[field]),
  );
