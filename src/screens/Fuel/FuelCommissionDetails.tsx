/*
 * Shows one fuel sale as labelled facts, with the station's earning set apart below them.
 * Everything is worked out from the given record; nothing is read or changed here.
 */
import { View } from 'react-native';
import { COLOR_TURQUOISE_BG } from '#/components/basics/colors';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { paperDay } from '#/i18n/dates';
import { plainTaka } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import { paymentTypes, type FuelSalesRecord } from '#/records/fuel';

/** How the price of one sale is shared. */
export function FuelCommissionDetails({ sale }: { sale: FuelSalesRecord }) {
  const { t } = useTexts();
  const { RequestedDateTime, CompanyName, UserName, FuelType, PaymentType, CustomerPrice, Earning } = sale;
  // Any type but cash is shown as paid from the balance.
  const paid = t(PaymentType === paymentTypes.cash ? 'fuel_assistant:cash' : 'fuel_assistant:balance');
  // Each pair is a label and its text. The company's name goes before the user's, and a missing
  // fuel type becomes a dash. The commission isn't a field of the record but what is left of the
  // price: at a price of 1000 and an earning of 980 it is 20.
  const facts: [TextPair, string | null][] = [
    [{ en: 'Order Date', bn: 'অর্ডার ডেট' }, paperDay(RequestedDateTime, 'MMM D, YYYY h:mm A')],
    [{ en: 'Customer name', bn: 'কাস্টমারের নাম' }, CompanyName || UserName],
    [{ en: 'Fuel Type', bn: 'ফুয়েল টাইপ' }, FuelType?.toUpperCase() || '-'],
    [{ en: 'Payment Type', bn: 'পেমেন্ট টাইপ' }, paid],
    [{ en: 'Refuel Amount', bn: 'রিফুয়েল এমাউন্ট' }, plainTaka(CustomerPrice)],
    [{ en: 'Torvana Commission', bn: 'তোরভানার কমিশন' }, plainTaka(CustomerPrice - Earning)],
  ];
  // The English label is the key in both languages, so no two facts may share it.
  return (
    <View>
      {facts.map(([label, value]) => (
        <Text key={label.en} style={[sharedStyles.mediumText, sharedStyles.padding, { paddingBottom: 0 }]}>
          {t(label)}: <Text style={sharedStyles.mediumBoldText}>{value}</Text>
        </Text>
      ))}
      <Text
        style={[
          sharedStyles.mediumBoldText,
          sharedStyles.padding,
          sharedStyles.marginVertical,
          { backgroundColor: COLOR_TURQUOISE_BG },
        ]}
      >
        {t({ en: 'Fuel Station Earning', bn: 'ফুয়েল স্টেশনের আয়' })}: {plainTaka(Earning)}
      </Text>
    </View>
  );
}
