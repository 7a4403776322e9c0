/*
 * Checks who is told of what happens to an order, in which words, and that nobody is told twice.
 * Most tests run an action inside heard, which compares the notifications before and after it and
 * returns the new texts by phone number. The actions go through the same calls that users make or
 * straight through addOrder, settleOrder and tell. All tests share one world, so only such
 * differences, or the newest entry, say anything about a single action.
 */
import { afterAll, expect, test } from 'vitest';
import { splitPrice } from '#/records/jobCardMoney';
import { cardStates } from '#/records/jobCardRights';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { startCalled, writeCard } from '../../caller';
import { tell } from './news';
import { settleOrder } from './payments';
import { addOrder } from './placing';

const customer = '01711000001';
const driver = '01711000002';
const technician = '01711000003';
const owner = '01711000004';
const office = '01711000007';
const neighbour = '01819220045';
const garage = 2087;

const { call, world, close } = await startCalled();
afterAll(close);

/** What each user is told of what is done meanwhile. */
async function heard(act: () => unknown) {
  // Remembers the notification objects themselves, not their texts, so a message with the same
  // words as an earlier one still counts as new.
  const known = new Set(Object.values(world.notifications).flat());
  await act();
  const news = Object.entries(world.notifications).map(([phone, all]) => {
    const texts = all.filter((one) => !known.has(one)).map(({ Description }) => Description);
    // Each list has its newest entry first; turned round, the texts stand in the order in which
    // they were sent.
    return [phone, texts.reverse()] as const;
  });
  // Whoever heard nothing is left out, so an empty object means that nobody was told.
  return Object.fromEntries(news.filter(([, texts]) => texts.length));
}

const placed = (details: object) => addOrder(customer, { ServiceId: 311, garage, ...details }, world);

// Whoever moves the visit doesn't hear of it himself. If the technician does it, his colleagues in
// the garage aren't told either, only the customer. If the driver does it, the customer is told
// along with the garage.
test.each([
  [customer, [technician, owner]],
  [driver, [customer, technician, owner]],
  [technician, [customer]],
  [office, [customer, technician, owner]],
])('when %s moves a visit of a year, %j hear of it', async (by, others) => {
  // The year itself has no garage here; the visit below is its part and belongs to one, whose
  // people are told.
  world.vehicles[0]!.ServiceCalendarId = placed({ garage: null }).RequestId;
  const visit = placed({ ParentId: world.vehicles[0]!.ServiceCalendarId, deliveryDate: '2099-02-05T06:00:00Z' });
  // The month comes first: 03/05/2099 is March 5.
  const serviceCalendarUpdateValues = JSON.stringify({ [visit.RequestId]: '03/05/2099' });
  const move = () => call('UPDATE_SERVICE_CALENDER', { serviceCalendarUpdateValues }, by);
  const news = ['New service date: March 5, 2099'];
  expect(await heard(move)).toEqual(Object.fromEntries(others.map((phone) => [phone, news])));
  // The same date again is no change, so it is no news.
  expect(await heard(move)).toEqual({});
});

test('the customer hears what his garage changes of an agreed card: its day, its time, its price', async () => {
  const { RequestId } = placed({ technician, fee: 500 });
  const save = (price: number, DeliveryDate: string, deliveryTimeSlot: 1 | 2) => {
    const item = { serviceId: 311, serviceName: '-', ...splitPrice(price, 10) };
    return writeCard(call, world, RequestId, [item], { DeliveryDate, deliveryTimeSlot });
  };
  await save(900, '5/30/2099', 1);
  // The card isn't agreed yet, so a new day on it is not told.
  expect(await heard(() => save(900, '5/31/2099', 1))).toEqual({});
  world.jobCards.at(-1)!.JobStatus = cardStates.started;
  // Each row is compared with what the row before it saved. The first repeats the day saved above
  // and tells nothing. The last changes price and day in one save, which gives one message with
  // both.
  for (const [price, day, slot, news] of [
    [900, '5/31/2099', 1, undefined],
    [900, '6/1/2099', 1, 'New service date: June 1, 2099, 08AM-12PM'],
    [900, '6/1/2099', 2, 'New service date: June 1, 2099, 12PM-05PM'],
    [950, '6/2/2099', 2, 'It costs ৳950 now. New service date: June 2, 2099, 12PM-05PM'],
  ] as const)
    expect(await heard(() => save(price, day, slot))).toEqual(news ? { [customer]: [news] } : {});
});

// Amounts are noted as running totals but told as differences: 800 after 500 is told as ৳300, with
// 2000 - 800 = 1200 left. The same total again is silent. The online payment is told to the
// garage, not to the customer who made it.
test('a part payment is told with its own amount and what is left', async () => {
  const order = placed({ fee: 2000 });
  const receive = (Amount: string) => () =>
    call(
      'SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER',
      { ServiceRequestId: order.RequestId, Amount, PaymentMethod: 'cash' },
      technician,
    );
  expect(await heard(receive('500'))).toEqual({ [customer]: ['The garage has received ৳500. ৳1,500 is left to pay'] });
  expect(await heard(receive('800'))).toEqual({ [customer]: ['The garage has received ৳300. ৳1,200 is left to pay'] });
  expect(await heard(receive('800'))).toEqual({});
  const news = ['৳1,200 was paid online'];
  expect(await heard(() => settleOrder(world, order, 1200))).toEqual({ [technician]: news, [owner]: news });
});

