import { getDefaultHeaderHeight } from '@react-navigation/elements';
import { useEffect, useId, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';
import { COLOR_SUCCESS, COLOR_YELLOW } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { AboveScreens } from '#/device/AboveScreens';
import { useSaid } from '#/state/announce';
import { showToast, useToast } from '#/state/toast';
import { HeaderCloseButton } from './HeaderButtons';

/** The dialogs and sheets that lie over the app, the uppermost last. */
const useLayers = create<{ layers: string[] }>()(() => ({ layers: [] }));

/** Puts a dialog on top of what is open as long as it is shown, and names it to its own banner. */
export function useLayer(shown: boolean) {
  const layer = useId();
  useEffect(() => {
    if (!shown) return;
    useLayers.setState(({ layers }) => ({ layers: [...layers, layer] }));
    return () => useLayers.setState(({ layers }) => ({ layers: layers.filter((other) => other !== layer) }));
  }, [shown, layer]);
  return layer;
}

/** Whether a dialog or sheet is open. On an iPhone a prompt that rises by itself would take it away unanswered. */
export const isCovered = () => useLayers.getState().layers.length > 0;
export const useIsCovered = () => useLayers(({ layers }) => layers.length > 0);

/** What is said to the user, over everything else. The app has one of these and each dialog another; the uppermost is used. */
export function ToastBanner({ layer }: { layer?: string }) {
  const isUppermost = useLayers(({ layers }) => layers.at(-1) === layer);
  return (
    <>
      {Platform.OS !== 'ios' && <LiveRegion isUsed={isUppermost} />}
      {isUppermost && <Banner isInDialog={!!layer} />}
    </>
  );
}

/** What changes in here is read out, unseen. Screen readers have to know the region before: it stays, its words change. */
function LiveRegion({ isUsed }: { isUsed: boolean }) {
  const { words } = useSaid();
  return (
    <View aria-live="polite" style={styles.region}>
      <Text>{isUsed && words}</Text>
    </View>
  );
}

/** In milliseconds: by then a message is being read out, and isn't begun again when it moves to a dialog or back. */
const HEARD_AFTER = 500;
let heard: object | undefined;

function Banner({ isInDialog }: { isInDialog: boolean }) {
  const message = useToast();
  const { body, type, way } = message;
  const [heardBefore] = useState(() => heard);
  useEffect(() => {
    const timer = setTimeout(() => (heard = message), HEARD_AFTER);
    return () => clearTimeout(timer);
  }, [message]);
  const insets = useSafeAreaInsets();
  const { y, ...frame } = useSafeAreaFrame();
  // The ways out of a page stay free, and are not hit in place of the message's own.
  const top = isInDialog ? insets.top + y : getDefaultHeaderHeight(frame, false, insets.top);
  if (!body) return null;
  return (
    <AboveScreens>
      <View
        role="alert"
        aria-live={message === heardBefore ? 'off' : undefined}
        style={[styles.banner, { top, backgroundColor: type === 'success' ? COLOR_SUCCESS : COLOR_YELLOW }]}
      >
        <View style={sharedStyles.flex}>
          <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.textWhite]}>{body}</Text>
          {way && (
            <Touchable
              onPress={() => {
                showToast('');
                way.go();
              }}
              style={styles.way}
            >
              <Text style={[sharedStyles.mediumBoldText, sharedStyles.textWhite, styles.link]}>{way.text}</Text>
            </Touchable>
          )}
        </View>
        <HeaderCloseButton onPress={() => showToast('')} />
      </View>
    </AboveScreens>
  );
}

const styles = StyleSheet.create({
  region: { position: 'absolute', top: 0, left: 0, right: 0, height: 1, overflow: 'hidden', pointerEvents: 'none' },
  banner: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: CONTENT_SPACING,
    paddingVertical: 4,
  },
  way: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
