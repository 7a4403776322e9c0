/*
 * Lays out the page shown during a search: a heading, the pulsing picture of what is sought, and
 * TripMock below them. It has no effect or timer of its own, so the page that renders it, such as
 * VehicleSearching, decides when to lead on. That page's shows goes to TripMock as first.
 */
import { View, type ImageSourcePropType } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { Pulse } from '#/components/basics/Pulse';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import type { MockName } from '#/navigation/params/sharing';
import { TripMock } from './TripMock';

/** Somebody is being looked for. */
export function Waiting({ picture, shows }: { picture: ImageSourcePropType; shows?: MockName }) {
  const { t } = useTexts();
  return (
    <Screen>
      <View style={[sharedStyles.flex, sharedStyles.centered, { gap: CONTENT_SPACING }]}>
        <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText, sharedStyles.paddingHorizontal]}>
          {t({ en: 'Search in progress', bn: 'খোঁজা হচ্ছে...' })}
        </Heading>
        <Pulse picture={picture} />
      </View>
      <TripMock first={shows} />
    </Screen>
  );
}
