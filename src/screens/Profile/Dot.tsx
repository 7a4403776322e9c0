/*
 * Draws a small red circle that the caller can position through `style`, with a spoken label in
 * the user's language, because colour alone tells a screen reader nothing.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_RED } from '#/components/colors';
import { useTexts } from '#/i18n/texts';

/** Marks what the user still has to complete. */
export function Dot({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTexts();
  return (
    <View
      role="img"
      aria-label={t({ en: 'something to complete', bn: 'কিছু তথ্য বাকি আছে' })}
      style={[styles.dot, style]}
    />
  );
}

const styles = StyleSheet.create({ dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLOR_RED } });
