import { useDeferredValue } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTexts } from '#/i18n/texts';
import { COLOR_PRIMARY, COLOR_VEIL } from './colors';

/** The full-area spinner of a screen that is loading. */
export function Loader({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTexts();
  const isDue = useDeferredValue(true, false);
  return (
    <View style={[styles.area, style]}>
      {isDue && (
        <ActivityIndicator size="large" color={COLOR_PRIMARY} aria-label={t({ en: 'Loading', bn: 'লোড হচ্ছে' })} />
      )}
    </View>
  );
}

/** Covers a screen while a change is sent, so that nothing on it can be pressed. */
export const BusyLayer = () => <Loader style={styles.layer} />;

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: 75, alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', inset: 0, backgroundColor: COLOR_VEIL },
});
