import { lazy, Suspense, useState } from 'react';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { Loader } from '#/components/basics/Loader';
import { Footer } from '#/components/page/Footer';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledOverlay } from '#/components/page/TitledModal';
import { slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';

const Calendar = lazy(() => import('./Calendar'));

/** A period chosen for a report or a list, beside the ready-made ones ("01" to "03"); its days read "03/31/2026". */
export interface RangeFilterRecord {
  id: '04';
  label: 'Selected Range';
  range: { startDate: string; endDate: string };
}

interface Props extends Omit<OverlayProps, 'children'> {
  setFilter: (filter: RangeFilterRecord) => void;
}

/** A first and a last day, picked from a calendar. */
export function DateRangePickerModal({ setFilter, ...overlay }: Props) {
  const { t } = useTexts();
  return (
    <TitledOverlay place="bottom" light title={t({ en: 'Select dates', bn: 'তারিখ সিলেক্ট করুন' })} {...overlay}>
      <Range setFilter={setFilter} onClose={overlay.onRequestClose} />
    </TitledOverlay>
  );
}

/** It begins anew each time the picker opens: what was cancelled is forgotten. */
function Range({ setFilter, onClose }: Pick<Props, 'setFilter'> & { onClose: () => void }) {
  const { t } = useTexts();
  const [{ startDate, endDate }, setRange] = useState<{ startDate?: Date; endDate?: Date }>({});
  function done() {
    if (!startDate || !endDate) return;
    setFilter({
      id: '04',
      label: 'Selected Range',
      range: { startDate: slashedDay(startDate), endDate: slashedDay(endDate) },
    });
    onClose();
  }
  return (
    <>
      <Suspense fallback={<Loader />}>
        <Calendar mode="range" startDate={startDate} endDate={endDate} onChange={setRange} />
      </Suspense>
      <Footer>
        <NeutralButton text={t('alert:cancel')} onPress={onClose} />
        <PositiveButton text={t('ui:done')} disabled={!startDate || !endDate} onPress={done} />
      </Footer>
    </>
  );
}
