import { daysFrom, momentAt, now, parseDate } from '#/i18n/dates';
import type { DurationUnit, ResourceRequestPayload, SearchHistoryEntry } from './sharing';
import { days } from './week';

/** Somebody has looked for something that others share, and somebody is asked for it, or has said yes. */
export interface MatchName {
  SearchGroupId: number;
  ProfileId: number;
}

/** Of a hire for days, how far its latest trip is: between them it is accepted. Ended, a trip is still to be paid. */
export const matchStates = ['asked', 'accepted', 'started', 'ended', 'over'] as const;
export type MatchState = (typeof matchStates)[number];
export type MatchSide = 'provider' | 'customer';
export type MatchDeed = 'accept' | 'reject' | 'cancel' | 'start' | 'end' | 'pay';

/** How a match stands by the back end's word, and its latest trip. Of a trip that is asked for by its number, that alone. */
export interface MatchStanding {
  Status?: MatchState;
  LogId?: number;
  ResourceSharingLog?: { SharingStartedAt?: string | null; SharingEndedAt?: string | null; Paid?: boolean } | null;
}

/** Whether news is about the search that somebody waits for, and about whom he expects. What isn't named may be. */
export const mayBeAbout = (search: Partial<MatchName> = {}, news: Partial<MatchName> = {}) =>
  (['SearchGroupId', 'ProfileId'] as const).every((id) => (search[id] ?? news[id]) === (news[id] ?? search[id]));

/** What each side may do, and how far the match is then. Whoever has accepted starts and ends the trip. */
const deeds: Record<MatchSide, Partial<Record<MatchState, Partial<Record<MatchDeed, MatchState>>>>> = {
  provider: {
    asked: { accept: 'accepted', reject: 'over' },
    accepted: { accept: 'accepted', reject: 'over', start: 'started' },
    // Started once more, maybe on another phone, it is the same trip.
    started: { start: 'started', end: 'ended' },
    ended: { pay: 'over' },
  },
  customer: {
    asked: { cancel: 'over' },
    accepted: { cancel: 'over' },
  },
};

/** A hire for days goes on after each trip, and either side can end it in between. */
const deedsBetween: typeof deeds = {
  provider: { ended: { pay: 'accepted' } },
  customer: { ended: { cancel: 'over' } },
};

/** How far a match is after a deed; nothing if that can't be done. */
export const afterDeed = (state: MatchState, side: MatchSide, deed: MatchDeed, goesOn = false) =>
  (goesOn ? deedsBetween[side][state]?.[deed] : undefined) ?? deeds[side][state]?.[deed];

const later: Record<MatchState, MatchState[]> = {
  asked: ['accepted', 'started', 'ended', 'over'],
  accepted: ['started', 'ended', 'over'],
  started: ['ended'],
  ended: [],
  over: [],
};

/** How far a match is after a message about it: what is older than what is known changes nothing. */
export const afterNews = (known: MatchState, told: MatchState, goesOn = false) =>
  later[known].includes(told) || (goesOn && known === 'ended' && told !== 'asked') ? told : known;

/**
 * How far a match is for its customer by the back end's word, and what that says of the latest trip. What a trip has cost
 * he reads once, also if it is paid by then.
 */
export function forCustomer(known: MatchState, told: MatchState, trip: { isKnown?: boolean; isPaid?: boolean } = {}) {
  if (trip.isPaid && (known === 'started' || known === 'ended')) return 'ended';
  return told === 'ended' && known === 'accepted' && trip.isKnown ? known : told;
}

/** When something is needed. */
export type Wanted = Pick<ResourceRequestPayload, 'IsRecurring' | 'dayTime' | 'Duration' | 'DurationIn'>;

/** In milliseconds. */
const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const lengths: Record<DurationUnit, number> = { hour: HOUR, day: DAY, week: 7 * DAY, month: 30 * DAY };
/** A match holds that long, however short its time is, or if none is known. */
const LEAST = 3 * HOUR;

/** From one moment to another, in milliseconds. */
type Hours = [from: number, to: number];

