/*
 * Draws a pressable tile with a picture on the left, a label with an optional line under it, and a
 * small disc with an icon on the right. The caller decides what a press does; the tile only
 * changes its looks for strong and disabled.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';

interface Props {
  /**
   * A text is taken for the name of an icon, anything else for the source of an image.
   */
  picture: ImageSourcePropType | IconName;
  label: string;
  text?: string;
  /**
   * Sits in the disc on the right; a chevron if none is given.
   */
  icon?: IconName;
  /** Stands out from the others. */
  strong?: boolean;
  /** Not yet known where it leads. */
  disabled?: boolean;
  onPress: () => void;
}

/** One of the things that the people of a role come for. Alone in its line it is a row, beside another one a card. */
export function HomeTile({ picture, label, text, icon = 'chevron-right', strong, disabled, onPress }: Props) {
  // White for the label alone. The line under it keeps its subdued colour on a strong tile too.
  const colour = strong && sharedStyles.textWhite;
  // A disabled tile keeps its empty disc, so the label has the same room and doesn't shift once
  // the icon appears.
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[sharedStyles.card, styles.tile, strong && { backgroundColor: COLOR_PRIMARY, borderColor: COLOR_PRIMARY }]}
    >
      {typeof picture === 'string' ? (
        <Icon name={picture} size={40} color={COLOR_PRIMARY} />
      ) : (
        <Image source={picture} style={styles.picture} />
      )}
      <View style={sharedStyles.flex}>
        <Text style={[sharedStyles.mediumBoldText, colour]}>{label}</Text>
        {text && <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{text}</Text>}
      </View>
      <View style={[styles.disc, strong && { backgroundColor: COLOR_WHITE }]}>
        {!disabled && <Icon name={icon} size={20} />}
      </View>
    </Touchable>
  );
}

/**
 * With flex 1, tiles in one line share its width equally, and a single one takes all of it.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 76,
    padding: CONTENT_SPACING / 2,
  },
  picture: { width: 44, height: 44, resizeMode: 'contain' },
  disc: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GRAY_100,
  },
});
