/*
 * Follows the network state of the query library and, while offline, puts a strip above the
 * children. The strip covers the top inset itself, so the children are given corrected safe area
 * values through the two contexts.
 */
import { onlineManager } from '@tanstack/react-query';
import { useState, useSyncExternalStore, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import {
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { COLOR_WHITE, COLOR_YELLOW } from '#/components/basics/colors';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';

/** Without a network a strip says so above the app, which moves down by its height. */
export function OfflineBanner({ children }: PropsWithChildren) {
  const { t } = useTexts();
  const insets = useSafeAreaInsets();
  const frame = useSafeAreaFrame();
  // Measured on layout, so it is 0 until the strip has first been laid out.
  const [height, setHeight] = useState(0);
  // The arrow function keeps isOnline bound to its manager; passed bare, it would lose `this`.
  const online = useSyncExternalStore(onlineManager.subscribe, () => onlineManager.isOnline());
  // The providers stay in place online too, so that a change of network doesn't remount the
  // children. Offline their top inset is 0, as the strip's padding has already used it up.
  return (
    <View style={sharedStyles.flex}>
      {!online && (
        <View
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={{ paddingTop: insets.top, backgroundColor: COLOR_YELLOW }}
        >
          <Text role="status" style={[sharedStyles.smallBoldText, sharedStyles.centeredText, { color: COLOR_WHITE }]}>
            {t('connection:title')}
          </Text>
        </View>
      )}
      <SafeAreaFrameContext.Provider value={online ? frame : { ...frame, y: height }}>
        <SafeAreaInsetsContext.Provider value={online ? insets : { ...insets, top: 0 }}>
          <View style={sharedStyles.flex}>{children}</View>
        </SafeAreaInsetsContext.Provider>
      </SafeAreaFrameContext.Provider>
    </View>
  );
}
