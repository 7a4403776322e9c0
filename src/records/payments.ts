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

/** Whether bKash speaks of this payment. It may have cut the amount to whole poisha. */
export const isOfPayment = (
  { merchantInvoiceNumber, amount }: Pick<BkashTransaction, 'merchantInvoiceNumber' | 'amount'>,
  payment: { requestId: number; amount: number },
) => Number(merchantInvoiceNumber) === payment.requestId && Math.abs(Number(amount) - payment.amount) < 0.01;

/** What the wallet holds, in taka. */
export interface CreditBalance {
  /** Earned as cashback. */
  balance?: number;
  /** Paid in. */
  userCredit?: number;
}

/** Money that came into the wallet. */
export interface RechargeHistoryItem {
  /** The recharge, or the order that earned cashback. An order may earn more than once. */
  orderId: number;
  transactionDateTime: string;
  /** 7 for cashback; anything else is a recharge. */
  TransactionType: number;
  serviceName: string;
  serviceEnglishName: string;
  amount: number;
  /** It counts; until then it is looked at. */
  transactionStatus: boolean;
}

/** Money that the wallet has paid. */
export interface CreditDeductionItem {
  OrderId: number;
  TransactionDateTime: string;
  Name: string;
  EnglishName: string;
  /** Otherwise from what was paid in. */
  PaidFromCashBack: boolean;
  Amount: number;
  TransactionStatus: boolean;
}

/** An amount with the 2.5 % that a payment by card or bKash costs. */
export const withGatewayFee = (amount: number) => (amount * 1025) / 1000;

/** What an order costs in whole taka when it is paid by card or bKash. */
export const onlineAmount = (fee: number, { ChargeGatewayFee }: { ChargeGatewayFee?: boolean | null }) =>
  Math.trunc(ChargeGatewayFee ? withGatewayFee(fee) : fee);
