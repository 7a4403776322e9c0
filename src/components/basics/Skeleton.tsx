import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View, type DimensionValue, type ViewProps } from 'react-native';
import { useTexts } from '#/i18n/texts';
import { COLOR_GRAY_200 } from './colors';
import { Later } from './Later';
import { loading } from './Loader';
import { RADIUS } from './styles';

/**
 * Holds the place of something that is loading. All that is in it pulses as one, which costs a slow phone next to nothing.
 */
export function Skeleton({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  const { t } = useTexts();
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // Lists draw no further rows as long as an interaction lasts.
    const step = { duration: 700, useNativeDriver: Platform.OS !== 'web', isInteraction: false };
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
    <Animated.View accessible role="progressbar" aria-label={t(loading)} style={[style, { opacity }]}>
      <Later>{children}</Later>
    </Animated.View>
  );
}

interface Props {
  width?: DimensionValue;
  height: number;
}

/** A text or a picture to come. */
export const Shimmer = ({ width = '100%', height }: Props) => <View style={[styles.shimmer, { width, height }]} />;

const styles = StyleSheet.create({ shimmer: { borderRadius: RADIUS.control, backgroundColor: COLOR_GRAY_200 } });
