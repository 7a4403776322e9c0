/*
 * Takes job cards through their whole life by the requests that the app sends, and checks what
 * each step does to the card, its order, stock, payments and notifications. All tests share one
 * world and leave their changes in it, so they depend on running from top to bottom. sheet builds
 * what a garage sends, and begin gives a test an order and card of its own. Where a state would be
 * tedious to reach by requests, a test writes it straight into the world and goes on with requests
 * from there.
 */
import { afterAll, expect, test } from 'vitest';
import { dayText, today } from '#/i18n/dates';
import { splitPrice, withoutShares } from '#/records/jobCardMoney';
import type { JobCardDetail, JobCardResult, JobCardSaveRequest, JobCardStatusChange } from '#/records/jobCards';
import { amountsOf, orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { startCalled, writeCard } from '../caller';
import type { Order } from '../worlds/orders';
import { settleOrder } from './orders/payments';
import { addOrder } from './orders/placing';

/**
 * The last argument of call is the phone of whoever asks, so these decide with whose rights a
 * request is made.
 */
const customer = '01711000001';
const technician = '01711000003';
const admin = '01711000007';

/**
 * Nothing is reset between tests. That is why a new card is fetched with at(-1) right after it was
 * created, before another one can follow it.
 */
const { call, world, close } = await startCalled();
afterAll(close);

/** For 500 taka, and not begun. */
const order = world.orders.find(({ RequestId }) => RequestId === 5013)!;
const work = { serviceId: 0, serviceUUId: 1, serviceName: 'Brakes', englishName: 'Brakes', isServiceItem: true };
/**
 * The single task carries the whole price, so total and details agree. What is passed in sent wins
 * over everything here, but a DetailJson given there has to bring its own prices.
 */
const sheet = (price: number, sent: Partial<JobCardSaveRequest> = {}): JobCardSaveRequest => ({
  id: null,
  ServiceRequestId: order.RequestId,
  JobStatus: null,
  TotalPrice: price,
  DetailJson: JSON.stringify({ taskList: [{ ...work, ...splitPrice(price, 10), warranty: 3 }] }),
  ServiceProviderId: 2087,
  vehicleType: 1,
  DeliveryDate: '5/31/2099',
  deliveryTimeSlot: 1,
  SPWarrantyInMonths: 4,
  ...sent,
});
/** What everybody reads of an order. */
const row = async (requestid = order.RequestId, phone = customer) =>
  (await call('GET_MY_ORDERS', { pageNumber: 1, requestid }, phone)).OrderList![0]!;
/**
 * The card is asked for by its order and not by its own id, so this also shows who may read it.
 */
const read = async (phone = technician) =>
  (await call('GET_ONE_JOB_CARD', { ServiceRequestId: order.RequestId }, phone)).JobCardResult;

test('a card goes back and forth until the customer agrees; only then it is the order’s price', async () => {
  // A negative total is refused. The third call is the same as the second and fails because the
  // order has its card by then.
  expect(await call('CREATE_JOB_CARD', sheet(-2000), technician)).toMatchObject({ Success: false });
  expect(await call('CREATE_JOB_CARD', sheet(2000), technician)).toMatchObject({ Success: true });
  expect(await call('CREATE_JOB_CARD', sheet(2000), technician)).toMatchObject({ Success: false });
  const { Id } = (await read())!;
  expect(await read()).toMatchObject({ JobStatus: 1, SPWarrantyInMonths: 4 });
  const move = (JobStatus: number, phone: string) => call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);

  // Only the customer can agree: 5 is refused to the technician here and accepted from the
  // customer at the end.
  expect(await move(5, technician)).toMatchObject({ Success: false });
  await move(2, technician);
  expect(world.notifications[customer]![0]).toMatchObject({ TypeId: 8, JobCardId: Id });
  // While the card lies with the customer at 2, the garage can't raise the price under his eyes.
  expect(await call('UPDATE_JOB_CARD', sheet(9000, { id: Id, JobStatus: 1 }), technician)).toMatchObject({
    Success: false,
  });
  // At 3 the card shows up in the admin's list for review. He passes it on with 4, and with 6 the
  // customer hands it back to the garage, which may then change it.
  await move(3, customer);
  const { JobCardListResult } = await call('GET_MANY_TORVANA_REVIEW_JOBCARD', {}, admin);
  expect(JobCardListResult).toEqual([{ Id, ServiceRequestId: order.RequestId, TotalPrice: 2000 }]);
  await move(4, admin);
  await move(6, customer);
  // Counted before the price is saved, so that the comparison below covers just that request.
  const told = world.notifications[technician]!.length;
  await call('UPDATE_JOB_CARD', sheet(1800, { id: Id, JobStatus: 6 }), technician);
  // The card says 1800 by now, but the order keeps its own 500 until the customer has agreed.
  expect(await row()).toMatchObject({ TotalFee: 500 });
  // Only a step is news.
  expect(world.notifications[technician]).toHaveLength(told);
  await move(2, technician);
  await move(5, customer);
  // With the agreement the order takes over both the price and the delivery date of the card. The
  // slot was sent as the number 1 and comes back as JSON text.
  expect(await row()).toMatchObject({ TotalFee: 1800, StrDeliveryDate: expect.stringMatching(/^May 31/) });
  expect(await read(customer)).toMatchObject({ JobStatus: 5, DeliveryTimeSlot: '{"id":1}' });
});

