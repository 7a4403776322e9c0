/*
 * Draws a green dot and, in the same place, a wave that swells to 2.4 times its size while it
 * fades out. One animated value, running from 0 to 1 in 1.2 seconds, drives both the scale and the
 * opacity. The loop runs only while useStillness doesn't ask for rest.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { COLOR_GREEN } from '#/components/basics/colors';
import { Drawn } from '#/components/basics/Drawn';
import { RADIUS } from '#/components/basics/styles';
import { useStillness } from '#/device/stillness';
import { useTexts } from '#/i18n/texts';

/** A dot that beats: it is happening now. */
export function LiveDot() {
  const { t } = useTexts();
  const isStill = useStillness();
  // Made once by the state's initialiser, so that a new render doesn't replace the value that the
  // loop is moving.
  const [beat] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isStill) return;
    // Lists wait for interactions to end before they draw further rows, and this one never does.
    const step = { toValue: 1, duration: 1200, useNativeDriver: false, isInteraction: false };
    const loop = Animated.loop(Animated.timing(beat, step));
    loop.start();
    // The loop has no end of its own, so it must be stopped when the dot goes or stillness is
    // switched on.
    return loop.stop;
  }, [beat, isStill]);
  return (
    <Drawn label={t({ en: 'under way', bn: 'চলছে' })} style={styles.dot}>
      <Animated.View
        style={[
          styles.wave,
          {
            opacity: beat.interpolate({ inputRange: [0, 1], outputRange: [0.6, 0] }),
            transform: [{ scale: beat.interpolate({ inputRange: [0, 1], outputRange: [1, 2.4] }) }],
          },
        ]}
      />
    </Drawn>
  );
}

const round = { width: 10, height: 10, borderRadius: RADIUS.round, backgroundColor: COLOR_GREEN } as const;
const styles = StyleSheet.create({ dot: { ...round, margin: 7 }, wave: { ...round, position: 'absolute' } });
