/*
 * Shows a titled section whose single card opens the list of garages. Text, pin and picture all
 * lie inside one Touchable, so a press anywhere on the card leads there.
 */
import { Image, View } from 'react-native';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { Section } from './Section';

/** The way to the garages that work with the app. */
export function DigitalGarageBanner() {
  const { t } = useTexts();
  // The card clips what it holds, otherwise the picture's square corners would stick out over
  // rounded ones. The picture takes the full width and gets its height from the ratio: 260 wide
  // makes it 100 high.
  return (
    <Section title={t({ en: 'Torvana digital garages', bn: 'তোরভানা ডিজিটাল গ্যারেজ' })}>
      <Touchable
        onPress={() => navigate('garageList')}
        style={[sharedStyles.card, sharedStyles.marginHorizontal, { overflow: 'hidden' }]}
      >
        <View style={[sharedStyles.flexRowSpaced, sharedStyles.padding]}>
          <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex]}>
            {t({ en: 'Ensures best service', bn: 'নিশ্চিত করবে সেরা সার্ভিস' })}
          </Text>
          <View style={{ padding: 6, borderRadius: RADIUS.control, backgroundColor: COLOR_GRAY_100 }}>
            <Icon name="map-marker-outline" />
          </View>
        </View>
        <Image
          source={imageRegistry.garage.digital_garages}
          style={{ width: '100%', height: 'auto', aspectRatio: 2.6 }}
        />
      </Touchable>
    </Section>
  );
}