test('work that the card calls done and paid is so for its order, until the customer claims his warranty', async () => {
  const { RequestId } = addOrder(customer, { ServiceId: 311, garage: 2087, fee: 400, addedBy: '01711000002' }, world);
  // That a driver has ordered it doesn't make it the garage's own order, of which it would keep more.
  const { list } = await call('GET_SP_SALES_REPORT', { pageIndex: 0, pageSize: 1 }, technician);
  // One tenth of 400 is kept back, which leaves the garage 360.
  expect(list).toMatchObject([{ Id: RequestId, CustomerPrice: 400, GarageCommission: 360 }]);
  const part = world.stock.find(({ ServiceProviderId, StockCount }) => ServiceProviderId === 2087 && StockCount === 4)!;
  const { Id: entry, PartsPriceId } = part;
  const bought = { partsPriceId: PartsPriceId, quantity: 3, ...splitPrice(500, 5, 400) };
  const DetailJson = JSON.stringify({ partsPriceList: [bought] });
  // Asked by request instead of read from the entry, because what is available also depends on the
  // cards that use the part.
  const left = async () =>
    (await call('GET_PRODUCT_DETAILS', { Id: entry, PartsPriceId, ServiceProviderId: 2087 }, technician))
      .SPPartsPriceResult!.StockAvailable;
  await call('CREATE_JOB_CARD', sheet(1500, { ServiceRequestId: RequestId, DetailJson }), technician);
  // A card that is merely written takes nothing from the stock yet.
  expect(await left()).toBe(4);
  const { Id } = world.jobCards.at(-1)!;
  const move = (JobStatus: number, phone = technician) => call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);
  await move(2);
  await move(5, customer);
  // The agreement takes the three pieces of the card: 4 - 3 = 1.
  expect(await left()).toBe(1);
  // Whoever counts his stock counts what is left.
  const counted = { ...part, StockCount: '2', SupplierPrice: '400', WarrentyInMonth: '6' };
  await call('EDIT_PRODUCT', counted as never, technician);
  // The pieces on the card aren't taken off a second time, which would make 2 into -1.
  expect(await left()).toBe(2);
  await move(8);
  expect(await row(RequestId)).toMatchObject({ StatusId: 'Ongoing', Paid: false });
  // A single step to 11 both completes the order and pays it. The payment is the card's 1500, not
  // the 400 for which the order was placed.
  await move(11);
  expect(await row(RequestId)).toMatchObject({ StatusId: 'Completed', Paid: true });
  expect(world.orders.at(-1)).toMatchObject({ technician, payments: [{ gateway: 'cash', amount: 1500 }] });
  expect(world.notifications[customer]![0]).toMatchObject({
    RequestId,
    Description: expect.stringContaining('৳1,500'),
  });
  // The claim changes what the order shows as its state, although the work stays done and paid.
  await move(14, customer);
  expect(await row(RequestId)).toMatchObject({ StatusId: 'Warranty Claimed' });

  // What the garage no longer sells is in his car all the same.
  const asked = { Id: entry, PartsPriceId, ServiceProviderId: 2087 };
  expect(await call('DELETE_SP_PARTS', asked, technician)).toMatchObject({ Success: true });
  expect(await call('GET_PRODUCT_DETAILS', asked, customer)).toMatchObject({
    SPPartsPriceResult: { PartsName: part.PartsName },
  });
});

test('a garage still finds who has sold it a part that is on its card, and nobody’s own stock', async () => {
  // Both parts belong to garage 2240, while the card that uses them is written by 2087.
  const bought = world.stock.filter(({ ServiceProviderId }) => ServiceProviderId === 2240).slice(0, 2);
  const partsPriceList = bought.map(({ PartsPriceId }) => ({
    partsPriceId: PartsPriceId,
    ...splitPrice(9000, 5, 400),
  }));
  await writeCard(call, world, 5014, [], { DetailJson: JSON.stringify({ partsPriceList }) });
  // Both entries move by hand from the stock to the former stock. Only the second is marked as not
  // for others, and that alone makes the difference in what is expected below.
  bought[1]!.IsForOthers = false;
  world.stock = world.stock.filter((part) => !bought.includes(part));
  world.formerStock.push(...bought);
  const phones = bought.map(async ({ Id, PartsPriceId }) => {
    const asked = { Id, PartsPriceId, ServiceProviderId: 2087 };
    return (await call('GET_PRODUCT_DETAILS', asked, technician)).SPPartsPriceResult?.SupplierPhone;
  });
  // Promise.all keeps the order of the requests, so the first phone belongs to the part that was
  // for sale to others.
  expect(await Promise.all(phones)).toEqual([bought[0]!.SupplierPhone, undefined]);
});

