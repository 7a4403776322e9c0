import { useState } from 'react';
import { DateRangeSheet } from '#/components/fields/DateRangeSheet';
import { useTexts } from '#/i18n/texts';
import { periodNames, type Period } from '#/records/periods';
import { ChoiceRow } from './ChoiceRow';

interface Props {
  period: Period;
  /** The period that holds already is handed over, too: whoever presses it wants to see the newest. */
  onChange: (period: Period) => void;
}

const named = ['today', 'week', 'month'] as const;

/** The period of a report: one that everybody calls by its name, or days from a calendar. */
export function PeriodChoice({ period, onChange }: Props) {
  const { t } = useTexts();
  const [isPicking, setPicking] = useState(false);
  return (
    <>
      <ChoiceRow
        icon="calendar"
        label={t({ en: 'Days', bn: 'দিন' })}
        selected={typeof period === 'string' ? period : 'picked'}
        options={[
          ...named.map((value) => ({ value, label: t(periodNames[value]) })),
          { value: 'picked', label: t({ en: 'Date Range', bn: 'ডেট রেঞ্জ' }) },
        ]}
        onChange={(value) => (value === 'picked' ? setPicking(true) : onChange(value as Period))}
      />
      <DateRangeSheet
        title={t('ui:selectDates')}
        range={typeof period === 'object' ? period : null}
        confirmText={t('ui:done')}
        onChange={onChange}
        visibility={isPicking}
        onRequestClose={() => setPicking(false)}
      />
    </>
  );
}
