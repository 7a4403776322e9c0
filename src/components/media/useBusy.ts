import { useEffect, useEffectEvent } from 'react';

/** Tells the screen while a control is busy, and that it no longer is when the control goes. */
export function useBusy(busy: boolean, onBusy?: (busy: boolean) => void) {
  const tell = useEffectEvent((now: boolean) => onBusy?.(now));
  useEffect(() => {
    if (!busy) return undefined;
    tell(true);
    return () => tell(false);
  }, [busy]);
}
