/*
 * Checks that plates are added only to names that occur more than once.
 */
import { expect, test } from 'vitest';
import { namesAmong, type VehicleRecord } from './vehicles';

const car = (Model: string, Registration: string | null) => ({ Brand: 'Toyota', Model, Registration }) as VehicleRecord;

test('vehicles with one name are told apart by their plates, as far as they have any', () => {
  // The second plate's leading space is trimmed; the third car shares the name but has no plate to
  // add.
  const fleet = [
    car('Hiace', 'GA-11-1001'),
    car('Hiace', ' GA-11-1002'),
    car('Hiace', null),
    car('Noah', 'GA-11-1003'),
  ];
  expect(fleet.map(namesAmong(fleet))).toEqual([
    'Toyota Hiace (GA-11-1001)',
    'Toyota Hiace (GA-11-1002)',
    'Toyota Hiace',
    'Toyota Noah',
  ]);
});
