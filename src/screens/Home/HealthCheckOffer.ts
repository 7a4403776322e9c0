import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useVehicles } from '#/api/vehicles';
import { isCovered } from '#/components/page/ToastBanner';
import { storage } from '#/device/storage';
import { navigate } from '#/navigation';
import { isHomePromptDue } from '#/state/homePrompts';
import { useAuth } from '#/state/session';

/** A customer without a vehicle is invited to a free health check, now and then until he enters one or refuses. */
export function HealthCheckOffer() {
  const isAtHome = useIsFocused();
  const mayOffer = useAuth(({ userInfo }) => !!userInfo?.HasCallForAction);
  const { vehicles, isSuccess, isFetchedAfterMount } = useVehicles({ fresh: false });
  const hasNone = mayOffer && isSuccess && isFetchedAfterMount && vehicles?.length === 0;
  // Whatever is read anew while he stays at home, that is one visit.
  useEffect(() => {
    if (hasNone && isAtHome) void offerHealthCheck();
  }, [hasNone, isAtHome]);
  return null;
}

async function offerHealthCheck() {
  const isRefused = (await storage.get('hideHealthPrompt')) === 'true';
  if (!isRefused && !isCovered() && (await isHomePromptDue())) navigate('healthCheckupPrompt');
}
