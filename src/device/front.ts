import { AppState } from 'react-native';

/** Says at every change whether the app is in front. A call or a dialog of the device over it doesn't count. */
export function watchFront(onChange: (isInFront: boolean) => void) {
  const changes = AppState.addEventListener('change', (state) => {
    if (state !== 'inactive') onChange(state === 'active');
  });
  return () => changes.remove();
}
