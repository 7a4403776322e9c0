import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { Calendar as PaperCalendar, en, registerTranslation } from 'react-native-paper-dates';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { useTexts } from '#/i18n/texts';

registerTranslation('en', { ...en, previous: 'Previous month', next: 'Next month' });
registerTranslation('bn', { ...en, previous: 'আগের মাস', next: 'পরের মাস' });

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
      <PaperCalendar locale={isBn ? 'bn' : 'en'} {...YEARS} {...props} />
    </View>
  );
}
