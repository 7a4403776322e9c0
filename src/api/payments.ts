import { useQuery } from '@tanstack/react-query';
import type { BkashTransaction } from '#/records/payments';
import { forgetPayment, keepPayment, OPEN_PAYMENTS, openPayments, type OpenPayment } from '#/state/openPayments';
import { askFlat, CallFailed, isRefusal, once, readNow } from './calls';
import { ApiEndpoints } from './endpoints';
import { readAgain } from './queries';

export async function isPaid(requestid: number) {
  const { OrderList } = await readNow(ApiEndpoints.GET_MY_ORDERS, { requestid, pageNumber: 1 });
  return !!OrderList?.[0]?.Paid;
}

/** Orders and the wallet on other screens are read again. */
export function showPaid() {
  const { GET_MY_ORDERS, GET_USER_CREDIT_BALANCE, GET_USER_CREDIT_HISTORY } = ApiEndpoints;
  void readAgain(GET_MY_ORDERS, GET_USER_CREDIT_BALANCE, GET_USER_CREDIT_HISTORY);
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

/**
 * Brings a payment to its end from wherever it stopped. It can be tried as often as needed: bKash takes the money of one
 * payment once, and the back end counts it once.
 */
export const settlePayment = (agreed: OpenPayment) =>
  once(['payment', agreed.requestId], async () => {
    const payment = (await openPayments()).find(({ requestId }) => requestId === agreed.requestId) ?? agreed;
    const transaction = payment.transaction ?? (await execute(payment));
    if (transaction) {
      await keepPayment({ ...payment, transaction });
      await confirm(transaction);
    }
    await forgetPayment(payment);
    showPaid();
  });

/** After a restart: money that was taken before it counts now. */
export async function settleTaken() {
  const taken = (await openPayments()).filter(({ transaction }) => transaction);
  await Promise.allSettled(taken.map(settlePayment));
}

/** Has the money taken; nothing when the order was paid in another way since the customer agreed. */
async function execute(payment: OpenPayment) {
  if (!payment.recharge && (await isPaid(payment.requestId))) return null;
  try {
    const transaction = await askFlat(ApiEndpoints.BKASH_EXECUTE_PAYMENT, {});
    // Such an answer says nothing about the money.
    if (!transaction.paymentID) throw new CallFailed(undefined, false);
    if (transaction.transactionStatus !== 'Completed') throw new CallFailed(undefined, true);
    return transaction;
  } catch (error) {
    if (isRefusal(error)) await forgetPayment(payment);
    throw error;
  }
}

/** The money is taken: whatever goes wrong here, the payment hasn't failed. */
async function confirm({ trxID, amount, merchantInvoiceNumber }: BkashTransaction) {
  const asked = { TransactionId: trxID, Amount: amount, OrderId: merchantInvoiceNumber };
  const reply = await askFlat(ApiEndpoints.BKASH_VERIFY_AFTER_PAYMENT, asked).catch(() => null);
  if (!reply?.Success) throw new CallFailed(undefined, false);
}
