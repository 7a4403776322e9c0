import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let count = 0;

/** Keeps the screen on, without a touch, until the function that comes back is called. */
export function stayAwake() {
  const reason = `${++count}`;
  // Not every browser can.
  const isOn = activateKeepAwakeAsync(reason).catch(() => {});
  return () => void isOn.then(() => deactivateKeepAwake(reason)).catch(() => {});
}