test('a quotation may begin with a look at the vehicle, and becomes the price once the customer has it', async () => {
  const quoted = world.orders.find(({ RequestId }) => RequestId === 5010)!;
  // The quotation is given to the technician's garage, so that he may write its card.
  quoted.garage = 2087;
  const { RequestId } = quoted;
  const quotation = { ServiceRequestId: RequestId, JobStatus: 21 };
  // The same order is looked for in two lists that differ only in IsVehicleInspection. It must be
  // in exactly one of them at a time.
  const listed = async (IsVehicleInspection: boolean) => {
    const asked = { pageNumber: 1, parentId: quoted.ParentId!, IsQuotationChild: true, IsVehicleInspection };
    return (await call('GET_MY_ORDERS', asked, customer)).OrderList!.map((row) => row.RequestId).includes(RequestId);
  };
  // A price of 0 is accepted here, as at 21 the garage has yet to see the vehicle.
  await call('CREATE_JOB_CARD', sheet(0, quotation), technician);
  expect([await listed(true), await listed(false)]).toEqual([true, false]);
  const { Id } = (await call('GET_ONE_JOB_CARD', { ServiceRequestId: RequestId }, customer)).JobCardResult!;
  // The customer answers the inspection with 22, and after that the garage can send its price
  // together with the step to 2.
  await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: 22 }, customer);
  await call('UPDATE_JOB_CARD', sheet(3000, { ...quotation, id: Id, JobStatus: 2 }), technician);
  // The card stands at 2 and nobody has agreed, yet the price already shows. An ordinary order
  // would still show its own fee at this point.
  expect(await row(RequestId)).toMatchObject({ TotalFee: 3000 });
  expect([await listed(true), await listed(false)]).toEqual([false, true]);
});

test('what comes back empty from the inspection stays with the garage until it sends it', async () => {
  const quoted = world.orders.find(({ RequestId }) => RequestId === 5011)!;
  quoted.garage = 2087;
  const card = world.jobCards.find((one) => one.ServiceRequestId === quoted.RequestId)!;
  // The card is put at 22 directly, as if the inspection had been agreed to.
  Object.assign(card, { JobStatus: 22, ServiceProviderId: 2087 });
  const sent = { id: card.Id, ServiceRequestId: quoted.RequestId, JobStatus: 2, deliveryTimeSlot: 3 } as const;
  // The request asks for 2 with an empty task list. It is saved, as the new time slot shows, but
  // the card stays at 22.
  expect(await call('UPDATE_JOB_CARD', sheet(0, { ...sent, DetailJson: '{"taskList":[]}' }), technician)).toMatchObject(
    {
      Success: true,
      JobCardResult: { JobStatus: 22, DeliveryTimeSlot: '{"id":3}' },
    },
  );
  // Sending the card as a step of its own does move it, even though it is still empty.
  await call('UPDATE_JOB_CARD_STATUS', { Id: card.Id, JobStatus: 2 }, technician);
  expect(card.JobStatus).toBe(2);
});

/** An order in the garage, with a card over 1,800 taka that its customer has seen. */
async function begin(details: Partial<Order> = {}) {
  // The order costs 400 and its card 1800, so an amount in an expectation tells which of the two
  // prices is in force.
  const placed = addOrder(customer, { ServiceId: 311, garage: 2087, fee: 400, ...details }, world);
  const requestid = placed.RequestId;
  await call('CREATE_JOB_CARD', sheet(1800, { ServiceRequestId: requestid }), technician);
  // This is the object in the world and not a copy: tests read its state after a request and also
  // write to it.
  const card = world.jobCards.at(-1)!;
  const move = (JobStatus: number, phone = technician) =>
    call('UPDATE_JOB_CARD_STATUS', { Id: card.Id, JobStatus }, phone);
  // move changes the card and step the order. With both at hand a test can check that each takes
  // the other along.
  const step = (statusid: number, phone = technician, statusNote = '') =>
    call('UPDATE_SERVICE_STATUS', { requestid, statusid, imageUrl: null, voiceUrl: null, statusNote }, phone);
  const pay = (Amount: string) =>
    call(
      'SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER',
      { ServiceRequestId: requestid, Amount, PaymentMethod: 'cash' },
      technician,
    );
  await move(2);
  return { requestid, card, move, step, pay };
}
const { received, started, done, cancelled, claimed, refused, granted } = orderSteps;

