/*
 * Checks how prices, advances, online payments, cashback and a garage's share work together over
 * the life of an order. Each test places an order through the order helper, fills its card, moves
 * it from state to state and reads back what the customer, the garage or the reports see. All
 * tests share one world that is started once, so orders, wallet entries and today's performance
 * pile up from test to test. That is why they look entries up by the order's id or compare with a
 * reading taken before.
 */
import { afterAll, expect, test } from 'vitest';
import { splitPrice } from '#/records/jobCardMoney';
import { cardStates } from '#/records/jobCardRights';
import { ordered } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { midnight, today } from '#/i18n/dates';
import { startCalled, writeCard } from '../../caller';
import type { Order } from '../../worlds/orders';
import { settleOrder } from './payments';
import { addOrder } from './placing';

const customer = '01711000001';
const technician = '01711000003';
const owner = '01711000004';
const colleague = '01911330077';
const AC_REFILL = 108;
const garage = 2087;

const { call, world, close } = await startCalled();
afterAll(close);
world.approvals[colleague] = 2;

/**
 * Splits the price at 10 percent: of 700 the garage's share is 630, of 1000 it is 900, as the
 * reports below expect.
 */
const item = (serviceId: number, price: number) => ({ serviceId, serviceName: '-', ...splitPrice(price, 10) });

/** An order in the garage, and what is done with it there. */
function order(details: Partial<Order>) {
  // The details come last, so a test can replace the service, garage or technician given here.
  const placed = addOrder(customer, { ServiceId: 311, garage, technician, ...details }, world);
  const requestid = placed.RequestId;
  // Looked up anew at each call, and from the end, since the card is written only after the order
  // is placed and the latest one counts.
  const cardNow = () => world.jobCards.findLast(({ ServiceRequestId }) => ServiceRequestId === requestid);
  return {
    placed,
    id: requestid,
    // Read as the customer. Asking for one requestid makes the first row this order's; without a
    // row the test fails here.
    row: async () => (await call('GET_MY_ORDERS', { pageNumber: 1, requestid }, customer)).OrderList![0]!,
    /** Puts this on its card, in place of what stood there. */
    write: (...serviceList: object[]) => writeCard(call, world, requestid, serviceList),
    // The technician moves the card unless a test names somebody else; the move to 5 below is made
    // as the customer.
    move: (JobStatus: number, phone = technician) =>
      call('UPDATE_JOB_CARD_STATUS', { Id: cardNow()!.Id, JobStatus }, phone),
    step: (statusid: number, phone = technician) =>
      call('UPDATE_SERVICE_STATUS', { requestid, statusid, imageUrl: null, voiceUrl: null, statusNote: '' }, phone),
    // Amount is the whole sum received so far, not what is added: '1200' after 500 paid online
    // means 700 more, and '0' takes back all that the garage noted.
    receive: (Amount: string) =>
      call(
        'SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER',
        { ServiceRequestId: requestid, Amount, PaymentMethod: 'cash' },
        technician,
      ),
    assign: (phone: string, by: string) =>
      call('RE_ASSIGN_TECHNICIAN', { ServiceRequestId: requestid, ServiceProviderId: world.users[phone]!.Id }, by),
    card: () => cardNow()!.JobStatus,
  };
}

/** Who has worked today, and what that brought. */
async function performance() {
  // The same day as start and end limits the report to today, but it still holds what earlier
  // tests have done today.
  const day = midnight(today());
  const asked = { PageNumber: 0, PageSize: 50, StartDate: day, EndDate: day };
  const { list } = await call('GET_PERF_HISTORY', asked, owner);
  return list!.map(({ Name, CommissionAmount }) => [Name, CommissionAmount]);
}

