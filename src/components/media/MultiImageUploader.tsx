/*
 * Shows an upload box, a row of thumbnails and the sheet that asks where a picture comes from. A
 * press on the box opens the sheet, which hands a promised file to `pictures.add`; the thumbnails
 * then follow the state of each upload. The list belongs to the screen, and this component keeps
 * only whether the sheet is open.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_RED, COLOR_VEIL, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { ProgressBar } from '#/components/basics/ProgressBar';
import { RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { LoadingImage } from './LoadingImage';
import type { Picture } from './pictures';
import { PictureSheet } from './PictureSheet';
import { UploadBox } from './UploadBox';
import type { Pictures } from './usePictures';

interface Props {
  label: string;
  /** Takes the pictures away and keeps them: `usePictures` of the screen. */
  pictures: Pictures;
}

/**
 * Serves both sources. As `whole` isn't passed, the sheet hands this size to the camera or gallery
 * as a shape, and again to the step that reduces the picture.
 */
const SIZE = { width: 500, height: 500 };

/** Takes any number of pictures, each saved at once and removable for itself. */
export function MultiImageUploader({ label, pictures }: Props) {
  const row = useRef<ScrollView>(null);
  // The sheet stays mounted while this is false. It opens the camera or gallery a second after it
  // was closed, and unmounting it would clear that timer.
  const [asking, setAsking] = useState(false);
  const { all, status } = pictures;
  // The row scrolls to its end only while something is being sent, so a new picture comes into
  // view but earlier ones don't move the row when the screen opens. Keys are ids, not places: when
  // the first of three goes, the others keep their loading state, though their numbers fall from 2
  // and 3 to 1 and 2.
  return (
    <View>
      <UploadBox label={label} onPress={() => setAsking(true)} />
      {all.length > 0 && (
        <ScrollView horizontal ref={row} onContentSizeChange={() => status === 'sending' && row.current?.scrollToEnd()}>
          {all.map((picture, index) => (
            <Thumbnail
              key={picture.id}
              number={index + 1}
              picture={picture}
              onRemove={() => pictures.remove(picture.id)}
            />
          ))}
        </ScrollView>
      )}
      <PictureSheet
        title={label}
        size={{ camera: SIZE, gallery: SIZE }}
        onPicture={pictures.add}
        visibility={asking}
        onRequestClose={() => setAsking(false)}
      />
    </View>
  );
}

interface ThumbnailProps {
  /** In the row, from 1. */
  number: number;
  picture: Picture;
  onRemove: () => void;
}

/** Whether a picture has arrived; one that has not can be sent again by a press. */
function Thumbnail({ number, picture, onRemove }: ThumbnailProps) {
  const { t } = useTexts();
  // A picture saved earlier has only `downloadUrl`, with neither `uri` nor `retry`. A new one has
  // no `uri` until its file is known, and the grey box stays empty until then.
  const { uri, status, progress, downloadUrl, retry } = picture;
  // A picture from this phone needn't be fetched back.
  const source = uri ?? downloadUrl;
  // Without a local file there is nothing to send again, so a failed picture then shows a broken
  // image that can't be pressed. The remove button stands outside the clipped thumbnail and
  // doesn't depend on the status, so a picture can also be removed while it is being sent.
  return (
    <View style={styles.place}>
      <View style={styles.thumbnail}>
        {source && <LoadingImage source={{ uri: source }} resizeMode="cover" />}
        {status === 'failed' && (
          <Touchable aria-label={t('ui:tryAgain')} disabled={!uri} onPress={retry} style={styles.veil}>
            <Icon name={uri ? 'refresh' : 'image-broken'} size={32} color={COLOR_RED} />
          </Touchable>
        )}
        {status === 'sending' && (
          <View style={styles.veil}>
            <ActivityIndicator color={COLOR_PRIMARY} />
            <ProgressBar label={t({ en: 'Uploading', bn: 'আপলোড হচ্ছে' })} progress={progress} />
          </View>
        )}
      </View>
      <Touchable
        aria-label={t({ en: `Remove picture ${number}`, bn: `${BengaliDigits(number)} নম্বর ছবি রিমুভ করুন` })}
        onPress={onRemove}
        style={styles.remove}
      >
        <View style={styles.disc}>
          <Icon name="minus-circle" size={22} color={COLOR_RED} />
        </View>
      </Touchable>
    </View>
  );
}

/**
 * With its padding a place measures 94 by 94, and the picture fills 80 by 80 at the lower left.
 * The press area of 44 by 44 in the upper right corner covers 30 by 30 of the picture, which
 * leaves its middle, 40 from the left and 54 from the top, free for trying again.
 */
const styles = StyleSheet.create({
  // The corner beyond the picture leaves its middle free for the other press.
  place: { paddingTop: 14, paddingRight: 14 },
  thumbnail: {
    width: 80,
    height: 80,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_GRAY_100,
    overflow: 'hidden',
  },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    backgroundColor: COLOR_VEIL,
  },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { borderRadius: RADIUS.round, backgroundColor: COLOR_WHITE },
});
