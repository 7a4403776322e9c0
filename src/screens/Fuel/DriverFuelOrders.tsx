/*
 * Shows a driver the fuel orders meant for him, one card for each, and reports the one he goes on
 * with. The list is read here without parameters and drawn inside Loaded, which also gets the
 * notice for no orders. Nothing is kept in state: the parent says which order is marked and
 * receives the whole order when its button is pressed.
 */
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BORDER, COLOR_GRAY_200, COLOR_PRIMARY, COLOR_TEXT_BLACK, COLOR_WHITE } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { longMoment } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { DriverFuelOrder } from '#/records/fuel';

interface Props {
  title: string;
  /** The order that stands out. */
  marked: number;
  /**
   * Gets the complete record and not just its number, so the receiver needn't look it up again.
   */
  onChoose: (order: DriverFuelOrder) => void;
}

/** What the owner has ordered for his driver to refuel. */
export function DriverFuelOrders({ title, marked, onChoose }: Props) {
  const { t } = useTexts();
  const orders = useRead(ApiEndpoints.GET_ORDER_LIST_FOR_DRIVER_SCREEN, {});
  // A missing or empty list gives a falsy value instead of an empty row of cards. The order number
  // serves as React's key and is compared strictly with the marked one, so it has to be unique and
  // a number.
  return (
    <>
      <Heading>{title}</Heading>
      <Loaded from={orders} empty={<Notice text={t('dynamic_form:no_order')} />}>
        {({ list }) =>
          !!list?.length &&
          list.map((order) => (
            <DriverFuelOrderCard
              key={order.orderId}
              order={order}
              isMarked={order.orderId === marked}
              onPress={() => onChoose(order)}
            />
          ))
        }
      </Loaded>
    </>
  );
}

interface CardProps {
  order: DriverFuelOrder;
  isMarked: boolean;
  onPress: () => void;
}

/**
 * Draws one order with its number and time above, and the fuel, price and place beside the button.
 * A price of 0 or none is left out, and an empty area or city leaves no stray comma: with only a
 * city, just its name is shown.
 */
function DriverFuelOrderCard({ order, isMarked, onPress }: CardProps) {
  const { t, isBn } = useTexts();
  const { orderId, orderDateTime, fuelType, fuelTypeBengaliName, amountTaka, area, city, isCompleted } = order;
  // Text and arrow share this colour because the button's background changes with the same flag:
  // black on grey for a completed order, white on the primary colour for an open one. The button
  // can be pressed in both cases.
  const ink = isCompleted ? COLOR_TEXT_BLACK : COLOR_WHITE;
  // The marked border colour comes last in the array, since later styles win over the card's own.
  return (
    <View style={[sharedStyles.card, styles.card, isMarked && { borderColor: COLOR_PRIMARY }]}>
      <View style={[sharedStyles.flexRowSpaced, styles.top]}>
        <Text style={sharedStyles.mediumBoldText}>{orderId}</Text>
        <Text style={[sharedStyles.smallText, sharedStyles.subText, styles.moment]}>{longMoment(orderDateTime)}</Text>
      </View>
      <View style={[sharedStyles.flexRowSpaced, { gap: CONTENT_SPACING }]}>
        <View style={sharedStyles.flex}>
          <View style={[sharedStyles.flexRow, { flexWrap: 'wrap', columnGap: 10 }]}>
            <Text style={sharedStyles.largeBoldText}>{((isBn && fuelTypeBengaliName) || fuelType)?.toUpperCase()}</Text>
            {!!amountTaka && (
              <Text style={[sharedStyles.largeBoldText, sharedStyles.textBrand]}>{taka(amountTaka)}</Text>
            )}
          </View>
          <Text style={sharedStyles.subText}>{[area, city].filter(Boolean).join(', ')}</Text>
        </View>
        <Touchable
          aria-label={`${t('add_service:next')}: ${orderId}`}
          onPress={onPress}
          style={[styles.next, { backgroundColor: isCompleted ? COLOR_GRAY_200 : COLOR_PRIMARY }]}
        >
          <Text style={[sharedStyles.defaultBoldText, { color: ink }]}>{t('add_service:next')}</Text>
          <Icon name="arrow-right" size={18} color={ink} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * The moment may shrink, as React Native's views don't by default, so that a long date wraps
 * beside the order number instead of running out of the card.
 */
const styles = StyleSheet.create({
  card: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  top: {
    gap: CONTENT_SPACING,
    paddingBottom: CONTENT_SPACING / 2,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BORDER,
  },
  moment: { flexShrink: 1, textAlign: 'right' },
  next: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: CONTENT_SPACING,
    borderRadius: RADIUS.control,
  },
});
