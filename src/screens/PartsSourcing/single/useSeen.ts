import { useEffect } from 'react';
import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { readAgain } from '#/api/queries';

const { BID_UNSEEN_LIST, GET_MANY_PARTS_REQUISITION_BATCH, UPDATE_BID_SEEN } = ApiEndpoints;

/** A bid that the buyer has before him is no longer new, neither on his lists. */
export function useSeen(Id: number | undefined) {
  useEffect(() => {
    if (!Id) return;
    ask(UPDATE_BID_SEEN, { Id, IsSeen: true })
      .then(() => readAgain(GET_MANY_PARTS_REQUISITION_BATCH, BID_UNSEEN_LIST))
      .catch(() => {});
  }, [Id]);
}
