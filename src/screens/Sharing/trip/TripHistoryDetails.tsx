/*
 * Shows a sample trip with fixed values that begins when the page opens. The back action and the
 * header's button both lead home, not to the page before.
 */
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Avatar } from '#/components/choices/OptionList';
import { HeaderBackButton } from '#/components/page/HeaderButtons';
import { Scroller } from '#/components/page/Scroller';
import { longMoment } from '#/i18n/dates';
import { goHome, useBackAction, useScreen } from '#/navigation';
import { somebody } from '../match/people';
import { ValueLine } from '../ValueLine';

/**
 * The time between "Started" and "Ended". The "Duration" line has its own fixed text, so the two
 * must be changed together.
 */
const HOURS = 10;

/** A demonstration of how a trip will be remembered. */
export default function TripHistoryDetails() {
  const screen = useScreen();
  const [start] = useState(() => Date.now());
  // An hour has 3,600,000 ms: at(0) is the start itself and at(10) lies 36,000,000 ms after it.
  const at = (hours: number) => longMoment(new Date(start + hours * 3_600_000).toISOString());
  useBackAction(goHome);
  // A layout effect runs before the paint, so the header isn't first seen with another button.
  useLayoutEffect(() => screen.setOptions({ headerLeft: () => <HeaderBackButton onPress={goHome} /> }), [screen]);
  return (
    <Scroller contentContainerStyle={sharedStyles.padding}>
      <View style={{ alignItems: 'center', marginBottom: CONTENT_SPACING }}>
        <Avatar source={somebody} size={150} />
      </View>
      <ValueLine label="Started" value={at(0)} />
      <ValueLine label="Ended" value={at(HOURS)} />
      <ValueLine label="Duration" value="10 Hours" />
      <ValueLine label="Total Charge" value="BDT 500" />
      <ValueLine label="Payment Method" value="Cash" />
    </Scroller>
  );
}
