import { useEffect } from 'react';
import { useVehicles } from '#/api/lists';
import { isCovered } from '#/components/page/ToastBanner';
import { storage } from '#/device/storage';
import { navigate, useScreen } from '#/navigation';
import { isHomePromptDue } from '#/state/homePrompts';
import { useAuth } from '#/state/session';

/** A customer without a vehicle is invited to a free health check, again and again until he enters one or refuses. */
export function useHealthCheckPrompt() {
  const screen = useScreen();
  const mayOffer = useAuth(({ userInfo }) => !!userInfo?.HasCallForAction);
  const { vehicles, dataUpdatedAt, isSuccess, isFetchedAfterMount } = useVehicles({ fresh: false });
  const isDue = mayOffer && isSuccess && isFetchedAfterMount && vehicles?.length === 0;
  useEffect(() => {
    if (isDue && screen.isFocused()) void offerHealthCheck();
  }, [isDue, dataUpdatedAt, screen]);
}

async function offerHealthCheck() {
  const isRefused = (await storage.get('hideHealthPrompt')) === 'true';
  if (!isRefused && !isCovered() && (await isHomePromptDue())) navigate('healthCheckupPrompt');
}
