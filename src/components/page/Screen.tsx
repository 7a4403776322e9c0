import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { sharedStyles } from '#/components/basics/styles';

/** The page of a route without a header: white, below a coloured band for the phone's status bar. */
export function Screen({ children, band = COLOR_PRIMARY }: PropsWithChildren<{ band?: string }>) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={{ height: top, backgroundColor: band }} />
      {children}
    </View>
  );
}
