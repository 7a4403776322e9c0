import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_WHITE } from '#/components/basics/colors';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { useTurn } from './taps';

/** The bar at the foot of a screen where its buttons stand side by side, within a thumb's reach. */
export function Footer({ children }: PropsWithChildren) {
  useTurn();
  return <View style={styles.bar}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: CONTENT_SPACING,
    padding: CONTENT_SPACING,
    marginTop: 'auto',
    // What scrolls under it looks cut, not broken.
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLOR_BORDER,
    backgroundColor: COLOR_WHITE,
  },
});
