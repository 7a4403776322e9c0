import { FieldFrame } from '#/components/fields/FieldFrame';
import { useTexts } from '#/i18n/texts';
import type { TimeSlot } from '#/records/orders';
import { OptionTiles } from './OptionTiles';

const slots = [
  { value: 1, label: { en: 'Morning', bn: 'সকাল' }, time: '08AM-12PM' },
  { value: 2, label: { en: 'Noon', bn: 'দুপুর' }, time: '12PM-05PM' },
  { value: 3, label: { en: 'Evening', bn: 'বিকাল' }, time: '05PM-12AM' },
] as const;

interface Props {
  value: TimeSlot | null;
  onChange: (slot: TimeSlot) => void;
}

/** The part of the day in which a service is wanted. */
export function TimeSlotField({ value, onChange }: Props) {
  const { t } = useTexts();
  const label = t({ en: 'Desired Time', bn: 'সম্ভাব্য সময়' });
  return (
    <FieldFrame label={label}>
      <OptionTiles
        label={label}
        columns={3}
        data={slots.map(({ value, label, time }) => ({ value, label: t(label), description: time }))}
        selected={value}
        onChange={onChange}
      />
    </FieldFrame>
  );
}
