/*
 * Lays out one official paper: its picture, whatever else the check needs, its number, and the
 * button for the check. Picture and number are marked separately, each as verified, unverified or
 * not known yet. The button goes away only when both are verified. Nothing is kept here; values,
 * uploads and marks come from the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Upload } from '#/api/upload';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_BG_DARK, COLOR_PRIMARY, COLOR_WHITE, COLOR_YELLOW } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TextField, type TextFieldProps } from '#/components/fields/TextField';
import { ImageUploader } from '#/components/media/ImageUploader';
import { useTexts } from '#/i18n/texts';

interface Props {
  picture: { label: string; value: string; upload: Upload; isVerified?: boolean };
  /**
   * Its mark is apart from the picture's, as a number can be right while the picture isn't.
   */
  number: Pick<TextFieldProps, 'value' | 'onChangeText' | 'maxLength' | 'keyboardType'> & {
    label: string;
    isVerified?: boolean;
  };
  /**
   * The caller works out isReady, as each paper needs other things; here it only disables the
   * button.
   */
  check: { text: string; isReady: boolean; isLoading?: boolean; onPress: () => void };
  /** What the check needs besides. */
  children?: ReactNode;
}

/** In pixels, of the picture that is saved. */
const CARD = { picWidth: 720, picHeight: 450 };

/** An official paper with its picture and number, and the way to have them checked; `isVerified` is missing until that is known. */
export function Paper({ picture, number, check, children }: Props) {
  // The mark is taken out so that TextField gets only properties of its own.
  const { isVerified, ...field } = number;
  const isDone = isVerified && picture.isVerified;
  // No mark is shown over a picture that is still being sent or has failed, as a mark speaks of
  // the saved one.
  const isSaved = !['sending', 'failed'].includes(picture.upload.status);
  // A verified picture has its mark in the corner and stays visible; otherwise a band runs across
  // the middle. Neither catches presses, so the uploader below can still be used. While the
  // number's mark is undefined the button shows that it is loading.
  return (
    <View style={[sharedStyles.card, styles.paper]}>
      <View>
        <ImageUploader {...picture} {...CARD} resizeMode="cover" style={styles.picture} />
        {!!picture.value && isSaved && (
          <View style={picture.isVerified ? styles.corner : styles.middle}>
            <Mark isVerified={picture.isVerified} isBand />
          </View>
        )}
      </View>
      {children}
      <TextField {...field} right={!!field.value && <Mark isVerified={isVerified} />} />
      {!isDone && (
        <View style={{ flexDirection: 'row' }}>
          <PositiveButton
            icon="shield-check"
            text={check.text}
            disabled={!check.isReady}
            isLoading={check.isLoading || isVerified === undefined}
            onPress={check.onPress}
          />
        </View>
      )}
    </View>
  );
}

interface MarkProps {
  isVerified?: boolean;
  /** Over a picture: what isn't verified crosses it. */
  isBand?: boolean;
}

function Mark({ isVerified, isBand }: MarkProps) {
  const { t } = useTexts();
  // Undefined must not be read as false: a paper would flash as unverified while its marks are
  // still loading.
  if (isVerified === undefined) return null;
  // Only a picture is crossed; beside a number the unverified mark keeps its round shape.
  const crosses = isBand && !isVerified;
  return (
    <View style={[styles.mark, crosses && styles.band]}>
      <Icon
        name={isVerified ? 'shield-check' : 'shield-alert'}
        size={18}
        color={isVerified ? COLOR_PRIMARY : COLOR_YELLOW}
      />
      <Text style={[sharedStyles.smallSemiBoldText, crosses && { color: COLOR_YELLOW }]}>
        {t(isVerified ? 'driver:verified' : 'driver:unverified')}
      </Text>
    </View>
  );
}

/**
 * The picture's height follows from its width by 720 / 450 = 1.6, so 320 wide gives 200 high, and
 * a saved picture fits without being cropped.
 */
const styles = StyleSheet.create({
  paper: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  /** As high as the picture of a card is in its width. */
  picture: { height: 'auto', aspectRatio: CARD.picWidth / CARD.picHeight },
  corner: { position: 'absolute', top: CONTENT_SPACING / 2, left: CONTENT_SPACING / 2, pointerEvents: 'none' },
  middle: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  mark: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_WHITE,
  },
  band: { justifyContent: 'center', borderRadius: 0, backgroundColor: COLOR_BG_DARK },
});
