/*
 * Checks which times of a wash plant count as gone for one customer with one car, and with which
 * time the shown list begins. The single plant holds a slot for each case, stored as JSON text
 * just as the records carry it, so the parsing in `slotsOf` runs too.
 */
import { expect, test } from 'vitest';
import { isGone, timesAhead, type WashSlot } from './washes';

const me = '+8801711000001';
const slot = (Id: number, change: Partial<WashSlot>) => ({ Id, IsBooked: false, IsDisabled: false, ...change });
const plant = {
  PlantId: 1,
  BookingDate: '2027-03-05',
  BookingInfoJson: JSON.stringify([
    slot(9, {}),
    slot(10, { IsBooked: true }),
    slot(11, { IsBooked: true, BookedBy: { Phone: me, Name: null, BookedForVehicleId: 101 } }),
    slot(12, { IsDisabled: true }),
    slot(13, { IsBooked: true, BookedBy: { Phone: me, Name: null, BookedForVehicleId: 102 } }),
  ]),
};

// Only a taken or disabled slot can be gone. Slots 11 and 13 have the same phone, but 13 is booked
// for vehicle 102, not 101. Plant 2 and the null choice match no slot, so nothing is gone.
test.each([
  ['free', 1, 9, false],
  ["somebody else's", 1, 10, true],
  ['his own', 1, 11, false],
  ['his own for another car', 1, 13, true],
  ['over', 1, 12, true],
  ['of another plant', 2, 10, false],
  ['not chosen yet', 1, null, false],
])('a time that is %s', (_what, id, chosen, gone) =>
  expect(isGone([plant], id, chosen, { phone: me, vehicle: 101 })).toBe(gone),
);

test('the times begin with the first free one, if there is any', () => {
  const first = (slots: WashSlot[]) => timesAhead({ ...plant, BookingInfoJson: JSON.stringify(slots) })[0]?.Id;
  const taken = [slot(9, { IsDisabled: true }), slot(10, { IsBooked: true })] as WashSlot[];
  // With no free slot `findIndex` gives -1, which is raised to 0, so the whole list stays and 9
  // comes first.
  expect([first([...taken, slot(11, {}) as WashSlot]), first(taken), first([])]).toEqual([11, 9, undefined]);
});
