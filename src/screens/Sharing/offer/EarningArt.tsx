/*
 * Plays a short scene in which three pictures spring up one after another, followed by a coin over
 * each. A single value running from 0 to 1 drives it all: every picture and coin scales up in its
 * own stretch of that time. This keeps them in step and lets one stop end everything.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR_TURQUOISE_BG, COLOR_WHITE, COLOR_YELLOW } from '#/components/basics/colors';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';

/** What can be shared, each with its place in the picture. */
const shared = [
  { picture: require('../../../../assets/images/drivers.png'), left: '12%', top: '38%' },
  { picture: require('../../../../assets/images/body_share.png'), left: '40%', top: '50%' },
  { picture: require('../../../../assets/images/parking.png'), left: '68%', top: '38%' },
] as const;

/** A part of the whole time, in which something springs up. */
const PART = 0.25;

/** A moving picture that plays once: what is shared appears, and over each of it a coin. */
export function EarningArt() {
  const { width } = useWindowDimensions();
  // Created once and kept, so a render after a change of the window's width goes on with the same
  // animation.
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Linear, because each part has its own easing: a curve here would distort the starts and
    // lengths of the parts.
    const play = Animated.timing(time, {
      toValue: 1,
      duration: 2000,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    // Stopped when the picture goes away, so nothing runs on for a page that has been left.
    play.start();
    return play.stop;
  }, [time]);
  // A part lasts 0.25 of 2000 ms, so 500 ms. The pictures start at 0, 0.15 and 0.3, the coins at
  // 0.45, 0.6 and 0.75, and the last coin ends exactly at 1. A fourth entry would start its coin
  // at 0.9 and be cut off. Clamping keeps the scale at 0 before the start and at 1 after the end,
  // while the easing may still overshoot 1 in between.
  const appear = (start: number) => ({
    transform: [
      {
        scale: time.interpolate({
          inputRange: [start, start + PART],
          outputRange: [0, 1],
          extrapolate: 'clamp',
          easing: Easing.out(Easing.back(1.7)),
        }),
      },
    ],
  });
  // The height follows the width: 380 wide gives 200 high. The places are in percent of this
  // ground, so they keep their positions on any screen.
  return (
    <View aria-hidden style={[styles.ground, { height: width / 1.9 }]}>
      {shared.map(({ picture, left, top }, index) => (
        <View key={left} style={[styles.place, { left, top }]}>
          <Animated.Image source={picture} style={[styles.picture, appear(index * 0.15)]} />
          <Animated.View style={[styles.coin, appear(0.45 + index * 0.15)]}>
            <Text style={[sharedStyles.mediumBoldText, { color: COLOR_WHITE }]}>৳</Text>
          </Animated.View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: COLOR_TURQUOISE_BG },
  place: { position: 'absolute', width: '20%', aspectRatio: 1 },
  picture: { width: '100%', height: '100%', resizeMode: 'contain' },
  coin: {
    position: 'absolute',
    top: -36,
    alignSelf: 'center',
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_YELLOW,
  },
});
