import { setAudioModeAsync } from 'expo-audio';
import { ExpoSpeechRecognitionModule as listener } from 'expo-speech-recognition';
import { Platform } from 'react-native';

/** Whatever language the app is in, people here speak Bengali. iPhones don't understand it, but numbers in English. */
const LANGUAGE = Platform.OS === 'ios' ? 'en-IN' : 'bn-BD';
/** In milliseconds, for the last words. */
const PATIENCE = 3000;

/**
 * Listens through the microphone until it is told to stop: then it hands over what it has understood. Nothing starts on
 * a phone that can't listen; one that gives up halfway says so.
 */
export async function startListening(onGivenUp = () => {}) {
  if (!listener.isRecognitionAvailable()) return undefined;
  if (!(await listener.requestPermissionsAsync()).granted) throw new Error('Permission denied');
  // What is playing goes on, and is heard.
  await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true, interruptionMode: 'mixWithOthers' });
  let finished = '';
  let latest = '';
  let isWanted = true;
  const results = listener.addListener('result', ({ results: [best], isFinal }) => {
    latest = best?.transcript ?? '';
    if (isFinal) [finished, latest] = [`${finished} ${latest}`, ''];
  });
  const over = new Promise<void>((resolve) => {
    const end = listener.addListener('end', () => {
      end.remove();
      resolve();
      if (isWanted) onGivenUp();
    });
  });
  listener.start({ lang: LANGUAGE, continuous: true, interimResults: true });
  return async () => {
    isWanted = false;
    listener.stop();
    await Promise.race([over, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
    results.remove();
    await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
    return `${finished} ${latest}`;
  };
}
