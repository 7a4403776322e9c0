/*
 * Starts the app: while the module loads, the saved state is restored from the device, and the
 * first render waits for that. The session comes first among the steps that depend on it, since it
 * decides which screen is loaded ahead. Overlays follow only once the navigator reports that it is
 * shown.
 */
import { SafeAreaProviderCompat } from '@react-navigation/elements';
import { QueryClientProvider } from '@tanstack/react-query';
import { StatusBar } from 'expo-status-bar';
import { lazy, Suspense, use, useState } from 'react';
import { restoreChoices } from '#/api/customers';
import { queries, restoreQueries } from '#/api/queries';
import { ToastBanner } from '#/components/page/ToastBanner';
import { startLink } from '#/device/links';
import { onPosition } from '#/device/positions';
import { sharedCode } from '#/device/sharedCode';
import { restoreTime } from '#/device/time';
import { restoreLanguage } from '#/state/language';
import { restoreMatches } from '#/state/matches';
import { restoreOpenDeeds } from '#/state/openDeeds';
import { getSession, restoreSession } from '#/state/session';
import { CrashGuard } from './CrashGuard';
import { OfflineBanner } from './OfflineBanner';
import { RootNavigator } from './RootNavigator';
import { routeNames } from './routeNames';
import { routes } from './routes';
import { sharePosition } from './sharePosition';

void startLink();
/**
 * One promise for both uses below: a position that arrives early waits for the session before it
 * is shared.
 */
const session = restoreSession();
onPosition((place) => session.then(() => sharePosition(place)));

/** What the first screen needs, all of it on the device: no request holds it up. */
const ready = Promise.all([
  restoreTime(),
  restoreLanguage(),
  restoreQueries(),
  restoreOpenDeeds(),
  restoreMatches(),
  session.then(() => Promise.all([restoreChoices(), loadFirstScreen()])),
]);

/**
 * Must run after the session is restored, because the route names depend on it.
 */
async function loadFirstScreen() {
  const [first] = routeNames(getSession());
  // A failed preload is swallowed; otherwise `ready` would reject and App would throw instead of
  // rendering.
  await routes[first!].screen?.preload?.().catch(() => {});
}

/**
 * The import begins when Overlays first renders, so it doesn't compete with the first screen.
 */
const Overlays = lazy(() => sharedCode().then(() => import('./Overlays')));

export default function App() {
  // The promise is made outside the component, so each render gets the same one; one made here
  // would suspend again and again.
  use(ready);
  const [shown, setShown] = useState(false);
  return (
    <QueryClientProvider client={queries}>
      <SafeAreaProviderCompat>
        <StatusBar style="light" />
        <OfflineBanner>
          <RootNavigator onShown={() => setShown(true)} />
        </OfflineBanner>
        <ToastBanner />
        <CrashGuard>
          <Suspense>{shown && <Overlays />}</Suspense>
        </CrashGuard>
      </SafeAreaProviderCompat>
    </QueryClientProvider>
  );
}
