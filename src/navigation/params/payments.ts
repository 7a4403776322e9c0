import type { AnyParams } from './any';

interface PaymentSelectorParams {
  /** The order to pay. All else about it is read anew. */
  id: number | string;
}

interface BkashPaymentParams {
  /** In taka, with the gateway's fee. */
  amount: number;
  /** The order to pay, or the recharge. */
  requestId: number;
  /** The service that is paid; a recharge has none. */
  id: number | null;
  recharge?: boolean;
}

interface PaymentMethodParams {
  /** The recharge to pay. */
  id: number | null;
  /** In taka, as typed. */
  amount: string | null;
}

export interface PaymentsParams {
  Payment_Selector: PaymentSelectorParams;
  BkashPayment: BkashPaymentParams | undefined;
  Wallet: AnyParams;
  TransactionDetails: { id: number };
  Recharge: AnyParams;
  RechargeAmount: AnyParams;
  PaymentMethod: PaymentMethodParams;
  VezizIdidPayment: { order?: { orderId: number | string; amountTaka: number | string } } | undefined;
  AlternativePayment: AnyParams;
}
