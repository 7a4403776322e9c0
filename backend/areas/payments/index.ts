/*
 * Takes payment for bills from the wallet or through bKash, and refuses when the open bill no
 * longer allows it. A wallet payment is checked, recorded and settled in one call. A bKash payment
 * is created, agreed to by the customer outside these calls, executed and then verified. Its
 * record in world.bkashPayments carries the state between the calls. Money taken by executing
 * reaches the bill through settle, either on verification or when the same phone creates its next
 * payment.
 */
import { randomUUID } from 'node:crypto';
import { generalCashbackRule } from '#/records/cashback';
import { Refusal, type Answers } from '../../answers';
import { billFor, openBill, openBillOf } from '../../bills';
import { findService } from '../../sample/catalogue';
import { moveMoney, walletOf } from '../../wallets';
import type { World } from '../../world';
import type { BkashPayment } from '../../worlds/payments';
import { findOwn } from '../orders/access';

export const payments = {
  GET_USER_CREDIT_BALANCE: (_sent, { world, phone }) => walletOf(phone, world),

  PAY_BY_CREDIT_POINT({ serviceRequestId, AmountDue }, caller) {
    const { world, phone } = caller;
    const order = findOwn(serviceRequestId, caller);
    const { due: fee, settle } = openBill(order.RequestId, world);
    // An app that sends the amount it showed is refused if the bill differs by now. One that sends
    // none pays whatever is due.
    if (AmountDue !== undefined && AmountDue !== fee) throw new Refusal('The amount to pay has changed');
    const rule = generalCashbackRule(findService(order.ServiceId)?.GeneralCashBackJson);
    const { balance, userCredit } = walletOf(phone, world);
    const cashback = rule.CanBePaidWithCashBack ? balance : 0;
    const credit = rule.CanBePaidWithRecharge ? userCredit : 0;
    // The app knows what the wallet holds, and says so in the language of its user.
    if (cashback + credit < fee) throw new Refusal('');

    // One of the two pays alone if it can.
    const fromCashback = cashback >= fee ? fee : credit >= fee ? 0 : cashback;
    // The rest comes from credit. With a fee of 1000, cashback of 400 and credit of 700, this
    // leaves 600. The check above guarantees that the credit covers it.
    const fromCredit = fee - fromCashback;
    const paid = { phone, requestId: order.RequestId };
    for (const [by, purse, amount] of [
      ['cashback', 'balance', fromCashback],
      ['credit', 'userCredit', fromCredit],
    ] as const) {
      if (!amount) continue;
      world.ledger.push({ ...paid, amount, by });
      moveMoney({ ...paid, ServiceId: order.ServiceId, amount: -amount, purse }, world);
    }
    // The bill is settled last, once the ledger and the wallet have been written. Every refusal in
    // this method comes before the first write, so a refused payment leaves no trace in them.
    settle(fee);
    return {};
  },

  BKASH_GET_GRANT_TOKEN: () => ({}),

  BKASH_CREATE_PAYMENT({ amount, invoiceNumber }, { world, phone }) {
    // What is charged and what counts toward the bill are two figures: a customer pays 1025 for an
    // order of 1000. Both are stored, since due is needed again when the payment is settled.
    const { due } = openBillOf(Number(amount), Number(invoiceNumber), world);
    // Nobody can ask for the earlier ones any more, so what was taken for them counts by itself.
    for (const earlier of world.bkashPayments) if (earlier.phone === phone && earlier.trxID) settle(earlier, world);
    const paymentID = randomUUID();
    world.bkashPayments.push({
      phone,
      paymentID,
      transactionStatus: 'Initiated',
      trxID: '',
      amount: String(amount),
      merchantInvoiceNumber: String(invoiceNumber),
      due,
      isAgreed: false,
      isSettled: false,
    });
    return { paymentID };
  },

  /** Takes the money of the payment that was created last. Asked again, it tells of the same payment. */
  BKASH_EXECUTE_PAYMENT(_sent, { world, phone }) {
    const payment = world.bkashPayments.findLast((one) => one.phone === phone);
    // This refuses both when the phone has no payment and when the latest one still lacks the
    // customer's agreement.
    if (!payment?.isAgreed) throw new Refusal('The payment was not confirmed');
    if (!payment.trxID) {
      const requestId = Number(payment.merchantInvoiceNumber);
      // The bill may have been cancelled, paid or changed since the payment was created. This is
      // called only for its refusal, and has to come before the trxID and the ledger are written,
      // so that no money is taken then.
      openBillOf(Number(payment.amount), requestId, world);
      Object.assign(payment, { trxID: randomUUID().slice(0, 8).toUpperCase(), transactionStatus: 'Completed' });
      world.ledger.push({ phone, requestId, amount: Number(payment.amount), by: 'bkash' });
    }
    const { paymentID, transactionStatus, trxID, amount, merchantInvoiceNumber } = payment;
    return { paymentID, transactionStatus, trxID, amount, merchantInvoiceNumber };
  },

  BKASH_VERIFY_AFTER_PAYMENT({ TransactionId, Amount, OrderId }, { world }) {
    const payment = world.bkashPayments.find(({ trxID }) => trxID && trxID === TransactionId);
    // Amount and order must both match the stored texts. A transaction that isn't found has no
    // amount and is refused by the same test.
    if (payment?.amount !== String(Amount) || payment.merchantInvoiceNumber !== String(OrderId))
      throw new Refusal('This payment was not found');
    settle(payment, world);
    return { Success: true };
  },
} satisfies Answers;

/** Money that was taken counts, once. */
function settle(payment: BkashPayment, world: World) {
  // The bill is credited with due and not with the amount charged. Both callers may reach the same
  // payment, so the flag decides which of them settles it.
  if (!payment.isSettled) billFor(Number(payment.merchantInvoiceNumber), world)?.settle(payment.due);
  payment.isSettled = true;
}
