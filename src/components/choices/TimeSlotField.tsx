import { FieldFrame } from '#/components/fields/FieldFrame';
import { useTexts, type TextPair } from '#/i18n/texts';
import type { TimeSlot } from '#/records/orders';
import { slotAhead } from '#/records/timeSlots';
import { useNow } from '#/state/clock';
import { OptionTiles } from './OptionTiles';

/** The parts of a day in which work is done. */
export const timesOfDay = [
  { value: 1, label: { en: 'Morning', bn: 'সকাল' }, time: '08AM-12PM' },
  { value: 2, label: { en: 'Noon', bn: 'দুপুর' }, time: '12PM-05PM' },
  { value: 3, label: { en: 'Evening', bn: 'বিকাল' }, time: '05PM-12AM' },
] as const;

interface Props {
  label?: string;
  /** What the last part is called, if not the evening. */
  last?: TextPair;
  /** Parts of it that are over can't be chosen. */
  day: string | null;
  value: TimeSlot | null;
  onChange: (slot: TimeSlot) => void;
}

/** The part of the day in which a service is wanted. */
export function TimeSlotField({ day, value, onChange, last, ...props }: Props) {
  const { t } = useTexts();
  const left = useNow(() => timesOfDay.filter((slot) => slotAhead(day, slot.value)).length);
  const label = props.label ?? t({ en: 'Desired Time', bn: 'সম্ভাব্য সময়' });
  return (
    <FieldFrame label={label}>
      <OptionTiles
        label={label}
        columns={3}
        data={timesOfDay.map(({ value, label, time }, index) => ({
          value,
          label: t((value === 3 && last) || label),
          description: time,
          isDisable: index < timesOfDay.length - left,
        }))}
        selected={slotAhead(day, value)}
        onChange={onChange}
      />
    </FieldFrame>
  );
}
