/*
 * Draws the button that starts or ends a sound, and passes each press on to `toggle`. The sound
 * belongs to the caller, who can therefore show its position or stop it as well. While a sound
 * from the network hasn't moved from its beginning, a spinner takes the place of the icon.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import type { useSound } from './useSound';

interface Props {
  sound: ReturnType<typeof useSound>;
  /**
   * An address that begins with http counts as one to be fetched; with another one the spinner is
   * never shown.
   */
  uri: string;
  disabled?: boolean;
  /** What it shows while it plays. */
  endIcon?: IconName;
}

/** Plays a sound from its beginning, or ends it. */
export function PlayButton({ sound: { playing, position, toggle }, uri, disabled, endIcon = 'stop' }: Props) {
  const { t } = useTexts();
  // One that lies on this phone is heard at once.
  const isLoading = playing && !position && uri.startsWith('http');
  // Loading doesn't disable the button, so a press can still end a sound that hasn't been heard
  // yet, and the label already says so.
  return (
    <Touchable
      aria-label={playing ? t('ui:stop') : t('audio:play')}
      aria-busy={isLoading}
      disabled={disabled}
      onPress={() => toggle(uri)}
      style={[styles.button, disabled && { opacity: 0.4 }]}
    >
      {isLoading ? (
        <ActivityIndicator color={COLOR_WHITE} />
      ) : (
        <Icon name={playing ? endIcon : 'play'} size={28} color={COLOR_WHITE} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
