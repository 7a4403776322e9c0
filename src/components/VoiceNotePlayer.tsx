/*
 * Draws a caption and one round button that starts and stops the sound at `url`. The state of the
 * sound lives in `useSound`: this component reads `playing` and `position` from it and hands the
 * address to `toggle` at a press. As long as `playing` is set but `position` is still 0 or
 * missing, a spinner replaces the icon, and the button can still be pressed.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '#/i18n/texts';
import { COLOR_PRIMARY, COLOR_WHITE } from './colors';
import { Icon } from './Icon';
import { CONTENT_SPACING, sharedStyles } from './styles';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { useSound } from './useSound';

/** Plays a stored voice note. */
export function VoiceNotePlayer({ url }: { url: string }) {
  const { t } = useTexts();
  const { playing, position, toggle } = useSound();
  const caption = t({ en: 'Voice Record', bn: 'ভয়েস রেকর্ড' });
  return (
    <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
      <Text style={sharedStyles.mediumSemiBoldText}>{caption}</Text>
      <Touchable
        aria-label={playing ? t({ en: 'Stop', bn: 'থামান' }) : t('audio:play')}
        aria-busy={playing && !position}
        hitSlop={4}
        onPress={() => toggle(url)}
        style={styles.button}
      >
        {playing && !position ? (
          <ActivityIndicator color={COLOR_WHITE} />
        ) : (
          <Icon name={playing ? 'pause' : 'play'} color={COLOR_WHITE} />
        )}
      </Touchable>
    </View>
  );
}

/**
 * The radius is half of the sides, which makes a circle. With the `hitSlop` of 4 around it, a
 * finger has 48 by 48.
 */
const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: COLOR_PRIMARY,
  },
});
