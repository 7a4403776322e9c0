/*
 * Joins a recorder to a transcription request: a finished recording is sent off, and its text goes
 * to `onText`.
 */
import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { transcribe } from '#/api/assistant';
import { newRecorder } from '#/components/media/recorder';

const maxSeconds = 30;

/** What is said is written down, and handed over as text. The latest words count. */
export function useSpokenProblem(onText: (text: string) => void) {
  // The initializer makes one recorder for the life of the component; its store is kept out of
  // what is returned.
  const [{ state, ...recorder }] = useState(() => newRecorder({ maxSeconds, isPlayedAloud: true }));
  const { status, seconds, recording } = useStore(state);
  const { mutate, reset, isPending, isError } = useMutation({ mutationFn: transcribe });
  // As an effect event it sees the latest `onText` without being a dependency, so a new callback
  // does not send the same recording again.
  const writeDown = useEffectEvent((uri: string) => mutate(uri, { onSuccess: onText }));
  useEffect(() => {
    if (recording) writeDown(recording.uri);
  }, [recording]);
  useEffect(() => recorder.clear, [recorder.clear]);

  return {
    ...recorder,
    maxSeconds,
    seconds,
    isOn: status === 'recording',
    isDone: status === 'recorded',
    isWriting: isPending,
    hasFailed: isError,
    start() {
      // Clears an earlier failure and lets go of a request still running, so that its late text is
      // not handed over.
      reset();
      recorder.clear();
      void recorder.start();
    },
  };
}

export type SpokenProblem = ReturnType<typeof useSpokenProblem>;
