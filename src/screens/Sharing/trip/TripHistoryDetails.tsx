import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Avatar } from '#/components/choices/OptionList';
import { HeaderBackButton } from '#/components/page/HeaderButtons';
import { Scroller } from '#/components/page/Scroller';
import { longMoment } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { reset, useBackAction, useScreen } from '#/navigation';
import { somebody } from '../match/people';
import { ValueLine } from '../ValueLine';

const HOURS = 10;
const goHome = () => reset({ name: 'Home_Screen' });

/** A demonstration of how a trip will be remembered. */
export default function TripHistoryDetails() {
  const { t } = useTexts();
  const screen = useScreen();
  const [start] = useState(() => Date.now());
  const at = (hours: number) => longMoment(new Date(start + hours * 3_600_000).toISOString());
  useBackAction(goHome);
  useLayoutEffect(() => screen.setOptions({ headerLeft: () => <HeaderBackButton onPress={goHome} /> }), [screen]);
  return (
    <Scroller contentContainerStyle={sharedStyles.padding}>
      <View style={{ alignItems: 'center', marginBottom: CONTENT_SPACING }}>
        <Avatar source={somebody} size={150} />
      </View>
      <ValueLine label={t({ en: 'Started', bn: 'শুরু' })} value={at(0)} />
      <ValueLine label={t({ en: 'Ended', bn: 'শেষ' })} value={at(HOURS)} />
      <ValueLine label={t({ en: 'Duration', bn: 'মোট সময়' })} value={t({ en: '10 Hours', bn: '১০ ঘন্টা' })} />
      <ValueLine label={t({ en: 'Total Charge', bn: 'মোট বিল' })} value="BDT 500" />
      <ValueLine label={t({ en: 'Payment Method', bn: 'পেমেন্ট' })} value={t({ en: 'Cash', bn: 'ক্যাশ' })} />
    </Scroller>
  );
}
