/*
 * Draws two sample rows with the same driver, price and moment. Nothing is loaded, and no press
 * handler is attached to the rows.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Avatar } from '#/components/choices/OptionList';
import { Scroller } from '#/components/page/Scroller';
import { longMoment } from '#/i18n/dates';
import { sampleDriver, somebody } from '../match/people';

/** A demonstration of how trips will be listed. */
export default function TripHistory() {
  // Taken once, in the state's initializer, so the shown moment stays the same however often the
  // page renders. Worked out in the body, it would move on with each render. toISOString gives a
  // UTC text, which longMoment turns into what is read, and both rows share the result.
  const [now] = useState(() => longMoment(new Date().toISOString()));
  return (
    <Scroller contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
      {[1, 2].map((trip) => (
        <View key={trip} style={[sharedStyles.row, sharedStyles.card]}>
          <Avatar source={somebody} size={50} />
          <View style={sharedStyles.flex}>
            <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
              <Text style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>{sampleDriver.name}</Text>
              <Text style={[sharedStyles.mediumBoldText, sharedStyles.textBrand]}>BDT 500</Text>
            </View>
            <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{now}</Text>
          </View>
          <Chevron />
        </View>
      ))}
    </Scroller>
  );
}
