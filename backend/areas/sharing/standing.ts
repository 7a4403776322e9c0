import type { TextPair } from '#/i18n/texts';
import {
  afterDeed,
  isForDays,
  matchIsOver,
  stateNow,
  type MatchDeed,
  type MatchName,
  type MatchSide,
  type MatchState,
} from '#/records/matches';
import { Refusal } from '../../answers';
import type { World } from '../../world';
import type { Match, Share, Trip } from '../../worlds/sharing';

/** What was offered by whoever was asked last. */
export const shareOf = ({ asked }: Match, { shares }: World) =>
  shares.find(({ ResourceProfileId }) => ResourceProfileId === asked.at(-1));

/** Who answers for it, and starts and ends its trips. */
export const providerOf = (match: Match, world: World) => match.provider ?? shareOf(match, world)?.provider;

/** All news of a match names it. */
export const nameOf = ({ SearchGroupId }: Match, { ResourceProfileId }: Share): MatchName => ({
  SearchGroupId,
  ProfileId: ResourceProfileId,
});

/** The latest trip of a match. */
export const tripOf = ({ SearchGroupId }: Match, { trips }: World) =>
  trips.findLast(({ match }) => match === SearchGroupId);

/** How far a match is by now, as both of its sides may know it. */
export function stateOf(match: Match, world: World): MatchState {
  const { search, searchedAt, acceptedAt = searchedAt, state } = match;
  const trip = tripOf(match, world);
  if (trip && !trip.isPaid) return trip.endedAt ? 'ended' : 'started';
  return trip && !isForDays(search) ? 'over' : stateNow(state, Date.parse(acceptedAt), search);
}

/** Why something can't be done with a match any more, or not yet. */
const reasons: Record<MatchState, TextPair> = {
  asked: { en: 'Nobody has accepted this request yet', bn: 'এই রিকোয়েস্টটি এখনও কেউ কনফার্ম করেননি' },
  accepted: { en: 'This trip has not started yet', bn: 'এই ট্রিপটি এখনও শুরু হয়নি' },
  started: { en: 'This trip has started already', bn: 'এই ট্রিপটি আগেই শুরু হয়েছে' },
  ended: { en: 'This trip has ended already', bn: 'এই ট্রিপটি আগেই শেষ হয়েছে' },
  over: matchIsOver,
};
const paid = { en: 'This trip is paid already', bn: 'এই ট্রিপের পেমেন্ট আগেই হয়েছে' };

export const replyOf = ({ Id, startedAt }: Trip) => ({ LogId: Id, SharingStartDateTime: startedAt });

/** Says how the match stands, to the user and to his phone, which may not know the trip that is open. */
export function refuse(match: Match | undefined, world: World, about?: Trip | null): never {
  const Status = match ? stateOf(match, world) : 'over';
  const latest = match && tripOf(match, world);
  const { isPaid } = (about === undefined ? latest : about) ?? {};
  throw new Refusal(isPaid ? paid : reasons[Status], { Status, ...(latest && !latest.isPaid && replyOf(latest)) });
}

/** Refuses what the side can't do as the match stands. */
export function may(match: Match, side: MatchSide, deed: MatchDeed, world: World) {
  const goesOn = isForDays(match.search);
  if (afterDeed(stateOf(match, world), side, deed, goesOn)) return;
  // Of a hire for days the last one may be paid long ago.
  refuse(match, world, goesOn ? null : undefined);
}