// With no price on the order or its card, 1000 received leaves TotalFee at 0, neither paid nor
// overpaid. Once 3600 is agreed on the card, the advance is deducted: 3600 - 1000 = 2600.
test('an advance for work that has no price yet is no price, and counts once there is one', async () => {
  const { row, write, move, receive } = order({ ServiceId: serviceIds.engineServicing });
  await receive('1000');
  const begun = await row();
  expect(begun).toMatchObject({ TotalFee: 0, Paid: false });
  expect(begun).not.toHaveProperty('PaidTooMuch');
  // Else its customer would pay the advance again.
  expect(ordered(begun, null, 10, technician)).toEqual({});
  await write(item(311, 3600));
  await move(2);
  await move(5, customer);
  expect(await row()).toMatchObject({ TotalFee: 3600, CustomerFee: 2600 });
});

// Both ways of pricing must end alike. Of 3000 on the card 2000 is paid, so 1000 is left. When the
// card is emptied, the price drops to 0, even if the order was placed at 500, and the whole 2000
// is too much.
test.each([
  ['was priced when it was ordered', 500],
  ['was priced on its card', 0],
])('an advance for work that %s is given back once nothing of it is left', async (_which, fee) => {
  const { row, write, move, receive, step, placed } = order({ fee });
  await write(item(311, 3000));
  await move(2);
  await move(5, customer);
  await receive('2000');
  await move(8);
  expect(await row()).toMatchObject({ TotalFee: 3000, CustomerFee: 1000 });
  // Without arguments this saves an empty list of services, so nothing of the work is left.
  await write();
  expect(await row()).toMatchObject({ TotalFee: 0, PaidTooMuch: 2000 });
  // While 2000 is owed to the customer, the garage can neither note a higher sum nor cancel the
  // order. Noting '0' gives the money back, tells the customer of it and clears the way to cancel.
  expect(await receive('2500')).toMatchObject({ Success: false });
  expect(await step(orderSteps.cancelled)).toMatchObject({ Success: false });
  await receive('0');
  expect(world.notifications[customer]![0]!.Description).toContain('৳2,000');
  expect(await row()).not.toHaveProperty('PaidTooMuch');
  expect(await step(orderSteps.cancelled)).toMatchObject({ Success: true });
  expect(placed.payments).toEqual([]);
});

// The noted sum includes what came in online. With 500 paid in the app, '400' is refused because
// it would fall below that, while '1200' leaves 2000 - 1200 = 800 to pay.
test('beside what was paid in the app a garage notes what it got itself, and corrects that', async () => {
  const { id, placed, row, write, move, receive } = order({ fee: 500 });
  settleOrder(world, placed, 500);
  const asked = () => call('GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER', { ServiceRequestId: id }, technician);
  expect(await asked()).toMatchObject({ PaymentStatus: true, PaymentGateway: 'online' });
  await write(item(311, 2000));
  await move(2);
  await move(5, customer);
  expect(await asked()).toMatchObject({ PaymentStatus: false, PaymentGateway: null, Amount: 500, PaidOnline: 500 });
  expect(await receive('400')).toMatchObject({ Success: false });
  expect(await receive('1200')).toMatchObject({ Success: true });
  expect(await row()).toMatchObject({ CustomerFee: 800, Paid: false });
  // This move counts the rest as paid, without another sum being noted.
  await move(11);
  expect(await row()).toMatchObject({ Paid: true });
  // He hadn't got it.
  await receive('500');
  // Noting 500 leaves just the online payment, so 1500 is open again. Sending the same sum once
  // more succeeds and changes nothing.
  expect(await receive('500')).toMatchObject({ Success: true });
  expect(await row()).toMatchObject({ CustomerFee: 1500, Paid: false });
  expect(placed.payments).toMatchObject([{ gateway: 'online', amount: 500 }]);
});

