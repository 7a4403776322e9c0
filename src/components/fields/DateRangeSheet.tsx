/*
 * A bottom sheet in which two presses on a calendar make a period. The days are kept as a draft
 * inside the sheet, and the owner gets them only on confirming; cancelling closes without a call
 * to `onChange`. The hint and the confirm button both follow from whether the draft is complete.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Footer } from '#/components/page/Footer';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledOverlay } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import type { DayRange } from '#/records/periods';
import { Calendar } from './Calendar';

interface Props extends Omit<OverlayProps, 'children'> {
  title: string;
  /** What it opens with. */
  range?: DayRange | null;
  /** The button that takes the days. */
  confirmText: string;
  onChange: (range: DayRange) => void;
}

/** A first and a last day, picked from a calendar. */
export const DateRangeSheet = ({ title, range, confirmText, onChange, ...overlay }: Props) => (
  <TitledOverlay place="bottom" light title={title} {...overlay}>
    <Days range={range} confirmText={confirmText} onChange={onChange} onClose={overlay.onRequestClose} />
  </TitledOverlay>
);

const written = (day: Date) => dayjs(day).format('MM-DD-YYYY');

/** It begins anew each time the sheet opens: what was cancelled is forgotten. */
function Days({
  range,
  confirmText,
  onChange,
  onClose,
}: Pick<Props, 'range' | 'confirmText' | 'onChange'> & { onClose: () => void }) {
  const { t } = useTexts();
  // `range` only seeds the draft; a new one passed while this is mounted changes nothing.
  const [{ start, end }, setDays] = useState<Partial<DayRange>>(range ?? {});
  // Undefined until both days are there, so everything below tests this one value.
  const chosen = start && end && { start, end };
  const hint = chosen
    ? `${t({ en: 'Selected Date', bn: 'সিলেক্টেড ডেট' })}: ${written(chosen.start)} - ${written(chosen.end)}`
    : start
      ? t({ en: 'Select an End date', bn: 'শেষের ডেট সিলেক্ট করুন' })
      : t({ en: 'Select a Start date', bn: 'শুরুর ডেট সিলেক্ট করুন' });
  function done() {
    if (!chosen) return;
    // The owner has the new days before it is asked to close the sheet.
    onChange(chosen);
    onClose();
  }
  // A press completes the period only when a start stands alone and the day isn't before it; any
  // other press begins a new one. After the 10th, the 15th gives 10 to 15, the 10th again gives a
  // single day, and the 8th becomes the new start. With 10 to 15 complete, the 12th starts over.
  return (
    <>
      <Calendar
        from={start}
        to={end}
        onPick={(day) => setDays(start && !end && day >= start ? { start, end: day } : { start: day })}
      />
      <Text role="status" style={[sharedStyles.centeredText, sharedStyles.touchableText, sharedStyles.padding]}>
        {hint}
      </Text>
      <Footer>
        <NeutralButton text={t('alert:cancel')} onPress={onClose} />
        <PositiveButton text={confirmText} disabled={!chosen} onPress={done} />
      </Footer>
    </>
  );
}
