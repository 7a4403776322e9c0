import { useState } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { Upload } from '#/api/upload';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SelectField } from '#/components/choices/SelectField';
import { AmountInput } from '#/components/fields/AmountInput';
import { ImageUploader } from '#/components/media/ImageUploader';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { RefuelingOrder } from '#/records/fuel';

interface Props {
  id: number | string;
  /** Takes the picture of the pump's meter. */
  meter: Upload;
  ordered: RefuelingOrder | null | undefined;
  /** All that is ordered for the vehicle. */
  open: RefuelingOrder[];
  onOrder: (order: RefuelingOrder) => void;
  fuel: string | null;
  /** Here, and not with the order. */
  isFuelChosen: boolean;
  onFuel: (fuel: string) => void;
  amount: string;
  /** The same, or the 0 of an order that leaves it to the station. */
  shown: string;
  onAmount: (amount: string) => void;
  /** What is wrong with the amount. */
  warning: string | null;
}

const fuels = {
  cng: { en: 'CNG', bn: 'সি এন জি' },
  lpg: { en: 'LPG', bn: 'এল পি জি' },
  octane: { en: 'Octane', bn: 'অকটেন' },
  diesel: { en: 'Diesel', bn: 'ডিজেল' },
  petrol: { en: 'Petrol', bn: 'পেট্রোল' },
};

/** "OCTANE, ৳531", or "–" as long as neither is known. */
export const fuelName = (type: string | null, amount: number) =>
  [type?.toUpperCase(), amount > 0 && taka(amount)].filter(Boolean).join(', ') || '–';

/** What went into the tank, and the picture that proves it. */
export function RefuelAmountStep({ id, meter, ordered, fuel, isFuelChosen, onFuel, ...more }: Props) {
  const { open, onOrder, amount, shown, onAmount, warning } = more;
  const { t } = useTexts();
  const prices = useRead(ApiEndpoints.GET_FUEL_PRICE_LIST, {});
  // The back end is told what it is going to be, as it stands when the step opens.
  const [planned] = useState({ VehicleId: id, Price: amount, FuelType: fuel ?? '' });
  const isPlanned = !!Number(planned.Price) && !!planned.FuelType;
  useRead(ApiEndpoints.GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE, planned, { when: isPlanned });

  const price = isFuelChosen && prices.data?.list?.find(({ Value }) => Value === fuel);
  const isFixed = !!ordered?.Amount && ordered.FuelType !== 'cng';
  return (
    <>
      <ImageUploader label={t('fuel_assistant:meter_image')} value={meter.downloadUrl} upload={meter} whole required />
      {!!ordered && open.some(({ Id }) => Id !== ordered.Id) && (
        <SelectField
          title={t({ en: 'Order', bn: 'অর্ডার' })}
          data={open.map(({ Id, FuelType, Amount }) => ({ value: Id, label: fuelName(FuelType, Amount) }))}
          selected={ordered.Id}
          onChange={(id) => onOrder(open.find(({ Id }) => Id === id)!)}
        />
      )}
      <SelectField
        title={t('fuel_assistant:fuel_type')}
        data={Object.entries(fuels).map(([value, name]) => ({ value, label: t(name) }))}
        shown={fuel?.toUpperCase()}
        selected={fuel}
        onChange={onFuel}
        disabled={!!ordered?.FuelType}
        required
      />
      <AmountInput
        label={t('fuel_assistant:bdt')}
        placeholder="Ex. 531"
        value={shown}
        onChangeText={onAmount}
        editable={!isFixed}
        autoFocus={!ordered}
        error={warning}
        required
      />
      {price && !!Number(amount) && (
        <Text style={sharedStyles.mediumBoldText}>
          {t('fuel_assistant:amount')}: {Math.round((100 * Number(amount)) / price.PricePerUnit) / 100} {price.UnitName}
        </Text>
      )}
    </>
  );
}
