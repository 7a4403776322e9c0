/*
 * Draws an outlined, round-ended button with a plus before its text, and passes a press straight
 * on to `onPress`.
 */
import { StyleSheet } from 'react-native';
import { COLOR_PRIMARY, COLOR_WHITE } from './colors';
import { Icon } from './Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from './styles';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  onPress: () => void;
}

/** Adds to the list that it stands over or under. */
export const AddButton = ({ text, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Icon name="plus" color={COLOR_PRIMARY} />
    <Text style={[sharedStyles.mediumBoldText, styles.text]}>{text}</Text>
  </Touchable>
);

/**
 * `alignSelf` keeps the button as wide as its content where a column would stretch it. A long text
 * shrinks and wraps inside the border, and `minHeight` lets the button grow with it.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 48,
    paddingHorizontal: 1.5 * CONTENT_SPACING,
    borderWidth: 1,
    borderColor: COLOR_PRIMARY,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_WHITE,
  },
  text: { flexShrink: 1 },
});
