import { useEffect, useEffectEvent } from 'react';

/** What a message carries besides its text. */
type Arrival = Record<string, unknown>;

const waiting = new Set<(message: Arrival) => void>();

export const tellArrival = (message: Arrival) => waiting.forEach((hear) => hear(message));

/** Tells a screen of each message that arrives while the app is in front, whether it is tapped or not. */
export function useArrival(onArrival: (message: Arrival) => void) {
  const hear = useEffectEvent(onArrival);
  useEffect(() => {
    const own = (message: Arrival) => hear(message);
    waiting.add(own);
    return () => void waiting.delete(own);
  }, []);
}
