/*
 * Checks ordering, payment, steps and listing of orders by calling a running backend by endpoint
 * name, where the phone passed with a call decides who is asking. Most checks read the answer,
 * while others look into the backend's world or change it directly through addOrder and
 * settleOrder. One world serves the whole run, so what a test adds, pays or approves stays there
 * for the tests below it. The exact lists at the top therefore have to run before the tests that
 * add orders for the same customer.
 */
import { afterAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { paperDay } from '#/i18n/dates';
import { paymentTypes } from '#/records/fuel';
import { cardStates } from '#/records/jobCardRights';
import { sxPlan } from '#/records/monitoring';
import type { ServiceOrderRequest } from '#/records/newOrders';
import { orderSteps, type OrderListQuery } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { startCalled } from '../../caller';
import { walletOf } from '../../wallets';
import type { Order } from '../../worlds/orders';
import { amountDue, settleOrder } from './payments';
import { addOrder } from './placing';

const customer = '01711000001';
const driver = '01711000002';
const technician = '01711000003';
const owner = '01711000004';
const attendant = '01711000005';
const admin = '01711000007';
/**
 * The list table writes this number with its country code, a space and a dash, and it still has to
 * find this customer.
 */
const other = '01819220045';

/**
 * Awaited at the top level and not in a hook, because bodies of describe blocks below read the
 * world while the tests are still being collected, before hooks run.
 */
const backend = await startCalled();
const { call } = backend;
afterAll(() => backend.close());

/** The services of the orders that a list holds. */
const listed = async (query: Partial<OrderListQuery>, phone = customer) =>
  ((await call('GET_MY_ORDERS', { pageNumber: 1, ...query }, phone)).OrderList ?? []).map(({ ServiceId }) => ServiceId);

/**
 * The day that many days from now, negative for the past, as the date filters of a list take it.
 * One day is 86,400,000 ms, so day(-10) is ten days ago.
 */
const day = (days: number) => paperDay(new Date(Date.now() + days * 86_400_000).toISOString(), 'MM-DD-YYYY');

// Expected are service ids, not order numbers, so 196 may stand twice. A page holds ten orders:
// the first two rows give 10 + 2 = 12, and the three service groups share out the same twelve as 5
// + 2 + 5. A new order in the sample data or in an earlier test shifts these rows.
test.each<[string, Partial<OrderListQuery>, number[], string?]>([
  ['the newest first', {}, [311, 196, 331, 40, 222, 132, 3, 196, 2, 223]],
  ['its last page', { pageNumber: 2 }, [107, 82]],
  ['the oldest first', { orderByAscending: true, isActiveOrder: true }, [107, 132, 222, 40, 331, 196, 311]],
  ['by service date', { orderByDeliveryDate: true, isActiveOrder: true }, [311, 40, 331, 222, 107, 196, 132]],
  ['servicing and cleaning', { service: 50001 }, [311, 3, 2, 223, 82]],
  ['refuelling', { service: 50012 }, [196, 196]],
  ['other services', { service: 50008 }, [331, 40, 222, 132, 107]],
  ['paperwork, of which there is none', { service: 50007 }, []],
  ['one vehicle', { vehicleid: 102 }, [223]],
  ['an order date', { OrderDateFrom: day(-10), OrderDateTo: day(-6) }, [3, 196]],
  ['a service date', { fromDate: day(1), toDate: day(2) }, [311, 40]],
  ['one customer of the garage', { customerphone: '+880 1819-220045' }, [106], technician],
  ['another order than the own', { requestid: 5017 }, []],
  ['the quotations that were asked for', { IsQuotationChild: true }, [132, 132], owner],
])('a list shows %s', async (_what, query, services, phone) => {
  // The query is spread last, so a row can replace the default and ask for quotations itself, as
  // the last one does.
  expect(await listed({ IsQuotationChild: false, ...query }, phone)).toEqual(services);
});

test('an order that is asked for by its number is found whatever it is', async () => {
  // Order 5008 is a garage's part of request 5007, and the query doesn't say whether it wants such
  // parts. The number goes as text here, while the table above sends one as a number.
  expect(await listed({ requestid: '5008', CompanyId: null, ParentId: null })).toEqual([132]);
});

test('of the garages that were asked, those that named a price are listed; inspections apart', async () => {
  const children = { parentId: 5007, IsQuotationChild: true };
  const quotations = await call('GET_MY_ORDERS', { pageNumber: 1, ...children }, customer);
  // The job card of a quotation goes by the garage's own profile.
  const garage = await call('GET_GARAGE_PROFILE', { Id: 3114 }, customer);
  const months = garage.ServiceProviderResult?.ServiceWarrantyInMonths;
  // toMatchObject compares the length of an array too, so exactly two quotations may come back,
  // the lower price first.
  expect(quotations.OrderList).toMatchObject([
    { CustomerFee: 47500, WorkshopsServiceWarrantyInMonthForQuotation: months },
    { CustomerFee: 52000 },
  ]);
  // The inspection hangs on the same parent, 5007, but comes only when asked for. It would
  // otherwise make a third entry in the list above.
  expect(await listed({ ...children, IsVehicleInspection: true })).toHaveLength(1);
});

test.each([customer, technician])(
  'whoever compares quotations, like %s, reads the day of each service; elsewhere stands that of the order',
  async (phone) => {
    const { orderDate, deliveryDate } = backend.world.orders.find(({ RequestId }) => RequestId === 5008)!;
    // Reads the same order, 5008, in either list; only parentId differs between the two calls
    // below.
    const dayOf = async (query: Partial<OrderListQuery>) =>
      (await call('GET_MY_ORDERS', { pageNumber: 1, IsQuotationChild: true, ...query }, phone)).OrderList?.find(
        ({ RequestId }) => RequestId === 5008,
      )?.StrOrderDate;
    // With the parent named, the date shown is the delivery date; without it, the order date.
    expect([await dayOf({ parentId: 5007 }), await dayOf({})]).toEqual(
      [deliveryDate!, orderDate].map((one) => paperDay(one)),
    );
  },
);

test('orders come page by page, each once', async () => {
  // A customer used by no other test here, so that 25 more orders don't disturb the lists that are
  // checked elsewhere.
  const phone = '01711000008';
  await fetch(`${backend.url}/control/orders`, { method: 'POST', body: JSON.stringify({ phone, count: 25 }) });
  const pages = await Promise.all(
    [1, 2, 3, 4].map((pageNumber) => call('GET_MY_ORDERS', { pageNumber, orderByDeliveryDate: true }, phone)),
  );
  expect(pages.map(({ OrderList }) => OrderList?.length)).toEqual([10, 10, 5, 0]);
  // The pages hold 10 + 10 + 5 entries, so 25 different numbers mean that none came twice and none
  // was lost. Orders with the same service date need a fixed sequence for that, or one could slip
  // from page to page between the calls.
  expect(new Set(pages.flatMap(({ OrderList }) => OrderList?.map(({ RequestId }) => RequestId))).size).toBe(25);
});

describe('an order', () => {
  const order = 5013;
  // The two flags are what the caller may do: read the order, and work on it. The driver reads
  // like the customer, but neither may do the garage's part.
  test.each([
    ['its customer', customer, true, false],
    ['his driver', driver, true, false],
    ['its garage', technician, true, true],
    ['an administrator', admin, true, true],
    ['another customer', other, false, false],
    ['a fuel attendant', attendant, false, false],
  ])('is open to %s: %s, reading %s, working %s', async (_who, phone, reads, works) => {
    const id = { serviceRequestId: order };
    expect((await call('GET_ORDER_PROCESS_HISTORY', id, phone)).Success).toBe(reads);
    expect((await call('GET_SERVICE_ORDER_INFO', id, phone)).Success).toBe(reads);
    // A list doesn't refuse a stranger as the other calls do: it answers without the order.
    expect(await listed({ requestid: order }, phone)).toHaveLength(reads ? 1 : 0);
    expect((await call('GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER', id, phone)).Success).toBe(works);
    expect((await call('GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER', { ServiceRequestId: order }, phone)).Success).toBe(
      works,
    );
    // This one writes: for the garage and the administrator the task really is marked as fixed in
    // the shared world.
    const task = { ...id, value: 'Text_Problem2', isFixed: true } as const;
    expect((await call('UPDATE_TASK_STATUS', task, phone)).Success).toBe(works);
  });

  test('goes from step to step to its warranty', async () => {
    const { world } = backend;
    const details = { imageUrl: 'photo', voiceUrl: null, statusNote: '' };
    const step = async (statusid: number, phone: string) =>
      (await call('UPDATE_SERVICE_STATUS', { requestid: order, statusid, ...details }, phone)).Success;
    const { OtherTechnicianListResult: colleagues } = await call('GET_TECHNICIAN', {}, owner);
    const handOver = { ServiceRequestId: order, ServiceProviderId: colleagues![0]!.Id };
    // The owner hands the order to the first colleague that he is offered, so the steps below run
    // on an order that has been re-assigned.
    expect((await call('RE_ASSIGN_TECHNICIAN', handOver, owner)).Success).toBe(true);

    // Finishing is for the garage and not for the customer, and finished work can't go back to
    // being started.
    expect(await step(orderSteps.done, customer)).toBe(false);
    expect(await step(orderSteps.done, technician)).toBe(true);
    expect(await step(orderSteps.started, technician)).toBe(false);
    // The latest news is expected at index 0, so this must be read before anything else notifies
    // the customer.
    expect(world.notifications[customer]![0]).toMatchObject({ TypeId: 4, RequestId: order, ReadByUser: false });
    // Pushes of the whole run gather in one list, hence the search. The order number travels as
    // text, and the parameter of the screen is itself a JSON string.
    expect(world.pushes).toContainEqual({
      phone: customer,
      message: expect.objectContaining({
        data: { orderid: String(order), ScreenName: 'OrderStatus', ScreenParameter: `{"reqId":${order}}` },
      }),
    });

    // Refused at this point, though the same claim passes below, once the order is paid and the
    // customer has given his feedback.
    expect(await step(orderSteps.claimed, customer)).toBe(false);
    const inHand = { ServiceRequestId: order, Amount: '২০০', PaymentMethod: 'cash' } as const;
    // A zero too many: 2000 for an order of 500 is declined, and nothing of it may be noted, or
    // the sums below would not come out.
    const slip = { ...inHand, Amount: '2000' };
    expect((await call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', slip, technician)).Success).toBe(false);
    expect((await call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', inHand, technician)).Success).toBe(true);
    const feeFor = async (phone: string) =>
      (await call('GET_MY_ORDERS', { pageNumber: 1, requestid: order }, phone)).OrderList?.[0];
    // After the garage's 200, typed in Bengali digits, 500 - 200 = 300 is left. CustomerFee is
    // that rest, while TotalFee stays the full price.
    expect(await feeFor(customer)).toMatchObject({ CustomerFee: 300, TotalFee: 500, Paid: false });
    expect(await call('GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER', inHand, technician)).toMatchObject({ Amount: 200 });
    const kept = world.orders.find(({ RequestId }) => RequestId === order)!;
    // Stands in for a payment in the app. The amount due is worked out before the call, 300, and
    // brings what came in to 200 + 300 = 500.
    settleOrder(world, kept, amountDue(kept, world));
    // Once nothing is left to pay, CustomerFee shows the whole price again and not 0.
    expect(await feeFor(customer)).toMatchObject({ CustomerFee: 500, Paid: true });
    expect((await call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', inHand, technician)).Success).toBe(false);

    const verdict = { serviceRequestId: order, review: 4 };
    expect((await call('SAVE_CUSTOMER_FEEDBACK', verdict, technician)).Success).toBe(false);
    expect((await call('SAVE_CUSTOMER_FEEDBACK', verdict, customer)).Success).toBe(true);
    // The sequence matters: claimed by the customer, granted by the garage, and after that no
    // second claim.
    expect(await step(orderSteps.claimed, customer)).toBe(true);
    expect(await step(orderSteps.granted, technician)).toBe(true);
    expect(await step(orderSteps.claimed, customer)).toBe(false);
  });
});

describe('an order of the garage', () => {
  const { world } = backend;
  const step = (requestid: number, statusid: number) =>
    call('UPDATE_SERVICE_STATUS', { requestid, statusid, imageUrl: null, voiceUrl: null, statusNote: '' }, technician);
  // Puts the order straight into the world, past the price rules of PLACE_ORDER, so a test can
  // choose fee and cashback freely. The garage is 2087 unless the details name another.
  const add = (details: Partial<Order>) => addOrder(customer, { garage: 2087, ...details }, world).RequestId;
  // The amount is all that the garage got so far, not a further sum: 400 and then 900 means 900,
  // not 1300.
  const pay = (ServiceRequestId: number, Amount: string) =>
    call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', { ServiceRequestId, Amount, PaymentMethod: 'cash' }, technician);

  // With a fee of 900, the first 400 leave the order unpaid and nothing is credited. The next call
  // brings the total to 900 and the 50 arrive. The third finds the wallet entry of this order, and
  // creditCashback stops there.
  test('brings its cashback once it is paid and done, and only once', async () => {
    const { balance: before } = walletOf(customer, world);
    const earned = () => walletOf(customer, world).balance - before;
    const id = add({ ServiceId: serviceIds.bikeServicing, fee: 900, cashBack: 50 });
    await step(id, orderSteps.done);
    await pay(id, '400');
    expect(earned()).toBe(0);
    await pay(id, '900');
    await pay(id, '900');
    expect(earned()).toBe(50);
    expect(world.walletEntries.at(-1)).toMatchObject({ phone: customer, requestId: id, amount: 50, purse: 'balance' });
  });

  // Uses addOrder itself, as add would give the order a garage. Its steps never reach done, but
  // creditCashback takes a monitoring as earned once the 5400 are in.
  test('brings that of a monitoring as soon as it is paid: no garage ever ends it', () => {
    const { balance: before } = walletOf(customer, world);
    const monitoring = { driver: 22, plan: sxPlan.yearly, bonusDays: 0 };
    const order = addOrder(customer, { ServiceId: serviceIds.steadix, fee: 5400, cashBack: 500, monitoring }, world);
    settleOrder(world, order, 5400);
    expect(walletOf(customer, world).balance).toBe(before + 500);
  });

  test('that is refuelled from the balance brings its cashback besides', async () => {
    // Two purses: the fuel is paid from userCredit, 1200 - 1001 = 199, and the cashback goes to
    // balance, 50 + 20 = 70.
    world.credits[customer] = { balance: 50, userCredit: 1200 };
    const orderId = add({ ServiceId: serviceIds.refuel, vehicle: { id: 101, model: null }, fee: 1001, cashBack: 20 });
    const pumped = { orderId, vehicleId: 101, price: '1001', fuelType: 'octane', fuelFillingProof: 'meter.jpg' };
    await call('COMPLETE_REFUELING_ORDER', { ...pumped, paymentType: paymentTypes.balance }, attendant);
    expect(world.credits[customer]).toEqual({ balance: 70, userCredit: 199 });
  });

  test('has its warranty until the end of a day in Bangladesh, whatever day it is elsewhere', async () => {
    // Only Date is faked. Real timers have to go on, since the calls to the backend may wait for
    // them.
    const at = (moment: string) => vi.useFakeTimers({ now: new Date(`${moment}+06:00`), toFake: ['Date'] });
    // Registered before the clock is changed, so the real time comes back even if an expectation
    // fails. Later tests reckon with the current day.
    onTestFinished(() => void vi.useRealTimers());
    // Two in the morning in Bangladesh is still 20:00 of 4 January in UTC. Counting from the UTC
    // day would end the warranty on 4 July instead of 5 July.
    at('2031-01-05T02:00');
    const id = add({ ServiceId: serviceIds.bikeServicing, fee: 900 });
    await step(id, orderSteps.done);
    await pay(id, '900');
    const claim = { requestid: id, statusid: orderSteps.claimed, imageUrl: 'photo', voiceUrl: null, statusNote: '' };
    // The late claim comes first: an accepted one would change the step of the order, and a
    // refusal after it would prove nothing about the date.
    at('2031-07-06T00:01');
    expect((await call('UPDATE_SERVICE_STATUS', claim, customer)).Success).toBe(false);
    at('2031-07-05T23:59');
    expect((await call('UPDATE_SERVICE_STATUS', claim, customer)).Success).toBe(true);
  });

  test('that is cancelled gives back the free check', async () => {
    const car = world.vehicles.find(({ Id }) => Id === 101)!;
    // PLACE_ORDER sets this mark for a free check. An order added directly doesn't, so it is set
    // by hand before the cancellation has to clear it.
    car.CallForActionServiceAssumed = true;
    await step(add({ ServiceId: serviceIds.healthCheck, vehicle: { id: 101, model: null } }), orderSteps.cancelled);
    expect(car.CallForActionServiceAssumed).toBe(false);
  });

  test('has no steps and takes no money while it is only a question for a price', async () => {
    // It is the mark isAsked that counts: even with a fee of 40,000 the order offers no steps and
    // accepts no payment.
    const id = add({ ServiceId: serviceIds.carPaint, isAsked: true, ParentId: 5007, fee: 40_000 });
    const { list } = await call('GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER', { serviceRequestId: id }, technician);
    expect(list).toEqual([]);
    expect((await step(id, orderSteps.started)).Success).toBe(false);
    expect((await pay(id, '100')).Success).toBe(false);
  });

  // Approving the job card turns 5008 from a quotation into an order for good. The tests above
  // that look for it among the quotations have to run before this one.
  test('begins when its customer has agreed to the quotation, and stands among his orders', async () => {
    const requestid = 5008;
    const { Id } = world.jobCards.find(({ ServiceRequestId }) => ServiceRequestId === requestid)!;
    await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: cardStates.approved, note: '' }, customer);
    expect((await step(requestid, orderSteps.started)).Success).toBe(true);
    expect(await listed({ requestid, IsQuotationChild: false })).toEqual([serviceIds.carPaint]);
  });
});

test('whoever is dismissed by his garage reads none of its orders any more, until he is back', async () => {
  const dismissed = '01911330077';
  const { Id } = backend.world.users[dismissed]!;
  // Ends with true, so that the employee is back at his garage when the test is over.
  for (const isApproved of [true, false, true]) {
    await call(
      'UPDATE_ONE_PENDING_GARAGE_EMPLOYEE',
      { Id, CanManageGarage: false, EmployeeType: 3, isApproved },
      owner,
    );
    expect((await listed({}, dismissed)).length > 0).toBe(isApproved);
  }
});

test('a driver reads what he has ordered for the owner only as long as he drives for him', async () => {
  const { world } = backend;
  const { RequestId } = addOrder(customer, { ServiceId: 311, fee: 400, addedBy: driver }, world);
  const { drivers } = world;
  // The order keeps the driver in addedBy throughout, so that alone must not let him read it. The
  // last round puts the same array back, which the comparison by identity below needs and later
  // tests rely on.
  for (const list of [drivers, [], drivers]) {
    world.drivers = list;
    const { Success } = await call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId: RequestId }, driver);
    expect(Success).toBe(list === drivers);
  }
});

test('the technician whom a customer wants hears of his order, and works on it', async () => {
  const { world } = backend;
  // No garage is named here, only the technician, so he is the one to be told.
  const { RequestId } = addOrder(customer, { ServiceId: 311, fee: 400, technician }, world);
  expect(world.notifications[technician]![0]).toMatchObject({ RequestId });
  const own = (phone: string) => call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId: RequestId }, phone);
  expect(await own(technician)).toMatchObject({ IsServedByReader: true });
  expect(await own(customer)).toMatchObject({ IsServedByReader: false });
});

describe('ordering', () => {
  /** An engine oil change of 400 taka for a car, at a garage. */
  const request: ServiceOrderRequest = {
    category: 7,
    service: 311,
    name: null,
    apptype: 'android',
    vehicleid: 101,
    latitude: null,
    longitude: null,
    note: '',
    coupon: '',
    payfromcreditbalance: 0,
    requestedDateTime: '2027-03-05 00:00:00',
    deliveryLocationType: 1,
    provider: 1204,
    deliveryLocation: '',
    callOption: null,
    isCallToConfirm: true,
    isFreeOrder: false,
  };
  const oil = { 'Engine Oil_Model': 'Synthetic Super 3000 5w-30', 'Engine Oil_Amount': 4 };
  // Each row states only what differs from the oil change above; without a phone the customer
  // himself orders.
  const place = (change: Partial<ServiceOrderRequest>, phone = customer) =>
    call('PLACE_ORDER', { ...request, ...change }, phone);

  // A coupon takes 40 off 400, and coming home makes 600 of it. Staff may name a price, in Bengali
  // digits too. Waiting at 30 percent divides the price instead of taking 30 percent off: 10,000 /
  // 1.3 = 7692.3, rounded up to 7693. Quotations cost 0 until a garage answers.
  test.each<[string, Partial<ServiceOrderRequest>, number, string?]>([
    ['at its price', {}, 400],
    ['at the price of the chosen garage', { provider: 2087 }, 450],
    ['at home', { deliveryLocationType: 3, provider: '' }, 600],
    ['with a coupon', { coupon: 'torvana10' }, 360],
    [
      'at the price of its wizard',
      { service: 82, additionalServiceInformation: oil, preSetteledCustomerPrice: 4400 },
      4400,
    ],
    ['with oil that the garage is to choose', { service: 82, preSetteledCustomerPrice: 0 }, 0],
    ['that only comes home', { service: 341, deliveryLocationType: 3, provider: '' }, 700],
    ['for a large vehicle', { service: 5, vehicleid: 105, customerphone: '01552408817' }, 630, technician],
    ['at the price of the staff', { vehicleid: 0, customerphone: other, priceFromSP: '৩০০০' }, 3000, technician],
    [
      'at such a price, for who waits',
      { service: 301, vehicleid: 0, customerphone: other, priceFromSP: 10_000, CashBackPercentage: 30 },
      7693,
      technician,
    ],
    ['for trucks', { service: 530, vehicleid: 0, provider: null }, 5000],
    ['as a free health check', { service: 70, isFreeOrder: true }, 0],
    ['for quotations', { service: 132, providerList: [2087, 3114], orderWillBeQuot: true }, 0],
  ])('a service %s', async (_how, change, fee, phone) => {
    expect(await place(change, phone)).toMatchObject({ Success: true, customerFee: fee });
  });

  // The second free health check is refused because a row of the table above has already used up
  // the one of vehicle 101, so the two tables depend on their sequence. A price that was sent must
  // be among those the app would show, which rules out 1 as well as -400.
  test.each<[string, Partial<ServiceOrderRequest>, string?]>([
    ['the vehicle of somebody else', { vehicleid: 103 }],
    ['a vehicle of another customer', { vehicleid: 105, customerphone: other }, technician],
    ['an order in the name of another customer', { vehicleid: 0, customerphone: other }],
    ['a price of his own', { priceFromSP: 10 }],
    ['a price of his own, not even as a supplier', { vehicleid: 0, priceFromSP: 10 }, '01711000006'],
    ['a price that nobody has named', { preSetteledCustomerPrice: 1 }],
    ['new oil for one taka', { service: 82, additionalServiceInformation: oil, preSetteledCustomerPrice: 1 }],
    ['all of it back', { service: 301, CashBackPercentage: 99 }],
    ['a price below nothing', { preSetteledCustomerPrice: -400 }],
    ['a free service that costs something', { isFreeOrder: true }],
    ['a second free health check', { service: 70, isFreeOrder: true }],
    ['a group of services', { service: 80 }],
    ['a service without a price', { service: 119 }],
  ])('nobody gets %s', async (_what, change, phone) => {
    expect((await place(change, phone)).Success).toBe(false);
  });

  test('a car has one free health check, though its owner deletes it and adds it again', async () => {
    const car = { Id: null, CustomerPhone: null, VehicleType: 1 };
    // Adds the car, orders its check and deletes it again, whether the order was accepted or not,
    // so each round starts with a new vehicle record.
    const check = async (phone: string, Registration: string) => {
      const { VehicleId } = await call('UPDATE_VEHICLE', { ...car, Registration } as never, phone);
      const { Success } = await place({ service: 70, isFreeOrder: true, vehicleid: VehicleId! }, phone);
      await call('DELETE_VEHICLE', { vehicleId: VehicleId! }, phone);
      return Success;
    };
    expect(await check(customer, 'Dhaka Metro GA-11-1111')).toBe(true);
    // The same plate in small letters, with spaces for dashes and Bengali digits, counts as the
    // same car. Another plate of his, or this plate with another customer, has a check of its own.
    expect(await check(customer, 'dhaka metro ga 11 ১১১১')).toBe(false);
    expect(await check(customer, 'Dhaka Metro GA-22-2222')).toBe(true);
    expect(await check(other, 'Dhaka Metro GA-11-1111')).toBe(true);
  });

  test('whoever waits for a lower price pays it in the app, and waits from then on', async () => {
    const { world } = backend;
    const waiting = { CashBackPercentage: 30, DeliveryPeriod: 10, Email: 'rakib@example.com' };
    const { RequestId = 0 } = await place({ service: 301, CashBackAmount: 4153, ...waiting });
    const cash = { ServiceRequestId: RequestId, Amount: '1000', PaymentMethod: 'cash' } as const;
    // A reduced price holds only in the app: 1000 in cash is more than the 0 received so far, and
    // checkReceipt declines it.
    expect((await call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', cash, technician)).Success).toBe(false);
    const order = world.orders.find((one) => one.RequestId === RequestId)!;
    const dayOf = () => paperDay(order.deliveryDate!, 'MM-DD-YYYY');
    // The first payment moves a day that is too early: 5 days from now becomes 10, the waiting
    // time of the service. The second round is the second payment, for which settleOrder doesn't
    // touch the day, so 12 stays 12.
    for (const [agreed, then] of [
      [5, 10],
      [12, 12],
    ] as const) {
      order.deliveryDate = new Date(Date.now() + agreed * 86_400_000).toISOString();
      settleOrder(world, order, order.fee);
      expect(dayOf()).toBe(day(then));
    }
  });

  test('who was to wait for a painting pays less of the price that a garage then names', async () => {
    const asked = { service: 132, providerList: [2087], orderWillBeQuot: true, CashBackPercentage: 30 };
    const { RequestId = 0 } = await place(asked);
    const { world } = backend;
    const { RequestId: quoted } = world.orders.find(({ ParentId }) => ParentId === RequestId)!;
    const DetailJson = JSON.stringify({ serviceList: [{ customerPrice: 48_000 }] });
    // Plays the garage's answer: a copy of an existing job card, tied to the part of the request
    // that went to the garage, with 48,000 as its price.
    world.jobCards.push({ ...world.jobCards[0]!, ServiceRequestId: quoted, JobStatus: 2, DetailJson });
    const children = { pageNumber: 1, parentId: RequestId, IsQuotationChild: true };
    const { OrderList } = await call('GET_MY_ORDERS', children, customer);
    // 48,000 / 1.3 = 36,923.08, rounded up to 36,924, and the difference of 11,076 is the
    // cashback. The percentage was sent with the request and is kept on its parts.
    expect(OrderList).toMatchObject([{ CustomerFee: 36_924, CashBackAmount: 11_076 }]);
  });

  // A technician who works at none of the chosen garages gets a part of his own, without a garage.
  // One who works at 2087 shares the part of that garage, so three providers make only two parts.
  test.each([
    ['01811223344', [{ garage: 1873 }, { garage: 2087 }, { garage: null, technician: '01811223344' }]],
    [technician, [{ garage: 1873 }, { garage: 2087, technician }]],
  ])(
    'the own technician, %s, is asked for his price beside the garages, for the one where he works',
    async (...own) => {
      const [Phone, asked] = own;
      const MySPInfo = { Id: 77, Name: 'Karim', Phone, WorkshopName: 'Karim Works', Address: 'Dhaka' };
      Object.assign(backend.world.users[customer]!, { MySPInfo });
      const { RequestId } = await place({ service: 132, providerList: [77, 2087, 1873], orderWillBeQuot: true });
      const parts = backend.world.orders.filter(({ ParentId }) => ParentId === RequestId);
      // A part without a garage sorts last, so the comparison doesn't depend on the order in which
      // the parts were added.
      expect(parts.sort((one, other) => (one.garage ?? Infinity) - (other.garage ?? Infinity))).toMatchObject(asked);
    },
  );

  const here = { latitude: 23.78, longitude: 90.41 };
  // The position is sent every time, but an address overrules it: a saved one brings its own
  // point, and a typed one has none. Help on the road turns the delivery type 1 of the base
  // request into 3, the position, as no address was given.
  test.each<[string, Partial<ServiceOrderRequest>, object]>([
    ['at a saved address', { deliveryLocationType: 2, userAddressId: 1 }, { lattitude: 23.7465, longitude: 90.376 }],
    ['at a typed address', { deliveryLocationType: 4, deliveryLocation: 'Gulshan' }, { lattitude: null }],
    ['where the customer is', { deliveryLocationType: 3 }, { lattitude: 23.78, longitude: 90.41 }],
    ['on the road', { service: 7 }, { deliveryAddressType: 3, lattitude: 23.78 }],
  ])('a garage finds the way to a service %s', async (_where, change, point) => {
    const { RequestId: serviceRequestId = 0 } = await place({ ...here, ...change });
    expect(await call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId }, customer)).toMatchObject(point);
  });

  test('its garage reads what the customer has written', async () => {
    const { RequestId: serviceRequestId = 0 } = await place({ note: 'It squeaks', provider: 2087 });
    const { additionalInformations } = await call('GET_ORDER_PROCESS_HISTORY', { serviceRequestId }, technician);
    // The note becomes a problem numbered after those already ticked. Here there are none, so it
    // is the first.
    expect(additionalInformations).toMatchObject([{ AttributeName: 'Text_Problem1', AttributeValue: 'It squeaks' }]);
  });

  test('a garage that is not known is named as the reason', async () => {
    // The refusal carries a status of its own, by which this reason can be told from others.
    expect(await place({ provider: 9999 })).toMatchObject({ Success: false, Status: 'Provider_Not_Found' });
  });
});
