import type { ShareDay, ShareSlot } from './sharing';

/** The times that the provider, or the customer, chooses himself. */
export const OWN_TIMES = 0;

const slot = (id: number, en: string, bn: string, hours?: [from: number, to: number, en: string, bn: string]) => ({
  id,
  label: { en, bn },
  ...(hours && { hint: { en: hours[2], bn: hours[3] }, duration: hours[1] - hours[0] }),
  fromTime: hours ? clockTime(hours[0]) : null,
  toTime: hours ? clockTime(hours[1]) : null,
});
const clockTime = (hour: number) => `${String(hour).padStart(2, '0')}:00:00`;

/** The parts of a day in which something can be shared; the number of each is its place. */
export const daySlots: Omit<ShareSlot, 'isActive'>[] = [
  slot(OWN_TIMES, 'When possible', 'আমার যখন সুবিধা'),
  slot(1, 'Full time', 'ফুল টাইম', [8, 18, '8 AM - 6 PM', '৮টা - ৬টা']),
  slot(2, 'Morning to afternoon', 'সকাল থেকে দুপুর', [8, 12, '8 AM - 12 PM', '৮টা - ১২টা']),
  slot(3, 'Afternoon to evening', 'দুপুর থেকে সন্ধ্যা', [14, 18, '2 PM - 6 PM', '২টা - ৬টা']),
  slot(4, 'After evening', 'সন্ধ্যার পর', [18, 22, '6 PM - 10 PM', '৬টা - ১০টা']),
];

/** Which others end when a slot is chosen. */
const ends = [[1, 2, 3, 4], [OWN_TIMES, 2, 3], [OWN_TIMES, 1], [OWN_TIMES, 1], [OWN_TIMES]];

/** By their numbers. */
export const days = [
  { id: 0, en: 'Sunday', bn: 'রবি' },
  { id: 1, en: 'Monday', bn: 'সোম' },
  { id: 2, en: 'Tuesday', bn: 'মঙ্গল' },
  { id: 3, en: 'Wednesday', bn: 'বুধ' },
  { id: 4, en: 'Thursday', bn: 'বৃহস্পতি' },
  { id: 5, en: 'Friday', bn: 'শুক্র' },
  { id: 6, en: 'Saturday', bn: 'শনি' },
];

/** As garages name their days off. */
export const daysOfTheWeek = days.map(({ en }) => en);

type Week = ShareDay[];
type Times = Partial<Pick<ShareSlot, 'fromTime' | 'toTime'>>;

const off = <Part extends { isActive: boolean }>(part: Part): Part => ({ ...part, isActive: false });
const isOn = ({ isActive }: { isActive: boolean }) => isActive;

/** A slot of one day as another begins with it: what the back end keeps with it belongs to that day alone. */
const copied = ({ id, fromTime, toTime, isActive }: ShareSlot): ShareSlot => ({
  ...daySlots[id]!,
  fromTime,
  toTime,
  isActive,
});

/**
 * A weekly schedule holds the days that were touched, the latest at its end: the next day begins with the same hours. An
 * offer keeps what is dropped, switched off, for the back end knows it; a search forgets it.
 */
const weekRules = (keepsDropped: boolean) => {
  const find = (week: Week, day: number): ShareDay =>
    week.find(({ id }) => id === day) ?? { ...days[day]!, slots: [], isActive: false };
  const put = (week: Week, day: ShareDay) => {
    const changed = [...week.filter(({ id }) => id !== day.id), day];
    return keepsDropped ? changed : changed.filter(isOn).map((one) => ({ ...one, slots: one.slots.filter(isOn) }));
  };
  return {
    /** In the order in which they are shown. */
    days: keepsDropped ? [days[6]!, ...days.slice(0, 6)] : days,

    pressDay(week: Week, id: number) {
      const day = find(week, id);
      if (day.isActive) return put(week, { ...off(day), slots: day.slots.map(off) });
      const slots = day.slots.length ? day.slots : (week.at(-1)?.slots ?? []).map(copied);
      return put(week, { ...day, slots, isActive: true });
    },

    pressSlot(week: Week, id: number, slot: number) {
      const day = find(week, id);
      const known = day.slots.find((one) => one.id === slot);
      const row = daySlots[slot]!;
      // In a search, pressing one's own times again starts them over.
      const isActive = !known?.isActive || (slot === OWN_TIMES && !keepsDropped);
      const times = keepsDropped && { fromTime: known?.fromTime ?? row.fromTime, toTime: known?.toTime ?? row.toTime };
      const others = day.slots
        .filter((one) => one !== known)
        .map((one) => (isActive && ends[slot]!.includes(one.id) ? off(one) : one));
      return put(week, { ...day, slots: [...others, { ...known, ...row, ...times, isActive }], isActive: true });
    },

    /** Of a day's own times, those that are given. */
    setTimes(week: Week, id: number, { fromTime, toTime }: Times) {
      const day = find(week, id);
      const known = day.slots.find((one) => one.id === OWN_TIMES);
      if (!known) return week;
      const changed = { ...known, fromTime: fromTime || known.fromTime, toTime: toTime || known.toTime };
      return put(week, { ...day, slots: [...day.slots.filter((one) => one !== known), changed] });
    },
  };
};

/** What a provider offers. */
export const offeredWeek = weekRules(true);
/** What a customer looks for. */
export const wantedWeek = weekRules(false);
export type WeekRules = typeof offeredWeek;

/** Each chosen day needs whole hours: without them it would be one around the clock. */
export function hasHours(week: Week) {
  const chosen = week.filter(isOn).map(({ slots }) => slots.filter(isOn));
  return (
    chosen.length > 0 && chosen.every((slots) => slots.length > 0 && slots.every((one) => one.fromTime && one.toTime))
  );
}
