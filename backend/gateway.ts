/*
 * Serves the pages on which a payment is confirmed, working on the shared world. One route marks a
 * bKash payment as agreed and moves no money itself. The other shows a bill and takes the
 * customer's answer at the same address: its form names no action, so a press posts back to the
 * URL with the same query, and token and amount are checked anew each time. Only the answer "pay"
 * writes to the ledger and settles the bill.
 */
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';
import { toCustomLocaleString } from '#/i18n/numbers';
import { Refusal } from './answers';
import { billFor, openBillOf, type Bill } from './bills';
import type { World } from './world';

/**
 * Strings put into the template are escaped by html, while content made with html goes in as
 * markup. Without a status given, refusals go out with 200 as well.
 */
const page = (context: Context, title: string, content: unknown = '') =>
  context.html(
    html`<!doctype html>
      <meta name="viewport" content="width=device-width" />
      <title>Card payment</title>
      <style>
        body {
          max-width: 320px;
          margin: 15vh auto;
          padding: 0 16px;
          font: 16px/1.5 sans-serif;
          text-align: center;
        }
        button {
          width: 100%;
          min-height: 44px;
          margin-top: 12px;
          font: inherit;
        }
      </style>
      <h1>${title}</h1>
      ${content}`,
  );

/** The dialog of bKash tells that the customer has confirmed. */
const agree = (world: World) => (context: Context) => {
  // An unknown ID changes nothing and gets 404; agreeing twice leaves the same flag set.
  const payment = world.bkashPayments.find(({ paymentID }) => paymentID === context.req.param('paymentID'));
  if (payment) payment.isAgreed = true;
  return context.body(null, payment ? 204 : 404);
};

/** Stands in for the page of the card gateway: whoever opens it pays, is refused by his bank, or leaves. */
export const gateway = (world: World) =>
  new Hono().post('/bkash/agreed/:paymentID', agree(world)).on(['GET', 'POST'], '/home/PayByToken', async (context) => {
    const { Token, RequestId, PaymentAmount = '' } = context.req.query();
    const requestId = Number(RequestId);
    // Two quick presses come one after the other from here on.
    const { answer } = context.req.method === 'POST' ? await context.req.parseBody() : {};
    // Nothing from here to settle awaits, so a second press finds the bill as the first one left
    // it. An await in between would let both pass the checks before either has settled.
    let bill: Bill;
    try {
      if (billFor(requestId, world)?.token !== Token) throw new Refusal('There is nothing to pay');
      // The amount may come with separators: "1,500" is read as 1500.
      bill = openBillOf(Number(PaymentAmount.replaceAll(',', '')), requestId, world);
    } catch (refusal) {
      return page(context, (refusal as Refusal).message);
    }
    if (answer === 'leave') return page(context, 'Nothing was paid');
    if (answer === 'pay') {
      // Entered before settle runs, so the ledger holds the amount as it was found.
      world.ledger.push({ phone: bill.phone, requestId, amount: bill.amount, by: 'card' });
      bill.settle(bill.due);
      return page(context, 'Thank you for your payment');
    }
    // Reached by a plain GET, where answer is undefined, and after "refuse", which adds the alert
    // but keeps the buttons for another try.
    return page(
      context,
      `BDT ${toCustomLocaleString(bill.amount)}`,
      html`${answer === 'refuse' && html`<p role="alert">Your bank refused the payment</p>`}
        <form method="post">
          <button name="answer" value="pay">Pay</button>
          <button name="answer" value="refuse">Pay with a card that is refused</button>
          <button name="answer" value="leave">Leave</button>
        </form>`,
    );
  });
