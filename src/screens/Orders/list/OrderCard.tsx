/*
 * Draws one order as a card: facts on top, amount and buttons at the foot. The card itself holds
 * no state; what it shows follows from the order, the settings and the rights of the signed-in
 * user. The facts form the touchable that opens the order, while the foot stays outside it, so
 * that paying or ordering again doesn't also open the status page.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_AMOUNT, COLOR_DONE, COLOR_GRAY, COLOR_GRAY_100, COLOR_YELLOW } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TodoDot } from '#/components/basics/TodoDot';
import { Touchable } from '#/components/basics/Touchable';
import { openService } from '#/components/page/openService';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { isCreditedBack } from '#/records/cashback';
import { cardMoves, cardStates } from '#/records/jobCardRights';
import { awaitsReader, rightsTo } from '#/records/orderRights';
import { amountsOf, type OrderListItem } from '#/records/orders';
import { ordersForOthers } from '#/records/roles';
import { serviceIds, serviceName } from '#/records/services';
import type { StaticConfig } from '#/records/staticConfig';
import { useAuth, useUserIs } from '#/state/session';
import { OrderAmount } from './OrderAmount';

/** They have pages of their own elsewhere. */
const SUBSCRIPTIONS: number[] = [serviceIds.carSubscription, serviceIds.carYear, 183];

/**
 * The settings are needed only to decide whether the cashback of this order returns as credit.
 */
interface Props {
  order: OrderListItem;
  settings: StaticConfig;
  /** It stands among the quotations that were asked of a garage. */
  isQuotation: boolean;
}

/** One order of the list: a press opens it, the buttons below it pay it or order the same again. */
export function OrderCard({ order, settings, isQuotation }: Props) {
  const { StatusId, RequestId, CustomerFee, PaidTooMuch } = order;
  // Subscriptions show the same facts without touch or chevron, but keep their amount and buttons
  // below.
  const canOpen = !SUBSCRIPTIONS.includes(order.ServiceId);
  // Tells the status page whether the order was opened as a quotation, since the same page serves
  // both lists.
  const open = () => navigate('OrderStatus', { reqId: RequestId, IsQuotationChild: isQuotation });
  // The amount shows if there is a fee, an overpayment or a price still awaited. The double
  // negation matters: a bare 0 would be rendered as a child, and React Native accepts no number
  // outside a Text.
  return (
    <View style={[sharedStyles.card, styles.card, StatusId in fills && { backgroundColor: fills[StatusId] }]}>
      {canOpen ? (
        <Touchable onPress={open} style={styles.order}>
          <Facts order={order} isQuotation={isQuotation} />
          <Chevron />
        </Touchable>
      ) : (
        <View style={styles.order}>
          <Facts order={order} isQuotation={isQuotation} />
        </View>
      )}
      <View style={styles.foot}>
        {(!!CustomerFee || !!PaidTooMuch || isAwaited(order)) && (
          <OrderAmount order={order} isCredited={isCreditedBack(order, settings)} />
        )}
        <Steps order={order} />
      </View>
    </View>
  );
}

/** The price that garages have yet to name. */
const isAwaited = (order: OrderListItem) =>
  amountsOf(order).isUnpriced && !['Completed', 'Cancelled'].includes(order.StatusId);

/**
 * A status that isn't listed keeps the card's own background: the test with "in" gives false,
 * which a style array ignores.
 */
const fills: Partial<Record<string, string>> = { Cancelled: COLOR_GRAY_100, Completed: COLOR_DONE };

/**
 * Picture, number, status, service and dates of the order. It returns a fragment, so its parts
 * become direct children of the row that surrounds it, beside the chevron if there is one.
 */
