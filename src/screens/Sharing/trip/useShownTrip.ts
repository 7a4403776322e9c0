import { useEffect, useEffectEvent } from 'react';
import { reset } from '#/navigation';
import { useOpenTrip } from '#/state/openTrip';

/** The open trip, for its pages. Opened without one, they lead home. */
export function useShownTrip() {
  const trip = useOpenTrip((open) => open.trip);
  const begin = useEffectEvent(() => {
    if (!trip) reset({ name: 'Home_Screen' });
  });
  // What ends the trip later also says where to go on.
  useEffect(() => begin(), []);
  return trip;
}
