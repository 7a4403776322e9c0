import { useState } from 'react';
import { longDate, parseDate } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { DayPicker } from './DayPicker';
import { PickField } from './PickField';

interface Props {
  label: string;
  /** A word of help under the label. */
  note?: string;
  /** A date text of the wire; null when there is none. */
  value: string | null;
  onChange: (value: string) => void;
  /** Shown while no day is picked. */
  placeholder?: string;
  /** How the day is written. */
  format?: (day: Date, isBn: boolean) => string;
  /** The first day that can be picked. */
  min?: Date;
  required?: boolean;
  disabled?: boolean;
  error?: string | null;
}

/** A field that shows a day, and opens a calendar to pick another. */
export function DateField({ label, value, onChange, placeholder, format = longDate, min, ...field }: Props) {
  const { t, isBn } = useTexts();
  const [isOpen, setOpen] = useState(false);
  const day = parseDate(value);
  return (
    <>
      <PickField
        {...field}
        title={label}
        value={day ? format(day, isBn) : ''}
        placeholder={placeholder ?? t('vehicle:select_date')}
        icon="calendar-blank"
        onPress={() => setOpen(true)}
      />
      <DayPicker
        title={label}
        visibility={isOpen}
        day={day}
        min={min}
        onPick={onChange}
        onRequestClose={() => setOpen(false)}
      />
    </>
  );
}
