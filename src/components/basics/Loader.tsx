import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTexts } from '#/i18n/texts';
import { COLOR_VEIL } from './colors';
import { Spinner } from './Spinner';

export const loading = { en: 'Loading', bn: 'লোড হচ্ছে' };

/** The full-area spinner of a screen that is loading. */
export function Loader({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTexts();
  return (
    <View accessible role="progressbar" aria-label={t(loading)} style={[styles.area, style]}>
      <Spinner size="large" aria-hidden />
    </View>
  );
}

/** Covers a screen while a change is sent, so that nothing on it can be pressed. */
export const BusyLayer = () => <Loader style={styles.layer} />;

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: 75, alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', inset: 0, backgroundColor: COLOR_VEIL },
});
