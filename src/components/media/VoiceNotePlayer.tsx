/*
 * Shows a caption and a button that plays the voice note at `url`; the pause icon changes only the
 * look, as a press ends the sound and the next one plays it from its beginning.
 */
import { View } from 'react-native';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import { PlayButton } from './PlayButton';
import { useSound } from './useSound';

export function VoiceNotePlayer({ url }: { url: string }) {
  const { t } = useTexts();
  const sound = useSound();
  return (
    <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
      <Text style={sharedStyles.mediumSemiBoldText}>{t({ en: 'Voice Record', bn: 'ভয়েস রেকর্ড' })}</Text>
      <PlayButton sound={sound} uri={url} endIcon="pause" />
    </View>
  );
}
