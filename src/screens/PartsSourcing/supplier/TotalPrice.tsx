/*
 * Draws a bar with a label, a line of small print and an amount in taka. Label and amount also go
 * to useAnnounced as one phrase, so a changed amount makes a new phrase. The amount is shown as it
 * comes: whoever wants the commission in it has to add it beforehand.
 */
import { StyleSheet, View } from 'react-native';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useAnnounced } from '#/state/announce';
import { oneOfEach } from '../BidPrice';

/** What a whole list costs. */
export function TotalPrice({ amount }: { amount: number | null }) {
  const { t } = useTexts();
  const label = t({ en: 'Total Price:', bn: 'মোট প্রাইস:' });
  const sum = taka(amount, '৳ ');
  useAnnounced(`${label} ${sum}`);
  return (
    <View role="status" style={styles.bar}>
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumSemiBoldText}>{label}</Text>
        <Text style={sharedStyles.subText}>{t(oneOfEach)}</Text>
      </View>
      <Text style={sharedStyles.largeBoldText}>{sum}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: CONTENT_SPACING },
});