test('whatever ends the work, and however it is paid, ends on the order and on its card', async () => {
  const one = await begin();
  await one.move(5, customer);
  // Payment in full before the work doesn't move the card. It takes the done step on the order as
  // well, and then the card goes to 11.
  await one.pay('1800');
  expect(one.card.JobStatus).toBe(5);
  await one.step(started);
  await one.step(done);
  expect(one.card.JobStatus).toBe(11);
  expect(await one.step(claimed, customer, 'It still squeaks')).toMatchObject({ Success: true });
  // The garage reads what is wrong, on the card and in its notifications.
  expect(one.card.Note).toBe('It still squeaks');
  expect(world.notifications[technician]![0]!.Description).toContain('It still squeaks');
  // Granting on the card leaves the order at claimed until it gets a step of its own. After that
  // the answer is final, and 17 is refused.
  await one.move(16);
  expect(await row(one.requestid)).toMatchObject({ StatusId: 'Warranty Claimed' });
  await one.step(granted);
  expect(await one.move(17)).toMatchObject({ Success: false });

  // What was paid for stays at its price when there was no card.
  const { RequestId } = addOrder(customer, { ServiceId: 311, garage: 2087, fee: 400 }, world);
  const When = new Date().toISOString();
  // The order is put into a claimed state without ever having had a card. A new card over 900 must
  // then be refused.
  world.orders.at(-1)!.steps = [done, claimed].map((StatusId) => ({ StatusId, When, ImageUrl: null }));
  expect(await call('CREATE_JOB_CARD', sheet(900, { ServiceRequestId: RequestId }), technician)).toMatchObject({
    Success: false,
  });

  const other = await begin();
  await other.move(5, customer);
  await other.move(9);
  // It was called done too early.
  await other.move(8);
  expect(await row(other.requestid)).toMatchObject({ StatusId: 'Ongoing' });
  // The same step as above, but nothing is paid yet, so the card goes to 9 instead of 11.
  await other.step(done);
  expect(other.card.JobStatus).toBe(9);
  await other.pay('1800');
  await other.move(14, customer);
  // This time the claim is refused on the order, and the card follows to 17 by itself.
  await other.step(refused);
  expect(other.card.JobStatus).toBe(17);
});

// Each row gives the steps the order has behind it, the state of the card, the state asked for,
// who asks, and the states of card and order afterwards; null means refused. From 9 the garage may
// go back to 8, and the order is started again. From 11, where the work is also paid, the same
// move is refused.
test.each<[order: number[], card: number, move: number, by: string, expected: [card: number, order: number] | null]>([
  [[received], 5, 8, technician, [8, started]],
  [[started], 5, 8, technician, [8, started]],
  [[received], 8, 9, technician, [9, done]],
  [[started], 18, 11, technician, [11, done]],
  [[started, done], 9, 8, technician, [8, started]],
  [[started, done], 9, 11, technician, [11, done]],
  [[started, done], 11, 8, technician, null],
  [[started, done], 11, 14, customer, [14, claimed]],
  [[done, claimed], 14, 16, technician, [16, claimed]],
  [[done, claimed], 14, 17, technician, [17, refused]],
  [[done, claimed, granted], 16, 17, technician, null],
  [[cancelled], 19, 2, technician, null],
])('after %j a card goes from %i to %i by %s, and its order along: %j', async (steps, from, to, by, expected) => {
  const { requestid, card, move } = await begin();
  const order = world.orders.find(({ RequestId }) => RequestId === requestid)!;
  const When = new Date().toISOString();
  // Steps and state are written directly, so that each row starts exactly where it says, whatever
  // way would lead there.
  order.steps = steps.map((StatusId) => ({ StatusId, When, ImageUrl: null }));
  // Of the states in the table 11, 14 and 16 get a payment in full. The others begin unpaid.
  if (from > 9 && from < 18) order.payments = [{ gateway: 'cash', amount: 1800, date: When }];
  card.JobStatus = from;
  expect(await move(to, by)).toMatchObject({ Success: !!expected });
  // A refused move must leave no trace: both the card and the last step of the order have to be
  // what they were.
  expect([card.JobStatus, order.steps.at(-1)!.StatusId]).toEqual(expected ?? [from, steps.at(-1)]);
});

