import { useEffect, useEffectEvent } from 'react';
import { goHome } from '#/navigation';
import type { MatchName, MatchState } from '#/records/matches';
import { useOwnMatch } from '../match/useOwnMatch';

/** The trip of a provider's page; the latest unless one is named. Opened without one, the page leads home. */
export function useShownTrip(shows: MatchState[], name: Partial<MatchName>) {
  const match = useOwnMatch('provider', shows, 'ProfileId' in name ? (name as MatchName) : undefined);
  const begin = useEffectEvent(() => {
    if (!match) goHome();
  });
  // What ends the trip later also says where to go on.
  useEffect(() => begin(), []);
  return match;
}
