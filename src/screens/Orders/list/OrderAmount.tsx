import { StyleSheet, View } from 'react-native';
import { CashbackPill } from '#/components/basics/CashbackPill';
import { COLOR_SUCCESS } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { OrderListItem } from '#/records/orders';

interface Props {
  order: OrderListItem;
  /** Its cashback returns as credit. */
  isCredited: boolean;
}

/** What an order costs: with the price before its discount, or with the credit that it brings. */
export function OrderAmount({ order, isCredited }: Props) {
  const { t } = useTexts();
  const { CustomerFee, DiscountAmount, CashBackAmount, HasCashBack } = order;
  const off = DiscountAmount || (HasCashBack && CashBackAmount);
  if (off)
    return (
      <View style={styles.row}>
        <Text style={styles.before}>{taka(Math.floor(CustomerFee + off))}</Text>
        <Text style={styles.price}>{taka(CustomerFee)}</Text>
      </View>
    );
  if (isCredited && CashBackAmount)
    return (
      <Touchable
        aria-label={`${taka(CashBackAmount)} ${t('order_service:cashback')}`}
        onPress={() => navigate('Wallet')}
        style={styles.row}
      >
        <Text style={sharedStyles.valueText}>{taka(Math.floor(CustomerFee))}</Text>
        <CashbackPill amount={CashBackAmount} />
      </Touchable>
    );
  return <Text style={isCredited ? sharedStyles.valueText : styles.price}>{taka(CustomerFee)}</Text>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, minHeight: 44 },
  before: { ...sharedStyles.defaultText, textDecorationLine: 'line-through' },
  price: { ...sharedStyles.valueText, fontWeight: '500', color: COLOR_SUCCESS },
});
