import { View, type ImageSourcePropType } from 'react-native';
import { Pulse } from '#/components/basics/Pulse';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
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
        <Text role="status" style={sharedStyles.textHeading}>
          {t({ en: 'Search in progress', bn: 'খোঁজা হচ্ছে...' })}
        </Text>
        <Pulse picture={picture} />
      </View>
      <TripMock first={shows} />
    </Screen>
  );
}
