import { useEffect, useEffectEvent } from 'react';
import { ask, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Loader } from '#/components/basics/Loader';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useParams, useReplace } from '#/navigation';

/** Leads from a message to the job card that it is about, and makes way for it. */
export default function LoadJobCard() {
  const { t } = useTexts();
  const { id, notificationId } = useParams('loadJobCard');
  const replace = useReplace();
  const read = useRead(ApiEndpoints.GET_ONE_JOB_CARD, { Id: id ?? 0 });
  const reqId = read.data?.JobCardResult?.ServiceRequestId;
  const markRead = useEffectEvent(() => {
    if (notificationId) ask(ApiEndpoints.UPDATE_NOTIFICATION_BY_ID, { notificationId }).catch(() => {});
  });
  const makeWay = useEffectEvent((reqId: number) => replace('jobCard', { reqId }));
  useEffect(() => markRead(), []);
  useEffect(() => {
    if (reqId) makeWay(reqId);
  }, [reqId]);
  return (
    <Loaded from={read}>
      {({ JobCardResult }) =>
        JobCardResult ? (
          <Loader />
        ) : (
          <Notice text={t({ en: 'This job card is not there any more', bn: 'এই জব কার্ডটি আর নেই' })} />
        )
      }
    </Loaded>
  );
}
