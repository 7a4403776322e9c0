/*
 * Tells the customer that the trip has begun and shows the start time from the route's parameters,
 * with one button that goes back. While the page is in front, useMatchNews can open the next turn
 * of the match over it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Footer } from '#/components/page/Footer';
import { nowText, paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import { ValueLine } from '../ValueLine';
import { useMatchNews } from './useMatchNews';

/** The customer's trip has begun. */
export default function TripStarted() {
  const { t } = useTexts();
  // Kept in state, so that a later render doesn't move the time shown when the route brings no
  // TripStartTime.
  const [now] = useState(nowText);
  const { TripStartTime = now } = useParams('TripStartedCustomer');
  useMatchNews({});
  const start = paperDay(TripStartTime, 'hh:mm A');
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={[sharedStyles.padding, { gap: 2 * CONTENT_SPACING }]}>
        <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText]}>Your trip started</Heading>
        <ValueLine label="Time Requested" value={start} />
      </View>
      <Footer>
        <PositiveButton text={t('alert:ok')} onPress={goBack} />
      </Footer>
    </View>
  );
}
