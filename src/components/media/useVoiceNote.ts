import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { newVoiceNote, type KeptVoiceNote } from './voiceNote';

/**
 * The note of a `VoiceNoteRecorder`. The screen holds it, so that it is still there when one comes back to its step;
 * `url` is its address once it is saved.
 */
export function useVoiceNote(options?: Parameters<typeof newVoiceNote>[0]) {
  const [note] = useState(() => newVoiceNote(options));
  useEffect(() => note.clear, [note]);
  return useKeptVoiceNote(note);
}

/** The same for one that outlives the screen: whoever keeps it clears it in the end. */
export function useKeptVoiceNote({ state, ...note }: KeptVoiceNote) {
  return { ...useStore(state), ...note };
}

export type VoiceNote = ReturnType<typeof useKeptVoiceNote>;
