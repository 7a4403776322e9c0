/*
 * Checks that restored translates older data: the states cancelled and nobody become over, and an
 * order with answersAs gets isAsked, while the one without it stays as it was.
 */
import { expect, test } from 'vitest';
import { newWorld, restored } from './world';

test('searches and quotations that an earlier version has kept still count as such', () => {
  const { orders } = newWorld();
  const kept = {
    matches: ['asked', 'accepted', 'cancelled', 'nobody'].map((state) => ({ state })),
    orders: [{ ...orders[0], answersAs: 'quotation' }, orders[1]],
  };
  const world = restored(kept as never);
  expect(world.matches.map(({ state }) => state)).toEqual(['asked', 'accepted', 'over', 'over']);
  expect(world.orders.map(({ isAsked }) => !!isAsked)).toEqual([true, false]);
});
