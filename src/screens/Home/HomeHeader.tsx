import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_HOME } from '#/components/basics/colors';
import { HeaderLogo } from '#/components/page/HeaderButtons';
import { ProfileMenuButton } from './ProfileMenuButton';

/** The top of every home: the logo, something in the middle, and the way to the profile menu. */
export function HomeHeader({ children }: PropsWithChildren) {
  return (
    <View role="banner" style={styles.bar}>
      <View style={styles.side}>
        <HeaderLogo />
      </View>
      {children}
      <View style={[styles.side, { alignItems: 'flex-end' }]}>
        <ProfileMenuButton />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, backgroundColor: COLOR_HOME },
  side: { flex: 1 },
});
