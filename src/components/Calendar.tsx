import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { configureFonts, MD3LightTheme, ThemeProvider } from 'react-native-paper';
import { Calendar as PaperCalendar, en, registerTranslation } from 'react-native-paper-dates';
import { useTexts } from '#/i18n/texts';
import { COLOR_PRIMARY, COLOR_TURQUOISE_100, COLOR_WHITE } from './colors';
import { CONTENT_SPACING, FontName } from './styles';

registerTranslation('en', { ...en, previous: 'Previous month', next: 'Next month' });
registerTranslation('bn', { ...en, previous: 'আগের মাস', next: 'পরের মাস' });

const fonts = configureFonts({ config: { fontFamily: FontName } });

/** The calendar can be drawn only in the younger design of the control kit; the app uses the older one. */
const theme = {
  ...MD3LightTheme,
  colors: {
    ...MD3LightTheme.colors,
    primary: COLOR_PRIMARY,
    onPrimary: COLOR_WHITE,
    primaryContainer: COLOR_TURQUOISE_100,
    elevation: { ...MD3LightTheme.colors.elevation, level3: COLOR_WHITE },
  },
  fonts: {
    ...fonts,
    bodySmall: { ...fonts.bodySmall, fontSize: 16 },
    titleSmall: { ...fonts.titleSmall, fontSize: 16 },
  },
};

/** From the oldest user's birth to the longest contract's end. In a longer list the present year would be hard to find. */
const YEARS = { startYear: 1930, endYear: new Date().getFullYear() + 20 };

/** Room for a month of six weeks. Where a footer leaves less, the months of a period scroll in it. */
const HEIGHT = 440;

type Days = ComponentProps<typeof PaperCalendar>;
type Props = Omit<Extract<Days, { mode: 'single' }>, 'locale'> | Omit<Extract<Days, { mode: 'range' }>, 'locale'>;

/** Days to pick from. It is heavy: load it when it is first opened. */
export default function Calendar(props: Props) {
  const { isBn } = useTexts();
  return (
    <ThemeProvider theme={theme}>
      <View style={{ height: HEIGHT, flexShrink: 1, paddingHorizontal: CONTENT_SPACING }}>
        <PaperCalendar locale={isBn ? 'bn' : 'en'} {...YEARS} {...props} />
      </View>
    </ThemeProvider>
  );
}
