import { useState } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type ImageResizeMode,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import type { Upload } from '#/api/upload';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_RED, COLOR_VEIL, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { ProgressBar } from '#/components/basics/ProgressBar';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { FieldLabel } from '#/components/fields/FieldFrame';
import { useTexts } from '#/i18n/texts';
import { FailedUpload } from './FailedUpload';
import { LoadingImage } from './LoadingImage';
import { PictureSheet } from './PictureSheet';
import { UploadBox } from './UploadBox';

interface Props {
  label: string;
  /** The address of the picture that is saved so far. */
  value: string | null;
  /** Takes the picture away. The screen holds it, so that it goes on while another step of a form is shown. */
  upload: Upload;
  required?: boolean;
  cameraOnly?: boolean;
  /** The size in pixels to which a picture of the gallery is cropped. */
  picWidth?: number;
  picHeight?: number;
  /** Nothing is cropped: each edge may be what the picture proves. */
  whole?: boolean;
  /** How the picture fills its frame. */
  resizeMode?: ImageResizeMode;
  /** Of the frame; it is as wide as there is room and 250 high. */
  style?: StyleProp<ViewStyle>;
}

const CAMERA_SIZE = { width: 900, height: 900 };

/** What to show of an upload, or of what is saved: a picture from this phone needn't be fetched back. */
export const pictureOf = ({ file, status, downloadUrl }: Upload, value: string | null) =>
  status === 'saved' && downloadUrl !== value ? value : (file?.uri ?? value);

/** Takes one picture with the camera or from the gallery, and saves it at once. */
export function ImageUploader({ label, value, upload, required, cameraOnly, whole, ...props }: Props) {
  const { picWidth = 900, picHeight = 900, resizeMode, style } = props;
  const { t } = useTexts();
  const [asking, setAsking] = useState(false);
  const { file, status, progress, send } = upload;
  const sending = status === 'sending';
  const failed = status === 'failed';
  // A file that couldn't even be read has nothing to show; the saved picture stays in sight, without the veil.
  const unsaved = sending || (failed && file);
  const uri = pictureOf(upload, value);
  return (
    <View>
      {uri || sending ? (
        <View aria-busy={sending} style={[styles.frame, style]}>
          {uri && (
            <LoadingImage
              source={{ uri }}
              alt={`${t({ en: 'Picture', bn: 'ছবি' })}: ${label}`}
              resizeMode={resizeMode}
            />
          )}
          {unsaved && (
            <View style={styles.veil}>
              {sending ? (
                <ActivityIndicator size="large" color={COLOR_PRIMARY} />
              ) : (
                <Icon name="cloud-alert" size={40} color={COLOR_RED} />
              )}
              <FieldLabel text={label} required={required} />
              {sending && <ProgressBar label={label} progress={progress} />}
            </View>
          )}
          <IconButton
            icon="pencil"
            label={t({ en: 'Change picture', bn: 'ছবি পরিবর্তন করুন' })}
            color={COLOR_WHITE}
            disc={COLOR_RED}
            aria-haspopup="dialog"
            onPress={() => setAsking(true)}
            style={styles.edit}
          />
        </View>
      ) : (
        <UploadBox label={label} required={required} onPress={() => setAsking(true)} />
      )}
      <FailedUpload upload={upload} />
      <PictureSheet
        title={label}
        size={{ camera: CAMERA_SIZE, gallery: { width: picWidth, height: picHeight } }}
        cameraOnly={cameraOnly}
        whole={whole}
        onPicture={send}
        visibility={asking}
        onRequestClose={() => setAsking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 250, borderRadius: RADIUS.control, backgroundColor: COLOR_GRAY_100, overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: CONTENT_SPACING,
    padding: 2 * CONTENT_SPACING,
    backgroundColor: COLOR_VEIL,
  },
  edit: { position: 'absolute', top: 0, right: 0 },
});
