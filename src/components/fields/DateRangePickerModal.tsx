import type { OverlayProps } from '#/components/page/Overlay';
import { slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { DateRangeSheet } from './DateRangeSheet';

/** A period chosen for a report or a list, beside the ready-made ones ("01" to "03"); its days read "03/31/2026". */
export interface RangeFilterRecord {
  id: '04';
  label: 'Selected Range';
  range: { startDate: string; endDate: string };
}

interface Props extends Omit<OverlayProps, 'children'> {
  setFilter: (filter: RangeFilterRecord) => void;
}

/** The period of a report. */
export function DateRangePickerModal({ setFilter, ...overlay }: Props) {
  const { t } = useTexts();
  return (
    <DateRangeSheet
      title={t({ en: 'Select dates', bn: 'তারিখ সিলেক্ট করুন' })}
      confirmText={t('ui:done')}
      onChange={({ start, end }) =>
        setFilter({
          id: '04',
          label: 'Selected Range',
          range: { startDate: slashedDay(start), endDate: slashedDay(end) },
        })
      }
      {...overlay}
    />
  );
}
