/*
 * Plays a phone's speech recognition with an event emitter and checks that `startListening`
 * outlasts pauses. The fake `start` emits `start` at once, so no timer has to run out. The test
 * then emits results, errors and ends by hand.
 */
import { EventEmitter } from 'node:events';
import { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import { expect, test, vi } from 'vitest';
import { startListening } from './listener';

vi.mock('./awake', () => ({ stayAwake: () => () => {} }));
vi.mock('./microphone', () => ({ turnMicrophone: async () => {} }));
vi.mock('expo-speech-recognition', async () => {
  const phone = new EventEmitter();
  const speech = Object.assign(phone, {
    isRecognitionAvailable: () => true,
    requestPermissionsAsync: async () => ({ granted: true }),
    start: vi.fn(() => phone.emit('start')),
    stop: () => phone.emit('end'),
    addListener: (event: string, hear: () => void) => ({ remove: phone.on(event, hear).off.bind(phone, event, hear) }),
  });
  return { ExpoSpeechRecognitionModule: speech };
});
const phone = ExpoSpeechRecognitionModule as unknown as EventEmitter;
const say = (transcript: string, isFinal: boolean) => phone.emit('result', { results: [{ transcript }], isFinal });

test('a phone that ends at every pause listens on, until it fails or is told to stop', async () => {
  const onGivenUp = vi.fn();
  const onHearing = vi.fn();
  const stop = await startListening({ onGivenUp, onHearing });
  say('call me at', true);
  onHearing.mockClear();
  phone.emit('end');
  // The restart happens within the `end` event itself: deaf, then hearing again.
  expect(onHearing.mock.calls).toEqual([[false], [true]]);
  phone.emit('error', { error: 'no-speech' });
  phone.emit('end');
  say('017', false);
  // These words weren't final, yet the restart keeps them: `017` moves into what is finished.
  phone.emit('end');
  say('11 000', true);
  expect(onGivenUp).not.toHaveBeenCalled();
  phone.emit('error', { error: 'network' });
  phone.emit('end');
  expect(onGivenUp).toHaveBeenCalledTimes(1);
  expect((await stop!()).split(/ +/).join(' ').trim()).toBe('call me at 017 11 000');
  // Once at first and once after each of the three pauses; the network error brings no fifth.
  expect(ExpoSpeechRecognitionModule.start).toHaveBeenCalledTimes(4);
});
