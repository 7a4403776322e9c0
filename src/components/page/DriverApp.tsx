/*
 * Shows a store button with a hint below it, both within one link that opens the address of the
 * driver app from the settings.
 */
import { Image } from 'react-native';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { openLink } from '#/device/links';
import { useTexts } from '#/i18n/texts';
import { driverAppUrl } from '#/settings';

/** Where the app is to be had that a monitored driver needs. */
export function DriverApp() {
  // Picture and hint share one `Touchable`, so a press on either opens the link. The picture comes
  // from a `uri`, for which React Native knows no size beforehand; without the fixed width and
  // height it would not be seen.
  const { t } = useTexts();
  return (
    <Touchable role="link" onPress={() => openLink(driverAppUrl)} style={{ alignItems: 'center', gap: 8 }}>
      <Image source={{ uri: storeImage('02-play-store-btn.png') }} style={{ width: 175, height: 48 }} />
      <Text style={[sharedStyles.centeredText, sharedStyles.subText]}>
        {t({
          en: '* Please install “Pilotra” App at your driver’s smartphone',
          bn: '* আপনার ড্রাইভারকে “Pilotra” অ্যাপ ইন্সটল করে দিন',
        })}
      </Text>
    </Touchable>
  );
}
