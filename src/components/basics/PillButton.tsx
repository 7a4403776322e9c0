/*
 * Draws a borderless button with an icon and a text, filled so that it shows against what lies
 * behind it: gray on white, white on gray. It keeps no state, and a press goes straight to
 * `onPress`.
 */
import { StyleSheet } from 'react-native';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from './colors';
import { Icon, type IconName } from './Icon';
import { CONTENT_SPACING, sharedStyles } from './styles';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  icon: IconName;
  text: string;
  onPress: () => void;
  /** What it stands out from. */
  on?: 'white' | 'gray';
}

/** A step beside the main one, such as adding to the list below it. */
export const PillButton = ({ icon, text, onPress, on = 'white' }: Props) => (
  <Touchable
    onPress={onPress}
    style={[styles.pill, { backgroundColor: on === 'white' ? COLOR_GRAY_100 : COLOR_WHITE }]}
  >
    <Icon name={icon} color={COLOR_PRIMARY} />
    <Text style={[sharedStyles.mediumBoldText, styles.text]}>{text}</Text>
  </Touchable>
);

/**
 * The radius is half of `minHeight`, so the ends are half circles as long as the text fits on one
 * line.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 48,
    paddingHorizontal: 2 * CONTENT_SPACING,
    borderRadius: 24,
  },
  text: { flexShrink: 1 },
});
