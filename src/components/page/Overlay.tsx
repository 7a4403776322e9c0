import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BACKDROP, COLOR_WHITE } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { Modal } from './Modal';
import { useTurn } from './taps';
import { ToastBanner, useLayer } from './ToastBanner';

export interface OverlayProps extends PropsWithChildren {
  visibility: boolean;
  /** The device's back action, Escape, the close button and, where it counts, a press beside the box. */
  onRequestClose: () => void;
}

interface Props extends OverlayProps {
  /** Said by screen readers when the box opens, unless its content says what it is. */
  title?: string;
  place: 'centre' | 'bottom';
  /** Whether a press beside the box closes it. */
  light?: boolean;
}

/** Keyboards pass over it. In a browser -1 would do so, too, but make it the first thing in focus when the box opens. */
const NOWHERE = -2 as -1;

/** The box keeps clear of the screen's edges, so its content doesn't have to. */
const INSIDE = { top: 0, bottom: 0, left: 0, right: 0 };

/** The box of every dialog and sheet, over the dimmed screen. */
export function Overlay({ visibility, onRequestClose, title, place, light, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const sheet = place === 'bottom';
  const layer = useLayer(visibility);
  useTurn(visibility);
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      aria-label={title}
      visible={visibility}
      onRequestClose={onRequestClose}
    >
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.backdrop, sheet ? { paddingTop: top + 50 } : { paddingTop: top + 50, paddingBottom: 50 }]}
      >
        <Pressable
          tabIndex={NOWHERE}
          aria-hidden
          style={StyleSheet.absoluteFill}
          onPress={light ? onRequestClose : undefined}
        />
        <SafeAreaInsetsContext.Provider value={INSIDE}>
          <View style={sheet ? [styles.sheet, { paddingBottom: bottom }] : styles.box}>{children}</View>
        </SafeAreaInsetsContext.Provider>
      </KeyboardAvoidingView>
      <ToastBanner layer={layer} />
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: COLOR_BACKDROP },
  box: {
    flexShrink: 1,
    marginHorizontal: 1.5 * CONTENT_SPACING,
    borderRadius: RADIUS.card,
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
