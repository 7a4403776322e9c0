/*
 * Lays the current toast over the screen as a strip: body and type come from the shared toast
 * state, and the close button goes back through `showToast` with an empty text, as an empty body
 * draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_SUCCESS, COLOR_WHITE, COLOR_YELLOW } from '#/components/colors';
import { HeaderCloseButton } from '#/components/HeaderButtons';
import { CONTENT_SPACING, sharedStyles } from '#/components/styles';
import { Text } from '#/components/Text';
import { showToast, useToast } from '#/state/toast';

export function ToastBanner() {
  const { body, type } = useToast();
  // The strip is placed absolutely, so without this inset it would start under the status bar.
  const { top } = useSafeAreaInsets();
  if (!body) return null;
  return (
    <View
      role="alert"
      style={[styles.banner, { top, backgroundColor: type === 'success' ? COLOR_SUCCESS : COLOR_YELLOW }]}
    >
      <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex, { color: COLOR_WHITE }]}>{body}</Text>
      <HeaderCloseButton onPress={() => showToast('')} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: CONTENT_SPACING,
    paddingVertical: 4,
  },
});
