import * as Speech from 'expo-speech';
import { turnSpeakerOn } from './microphone';
import { silence } from './player';

/** Reads a text aloud until its end, or until it is told to stop; says when it is silent again. */
export function readAloud(text: string, onEnd: () => void) {
  silence();
  turnSpeakerOn();
  Speech.speak(text.slice(0, Speech.maxSpeechInputLength), {
    language: 'en-US',
    onDone: onEnd,
    onStopped: onEnd,
    onError: onEnd,
  });
}

export const stopReading = () => void Speech.stop();
