/*
 * Checks over HTTP that a bKash payment and the other ways to pay or change an order don't get in
 * each other's way. The helper agreed brings an order to the point where only the execution is
 * missing. The tests then either execute it and try everything else, or change the order first and
 * expect the execution to be refused. They share one backend, and the later cases count on the
 * ledger line left by the first test.
 */
import { afterAll, expect, test } from 'vitest';
import { ApiEndpoints, type EndpointName } from '#/api/endpoints';
import { orderSteps } from '#/records/orders';
import { serviceIds } from '#/records/services';
import { startCalled } from '../../caller';
import { newOrder } from '../../sample/orders';

const customer = '01711000001';
const technician = '01711000003';
const { url, world, close } = await startCalled();
afterAll(close);

const post = async (path: string, body: object = {}) =>
  (await fetch(url + path, { method: 'POST', body: JSON.stringify(body) })).text();
/** The calls of bKash answer without an envelope. */
const call = async (name: EndpointName, sent: object = {}, authtoken = customer) =>
  JSON.parse(await post(new URL(ApiEndpoints[name].url).pathname, { ...sent, authtoken }));
/**
 * Only these two fields are compared, so a refusal may carry others.
 */
const refusal = (errorMessage: string) => expect.objectContaining({ Success: false, errorMessage });

/** An order of ৳1,000, whose customer has confirmed its payment to bKash. */
async function agreed(id: number) {
  world.orders.push(newOrder(id, customer, { ServiceId: serviceIds.fitnessHelp, fee: 1000, technician }));
  // The fee of 1000 is charged as 1025, which includes the gateway's 2.5 percent.
  const { paymentID } = await call('BKASH_CREATE_PAYMENT', { amount: 1025, invoiceNumber: id });
  await post(`/bkash/agreed/${paymentID}`);
  // The order itself is returned, not a copy, so a test can change it in the backend's world and
  // look at its payments later.
  return world.orders.at(-1)!;
}

test('as long as money is being confirmed, its order is neither paid in another way nor cancelled', async () => {
  const order = await agreed(9001);
  await call('BKASH_EXECUTE_PAYMENT');
  const step = { requestid: 9001, statusid: orderSteps.cancelled, imageUrl: null, voiceUrl: null, statusNote: '' };
  const cash = { ServiceRequestId: 9001, Amount: '500', PaymentMethod: 'cash' };
  // Each way is tried by the person who would use it: the customer pays, the technician cancels or
  // reports cash.
  for (const [name, sent, phone] of [
    ['PAY_BY_CREDIT_POINT', { serviceRequestId: 9001 }, customer],
    ['BKASH_CREATE_PAYMENT', { amount: 1025, invoiceNumber: 9001 }, customer],
    ['UPDATE_SERVICE_STATUS', step, technician],
    ['SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER', cash, technician],
  ] as const)
    expect(await call(name, sent, phone)).toEqual(refusal('A payment is being confirmed. Please wait a moment.'));
  // The card page is opened with the order's own token and answers with a page, so its text is
  // searched instead of parsed.
  const card = `Token=${order.LoginToken}&RequestId=9001&PaymentAmount=1,025`;
  expect(await post(`/home/PayByToken?${card}`)).toContain('A payment is being confirmed. Please wait a moment.');

  // The next payment leaves nobody who could still ask for this one.
  await agreed(9002);
  // Order 9001 was executed but never verified. Creating the payment for 9002 settles it, with the
  // 1000 due and not the 1025 charged.
  expect(order.payments).toMatchObject([{ amount: 1000 }]);
});

test.each<[string, (order: Awaited<ReturnType<typeof agreed>>) => unknown]>([
  ['This order was cancelled', ({ steps }) => steps.push({ StatusId: orderSteps.cancelled, When: '', ImageUrl: null })],
  ['This has been paid already', ({ payments }) => payments.push({ gateway: 'cash', amount: 1000, date: '' })],
  ['The amount to pay has changed', (order) => (order.fee = 900)],
])('no money is taken any more: %s', async (reason, change) => {
  // Every case adds an order, so the growing length gives each one an id of its own. The change
  // comes after the customer's agreement and before the execution.
  change(await agreed(9003 + world.orders.length));
  expect(await call('BKASH_EXECUTE_PAYMENT')).toEqual(refusal(reason));
  // The single line is that of order 9001 from the first test, so a refused execution has added
  // nothing. Run without that test, this would fail.
  expect(world.ledger).toHaveLength(1);
});
