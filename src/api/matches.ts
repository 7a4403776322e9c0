import { useQuery } from '@tanstack/react-query';
import { momentOf, now, nowText, zonedText } from '#/i18n/dates';
import { textOf } from '#/i18n/texts';
import { anId, aText, routeFromOutside, takes } from '#/navigation/outside';
import {
  afterDeed,
  afterNews,
  matchIsOver,
  matchStates,
  stateIn,
  type MatchDeed,
  type MatchName,
  type MatchState,
} from '#/records/matches';
import { resourceIds } from '#/records/resources';
import type {
  CustomerCancel,
  ProviderAnswer,
  ResourceFoundPayload,
  ResourceRequestPayload,
  ResourceSharingLogReply,
} from '#/records/sharing';
import {
  dropMatch,
  isNamed,
  isWeekly,
  keepMatch,
  latest,
  matches,
  newMatch,
  stateOf,
  useMatches,
  type FoundMatch,
  type KnownMatch,
  type ServedMatch,
  type TripLog,
} from '#/state/matches';
import { getSession, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { ask, isRefusal } from './calls';
import { ApiEndpoints } from './endpoints';
import { queries } from './queries';
import { useSending } from './useSend';

const {
  RESOURCE_SEARCH_HISTORY,
  RESOURCE_SHARING_GET_SINGLE_LOG,
  RESOURCE_SHARING_SAVE_LOG,
  SAVE_RESOURCE_SHARING_STATUS,
} = ApiEndpoints;

/** What the provider says to a customer's request. */
function answerTo(
  { IsRecurring, dayTime, SearchGroupId, ProfileId }: ResourceRequestPayload,
  Accepted: boolean,
  RejectionDescription: string | null,
): ProviderAnswer {
  const answeredOn = zonedText(nowText());
  return {
    CustomerId: null,
    ResourceType: resourceIds.DRIVER,
    Accepted,
    AcceptedOn: answeredOn,
    Hired: null,
    HiredOn: null,
    Rejected: !Accepted,
    RejectedOn: Accepted ? null : answeredOn,
    RejectionDescription,
    Unattended: null,
    UnattendedOn: null,
    SearchGroupId,
    ScheduleId: (!IsRecurring && dayTime?.[0]?.slots?.[0]?.ResourceSharingScheduleId) || 0,
    SharingFromDate: null,
    SharingToDate: null,
    SharingFromTime: null,
    SharingToTime: null,
    ResourceProfileId: ProfileId,
  };
}

const cancelOf = ({ SearchGroupId, ProfileId }: ResourceFoundPayload): CustomerCancel => ({
  ResourceType: resourceIds.DRIVER,
  SearchGroupId,
  ResourceProfileId: ProfileId,
  CanceledByCustomer: true,
  CanceledByCustomerOn: zonedText(nowText()),
  CustomerCancelationReason: '',
});

export const withoutCountry = (phone: string) => phone.replace(getSession().userInfo?.CountryCode ?? '', '');

/** What runs may have been started on another phone. */
const logIn = ({ LogId: id, SharingStartDateTime: startedAt }: ResourceSharingLogReply) =>
  id ? { id, startedAt } : undefined;

/** Tells the back end of a deed, and says what is known of the trip from then on. */
async function tell(match: KnownMatch, deed: MatchDeed): Promise<TripLog | undefined> {
  if (match.side === 'customer') return void (await ask(SAVE_RESOURCE_SHARING_STATUS, cancelOf(match.about)));
  const { about, log } = match;
  if (deed === 'accept' || deed === 'reject') {
    const takesBack = deed === 'reject' && (match.state !== 'asked' || match.said === 'accept');
    const answer = answerTo(about, deed === 'accept', takesBack ? 'Cancelled after the yes' : null);
    return void (await ask(SAVE_RESOURCE_SHARING_STATUS, answer));
  }
  const { LogId, SharingStartDateTime = nowText() } = await ask(RESOURCE_SHARING_SAVE_LOG, {
    Id: deed === 'start' ? 0 : (log?.id ?? 0),
    ResourceType: resourceIds.DRIVER,
    CustomerPhoneWithoutContryCode: withoutCountry(about.CustomerPhone),
    Paid: deed === 'pay',
  });
  if (deed === 'start') return { id: LogId, startedAt: SharingStartDateTime };
  return deed === 'end' ? { ...log, endedAt: nowText() } : undefined;
}

/** Refused, a match is what the refusal says of it, if anything; without an answer it stands as it was. */
async function act(match: KnownMatch, deed: MatchDeed, onAnswer = () => {}) {
  const before = latest(match);
  // Whoever has said yes is expected, though he may never hear that it was heard.
  if (before.side === 'provider' && before.state === 'asked' && (deed === 'accept' || deed === 'reject'))
    await keepMatch({ ...before, since: now(), said: deed });
  try {
    const log = await tell(before, deed);
    onAnswer();
    const known = latest(match);
    const state = afterDeed(known.state, known.side, deed, isWeekly(known));
    if (state) await keepMatch({ ...known, state, log });
    // When it ended is the back end's word.
    if (deed === 'end') void readMatches();
  } catch (error) {
    if (isRefusal(error)) {
      const stated = matchStates.find((one) => one === error.reason);
      // Whoever doesn't want a request has done with it.
      const state = stated ?? (deed === 'reject' && latest(match).state === 'asked' ? 'over' : undefined);
      if (state) {
        await keepMatch({ ...latest(match), state, log: logIn(error.answer) });
        void readMatches();
      } else if (deed === 'accept') await dropMatch(match);
    }
    throw error;
  }
}

/** What the user does about a match. What goes wrong is told. */
export function useMatchDeed(match: KnownMatch) {
  const { SearchGroupId, ProfileId } = match.about;
  const { send, isSending, sent } = useSending(
    ['match', SearchGroupId, ProfileId],
    ({ deed, onAnswer }: { deed: MatchDeed; onAnswer?: () => void }) => act(match, deed, onAnswer),
  );
  return {
    act: (deed: MatchDeed, onAnswer?: () => void) => send({ deed, onAnswer }),
    /** What is being done. */
    doing: isSending ? sent?.deed : undefined,
  };
}

/** News may be late, and changes only the match that it names. */
async function hear<Match extends KnownMatch>(match: Match, told: MatchState, more: Partial<Match> = {}) {
  const known = latest(match);
  const state = afterNews(known.state, told, isWeekly(known));
  if (state === told) await keepMatch({ ...known, ...more, state });
}

const isFound = (match: KnownMatch): match is FoundMatch => match.side === 'customer';
const isOpen = (match: KnownMatch) => stateOf(match) !== 'over';

/** Somebody comes, in the place of whoever was to come before. */
export async function hearFound(found: ResourceFoundPayload) {
  const group = matches().filter(({ about }) => about.SearchGroupId === found.SearchGroupId);
  if (group.some((match) => isNamed(match, found))) return;
  for (const before of group) await hear(before, 'over');
  await keepMatch(newMatch('customer', found, 'accepted'));
  void readMatches();
}

/** The customer needs nobody any more. A trip that has started can't be cancelled: then the message was late. */
export async function hearCancelled(request: ResourceRequestPayload) {
  const known = matches().find((match) => isNamed(match, request)) as ServedMatch | undefined;
  // The last day of a weekly hire is still to be paid.
  if (known?.state === 'ended') await keepMatch({ ...known, about: { ...known.about, IsRecurring: false } });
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

/** A weekly hire has many trips, and old messages can still be tapped. Of a trip that is known only its end is news. */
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

/** What the back end knows of the open ones. It may not tell all: only what it states changes anything. */
async function readOpen() {
  // For how long somebody is needed is known when his search has been read.
  const found = matches()
    .filter(isFound)
    .filter((match) => isOpen(match) || (match.state !== 'over' && !match.search));
  const question = { ResourceType: null, pageSize: 10, pageNumber: 1 };
  const { List } = found.length ? await ask(RESOURCE_SEARCH_HISTORY, question) : {};
  for (const match of found) {
    const search = List?.find(({ Id }) => Id === match.about.SearchGroupId);
    const known = latest(match);
    if (!search || known.state === 'over') continue;
    const { state, log = startHeard ? { startedAt: startHeard } : undefined } = known;
    const told = stateIn(search) ?? state;
    await hear(match, told, told === 'started' ? { search, log } : { search });
    if (told === 'started') startHeard = undefined;
    if (isOpen(known) && !isOpen(latest(match))) showToast(textOf(matchIsOver));
  }
  for (const match of matches()) {
    if (match.side !== 'provider' || !match.log?.id || !isOpen(match)) continue;
    const { ResourceSharingLog: log } = await ask(RESOURCE_SHARING_GET_SINGLE_LOG, { LogId: match.log.id });
    if (latest(match).log?.id !== match.log.id) continue;
    if (log?.SharingEndedAt) await hear(match, 'ended', { log: { ...match.log, endedAt: log.SharingEndedAt } });
    const known = latest(match);
    const state = log?.Paid && afterDeed(known.state, 'provider', 'pay', isWeekly(known));
    if (state) await keepMatch({ ...known, state, log: undefined });
  }
  return null;
}

const READING = 'matches';
const readMatches = () => queries.invalidateQueries({ queryKey: [READING] });

/** Reads them at the start, and whenever the app comes back to the front or the network is back. */
export function useMatchReading() {
  const phone = useAuth(({ userInfo, ended }) => (ended ? undefined : userInfo?.Phone));
  const hasOpen = useMatches().some(({ state }) => state !== 'over');
  useQuery({ queryKey: [READING, phone], queryFn: readOpen, enabled: !!phone && hasOpen });
}
