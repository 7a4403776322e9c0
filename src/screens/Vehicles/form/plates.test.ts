/*
 * Checks that plateText prefers the Latin half of a bilingual part and otherwise keeps the
 * Bengali, and that recognisedPlate copes with incomplete readings.
 */
import { expect, test } from 'vitest';
import { plateText, recognisedPlate, type RegistrationPlate } from './plates';

const plate = (city: string, category: string, number: string, serial: string): RegistrationPlate => ({
  RegistrationPlateCityName: city,
  RegistrationPlateCategory: category,
  RegistrationPlateRegistrationNumber: number,
  RegistrationPlateSerialNumber: serial,
});

test.each([
  [plate('ঢাকা মেট্রো - Dhaka Metro', 'গ - GA', '12', '3456'), 'Dhaka Metro GA-12-3456'],
  [plate('Bogura', 'LA', '12', '3456'), 'Bogura LA-12-3456'],
  [plate('বগুড়া', 'ল - LA', '12', '3456'), 'বগুড়া LA-12-3456'],
])('%j is written as %s', (parts, text) => expect(plateText(parts)).toBe(text));

// Two tokens hold no category and no digits, and undefined is read as an empty text, so the parts
// not read are '' rather than undefined.
test.each([
  ["['dhaka', 'metro', 'ga', '1', '2', '3', '4', '5', '6']", plate('Dhaka Metro', 'GA', '12', '3456')],
  ['[dhaka, metro]', plate('Dhaka Metro', '', '', '')],
  [undefined, plate('', '', '', '')],
])('the gate read %s', (tokens, parts) => expect(recognisedPlate(tokens)).toEqual(parts));
