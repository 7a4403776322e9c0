import { focusManager, onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { hearOfMatch, useMatchReading } from '#/api/matchNews';
import { settleOpen, whenBack } from '#/api/payments';
import { queries, renew } from '#/api/queries';
import { readUser } from '#/api/refreshSession';
import { withAccount } from '#/components/page/GuestGate';
import { startCrashReports } from '#/device/crashReports';
import { watchFront } from '#/device/front';
import { onAppLink } from '#/device/links';
import { watchNetwork } from '#/device/network';
import { onPush } from '#/device/push';
import { openOver } from '#/navigation';
import { biddingRoute } from '#/navigation/bidding';
import { parseStored } from '#/records/json';
import { isCustomer } from '#/records/roles';
import { tellArrival } from '#/state/arrivals';
import { useToday } from '#/state/clock';
import { getSession, isBack, useAuth } from '#/state/session';
import { linkedRoute } from './appLinks';
import { BackgroundLocationTracker } from './BackgroundLocationTracker';
import { FeedbackPrompt } from './FeedbackPrompt';
import { openMatches } from './openMatches';
import { NotificationRouter } from './pushRouter';
import { UpdatePrompt } from './UpdatePrompt';
import { useMessages } from './useMessages';
import { useResourceHub } from './useResourceHub';

/** Messages are written to users, so a guest's tap opens nothing. */
async function openMessage(message: Record<string, unknown>) {
  if (!(await isBack())) return;
  const { userInfo } = getSession();
  const route = userInfo && NotificationRouter(message, userInfo);
  if (route) openOver(route);
  hearMatch(message);
}

const hearMatch = ({ ScreenName, ScreenParameter }: Record<string, unknown>) =>
  void hearOfMatch(String(ScreenName), parseStored(String(ScreenParameter)));

/** What these show of the user has changed when a message leads there. */
const aboutUser: unknown[] = ['LocationShare', 'EditProfile_Screen'];

/** Any message may tell of these, and lead to a page that shows them already. */
const told = ['order', 'health', 'match', 'passage', 'team'] as const;

function hearMessage(message: Record<string, unknown>) {
  tellArrival(message);
  hearMatch(message);
  if (aboutUser.includes(message.ScreenName))
    readUser().then(
      () => {
        void renew('driver');
        // Whoever was approved may read what was refused to him.
        void queries.refetchQueries({ type: 'active', predicate: ({ state }) => !!state.error });
      },
      () => {},
    );
  void renew(...told);
  if (message.ScreenName === 'reqPartsList' || biddingRoute(message.typeid, message.actionid)) void renew('bid');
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
  useMatchReading();
  useEffect(() => {
    void startCrashReports();
    // What is shown is read again when the network is back, and when the app comes back to the front.
    onlineManager.setEventListener(watchNetwork);
    focusManager.setEventListener(watchFront);
  }, []);
  const today = +useToday();
  useEffect(() => () => void renew('today'), [today]);
  const phone = useAuth(({ userInfo, ended }) => (ended ? null : userInfo?.Phone));
  useEffect(() => {
    void settleOpen();
    if (phone) openMatches();
    return whenBack(() => void settleOpen());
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
