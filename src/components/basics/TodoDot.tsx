import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useTexts } from '#/i18n/texts';
import { COLOR_RED } from './colors';
import { Drawn } from './Drawn';
import { RADIUS } from './styles';

/** What the dot means; a button with a label of its own has to say it there. */
export const toComplete = { en: 'something to complete', bn: 'কিছু তথ্য বাকি আছে' };

/** Marks what the user still has to complete. */
export function TodoDot({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTexts();
  return <Drawn label={t(toComplete)} style={[styles.dot, style]} />;
}

const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderRadius: RADIUS.round, backgroundColor: COLOR_RED },
});
