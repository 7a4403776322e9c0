/*
 * Fills the screen with a camera that reads vehicle codes and opens the refuel form for a vehicle
 * it recognises. The camera exists only while the screen has focus, which is what keeps it to one
 * vehicle at a time.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BLACK, COLOR_WHITE } from '#/components/basics/colors';
import { RADIUS } from '#/components/basics/styles';
import { CameraRefused } from '#/components/media/CameraRefused';
import { HeaderBackButton } from '#/components/page/HeaderButtons';
import { CodeScanner } from '#/device/CodeScanner';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { vehicleOfCode } from './vehicleCode';

/** Reads the code of a vehicle that comes to the pump: one at a time, and the next when the attendant is back. */
export default function VezizIdidScanner() {
  const { t } = useTexts();
  const { top, bottom } = useSafeAreaInsets();
  // Opening the form takes the focus away and removes the scanner; coming back mounts a fresh one,
  // ready for the next code.
  const isFocused = useIsFocused();

  // A text that holds no vehicle is passed over silently, and scanning goes on.
  function read(text: string) {
    const id = vehicleOfCode(text);
    if (id) navigate('RefuelForm', { id });
  }
  // The negative margin stretches the black ground over the bottom inset: an inset of 34 gives
  // -34. The frame lies over the camera, so it lets touches through.
  return (
    <View style={[styles.screen, { marginBottom: -bottom }]}>
      {isFocused && (
        <CodeScanner
          onRead={read}
          refused={(allow) => (
            <CameraRefused
              text={t({
                en: 'Allow camera access to scan a vehicle’s code',
                bn: 'গাড়ির কোড স্ক্যান করতে ক্যামেরা ব্যবহারের অনুমতি দিন',
              })}
              allow={allow}
            />
          )}
        />
      )}
      <View pointerEvents="none" style={styles.frame} />
      <View style={[styles.back, { top }]}>
        <HeaderBackButton color={COLOR_WHITE} />
      </View>
    </View>
  );
}

/**
 * The frame is only a picture for the eye: its size isn't handed to CodeScanner.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: COLOR_BLACK },
  frame: {
    position: 'absolute',
    alignSelf: 'center',
    width: 240,
    height: 240,
    borderWidth: 3,
    borderColor: COLOR_WHITE,
    borderRadius: RADIUS.card,
    // All around it is darker.
    boxShadow: '0 0 0 2000px rgba(0, 0, 0, 0.4)',
  },
  back: { position: 'absolute', left: 4 },
});
