/*
 * Pins the exact wording of the question sent to the assistant, and which tags are cut from its
 * answer.
 */
import { expect, test } from 'vitest';
import type { VehicleRecord } from '#/records/vehicles';
import { questionAbout, withoutTag } from './question';

const premio = { Brand: 'Toyota', Model: 'Premio', ManufactureYear: 2012 } as VehicleRecord;

// A mileage of 0 or null and an empty fuel drop their whole sentence, while a missing year leaves
// only a gap before the full stop.
test.each([
  [{ Milage: '82000', CngLpgType: 'CNG' }, "Toyota Premio 2012. it's milage is 82000 km. it runs on CNG. "],
  [{ Milage: 0, CngLpgType: '' }, 'Toyota Premio 2012. '],
  [{ ManufactureYear: null, Milage: null, CngLpgType: null }, 'Toyota Premio . '],
])('%j', (known, about) =>
  expect(questionAbout({ ...premio, ...known }, 'It gets hot')).toBe(
    `My vehicle is ${about}It gets hot. How to fix this now?`,
  ),
);

// The tag goes only at the very start, in this exact case and with a space after its colon.
test.each([
  ['Repair: Check the belt', 'Check the belt'],
  ['EngineOil: Use 5W-30', 'Use 5W-30'],
  ['Repair:\nCheck the belt', 'Repair:\nCheck the belt'],
  ['repair: Check the belt', 'repair: Check the belt'],
  ['Repair:', 'Repair:'],
  ['First Repair: the belt', 'First Repair: the belt'],
])('%j is read as %j', (answer, shown) => expect(withoutTag(answer)).toBe(shown));
