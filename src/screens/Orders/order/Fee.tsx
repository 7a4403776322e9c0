/*
 * Shows the price of an order with its cashback and the amount left to pay. All figures derive
 * from `order`, the optional `row` of the list and the settings; the only state is whether the
 * payment editor is open. For a reader with the right to receive, the price is a button that opens
 * the editor. When that is done it is closed and the parent is told to renew the order.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AmountLeft } from '#/components/basics/AmountLeft';
import { CashbackPill } from '#/components/basics/CashbackPill';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { isCreditedBack } from '#/records/cashback';
import { rightsTo } from '#/records/orderRights';
import { priceOf, type OrderListItem, type OrderProcessHistory } from '#/records/orders';
import { useAuth, useSettings } from '#/state/session';
import { ProviderPaymentEditor } from './ProviderPaymentEditor';

/**
 * `row` may be undefined. The price is then worked out without it, and neither cashback nor the
 * amount left is shown.
 */
interface Props {
  reqId: number;
  order: OrderProcessHistory;
  row: OrderListItem | undefined;
  onRenew: () => void;
}

/** What the order costs and brings back, and what is left to pay. Its garage notes here what it was paid. */
export function Fee({ reqId, order, row, onRenew }: Props) {
  const { t } = useTexts();
  const settings = useSettings();
  const receives = useAuth(({ userInfo }) => rightsTo({ order, row }, userInfo)('receive'));
  const [isOpen, setOpen] = useState(false);
  // Without a row, or with a field left undefined, there is no cashback and neither flag is set.
  const { CashBackAmount = 0, HasCashBack, IsGeneralCashback = false } = row ?? {};
  // Needs both an amount and the flag. It greys the price, adds the share as a plus and restricts
  // the editor through `isOnlyInApp`.
  const isOff = !!CashBackAmount && !!HasCashBack;
  // Decided by service and settings, not by `HasCashBack`, so it is independent of the line above.
  const isCredited = !!CashBackAmount && isCreditedBack({ ServiceId: order.ServiceId, IsGeneralCashback }, settings);
  const price = priceOf(order, row);
  const text = taka(price);
  const amount = <Text style={[sharedStyles.textHeading, isOff && sharedStyles.subText]}>{text}</Text>;
  // Handed to the editor as `onDone`. The editor is mounted only while open, so it starts afresh
  // each time.
  function close() {
    setOpen(false);
    onRenew();
  }
  // A receiver sees the price even at 0, as it is the way into the editor. Others see no price at
  // 0 if there is cashback. The editor gets null for a price of 0, unless too much was paid; then
  // the 0 is meant as such. The share is cut to whole taka, so 50.9 is passed on as 50.
  return (
    <View style={styles.fee}>
      {receives ? (
        <Touchable
          aria-haspopup="dialog"
          aria-label={`${t('orders:payment')}: ${text}`}
          onPress={() => setOpen(true)}
          style={styles.link}
        >
          {amount}
          <Icon name="chevron-right" color={COLOR_PRIMARY} />
        </Touchable>
      ) : (
        (!isOff || !!price) && amount
      )}
      {row && <AmountLeft isRight order={row} />}
      {isCredited && <OrderCashbackBadge cashBackAmount={CashBackAmount} />}
      {isOff && !!price && <CashbackShare amount={CashBackAmount} />}
      {isOpen && (
        <ProviderPaymentEditor
          reqId={reqId}
          price={price || (row?.PaidTooMuch ? 0 : null)}
          isOnlyInApp={isOff}
          onDone={close}
        />
      )}
    </View>
  );
}

/**
 * The label puts the amount and the word for cashback into one spoken name for the button.
 */
function OrderCashbackBadge({ cashBackAmount }: { cashBackAmount: number }) {
  const { t } = useTexts();
  return (
    <Touchable
      aria-label={`${taka(cashBackAmount)} ${t('order_service:cashback')}`}
      onPress={() => navigate('Wallet')}
      style={styles.link}
    >
      <CashbackPill amount={cashBackAmount} />
    </Touchable>
  );
}

/** As a plus, what Torvana pays of the order. */
const CashbackShare = ({ amount }: { amount: number }) => (
  <Touchable onPress={() => navigate('Wallet')} style={styles.link}>
    <Text style={[sharedStyles.largeBoldText, sharedStyles.touchableText]}>{taka(Math.trunc(amount), '৳+')}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  fee: { maxWidth: '50%', alignItems: 'flex-end' },
  link: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
});
