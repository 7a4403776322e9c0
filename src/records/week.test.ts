/*
 * Runs the rules of a weekly schedule for an offer and for a search. The first block holds what
 * both share: which slots end others, how a new day gets its hours, and when a week has whole
 * hours. The last test shows where they part, in what becomes of days and slots that are switched
 * off. Each rule returns a new week, which the tests feed into the next call.
 */
import { describe, expect, test } from 'vitest';
import type { ShareDay } from './sharing';
import { hasHours, offeredWeek, wantedWeek, type WeekRules } from './week';

const [monday, tuesday] = [1, 2];
const chosen = ({ slots }: ShareDay) => slots.filter(({ isActive }) => isActive).map(({ id }) => id);
/**
 * Presses the slots one after another on Monday, beginning with an empty week.
 */
const press = ({ pressSlot }: WeekRules, slots: number[]) =>
  slots.reduce((week, slot) => pressSlot(week, monday, slot), [] as ShareDay[]);

describe.each([
  ['an offer', offeredWeek],
  ['a search', wantedWeek],
])('in %s', (_name, rules) => {
  // A pressed slot moves to the end, hence 4 before 1. In the first row 3 leaves 2 on, 4 leaves
  // both on, and 1 then ends 2 and 3 but not 4.
  test.each([
    { pressed: [2, 3, 4, 1], left: [4, 1] },
    { pressed: [2, 3, 4, 1, 2], left: [4, 2] },
    { pressed: [1, 4, 0], left: [0] },
    { pressed: [0, 4], left: [4] },
    { pressed: [2, 3, 3], left: [2] },
  ])('pressing $pressed leaves $left', ({ pressed, left }) => {
    expect(chosen(press(rules, pressed)[0]!)).toEqual(left);
  });

  test('another day begins with the hours of the latest, and goes behind it', () => {
    const week = rules.pressDay(press(rules, [1, 4]), tuesday);
    expect(week.map(({ id }) => id)).toEqual([monday, tuesday]);
    expect(chosen(week[1]!)).toEqual([1, 4]);
    // A change to Monday puts it last again, so the next new day would copy Monday's hours.
    expect(rules.pressSlot(week, monday, 4).at(-1)!.id).toBe(monday);
  });

  test('only days with whole hours count', () => {
    const own = press(rules, [0]);
    const half = rules.setTimes(own, monday, { fromTime: '07:30:00' });
    // In turn: no day, a day without slots, own times without hours, and own times with only a
    // beginning.
    expect([[], rules.pressDay([], monday), own, half].map(hasHours)).toEqual([false, false, false, false]);
    // An empty text counts as not given, so 07:30 stays.
    const whole = rules.setTimes(half, monday, { fromTime: '', toTime: '06:00:00' });
    expect(whole[0]!.slots).toMatchObject([{ fromTime: '07:30:00', toTime: '06:00:00' }]);
    expect(hasHours(whole)).toBe(true);
    // Tuesday's own times have no hours yet, and one such day fails the whole week.
    expect(hasHours(rules.pressSlot(whole, tuesday, 0))).toBe(false);
  });
});

test('an offer keeps what is dropped, with all that the back end keeps with it; a search forgets it', () => {
  const stored = press(offeredWeek, [1]).map((day) => ({
    ...day,
    slots: day.slots.map((slot) => ({ ...slot, ResourceSharingScheduleId: 7 })),
  }));
  const dropped = offeredWeek.pressDay(stored, monday);
  expect(dropped).toMatchObject([{ isActive: false, slots: [{ isActive: false, ResourceSharingScheduleId: 7 }] }]);
  // The day is on again, but it keeps its own slots as they were left, all off, rather than
  // copying any.
  expect(chosen(offeredWeek.pressDay(dropped, monday)[0]!)).toEqual([]);
  // What belongs to the one day is not the other's.
  expect(offeredWeek.pressDay(stored, tuesday)[1]!.slots[0]).not.toHaveProperty('ResourceSharingScheduleId');

  expect(wantedWeek.pressDay(press(wantedWeek, [1]), monday)).toEqual([]);
  expect(wantedWeek.pressSlot(press(wantedWeek, [2, 3]), monday, 3)[0]!.slots).toHaveLength(1);
});
