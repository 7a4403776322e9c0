import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { newRecorder } from './recorder';

/** The recorder of a control. The microphone is on only while the user is there. */
export function useRecorder(maxSeconds?: number) {
  const [{ state, ...recorder }] = useState(() => newRecorder(maxSeconds));
  useWhenLeft(recorder.stop);
  useEffect(() => recorder.clear, [recorder.clear]);
  return { ...useStore(state), ...recorder };
}
