import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { momentOf } from '#/i18n/dates';
import { textOf } from '#/i18n/texts';
import { openOver } from '#/navigation';
import { anId, aText, routeFromOutside, takes } from '#/navigation/outside';
import {
  afterDeed,
  afterNews,
  forCustomer,
  matchIsOver,
  stateIn,
  type MatchName,
  type MatchStanding,
  type MatchState,
} from '#/records/matches';
import type { ResourceFoundPayload, ResourceRequestPayload } from '#/records/sharing';
import {
  dropMatch,
  goesOn,
  isNamed,
  keepMatch,
  latest,
  matches,
  matchPage,
  newMatch,
  stateOf,
  useMatches,
  type FoundMatch,
  type KnownMatch,
  type ServedMatch,
} from '#/state/matches';
import { getSession, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { ask, isRefusal } from './calls';
import { ApiEndpoints } from './endpoints';
import { queries } from './queries';

const isFound = (match: KnownMatch): match is FoundMatch => match.side === 'customer';
const isOpen = (match: KnownMatch) => stateOf(match) !== 'over';

/** Keeps what the back end says of a match. What the user hasn't done himself he is told, and shown if it goes on after all. */
async function learn(match: KnownMatch, known: KnownMatch) {
  const wasOpen = isOpen(known);
  await keepMatch(match);
  const page = matchPage(match);
  if (wasOpen && !page) showToast(textOf(matchIsOver));
  if (!wasOpen && page) openOver(page);
}

/** How far a trip is that was asked for by its number. */
function tripState(match: KnownMatch, { ResourceSharingLog: trip }: MatchStanding) {
  if (match.side === 'customer' || !match.log?.id || !trip) return undefined;
  if (trip.Paid) return afterDeed('ended', 'provider', 'pay', goesOn(match));
  return trip.SharingEndedAt ? 'ended' : 'started';
}

/** Reads how a match stands, and says whether the back end knows. What was done meanwhile is newer than its answer. */
export async function readMatch(match: KnownMatch, keep = learn) {
  const { about, log: known } = match;
  let standing: MatchStanding = {};
  try {
    standing = await ask(ApiEndpoints.RESOURCE_SHARING_GET_SINGLE_LOG, {
      LogId: known?.id ?? 0,
      SearchGroupId: about.SearchGroupId,
      ResourceProfileId: about.ProfileId,
    });
  } catch (error) {
    if (!isRefusal(error)) throw error;
  }
  const { LogId: id = known?.id, ResourceSharingLog: trip } = standing;
  const told = standing.Status ?? tripState(match, standing);
  if (!told || latest(match) !== match) return !!told;
  // Whoever was promised to another customer is asked once more when he is free.
  if (told === 'asked' && match.state === 'over') await dropMatch(match);
  if (told === 'asked') return true;
  const [startedAt, endedAt] = [trip?.SharingStartedAt ?? undefined, trip?.SharingEndedAt ?? undefined];
  const log = trip ? { id, startedAt, endedAt } : undefined;
  if (isFound(match)) {
    const isKnown = momentOf(startedAt) === momentOf(known?.startedAt);
    await keep({ ...match, log, state: forCustomer(match.state, told, { isKnown, isPaid: trip?.Paid }) }, match);
  } else await keep({ ...match, state: told, log: trip?.Paid ? undefined : log }, match);
  return true;
}

/** A request that was over for the user may stand again: the back end knows. */
const overFor = (request: MatchName) => matches().find((match) => match.state === 'over' && isNamed(match, request));
export async function hearAsked(request: MatchName) {
  const over = overFor(request);
  if (over) await readMatch(over).catch(() => {});
}

/** News may be late, and changes only the match that it names. */
async function hear<Match extends KnownMatch>(match: Match, told: MatchState, more: Partial<Match> = {}) {
  const known = latest(match);
  const state = afterNews(known.state, told, goesOn(known));
  if (state === told) await keepMatch({ ...known, ...more, state });
}

/** Somebody comes, unless the message is old: the back end knows who it is by now. */
export async function hearFound(found: ResourceFoundPayload) {
  if (!matches().some((match) => isNamed(match, found))) await keepMatch(newMatch('customer', found, 'accepted'));
  void readMatches();
}

/** The customer needs nobody any more. A trip that has started can't be cancelled: then the message was late. */
export async function hearCancelled(request: ResourceRequestPayload) {
  const known = matches().find((match) => isNamed(match, request)) as ServedMatch | undefined;
  // The last trip of a hire for days is still to be paid.
  if (known?.state === 'ended')
    await keepMatch({ ...known, about: { ...known.about, IsRecurring: false, Duration: null } });
  else if (known) await hear(known, 'over');
  else await keepMatch(newMatch('provider', request, 'over'));
}

const customerNews: Record<string, MatchState> = {
  TripStartedCustomer: 'started',
  rsHistory: 'ended',
  ResourceNotFound: 'over',
};
const takesNews = takes<MatchName & { TripStartTime: string }>({
  SearchGroupId: anId,
  ProfileId: anId,
  TripStartTime: aText,
});

/** The start of a trip whose message names no match: which one it is stands in the search history. */
let startHeard: string | undefined;

/** A hire for days has many trips, and old messages can still be tapped. Of a trip that is known only its end is news. */
function isNews({ state, log }: KnownMatch, told: MatchState, start?: string) {
  const since = momentOf(start) - momentOf(log?.startedAt);
  return since === 0 ? state === 'started' && told === 'ended' : !(since < 0);
}

/** What a message that names a screen says of a match, whether it is tapped or not. */
export async function hearOfMatch(screen: string, given: unknown) {
  const route = routeFromOutside(screen, given, getSession().userInfo);
  if (route?.name === 'DriverFound') return hearFound(route.params!);
  if (route?.name === 'CustomerRejected') return hearCancelled(route.params!);
  const told = customerNews[screen];
  if (!route || !told) return;
  const news = takesNews(given as Record<string, unknown>)!;
  const { TripStartTime: start } = news;
  const match = matches().find((one) => isFound(one) && isNamed(one, news));
  if (!match) startHeard = start;
  else if (isNews(match, told, start)) await hear(match, told, start ? { log: { startedAt: start } } : {});
  void readMatches();
}

/** What was looked for, and for when. A back end that doesn't say how a match stands tells there how far it is. */
async function readSearches(untold: MatchName[]) {
  const found = matches()
    .filter(isFound)
    .filter(({ state }) => state !== 'over');
  // Whoever is hired for every week may have been found many searches ago.
  const question = { ResourceType: null, pageSize: 100, pageNumber: 1 };
  const { List } = found.length ? await ask(ApiEndpoints.RESOURCE_SEARCH_HISTORY, question) : {};
  for (const match of found) {
    const search = List?.find(({ Id }) => Id === match.about.SearchGroupId);
    if (!search || latest(match).state === 'over') continue;
    const known = { ...latest(match), search };
    const isLast = matches().find(({ about }) => about.SearchGroupId === search.Id) === latest(match);
    const told = untold.some((name) => isNamed(match, name)) && (isLast ? stateIn(search) : 'over');
    const state = told ? afterNews(known.state, told, goesOn(known)) : known.state;
    const { log = startHeard && state === 'started' ? { startedAt: startHeard } : undefined } = known;
    if (state === 'started') startHeard = undefined;
    await learn({ ...known, state, log }, known);
  }
}

async function readOpen() {
  const untold: MatchName[] = [];
  for (const match of matches())
    if (match.state !== 'over' && !(await readMatch(latest(match)))) untold.push(match.about);
  await readSearches(untold);
  return null;
}

const READING = 'matches';
export const readMatches = () => queries.invalidateQueries({ queryKey: [READING] });

/** Reads them at the start, and whenever the app comes back to the front or the network is back. */
export function useMatchReading() {
  const phone = useAuth(({ userInfo, ended }) => (ended ? undefined : userInfo?.Phone));
  const hasOpen = useMatches().some(({ state }) => state !== 'over');
  useQuery({ queryKey: [READING, phone], queryFn: readOpen, enabled: !!phone && hasOpen });
}

/** Whether it is known by now if a request stands, should it have been over before. */
export function useAskedAgain(request: MatchName) {
  const [isKnown, setKnown] = useState(() => !overFor(request));
  const read = useEffectEvent(() => void hearAsked(request).then(() => setKnown(true)));
  useEffect(() => {
    if (!isKnown) read();
  }, [isKnown]);
  return isKnown;
}

/** Reads how a request stands that the user hasn't answered yet, whenever the others are read. */
export const useStanding = (match: ServedMatch) =>
  useQuery({
    queryKey: [READING, 'asked', match.about.SearchGroupId, match.about.ProfileId],
    queryFn: async () => (await readMatch(latest(match)), null),
    enabled: match.state === 'asked' && !match.said,
  });
