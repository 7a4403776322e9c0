import { expect, test } from 'vitest';
import { deliveryTimeSlotText } from './timeSlots';

const text = { en: '08AM-12PM', bn: 'সকাল ৮টা' };

test.each([
  ['JSON', JSON.stringify({ id: 1, text }), text],
  ['JSON that speaks of a time', JSON.stringify({ time: 1, text }), text],
  ['the text of a program', "{time: 1, 'text': {'en': '08AM-12PM', 'bn': 'সকাল ৮টা'}}", text],
  ['what can not be read', 'morning', null],
  ['nothing', null, null],
])('a slot is read from %s', (_what, slot, expected) => expect(deliveryTimeSlotText(slot)).toEqual(expected));
