/*
 * Shows the sum at the head of the payment page, with a pill for the cashback where there is some.
 * It works out no price itself.
 */
import { StyleSheet, View } from 'react-native';
import { CashbackPill } from '#/components/basics/CashbackPill';
import { COLOR_BORDER } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { isCreditedBack } from '#/records/cashback';
import type { OrderListItem } from '#/records/orders';
import type { ServiceRecord } from '#/records/services';
import { useSettings } from '#/state/session';

interface Props {
  /**
   * Not read from the order: the caller changes it with the chosen method, since paying online can
   * cost more than the fee.
   */
  amount: number;
  order: OrderListItem;
  service: ServiceRecord;
}

/** What is to be paid, and what of it comes back as credit. */
export function AmountToPay({ amount, order, service }: Props) {
  const { t } = useTexts();
  const settings = useSettings();
  // Both must hold: a cashback above zero, and one that is credited back under the current
  // settings. The comparison also makes this a boolean; a bare 0 would be rendered as text outside
  // a Text, which React Native refuses.
  const hasCashback = order.CashBackAmount > 0 && isCreditedBack(order, settings);
  return (
    <View style={styles.block}>
      <Heading style={sharedStyles.textHeading}>{taka(amount)}</Heading>
      <Text style={sharedStyles.subText}>{t('payment_selector:paymentAmount')}</Text>
      {hasCashback && (
        <View style={{ marginTop: CONTENT_SPACING / 2 }}>
          <CashbackPill amount={order.CashBackAmount} text={t('order_service:cashback')} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingBottom: CONTENT_SPACING, borderBottomWidth: 1, borderColor: COLOR_BORDER },
});
