import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_400, COLOR_PRIMARY, COLOR_WHITE } from './colors';
import { RADIUS } from './styles';

/** How a choice between yes and no stands. What it is drawn on takes the press, and has the role of a switch. */
export const Toggle = ({ on }: { on: boolean }) => (
  <View style={[styles.track, on && styles.on]}>
    <View style={styles.thumb} />
  </View>
);

const styles = StyleSheet.create({
  track: {
    width: 44,
    padding: 1,
    // Its edge shows in a header, which has the colour of what is on.
    borderWidth: 1,
    borderColor: COLOR_WHITE,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GRAY_400,
  },
  on: { alignItems: 'flex-end', backgroundColor: COLOR_PRIMARY },
  thumb: { width: 22, height: 22, borderRadius: RADIUS.round, backgroundColor: COLOR_WHITE },
});
