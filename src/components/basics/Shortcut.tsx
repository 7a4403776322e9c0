import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR_BORDER } from './colors';
import { Icon } from './Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from './styles';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  picture: ReactNode;
  text: string;
  /** The vehicle, for those who hear it. */
  of?: string;
  onPress: () => void;
}

/** The way to something that can be done for a vehicle. Two of them stand side by side in a `shortcuts` row. */
export function Shortcut({ picture, text, of, onPress }: Props) {
  const { fontScale } = useWindowDimensions();
  return (
    <Touchable
      aria-label={of && `${text}: ${of}`}
      onPress={onPress}
      style={[styles.shortcut, { flexBasis: LONGEST_WORD * fontScale }]}
    >
      {picture}
      <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.flex]}>{text}</Text>
      <View style={styles.chevron}>
        <Icon name="chevron-right" size={20} />
      </View>
    </Touchable>
  );
}

/** The room that it needs: on narrower phones, or with larger texts, they stand one below the other. */
const LONGEST_WORD = 140;

const styles = StyleSheet.create({
  shortcut: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    gap: CONTENT_SPACING / 2,
    minHeight: 52,
    padding: CONTENT_SPACING / 2,
    borderWidth: 1,
    borderColor: COLOR_BORDER,
    borderRadius: RADIUS.control,
  },
  // There is air around the sign already.
  chevron: { marginHorizontal: -5 },
});
