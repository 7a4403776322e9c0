import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { amountsOf, type OrderListItem } from '#/records/orders';
import { hotline } from '#/settings';
import { sharedStyles } from './styles';
import { Text } from './Text';

/** Of an order that is paid in part, the rest; or what was paid above its price, and who gives that back. */
export function AmountLeft({ order, isRight }: { order: OrderListItem; isRight?: boolean }) {
  const { t } = useTexts();
  const { price, due } = amountsOf(order);
  const { PaidTooMuch: excess, IsPaidOnline } = order;
  const text = excess
    ? { en: `${taka(excess)} paid too much`, bn: `${taka(excess)} বেশি পেমেন্ট হয়েছে` }
    : !!due && due < price && { en: `Left to pay: ${taka(due)}`, bn: `বাকি আছে: ${taka(due)}` };
  if (!text) return null;
  return (
    <Text style={[sharedStyles.smallText, sharedStyles.subText, isRight && { textAlign: 'right' }]}>
      {t(text)}
      {!!excess && IsPaidOnline && t({ en: `. Please call ${hotline}.`, bn: `। কল করুন: ${hotline}` })}
    </Text>
  );
}
