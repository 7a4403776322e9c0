import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_300, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';

interface Props extends PropsWithChildren {
  /** No line leads on. */
  isEnd: boolean;
  /** It is still to come. */
  isPending?: boolean;
}

/** One of several things that happened, along a line. They stand one spacing apart. */
export const Station = ({ isEnd, isPending, children }: Props) => (
  <View style={styles.station}>
    {!isEnd && <View style={styles.line} />}
    <View style={styles.mark}>
      <Icon name="check-circle" size={MARK} color={isPending ? COLOR_GRAY_300 : COLOR_PRIMARY} />
    </View>
    <View style={sharedStyles.flex}>{children}</View>
  </View>
);

const MARK = 20;

const styles = StyleSheet.create({
  station: { flexDirection: 'row', gap: CONTENT_SPACING },
  mark: { alignSelf: 'flex-start', backgroundColor: COLOR_WHITE },
  line: {
    position: 'absolute',
    top: 2,
    bottom: -CONTENT_SPACING - 2,
    left: MARK / 2 - 1,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLOR_GRAY_300,
  },
});
