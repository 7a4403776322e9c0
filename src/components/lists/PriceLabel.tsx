/*
 * Lays out what priceText makes of a service and its order price: a former price if there is one,
 * the present price, and ++ where it may rise.
 */
import { View } from 'react-native';
import { OldPrice } from '#/components/basics/OldPrice';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { priceText, type OrderPrice } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';

interface Props {
  service: ServiceRecord;
  cost: OrderPrice | null;
  large?: boolean;
}

/** What a service costs, and what it cost before; nothing when it has no price. */
export function PriceLabel({ service, cost, large }: Props) {
  const text = priceText(service, cost);
  if (!text) return null;
  // The double negation matters: a bare 0 or empty string in before would land in the View,
  // outside of any Text.
  return (
    <View style={[sharedStyles.flexRow, { gap: 5 }]}>
      {!!text.before && <OldPrice amount={text.before} sign="" />}
      <Text style={large ? sharedStyles.largeBoldText : sharedStyles.defaultBoldText}>
        {taka(text.price, '৳ ')}
        {text.mayRise && ' ++'}
      </Text>
    </View>
  );
}
