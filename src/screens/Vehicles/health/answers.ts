import { withAnswer } from '#/components/choices/withAnswer';
import { slashedDay } from '#/i18n/dates';
import { fitsNumber } from '#/i18n/numbers';
import { fieldsOf, type HealthJsonField, type HealthJsonItem } from '#/records/health';
import { parseStored } from '#/records/json';

/** What was answered during this visit, by `answerKey`; an emptied answer counts as one. */
export type ChecklistAnswers = Partial<Record<string, string>>;

export const answerKey = ({ ItmId }: HealthJsonItem, field: string) => `${ItmId}_${field}`;

/** The checklist as it is sent: with the new answers, and inspected today. Whatever else it holds stays. */
export const answered = (items: HealthJsonItem[], answers: ChecklistAnswers): HealthJsonItem[] =>
  items.map((item) => ({
    ...item,
    ...Object.fromEntries(
      fieldsOf(item).map(([key, field]) => [
        key,
        { ...field, vl: key === 'InspctnDt' ? slashedDay() : (answers[answerKey(item, key)] ?? field.vl) },
      ]),
    ),
  }));

/** Whether one of these items was answered. Others were asked before another checklist was chosen. */
export const isAnswered = (items: HealthJsonItem[], answers: ChecklistAnswers) =>
  items.some((item) => fieldsOf(item).some(([key]) => answerKey(item, key) in answers));

/** Whether each number that was typed is one. */
export const hasNumbers = (items: HealthJsonItem[], answers: ChecklistAnswers) =>
  items.every((item) =>
    fieldsOf(item).every(([key, { tp }]) => tp !== 'number' || fitsNumber(answers[answerKey(item, key)] ?? '')),
  );

/** All that a saved checklist says, to be compared with another. */
export const answersIn = (HealthJson: string | undefined) =>
  JSON.stringify(
    parseStored<HealthJsonItem[]>(HealthJson)?.map((item) => [
      item.ItmId,
      fieldsOf(item).map(([key, { vl }]) => [key, vl || '']),
    ]),
  );

export const needsService = ({ IsSrvcNdd }: HealthJsonItem) => IsSrvcNdd?.vl === 'true';

/** An answer that is a day, as a date text of the wire. */
export function answeredDay(answer: string) {
  const [month, day, year] = answer.split('/');
  return year ? `${year}-${month}-${day}T12:00:00` : null;
}

const mechanisms = [
  { value: 'Manual Check', bn: 'ম্যানুয়াল চেক' },
  { value: 'Machine Reading', bn: 'মেশিন রিডিং' },
];

const scores = Array.from({ length: 10 }, (_, score) => ({ value: `${score + 1}`, label: `${score + 1}` }));

/** What can be chosen where an answer is neither typed nor a yes or no. */
export const optionsOf = ({ en, vl }: HealthJsonField, isBn: boolean) =>
  withAnswer(
    en === 'Mechanism' ? mechanisms.map(({ value, bn }) => ({ value, label: isBn ? bn : value })) : scores,
    vl,
  );
