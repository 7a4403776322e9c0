import { onlineAmount, withGatewayFee } from '#/records/payments';
import { amountDue, settleOrder } from './areas/orders/payments';
import { findService } from './sample/catalogue';
import { noteInWallet, walletOf } from './wallets';
import type { World } from './world';

/** What somebody has to pay from outside his wallet. */
export interface Bill {
  phone: string;
  /** Opens the page of the card gateway. */
  token: string;
  /** With the gateway's fee; 0 when nothing is left to pay. */
  amount: number;
  settle: () => void;
}

/** The bill for an order or a recharge. */
export function billFor(requestId: number, world: World): Bill | undefined {
  const order = world.orders.find(({ RequestId }) => RequestId === requestId);
  if (order) {
    const fee = amountDue(order);
    return {
      phone: order.customer,
      token: order.LoginToken,
      amount: onlineAmount(fee, findService(order.ServiceId) ?? {}),
      settle: () => settleOrder(world, order, fee),
    };
  }
  const recharge = world.recharges.find(({ RequestId }) => RequestId === requestId);
  if (!recharge) return undefined;
  const { phone, LoginToken, amount, isPaid } = recharge;
  return {
    phone,
    token: LoginToken,
    amount: isPaid ? 0 : withGatewayFee(amount),
    settle() {
      recharge.isPaid = true;
      const wallet = walletOf(phone, world);
      world.credits[phone] = { ...wallet, userCredit: wallet.userCredit + amount };
      world.ledger.push({ phone, requestId, amount: -amount, by: 'recharge' });
      noteInWallet({ phone, requestId, ServiceId: null, amount, purse: 'userCredit' }, world);
    },
  };
}
