import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { configureFonts, DefaultTheme, ThemeProvider } from 'react-native-paper';
import { Calendar as PaperCalendar, en, registerTranslation } from 'react-native-paper-dates';
import { COLOR_PRIMARY, COLOR_TURQUOISE_100, COLOR_WHITE } from '#/components/basics/colors';
import { CONTENT_SPACING, FontName } from '#/components/basics/styles';
import { useTexts } from '#/i18n/texts';

registerTranslation('en', { ...en, previous: 'Previous month', next: 'Next month' });
registerTranslation('bn', { ...en, previous: 'আগের মাস', next: 'পরের মাস' });

const fonts = configureFonts({ config: { fontFamily: FontName } });

const theme = {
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
    <View style={{ height: HEIGHT, flexShrink: 1, paddingHorizontal: CONTENT_SPACING }}>
      <ThemeProvider theme={theme}>
        <PaperCalendar locale={isBn ? 'bn' : 'en'} {...YEARS} {...props} />
      </ThemeProvider>
    </View>
  );
}
