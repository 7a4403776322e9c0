import { useEffect, useEffectEvent } from 'react';
import { ask, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Loader } from '#/components/basics/Loader';
import { Loaded } from '#/components/page/Loaded';
import { useParams, useReplace } from '#/navigation';
import { NoCard } from './jobCard/NoCard';

/** Leads from a message to the job card that it is about, and makes way for it. */
export default function LoadJobCard() {
  const { id, notificationId } = useParams('loadJobCard');
  const replace = useReplace();
  const read = useRead(ApiEndpoints.GET_ONE_JOB_CARD, { Id: id ?? 0 });
  // A card that was there earlier may be gone by now.
  const reqId = read.isFetching ? undefined : read.data?.JobCardResult?.ServiceRequestId;
  const markRead = useEffectEvent(() => {
    if (notificationId) ask(ApiEndpoints.UPDATE_NOTIFICATION_BY_ID, { notificationId }).catch(() => {});
  });
  const makeWay = useEffectEvent((reqId: number) => replace('jobCard', { reqId }));
  useEffect(() => markRead(), []);
  useEffect(() => {
    if (reqId) makeWay(reqId);
  }, [reqId]);
  return (
    <Loaded from={read} empty={<NoCard />}>
      {({ JobCardResult }) => !!JobCardResult && <Loader />}
    </Loaded>
  );
}
