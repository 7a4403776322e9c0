/*
 * Derives the app's react-native-paper theme from the default one, replacing some colours, the
 * roundness, the font family and two text sizes.
 */
import { configureFonts, DefaultTheme } from 'react-native-paper';
import { COLOR_PRIMARY, COLOR_TURQUOISE_100, COLOR_WHITE } from '#/components/basics/colors';
import { FontName } from '#/components/basics/styles';

/**
 * Gives every text variant the same family; the two enlarged ones below are copies of these and
 * keep it.
 */
const fonts = configureFonts({ config: { fontFamily: FontName } });

/** How the control kit looks. */
export const appTheme = {
  ...DefaultTheme,
  roundness: 4,
  colors: {
    ...DefaultTheme.colors,
    primary: COLOR_PRIMARY,
    onPrimary: COLOR_WHITE,
    primaryContainer: COLOR_TURQUOISE_100,
    background: COLOR_WHITE,
    elevation: { ...DefaultTheme.colors.elevation, level3: COLOR_WHITE },
  },
  // The calendar's own sizes are hard to read.
  fonts: {
    ...fonts,
    bodySmall: { ...fonts.bodySmall, fontSize: 16 },
    titleSmall: { ...fonts.titleSmall, fontSize: 16 },
  },
};
