import { NavigationContext } from '@react-navigation/native';
import { use, useDeferredValue, useState, useSyncExternalStore, type PropsWithChildren } from 'react';
import { KeyboardAvoidingView, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BACKDROP, COLOR_BLACK, COLOR_WHITE } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { TriesToGoOn } from '#/components/fields/missing';
import { useUnfinished } from '#/navigation';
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
  place: 'centre' | 'bottom' | 'screen';
  /** Whether a press beside the box closes it. */
  light?: boolean;
}

/** Keyboards pass over it. In a browser -1 would do so, too, but make it the first thing in focus when the box opens. */
const NOWHERE = -2 as -1;

/** False while another page lies over the one around it. What belongs to no page is always in front. */
function useIsInFront() {
  const page = use(NavigationContext);
  return useSyncExternalStore(
    (tell) => {
      const ends = [page?.addListener('focus', tell), page?.addListener('blur', tell)];
      return () => ends.forEach((end) => end?.());
    },
    () => page?.isFocused() ?? true,
  );
}

/**
 * The box of every dialog and sheet, over the dimmed screen or over all of it. A page with many draws none before it
 * opens, and answers the press first: the box comes in the next picture.
 */
export function Overlay(props: Props) {
  const isDue = useDeferredValue(props.visibility, false);
  const visibility = props.visibility && isDue;
  const [hasOpened, setHasOpened] = useState(false);
  if (visibility && !hasOpened) setHasOpened(true);
  return hasOpened && <Box {...props} visibility={visibility} />;
}

/** It goes and comes back with the page that it belongs to. */
function Box({ visibility: isOpen, onRequestClose, title, place, light, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { y } = useSafeAreaFrame();
  const isInFront = useIsInFront();
  const visibility = isOpen && isInFront;
  const layer = useLayer(visibility);
  useTurn(visibility);
  useUnfinished(isOpen);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // In browsers what lies below keeps the focus until a box has faded in.
      animationType={Platform.OS === 'web' ? 'none' : 'fade'}
      aria-label={title}
      visible={visibility}
      onRequestClose={onRequestClose}
    >
      <KeyboardAvoidingView
        behavior="padding"
        // The room below is the keyboard's alone: what the box needs there is its own margin.
        style={[styles.backdrop, place !== 'screen' && { paddingTop: top + y + 50 }]}
      >
        <Pressable
          tabIndex={NOWHERE}
          aria-hidden
          style={StyleSheet.absoluteFill}
          onPress={light ? onRequestClose : undefined}
        />
        <View
          style={
            {
              centre: [styles.box, { marginBottom: bottom + GAP }],
              bottom: [styles.sheet, { paddingBottom: bottom }],
              screen: [styles.screen, { paddingTop: top + y, paddingBottom: bottom }],
            }[place]
          }
        >
          {/* Its fields are asked for by its own button. */}
          <TriesToGoOn value={0}>{children}</TriesToGoOn>
        </View>
      </KeyboardAvoidingView>
      <ToastBanner layer={layer} />
    </Modal>
  );
}

/** Between a box in the middle and the edges of the screen. */
const GAP = 1.5 * CONTENT_SPACING;

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: COLOR_BACKDROP },
  box: {
    flexShrink: 1,
    marginHorizontal: GAP,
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
  screen: { flex: 1, backgroundColor: COLOR_BLACK },
});