test('without the card the order costs what it did, and what was paid above that is named', async () => {
  const { requestid, card, move, step, pay } = await begin();
  await move(5, customer);
  await pay('1800');
  // Dropping the card brings back the 400 of the order. As 1800 was paid, 1800 - 400 = 1400 is too
  // much, and the customer is told so in a second notification.
  await move(19);
  expect(world.notifications[customer]!.slice(0, 2)).toMatchObject([
    { Description: 'The job card was cancelled' },
    { Description: expect.stringContaining('৳400') },
  ]);
  expect(await row(requestid)).toMatchObject({ TotalFee: 400, Paid: true, PaidTooMuch: 1400, IsPaidOnline: false });
  // The amount is the whole sum received and not an addition. With 400 noted, price and payment
  // match again.
  await pay('400');
  expect(await row(requestid)).not.toHaveProperty('PaidTooMuch');

  // A cancelled card doesn't block the order: a new one may be written, and it gets an id of its
  // own.
  expect(await call('CREATE_JOB_CARD', sheet(600, { ServiceRequestId: requestid }), technician)).toMatchObject({
    Success: true,
  });
  const asked = await call('GET_ONE_JOB_CARD', { ServiceRequestId: requestid }, customer);
  expect(asked.JobCardResult).toMatchObject({ JobStatus: 1 });
  expect(asked.JobCardResult!.Id).not.toBe(card.Id);
  // The customer hasn't agreed to the new card, so ending the work on the order cancels it.
  await step(done);
  expect(world.jobCards.at(-1)).toMatchObject({ JobStatus: 19 });

  // Without a price of its own nothing else would say what was paid for.
  const unpriced = await begin({ fee: 0 });
  await unpriced.move(5, customer);
  await unpriced.pay('1800');
  expect(await unpriced.move(19)).toMatchObject({ Success: false });

  // Cancelling the order cancels the card too, and the customer can't agree to it afterwards.
  const dropped = await begin();
  await dropped.step(cancelled);
  expect(dropped.card.JobStatus).toBe(19);
  expect(await dropped.move(5, customer)).toMatchObject({ Success: false });
});

test('the price of whoever waits for it is paid in the app, and he waits once', async () => {
  // The order starts with an advance price and its cashback. Both are worked out anew once the
  // customer agrees to the card over 1800.
  const waiting = { ServiceId: 301, fee: 15_001, cashBack: 2999, cashbackPercent: 20, waiting: { days: 5, email: '' } };
  const { requestid, card, move } = await begin(waiting);
  const order = world.orders.find(({ RequestId }) => RequestId === requestid)!;
  await move(5, customer);
  // Going to 11 would note a cash payment, which is refused for this order. The note has to name
  // the other way.
  expect(await move(11)).toMatchObject({ Success: false, Note: expect.stringContaining('in the app') });
  // The past date goes into the card and the variable at once, so that a later change can be
  // noticed.
  const past = (card.DeliveryDate = '2020-01-01T06:00:00');
  // The first part of the payment, 1000, sets the delivery anew, to a day after today.
  settleOrder(world, order, 1000);
  expect(card.DeliveryDate > dayText(today())).toBe(true);
  card.DeliveryDate = past;
  // The second part completes 1501 and must leave the date alone, or the customer would wait all
  // over again.
  settleOrder(world, order, 501);
  expect(card.DeliveryDate).toBe(past);
  expect(await move(11)).toMatchObject({ Success: true });
  // The 1800 of the card is split into 1501 to pay and 299 of cashback.
  expect(await row(requestid)).toMatchObject({ TotalFee: 1501, CashBackAmount: 299, Paid: true });
});

test('a coupon, and a price that is yet to be named, end with what the customer agrees to', async () => {
  // The coupon took 40 off, down to 360. It belonged to the order's old price, so it is gone when
  // the card's 1800 takes over.
  const coupon = await begin({ fee: 360, discount: 40 });
  expect(await row(coupon.requestid)).toMatchObject({ DiscountAmount: 40 });
  await coupon.move(5, customer);
  expect(await row(coupon.requestid)).toMatchObject({ TotalFee: 1800, DiscountAmount: 0 });

  const free = await begin({ ServiceId: serviceIds.engineServicing, fee: 0 });
  expect(amountsOf(await row(free.requestid))).toMatchObject({ price: 0, isUnpriced: true });
  // Without anything in its details the card has no price to give, though it was sent with a total
  // of 1800. Agreeing to it makes 0 a named price, where before it meant that none was named.
  free.card.DetailJson = '{}';
  await free.move(5, customer);
  expect(amountsOf(await row(free.requestid))).toMatchObject({ price: 0, isUnpriced: false });
});

