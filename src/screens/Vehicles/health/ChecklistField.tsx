/*
 * Shows one question of a health check with the input that fits its type. Answers travel as texts
 * in both directions, so each case turns the text into what its input takes and turns the change
 * back.
 */
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { DateField } from '#/components/fields/DateField';
import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { parseDate, slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { HealthJsonField } from '#/records/health';
import { useToday } from '#/state/clock';
import { answeredDay, optionsOf } from './answers';

interface Props {
  /** Its key in the item. */
  name: string;
  field: HealthJsonField;
  /** The answer given during this visit, if any. */
  answer: string | undefined;
  onAnswer: (answer: string) => void;
}

/** A question in the editor that it asks for. */
export function ChecklistField({ name, field, answer, onAnswer }: Props) {
  const { t, isBn } = useTexts();
  const today = useToday();
  const label = t(field);
  // An answer of '' is kept, because ?? skips only null and undefined. A field that the user has
  // emptied therefore stays empty and does not jump back to the saved value.
  const value = answer ?? field.vl ?? '';
  if (name === 'InspctnDt') return <TextField label={label} value={slashedDay(today)} editable={false} />;
  switch (field.cmpnntTp) {
    case 'toggleButton':
      // Until the user touches it, a field with a saved value follows blvl; after that only the
      // answer 'true' or 'false' counts.
      return (
        <OptionToggleCard
          label={label}
          checked={answer === undefined && field.vl ? !!field.blvl : value === 'true'}
          onChange={(checked) => onAnswer(String(checked))}
        />
      );
    case 'date':
      // The day is reported in the slashed form, and answeredDay reads that text back for the
      // input.
      return (
        <DateField
          label={label}
          value={answeredDay(value)}
          format={slashedDay}
          onChange={(day) => onAnswer(slashedDay(parseDate(day)))}
        />
      );
    case 'select':
      return <SelectField title={label} data={optionsOf(field, isBn)} selected={value} onChange={onAnswer} />;
    default: {
      const Field = field.tp === 'number' ? NumberField : TextField;
      return <Field label={label} value={value} onChangeText={onAnswer} />;
    }
  }
}