// Received tells which sum the garage had noted when it entered the new one. Here 500 has come in
// altogether by the time of the call, through the app or as 200 in cash and 300 online. The garage
// still goes by 0 or 200, so its entry has to be refused, or its own cash would pass for the
// online payment.
test('what a garage took while the customer paid the same in the app is not taken for that', async () => {
  for (const advance of [0, 200]) {
    const { id, placed, receive } = order({ fee: 500 });
    if (advance) await receive(String(advance));
    settleOrder(world, placed, 500 - advance);
    const noted = { ServiceRequestId: id, Amount: '500', PaymentMethod: 'cash', Received: advance } as const;
    expect(await call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', noted, technician)).toMatchObject({ Success: false });
  }
});

test('a garage cancels a paid job once it has given back what it got itself', async () => {
  const { id, placed, write, move, receive } = order({ fee: 0 });
  // Tries to cancel the card and gives the reason for a refusal, or null once it is cancelled.
  // Each call is a real attempt, so null can come only at the end.
  const refused = async () => {
    const { Success, Note } = await move(19);
    return Success ? null : Note;
  };
  await write(item(311, 2000));
  await move(2);
  await move(5, customer);
  const bill = { phoneNumber: customer, amount: '2000', invoiceNumber: String(id) };
  await call('BKASH_CREATE_PAYMENT', bill, customer);
  const payment = world.bkashPayments.at(-1)!;
  // Set directly in the world, as the payment has to be agreed to before it is executed.
  payment.isAgreed = true;
  await call('BKASH_EXECUTE_PAYMENT', {}, customer);
  // Executed but not yet verified, the payment already blocks the cancelling, with a reason of its
  // own.
  expect(await refused()).toContain('is being confirmed');
  await call(
    'BKASH_VERIFY_AFTER_PAYMENT',
    { TransactionId: payment.trxID, Amount: '2000', OrderId: String(id) },
    customer,
  );
  expect(await refused()).toContain('call the hotline');
  // Takes the online payment away, so that the next refusal can come only from the cash that the
  // garage notes.
  placed.payments = [];
  await receive('2000');
  expect(await refused()).toContain('once that is given back');
  await receive('0');
  expect(await refused()).toBeNull();
});

// Online 500 and cash 1500 make 2000. If the price falls to 300, 1700 is too much. The garage can
// go down to 500, its own cash being returned then, and the remaining 200 was paid online. At a
// price of 500 nothing remains.
test.each([
  ['as much as was paid in the app', 500],
  ['less than that', 300],
])('a garage gives back what it got itself once the work costs %s', async (_which, price) => {
  const { placed, row, write, move, receive } = order({ fee: 500 });
  settleOrder(world, placed, 500);
  await write(item(311, 2000));
  await move(2);
  await move(5, customer);
  await move(8);
  await receive('2000');
  await write(item(311, price));
  expect(await row()).toMatchObject({ PaidTooMuch: 2000 - price, IsPaidOnline: false });
  // One taka above what was paid online is already refused, since the work costs no more than 500.
  expect(await receive('501')).toMatchObject({ Success: false });
  expect(await receive('500')).toMatchObject({ Success: true });
  // Sent again, because the answer was lost.
  expect(await receive('500')).toMatchObject({ Success: true });
  expect(placed.payments).toMatchObject([{ gateway: 'online', amount: 500 }]);
  // The rest is for the support.
  expect((await row()).PaidTooMuch ?? 0).toBe(500 - price);
});

// Neither the order nor its empty card has a price, so the 700 received becomes the price and
// counts as fully paid, not as too much. The sales report splits it like any other price: 630 for
// the garage.
test('what a garage takes for work that nobody has priced is its price', async () => {
  const { id, row, write, receive } = order({ fee: 0 });
  await write();
  // The last card in the world has to be the one just written, as the state is set on it directly.
  world.jobCards.at(-1)!.JobStatus = cardStates.started;
  await receive('700');
  expect(await row()).toMatchObject({ TotalFee: 700, Paid: true });
  expect(await row()).not.toHaveProperty('PaidTooMuch');
  const { list } = await call('GET_SP_SALES_REPORT', { pageIndex: 0, pageSize: 50 }, owner);
  expect(list!.find(({ Id }) => Id === id)).toMatchObject({ CustomerPrice: 700, GarageCommission: 630 });
});

// The order promises 150. At 2200 or 2000 all of it is due, but at 1100 only 110, a tenth of that
// price. Other work on the card adds nothing, and without the service itself no wallet entry is
// made.
test.each([
  ['as it was ordered', [item(AC_REFILL, 2200)], 150],
  ['with more work beside it', [item(AC_REFILL, 2200), item(311, 900)], 150],
  ['a little cheaper', [item(AC_REFILL, 2000)], 150],
  ['for half its price', [item(AC_REFILL, 1100), item(311, 1100)], 110],
  ['no more', [item(311, 5000)], 0],
])('a service that stands on the card %s brings its cashback for that', async (_how, items, credit) => {
  const { id, row, write, move } = order({ ServiceId: AC_REFILL, fee: 2200, cashBack: 150 });
  await write(...items);
  await move(2);
  await move(5, customer);
  expect(await row()).toMatchObject({ CashBackAmount: credit });
  await move(11);
  const earned = world.walletEntries.filter(({ requestId }) => requestId === id);
  expect(earned.map(({ amount }) => amount)).toEqual(credit ? [credit] : []);
});

// Paying adds 150 to the balance of 50, and taking the payment back removes it again. At a balance
// of 20 the 150 can't be taken back, so it stays with the customer and the next payment doesn't
// bring it a second time.
test('cashback goes with the payment for which it came, unless it is spent by then', async () => {
  const { receive, step } = order({ ServiceId: AC_REFILL, fee: 2200, cashBack: 150 });
  world.credits[customer] = { balance: 50, userCredit: 0 };
  const balanceAt = async (amount: string) => {
    await receive(amount);
    return world.credits[customer]!.balance;
  };
  await step(orderSteps.done);
  // The calls in the array run one after another from left to right, which the expected balances
  // rely on.
  expect([await balanceAt('2200'), await balanceAt('0'), await balanceAt('2200')]).toEqual([200, 50, 200]);
  world.credits[customer].balance = 20;
  expect([await balanceAt('0'), await balanceAt('2200')]).toEqual([20, 20]);
});

// After the finished work becomes a claim, noting 900 must not move the card away from 15. A new
// technician is refused before the claim and accepted during it, yet the performance stays with
// the one who did the work, even after the claim is granted.
test('a claim stays where it is when its payment changes, and its work with who has done it', async () => {
  const { card, write, move, receive, assign, step } = order({ fee: 500 });
  await write(item(311, 1000));
  await move(2);
  await move(5, customer);
  await move(11);
  const worked = await performance();
  // The newest work comes first in the report, so the first entry is this order's: 900 out of
  // 1000.
  expect(worked[0]).toEqual([world.users[technician]!.Name, 900]);
  expect(await assign(owner, owner)).toMatchObject({ Success: false });
  await move(14, customer);
  await move(15);
  await receive('900');
  expect(card()).toBe(15);
  expect(await assign(owner, owner)).toMatchObject({ Success: true });
  expect(await performance()).toEqual(worked);
  await step(orderSteps.granted);
  expect(await performance()).toEqual(worked);
});

// The work is credited to whoever holds the order when it is done, not to the technician it was
// placed with. An order without a fee still gets its entry, with 0.
test('whoever takes work over has done it; what cost nothing was work, too', async () => {
  const { assign, step } = order({ fee: 0, technician: colleague });
  expect(await assign(technician, technician)).toMatchObject({ Success: true });
  const before = await performance();
  await step(orderSteps.done);
  expect(await performance()).toEqual([[world.users[technician]!.Name, 0], ...before]);
});

// Who began the order is settled when it is placed. Were it worked out from the colleague's
// present role, the garage's share would change along with that role.
test('a garage’s own sale stays that, whoever its technician works for later', async () => {
  const { id } = order({ fee: 1000, addedBy: colleague });
  const earned = async () =>
    (await call('GET_SP_SALES_REPORT', { pageIndex: 0, pageSize: 50 }, owner)).list!.find(({ Id }) => Id === id)!
      .GarageCommission;
  const before = await earned();
  // This changes the shared world for good, so a test that needs his former role has to run before
  // this one.
  world.users[colleague]!.Role = 'customer';
  expect(await earned()).toBe(before);
});
