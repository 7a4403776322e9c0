import { useEffect, useRef } from 'react';
import { goBack, usePage } from '#/navigation';

/** In milliseconds: long enough to read how it ended. */
const READING = 1000;

/** Leads back in a moment, unless the user has gone elsewhere by then, or on to the next thing here. */
export function useLeaveSoon() {
  const page = usePage();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    timer.current = setTimeout(() => page.isIdle() && goBack(), READING);
  };
}
