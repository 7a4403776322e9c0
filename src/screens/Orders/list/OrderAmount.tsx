/*
 * Renders the amount part of an order card from the figures that amountsOf derives. An order
 * without a price shows just the empty amount; otherwise the price stands above what is left to
 * pay. The price takes one of three forms: with an old price, with a cashback pill that opens the
 * wallet, or plain.
 */
import { StyleSheet, View } from 'react-native';
import { AmountLeft } from '#/components/basics/AmountLeft';
import { CashbackPill } from '#/components/basics/CashbackPill';
import { COLOR_AMOUNT } from '#/components/basics/colors';
import { OldPrice } from '#/components/basics/OldPrice';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { amountsOf, type OrderListItem } from '#/records/orders';

interface Props {
  order: OrderListItem;
  /** Its cashback returns as credit. */
  isCredited: boolean;
}

/** What an order costs, and what of it is left to pay. */
export function OrderAmount(props: Props) {
  // Leaves early when unpriced, so Price can rely on a number.
  const { price, isUnpriced } = amountsOf(props.order);
  if (isUnpriced) return <Text style={styles.price}>{taka(null)}</Text>;
  return (
    <View>
      <Price {...props} price={price} />
      <AmountLeft order={props.order} />
    </View>
  );
}

/** The price with the one before its discount, or with the credit that it brings. */
function Price({ order, isCredited, price }: Props & { price: number }) {
  const { t } = useTexts();
  const { DiscountAmount, CashBackAmount, HasCashBack } = order;
  // The discount comes first; cashback counts only if there is none and HasCashBack is set. A
  // price of 900 with 100 off shows 1000 as the old price.
  const off = DiscountAmount || (HasCashBack && CashBackAmount);
  if (off)
    return (
      <View style={styles.row}>
        <OldPrice amount={Math.floor(price + off)} />
        <Text style={styles.price}>{taka(price)}</Text>
      </View>
    );
  // Reached only when nothing was taken off above, so a cashback is never shown both as a
  // reduction and as credit. A price of 500.75 appears as 500 here.
  if (isCredited && CashBackAmount)
    return (
      <Touchable
        aria-label={`${taka(Math.floor(price))}, ${taka(CashBackAmount)} ${t('order_service:cashback')}`}
        onPress={() => navigate('Wallet')}
        style={styles.row}
      >
        <Text style={sharedStyles.valueText}>{taka(Math.floor(price))}</Text>
        <CashbackPill amount={CashBackAmount} />
      </Touchable>
    );
  return <Text style={isCredited ? sharedStyles.valueText : styles.price}>{taka(price)}</Text>;
}

/**
 * The shared style is spread first, so that the weight and colour after it prevail.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, minHeight: 44 },
  price: { ...sharedStyles.valueText, fontWeight: '500', color: COLOR_AMOUNT },
});
