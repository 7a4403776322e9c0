/*
 * Shows the ordered service and its price from what useOrderPrice returned. The figures take one
 * of three shapes: total, what comes off and what is left to pay; the sum with credit to come; or
 * a single figure. Without a price, PriceTag stands in its place with the state and a way to
 * retry. The sum to pay also goes to useAnnounced.
 */
import { StyleSheet, View } from 'react-native';
import { CashbackIcon } from '#/components/basics/CashbackPill';
import { COLOR_BORDER } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { PriceTag, Retry } from '#/components/wizard/StepBar';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { OrderScreenParams } from '#/navigation/params/services';
import { serviceName } from '#/records/services';
import { useAnnounced } from '#/state/announce';
import { isQuoted } from './delivery';
import type { useOrderPrice } from './useOrderPrice';

/**
 * Taken from the return type of useOrderPrice, so a change to the hook shows up here as a type
 * error and not as a wrong figure.
 */
type Props = Pick<ReturnType<typeof useOrderPrice>, 'is' | 'price' | 'garagePrice' | 'coupon' | 'retry'> & {
  params: OrderScreenParams;
  place: string | undefined;
};

/** What is ordered and what it costs; it stays in sight. What comes off the price, or back, stands below it. */
export function OrderPriceCard({ params, place, is, price, garagePrice, coupon, retry }: Props) {
  const { t } = useTexts();
  const { service } = params;
  // Without a price these are all 0, which leaves off and credit at 0 and the columns empty.
  // Whether there is a price must therefore be asked of price itself, not of total.
  const { total = 0, pays = 0, cashback = 0, credit = 0, isUnpriced } = price ?? {};
  // A total of 1000 with 850 to pay gives 150.
  const off = total - pays;
  // The place is named only where it bears on the price: there is a garagePrice, or the total
  // exceeds the base price, such as 1200 against 1000.
  const dependsOnPlace = !!price && (!!garagePrice || total > price.price);
  // Passes false instead of a text as long as there is no price, it is unpriced, or the service is
  // quoted.
  useAnnounced(!!price && !isUnpriced && !isQuoted(params) && taka(pays));
  const sum = t('order_service:total');
  // What comes off goes before credit: with 150 off and a credit of 50, the three columns appear
  // and the credit is not mentioned. cashback changes only the label of the middle column, not its
  // amount. An empty list leads to the single figure beside the name.
  const amounts: Amount[] = off
    ? [
        { label: sum, amount: total, isOld: true },
        {
          label: cashback ? t('orders:torvanaPays') : t('order_service:discount'),
          amount: off,
          isOurs: true,
        },
        { label: t('order_service:pay'), amount: pays },
      ]
    : credit
      ? [
          { label: sum, amount: pays },
          { label: t('order_service:cashback'), amount: credit, isOurs: true, isGift: true },
        ]
      : [];
  // The single figure gets ' ++' when the service has no FixedPrice, unless there is 0 to pay. A
  // failed coupon check has a retry of its own at the bottom, apart from that of the price.
  return (
    <View role="status" style={styles.card}>
      <View style={styles.line}>
        <View style={sharedStyles.flex}>
          <Text numberOfLines={2} style={sharedStyles.mediumBoldText}>
            {t(serviceName(service))}
          </Text>
          {dependsOnPlace && !!place && <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{place}</Text>}
        </View>
        {!!price && !amounts.length && !isQuoted(params) && (
          <Text style={sharedStyles.largeBoldText}>
            {taka(isUnpriced ? null : pays)}
            {!service.FixedPrice && !!pays && ' ++'}
          </Text>
        )}
        {!price && <PriceTag is={is} total={null} retry={retry} />}
      </View>
      {amounts.length > 0 && (
        <View style={styles.line}>
          {amounts.map((one, index) => (
            <AmountColumn key={one.label} {...one} isLast={index === amounts.length - 1} />
          ))}
        </View>
      )}
      {coupon.hasFailed && (
        <Retry
          text={t({ en: 'Coupon not checked. Try again', bn: 'কুপন যাচাই হয়নি। আবার চেষ্টা করুন' })}
          onPress={coupon.retry}
        />
      )}
    </View>
  );
}

/**
 * One column of figures. The label is also its React key, so labels must differ within a list.
 */
interface Amount {
  label: string;
  amount: number;
  /** What the customer would pay otherwise. */
  isOld?: boolean;
  /** What he gets from Torvana. */
  isOurs?: boolean;
  /** It returns to him as credit. */
  isGift?: boolean;
}

/**
 * The last column is aligned to the right, so that the line ends flush with the card's padding.
 */
const AmountColumn = ({ label, amount, isOld, isOurs, isGift, isLast }: Amount & { isLast: boolean }) => (
  <View style={isLast && { alignItems: 'flex-end' }}>
    <View style={[sharedStyles.flexRow, { gap: 4 }]}>
      {isGift && <CashbackIcon size={16} />}
      <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{label}</Text>
    </View>
    <Text
      style={[
        sharedStyles.mediumBoldText,
        isOld && [sharedStyles.subText, { textDecorationLine: 'line-through' }],
        isOurs && sharedStyles.textBrand,
      ]}
    >
      {taka(amount)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 4,
    paddingHorizontal: CONTENT_SPACING,
    paddingVertical: CONTENT_SPACING / 2,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: CONTENT_SPACING },
});
