import { focusManager, onlineManager, useQuery } from '@tanstack/react-query';
import { taka } from '#/i18n/numbers';
import { textOf } from '#/i18n/texts';
import { amountsOf, isOnlyQuoted, type OrderListItem } from '#/records/orders';
import { isOfPayment, type BkashTransaction } from '#/records/payments';
import { bkashPayerNumber, hotline } from '#/settings';
import { forgetPayment, keepPayment, OPEN_PAYMENTS, openPayments, type OpenPayment } from '#/state/openPayments';
import { showToast } from '#/state/toast';
import { ask, askFlat, CallFailed, isRefusal, once, readNow } from './calls';
import { ApiEndpoints } from './endpoints';
import { renew } from './queries';

const { GET_MY_ORDERS } = ApiEndpoints;
const questionFor = (requestid: number) => ({ requestid, pageNumber: 1 });
const orderIn = ({ OrderList }: { OrderList?: OrderListItem[] | null }) =>
  OrderList ? (OrderList[0] ?? null) : noAnswer();

/** The order as it stands now; none when it is gone. */
export const readOrder = async (requestid: number) => orderIn(await readNow(GET_MY_ORDERS, questionFor(requestid)));

/** The same for the screen on which it is paid, which begins with a new answer whenever it is shown. */
export const useOrderToPay = (requestid: number) =>
  useQuery({
    queryKey: [GET_MY_ORDERS.url, 'to pay', requestid],
    queryFn: async () => orderIn(await ask(GET_MY_ORDERS, questionFor(requestid))),
    gcTime: 0,
  });

/** Why an order takes no money any more; nothing as long as it does. */
export function whyClosed(order: OrderListItem | null) {
  if (!order || order.StatusId === 'Cancelled') return { en: 'This order was cancelled', bn: 'এই অর্ডারটি বাতিল হয়েছে' };
  if (order.IsPaymentBeingConfirmed)
    return { en: 'A payment for this order is being confirmed', bn: 'এই অর্ডারের একটি পেমেন্ট নিশ্চিত করা হচ্ছে' };
  if (isOnlyQuoted(order)) return { en: 'This quotation hasn’t been chosen', bn: 'এই কোটেশনটি বেছে নেওয়া হয়নি' };
  if (amountsOf(order).due) return null;
  return { en: 'Nothing is left to pay for this order', bn: 'এই অর্ডারে আর কোনো পেমেন্ট বাকি নেই' };
}

