/*
 * Shows a round button with a caption above it and a time below, all switched by `isOn`. It keeps
 * no state: the caller counts the seconds and decides in `onPress` whether a press starts or
 * stops. The time format is exported, so that a finished recording can be shown in the same way.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';

interface Props {
  /** What a press starts. */
  text: string;
  isOn: boolean;
  /** How long it has been on. */
  seconds: number;
  /**
   * With a limit the time runs down: 12 seconds of 30 show "18 S". Without one, or with 0, it runs
   * up through `clock`.
   */
  maxSeconds?: number;
  onPress: () => void;
}

/** Turns the microphone on and off, and tells how much time has gone, or how much is left. */
export function MicrophoneButton({ text, isOn, seconds, maxSeconds, onPress }: Props) {
  const { t } = useTexts();
  // While the microphone is off, a space stands in for the time, so that the last line keeps its
  // height.
  return (
    <View style={[sharedStyles.centered, { gap: CONTENT_SPACING / 2 }]}>
      <Text style={sharedStyles.mediumSemiBoldText}>{isOn ? t('audio:talk') : text}</Text>
      <Touchable
        aria-label={isOn ? t({ en: 'Stop recording', bn: 'রেকর্ড শেষ করুন' }) : text}
        onPress={onPress}
        style={styles.button}
      >
        <Icon name={isOn ? 'pause' : 'microphone'} size={32} color={COLOR_WHITE} />
      </Touchable>
      <Text style={sharedStyles.subText}>
        {isOn ? (maxSeconds ? `${maxSeconds - seconds} S` : clock(seconds)) : ' '}
      </Text>
    </View>
  );
}

/**
 * Fractions are cut off and there are no hours: 65.9 gives 1:05, and 3600 gives 60:00.
 */
export const clock = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds) % 60).padStart(2, '0')}`;

const styles = StyleSheet.create({
  button: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
