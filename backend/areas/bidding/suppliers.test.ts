/*
 * Checks in a table how a supplier's named vehicle and parts types decide whether he hears of a
 * wanted part. Each row builds a small world for one supplier, and the answers of isOpenToAll and
 * dealsIn are folded into one outcome.
 */
import { expect, test } from 'vitest';
import type { World } from '../../world';
import { dealsIn, isOpenToAll } from './suppliers';

const [car, bike] = [1, 3];
const [brakes, tyres] = [10, 70];
/**
 * Each row carries its id under both names, so one helper fills both tables; an unticked row stays
 * in the list as deleted.
 */
const kept = (ticked: number[], unticked: number[]) => [
  ...ticked.map((id) => ({ VehicleTypeId: id, PartsTypeId: id, IsDeleted: false })),
  ...unticked.map((id) => ({ VehicleTypeId: id, PartsTypeId: id, IsDeleted: true })),
];

test.each([
  ['has never named anything', [], [], [], 'hears of everything'],
  ['has unticked all that he had named', [], [], [car, brakes], 'hears of everything'],
  ['names only cars', [car], [], [], 'deals in it'],
  ['names only bikes', [bike], [], [], 'is left alone'],
  ['names only brakes', [], [brakes], [], 'deals in it'],
  ['names only tyres', [], [tyres], [], 'is left alone'],
  ['names cars and tyres', [car], [tyres], [], 'is left alone'],
  ['names cars and brakes', [car], [brakes], [], 'deals in it'],
])('of a car’s brakes that are wanted, a supplier who %s', (_who, vehicles, kinds, before, outcome) => {
  // The key is 9 because the code S-9 is looked up without its prefix.
  const world = { supplierVehicles: { 9: kept(vehicles, before) }, supplierParts: { 9: kept(kinds, before) } };
  const asked = { part: { VehicleType: car }, category: 1, type: brakes } as Parameters<typeof dealsIn>[0];
  const hears = isOpenToAll('S-9', world as unknown as World);
  const deals = dealsIn(asked, 'S-9', world as unknown as World);
  expect(hears ? 'hears of everything' : deals ? 'deals in it' : 'is left alone').toBe(outcome);
});
