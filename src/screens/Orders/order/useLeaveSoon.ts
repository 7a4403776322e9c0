import { useEffect, useRef } from 'react';
import { goBack, useScreen } from '#/navigation';

/** In milliseconds: long enough to read how it ended. */
const READING = 1000;

/** Leads back in a moment, unless the user has gone elsewhere by then. */
export function useLeaveSoon() {
  const screen = useScreen();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    timer.current = setTimeout(() => screen.isFocused() && goBack(), READING);
  };
}
