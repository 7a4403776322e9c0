import { lazy, Suspense, useState } from 'react';
import { Loader } from '#/components/basics/Loader';
import { TitledOverlay } from '#/components/page/TitledModal';
import { dayText, longDate, parseDate } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { PickField } from './PickField';

const Calendar = lazy(() => import('./Calendar'));

interface Props {
  label: string;
  /** A word of help under the label. */
  note?: string;
  /** A date text of the wire; null when there is none. */
  value: string | null;
  onChange: (value: string) => void;
  /** How the day is written. */
  format?: (day: Date, isBn: boolean) => string;
  /** The first day that can be picked. */
  min?: Date;
  required?: boolean;
  disabled?: boolean;
  error?: string | null;
}

/** A field that shows a day, and opens a calendar to pick another. */
export function DateField({ label, value, onChange, format = longDate, min, ...field }: Props) {
  const { t, isBn } = useTexts();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  const day = parseDate(value);
  return (
    <>
      <PickField
        {...field}
        title={label}
        value={day ? format(day, isBn) : ''}
        placeholder={t('vehicle:select_date')}
        icon="calendar-blank"
        onPress={() => setOpen(true)}
      />
      <TitledOverlay place="bottom" light title={label} visibility={open} onRequestClose={close}>
        <Suspense fallback={<Loader />}>
          <Calendar
            mode="single"
            date={day}
            validRange={{ startDate: min }}
            onChange={({ date }) => {
              close();
              if (date) onChange(dayText(date));
            }}
          />
        </Suspense>
      </TitledOverlay>
    </>
  );
}
