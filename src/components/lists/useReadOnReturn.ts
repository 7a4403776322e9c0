import { useEffect, useEffectEvent } from 'react';
import { useScreen } from '#/navigation';

/** Reads a list again when its page comes back into view: others may have changed it. */
export function useReadOnReturn({ renew }: { renew: () => unknown }) {
  const screen = useScreen();
  const read = useEffectEvent(renew);
  useEffect(() => screen.addListener('focus', () => void read()), [screen]);
}
