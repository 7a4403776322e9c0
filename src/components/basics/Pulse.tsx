/*
 * Draws three rings that grow and fade behind a round picture. One animated value, `turn`, runs
 * from 0 to 1 over and over, and each ring derives its size and opacity from it with an offset of
 * its own, so they can't drift apart. Screen readers pass over the whole.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useStillness } from '#/device/stillness';
import { COLOR_PRIMARY } from './colors';
import { RADIUS } from './styles';

const SIZE = 240;
const RINGS = [0, 1, 2];
/** In milliseconds: how long a ring takes to its end. */
const LASTS = 2400;

/** Rings that go out from a picture, for as long as somebody is called or looked for. */
export function Pulse({ picture }: { picture: ImageSourcePropType }) {
  const isStill = useStillness();
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // No loop is started here, so the rings stand still, each at its own stage.
    if (isStill) return;
    const rings = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: LASTS,
        // An even pace: with easing, all rings would slow down together at each restart.
        easing: (time) => time,
        useNativeDriver: false,
        isInteraction: false,
      }),
    );
    rings.start();
    return rings.stop;
  }, [isStill, turn]);
  return (
    <View aria-hidden style={styles.frame}>
      {RINGS.map((ring) => {
        // With `turn` at 0.5, ring 2 is at 0.5 + 0.67 = 1.17, which wraps to 0.17: scale 0.5,
        // opacity 0.29. The jump back to the small size isn't seen, as a ring has faded to 0 by
        // then.
        const at = Animated.modulo(Animated.add(turn, ring / RINGS.length), 1);
        const opacity = at.interpolate({ inputRange: [0, 1], outputRange: [0.35, 0] });
        const scale = at.interpolate({ inputRange: [0, 1], outputRange: [0.4, 1] });
        return <Animated.View key={ring} style={[styles.ring, { opacity, transform: [{ scale }] }]} />;
      })}
      <Image source={picture} style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    width: SIZE,
    height: SIZE,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
  picture: { width: 96, height: 96, borderRadius: RADIUS.round },
});
