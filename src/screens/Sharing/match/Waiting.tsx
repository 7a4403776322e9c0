import { View } from 'react-native';
import { Pulse } from '#/components/basics/Pulse';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import type { MockName } from '#/navigation/params/sharing';
import { resourceIds, type ResourceKind } from '#/records/resources';
import { kinds } from '../kinds';
import { TripMock } from './TripMock';

/** Somebody is being looked for. */
export function Waiting({ shows, kind = resourceIds.DRIVER }: { shows?: MockName; kind?: ResourceKind }) {
  const { t } = useTexts();
  const { name, picture } = kinds[kind];
  return (
    <Screen>
      <View style={[sharedStyles.flex, sharedStyles.centered, { gap: CONTENT_SPACING }]}>
        <Text role="status" style={sharedStyles.textHeading}>
          {t({ en: 'Search in progress', bn: `${name.bn} খোঁজা হচ্ছে` })}
        </Text>
        <Pulse picture={picture} />
      </View>
      <TripMock first={shows} />
    </Screen>
  );
}
