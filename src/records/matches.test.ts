/*
 * Checks how a match moves on through deeds and news, and how its hours decide whether it clashes
 * with another, lapses or is due. The first tables need no clock, as they only go from state to
 * state. The later tests build wishes with `once` and `weekly`, and two of them fix the time,
 * because lapsing and being due are measured against now.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  afterDeed,
  afterNews,
  dueAt,
  forCustomer,
  isForDays,
  isForLater,
  matchStates,
  overlap,
  searchedFor,
  stateIn,
  stateNow,
  type MatchDeed,
  type MatchSide,
  type MatchState,
  type Wanted,
} from './matches';
import type { SearchHistoryEntry } from './sharing';

// Two tests below replace the clock; without this the tests after them would run at a frozen time.
afterEach(() => void vi.useRealTimers());

// Expected states stand in the order of `matchStates`, and a row may stop early: the missing ones
// read as undefined, meaning that the deed can't be done. Mapping over `matchStates` fills them up
// to five, as `toEqual` would fail on arrays of different length.
test.each<[MatchSide, MatchDeed, goesOn: boolean, ...(MatchState | undefined)[]]>([
  // [side, deed, for days, when asked, accepted, started, ended, over]
  ['provider', 'accept', false, 'accepted', 'accepted'],
  ['provider', 'reject', false, 'over', 'over'],
  ['provider', 'start', false, undefined, 'started', 'started'],
  ['provider', 'end', false, undefined, undefined, 'ended'],
  ['provider', 'pay', false, undefined, undefined, undefined, 'over'],
  ['provider', 'pay', true, undefined, undefined, undefined, 'accepted'],
  ['customer', 'cancel', false, 'over', 'over'],
  ['customer', 'cancel', true, 'over', 'over', undefined, 'over'],
  ['customer', 'start', false],
  ['customer', 'end', false],
  ['provider', 'cancel', false],
])('what comes of it when the %s wants to %s (for days: %s)', (side, deed, goesOn, ...expected) =>
  expect(matchStates.map((state) => afterDeed(state, side, deed, goesOn))).toEqual(
    matchStates.map((_state, index) => expected[index]),
  ),
);

// News that is further back is ignored, except that a hire for days may go from ended to started,
// which is its next trip.
test.each<[known: MatchState, told: MatchState, goesOn: boolean, then: MatchState]>([
  ['accepted', 'ended', false, 'ended'],
  ['started', 'accepted', false, 'started'],
  ['started', 'over', false, 'started'],
  ['ended', 'started', false, 'ended'],
  ['ended', 'started', true, 'started'],
  ['over', 'accepted', false, 'over'],
])('of a match that is %s news says that it is %s (for days: %s): it is %s', (known, told, goesOn, then) =>
  expect(afterNews(known, told, goesOn)).toBe(then),
);

// A paid trip still shows as ended to a customer who knew it as started, so that he sees its cost.
// An ended trip that he already knows leaves an accepted match accepted.
test.each<[known: MatchState, told: MatchState, trip: Parameters<typeof forCustomer>[2], then: MatchState]>([
  ['accepted', 'started', {}, 'started'],
  ['accepted', 'over', {}, 'over'],
  ['accepted', 'over', { isPaid: true }, 'over'],
  ['started', 'over', { isPaid: true }, 'ended'],
  ['ended', 'accepted', { isPaid: true, isKnown: true }, 'ended'],
  ['accepted', 'ended', { isKnown: true }, 'accepted'],
  ['accepted', 'ended', { isKnown: false }, 'ended'],
])('a customer whose match is %s for him, and %s for the back end with the trip %j, sees it as %s', (...given) => {
  const [known, told, trip, then] = given;
  expect(forCustomer(known, told, trip)).toBe(then);
});

/**
 * Without an end time the length comes from `Duration`, or is three hours if that is missing. The
 * day must have one digit to give a valid date.
 */
const once = (day: number, fromTime: string, Duration?: number): Wanted => ({
  dayTime: [{ slots: [{ fromDate: `2027-01-0${day}T06:00:00Z`, fromTime }] }],
  Duration,
  DurationIn: 'hour',
});
/**
 * Null times stand for the whole day, from 00:00:00 to 23:59:59.
 */
const weekly = (en: string, fromTime: string | null, toTime: string | null): Wanted => ({
  IsRecurring: true,
  dayTime: [{ en, slots: [{ fromTime, toTime }] }],
});
const mondayMorning = weekly('Monday', '08:00:00', '12:00:00');