/** The hours that something is needed for; of every week, those around a moment. */
export function hoursOf({ IsRecurring, dayTime, Duration, DurationIn }: Wanted, around = now()): Hours[] {
  const middle = parseDate(new Date(around).toISOString())!;
  const week = Array.from({ length: 9 }, (_, index) => daysFrom(middle, index - 1));
  return (dayTime ?? []).flatMap(({ en, slots }) =>
    (slots ?? []).flatMap(({ fromTime, toTime, fromDate, toDate }) => {
      const once = [parseDate(fromDate)].filter((day) => !!day);
      const dates = IsRecurring ? week.filter((day) => days[day.getDay()]!.en === en) : once;
      return dates.map((date): Hours => {
        const start = momentAt(date, fromTime || '00:00:00');
        if (!IsRecurring && !toTime)
          return [start, start + (Duration && DurationIn ? Duration * lengths[DurationIn] : LEAST)];
        const end = momentAt(parseDate(toDate) ?? date, toTime || '23:59:59');
        return [start, end > start ? end : end + DAY];
      });
    }),
  );
}

/** Every week, or for a day at least: each day can have a trip of its own. */
export const isForDays = (wanted: Wanted) =>
  !!wanted.IsRecurring || hoursOf(wanted).some(([from, to]) => to - from >= DAY);

/** When something is needed next; never, if that is over or not known. */
export const dueAt = (wanted: Wanted) =>
  Math.min(...hoursOf(wanted).flatMap(([from, to]) => (to > now() ? from : Infinity)));

/** On an earlier day than it is for, a trip isn't meant to start. */
export const isForLater = (wanted: Wanted) => {
  const tomorrow = momentAt(daysFrom(parseDate(new Date(now()).toISOString())!, 1), '00:00:00');
  const start = dueAt(wanted);
  return !wanted.IsRecurring && Number.isFinite(start) && start >= tomorrow;
};

/** Whether two need the same hours. */
export function overlap(one: Wanted, other: Wanted) {
  const once = [one, other].find(({ IsRecurring }) => !IsRecurring);
  const around = once && hoursOf(once)[0]?.[0];
  return hoursOf(one, around).some(([from, to]) =>
    hoursOf(other, around).some(([start, end]) => from < end && start < to),
  );
}

/** How far a match is by now, which was asked for or accepted at a moment: one that nobody starts ends with its time. */
export function stateNow(state: MatchState, since: number, wanted: Wanted = {}): MatchState {
  const isWaiting = state === 'asked' || state === 'accepted';
  const end = Math.max(since + LEAST, ...hoursOf(wanted).map(([, to]) => to));
  return isWaiting && !wanted.IsRecurring && now() > end ? 'over' : state;
}

/** Whether one match keeps what is shared from another that is asked for. An ended trip is no obstacle, but its hire. */
export function isInWay(state: MatchState, wanted: Wanted, asked: Wanted) {
  const isNow = () => hoursOf(asked).some(([from, to]) => from <= now() && now() < to);
  const isHired = state === 'accepted' || state === 'started' || (state === 'ended' && isForDays(wanted));
  return (isHired && overlap(wanted, asked)) || (state === 'started' && isNow());
}

/** When a search was for, as the search history tells it. A weekly one without its days may be for any. */
export function searchedFor({ IsRecurring, dayTime, ...search }: SearchHistoryEntry): Wanted {
  const { FromDate: fromDate, ToDate: toDate, FromTime: fromTime, ToTime: toTime } = search;
  const slots = [{ fromDate, toDate, fromTime, toTime }];
  const known = IsRecurring ? (dayTime ?? days.map(({ en }) => ({ en, slots }))) : [{ slots }];
  return { IsRecurring, dayTime: known };
}

/** What the search history states of a match. A length is known when the trip has ended; a hire for days goes on. */
export function stateIn(search: SearchHistoryEntry): MatchState | undefined {
  const { Accepted, Hired, Duration } = search;
  if (Hired && !isForDays(searchedFor(search))) return Duration ? 'ended' : 'started';
  return Accepted === false ? 'over' : undefined;
}

export const matchIsOver = { en: 'This request is over', bn: 'এই রিকোয়েস্টটি শেষ হয়ে গেছে' };

/** In taka; the same for every trip. */
export const tripPrice = { fare: 500, fee: 50 };
