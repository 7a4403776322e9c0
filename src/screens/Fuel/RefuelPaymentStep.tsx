/*
 * Shows whose vehicle was scanned and lets the payment type be chosen. It keeps no state: the scan
 * result and the payment come in as props, and a choice goes out through onChange, so the
 * selection moves only when the parent passes the new payment back. Facts without a value are left
 * out instead of standing there empty.
 */
import { View } from 'react-native';
import { COLOR_RED } from '#/components/basics/colors';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SelectField } from '#/components/choices/SelectField';
import { LoadingImage } from '#/components/media/LoadingImage';
import { taka } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import { LEAST_BALANCE, paymentTypes, type PaymentType, type QrScanResult } from '#/records/fuel';

interface Props {
  vehicle: QrScanResult;
  payment: PaymentType;
  /**
   * When false, balance is offered only if it is already the chosen payment.
   */
  mayUseBalance: boolean;
  onChange: (payment: PaymentType) => void;
}

/** Whose vehicle it is, and how he pays. */
export function RefuelPaymentStep({ vehicle, payment, mayUseBalance, onChange }: Props) {
  const { t } = useTexts();
  const { VehicleOwnerCompanyName, VehicleOwnerName, VehicleImageUrl, RefuelingBalance } = vehicle;
  const { VehicleManufacturer, VehicleModel, VehicleManufacturingYear, VehicleRegistartionNumber } = vehicle;
  // Missing parts are dropped before joining, so without a model the manufacturer and year still
  // stand one space apart. With no part at all the name is '' and its line is hidden.
  const name = [VehicleManufacturer, VehicleModel, VehicleManufacturingYear].filter(Boolean).join(' ');
  // Cash stays in the list whatever the props say. If mayUseBalance turns false while balance is
  // chosen, both remain, so the selected value still has its entry; once the parent passes cash
  // back, balance is gone.
  const types = [
    { value: paymentTypes.cash, label: t('fuel_assistant:cash') },
    { value: paymentTypes.balance, label: t('fuel_assistant:balance') },
  ];
  // The balance is tested by typeof, not by truth, so that a balance of 0 is shown too. One that
  // equals LEAST_BALANCE doesn't count as low.
  return (
    <>
      {!!VehicleOwnerCompanyName && <Fact label="fuel_assistant:company_name" value={VehicleOwnerCompanyName} />}
      {!!VehicleOwnerName && <Fact label="fuel_assistant:owner_name" value={VehicleOwnerName} />}
      <SelectField
        title={t('fuel_assistant:payment_type')}
        data={types.filter(({ value }) => mayUseBalance || value === paymentTypes.cash || value === payment)}
        selected={payment}
        onChange={onChange}
      />
      <View style={[sharedStyles.card, sharedStyles.padding]}>
        {!!VehicleImageUrl && <LoadingImage source={{ uri: VehicleImageUrl }} alt={name} height={130} />}
        {!!name && <Text style={[sharedStyles.mediumBoldText, { textTransform: 'capitalize' }]}>{name}</Text>}
        {!!VehicleRegistartionNumber && <Text>{VehicleRegistartionNumber.toUpperCase()}</Text>}
      </View>
      {typeof RefuelingBalance === 'number' && (
        <Fact
          label="fuel_assistant:refuel_balance"
          value={t({ en: taka(RefuelingBalance, 'BDT '), bn: `${taka(RefuelingBalance, '')} টাকার` })}
          isLow={RefuelingBalance < LEAST_BALANCE}
        />
      )}
    </>
  );
}

/**
 * Without isLow the value keeps its plain colour; true makes it red and false gives it the brand
 * style. Hence the test against undefined.
 */
function Fact({ label, value, isLow }: { label: AppText; value: string; isLow?: boolean }) {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.card, sharedStyles.padding]}>
      <Text style={sharedStyles.subText}>{t(label)}</Text>
      <Text
        style={[
          sharedStyles.largeBoldText,
          isLow !== undefined && (isLow ? { color: COLOR_RED } : sharedStyles.textBrand),
        ]}
      >
        {value}
      </Text>
    </View>
  );
}
