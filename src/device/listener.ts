import { ExpoSpeechRecognitionModule as listener, type SetCategoryOptions } from 'expo-speech-recognition';
import { Platform } from 'react-native';
import { stayAwake } from './awake';
import { answered } from './front';
import { turnMicrophone } from './microphone';

/** Whatever language the app is in, people here speak Bengali. iPhones don't understand it, but numbers in English. */
const LANGUAGE = Platform.OS === 'ios' ? 'en-IN' : 'bn-BD';
/** What an iPhone plays is heard as loud as ever. */
const iosCategory: SetCategoryOptions = {
  category: 'playAndRecord',
  categoryOptions: ['defaultToSpeaker', 'mixWithOthers'],
  mode: 'default',
};
/** In milliseconds, until it listens, and for the last words. */
const PATIENCE = 3000;
const patience = () => new Promise<void>((resolve) => setTimeout(resolve, PATIENCE));

/** An iPhone answers for its own language, which needn't be the one that it is to listen to. */
const canListen = () => Platform.OS === 'ios' || listener.isRecognitionAvailable();

/** It ends so at a pause, up to Android 12 at the first one: with words before it, or without. */
const PAUSES = ['', 'no-speech', 'speech-timeout'];
const endsAtPauses = Platform.OS === 'android' && Platform.Version < 33;

interface Listener {
  /** It has given up halfway. */
  onGivenUp?: () => void;
  /** Between two pauses it is deaf for a moment: what is played has to wait. */
  onHearing?: (hears: boolean) => void;
}

/**
 * Listens through the microphone until it is told to stop: then it hands over what it has understood. Nothing starts on
 * a phone that can't listen.
 */
export async function startListening({ onGivenUp, onHearing }: Listener = {}) {
  if (!canListen()) return undefined;
  if (!(await answered(listener.requestPermissionsAsync())).granted) throw new Error('Permission denied');
  await turnMicrophone(true);
  const rest = stayAwake();
  let finished = '';
  let latest = '';
  let failure = '';
  let isWanted = true;
  let recovery: ReturnType<typeof setTimeout>;
  /** It is deaf until it starts anew. If that takes too long, what is played goes on all the same. */
  function pause() {
    if (!isWanted) return;
    onHearing?.(false);
    clearTimeout(recovery);
    recovery = setTimeout(hear, PATIENCE);
  }
  function hear() {
    clearTimeout(recovery);
    if (isWanted) onHearing?.(true);
  }
  function listen() {
    [finished, latest, failure] = [`${finished} ${latest}`, '', ''];
    listener.start({ lang: LANGUAGE, continuous: true, interimResults: true, iosCategory });
  }
  const watches = [
    listener.addListener('result', ({ results: [best], isFinal }) => {
      latest = best?.transcript ?? '';
      if (isFinal) [finished, latest] = [`${finished} ${latest}`, ''];
    }),
    listener.addListener('error', ({ error }) => (failure = error)),
    listener.addListener('speechend', () => endsAtPauses && pause()),
  ];
  const isReady = new Promise<void>((resolve) => {
    const begin = () => {
      hear();
      resolve();
    };
    watches.push(listener.addListener('start', begin));
  });
  const isOver = new Promise<true>((resolve) => {
    const end = () => {
      if (isWanted && PAUSES.includes(failure)) {
        pause();
        return listen();
      }
      if (isWanted) onGivenUp?.();
      resolve(true);
    };
    watches.push(listener.addListener('end', end));
  });
  listen();
  // What is said before isn't heard.
  await Promise.race([isReady, isOver, patience()]);
  return async () => {
    isWanted = false;
    listener.stop();
    // Without an answer Android would leave the microphone on.
    if (!(await Promise.race([isOver, patience()]))) listener.abort();
    watches.forEach((watch) => watch.remove());
    rest();
    await turnMicrophone(false);
    return `${finished} ${latest}`;
  };
}