function Facts({ order, isQuotation }: Pick<Props, 'order' | 'isQuotation'>) {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  // The order of the tests matters: being passed over outranks the rest. Then a job card, or a
  // reader who is expressly not the one serving, gives the neutral word. IsServedByReader is
  // compared with false, so null or undefined still leads to the request to quote.
  const quotation = order.IsPassedOver
    ? cardMoves[cardStates.passedOver]
    : order.HasJobCard || order.IsServedByReader === false
      ? 'orders:quotation'
      : { en: 'Please quote', bn: 'কোটেশন করুন' };
  // The delivery text is cut at " at ", so "12 May at 10:00" would show as "12 May"; a missing or
  // empty one falls back to the text for no date. The count of quotations needs both the right to
  // compare and a number above zero.
  return (
    <>
      <Image source={{ uri: order.ImageLink ?? undefined }} style={styles.picture} />
      <View style={[sharedStyles.flex, { gap: 2 }]}>
        <View style={styles.first}>
          <Text style={sharedStyles.smallSemiBoldText}>
            {t('orders:order')} #{order.RequestId}
          </Text>
          <Text style={[sharedStyles.smallText, sharedStyles.subText]}>[{order.StatusId}]</Text>
          {awaitsReader({ row: order }, user) && <TodoDot />}
          {!!order.ParentId && (
            <View style={styles.parent}>
              <Icon name="calendar" size={16} color={COLOR_GRAY} />
              <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{order.ParentId}</Text>
            </View>
          )}
        </View>
        {rightsTo({ row: order }, user)('compare') && !!order.QuotationChildCount && (
          <Text style={styles.quotations}>
            {t('orders:quotation')}: {order.QuotationChildCount}
          </Text>
        )}
        <Text numberOfLines={2} style={sharedStyles.mediumBoldText}>
          {t(serviceName(order))}
        </Text>
        {isQuotation && <Text style={styles.quotations}>{t(quotation)}</Text>}
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
          {t('orders:dateRange2')}: {order.StrOrderDate}
        </Text>
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
          {t('orders:dateRange')}: {order.StrDeliveryDate?.split(' at ')[0] || t('orders:noDelDate')}
        </Text>
      </View>
    </>
  );
}

/**
 * Up to three things side by side: order again, the paid mark and pay now. Each has its own
 * condition, so none, one or several may show.
 */
function Steps({ order }: { order: OrderListItem }) {
  const { ServiceId, ServiceName, EnglishName, StatusId, ServiceChargePaid, RequestId } = order;
  const { t } = useTexts();
  const isForOthers = useUserIs(ordersForOthers);
  // The right is worked out inside the selector, from the session's user and this order.
  const pays = useAuth(({ userInfo }) => rightsTo({ row: order }, userInfo)('pay'));
  // Fuel is ordered by whose vehicle needs it.
  const once: number[] = [serviceIds.carSubscription, ...(isForOthers ? [serviceIds.refuel] : [])];
  // Only a completed order can be repeated, and only if its service isn't disabled. A completed
  // refuel order thus offers it to a customer, but not to someone who orders for others.
  const repeats = StatusId === 'Completed' && !once.includes(ServiceId) && !order.IsDisabledSevice;
  // Ordering again starts the service afresh with its id and names; nothing else of the old order
  // goes along, except the customer's phone when the user orders for others.
  return (
    <View style={styles.steps}>
      {repeats && (
        <Step
          order={RequestId}
          text={t({ en: 'Re-order', bn: 'আবার অর্ডার করুন' })}
          onPress={() =>
            openService(
              'order',
              { Id: ServiceId, ServiceName, EnglishName },
              isForOthers ? { customerPhone: order.CustomerPhone ?? undefined } : undefined,
            )
          }
        />
      )}
      {ServiceChargePaid && (
        <View style={styles.paid}>
          <Image source={imageRegistry.order_screen.done} style={styles.mark} />
          <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.textBrand]}>{t('orders:paid')}</Text>
        </View>
      )}
      {pays && (
        <Step
          order={RequestId}
          text={t('orders:payNow')}
          onPress={() => navigate('Payment_Selector', { id: RequestId })}
        />
      )}
    </View>
  );
}

/**
 * The spoken label adds the order number, because many cards in the list carry a button with the
 * same words: "Re-order: 1234" tells them apart.
 */
const Step = ({ order, text, onPress }: { order: number; text: string; onPress: () => void }) => (
  <Touchable aria-label={`${text}: ${order}`} onPress={onPress} style={styles.step}>
    <Text style={[sharedStyles.defaultSemiBoldText, { color: COLOR_AMOUNT }]}>{text}</Text>
  </Touchable>
);

/**
 * The automatic left margin keeps the buttons at the right edge even when no amount stands beside
 * them. Both foot and steps wrap, so longer texts move to a new line instead of being squeezed.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 12, paddingTop: 12 },
  order: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 90, height: 90, borderRadius: RADIUS.control, backgroundColor: COLOR_GRAY_100 },
  first: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  parent: { flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: 'auto' },
  quotations: { ...sharedStyles.defaultBoldText, color: COLOR_YELLOW },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: CONTENT_SPACING,
    paddingVertical: 6,
  },
  steps: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    marginLeft: 'auto',
  },
  step: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_AMOUNT,
    borderRadius: RADIUS.control,
  },
  paid: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  mark: { width: 20, height: 20 },
});
