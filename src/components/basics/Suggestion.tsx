/*
 * Draws an icon and a text in the brand colour as one touchable row. It holds no state and fills
 * nothing in itself: the handler passed as `onPress` has to do that.
 */
import { StyleSheet } from 'react-native';
import { COLOR_PRIMARY } from './colors';
import { Icon, type IconName } from './Icon';
import { CONTENT_SPACING, sharedStyles } from './styles';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  icon: IconName;
  text: string;
  onPress: () => void;
}

/** Fills in the field above it. */
export const Suggestion = ({ icon, text, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.suggestion}>
    <Icon name={icon} size={20} color={COLOR_PRIMARY} />
    <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.touchableText]}>{text}</Text>
  </Touchable>
);

/**
 * In a column the row is only as wide as its content, so a press beside the words does nothing.
 */
const styles = StyleSheet.create({
  suggestion: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: CONTENT_SPACING / 2,
    minHeight: 44,
  },
});
