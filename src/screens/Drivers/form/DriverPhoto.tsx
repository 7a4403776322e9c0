/*
 * Shows the driver's picture as one large button that takes a new one. The picture goes from the
 * camera through reducePicture to the upload that the form owns, and comes back as the address to
 * show. While it is being sent the button is disabled, so a second picture can't overtake the
 * first.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Upload } from '#/api/upload';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { Avatar } from '#/components/choices/OptionList';
import { FailedUpload } from '#/components/media/FailedUpload';
import { pictureOf } from '#/components/media/ImageUploader';
import { useCamera } from '#/components/media/useCamera';
import { reducePicture } from '#/device/camera';
import { useTexts } from '#/i18n/texts';

/**
 * Shown as long as there is neither a saved picture nor one on its way.
 */
const nobody = require('../../../../assets/images/profile_screen/default_user.png');

/** In pixels, of the picture that is saved. */
const SIZE = { width: 900, height: 900 };

/** The driver's face. A press opens the camera: nobody is known by a picture of a picture. */
export function DriverPhoto({ value, upload }: { value: string; upload: Upload }) {
  const { t } = useTexts();
  const isSending = upload.status === 'sending';
  const uri = pictureOf(upload, value);
  const label = t('add_service:driver_image_upload_label');
  // The hook gives an element besides the function, and it has to be rendered below for the camera
  // to appear.
  const [takePicture, camera] = useCamera(label);

  async function take() {
    const picture = await takePicture(SIZE);
    // Without a picture nothing is sent, and the present one stays. The sending isn't awaited: its
    // progress and failure are read from upload.status and FailedUpload.
    if (picture) void upload.send(reducePicture(picture, SIZE));
  }

  return (
    <View style={{ gap: 4 }}>
      <Touchable
        aria-label={label}
        aria-busy={isSending}
        disabled={isSending}
        onPress={take}
        style={{ alignSelf: 'center' }}
      >
        <Avatar size={180} source={uri ? { uri } : nobody} />
        <View style={styles.badge}>
          {isSending ? <ActivityIndicator color={COLOR_WHITE} /> : <Icon name="camera" color={COLOR_WHITE} />}
        </View>
      </Touchable>
      <FailedUpload upload={upload} />
      {camera}
    </View>
  );
}

/**
 * The badge is placed against the Touchable, which is only as wide as the face because it centres
 * itself; stretched over the row, it would put the badge at the edge of the page.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: COLOR_WHITE,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
