import { Image, View } from 'react-native';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';

/** The way to the garages that work with the app. */
export function DigitalGarageBanner() {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.marginHorizontal, { gap: CONTENT_SPACING / 2 }]}>
      <Text role="heading" style={sharedStyles.largeBoldText}>
        {t({ en: 'Torvana digital garages', bn: 'তোরভানা ডিজিটাল গ্যারেজ' })}
      </Text>
      <Touchable onPress={() => navigate('garageList')} style={[sharedStyles.card, { overflow: 'hidden' }]}>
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
    </View>
  );
}
