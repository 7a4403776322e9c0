/*
 * Draws a check icon beside a bold status text. One flag decides the icon's color, the brand style
 * of the text and its wording together, so the three can't disagree. The text may shrink, which
 * lets a long wording wrap beside the icon instead of running out of the row.
 */
import { View } from 'react-native';
import { COLOR_GRAY, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';

/** How a supplier's own bid stands with the buyer. */
export function BidState({ isAccepted }: { isAccepted: boolean }) {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING / 2 }]}>
      <Icon name="check-circle" color={isAccepted ? COLOR_PRIMARY : COLOR_GRAY} />
      <Text role="status" style={[sharedStyles.largeBoldText, { flexShrink: 1 }, isAccepted && sharedStyles.textBrand]}>
        {isAccepted ? t('garage:bidAccepted') : t({ en: 'Bid Submitted Already', bn: 'আপনি ইতিমধ্যে বিড করেছেন' })}
      </Text>
    </View>
  );
}
