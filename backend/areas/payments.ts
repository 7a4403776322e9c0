/*
 * Takes payment for orders from the wallet of the caller or through bKash. The wallet pays in a
 * single call, which writes the ledger, the wallet and the order together. A bKash payment takes
 * three calls in a fixed order: creating stores it, executing enters the money in the ledger, and
 * verifying settles the bill. These calls share the records in world.bkashPayments, whose trxID
 * and isSettled tell how far a payment has come.
 */
import { randomUUID } from 'node:crypto';
import { generalCashbackRule } from '#/records/cashback';
import { Refusal, type Answers } from '../answers';
import { billFor } from '../bills';
import { findService } from '../sample/catalogue';
import { noteInWallet, walletOf } from '../wallets';
import { findOwn } from './orders/access';
import { amountDue, settleOrder } from './orders/payments';

export const payments = {
  GET_USER_CREDIT_BALANCE: (_sent, { world, phone }) => walletOf(phone, world),

  PAY_BY_CREDIT_POINT({ serviceRequestId }, caller) {
    const { world, phone } = caller;
    const order = findOwn(serviceRequestId, caller);
    const fee = amountDue(order);
    if (!fee) throw new Refusal('This order is paid already');
    const rule = generalCashbackRule(findService(order.ServiceId)?.GeneralCashBackJson);
    const { balance, userCredit } = walletOf(phone, world);
    // A purse that the service doesn't accept counts as empty, so it can neither cover the fee nor
    // be drawn on.
    const cashback = rule.CanBePaidWithCashBack ? balance : 0;
    const credit = rule.CanBePaidWithRecharge ? userCredit : 0;
    if (cashback + credit < fee) throw new Refusal('Insufficient balance');

    // One of the two pays alone if it can.
    const fromCashback = cashback >= fee ? fee : credit >= fee ? 0 : cashback;
    // For a fee of 1000, cashback of 300 and credit of 800 pay 300 and 700. Had the credit been
    // 1200, it would pay all 1000 and the cashback would stay untouched.
    const fromCredit = fee - fromCashback;
    const paid = { phone, requestId: order.RequestId };
    for (const [by, purse, amount] of [
      ['cashback', 'balance', fromCashback],
      ['credit', 'userCredit', fromCredit],
    ] as const) {
      // A purse that pays nothing leaves no line in the ledger or the wallet history.
      if (!amount) continue;
      world.ledger.push({ ...paid, amount, by });
      noteInWallet({ ...paid, ServiceId: order.ServiceId, amount: -amount, purse }, world);
    }
    // Both purses are written from the amounts read before the loop, including a purse that the
    // service doesn't accept, which keeps what it held.
    world.credits[phone] = { balance: balance - fromCashback, userCredit: userCredit - fromCredit };
    settleOrder(world, order, fee);
    return {};
  },

  BKASH_GET_GRANT_TOKEN: () => ({}),

  BKASH_CREATE_PAYMENT({ amount, invoiceNumber }, { world, phone }) {
    const due = billFor(invoiceNumber, world)?.amount;
    if (!due) throw new Refusal('There is nothing to pay');
    // The amount may arrive as text, so it is compared as a number.
    if (due !== Number(amount)) throw new Refusal('This is not the amount to pay');
    const paymentID = randomUUID();
    world.bkashPayments.push({
      phone,
      paymentID,
      transactionStatus: 'Initiated',
      trxID: '',
      amount: String(amount),
      merchantInvoiceNumber: String(invoiceNumber),
      isSettled: false,
    });
    return { paymentID };
  },

  /** Takes the money of the payment that was created last. Asked again, it tells of the same payment. */
  BKASH_EXECUTE_PAYMENT(_sent, { world, phone }) {
    const payment = world.bkashPayments.findLast((one) => one.phone === phone);
    if (!payment) throw new Refusal('There is no payment');
    // A trxID marks money already taken. Without this check, a repeated call would enter the same
    // payment in the ledger twice.
    if (!payment.trxID) {
      Object.assign(payment, { trxID: randomUUID().slice(0, 8).toUpperCase(), transactionStatus: 'Completed' });
      const requestId = Number(payment.merchantInvoiceNumber);
      world.ledger.push({ phone, requestId, amount: Number(payment.amount), by: 'bkash' });
    }
    const { paymentID, transactionStatus, trxID, amount, merchantInvoiceNumber } = payment;
    return { paymentID, transactionStatus, trxID, amount, merchantInvoiceNumber };
  },

  BKASH_VERIFY_AFTER_PAYMENT({ TransactionId, Amount, OrderId }, { world }) {
    const payment = world.bkashPayments.find(({ trxID }) => trxID && trxID === TransactionId);
    // An unknown transaction fails here too, since its missing amount never equals a text. Past
    // this line the payment exists.
    if (payment?.amount !== String(Amount) || payment.merchantInvoiceNumber !== String(OrderId))
      throw new Refusal('There is no such payment');
    // The flag keeps a repeated confirmation from settling the bill a second time, while the
    // answer remains a success.
    if (!payment.isSettled) billFor(Number(OrderId), world)?.settle();
    payment.isSettled = true;
    return { Success: true };
  },
} satisfies Answers;
