import { AppState } from 'react-native';

/** What the phone is asking the user. */
const questions = new Set<Promise<unknown>>();

/** Takes the user's answer to a question of the phone's. Android has the app in the background meanwhile. */
export function answered<Answer>(answer: Promise<Answer>) {
  questions.add(answer);
  return answer.finally(() => questions.delete(answer));
}

/** Says at every change whether the app is in front. A call or a dialog of the device over it doesn't count. */
export function watchFront(onChange: (isInFront: boolean) => void) {
  const changes = AppState.addEventListener('change', (state) => {
    // One that never gets an answer is over, too.
    if (state === 'active') questions.clear();
    if (state === 'active' || (state === 'background' && !questions.size)) onChange(state === 'active');
  });
  return () => changes.remove();
}

/** Waits until the app is in front, with nothing of the device over it. */
export const inFront = () =>
  new Promise<void>((done) => {
    if (AppState.currentState === 'active') return done();
    const changes = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      changes.remove();
      done();
    });
  });
