import { useEffect } from 'react';
import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNotifications, useVehicle } from '#/api/lists';
import type { Role } from '#/api/records/accounts';
import type { NotificationRecord } from '#/api/records/home';
import { navigate, useScreen } from '#/core/navigation';
import { storage } from '#/device/storage';
import { getSession, useAuth } from '#/state/session';
import { toggleJobCardPrompt, useJobCards } from '#/state/jobCards';

/** At the home the user is told of a job card that waits for him. */
export function useJobCardPrompt() {
  const screen = useScreen();
  const { jobCard, dataUpdatedAt } = useNotifications({ fresh: false });
  useEffect(() => {
    if (jobCard && screen.isFocused()) void tellOfJobCard(jobCard);
  }, [jobCard, dataUpdatedAt, screen]);
}

/** In these states the card waits for the other side: the garage is at work, or looks into the warranty claim. */
const othersTurn: { [role in Role]?: number } = { sp: 18, customer: 16 };

async function tellOfJobCard(jobCardInfo: NotificationRecord) {
  const { promptVisibility, lastPrompt } = useJobCards.getState();
  const { Id, RequestId } = jobCardInfo;
  const { userInfo } = getSession();
  if (!userInfo?.Name || !RequestId || (Id === lastPrompt && !promptVisibility)) return;
  const card = await ask(ApiEndpoints.GET_ONE_JOB_CARD, { ServiceRequestId: RequestId }).catch(() => null);
  if (!card || card.JobCardResult?.JobStatus === othersTurn[userInfo.Role]) return;
  if (!promptVisibility) toggleJobCardPrompt(Id);
  navigate('jobCardPrompt', { jobCardInfo });
}

/** A customer without a vehicle is invited to a free health check, again and again until he enters one or refuses. */
export function useHealthCheckPrompt() {
  const screen = useScreen();
  const mayOffer = useAuth(({ userInfo }) => !!userInfo?.HasCallForAction);
  const { vehicles, dataUpdatedAt, isSuccess, isFetchedAfterMount } = useVehicle({ fresh: false });
  const isDue = mayOffer && isSuccess && isFetchedAfterMount && vehicles?.length === 0;
  useEffect(() => {
    if (isDue && screen.isFocused()) void offerHealthCheck();
  }, [isDue, dataUpdatedAt, screen]);
}

const PATIENCE = 5;

/** Other screens set the count back, so that the invitation doesn't follow right after them. */
async function offerHealthCheck() {
  const { hideHealthPrompt, hideAllPrompt } = await storage.getAll('hideHealthPrompt', 'hideAllPrompt');
  if (hideHealthPrompt === 'true') return;
  const visits = Number.parseInt(hideAllPrompt ?? '', 10) || 0;
  if (visits < PATIENCE) await storage.set('hideAllPrompt', String(visits + 1));
  else navigate('healthCheckupPrompt');
}
