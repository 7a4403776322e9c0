import { create } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { storage } from '#/device/storage';
import { now } from '#/i18n/dates';
import type { Destination } from '#/navigation';
import { parseStored } from '#/records/json';
import {
  dueAt,
  isForDays,
  searchedFor,
  stateNow,
  type MatchName,
  type MatchSide,
  type MatchState,
} from '#/records/matches';
import { resourceIds } from '#/records/resources';
import type { ResourceFoundPayload, ResourceRequestPayload, SearchHistoryEntry } from '#/records/sharing';
import { getSession, useAuth } from './session';

export interface TripLog {
  /** Only the provider knows it. */
  id?: number;
  startedAt?: string;
  endedAt?: string;
}

interface Known<Side extends MatchSide, About> {
  side: Side;
  /** What the user was told of the other side. */
  about: About;
  /** Whose it is: he finds it again when he signs in, and nobody else sees it. */
  phone: string;
  state: MatchState;
  /** The moment of the yes, in milliseconds. */
  since: number;
  /** Of the trip that runs, or ran last. */
  log?: TripLog;
}
export interface ServedMatch extends Known<'provider', ResourceRequestPayload> {
  /** What he has answered to a request, which is only kept as asked while nobody knows whether that was heard. */
  said?: 'accept' | 'reject';
}
export interface FoundMatch extends Known<'customer', ResourceFoundPayload> {
  /** What he had looked for, as the search history tells it. */
  search?: SearchHistoryEntry;
}
export type KnownMatch = ServedMatch | FoundMatch;
export type MatchOf<Side> = Extract<KnownMatch, { side: Side }>;

export const MATCHES = 'matches';
/** So many are remembered when they are over, for late messages about them. */
const REMEMBERED = 20;

/** All matches that the phone knows of, the latest first. The device keeps them through restarts and sign-outs. */
const useKept = create<{ all: KnownMatch[] }>()(() => ({ all: [] }));

export const restoreMatches = async () =>
  useKept.setState({ all: parseStored<KnownMatch[]>(await storage.get(MATCHES)) ?? [] });

const keep = (all: KnownMatch[]) => {
  useKept.setState({ all });
  return storage.set(MATCHES, JSON.stringify(all));
};

export const isNamed = ({ about }: KnownMatch, { SearchGroupId, ProfileId }: MatchName) =>
  about.SearchGroupId === SearchGroupId && about.ProfileId === ProfileId;

const isSame = (one: KnownMatch, other: KnownMatch) => one.phone === other.phone && isNamed(one, other.about);

export function keepMatch(match: KnownMatch) {
  const { all } = useKept.getState();
  const isNew = !all.some((one) => isSame(one, match));
  const changed = isNew ? [match, ...all] : all.map((one) => (isSame(one, match) ? match : one));
  return keep(changed.filter((one, index) => stateOf(one) !== 'over' || index < REMEMBERED));
}

/** Nothing came of it. */
export const dropMatch = (match: KnownMatch) => keep(useKept.getState().all.filter((one) => !isSame(one, match)));

/** The same match as it is known by now. */
export const latest = <Match extends KnownMatch>(match: Match) =>
  (useKept.getState().all.find((one) => isSame(one, match)) as Match | undefined) ?? match;

/** The user's own. */
export const matches = () => useKept.getState().all.filter(({ phone }) => phone === getSession().userInfo?.Phone);

export function useMatches() {
  const user = useAuth(({ userInfo }) => userInfo?.Phone);
  return useKept(useShallow(({ all }) => all.filter(({ phone }) => phone === user)));
}

/** A match of which the user has just heard. */
export const newMatch = <Side extends MatchSide>(side: Side, about: MatchOf<Side>['about'], state: MatchState) =>
  ({ side, about, state, phone: getSession().userInfo?.Phone ?? '', since: now() }) as unknown as MatchOf<Side>;

/** When it is for, as far as the phone knows. */
const wantedIn = (match: KnownMatch) =>
  match.side === 'provider' ? match.about : match.search && searchedFor(match.search);

/** A hire for days isn't over with its first trip. */
export const goesOn = (match: KnownMatch) => isForDays(wantedIn(match) ?? {});

/** When it begins, or goes on; as long as that isn't known, at once. */
export function startOf(match: KnownMatch) {
  const start = dueAt(wantedIn(match) ?? {});
  return Number.isFinite(start) ? start : match.since;
}

export const stateOf = (match: KnownMatch) => stateNow(match.state, match.since, wantedIn(match));

/** Whoever drives a customer isn't disturbed; whoever only lets him have a car, a parking place or a driver does other things. */
export const isDriving = () =>
  matches().some(
    ({ side, state, about }) =>
      side === 'provider' &&
      state === 'started' &&
      (about.ResourceType ?? resourceIds.DRIVER) === resourceIds.DRIVER &&
      !about.ResourceName,
  );

/** Where it goes on. */
export function matchPage(match: KnownMatch): Destination | undefined {
  const { SearchGroupId, ProfileId } = match.about;
  const params = { SearchGroupId, ProfileId };
  const state = stateOf(match);
  if (state === 'over') return undefined;
  if (match.side === 'customer')
    return state === 'accepted' ? { name: 'DriverFound', params: match.about } : { name: 'ConfirmTrip', params };
  if (state === 'asked') return { name: 'OrderForResource', params: match.about };
  return { name: state === 'ended' ? 'TripSummary' : 'ResourceDirection', params };
}
