import { useLayoutEffect } from 'react';

/**
 * In milliseconds and points: so soon after a page has changed nobody has read it, and so near to the tap before lies
 * the next one of an impatient user.
 */
export const UNREAD = 500;
export const REACH = 40;

/** The tap before: when the finger came down, by the clock of the taps, and when the app got to it. */
let last = { at: 0, heard: 0, x: -Infinity, y: -Infinity };
let turned = -Infinity;

/** In milliseconds: whoever has waited so long for a page may press once more before he sees that it has come. */
const LONG = 300;
let onAwaited = (_place: { x: number; y: number }) => {};

function turn() {
  turned = performance.now();
  if (last.x >= 0 && turned - last.heard > LONG) onAwaited(last);
}

/** Tells where somebody has pressed last when a page comes for which he has waited. */
export function watchAwaited(tell: typeof onAwaited) {
  onAwaited = tell;
}

/** Says that something takes the place of what stood under the finger, and gives it back when it goes. */
export function useTurn(isShown = true) {
  useLayoutEffect(() => {
    if (!isShown) return;
    turn();
    return turn;
  }, [isShown]);
}

/**
 * Whether a tap was meant for what has gone meanwhile: however long ago the tap before was, the page has only just
 * changed. `at` is when the finger came down, however late a busy phone gets to it.
 */
export function isStrayTap(x: number, y: number, at: number) {
  const heard = performance.now();
  // A phone counts its taps from another time than the app: how far apart the two are, the promptest tap tells best.
  const apart = Math.min(heard - at, last.heard - last.at);
  const isNear = Math.hypot(x - last.x, y - last.y) < REACH;
  last = { at, heard, x, y };
  return isNear && at + apart - turned < UNREAD;
}
