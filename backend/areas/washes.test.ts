/*
 * Tests how wash times are offered, booked, moved and given back, and which garages offer a wash.
 * One backend serves all tests; some go through its calls, others change its world directly and
 * call moveWash, orderWash or washTime. Before each test only the garage's hours, days off and
 * wash settings and the list of washes are reset. Orders, job cards and notifications carry over,
 * so tests find their own by id or at the end of a list.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { bareOrder } from '#/records/newOrders';
import { orderSteps } from '#/records/orders';
import { deliveryTimeSlotText } from '#/records/timeSlots';
import { slotsOf, slotText, withBooking } from '#/records/washes';
import { startCalled, writeCard } from '../caller';
import { newGarage } from '../sample/garages';
import { addOrder } from './orders/placing';
import { moveWash, orderWash, washTime } from './washes';

const backend = await startCalled();
const { call, world } = backend;
afterAll(() => backend.close());

const [customer, technician] = ['01711000001', '01711000003'] as const;
/**
 * This is the world's own record, so what Object.assign changes on it is what the backend sees in
 * the next call.
 */
const garage = world.garages.find(({ Id }) => Id === 2087)!;
/** A Saturday. */
const day = '2099-05-02';
/**
 * Between 09:30 and 12:00 there are 150 minutes, enough for three washes of 45 on each plant; the
 * last 15 minutes stay unused. Slots are counted in hours, so 10.25 is 10:15. Tests spread this
 * object instead of changing it, because beforeEach hands out the same one again.
 */
const washing = { NoOfWashPlant: 2, AverageWashTime: 45, NextOffDay: null };
beforeEach(() => {
  Object.assign(garage, { OffDaysList: [], OpenHour: '09:30', ClosingHour: '12:00', wash: washing });
  world.washes = [];
});

/**
 * Gives one list of times for each plant, with booked ones in brackets. No bookings at all become
 * an empty list.
 */
async function timesOf(phone: string = customer) {
  const { Bookings } = await call(
    'GET_CAR_WASH_SLOTS',
    { GarageId: 2087, BookingDate: `${day}T12:00:00+06:00` },
    phone,
  );
  return (Bookings ?? []).map((plant) =>
    slotsOf(plant).map((slot) => (slot.IsBooked ? `(${slotText(slot)})` : slotText(slot))),
  );
}

// The second garage is open for 135 minutes across midnight, exactly three washes: 11:00 PM, 11:45
// PM and 12:30 AM. The last of these begins on the next date, so each date starts with the one
// from the previous evening.
test.each([
  ['09:30', '12:00', ['09:30 AM - 10:15 AM', '10:15 AM - 11:00 AM', '11:00 AM - 11:45 AM']],
  // What is left of the night before comes first.
  ['23:00', '01:15', ['12:30 AM - 01:15 AM', '11:00 PM - 11:45 PM', '11:45 PM - 12:30 AM']],
])('from %s until %s one wash follows the other', async (OpenHour, ClosingHour, times) => {
  Object.assign(garage, { OpenHour, ClosingHour });
  expect(await timesOf()).toEqual([times, times]);
});

// The day asked for is a Saturday. With Friday off, its 12:30 AM wash goes, as that belongs to
// Friday's opening; with Saturday off, just that one is left.
test.each([
  ['Friday', ['11:00 PM - 11:45 PM', '11:45 PM - 12:30 AM']],
  ['Saturday', ['12:30 AM - 01:15 AM']],
])('with %s off, the night still belongs to the day on which the garage opened', async (off, times) => {
  Object.assign(garage, { OffDaysList: [off], OpenHour: '23:00', ClosingHour: '01:15' });
  expect(await timesOf()).toEqual([times, times]);
});

// The third column is what the customer gets, the fourth what the technician gets. The booked wash
// is on the second plant, so it must still show when that plant is gone, and keep its 45 minutes
// when new washes take 75.
test.each([
  ['a day off', { OffDaysList: ['Saturday'] }, [], [[], ['(10:15 AM - 11:00 AM)']]],
  [
    'one plant less',
    { wash: { ...washing, NoOfWashPlant: 1, AverageWashTime: 75 } },
    [['09:30 AM - 10:45 AM', '10:45 AM - 12:00 PM']],
    [['09:30 AM - 10:45 AM', '10:45 AM - 12:00 PM'], ['(10:15 AM - 11:00 AM)']],
  ],
])('after %s its people still see who comes', async (_what, change, open, seen) => {
  const booking = { phone: `+88${customer}`, name: 'Rakib', vehicle: 101, bookedAt: '', order: 5001 };
  world.washes.push({ ...booking, plant: 20872, day, slot: 10.25, minutes: 45 });
  Object.assign(garage, change);
  expect(await timesOf()).toEqual(open);
  expect(await timesOf(technician)).toEqual(seen);
});

