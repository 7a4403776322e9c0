import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BACKDROP, COLOR_WHITE } from './colors';
import { CONTENT_SPACING } from './styles';

export interface OverlayProps extends PropsWithChildren {
  visibility: boolean;
  /** The device's back action, Escape, the close button and, where it counts, a press beside the box. */
  onRequestClose: () => void;
}

interface Props extends OverlayProps {
  place: 'centre' | 'bottom';
  /** Whether a press beside the box closes it. */
  light?: boolean;
}

/** The box of every dialog and sheet, over the dimmed screen. */
export function Overlay({ visibility, onRequestClose, place, light, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const sheet = place === 'bottom';
  return (
    <Modal transparent animationType="fade" statusBarTranslucent visible={visibility} onRequestClose={onRequestClose}>
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.backdrop, sheet ? { paddingTop: top + 50 } : { paddingTop: top + 50, paddingBottom: 50 }]}
      >
        <Pressable
          tabIndex={-1}
          aria-hidden
          style={StyleSheet.absoluteFill}
          onPress={light ? onRequestClose : undefined}
        />
        <View style={sheet ? [styles.sheet, { paddingBottom: bottom }] : styles.box}>{children}</View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: COLOR_BACKDROP },
  box: {
    flexShrink: 1,
    marginHorizontal: 1.5 * CONTENT_SPACING,
    borderRadius: 7,
    backgroundColor: COLOR_WHITE,
    overflow: 'hidden',
  },
  sheet: {
    flexShrink: 1,
    marginTop: 'auto',
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: COLOR_WHITE,
    overflow: 'hidden',
  },
});
