/*
 * Shows the microphone until there is something to play, then a player with one button to record
 * again and one to save. The recording, its check and its upload live in `note`, and this
 * component adds only the sound for playing it back. `note.start` and `note.stop` lead to a
 * recording, whose uri swaps the view; `note.save` then reports back through `status` and
 * `checkedTo`.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_RED } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { ProgressBar } from '#/components/basics/ProgressBar';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { FieldError } from '#/components/fields/FieldFrame';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { useTexts } from '#/i18n/texts';
import { useAnnounced } from '#/state/announce';
import { clock, MicrophoneButton } from './MicrophoneButton';
import { PlayButton } from './PlayButton';
import { useSound } from './useSound';
import type { VoiceNote } from './useVoiceNote';

/** Records a spoken note, plays it back, and saves it when the user is content with it. */
export function VoiceNoteRecorder({ note }: { note: VoiceNote }) {
  const { t } = useTexts();
  // `checkedTo` is null while no check runs; otherwise it is the position the check has reached,
  // on the same scale as `recording.seconds`. Compare it with null, since 0 is a position too.
  const { status, seconds, recording, checkedTo, isOn, leave } = note;
  const sound = useSound();
  const sending = status === 'sending';
  const saved = status === 'saved';
  // A fresh recording goes before the saved address. A note that has only its address has no known
  // length here, so its time and progress bar are left out.
  const uri = recording?.uri ?? note.url;
  // Without a recording, or while it is being sent, the value is falsy, so a note that was there
  // from the start gives nothing to announce.
  useAnnounced(
    recording && !sending && (saved ? t('audio:done') : t({ en: 'The recording has ended', bn: 'রেকর্ড শেষ হয়েছে' })),
    true,
  );
  // The microphone is on only while the user is there.
  useWhenLeft(note.rest);
  // `leave` is the effect's cleanup: it runs on unmounting, but also when the function itself
  // changes. It must therefore stay the same between renders, or it would be called in the middle
  // of a recording.
  useEffect(() => leave, [leave]);

  // The hooks stand above this return because React needs the same ones at each render.
  if (!uri) {
    return (
      <MicrophoneButton
        text={t('audio:record')}
        isOn={isOn}
        seconds={seconds}
        maxSeconds={note.maxSeconds}
        onPress={isOn ? note.stop : note.start}
      />
    );
  }
  const caption = checkedTo === null ? t('audio:play') : t({ en: 'Verifying...', bn: 'ভেরিফাই করা হচ্ছে...' });
  // The bar follows the check while one runs and the playback otherwise: 12 of 48 seconds give
  // 0.25, and the cap at 1 holds for a position beyond the measured length. Recording again stays
  // possible during the check, even with the status 'sending', but not during the rest of the
  // sending.
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        <PlayButton sound={sound} uri={uri} disabled={checkedTo !== null} />
        <View style={[sharedStyles.flex, { gap: 6 }]}>
          <View style={sharedStyles.flexRowSpaced}>
            <Text role={checkedTo === null ? undefined : 'status'} style={sharedStyles.mediumSemiBoldText}>
              {caption}
            </Text>
            {recording && <Text style={sharedStyles.subText}>{clock(recording.seconds)}</Text>}
          </View>
          {recording && (
            <ProgressBar label={caption} progress={Math.min(1, (checkedTo ?? sound.position) / recording.seconds)} />
          )}
        </View>
      </View>
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        <Touchable
          disabled={sending && checkedTo === null}
          onPress={() => {
            // The sound is stopped first: once the uri is gone, the view has no button left that
            // could end it.
            sound.stop();
            note.clear();
          }}
          style={styles.again}
        >
          <Icon name="refresh" size={20} color={COLOR_RED} />
          <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.touchableText]}>{t('audio:record_again')}</Text>
        </Touchable>
        <PositiveButton
          icon="content-save"
          text={saved ? t('audio:done') : sending ? t('audio:loading') : t('audio:btn')}
          isLoading={sending}
          disabled={sending || saved}
          onPress={note.save}
        />
      </View>
      <FieldError text={status === 'failed' ? t('ui:netError') : null} />
    </View>
  );
}

const styles = StyleSheet.create({
  again: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 50 },
});
