import { useState } from 'react';
import { Image, View } from 'react-native';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { lazy } from '#/components/page/lazy';
import { TitledOverlay } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';

const NearbyGarageList = lazy(() => import('./NearbyGarageList'));

/** The way to the garages near the user. */
export function DigitalGarageBanner() {
  const { t } = useTexts();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <View style={[sharedStyles.marginHorizontal, { gap: CONTENT_SPACING / 2 }]}>
      <Text role="heading" style={sharedStyles.largeBoldText}>
        {t({ en: 'Torvana digital garages', bn: 'তোরভানা ডিজিটাল গ্যারেজ' })}
      </Text>
      <Touchable onPress={() => setOpen(true)} style={[sharedStyles.card, { overflow: 'hidden' }]}>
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
      <TitledOverlay place="centre" title={t('garage:nearby_garage_title')} visibility={open} onRequestClose={close}>
        <NearbyGarageList onLeave={close} />
      </TitledOverlay>
    </View>
  );
}
