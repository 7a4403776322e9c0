/*
 * Checks which days and hours searchedTimes tells for a single search, a weekly one and a weekly
 * one without days.
 */
import { expect, test } from 'vitest';
import type { SearchHistoryEntry } from '#/records/sharing';
import { searchedTimes } from './searchedTimes';

/**
 * Friday stands before Monday here, while Monday is expected first: the order must come from days,
 * not from the entry.
 */
const weekly = {
  IsRecurring: true,
  dayTime: [
    { en: 'Friday', slots: [{ fromTime: '08:00:00', toTime: '12:00:00' }] },
    { en: 'Monday', slots: [{ fromTime: null, toTime: null }] },
  ],
};

test.each<[Partial<SearchHistoryEntry>, string[][]]>([
  [{ FromDate: '2027-01-04T03:00:00Z', FromTime: '09:00:00' }, [['4 Jan 2027', '09:00 am']]],
  [
    weekly,
    [
      ['Monday', 'Any time'],
      ['Friday', '08:00 am - 12:00 pm'],
    ],
  ],
  [{ IsRecurring: true }, []],
])('a search with %j was for %j', (search, times) =>
  expect(searchedTimes(search as SearchHistoryEntry, (text) => (text as { en: string }).en, false)).toEqual(times),
);
