import { onlineAmount, withGatewayFee } from '#/records/payments';
import { Refusal } from './answers';
import { amountDue, checkConfirmed, settleOrder } from './areas/orders/payments';
import { isCancelled } from './areas/orders/steps';
import { findService } from './sample/catalogue';
import { moveMoney } from './wallets';
import type { World } from './world';

/** What somebody has to pay from outside his wallet. */
export interface Bill {
  phone: string;
  /** Opens the page of the card gateway. */
  token: string;
  /** What is left to pay, in taka. */
  due: number;
  /** The same with the gateway's fee. */
  amount: number;
  isCancelled?: boolean;
  /** Notes what was paid, without that fee. */
  settle: (paid: number) => void;
}

/** The bill for an order or a recharge. */
export function billFor(requestId: number, world: World): Bill | undefined {
  const order = world.orders.find(({ RequestId }) => RequestId === requestId);
  if (order) {
    const due = amountDue(order, world);
    return {
      phone: order.customer,
      token: order.LoginToken,
      due,
      amount: onlineAmount(due, findService(order.ServiceId) ?? {}),
      isCancelled: isCancelled(order),
      settle: (paid) => settleOrder(world, order, paid),
    };
  }
  const recharge = world.recharges.find(({ RequestId }) => RequestId === requestId);
  if (!recharge) return undefined;
  const { phone, LoginToken } = recharge;
  const due = recharge.isPaid ? 0 : recharge.amount;
  return {
    phone,
    token: LoginToken,
    due,
    amount: withGatewayFee(due),
    settle(amount) {
      recharge.isPaid = true;
      world.ledger.push({ phone, requestId, amount: -amount, by: 'recharge' });
      moveMoney({ phone, requestId, ServiceId: null, amount, purse: 'userCredit' }, world);
    },
  };
}

/** A bill that can be paid now. Whoever pays, in whatever way and on whatever phone, comes past here. */
export function openBill(requestId: number, world: World) {
  const bill = billFor(requestId, world);
  if (!bill) throw new Refusal('There is nothing to pay');
  checkConfirmed(requestId, world);
  if (bill.isCancelled) throw new Refusal('This order was cancelled');
  if (!bill.due) throw new Refusal('This has been paid already');
  return bill;
}

/** The same from outside the wallet, where the customer was told what it costs. */
export function openBillOf(amount: number, requestId: number, world: World) {
  const bill = openBill(requestId, world);
  if (bill.amount !== amount) throw new Refusal('The amount to pay has changed');
  return bill;
}
