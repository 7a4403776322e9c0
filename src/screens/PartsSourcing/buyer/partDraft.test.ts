/*
 * Pins down the rules for drafts of parts: which notes hold a phone number, which makers are
 * suggested, how a draft is completed, how a list takes in a part, and what is sent. All cases are
 * built from the three makers and the part helper below.
 */
import { expect, test } from 'vitest';
import {
  hasNumbers,
  hasPhoneNumber,
  newPart,
  requisitionOf,
  settled,
  suggestedMakers,
  withPart,
  type PartDraft,
} from './partDraft';

/**
 * The Ids follow the order, so Toyota is 1, Toyo (Japan) 2 and Denso 3.
 */
const makers = ['Toyota', 'Toyo (Japan)', 'Denso'].map((Name, index) => ({ Id: index + 1, Name }));
/**
 * Starts from newPart, so a case states just what matters to it. What is in more comes last and
 * wins.
 */
const part = (category: number, name: string, more?: Partial<PartDraft>): PartDraft => ({
  ...newPart,
  category: { Id: category, TypeCategoryName: 'Brake' },
  name,
  ...more,
});

// One blank or a bracketed area code doesn't hide a number, but two blanks do, and Bengali digits
// aren't counted.
test.each([
  ['a number among words', 'Call 01711000001 now', true],
  ['one with a blank in it', '01711 000001', true],
  ['two blanks', '017 110 00001', false],
  ['an area code', 'Office (017) -110000', true],
  ['Bengali digits', '০১৭১১০০০০০১', false],
  ['nothing', '', false],
])('a phone number is found in %s: %s %s', (_what, note, isFound) => expect(hasPhoneNumber(note)).toBe(isFound));

// A match may lie within the name and ignores case. A bracket is taken literally, and blanks
// around the text aren't cut off, so " DENSO " finds nothing.
test.each([
  ['oyo', [1, 2]],
  ['', [1, 2, 3]],
  ['(JAP', [2]],
  [' DENSO ', []],
])('makers are suggested for "%s"', (typed, found) =>
  expect(suggestedMakers(typed, makers).map(({ Id }) => Id)).toEqual(found),
);

test('a maker whose whole name was typed is picked; what was emptied is usual again', () => {
  const typed = (Name: string) => settled(part(1, 'Pad', { maker: { Id: null, Name }, count: '' }), makers);
  // The whole name is needed, whatever its case; "toy" in the next line is just the beginning of
  // two names and stays without an Id.
  expect(typed('toyota')).toMatchObject({ count: 1, maker: { Id: 1 } });
  expect(typed('toy')).toMatchObject({ maker: { Id: null, Name: 'toy' } });
});

test('a part replaces the one that it was made from, and another by its name', () => {
  const [pad, disc, otherPad] = [part(1, 'Pad'), part(1, 'Disc'), part(2, 'Pad')];
  const all = [pad, disc, otherPad];
  // Same category and name as pad, so it takes that one's place and goes to the end. otherPad
  // shares the name but not the category, and stays.
  const again = part(1, 'Pad', { note: 'Front' });
  expect(withPart(all, again)).toEqual([disc, otherPad, again]);
  const renamed = part(1, 'Pedal');
  expect(withPart(all, renamed, disc)).toEqual([pad, otherPad, renamed]);
});

test('all parts are sent for the vehicle chosen last; without a day there is none', () => {
  const maker = { Id: null, Name: 'Nisshinbo ' };
  const parts = [
    part(1, 'Pad', { date: '2099-02-28T06:00:00.000Z', country: 0, maker, note: 'Front' }),
    part(1, 'Disc', { maker: makers[0]! }),
  ];
  // The model loses its outer blanks, a country of 0 is sent as 0 and not as null, and the day
  // goes out without its time.
  expect(requisitionOf({ type: 3, model: ' X1 ', parts })).toMatchObject({
    VehicleType: 3,
    BatchName: 'Motor Cycle-X1-Parts',
    Requisitions: [
      { VehicleType: 3, CarModel: 'X1', ExpectedDateToBeDelivered: '2099-02-28', Country: 0, PartsModel: ' ' },
      { VehicleType: 3, ExpectedDateToBeDelivered: null, NumberOfParts: 1, Warranty: 6, EstimatedPrice: null },
    ],
  });
  // A maker that the catalogue doesn't know is named in the note.
  expect(requisitionOf({ type: 3, model: '', parts }).Requisitions).toMatchObject([
    { ManufacturerId: null, Note: 'Manufacturer: Nisshinbo\nFront' },
    { ManufacturerId: 1, Note: null },
  ]);
});

// An empty count is accepted because settled makes it 1. Zero is refused in either script, and so
// is a fraction.
test.each([
  ['', true],
  ['4', true],
  ['0', false],
  ['০', false],
  ['2.5', false],
])('a part can be wanted "%s" times: %s', (count, isPossible) =>
  expect(hasNumbers(part(1, 'Pad', { count }))).toBe(isPossible),
);
