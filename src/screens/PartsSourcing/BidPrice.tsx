import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useBuyerPrice } from './useBuyerPrice';

/** A total counts each part once, however many pieces are wanted. */
export const oneOfEach = { en: 'One of each', bn: 'প্রতিটির একটি করে' };

interface Props {
  /** The supplier's own price. */
  asked: number | null | undefined;
  /** It is that of a whole list. */
  isTotal?: boolean;
}

/** What a bid costs its buyer. */
export function BidPrice({ asked, isTotal }: Props) {
  const { t } = useTexts();
  const buyerPrice = useBuyerPrice();
  return (
    <View>
      <Text style={sharedStyles.largeBoldText}>
        {t({ en: 'Bid Price:', bn: 'বিড মূল্য:' })} {taka(buyerPrice(asked))}
      </Text>
      <Text style={sharedStyles.subText}>{t(isTotal ? oneOfEach : { en: 'For one piece', bn: 'একটি পিসের জন্য' })}</Text>
      <Text style={sharedStyles.subText}>
        {t({ en: '* Delivery charge will be added', bn: '* সাথে ডেলিভারি চার্জ যোগ হবে' })}
      </Text>
    </View>
  );
}
