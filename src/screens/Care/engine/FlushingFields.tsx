/*
 * Offers flushing as a switch with an amount below it. There is no separate on/off state: a null
 * value means off, so the parent's single number decides both the switch and whether the amount is
 * shown.
 */
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { Opened } from '#/components/page/Opened';
import { useTexts } from '#/i18n/texts';
import type { NamedPart } from '#/records/parts';
import { showToast } from '#/state/toast';
import { amountText, paidLater } from './PartFields';

interface Props {
  /** In litres; null without it. */
  value: number | null;
  onChange: (liters: number | null) => void;
  amounts: number[];
  usual: number;
  unit: NamedPart | undefined;
}

/** Whether the engine is flushed before the new oil comes in, and with how much. */
export function FlushingFields({ value, onChange, amounts, usual, unit }: Props) {
  const { t } = useTexts();
  return (
    <>
      <OptionToggleCard
        label={t('service:flushing_change_op')}
        checked={value !== null}
        onChange={(isOn) => onChange(isOn ? usual : null)}
      />
      {value !== null && (
        <Opened>
          <SelectField
            title={t('service:amount')}
            data={amounts.map((liters) => ({ value: liters, label: amountText(liters, unit) }))}
            selected={value}
            onChange={(liters) => {
              // Choosing 0 stores null, which also turns the switch off and closes this field.
              onChange(liters || null);
              // Only the "None" row brings the toast; turning the switch off says nothing.
              if (!liters) showToast(t(paidLater));
            }}
          />
        </Opened>
      )}
    </>
  );
}
