import { useEffect } from 'react';

/** In milliseconds and points: how long a double tap lasts, and how far apart its taps may be. */
const DOUBLE_TAP = 350;
const REACH = 40;

let first = { at: -DOUBLE_TAP, x: 0, y: 0 };
let hasTurned = false;

const turn = () => void (hasTurned = true);

/** Says that something takes the place of what stood under the finger, and gives it back when it goes. */
export function useTurn(isShown = true) {
  useEffect(() => {
    if (!isShown) return;
    turn();
    return turn;
  }, [isShown]);
}

/**
 * Whether a tap is the rest of a double tap, and what that was meant for has gone meanwhile. `at` is when the finger came
 * down, however late a busy phone gets to it.
 */
export function isStrayTap(x: number, y: number, at: number) {
  const goesOn = at - first.at < DOUBLE_TAP && Math.hypot(x - first.x, y - first.y) < REACH;
  if (goesOn) return hasTurned;
  first = { at, x, y };
  hasTurned = false;
  return false;
}
