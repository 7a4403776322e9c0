/*
 * Follows wallet recharges through a running backend by card, by bKash and by a slip. Each test
 * asks for a request id first, then pays or sends the slip, and looks at the wallet, the ledger or
 * the stored recharge. The main concern is that money counts only at the right step and only once,
 * even when a step is repeated.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { startBackend } from '../../server';

const phone = '01711000001';
const backend = await startBackend();
afterAll(() => backend.close());
beforeEach(() => {
  // The backend runs on through all tests, so sessions, credits, ledger and recharges start afresh
  // before each one. As ids are derived from the number of recharges, they start over too.
  Object.assign(backend.world, { sessions: { token: phone }, credits: {}, ledger: [], recharges: [] });
});

const post = (path: string, body: object = {}) =>
  fetch(`${backend.url}${path}`, { method: 'POST', body: JSON.stringify(body) });
/** The id comes bare. */
const ask = async (amount: string) =>
  (await post(`/UserCredit/CreateServiceRequestForRecharge?Token=token&amount=${amount}`)).json();
/**
 * Undefined, not 0, as long as nothing has reached the wallet of this phone.
 */
const balance = () => backend.world.credits[phone]?.userCredit;

test('a recharge by card fills the wallet once, without the gateway’s fee', async () => {
  const requestId = await ask('500');
  const { url } = await post(`/UserCredit/RechargeBySSLCom?Token=token&RequestId=${requestId}`, { authtoken: 'token' });
  // A refusal leaves the recharge open, so the first payment after it still counts. The second
  // payment must change nothing.
  for (const answer of ['refuse', 'pay', 'pay'])
    await fetch(url, { method: 'POST', body: new URLSearchParams({ answer }) });
  expect(balance()).toBe(500);
  // The card is charged 500 plus 2.5 percent, which is 512.5. The line of -500 moves the recharge
  // out of the ledger into the wallet, and 12.5 remains as the fee.
  expect(await (await fetch(`${backend.url}/control/ledger`)).json()).toEqual([
    { phone, requestId, amount: 512.5, by: 'card' },
    { phone, requestId, amount: -500, by: 'recharge' },
  ]);
});

test('a recharge by bKash counts when it is confirmed, and once however often that is asked', async () => {
  const invoiceNumber = await ask('200');
  const call = async (name: string, body: object = {}) =>
    (await post(`/Payment/Bkash${name}`, { authtoken: 'token', ...body })).json();
  // The bare 200 is refused, because bKash has to be asked for the amount with the fee, 205.
  expect(await call('CreatePayment', { amount: 200, invoiceNumber })).toMatchObject({ Success: false });
  const { paymentID } = await call('CreatePayment', { amount: 205, invoiceNumber });
  // Nothing can be executed before the customer has agreed.
  expect(await call('ExecutePayment')).toMatchObject({ Success: false });
  await post(`/bkash/agreed/${paymentID}`);
  const { trxID, amount } = await call('ExecutePayment');
  // Executing takes the money, but the wallet is filled only by the verification.
  expect(balance()).toBeUndefined();
  const confirmation = { TransactionId: trxID, Amount: amount, OrderId: String(invoiceNumber) };
  // A confirmation with another amount is refused and must not use up the payment, which the right
  // one settles next.
  expect(await call('VerifyAfterPayment', { ...confirmation, Amount: '2050' })).toMatchObject({ Success: false });
  for (let turn = 0; turn < 2; turn++)
    expect(await call('VerifyAfterPayment', confirmation)).toEqual({ Success: true });
  expect(balance()).toBe(200);
});

test('a slip waits for the office', async () => {
  const requestId = await ask('300');
  const path = `/UserCredit/UpdateServiceRequestForRecharge?Token=token&serviceRequestId=${requestId}&imageUrl=slip.jpg`;
  expect(await (await post(path)).json()).toEqual({ Data: { Success: true } });
  // Sending a slip only attaches it. The recharge remains unpaid.
  expect(backend.world.recharges).toMatchObject([{ isPaid: false, slip: 'slip.jpg' }]);
  expect(await ask('-7')).toMatchObject({ Success: false });
});
