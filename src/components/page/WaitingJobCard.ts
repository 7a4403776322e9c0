import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNotifications } from '#/api/notifications';
import { navigate, useScreen } from '#/navigation';
import type { UserInfoRecord } from '#/records/accounts';
import type { NotificationRecord } from '#/records/home';
import { isCustomer, worksForGarage } from '#/records/roles';
import { toggleJobCardPrompt, useJobCards } from '#/state/jobCards';
import { getSession } from '#/state/session';
import { isCovered } from './ToastBanner';

/** Tells the user of a job card that waits for him. Once he has seen a prompt, the next one waits until he is at home. */
export function WaitingJobCard({ onHome }: { onHome: boolean }) {
  const screen = useScreen();
  const isFocused = useIsFocused();
  const { jobCard, readAt } = useNotifications({ fresh: false });
  useEffect(() => {
    if (!jobCard || !isFocused || !isNews(jobCard, onHome)) return;
    void isUsersTurn(jobCard).then((isTurn) => {
      // He may have gone elsewhere meanwhile.
      if (!isTurn || isCovered() || !screen.isFocused() || !isNews(jobCard, onHome)) return;
      if (!useJobCards.getState().promptVisibility) toggleJobCardPrompt(jobCard.Id);
      navigate('jobCardPrompt', { jobCardInfo: jobCard });
    });
  }, [jobCard, readAt, isFocused, onHome, screen]);
  return null;
}

function isNews({ Id }: NotificationRecord, onHome: boolean) {
  const { promptVisibility, lastPrompt } = useJobCards.getState();
  return promptVisibility || (onHome && Id !== lastPrompt);
}

/** In these states the card waits for the other side: the garage is at work, or looks into the warranty claim. */
const othersTurn = (user: UserInfoRecord) => (worksForGarage(user) ? 18 : isCustomer(user) ? 16 : undefined);

async function isUsersTurn({ RequestId }: NotificationRecord) {
  const { userInfo } = getSession();
  if (!userInfo?.Name || !RequestId) return false;
  const card = await readNow(ApiEndpoints.GET_ONE_JOB_CARD, { ServiceRequestId: RequestId }).catch(() => null);
  const status = card?.JobCardResult?.JobStatus;
  return !!card && (!status || status !== othersTurn(userInfo));
}
