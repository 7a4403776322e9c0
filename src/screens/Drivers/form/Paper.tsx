import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Upload } from '#/api/upload';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY, COLOR_WHITE, COLOR_YELLOW } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TextField, type TextFieldProps } from '#/components/fields/TextField';
import { ImageUploader } from '#/components/media/ImageUploader';
import { useTexts } from '#/i18n/texts';

interface Props {
  picture: { label: string; value: string; upload: Upload; isVerified?: boolean };
  number: Pick<TextFieldProps, 'value' | 'onChangeText' | 'maxLength' | 'keyboardType'> & {
    label: string;
    isVerified?: boolean;
  };
  check: { text: string; isReady: boolean; isLoading?: boolean; onPress: () => void };
  /** What the check needs besides. */
  children?: ReactNode;
}

/** An official paper with its picture and number, and the way to have them checked; `isVerified` is missing until that is known. */
export function Paper({ picture, number, check, children }: Props) {
  const { isVerified, ...field } = number;
  const isDone = isVerified && picture.isVerified;
  return (
    <View style={[sharedStyles.card, styles.paper]}>
      <View>
        <ImageUploader {...picture} picWidth={720} picHeight={450} resizeMode="cover" />
        {!!picture.value && (
          <View style={styles.onPicture}>
            <Mark isVerified={picture.isVerified} />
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
            isLoading={check.isLoading}
            onPress={check.onPress}
          />
        </View>
      )}
    </View>
  );
}

function Mark({ isVerified }: { isVerified?: boolean }) {
  const { t } = useTexts();
  if (isVerified === undefined) return null;
  return (
    <View style={styles.mark}>
      <Icon
        name={isVerified ? 'shield-check' : 'shield-alert'}
        size={18}
        color={isVerified ? COLOR_PRIMARY : COLOR_YELLOW}
      />
      <Text style={sharedStyles.smallSemiBoldText}>{t(isVerified ? 'driver:verified' : 'driver:unverified')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  paper: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  onPicture: { position: 'absolute', top: CONTENT_SPACING / 2, left: CONTENT_SPACING / 2, pointerEvents: 'none' },
  mark: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_WHITE,
  },
});
