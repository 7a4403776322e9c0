/*
 * Draws a vehicle's Id as a QR code and lets the user save or share it as a picture. Both ways go
 * through `draw`, which asks the drawing held in the ref for its image and turns the callback into
 * a promise. Saving then tells its outcome beneath the code, while sharing leaves no word there.
 */
import { useRef, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { Icon, type IconName } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { savePicture, sharePicture } from '#/device/picture';
import { useTexts } from '#/i18n/texts';

interface Drawing {
  toDataURL: (onDrawn: (base64: string) => void, size: { width: number; height: number }) => void;
}

/** An iPhone draws it as large as it is shown, in the dots of its screen; others draw it as large as they are told. */
const sharpness = Platform.OS === 'ios' ? 1 : 2;

/** The code by which a fuel station knows the vehicle. */
export default function VehicleQrCard({ Id }: { Id: number }) {
  const { t } = useTexts();
  const { width } = useWindowDimensions();
  // Empty until the first attempt to save, and no status line is drawn until then.
  const [outcome, setOutcome] = useState('');
  // A ref rather than state, since receiving the drawing needs no new render.
  const drawing = useRef<Drawing>(null);
  // A window 400 wide gives 400 / 1.6 = 250; from 512 on it stays at 320. The quiet zone and the
  // logo are fractions of it and shrink along.
  const size = Math.min(width / 1.6, 320);

  const draw = () =>
    new Promise<string>((drawn) => {
      // At a size of 250 this asks for 250 on an iPhone and for 500 elsewhere.
      const side = sharpness * size;
      drawing.current?.toDataURL(drawn, { width: side, height: side });
    });
  const share = async () => sharePicture(await draw(), 'My vehicle info', 'Scan to know more');

  async function save() {
    const isSaved = await savePicture(await draw());
    setOutcome(isSaved ? 'Saved to gallery !!' : t({ en: 'The picture could not be saved', bn: 'ছবি সেভ করা যায়নি' }));
  }

  // The logo hides part of the code: a fifth of the side is 1/25, or 4 %, of the area. Level Q can
  // restore about a quarter of the data, so the code stays readable; a larger logo or a lower
  // level eats into that margin. For Id 101 the content is {"Id":101}, and a reader has to expect
  // that JSON, not a bare number.
  return (
    <View style={styles.card}>
      <View accessible role="img" aria-label={t('vehicle:qr_code')}>
        <QRCode
          value={JSON.stringify({ Id })}
          size={size}
          quietZone={size / 8}
          ecl="Q"
          logo={imageRegistry.navbar.top_navbar.torvana_mark}
          logoSize={size / 5}
          logoBackgroundColor="white"
          getRef={(made: Drawing | null) => {
            drawing.current = made;
          }}
        />
      </View>
      {!!outcome && <Text role="status">{outcome}</Text>}
      <View style={sharedStyles.flexRow}>
        <Step icon="download" text="Save" onPress={save} />
        <Step icon="share-variant" text="Share" onPress={share} />
      </View>
    </View>
  );
}

const Step = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.step}>
    <Icon name={icon} />
    <Text style={sharedStyles.mediumBoldText}>{text}</Text>
  </Touchable>
);

/**
 * The steps are at least 48 high, the size that Android recommends for whatever is tapped.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: CONTENT_SPACING, padding: 2 * CONTENT_SPACING },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 48,
    paddingHorizontal: CONTENT_SPACING,
  },
});
