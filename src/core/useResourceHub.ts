import { useEffect } from 'react';
import { joinHub } from '#/api/hub';
import { openOver } from '#/navigation';
import { hubUrl } from '#/settings';
import { hasEnded, type Match } from '#/state/endedMatches';
import { openTrip } from '#/state/openTrip';
import { getSession, isSignedIn, useAuth } from '#/state/session';
import { matchRoute, type MatchNews } from './pushRouter';

/** In milliseconds: a push message of the same may come first. */
const DELAY = 1000;

/** Whoever drives a customer isn't disturbed; nor does anybody hear again of what is over for him. */
async function openMatch(event: MatchNews, news: unknown) {
  const { userInfo } = getSession();
  await new Promise((wait) => setTimeout(wait, DELAY));
  const route = userInfo && matchRoute(event, news, userInfo);
  if (!route || openTrip()?.log || (await hasEnded(route.params as Match)) || !isSignedIn(userInfo)) return;
  openOver(route);
}

/** Opens a match at once on both phones, where the build knows the hub that tells of it. Push messages tell the same. */
export function useResourceHub() {
  const token = useAuth(({ authToken }) => authToken);
  useEffect(() => {
    if (!hubUrl || !token) return;
    const opens = (event: MatchNews) => (news: unknown) => void openMatch(event, news);
    return joinHub({
      url: hubUrl,
      name: 'TorvanaHub',
      greeting: ['register', token],
      on: { notifyResource: opens('notifyResource'), notifyCustomer: opens('notifyCustomer') },
    });
  }, [token]);
}
