import { useEffect } from 'react';
import { joinHub } from '#/api/hub';
import { hearAsked, hearOfMatch } from '#/api/matchNews';
import { openOver } from '#/navigation';
import type { MatchName } from '#/records/matches';
import { hubUrl } from '#/settings';
import { isDriving, isNamed, matches } from '#/state/matches';
import { getSession, isSignedIn, useAuth } from '#/state/session';
import { matchRoute, type MatchNews } from './pushRouter';

/** In milliseconds: a push message of the same may come first. */
const DELAY = 1000;

/** Whoever drives a customer isn't disturbed. Of what is over nobody sees more than the word that it is. */
async function openMatch(event: MatchNews, news: unknown) {
  const { userInfo } = getSession();
  await new Promise((wait) => setTimeout(wait, DELAY));
  const route = userInfo && matchRoute(event, news, userInfo);
  if (!route || !isSignedIn(userInfo)) return;
  const name = route.params as MatchName;
  if (route.name === 'OrderForResource') await hearAsked(name);
  const known = matches().find((match) => isNamed(match, name));
  if (!isDriving() && (known?.state !== 'over' || route.name === 'CustomerRejected')) openOver(route);
  await hearOfMatch(route.name, news);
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
