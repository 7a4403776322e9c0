/*
 * Starts and stops the listener through two buttons, and also stops it when the page is left. A
 * ref holds the promise of the running listener's stop function, which start and stop share.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { FormPage } from '#/components/page/FormPage';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { startListening } from '#/device/listener';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

/** Turns the phone's speech listener on and off by hand, to try it out on a phone. */
export default function VoiceTest() {
  const { t } = useTexts();
  // The promise is kept, not its result, so a stop pressed while the listener is still starting
  // takes effect once it has started.
  const listening = useRef<ReturnType<typeof startListening>>(undefined);
  function stop() {
    void listening.current?.then((stopListening) => stopListening?.());
    // Forgotten at once, so a second stop doesn't call the same function again.
    listening.current = undefined;
  }
  useWhenLeft(stop);
  function start() {
    // The ref has room for one listener; without this a second start would lose the way to stop
    // the first.
    stop();
    listening.current = startListening().catch(() => {
      showToast(t({ en: 'Permission denied.', bn: 'অনুমতি দেওয়া হয়নি।' }));
      // Leaves stop with nothing to call after a failed start.
      return undefined;
    });
  }
  return (
    <FormPage>
      <Text style={sharedStyles.centeredText}>{t({ en: 'Tap To Start', bn: 'শুরু করতে ট্যাপ করুন' })}</Text>
      <View style={sharedStyles.flexRow}>
        <PositiveButton text={t({ en: 'Start Recording', bn: 'রেকর্ড শুরু করুন' })} onPress={start} />
      </View>
      <Text style={sharedStyles.centeredText}>{t({ en: 'Tap To Stop', bn: 'বন্ধ করতে ট্যাপ করুন' })}</Text>
      <View style={sharedStyles.flexRow}>
        <PositiveButton text={t({ en: 'Stop Recording', bn: 'রেকর্ড বন্ধ করুন' })} onPress={stop} />
      </View>
    </FormPage>
  );
}
