import { useEffect } from 'react';
import { useVehicle } from '#/api/lists';
import { navigate, useScreen } from '#/core/navigation';
import { storage } from '#/device/storage';
import { useAuth } from '#/state/session';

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
