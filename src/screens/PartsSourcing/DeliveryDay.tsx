import { DateField } from '#/components/fields/DateField';
import { longDate } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { useDayLeft, useToday } from '#/state/clock';

export const deliveryLabel = { en: 'Estimated Delivery Date', bn: 'সম্ভাব্য ডেলিভারি তারিখ' };

interface Props {
  value: string | null;
  onChange: (day: string) => void;
  required?: boolean;
}

/** When a part is to come: a day from today on, written in English in both languages. */
export function DeliveryDay({ value, ...field }: Props) {
  const { t } = useTexts();
  const today = useToday();
  return (
    <DateField
      label={t(deliveryLabel)}
      placeholder="Tap to select date"
      min={today}
      format={(day) => longDate(day)}
      value={useDayLeft(value)}
      {...field}
    />
  );
}
