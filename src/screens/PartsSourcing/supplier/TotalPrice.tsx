import { StyleSheet, View } from 'react-native';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';

/** What a whole list costs. */
export function TotalPrice({ amount }: { amount: number | null }) {
  const { t } = useTexts();
  return (
    <View role="status" style={styles.bar}>
      <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex]}>
        {t({ en: 'Total Price:', bn: 'মোট প্রাইস:' })}
      </Text>
      <Text style={sharedStyles.largeBoldText}>{taka(amount, '৳ ')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: CONTENT_SPACING },
});
