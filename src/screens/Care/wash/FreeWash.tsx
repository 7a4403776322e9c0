/*
 * Draws a row of ten wash icons with a gift at the end, the first `done` of them coloured.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_400, COLOR_ORANGE, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';

/**
 * Also the default of `done`: without it all ten are coloured, while 3 gives three coloured and
 * seven grey.
 */
const WASHES = 10;

/** Washes on the way to a free one. */
export const FreeWash = ({ done = WASHES }: { done?: number }) => (
  <View style={styles.row}>
    {Array.from({ length: WASHES }, (_, index) => (
      <Icon key={index} name="car-wash" size={22} color={index < done ? COLOR_PRIMARY : COLOR_GRAY_400} />
    ))}
    <Icon name="gift" size={22} color={COLOR_ORANGE} />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 } });
