/*
 * Checks what a filled-in form sends and whether it can be saved. Both tables begin with
 * answersOf, for an empty form or for a known entry, lay a few answers over it and hand the result
 * to partRequest or isComplete. toMatchObject compares just the properties that a row names; the
 * rest of the request is not looked at.
 */
import { expect, test } from 'vitest';
import type { PartsPriceRecord } from '#/records/stock';
import { answersOf, isComplete, partRequest, type PartAnswers } from './partForm';

/**
 * StockCount is the limit for the cases further down: a count of 3 is refused for Id 7, as 3 is
 * less than 5, but allowed for Id 0, which is a copy.
 */
const part = { Id: 7, PartsPriceId: 8, StockCount: 5, SupplierPrice: 900, PartsName: 'Brake Pad', WarrentyInMonth: 24 };
const known = (more: object = {}) => ({ ...part, ...more }) as PartsPriceRecord;
/**
 * The usual warranty of 6 months shows up as '6' only if the form was begun without a part; one
 * begun from the part above sends its own '24'.
 */
const send = (given: Partial<PartAnswers>, from: PartsPriceRecord | null = null) =>
  partRequest({ ...answersOf(from), ...given }, { part: from, garage: 2087, pictures: [], warranty: 6 });

test.each<[string, Partial<PartAnswers>, PartsPriceRecord | null, object]>([
  ['a new part', { name: 'Horn' }, null, { Id: null, WarrentyInMonth: '6', IsReConditioned: true }],
  ['a part that is new', { condition: 1 }, null, { IsReConditioned: false }],
  ['a copy', {}, known({ Id: 0 }), { Id: 0, PartsPriceId: 8, WarrentyInMonth: '24' }],
  [
    'a keyword that was typed, but not added',
    { keywords: ['horn'], keyword: ' loud ' },
    null,
    { Tags: ['horn', 'loud'] },
  ],
  ['a change', { count: '7' }, known(), { Id: 7, StockCount: '7' }],
  ['delivery', { delivers: true, isInDhaka: true, chargeInDhaka: '' }, null, { DeliveryChargeInDhaka: '100' }],
  [
    'no delivery',
    { delivers: false, isInDhaka: true },
    null,
    { IsDeliveredInDhaka: false, DeliveryChargeInDhaka: null },
  ],
])('%s is sent', (_what, given, from, sent) => expect(send(given, from)).toMatchObject(sent));

test.each([
  [{ name: 'Horn', price: '300' }, null, true],
  [{ name: ' ', price: '300' }, null, false],
  [{ name: 'Horn', price: '0' }, null, false],
  [{ name: 'Horn', price: '300', count: '0' }, null, false],
  [{ count: '3' }, known(), false],
  [{ count: '5' }, known(), true],
  [{ count: '3' }, known({ Id: 0 }), true],
  [{ count: '5.5' }, known(), false],
  [{ price: '250' }, known({ StockCount: 0 }), true],
  [{}, known({ SupplierPrice: 99.5, WarrentyInMonth: null, PartsUnitTypeId: null }), true],
  [{ warranty: '' }, known(), false],
  [{ delivers: true, isInDhaka: true, chargeInDhaka: 'free' }, known(), false],
])('%j can be saved: %s', (given, from, can) => expect(isComplete({ ...answersOf(from), ...given }, from)).toBe(can));
