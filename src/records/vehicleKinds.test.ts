/*
 * Holds the hand-kept group lists of `kindsWithout` against the sample catalogue's tree, so that a
 * group missing from them shows up.
 */
import { expect, test } from 'vitest';
import { catalogue, findService } from '../../backend/sample/catalogue';
import { serviceIds } from './services';
import { kindsWithout } from './vehicleKinds';
import { vehicleTypes } from './vehicles';

const { bike, ...others } = vehicleTypes;

test('everything below the group for cars is for no bike, and everything below the one for bikes for nothing else', () => {
  // Climbs until a service has no parent; that one's id is the group.
  const groupOf = (id: number): number => {
    const parent = findService(id)?.ParentLevel;
    return parent ? groupOf(parent) : id;
  };
  const hidden: Record<number, number[]> = {
    [serviceIds.allForCars]: [bike],
    [serviceIds.allForBikes]: Object.values(others),
  };
  // Top-level services are skipped. Lists are compared as text, so their order counts too.
  const wrong = catalogue.filter(
    (service) => service.ParentLevel && String(kindsWithout(service)) !== String(hidden[groupOf(service.Id)] ?? []),
  );
  // Comparing names makes a failure list the services concerned.
  expect(wrong.map(({ EnglishName }) => EnglishName)).toEqual([]);
});
