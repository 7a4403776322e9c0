import type { Page } from '@playwright/test';
import { paymentTypes, type PaymentType } from '#/records/fuel';
import { splitPrice } from '#/records/jobCardMoney';
import { orderSteps } from '#/records/orders';
import { callsTo, writeCard } from '../backend/caller';
import { newOrder } from '../backend/sample/orders';
import type { Order } from '../backend/worlds/orders';
import { anotherPhone, expect, openScreens, press, test } from './app';

const [customer, technician, colleague] = ['01711000001', '01711000003', '01911330077'] as const;
const [cleaning, garage] = [3, 2087];
test.use({ user: customer });
test.setTimeout(180_000);

const open = (phone: Page, ...route: Parameters<typeof openScreens>[1][]) =>
  openScreens(phone, { name: 'Home_Screen' }, ...route);
const inTaka = (amount: number) => `৳${amount.toLocaleString('en')}`;
const sees = (phone: Page, amount: string) => expect(phone.getByText(amount, { exact: true }).first()).toBeVisible();

const item = (serviceId: number, englishName: string, price: number) => ({
  ...{ serviceId, englishName, serviceName: englishName, iconUrl: null },
  ...splitPrice(price, 10),
});

/**
 * What the garage's book says of each order: what it costs, what of that returns to the customer, and the nine tenths that
 * are the garage's.
 */
const book = {
  /** Cleaning for 2,500 and a wiper for 300; 1,000 in advance. A tenth of the cleaning returns. */
  9101: { price: 2800, credit: 250, earned: 2520 },
  /** The cleaning became cheaper than it was ordered. */
  9102: { price: 1500, credit: 150, earned: 1350 },
  /** Other work came in the place of the cleaning. Later its warranty was claimed, which a colleague looked after. */
  9103: { price: 4000, credit: 0, earned: 3600 },
  /** A wash for nothing. */
  9104: { price: 0, credit: 0, earned: 0 },
  /** Nothing could be done: the advance was given back, and the order was cancelled. It says what it would have cost. */
  9105: { price: 2500, credit: 0, earned: null },
};

test('what a garage’s book says of its month stands on all pages', async ({ page, backend }) => {
  const { world } = backend;
  const call = callsTo(backend);
  world.approvals[colleague] = 2;
  world.orders = [];

  const order = (id: number, details: Partial<Order>) =>
    world.orders.push(
      newOrder(id, customer, { garage, technician, vehicle: { id: 101, model: 'Allion' }, ...details }),
    );
  const step = (requestid: number, statusid: number) =>
    call('UPDATE_SERVICE_STATUS', { requestid, statusid, imageUrl: null, voiceUrl: null, statusNote: '' }, technician);
  const receive = (ServiceRequestId: number, Amount: string) =>
    call('SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', { ServiceRequestId, Amount, PaymentMethod: 'cash' }, technician);
  const cardOf = (id: number) => world.jobCards.findLast(({ ServiceRequestId }) => ServiceRequestId === id);
  const move = (id: number, JobStatus: number, phone: string = technician) =>
    call('UPDATE_JOB_CARD_STATUS', { Id: cardOf(id)!.Id, JobStatus }, phone);
  const write = (id: number, ...serviceList: object[]) => writeCard(call, world, id, serviceList);
  const agree = async (id: number, ...items: object[]) => {
    await write(id, ...items);
    await move(id, 2);
    await move(id, 5, customer);
  };

  for (const id of [9101, 9102, 9103, 9105]) order(id, { ServiceId: cleaning, fee: 2500, cashBack: 250 });
  order(9104, { ServiceId: 2, isFreeWash: true });
  await agree(9101, item(cleaning, 'Interior Cleaning', 2500), item(311, 'Wiper', 300));
  await receive(9101, '1000');
  await move(9101, 11);
  await agree(9102, item(cleaning, 'Interior Cleaning', 1500));
  await step(9102, orderSteps.done);
  await receive(9102, '1500');
  await agree(9103, item(311, 'Seats', 4000));
  await move(9103, 11);
  await move(9103, 14, customer);
  const ServiceProviderId = world.users[colleague]!.Id;
  await call('RE_ASSIGN_TECHNICIAN', { ServiceRequestId: 9103, ServiceProviderId }, technician);
  await step(9103, orderSteps.granted);
  await step(9104, orderSteps.done);
  await agree(9105, item(cleaning, 'Interior Cleaning', 2500));
  await receive(9105, '750');
  await move(9105, 8);
  await write(9105);
  await receive(9105, '0');
  await step(9105, orderSteps.cancelled);

  const office = await anotherPhone(page, '01711000004', backend);
  for (const phone of [page, office]) await phone.goto('/');
  for (const [id, { price, credit }] of Object.entries(book)) {
    await open(page, { name: 'OrderStatus', params: { reqId: Number(id) } });
    await expect(page.getByText(`[${id}]`)).toBeVisible();
    await sees(page, inTaka(price));
    await expect(page.getByRole('button', { name: /^৳.* Cashback$/ })).toHaveCount(credit ? 1 : 0);
    if (credit) await sees(page, inTaka(credit));
    await press(page, 'Print invoice');
    await expect(page.frameLocator('iframe').last().locator('body')).toContainText(`Total Payable Taka :${price}`);
  }

  const sums = Object.values(book);
  await open(page, { name: 'MyOrders_Screen' });
  for (const { price } of sums) if (price) await sees(page, inTaka(price));
  const credit = sums.reduce((sum, one) => sum + one.credit, 50);
  await open(page, { name: 'Wallet' });
  await expect(page.getByRole('button', { name: `Cashback ৳ ${credit}` })).toBeVisible();

  const sold = sums.flatMap(({ earned }) => earned ?? []);
  await open(office, { name: 'SPSalesReport' });
  await sees(office, `৳${sold.reduce((sum, earned) => sum + earned, 0)}`);
  await open(office, { name: 'Performance' });
  for (const earned of sold) await expect(office.getByText(`৳${earned}`, { exact: true })).toHaveCount(1);
  await expect(office.getByText(world.users[technician]!.Name!, { exact: true })).toHaveCount(sold.length);
});

