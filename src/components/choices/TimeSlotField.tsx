import { FieldFrame } from '#/components/fields/FieldFrame';
import { useTexts } from '#/i18n/texts';
import type { TimeSlot } from '#/records/orders';
import { slotAhead } from '#/records/timeSlots';
import { useNow } from '#/state/clock';
import { OptionTiles } from './OptionTiles';

const slots = [
  { value: 1, label: { en: 'Morning', bn: 'সকাল' }, time: '08AM-12PM' },
  { value: 2, label: { en: 'Noon', bn: 'দুপুর' }, time: '12PM-05PM' },
  { value: 3, label: { en: 'Evening', bn: 'বিকাল' }, time: '05PM-12AM' },
] as const;

interface Props {
  /** Parts of it that are over can't be chosen. */
  day: string | null;
  value: TimeSlot | null;
  onChange: (slot: TimeSlot) => void;
}

/** The part of the day in which a service is wanted. */
export function TimeSlotField({ day, value, onChange }: Props) {
  const { t } = useTexts();
  const left = useNow(() => slots.filter((slot) => slotAhead(day, slot.value)).length);
  const label = t({ en: 'Desired Time', bn: 'সম্ভাব্য সময়' });
  return (
    <FieldFrame label={label}>
      <OptionTiles
        label={label}
        columns={3}
        data={slots.map(({ value, label, time }, place) => ({
          value,
          label: t(label),
          description: time,
          isDisable: place < slots.length - left,
        }))}
        selected={slotAhead(day, value)}
        onChange={onChange}
      />
    </FieldFrame>
  );
}
