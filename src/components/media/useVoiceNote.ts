import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { useUpload } from '#/api/upload';
import { useNextCustomer } from '#/state/customer';
import { newRecorder } from './recorder';

/**
 * The note of a `VoiceNoteRecorder`, of at most `maxSeconds`. The screen holds it, so that it is still there when one
 * comes back to its step; `url` is its address once it is saved.
 */
export function useVoiceNote(maxSeconds?: number) {
  const [{ state, ...recorder }] = useState(() => newRecorder(maxSeconds));
  const { status: phase, seconds, recording } = useStore(state);
  const { status: sent, downloadUrl, send, clear: forget } = useUpload('voice', 'audio');
  useEffect(() => recorder.clear, [recorder.clear]);
  function clear() {
    forget();
    recorder.clear();
  }
  useNextCustomer(clear);
  return {
    /** What was said is neither saved nor thrown away while it is "unsaved". */
    status: sent === 'none' && phase !== 'empty' ? ('unsaved' as const) : sent,
    isOn: phase === 'recording',
    seconds,
    recording,
    url: downloadUrl,
    start: recorder.start,
    stop: recorder.stop,
    leave: recorder.leave,
    save: () => recording && send({ uri: recording.uri, name: recording.uri }),
    clear,
  };
}

export type VoiceNote = ReturnType<typeof useVoiceNote>;
