/*
 * Presents one person or thing: picture, verified mark and stars on top, then a line each for
 * name, phone and licence. The lines rely on `ValueLine` to vanish when their value is missing,
 * and a press on the phone line dials the number.
 */
import { View, type ImageSourcePropType } from 'react-native';
import { CheckedText } from '#/components/basics/CheckedText';
import { StarRating } from '#/components/basics/StarRating';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { LoadingImage } from '#/components/media/LoadingImage';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { ValueLine } from '../ValueLine';

interface Props {
  picture: ImageSourcePropType;
  isVerified?: boolean;
  /** From 0 to 5. */
  score?: number | null;
  /**
   * `FoundPage` passes null, because the card of `MatchMap` already bears the name.
   */
  name?: string | null;
  phone?: string | null;
  /** Whose number it is, if not his own. */
  phoneLabel?: string;
  license?: string | null;
}

/** Who it is that somebody deals with, and how to call him. What isn't known has no line. */
export function Person({ picture, isVerified, score, name, phone, phoneLabel, license }: Props) {
  const { t } = useTexts();
  // Undefined and null differ for the score: undefined leaves the stars out, null draws them at 0.
  // The phone is tested with `!!`, since a bare empty string would end up as text directly in a
  // `View`, which React Native doesn't allow. That test also keeps an empty number from leaving a
  // button with nothing in it.
  return (
    <View>
      <View style={{ alignItems: 'center', gap: CONTENT_SPACING / 2 }}>
        <LoadingImage
          source={picture}
          width={150}
          height={150}
          resizeMode="cover"
          style={{ borderRadius: RADIUS.round }}
        />
        {isVerified && (
          <View>
            <CheckedText icon="shield-check" style={{ flex: 0 }}>
              {t('driver:verified')}
            </CheckedText>
          </View>
        )}
        {score !== undefined && <StarRating rating={score ?? 0} />}
      </View>
      <ValueLine label={t('edit_profile:name')} value={name} />
      {!!phone && (
        <Touchable aria-label={`${t('alert:call')}: ${phone}`} onPress={() => dial(phone)}>
          <ValueLine label={phoneLabel ?? t('edit_profile:phone')} value={phone} icon="phone" />
        </Touchable>
      )}
      <ValueLine label={t('add_service:driver_license_label')} value={license} />
    </View>
  );
}
