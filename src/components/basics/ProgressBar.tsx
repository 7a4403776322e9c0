/*
 * Draws a track with a filled part whose width follows `progress`, and gives the same share to
 * screen readers as a whole percentage.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_300, COLOR_PRIMARY } from './colors';
import { RADIUS } from './styles';

interface Props {
  /** What is under way, unless the control around it says so. */
  label?: string;
  /** From 0 to 1. */
  progress: number;
}

/**
 * At 0.426 the bar is filled to 42.6% and 43 is announced. Without a `label` it is no element of
 * its own for screen readers.
 */
export const ProgressBar = ({ label, progress }: Props) => (
  <View
    accessible={!!label}
    role="progressbar"
    aria-label={label}
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={Math.round(100 * progress)}
    style={styles.bar}
  >
    <View style={[styles.done, { width: `${100 * progress}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'stretch',
    height: 6,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GRAY_300,
    overflow: 'hidden',
  },
  done: { height: '100%', backgroundColor: COLOR_PRIMARY },
});
