/*
 * Lays out a report of working hours from fixed texts: a total with its amount and a choice of
 * period on top, and two entries below that differ only in the mark for a manual one. The chosen
 * period goes back into PeriodChoice and nowhere else, so choosing moves the selection and nothing
 * more.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Chip } from '#/components/basics/Chip';
import { COLOR_GRAY, COLOR_YELLOW } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { PeriodChoice } from '#/components/choices/PeriodChoice';
import { useTexts } from '#/i18n/texts';
import type { Period } from '#/records/periods';

/** Shows what the report of a hired driver's hours will look like. The figures are the same for every period. */
export default function DutyHour() {
  const { t } = useTexts();
  // PeriodChoice gets its value from here, so without this state a press would not show.
  const [period, setPeriod] = useState<Period>('today');
  // The entries come from [false, true], so the second one bears the chip. The flag is turned into
  // a string because React's key type takes no boolean. From 8:30AM to 1:20PM is 4 hours 50
  // minutes; both texts are written by hand, so they have to be changed together.
  return (
    <ScrollView style={sharedStyles.bgGray} contentContainerStyle={{ gap: CONTENT_SPACING }}>
      <View style={[sharedStyles.bgWhite, sharedStyles.padding, { gap: CONTENT_SPACING / 2 }]}>
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{t({ en: 'Total Hours', bn: 'মোট সময়' })}</Text>
        <View style={sharedStyles.flexRowSpaced}>
          <Text style={sharedStyles.textHeading}>2H 30M</Text>
          <Text style={sharedStyles.textHeading}>৳600</Text>
        </View>
        <PeriodChoice period={period} onChange={setPeriod} />
      </View>
      {[false, true].map((isManual) => (
        <View key={String(isManual)} style={[sharedStyles.row, sharedStyles.card, sharedStyles.marginHorizontal]}>
          <View style={sharedStyles.flex}>
            <Text style={sharedStyles.mediumBoldText}>8:30AM - 1:20PM</Text>
            <Text style={sharedStyles.subText}>{t({ en: '4 Hours 50 Minutes', bn: '৪ ঘণ্টা ৫০ মিনিট' })}</Text>
          </View>
          {isManual && <Chip color={COLOR_YELLOW} text={t('driver:manual')} />}
          <Text style={sharedStyles.mediumBoldText}>৳600</Text>
          <Icon name="chevron-right" size={20} color={COLOR_GRAY} />
        </View>
      ))}
    </ScrollView>
  );
}
