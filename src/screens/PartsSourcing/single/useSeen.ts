import { useEffect } from 'react';
import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';

/** A bid that the buyer has before him is no longer new, neither on his lists. */
export function useSeen(Id: number | undefined) {
  useEffect(() => {
    if (!Id) return;
    ask(ApiEndpoints.UPDATE_BID_SEEN, { Id, IsSeen: true }).catch(() => {});
  }, [Id]);
}