test('what a garage took without naming a price is what it sold', async () => {
  // The vehicle is needed for the last check, as the history is asked for by vehicle.
  const vehicle = { id: 101, model: 'Allion' };
  const { RequestId } = addOrder(customer, { ServiceId: serviceIds.engineServicing, garage: 2087, vehicle }, world);
  const sent = { imageUrl: null, voiceUrl: null, statusNote: '' };
  // The work ends with neither a fee nor a card, so the 3000 noted below is the only trace of a
  // price. Both the sales report and the maintenance history must take it from there.
  await call('UPDATE_SERVICE_STATUS', { requestid: RequestId, statusid: done, ...sent }, technician);
  const paid = { ServiceRequestId: RequestId, Amount: '3000', PaymentMethod: 'cash' } as const;
  await call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', paid, technician);
  const { list } = await call('GET_SP_SALES_REPORT', { pageIndex: 0, pageSize: 1 }, technician);
  expect(list).toMatchObject([{ Id: RequestId, CustomerPrice: 3000 }]);
  const { OrderList } = await call('GET_MAINTENANCE_HISTORY', { vehicleId: 101, pageNumber: 1 }, customer);
  expect(OrderList![0]).toMatchObject({ CustomerFee: 3000 });
});

test('nobody overwrites, agrees to or is paid what he hasn’t read', async () => {
  const { requestid, card, move, pay } = await begin();
  // This read fetches only the version, which stands for what the customer has seen of the card.
  const read = async () => (await call('GET_ONE_JOB_CARD', { Id: card.Id }, customer)).JobCardResult!.Version;
  const save = (price: number, Version?: string) =>
    call('UPDATE_JOB_CARD', sheet(price, { id: card.Id, JobStatus: card.JobStatus, Version }), technician);
  const decide = (JobStatus: number, seen: Partial<JobCardStatusChange>, phone = technician) =>
    call('UPDATE_JOB_CARD_STATUS', { Id: card.Id, JobStatus, ...seen }, phone);
  const Version = await read();
  // That it goes from one to the other is no change of what stands there.
  await move(6, customer);
  // The version was read before the card moved to 6 and still counts. Saving 2000 then makes it
  // outdated, so the next save with it fails.
  expect(await save(2000, Version)).toMatchObject({ Success: true });
  expect(await save(2200, Version)).toMatchObject({ Success: false, Status: 'Outdated' });
  // Whoever creates a card where there is one already hasn't seen it either, and gets the same
  // status.
  expect(await call('CREATE_JOB_CARD', sheet(900, { ServiceRequestId: requestid }), technician)).toMatchObject({
    Success: false,
    Status: 'Outdated',
  });
  await move(2);
  // Whoever ends the work without having read of the card would drop it.
  const end = { requestid, statusid: done, imageUrl: null, voiceUrl: null, statusNote: '', JobCardState: null };
  expect(await call('UPDATE_SERVICE_STATUS', end, technician)).toMatchObject({ Success: false });
  // The customer has read the card at 1800, but it says 2000 by now. He can agree after reading it
  // again.
  expect(await decide(5, { Version }, customer)).toMatchObject({ Success: false });
  expect(await decide(5, { Version: await read() }, customer)).toMatchObject({ Success: true });

  await pay('500');
  const noted = { ServiceRequestId: requestid, PaymentMethod: 'cash' } as const;
  // Received is what the sender believes was paid so far. With 500 noted, 0 is wrong and 500 is
  // right.
  const note = (Amount: string, Received: number) =>
    call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', { ...noted, Amount, Received }, technician);
  expect(await note('700', 0)).toMatchObject({ Success: false });
  expect(await note('700', 500)).toMatchObject({ Success: true });
  // Its answer was lost.
  expect(await note('700', 500)).toMatchObject({ Success: true });
  // The amount due is 2000 - 700 = 1300. Whoever still expects 1500 has missed the second payment.
  expect(await decide(11, { AmountDue: 1500 })).toMatchObject({ Success: false });
  expect(await decide(11, { AmountDue: 1300 })).toMatchObject({ Success: true });

  // Two of the garage answer a claim at once.
  await move(14, customer);
  // The first answer moves the card from 14 to 16. A different answer that still starts from 14 is
  // refused, while the same one again succeeds, as its result is already there.
  const answer = (JobStatus: number) => decide(JobStatus, { JobStatusBefore: 14 });
  expect(await answer(16)).toMatchObject({ Success: true });
  expect(await answer(17)).toMatchObject({ Success: false });
  expect(await answer(16)).toMatchObject({ Success: true });
  const onOrder = (statusid: number, JobCardState: number) =>
    call('UPDATE_SERVICE_STATUS', { ...end, statusid, JobCardState }, technician);
  // The order's own steps are guarded in the same way: 14 is out of date, 16 is what the card
  // says.
  expect(await onOrder(refused, 14)).toMatchObject({ Success: false });
  expect(await onOrder(granted, 16)).toMatchObject({ Success: true });
});