test('whose quotation was passed over hears so, and that it counts again once the chosen one is gone', async () => {
  const rival = '01911330077';
  // Puts the rival into another garage than the technician's, so that their quotations compete for
  // the same order.
  world.users[rival]!.ServiceProviderAdditionalInformation!.ServiceProviderId = 3114;
  world.approvals[rival] = 2;
  const { Id } = world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === 5009)!;
  const move = (JobStatus: number, phone: string) => () => call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);
  const step = { requestid: 5009, statusid: orderSteps.cancelled, imageUrl: null, voiceUrl: null, statusNote: '' };
  // The chosen quotation can go in two ways, by cancelling its card or by cancelling the order's
  // step. Either one must open the choice again for the others, while the rival, who does it
  // himself, hears nothing.
  for (const dropped of [move(cardStates.cancelled, rival), () => call('UPDATE_SERVICE_STATUS', step, rival)]) {
    const chosen = await heard(move(cardStates.approved, customer));
    expect(chosen[technician]).toContain('The customer has chosen another quotation');
    const open = await heard(dropped);
    expect(open[technician]).toContain('The customer is choosing among the quotations again');
    expect(open).not.toHaveProperty(rival);
    // Puts the card back into review, so that the customer can approve it again in the second
    // round.
    world.jobCards.find((card) => card.Id === Id)!.JobStatus = cardStates.inReview;
  }
});

// Placing an order sends the news by itself. If the technician places it for the customer, only
// the owner is left to tell in the garage. An order that asks for a price is announced in other
// words.
test('of a new order all are told but who has placed it', async () => {
  const news = ['A new order'];
  expect(await heard(() => placed({}))).toEqual({ [technician]: news, [owner]: news });
  expect(await heard(() => placed({ addedBy: technician }))).toEqual({ [owner]: news });
  expect((await heard(() => placed({ isAsked: true })))[owner]).toEqual(['A quotation is wanted']);
});

// The second order for the same car replaces the first, which is still unpaid. The garage hears of
// the cancelling first and of the new year after it, and each of its people gets both just once.
test('a garage hears once that a year of services begins, and once that the unpaid year gives way to another', async () => {
  const userResponse = JSON.stringify([
    { serviceId: 2, selected: 4, price: 2400 },
    { serviceId: 3, selected: 3, price: 7500 },
  ]);
  const year = { serviceId: 194, vehicleId: 103, serviceDeliveryType: 'garage', HasRepairWarranty: true } as const;
  const order = () => call('SAVE_SERVICE_CALENDER', { ...year, totalPrice: 60000, userResponse } as never, neighbour);
  const begun = 'A new year of services';
  expect(await heard(order)).toEqual({ [technician]: [begun], [owner]: [begun] });
  const both = ['The year of services was cancelled', begun];
  expect(await heard(order)).toEqual({ [technician]: both, [owner]: both });
});

// The owner is the customer here and also works in the garage. tellGarage leaves the customer out,
// so he gets the message only through tellCustomer.
test('whoever has his car done in his own garage hears once of each step', async () => {
  const { RequestId: requestid } = addOrder(owner, { ServiceId: 311, garage }, world);
  const step = { requestid, statusid: orderSteps.started, imageUrl: null, voiceUrl: null, statusNote: '' };
  const news = ['Work Started'];
  expect(await heard(() => call('UPDATE_SERVICE_STATUS', step, office))).toEqual({ [owner]: news, [technician]: news });
});

// For a refuelling ordered by somebody else, tell gives no page to open when it writes to a
// driver. When the driver is the customer himself, the message opens the order.
test('what a driver refuels for others opens his list of that, and what was refuelled for himself its order', () => {
  for (const [owner, page] of [
    [customer, undefined],
    [driver, 'OrderStatus'],
  ] as const) {
    const order = addOrder(owner, { ServiceId: serviceIds.refuel, addedBy: owner }, world);
    // No phone is given for the doer, so tell can't skip the driver as the one who did it.
    tell(driver, order, { en: '-', bn: '-' }, { world });
    expect(world.notifications[driver]![0]!.ScreenName).toBe(page);
  }
});

test('a choice that is sent again is told once', async () => {
  const { RequestId: ServiceRequestId } = placed({});
  const ServiceProviderId = world.users[technician]!.Id;
  const assign = () => call('RE_ASSIGN_TECHNICIAN', { ServiceRequestId, ServiceProviderId }, owner);
  // The technician and the customer get different texts for the same choice, and the owner, who
  // made it, gets none.
  expect(await heard(assign)).toEqual({
    [technician]: ['This order has been assigned to you'],
    [customer]: ['Technician Assigned'],
  });
  expect(await heard(assign)).toEqual({});
});
