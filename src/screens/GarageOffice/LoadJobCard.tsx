import { useEffect, useEffectEvent } from 'react';
import { ask, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Loader } from '#/components/basics/Loader';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { closeBelow, openOver, useMakeWay, usePage, useParams } from '#/navigation';

/** Leads from a message to the job card that it is about, and makes way for it: its prompt has done its part. */
export default function LoadJobCard() {
  const { t } = useTexts();
  const { id, notificationId } = useParams('loadJobCard');
  const page = usePage();
  const makeWay = useMakeWay();
  const read = useRead(ApiEndpoints.GET_ONE_JOB_CARD, { Id: id ?? 0 });
  // A card that was there earlier may be gone by now.
  const reqId = read.isFetching ? undefined : read.data?.JobCardResult?.ServiceRequestId;
  const markRead = useEffectEvent(() => {
    if (notificationId) ask(ApiEndpoints.UPDATE_NOTIFICATION_BY_ID, { notificationId }).catch(() => {});
  });
  const show = useEffectEvent((reqId: number) => {
    const card = { name: 'jobCard', params: { reqId } } as const;
    closeBelow(['jobCardPrompt'], ({ jobCardInfo }) => jobCardInfo.RequestId === reqId);
    if (!page.isInFront()) return makeWay(card);
    makeWay();
    openOver(card);
  });
  useEffect(() => markRead(), []);
  useEffect(() => {
    if (reqId) show(reqId);
  }, [reqId]);
  return (
    <Loaded
      from={read}
      empty={<Notice text={t({ en: 'This job card no longer exists', bn: 'এই জব কার্ডটি আর নেই' })} />}
    >
      {({ JobCardResult }) => !!JobCardResult && <Loader />}
    </Loaded>
  );
}
