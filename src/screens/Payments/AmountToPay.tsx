import { Image, StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { fixedCashback } from '#/records/cashback';
import type { OrderListItem } from '#/records/orders';
import type { ServiceRecord } from '#/records/services';
import { useSettings } from '#/state/session';

interface Props {
  amount: number;
  order: OrderListItem;
  service: ServiceRecord;
}

/** What is to be paid, and what of it comes back as credit. */
export function AmountToPay({ amount, order, service }: Props) {
  const { t } = useTexts();
  const fixed = fixedCashback(service.Id, useSettings());
  const hasCashback = order.CashBackAmount > 0 && (order.IsGeneralCashback || !!fixed);
  return (
    <View style={styles.block}>
      <Text role="heading" style={sharedStyles.textHeading}>
        {taka(amount)}
      </Text>
      <Text style={sharedStyles.subText}>{t('payment_selector:paymentAmount')}</Text>
      {hasCashback && (
        <View style={styles.cashback}>
          <Image source={{ uri: storeImage('images/icons/servicepack.png') }} style={styles.icon} />
          <Text>{t('order_service:cashback')}</Text>
          <Text style={[sharedStyles.smallBoldText, styles.pill]}>{taka(order.CashBackAmount)}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingBottom: CONTENT_SPACING, borderBottomWidth: 1, borderColor: COLOR_BORDER },
  cashback: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: CONTENT_SPACING / 2 },
  icon: { width: 16, height: 16 },
  pill: { paddingHorizontal: 8, borderRadius: 10, backgroundColor: COLOR_PRIMARY },
});
