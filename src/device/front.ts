import { AppState } from 'react-native';

/** Says at every change whether the app is in front. A call or a dialog of the device over it doesn't count. */
export function watchFront(onChange: (isInFront: boolean) => void) {
  const changes = AppState.addEventListener('change', (state) => {
    if (state !== 'inactive') onChange(state === 'active');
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