test('while one quotation is chosen, the others wait', async () => {
  // Both cards are offers under order 5007, from which the customer can choose one.
  const [mine, theirs] = [5008, 5009].map((id) => world.jobCards.find((card) => card.ServiceRequestId === id)!);
  const move = ({ Id }: JobCardResult, JobStatus: number, phone = customer) =>
    call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);
  // What the customer reads can differ from the state that is stored, so it is asked for by
  // request.
  const seen = async () => (await call('GET_ONE_JOB_CARD', { Id: mine!.Id }, customer)).JobCardResult!.JobStatus;
  // Nobody has ordered what was only quoted, however long the customer thinks.
  mine!.StatusChangedTime = '2020-01-01T00:00:00';
  expect(await move(mine!, 18, technician)).toMatchObject({ Success: false });
  await move(mine!, 3);
  await move(theirs!, 5);
  // The first card was waiting for review at 3 and leaves that list once the other is chosen.
  expect(await call('GET_MANY_TORVANA_REVIEW_JOBCARD', {}, admin)).toMatchObject({ JobCardListResult: [] });
  expect(world.notifications[technician]).toContainEqual(expect.objectContaining({ RequestId: 5008, TypeId: 4 }));
  // The first card reads as 20 although nobody moved it there, and the order above both counts as
  // completed.
  expect([await seen(), (await row(5007)).StatusId]).toEqual([20, 'Completed']);
  // So does a garage that has yet to name its price.
  expect(await row(5010)).toMatchObject({ IsPassedOver: true });
  expect(await move(mine!, 5)).toMatchObject({ Success: false });
  const offers = async () => {
    const { OrderList } = await call('GET_MY_ORDERS', { pageNumber: 1, parentId: 5007 }, customer);
    return Object.fromEntries(OrderList!.map(({ RequestId, TotalFee, IsAgreed }) => [RequestId, [TotalFee, IsAgreed]]));
  };
  expect(await offers()).toMatchObject({ 5008: [52_000, false], 5009: [47_500, true] });
  // Once the chosen card is cancelled, the first reads as 3 again. Its stored state had never
  // changed; 20 was only derived from the other card.
  theirs!.JobStatus = 19;
  expect([await seen(), (await row(5007)).StatusId]).toEqual([3, 'Received']);
  // It stays in sight while its garage works on another price.
  await move(mine!, 4, admin);
  await move(mine!, 6);
  await move(mine!, 1, technician);
  // Back at 1 the offer is still listed, but with 0 in place of the 52,000, as the price is being
  // reworked.
  expect(await offers()).toMatchObject({ 5008: [0, false] });
});

test('what waits for the payment of its year is not begun on its card, which says why', async () => {
  // The yearly order holds the price of 9000. The one below it points there by ParentId and has no
  // fee of its own.
  const { RequestId: ParentId } = addOrder(customer, { ServiceId: 194, fee: 9000 }, world);
  const { RequestId } = addOrder(customer, { ServiceId: 2, garage: 2087, ParentId }, world);
  await call('CREATE_JOB_CARD', sheet(300, { ServiceRequestId: RequestId }), technician);
  const { Id } = world.jobCards.at(-1)!;
  const move = (JobStatus: number, phone = technician) => call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);
  await move(2);
  await move(5, customer);
  // Agreeing was possible, beginning isn't. After the 9000 is settled the very same move succeeds.
  expect((await move(8)).Note).toContain('payment of the whole year');
  settleOrder(
    world,
    world.orders.find((one) => one.RequestId === ParentId)!,
    9000,
  );
  expect(await move(8)).toMatchObject({ Success: true });
});

test('once its warranty has ended nobody changes a card, unless the garage gives it a longer one', async () => {
  // Takes the first card that stands at 2, whichever that is, and turns it into an old one of the
  // technician's garage. At least one such card must be left by then.
  const card = world.jobCards.find(({ JobStatus }) => JobStatus === 2)!;
  const months = (SPWarrantyInMonths: number) =>
    call('UPDATE_JOB_CARD', sheet(500, { id: card.Id, JobStatus: 6, SPWarrantyInMonths }), technician);
  Object.assign(card, { JobStatus: 6, CreatedDate: '2020-01-31T10:00:00', ServiceProviderId: 2087 });
  // Six months from January 2020 are long over. With 1200 months, a hundred years, the same
  // request is accepted, as nothing but the warranty differs.
  expect(await months(6)).toMatchObject({ Success: false });
  expect(await months(1200)).toMatchObject({ Success: true });
});

test('it is nobody else’s business', async () => {
  // A phone that has nothing to do with the order is refused. The one below may read the card,
  // which still stands at 5 since the first test.
  expect(await call('GET_ONE_JOB_CARD', { ServiceRequestId: 5013 }, '01819220045')).toMatchObject({ Success: false });
  expect(await read('01711000002')).toMatchObject({ JobStatus: 5 });
});

