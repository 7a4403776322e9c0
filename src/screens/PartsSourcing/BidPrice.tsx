import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useBuyerPrice } from './useBuyerPrice';

/** What a bid costs its buyer; `asked` is the supplier's own price. */
export function BidPrice({ asked }: { asked: number | null | undefined }) {
  const { t } = useTexts();
  const buyerPrice = useBuyerPrice();
  return (
    <View>
      <Text style={sharedStyles.largeBoldText}>
        {t({ en: 'Bid Price:', bn: 'বিড মূল্য:' })} {taka(buyerPrice(asked))}
      </Text>
      <Text style={sharedStyles.subText}>
        {t({ en: '* Delivery charge will be added', bn: '* সাথে ডেলিভারি চার্জ যোগ হবে' })}
      </Text>
    </View>
  );
}
