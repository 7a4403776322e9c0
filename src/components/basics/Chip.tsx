import { StyleSheet } from 'react-native';
import { COLOR_PRIMARY, COLOR_WHITE, COLOR_YELLOW } from './colors';
import { RADIUS, sharedStyles } from './styles';
import { Text } from './Text';

/** A short word about one of several things: what it saves, or what comes with it. */
export const Chip = ({ text, isExtra }: { text: string; isExtra?: boolean }) => (
  <Text style={[styles.chip, isExtra && { backgroundColor: COLOR_YELLOW }]}>{text}</Text>
);

const styles = StyleSheet.create({
  chip: {
    ...sharedStyles.smallBoldText,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: RADIUS.control,
    overflow: 'hidden',
    color: COLOR_WHITE,
    backgroundColor: COLOR_PRIMARY,
  },
});
