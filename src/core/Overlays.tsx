import { focusManager, onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { showingBids } from '#/api/bids';
import { renewOrders } from '#/api/orders';
import { settleOpen } from '#/api/payments';
import { readAgain } from '#/api/queries';
import { withAccount } from '#/components/page/GuestGate';
import { startCrashReports } from '#/device/crashReports';
import { watchFront } from '#/device/front';
import { onAppLink } from '#/device/links';
import { watchNetwork } from '#/device/network';
import { onPush } from '#/device/push';
import { closeBelow, leave, navigationRef, openOver, reset, type Destination } from '#/navigation';
import { biddingRoute } from '#/navigation/bidding';
import { isCustomer } from '#/records/roles';
import type { ResourceFoundPayload } from '#/records/sharing';
import { tellArrival } from '#/state/arrivals';
import { endMatch } from '#/state/endedMatches';
import { forgetFound, restoreFound } from '#/state/foundMatch';
import { restoreTrip, tripPage } from '#/state/openTrip';
import { getSession, useAuth } from '#/state/session';
import { linkedRoute } from './appLinks';
import { BackgroundLocationTracker } from './BackgroundLocationTracker';
import { FeedbackPrompt } from './FeedbackPrompt';
import { NotificationRouter } from './pushRouter';
import { UpdatePrompt } from './UpdatePrompt';
import { useMessages } from './useMessages';
import { useResourceHub } from './useResourceHub';

/** Over once what was open when the app was closed is open again: a message may say how that went on. */
let resuming: Promise<void> | undefined;

/** Messages are written to users, so a guest's tap opens nothing. */
async function openMessage(message: object) {
  await resuming;
  const { userInfo } = getSession();
  const route = userInfo && NotificationRouter(message, userInfo);
  if (route) openOver(route);
  await closeFound(message);
}

/** After these nobody is on his way to the user any more: he has come, or won't. */
const endings = ['TripStartedCustomer', 'rsHistory', 'ResourceNotFound'];

async function closeFound({ ScreenName }: { ScreenName?: unknown }) {
  if (!endings.includes(String(ScreenName))) return;
  await resuming;
  const page = navigationRef.getRootState()?.routes.findLast(({ name }) => name === 'DriverFound');
  if (!page) return;
  const found = page.params as ResourceFoundPayload;
  void forgetFound(found);
  void endMatch(found);
  if (navigationRef.getCurrentRoute()?.key === page.key) leave();
  else closeBelow(['DriverFound']);
}

/** The trip or the match that was open when the app was closed goes on. What a message has opened meanwhile stays above. */
async function resumeTrip() {
  const trip = await restoreTrip();
  const found = await restoreFound();
  const [home, ...above] = navigationRef.getRootState()?.routes ?? [];
  const page: Destination | null = trip ? tripPage(trip) : found && { name: 'DriverFound', params: found };
  // Whoever has put off his name starts at the page that asks for it.
  if (!page || !home) return;
  if (above.every(({ name }) => name !== page.name)) reset(home as Destination, page, ...(above as Destination[]));
}

function hearMessage(message: Record<string, unknown>) {
  tellArrival(message);
  void closeFound(message);
  void renewOrders(Number(message.orderid));
  if (biddingRoute(message.typeid, message.actionid)) void readAgain(...showingBids);
}

/** Services are for customers: for everybody else, also for a guest who signs in as such, a link only opens the app. */
function openAppLink(link: string) {
  if (!linkedRoute(link, getSession().userInfo)) return;
  withAccount(() => {
    const { userInfo } = getSession();
    const route = isCustomer(userInfo) && linkedRoute(link, userInfo);
    if (route) openOver(route);
  });
}

/** What accompanies every screen. None of it is needed before the first one is there. */
export default function Overlays() {
  useMessages();
  useResourceHub();
  useEffect(() => {
    void startCrashReports();
    // What is shown is read again when the network is back, and when the app comes back to the front.
    onlineManager.setEventListener(watchNetwork);
    focusManager.setEventListener(watchFront);
  }, []);
  const phone = useAuth(({ userInfo, ended }) => (ended ? null : userInfo?.Phone));
  useEffect(() => {
    void settleOpen();
    if (phone) resuming = resumeTrip();
    return onlineManager.subscribe((isOnline) => isOnline && void settleOpen());
  }, [phone]);
  useEffect(() => {
    const ends = [onPush({ arrived: hearMessage, tapped: openMessage }), onAppLink(openAppLink)];
    return () => ends.forEach((end) => end());
  }, []);
  return (
    <>
      <UpdatePrompt />
      <FeedbackPrompt />
      <BackgroundLocationTracker />
    </>
  );
}
