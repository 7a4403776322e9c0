import { useEffect, useState } from 'react';

/** In milliseconds: as long as a double tap lasts. */
const DOUBLE_TAP = 300;

/**
 * The `pointerEvents` of a bar of buttons. It takes no touches for a moment after it appears: the second tap of a double
 * tap is meant for what stood there before.
 */
export function useLateTouches() {
  const [isAwake, setAwake] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setAwake(true), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return isAwake ? 'auto' : 'none';
}
