import { useEffect, useState } from 'react';
import { Animated, type DimensionValue } from 'react-native';
import { COLOR_GRAY_200 } from './colors';
import { RADIUS } from './styles';

interface Props {
  width?: DimensionValue;
  height: number;
}

/** Holds the place of something that is loading. */
export function Shimmer({ width = '100%', height }: Props) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // Lists draw no further rows as long as an interaction lasts.
    const step = { duration: 700, useNativeDriver: false, isInteraction: false };
    const pulse = Animated.loop(
      Animated.sequence([
        Animated.timing(opacity, { toValue: 0.4, ...step }),
        Animated.timing(opacity, { toValue: 1, ...step }),
      ]),
    );
    pulse.start();
    return pulse.stop;
  }, [opacity]);
  return (
    <Animated.View style={{ width, height, opacity, borderRadius: RADIUS.control, backgroundColor: COLOR_GRAY_200 }} />
  );
}
