import { useEffect, useEffectEvent } from 'react';
import { goHome } from '#/navigation';
import { useOpenTrip } from '#/state/openTrip';

/** The open trip, for its pages. Opened without one, they lead home. */
export function useShownTrip() {
  const trip = useOpenTrip((open) => open.trip);
  const begin = useEffectEvent(() => {
    if (!trip) goHome();
  });
  // What ends the trip later also says where to go on.
  useEffect(() => begin(), []);
  return trip;
}
