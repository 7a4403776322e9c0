/** Payments, under the names that the wire uses. */

/** What bKash tells of a payment that the customer has agreed to. */
export interface BkashTransaction {
  paymentID: string;
  /** Only "Completed" is paid. */
  transactionStatus: string;
  trxID: string;
  amount: string;
  /** The request that was paid: an order, or a recharge of the wallet. */
  merchantInvoiceNumber: string;
}

/** bKash answers without the usual envelope, and says here why it declines. */
export interface BkashRefusal {
  errorMessage?: string;
}

/** What the wallet holds, in taka. */
export interface CreditBalance {
  /** Earned as cashback. */
  balance?: number;
  /** Paid in. */
  userCredit?: number;
}

/** An amount with the 2.5 % that a payment by card or bKash costs. */
export const withGatewayFee = (amount: number) => (amount * 1025) / 1000;

/** What an order costs in whole taka when it is paid by card or bKash. */
export const onlineAmount = (fee: number, { ChargeGatewayFee }: { ChargeGatewayFee?: boolean | null }) =>
  Math.trunc(ChargeGatewayFee ? withGatewayFee(fee) : fee);
