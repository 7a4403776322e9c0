/*
 * Shows the fields for one part and reports each change as a whole new choice. It keeps no state:
 * the part comes from usePart, the parent stores what onChange gives, and the next render shows
 * it. Null passed to onChange drops the part altogether.
 */
import { useEffect, useEffectEvent } from 'react';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SelectField } from '#/components/choices/SelectField';
import { useTexts } from '#/i18n/texts';
import { modelName, type NamedPart } from '#/records/parts';
import { showToast } from '#/state/toast';
import { noPart, type Part, type PartChoice } from './usePart';

interface Props {
  part: Part;
  /** Null leaves the part as it is. */
  onChange: (choice: PartChoice | null) => void;
  /** It is left as it is by choosing no brand. */
  isOptional?: boolean;
}

/** Brand, model and amount of a part, as far as it has them. */
export function PartFields({ part, onChange, isOptional }: Props) {
  const { t } = useTexts();
  const { titles, brands, models, offered, amounts, unit } = part;
  // Stands in while nothing is chosen, so that a first brand can be merged into a complete choice.
  const choice = part.choice ?? noPart;
  // Builds on the choice as usePart returns it, where a brand or model missing from its loaded
  // list is already null.
  const change = (given: Partial<PartChoice>) => onChange({ ...choice, ...given });
  const see = useEffectEvent(part.see);
  // Runs after the fields first appear; until then the part's price is 'free'. The effect event
  // lets the dependency list stay empty although see is a new function on each render.
  useEffect(() => see(), []);
  // Another brand clears the model, since models are read per brand. Picking the same brand again
  // changes nothing, so the model is kept.
  return (
    <>
      {part.hasBrands && (
        <SelectField
          title={titles.brand}
          data={[
            ...(isOptional ? [{ value: 0, label: t(none) }] : []),
            ...(brands.data?.list ?? []).flatMap(({ Id, Name }) => (Name ? { value: Id, label: Name } : [])),
          ]}
          from={brands}
          selected={part.choice ? choice.brand : 0}
          onChange={(brand) => (brand ? brand !== choice.brand && change({ brand, model: null }) : onChange(null))}
          required={!isOptional || !!part.choice}
        />
      )}
      {!!part.choice && (
        <SelectField
          title={titles.model}
          data={offered.map((model) => ({ value: model.Id, label: model.Id ? modelName(model, ' - ') : t(notSure) }))}
          from={models}
          selected={choice.model}
          onChange={(model) => {
            // The first model brings the usual amount along: with a usual of 4, null becomes 4,
            // but a chosen 6 stays 6.
            change({ model, amount: choice.amount ?? part.usual });
            // Model 0 is a real answer, unlike null, and leaves the model to the garage.
            if (!model) showToast(t(paidLater));
          }}
          disabled={part.hasBrands && !choice.brand}
          required
        />
      )}
      {!!part.choice && amounts.length > 0 && (
        <SelectField
          title={titles.amount}
          data={amounts.map((value) => ({ value, label: amountText(value, unit) }))}
          selected={choice.amount}
          onChange={(amount) => {
            // A 0 among the amounts gets past this return and drops the whole part, not just its
            // amount.
            if (amount) return change({ amount });
            onChange(null);
            showToast(t(paidLater));
          }}
          required
        />
      )}
      {choice.model === 0 && <Text style={sharedStyles.subText}>{t('service:adjust')}</Text>}
    </>
  );
}

/** The same in both languages, "None" as well. */
export const amountText = (amount: number, unit: NamedPart | undefined) =>
  amount ? [amount, unit?.Name].filter(Boolean).join(' ') : none.en;

export const none = { en: 'None', bn: 'প্রয়োজন নেই' };
const notSure = { en: 'Not sure, use appropriate', bn: 'নিশ্চিত নই, উপযুক্তটি দিন' };

export const paidLater = {
  en: 'Separate payment has to be done later for this service',
  bn: 'এই সার্ভিসটির জন্য পরে আলাদা করে পেমেন্ট করতে হবে',
};
