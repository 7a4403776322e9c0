/*
 * Lays its children on a white, shadowed card that takes no room in the layout around it.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_WHITE } from './colors';
import { CONTENT_SPACING, RADIUS } from './styles';

/** What a map is about, over its upper edge. */
export const CardOverMap = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <View style={[styles.card, style]}>{children}</View>
);

/**
 * `left` and `right` together set the width, the children set the height. The caller's `style`
 * comes later and wins.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: CONTENT_SPACING,
    left: CONTENT_SPACING,
    right: CONTENT_SPACING,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_WHITE,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
});