/** The payments by bKash that are not settled. Nobody but the app's own screens changes them. */
export const useOpenPayments = (when = true) =>
  useQuery({
    queryKey: [OPEN_PAYMENTS],
    queryFn: openPayments,
    enabled: when,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

/** Has bKash prepare a payment. Without one, an earlier payment would be taken in its place. */
export async function createPayment({ requestId, amount }: Pick<OpenPayment, 'requestId' | 'amount'>) {
  const asked = { phoneNumber: bkashPayerNumber, amount: String(amount), invoiceNumber: String(requestId) };
  const created = await askFlat(ApiEndpoints.BKASH_CREATE_PAYMENT, asked);
  if (!created.paymentID) throw new CallFailed(undefined, true);
  return created;
}

/**
 * Brings a payment to its end from wherever it stopped. It can be tried as often as needed: bKash takes the money of one
 * payment once, and the back end counts it once. What bKash said of it comes back, unless the order turned out to be
 * paid.
 */
export const settlePayment = (agreed: OpenPayment) =>
  once(['payment', agreed.requestId], async () => {
    const open = (await openPayments()).find(({ requestId }) => requestId === agreed.requestId);
    // What came to its end elsewhere in the app is asked for again.
    const payment = open ?? { ...agreed, isUnsent: false };
    const transaction = payment.transaction ?? (await execute(payment));
    if (transaction) {
      await keepPayment({ ...payment, transaction });
      await confirm(transaction);
    }
    await forgetPayment(payment);
    // It was paid before, and may show otherwise here.
    if (!transaction) void renew('order');
    return transaction;
  });

/**
 * Asks again when the network is back, and when the app comes back to the front: a bad network loses answers without ever
 * being gone.
 */
export function whenBack(settle: () => void) {
  const again = (isBack: boolean) => isBack && settle();
  const ends = [onlineManager.subscribe(again), focusManager.subscribe(again)];
  return () => ends.forEach((end) => end());
}

/** What was open when the app was killed, or its user signed out, comes to its end; he hears of what came to nothing. */
export async function settleOpen() {
  for (const payment of await openPayments())
    await settlePayment(payment).catch((error) => {
      const sum = taka(payment.amount);
      const which = textOf({ en: `Your bKash payment of ${sum}`, bn: `আপনার ${sum} এর বিকাশ পেমেন্ট` });
      if (isRefusal(error)) showToast(`${which}: ${error.message}`);
    });
}

/**
 * Has the money taken, of the payment that was created last: the app creates none while another has no answer. Nothing
 * comes back when the order is paid: by this payment, whose answer was lost, or from another phone.
 */
async function execute(payment: OpenPayment) {
  if (!payment.recharge) {
    const order = await readOrder(payment.requestId).catch(noAnswer);
    if (order?.Paid) return null;
    const closed = whyClosed(order);
    // What is being confirmed may be this very payment.
    if (closed && (payment.isUnsent || !order?.IsPaymentBeingConfirmed)) return drop(payment, textOf(closed));
  }

  await keepPayment({ ...payment, isUnsent: false });
  const transaction = await askFlat(ApiEndpoints.BKASH_EXECUTE_PAYMENT, {}).catch((error) =>
    // Whoever has to sign in anew has heard nothing of the payment.
    isRefusal(error) && error.message !== 'AUTH_FAILED' ? giveUp(payment, error.message) : noAnswer(),
  );
  if (!transaction) return null;
  if (!transaction.paymentID) return noAnswer();
  if (transaction.transactionStatus !== 'Completed') return giveUp(payment, textOf('bkash:failed'));
  if (!isOfPayment(transaction, payment)) return dropFor(transaction, payment);
  return transaction;
}

/** bKash takes no money for it. Another phone may have been quicker, and then there is nothing to give up. */
async function giveUp(payment: OpenPayment, why: string) {
  const order = payment.recharge ? null : await readOrder(payment.requestId).catch(noAnswer);
  if (order?.Paid) return null;
  return order?.IsPaymentBeingConfirmed ? noAnswer() : drop(payment, why);
}

/** Nothing was said about the money: the payment stays open. */
function noAnswer(): never {
  throw new CallFailed(undefined, false);
}

/** Gives a payment up, and says whether its money may be gone: it was asked for before, and no answer came. */
async function drop(payment: OpenPayment, why: string, instead?: OpenPayment): Promise<never> {
  await forgetPayment(payment);
  if (instead) {
    await keepPayment(instead);
    void settlePayment(instead).catch(() => {});
  }
  const money = payment.isUnsent
    ? { en: 'No money was taken for it.', bn: 'এর জন্য কোনো টাকা কাটা হয়নি।' }
    : {
        en: `If money was taken for it, please call ${hotline}.`,
        bn: `এর জন্য টাকা কাটা হয়ে থাকলে ${hotline} এ কল করুন।`,
      };
  throw new CallFailed(`${why}\n${textOf(money)}`.trim(), true);
}

/** On another phone a later payment was created, and taken. That money counts for what it was for. */
function dropFor(transaction: BkashTransaction, payment: OpenPayment) {
  const [requestId, amount] = [Number(transaction.merchantInvoiceNumber), Number(transaction.amount)];
  const sum = taka(amount);
  const why = {
    en: `bKash has completed another payment: ${sum} (#${requestId}).`,
    bn: `বিকাশ অন্য একটি পেমেন্ট সম্পন্ন করেছে: ${sum} (#${requestId})।`,
  };
  return drop(payment, textOf(why), { requestId, amount, recharge: false, transaction });
}

/** The money is taken: whatever goes wrong here, the payment hasn't failed. */
async function confirm({ trxID, amount, merchantInvoiceNumber }: BkashTransaction) {
  const asked = { TransactionId: trxID, Amount: amount, OrderId: merchantInvoiceNumber };
  const { Success } = await askFlat(ApiEndpoints.BKASH_VERIFY_AFTER_PAYMENT, asked).catch(noAnswer);
  if (!Success) noAnswer();
}
