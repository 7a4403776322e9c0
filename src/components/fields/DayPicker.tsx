import { TitledOverlay } from '#/components/page/TitledModal';
import { dayText } from '#/i18n/dates';
import { Calendar } from './Calendar';

interface Props {
  title: string;
  visibility: boolean;
  day: Date | undefined;
  /** The first day that can be picked. */
  min?: Date;
  /** A date text of the wire. */
  onPick: (day: string) => void;
  onRequestClose: () => void;
}

/** A calendar to pick a day from; that closes it. */
export const DayPicker = ({ day, min, onPick, ...overlay }: Props) => (
  <TitledOverlay place="bottom" light {...overlay}>
    <Calendar
      from={day}
      min={min}
      onPick={(picked) => {
        overlay.onRequestClose();
        onPick(dayText(picked));
      }}
    />
  </TitledOverlay>
);
