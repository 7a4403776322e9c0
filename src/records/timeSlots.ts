import { clock, daysFrom, parseDate, today } from '#/i18n/dates';
import type { TextPair } from '#/i18n/texts';
import { parseStored } from './json';
import type { TimeSlot } from './orders';

/** At which hour each part of a day is over. */
const ends: Record<TimeSlot, number> = { 1: 12, 2: 17, 3: 24 };

/** The part of the day in which something begins that has an hour of its own. */
export const slotOf = (hour: number): TimeSlot => (hour < ends[1] ? 1 : hour < ends[2] ? 2 : 3);

/** A day that was chosen, unless it is over, or sooner than in so many `days`. */
export function dayAhead(chosen: string | null, days = 0) {
  const day = parseDate(chosen);
  return day && day >= daysFrom(today(), days) ? chosen : null;
}

/** The part of a day that was chosen, unless it is over. */
export function slotAhead(day: string | null, slot: TimeSlot | null, now = clock()) {
  const end = parseDate(day);
  if (slot) end?.setHours(ends[slot]);
  return end && end <= now ? null : slot;
}

/** The part of the day that was chosen for a service, in both languages; nothing when there is none. */
export function deliveryTimeSlotText(slot: string | null | undefined): TextPair | null {
  const read = parseStored<{ text?: TextPair }>(slot) ?? parseStored<{ text?: TextPair }>(repaired(slot ?? ''));
  return read?.text ?? null;
}

/** Some orders carry it as the text of a program, such as "{time: 1, 'text': {'en': '08AM-12PM'}}". */
const repaired = (slot: string) =>
  slot
    .replace('time', "'time'")
    .replace(' 1,', "'1',")
    .replace(' 2,', "'2',")
    .replace(' 3,', "'3',")
    .replaceAll("'", '"');