test('what an owner and his pump have written down stands on the pages of both', async ({ page, backend }) => {
  const { world } = backend;
  const [attendant, driver] = ['01711000005', '01711000002'];
  const call = callsTo(backend);
  Object.assign(world, { orders: [], fuelSales: [], history: [] });
  world.credits[customer] = { balance: 50, userCredit: 5000 };

  const order = async (totalAmount: number) => {
    const userResponse = { rdFuelType: 'octane', rdVehicle: 101, city: 'Dhaka', area: 0, station: '0', totalAmount };
    await call('SAVE_DATA_FROM_JSON_UI', { serviceId: 196, appType: 'android', userResponse }, customer);
    return world.orders.at(-1)!.RequestId;
  };
  const sell = (vehicleId: number, price: string, paymentType: PaymentType, orderId = 0) => {
    const fuelFillingProof = `${vehicleId}-${price}.jpg`;
    const sale = { orderId, vehicleId, price, fuelType: 'octane', paymentType, fuelFillingProof };
    return call('COMPLETE_REFUELING_ORDER', sale, attendant);
  };
  await sell(101, '101', paymentTypes.cash);
  // Less than was ordered fits into the tank, and the answer to the sale is lost.
  const ordered = await order(2001);
  await sell(101, '1001', paymentTypes.balance, ordered);
  await sell(101, '1001', paymentTypes.balance, ordered);
  await sell(105, '3001', paymentTypes.cash);
  // Bought elsewhere by the driver, whose pictures the owner finds right.
  const orderId = await order(501);
  await call(
    'CHANGE_ORDER_STATUS',
    { orderId, fuelFillingProof: 'driver.jpg', fuelStationId: 7, OdometerImage: null },
    driver,
  );
  await call('VERIFY_VEZIZIDID_TRANSACTION', { serviceRequestId: orderId, verifiedByOwner: true }, customer);

  const station = await anotherPhone(page, attendant, backend);
  for (const phone of [page, station]) await phone.goto('/');
  await open(station, { name: 'VezizIdidSalesReport' });
  // Of each sale 97.5 %, in whole taka.
  for (const earned of [98, 976, 2926]) await expect(station.getByText(`৳${earned} (`)).toBeVisible();
  await sees(station, '৳4000');

  const bought = [101, 1001, 501];
  await open(page, { name: 'MyOrders_Screen' });
  for (const price of bought) await sees(page, inTaka(price));
  await open(page, { name: 'refuelingHistory', params: { vehicle: { Id: 101 } } });
  for (const price of bought) await expect(page.getByText(String(price))).toHaveCount(1);
  await open(page, { name: 'Wallet' });
  await expect(page.getByRole('button', { name: 'Cashback ৳ 80' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Recharge ৳ 3,999' })).toBeVisible();
});
