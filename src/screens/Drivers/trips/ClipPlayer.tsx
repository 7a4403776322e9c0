/*
 * Plays the numbered video files of one record in a row and offers a replay once the last has
 * ended. The position and the playing state are kept apart but change together through begin. Each
 * file gets a player of its own, whose callbacks move the state on: to playing, to the next file,
 * to the end or to a failure.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_BLACK, COLOR_GRAY_400, COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { BusyLayer } from '#/components/basics/Loader';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { Notice } from '#/components/page/Notice';
import { VideoClip } from '#/device/VideoClip';
import { useTexts } from '#/i18n/texts';
import type { EvidenceRecord } from '#/records/monitoring';

/** Of this kind there are several clips, which follow each other. */
const SEQUENCE = 4;

/** Plays what was filmed of a moment, clip by clip, from the first one. */
export function ClipPlayer({ clip }: { clip: EvidenceRecord }) {
  const { t } = useTexts();
  // With a VideoCount of 3 the files 1.mp4, 2.mp4 and 3.mp4 follow each other; other kinds play
  // 1.mp4 alone, whatever their count says.
  const count = clip.EvidenceType === SEQUENCE ? (clip.VideoCount ?? 1) : 1;
  // round goes into the key of the player. With a single clip, at stays 1 on a replay, so only the
  // step from "1.1" to "2.1" makes React mount a new player that starts over.
  const [{ round, at }, turnTo] = useState({ round: 1, at: 1 });
  const [state, setState] = useState<'loading' | 'playing' | 'over' | 'failed'>('loading');
  // Goes back to loading with each change of file, so the busy layer covers the box until the new
  // player reports its start.
  const begin = (round: number, at: number) => {
    turnTo({ round, at });
    setState('loading');
  };
  // Starts again from the first clip, also when a later one has failed.
  const replay = () => begin(round + 1, 1);
  if (state === 'failed')
    return (
      <Notice
        icon="video-off-outline"
        text={t({ en: 'The clip can’t be played', bn: 'ক্লিপটি চালানো যাচ্ছে না' })}
        action={t('ui:tryAgain')}
        onPress={replay}
      />
    );
  return (
    <View style={styles.page}>
      <View style={styles.box}>
        <VideoClip
          key={`${round}.${at}`}
          uri={`${clip.FolderUrl}/${at}.mp4`}
          onStart={() => setState('playing')}
          onEnd={() => (at < count ? begin(round, at + 1) : setState('over'))}
          onFail={() => setState('failed')}
          style={StyleSheet.absoluteFill}
        />
        {state === 'loading' && <BusyLayer />}
      </View>
      <IconButton
        icon={state === 'over' ? 'play-circle' : 'pause-circle'}
        label={t({ en: 'Play again', bn: 'আবার দেখুন' })}
        size={40}
        color={state === 'over' ? COLOR_PRIMARY : COLOR_GRAY_400}
        disabled={state !== 'over'}
        onPress={replay}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: CONTENT_SPACING, padding: CONTENT_SPACING },
  box: { width: 240, height: 320, backgroundColor: COLOR_BLACK },
});
