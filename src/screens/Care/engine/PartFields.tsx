import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SelectField } from '#/components/choices/SelectField';
import { useTexts, type TextKey } from '#/i18n/texts';
import { modelName, type NamedPart } from '#/records/parts';
import { showToast } from '#/state/toast';
import type { Part, PartChoice } from './usePart';

interface Props {
  part: Part;
  onChange: (choice: PartChoice) => void;
  /** How much of it there is to choose from, and how much is usual. */
  amounts?: number[];
  usual?: number | null;
  titles?: Partial<typeof partTitles>;
  required?: boolean;
}

const partTitles = { model: 'service:model' as TextKey, amount: 'service:number' as TextKey };
export const oilTitles = { model: 'service:oil_type' as TextKey, amount: 'service:amount' as TextKey };

/** Brand, model and amount of a part, as far as it has them. */
export function PartFields({ part, onChange, amounts = [], usual = null, titles, required }: Props) {
  const { t } = useTexts();
  const { choice, brands, models, offered, unit } = part;
  const { model: modelTitle, amount: amountTitle } = { ...partTitles, ...titles };
  const change = (given: Partial<PartChoice>) => {
    onChange({ ...choice, ...given });
    if (given.model === 0 || given.amount === 0) showToast(t(paidLater));
  };
  return (
    <>
      {part.hasBrands && (
        <SelectField
          title={t('service:brand')}
          data={(brands.data?.list ?? []).map(({ Id, Name }) => ({ value: Id, label: Name }))}
          from={brands}
          selected={choice.brand}
          onChange={(brand) => brand !== choice.brand && change({ brand, model: null })}
          required={required}
        />
      )}
      <SelectField
        title={t(modelTitle)}
        data={offered.map((model) => ({ value: model.Id, label: model.Id ? modelName(model, ' - ') : t(notSure) }))}
        from={models}
        selected={choice.model}
        onChange={(model) => change({ model, amount: choice.amount ?? usual })}
        disabled={part.hasBrands && !choice.brand}
        required={required}
      />
      {part.isCounted && (
        <SelectField
          title={t(amountTitle)}
          data={amounts.map((value) => ({ value, label: value ? amountText(value, unit) : t(none) }))}
          selected={choice.amount}
          onChange={(amount) => change({ amount })}
          required={required}
        />
      )}
      {choice.model === 0 && <Text style={sharedStyles.subText}>{t('service:adjust')}</Text>}
    </>
  );
}

export const amountText = (amount: number, unit: NamedPart | undefined) =>
  [amount, unit?.Name].filter(Boolean).join(' ');

export const none = { en: 'None', bn: 'প্রয়োজন নেই' };
const notSure = { en: 'Not sure, use appropriate', bn: 'নিশ্চিত নই, উপযুক্তটি দিন' };

const paidLater = {
  en: 'Separate payment has to be done later for this service',
  bn: 'এই সার্ভিসটির জন্য পরে আলাদা করে পেমেন্ট করতে হবে',
};

/** Why nobody goes on before a chosen part has its name. */
export const nameless = { en: 'The parts are still being loaded', bn: 'পার্টসের তালিকা এখনও আসেনি' };
