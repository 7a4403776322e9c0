/*
 * Checks reading a stored slot's text and dropping a slot whose end has passed.
 */
import { expect, test } from 'vitest';
import type { TimeSlot } from './orders';
import { deliveryTimeSlotText, slotAhead } from './timeSlots';

const text = { en: '08AM-12PM', bn: 'সকাল ৮টা' };

// Valid JSON has to be tried before the repair, which would put a second pair of quotes around
// "time".
test.each([
  ['JSON', JSON.stringify({ id: 1, text }), text],
  ['JSON that speaks of a time', JSON.stringify({ time: 1, text }), text],
  ['the text of a program', "{time: 1, 'text': {'en': '08AM-12PM', 'bn': 'সকাল ৮টা'}}", text],
  ['what can not be read', 'morning', null],
  ['nothing', null, null],
])('a slot is read from %s', (_what, slot, expected) => expect(deliveryTimeSlotText(slot)).toEqual(expected));

// An end equal to now is over, so part 1 falls at 12:00; part 3 ends at hour 24, the next
// midnight.
test.each<[TimeSlot, string, string | null, TimeSlot | null]>([
  [1, '11:59', '2026-12-31', 1],
  [1, '12:00', '2026-12-31', null],
  [3, '23:59', '2026-12-31', 3],
  [1, '20:00', '2027-01-01', 1],
  [1, '20:00', null, 1],
])('part %i, wanted at %s for %s, is %s', (slot, time, day, left) =>
  expect(slotAhead(day && `${day}T12:00:00`, slot, new Date(`2026-12-31T${time}`))).toBe(left),
);
