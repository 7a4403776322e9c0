import { StyleSheet } from 'react-native';
import { COLOR_PRIMARY, COLOR_WHITE } from './colors';
import { RADIUS, sharedStyles } from './styles';
import { Text } from './Text';

/** A short word about one of several things: what it saves, or what comes with it. */
export const Chip = ({ text, color = COLOR_PRIMARY }: { text: string; color?: string }) => (
  <Text style={[styles.chip, { backgroundColor: color }]}>{text}</Text>
);

const styles = StyleSheet.create({
  chip: {
    ...sharedStyles.smallBoldText,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: RADIUS.control,
    overflow: 'hidden',
    color: COLOR_WHITE,
  },
});