// 4 January 2027 is a Monday. Hours that only touch don't clash: 09:00 plus 4 hours ends at 13:00,
// just as the other begins. Without a length, 09:00 lasts until 12:00 and so meets 11:00. An end
// that isn't after its start moves to the next day, so Sunday 22:00 to 02:00 reaches Monday at
// 01:00.
test.each<[string, Wanted, Wanted, boolean]>([
  ['on two days', once(4, '09:00:00', 4), once(5, '09:00:00', 4), false],
  ['one after the other', once(4, '09:00:00', 4), once(4, '13:00:00', 4), false],
  ['an hour in common', once(4, '09:00:00', 5), once(4, '13:00:00', 4), true],
  ['past midnight', once(4, '22:00:00', 4), once(5, '01:00:00', 1), true],
  ['without a length', once(4, '09:00:00'), once(4, '11:00:00', 1), true],
  ['on a Monday', mondayMorning, once(4, '11:00:00', 1), true],
  ['on a Monday afternoon', mondayMorning, once(4, '12:00:00', 1), false],
  ['in a night of every week', weekly('Sunday', '22:00:00', '02:00:00'), once(4, '01:00:00', 1), true],
  ['two every week', mondayMorning, weekly('Monday', null, null), true],
  ['two every week, on two days', mondayMorning, weekly('Friday', null, null), false],
  ['at no known time', {}, once(4, '11:00:00', 1), false],
])('what is needed %s', (_what, one, other, isInCommon) => {
  expect(overlap(one, other)).toBe(isInCommon);
  // The weekly hours are laid out around whichever wish has a date, so swapping the two must not
  // change the answer.
  expect(overlap(other, one)).toBe(isInCommon);
});

test('a yes holds for the hours that it is for, and three at least; a trip until it is paid', () => {
  vi.useFakeTimers({ now: new Date('2027-01-02T10:00:00+06:00') });
  const yes = Date.now();
  // Hours count from the yes, not from the previous wait.
  const wait = (hours: number) => vi.setSystemTime(yes + hours * 3_600_000);
  // This runs from 48 to 52 hours after the yes, so it still holds at 3.1 hours and is over at 53.
  const later = once(4, '10:00:00', 4);
  wait(2.9);
  expect(stateNow('accepted', yes)).toBe('accepted');
  wait(3.1);
  expect(stateNow('accepted', yes)).toBe('over');
  expect(stateNow('accepted', yes, later)).toBe('accepted');
  wait(53);
  expect(stateNow('accepted', yes, later)).toBe('over');
  // A weekly wish doesn't lapse with time, and neither does a trip that has started.
  expect(stateNow('accepted', yes, mondayMorning)).toBe('accepted');
  expect(stateNow('started', yes, later)).toBe('started');
});

test('a hire for a day or more has many trips, and what is due first is known', () => {
  vi.useFakeTimers({ now: new Date('2027-01-04T10:00:00+06:00') });
  const days = { ...once(4, '09:00:00', 1), DurationIn: 'day' as const };
  const wanted = [once(4, '09:00:00', 4), once(5, '09:00:00', 10), days, mondayMorning, {}];
  expect(wanted.map(isForDays)).toEqual([false, false, true, true, false]);
  expect(wanted.map(isForLater)).toEqual([false, true, false, false, false]);
  const hour = (wanted: Wanted) => (dueAt(wanted) - Date.now()) / 3_600_000;
  // What is already running counts from its start, hence the negative hours: at 10:00, a start at
  // 09:00 gives -1 and one at 08:00 gives -2. A wish without times gives Infinity.
  expect(wanted.map(hour)).toEqual([-1, 23, -1, -2, Infinity]);
});

test('a search is remembered with its days, as far as they are told', () => {
  const row = { FromTime: '08:00:00', ToTime: '12:00:00', FromDate: null, ToDate: null, IsRecurring: true };
  const onMonday = { ...row, dayTime: mondayMorning.dayTime } as SearchHistoryEntry;
  const friday = weekly('Friday', '09:00:00', '10:00:00');
  // Without its days a weekly search counts for all seven, so 08:00 to 12:00 also meets Friday at
  // 09:00.
  expect([onMonday, row as SearchHistoryEntry].map((search) => overlap(searchedFor(search), friday))).toEqual([
    false,
    true,
  ]);
});

// A row without a state expects undefined: the history alone doesn't settle it. With `Hired`, a
// length means that the trip has ended, but a weekly hire goes on, so nothing is stated.
test.each<[Partial<SearchHistoryEntry>, MatchState?]>([
  [{ Accepted: false }, 'over'],
  [{ Accepted: true }],
  [{}],
  [{ Accepted: true, Hired: true }, 'started'],
  [{ Accepted: true, Hired: true, Duration: '2.0 h' }, 'ended'],
  [{ Accepted: true, Hired: true, Duration: '2.0 h', IsRecurring: true }],
])('the search history states with %j: %s', (row, state) => expect(stateIn(row as SearchHistoryEntry)).toBe(state));