test('of six washes one is free: that counts from its order on, unless it is cancelled', async () => {
  const washed = world.orders.find(({ ServiceId, customer: owner }) => ServiceId === 2 && owner === customer)!;
  // Four copies beside the wash that was found make five, so the next one, the sixth, costs 0.
  world.orders.unshift(...[1, 2, 3, 4].map((RequestId) => ({ ...washed, RequestId })));
  const question = { GarageId: 2087, vehicleId: 101, vehicleType: 1 } as const;
  const price = async () => (await call('GET_CAR_WASH_GARAGE_PRICE', question, customer)).CarWashPrice;
  expect(await price()).toBe(0);
  const order = { ...bareOrder, apptype: 'android', name: null, latitude: null, longitude: null } as const;
  const free = { ...order, payfromcreditbalance: 0, service: 2, vehicleid: 101, provider: 2087 } as const;
  await call('PLACE_ORDER', { ...free, preSetteledCustomerPrice: 0, isFreeOrder: true }, customer);
  expect(await price()).toBe(600);
  // Cancels the order just placed, which stands at the end of the list, by adding the step
  // directly.
  world.orders.at(-1)!.steps.push({ StatusId: orderSteps.cancelled, When: '', ImageUrl: null });
  expect(await price()).toBe(0);
  // One more that was ordered before takes nothing away.
  world.orders.unshift({ ...washed, RequestId: 5 });
  expect(await price()).toBe(0);
  await call('PLACE_ORDER', { ...free, preSetteledCustomerPrice: 0, isFreeOrder: true }, customer);
  expect(await price()).toBe(600);
});

test.each([
  ['the same time', false, '10:15 AM - 11:00 AM'],
  ['none that somebody else has', true, null],
])('a wash that is moved to another day has %s there, and its own when it comes back', (_which, isTaken, time) => {
  const booking = { plant: 20871, slot: 10.25, phone: `+88${customer}`, name: null, vehicle: 101, bookedAt: '' };
  const wash = addOrder(customer, { ServiceId: 2, garage: 2087, deliveryDate: '2099-05-01T06:00:00.000Z' }, world);
  world.washes = [{ ...booking, day: '2099-05-01', order: wash.RequestId }];
  // Starts at 10:00 and lasts until 10:45, so it overlaps 10:15 without starting at the same time.
  // Both bookings have the same phone; the order makes this one somebody else's.
  if (isTaken) world.washes.push({ ...booking, day, slot: 10, order: 5001 });
  const timeOn = (date: string) => {
    wash.deliveryDate = `${date}T06:00:00.000Z`;
    moveWash(wash, world);
    return washTime(wash, world)?.en ?? null;
  };
  // The calls run from left to right: first the wash goes to the other day, then it comes back.
  // The second result shows that its own time was remembered even while it couldn't be had.
  expect([timeOn(day), timeOn('2099-05-01')]).toEqual([time, '10:15 AM - 11:00 AM']);
});

test.each([
  ['keeps its time', 1, '10:15 AM - 11:00 AM'],
  ['gives it up for another', 2, '12PM-05PM'],
] as const)('a wash %s as long as its job card names part %i of the day', async (_what, deliveryTimeSlot, time) => {
  const { RequestId } = addOrder(
    customer,
    { ServiceId: 2, garage: 2087, fee: 600, deliveryDate: `${day}T06:00` },
    world,
  );
  const booking = { plant: 20871, day, slot: 10.25, phone: `+88${customer}`, name: null, vehicle: 101, bookedAt: '' };
  world.washes = [{ ...booking, order: RequestId }];
  await writeCard(call, world, RequestId, [], { deliveryTimeSlot });
  const { Id } = world.jobCards.at(-1)!;
  await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: 2 }, technician);
  await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: 5 }, customer);
  const shown = async () => {
    const { OrderList } = await call('GET_MY_ORDERS', { pageNumber: 1, requestid: RequestId }, customer);
    return deliveryTimeSlotText(OrderList![0]!.DeliveryTimeSlot)?.en;
  };
  expect(await shown()).toBe(time);
  // A free time has no brackets, so this finds it only if others can book it: just when the card
  // named part 2 and the wash gave its time up.
  expect((await timesOf())[0]!.includes('10:15 AM - 11:00 AM')).toBe(deliveryTimeSlot === 2);
  // With this status the wash gets its own time back, also in the row where the card had moved it
  // to the afternoon.
  await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: 19 }, technician);
  expect(await shown()).toBe('10:15 AM - 11:00 AM');
});

test('whoever agrees to a day on which his wash time is taken hears that, and so does the garage', async () => {
  const wash = addOrder(customer, { ServiceId: 2, garage: 2087, deliveryDate: '2099-05-01T06:00:00.000Z' }, world);
  const booking = { plant: 20871, slot: 10.25, phone: `+88${customer}`, name: null, vehicle: 101, bookedAt: '' };
  world.washes = [
    { ...booking, day: '2099-05-01', order: wash.RequestId },
    { ...booking, day, order: 5001 },
  ];
  // The card writes the month first: this is 2 May, the day on which order 5001 already has the
  // same plant and time.
  await writeCard(call, world, wash.RequestId, [], { DeliveryDate: '5/2/2099' });
  const { Id } = world.jobCards.at(-1)!;
  await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: 2 }, technician);
  await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: 5 }, customer);
  // Looks for the text among all notifications, since other steps and earlier tests may have left
  // some too.
  for (const phone of [customer, technician])
    expect(world.notifications[phone]!.map(({ Description }) => Description)).toContain(
      'Somebody else has 10:15 AM - 11:00 AM on that day. Please agree on another time.',
    );
});

