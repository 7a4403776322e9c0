import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_HOME } from '#/components/colors';
import { HeaderLogo } from '#/components/HeaderButtons';
import { ProfileMenuButton } from './ProfileMenuButton';

/** The top of every home: the logo, something in the middle, and the way to the profile menu. */
export function HomeHeader({ children }: PropsWithChildren) {
  return (
    <View role="banner" style={styles.bar}>
      <HeaderLogo />
      <View style={styles.middle}>{children}</View>
      <ProfileMenuButton />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, backgroundColor: COLOR_HOME },
  middle: { flex: 1, alignItems: 'center' },
});
