import { AppState } from 'react-native';

let questions = 0;

/** Takes the user's answer to a question of the phone's. Android has the app in the background meanwhile. */
export function answered<Answer>(answer: Promise<Answer>) {
  questions++;
  return answer.finally(() => void questions--);
}

/** Says at every change whether the app is in front. A call or a dialog of the device over it doesn't count. */
export function watchFront(onChange: (isInFront: boolean) => void) {
  const changes = AppState.addEventListener('change', (state) => {
    if (state === 'active') onChange(true);
    else if (state === 'background' && !questions) onChange(false);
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