test('each time that a wash would have its own time again, but somebody else has that, its customer hears so', () => {
  const wash = addOrder(customer, { ServiceId: 2, garage: 2087, deliveryDate: `${day}T06:00:00.000Z` }, world);
  const booking = { plant: 20871, slot: 10.25, phone: `+88${customer}`, name: null, vehicle: 101, bookedAt: '', day };
  world.washes = [{ ...booking, order: wash.RequestId }];
  // Starts the count from nothing, so that toldAfter gives the number of messages sent in this
  // test alone.
  world.notifications = {};
  const toldAfter = (changes: Partial<typeof wash>) => {
    moveWash(Object.assign(wash, changes), world);
    return world.notifications[customer]?.length ?? 0;
  };
  // While the order names a part of the day, the wash doesn't want its own time, so nobody is
  // told. Then others take that time on both days: clearing the part tells the customer once, an
  // unchanged repeat adds nothing, and the move to 3 May, where it is taken too, brings the second
  // message.
  expect(toldAfter({ slot: 3 })).toBe(0);
  world.washes.push({ ...booking, order: 5001 }, { ...booking, day: '2099-05-03', order: 5002 });
  expect(toldAfter({ slot: null })).toBe(1);
  expect(toldAfter({})).toBe(1);
  expect(toldAfter({ deliveryDate: '2099-05-03T06:00:00.000Z' })).toBe(2);
});

/**
 * Books as the app would: it fetches the day's plants, marks one slot on plant 20871 and sends the
 * whole list back.
 */
async function book(slot: number, BookedForVehicleId: number) {
  const asked = { GarageId: 2087, BookingDate: `${day}T12:00:00+06:00` };
  const { Bookings } = await call('GET_CAR_WASH_SLOTS', asked, customer);
  const BookedBy = { Phone: world.users[customer]!.Phone, Name: null, BookedForVehicleId };
  const sent = { Bookings: withBooking(Bookings!, 20871, slot, BookedBy), preSetteledCustomerPrice: null };
  await call('SAVE_CAR_WASH_SLOTS', sent, customer);
}

/**
 * Places an order directly and lets orderWash tie the vehicle's booking to it. The cast is there
 * because only world and user of a caller are given.
 */
function order(vehicle: number) {
  const wash = addOrder(customer, { ServiceId: 2, garage: 2087 }, world);
  orderWash(wash, vehicle, { world, user: world.users[customer]! } as never);
  return wash;
}

test('the time of a wash that was cancelled can be had again, also by its customer', async () => {
  // The second turn repeats the same slot, car and customer. It would fail if the cancelled wash
  // still held the time.
  for (const turn of [1, 2]) {
    await book(9.5, 101);
    const wash = order(101);
    expect(washTime(wash, world)?.en, `turn ${turn}`).toBe('09:30 AM - 10:15 AM');
    wash.steps.push({ StatusId: orderSteps.cancelled, When: '', ImageUrl: null });
  }
});

test('two cars that are booked at once each have their own time, the latest that was chosen', async () => {
  await book(9.5, 101);
  await book(10.25, 102);
  await book(11, 101);
  // Ordered the other way round than booked, so each order must find its time by the vehicle. Car
  // 101 chose 9.5 first and 11 later, and the later one counts.
  expect([102, 101].map((vehicle) => washTime(order(vehicle), world)?.en)).toEqual([
    '10:15 AM - 11:00 AM',
    '11:00 AM - 11:45 AM',
  ]);
  // The first choice of car 101 was replaced, not left behind as a third booking.
  expect(world.washes).toHaveLength(2);
});

test('only garages that can wash are offered for it; a new one does what it is good at', async () => {
  const offered = async (serviceId: number) => {
    const { list } = await call('GET_GARAGES', { serviceId, isDigitalGarage: true, range: null }, customer);
    return (list ?? []).some(({ value }) => value === 2087);
  };
  expect([await offered(2), await offered(107), await offered(216)]).toEqual([true, true, false]);
  garage.wash = { ...washing, NoOfWashPlant: 0 };
  garage.details = { HasACService: false };
  expect([await offered(2), await offered(107), await offered(311)]).toEqual([false, false, true]);
  // Object.assign removes nothing by itself, so details has to be set to undefined to drop the
  // ones given above.
  Object.assign(garage, newGarage(), { rank: 3, details: undefined, Expertise: 'Bike' });
  expect([await offered(2), await offered(107), await offered(216)]).toEqual([false, false, true]);
});
