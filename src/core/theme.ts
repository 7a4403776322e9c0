import { configureFonts, MD2LightTheme } from 'react-native-paper';
import { COLOR_PLACEHOLDER, COLOR_PRIMARY, COLOR_TURQUOISE_100, COLOR_WHITE } from '#/components/colors';
import { FontName } from '#/components/styles';

const face = (fontWeight: '400' | '500') => ({ fontFamily: FontName, fontWeight });

/** How the control kit looks. */
export const appTheme = {
  ...MD2LightTheme,
  roundness: 4,
  colors: {
    ...MD2LightTheme.colors,
    primary: COLOR_PRIMARY,
    accent: COLOR_TURQUOISE_100,
    placeholder: COLOR_PLACEHOLDER,
    background: COLOR_WHITE,
  },
  fonts: configureFonts({
    isV3: false,
    config: { default: { regular: face('400'), medium: face('500'), light: face('400'), thin: face('400') } },
  }),
};