test('who gets what of a price follows from the card’s terms, whatever a phone says of it', async () => {
  const { RequestId } = addOrder(customer, { ServiceId: 311, garage: 2087, fee: 400, addedBy: customer }, world);
  // The phone claims the whole price for the garage and nothing for torvanaPrice. The shares must
  // be worked out anew whatever it says.
  const all = { customerPrice: 2000, supplierPrice: 0, torvanaPrice: 0, garagePrice: 2000 };
  const bought = { ...all, supplierPrice: 1500, partsPriceId: 1, quantity: 1 };
  // Sold for 1 but bought for 1500: there is no gain to divide.
  const lossy = { ...bought, customerPrice: 1 };
  const DetailJson = JSON.stringify({ taskList: [{ ...work, ...all }], partsPriceList: [bought] });
  await call('CREATE_JOB_CARD', sheet(4000, { ServiceRequestId: RequestId, DetailJson }), technician);
  const shares = () => JSON.parse(world.jobCards.at(-1)!.DetailJson) as Required<JobCardDetail>;
  // Of work a tenth goes to torvanaPrice: 200 of 2000. Of a part it is 5 percent of the gain: 2000
  // - 1500 = 500 gives 25, and 475 stay with the garage.
  expect(shares().taskList[0]).toMatchObject({ torvanaPrice: 200, garagePrice: 1800 });
  expect(shares().partsPriceList[0]).toMatchObject({ supplierPrice: 1500, torvanaPrice: 25, garagePrice: 475 });
  // Apart from the shares, the details must be stored just as they were sent.
  expect(withoutShares(world.jobCards.at(-1)!.DetailJson)).toBe(withoutShares(DetailJson));
  const { Id } = world.jobCards.at(-1)!;
  const dearer = JSON.stringify({ taskList: [{ ...work, ...all, customerPrice: 3000 }], partsPriceList: [lossy] });
  await call('UPDATE_JOB_CARD', sheet(3000, { id: Id, JobStatus: 1, DetailJson: dearer }), technician);
  // A later change is treated like the first sheet: 3000 gives 300 and 2700. The part sold at a
  // loss gives 0 to both and no negative share.
  expect(shares().taskList[0]).toMatchObject({ torvanaPrice: 300, garagePrice: 2700 });
  expect(shares().partsPriceList[0]).toMatchObject({ torvanaPrice: 0, garagePrice: 0 });
});

test('nobody is reminded of a card any more that a colleague has answered, or whose order has ended', async () => {
  const colleague = '01711000004';
  // Both the total of new notifications and the orders of the unread cards are returned, so that a
  // card that drops out can be checked in each.
  const waiting = async (phone: string) => {
    const { Notifications, NewNotificationCount } = await call('GET_NOTIFICATIONS', { pageno: 1 }, phone);
    const cards = Notifications!.filter(({ TypeId, ReadByUser }) => TypeId === 8 && !ReadByUser);
    return { count: NewNotificationCount, cards: cards.map(({ RequestId }) => RequestId) };
  };
  const send = async () => {
    const { RequestId } = addOrder(customer, { ServiceId: 311, garage: 2087, fee: 400 }, world);
    await writeCard(call, world, RequestId, [{ serviceId: 311, ...splitPrice(400, 10) }]);
    const { Id } = world.jobCards.at(-1)!;
    const move = (JobStatus: number, phone: string) => call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);
    await move(2, technician);
    return { RequestId, move };
  };
  // Notifications of the earlier tests would otherwise turn up in the lists and the count.
  world.notifications = {};
  // The three are sent strictly one after the other, which send needs as it takes the last card in
  // the world for its own.
  const [first, second, third] = [await send(), await send(), await send()];
  const end = { statusid: orderSteps.cancelled, imageUrl: null, voiceUrl: null, statusNote: '' };
  await call('UPDATE_SERVICE_STATUS', { requestid: third.RequestId, ...end }, technician);
  // The third order was cancelled, so its card no longer waits for the customer. The newest comes
  // first.
  expect((await waiting(customer)).cards).toEqual([second.RequestId, first.RequestId]);

  await first.move(5, customer);
  await second.move(5, customer);
  const { count, cards } = await waiting(colleague);
  // After the customer has agreed, both cards wait for the garage, and the colleague has a
  // notification for each.
  expect(cards).toEqual([second.RequestId, first.RequestId]);
  await second.move(8, technician);
  // The technician began the second job, which also settles it for his colleague: one less in the
  // count, and only the first card left.
  expect(await waiting(colleague)).toEqual({ count: count! - 1, cards: [first.RequestId] });
});
