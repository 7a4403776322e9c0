/*
 * Opens the prompt for the job card that comes with the notifications, and draws nothing itself.
 * An effect passes the card through `isNews`, then has `isUsersTurn` read it to learn whether it
 * awaits this user. That takes time, so focus and news are tested again before navigating.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNotifications } from '#/api/notifications';
import { navigate, useScreen } from '#/navigation';
import type { NotificationRecord } from '#/records/home';
import { awaits } from '#/records/jobCardRights';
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
  // While `promptVisibility` is set, neither the page nor the last prompt counts. Otherwise, with
  // `lastPrompt` 7, card 7 is no news even at home, and card 8 is news only there.
  return promptVisibility || (onHome && Id !== lastPrompt);
}

async function isUsersTurn({ RequestId }: NotificationRecord) {
  const { userInfo } = getSession();
  if (!userInfo?.Name || !RequestId) return false;
  // A failed read counts as no card rather than rejecting, as the effect that calls this has no
  // catch.
  const card = await readNow(ApiEndpoints.GET_ONE_JOB_CARD, { ServiceRequestId: RequestId }).catch(() => null);
  return awaits(card?.JobCardResult, userInfo);
}
