import type { AnyParams } from './any';

export interface PaymentSelectorParams {
  /** The order to pay. All else about it is read anew. */
  id: number | string;
}

export interface BkashPaymentParams {
  /** In taka, with the gateway's fee. */
  amount: number;
  /** The order to pay, or the recharge. */
  requestId: number;
  /** The service that is paid; a recharge has none. */
  id: number | null;
  recharge?: boolean;
}

export interface PaymentsParams {
  Payment_Selector: PaymentSelectorParams;
  BkashPayment: BkashPaymentParams | undefined;
  Wallet: AnyParams;
  TransactionDetails: AnyParams;
  Recharge: AnyParams;
  RechargeAmount: AnyParams;
  PaymentMethod: AnyParams;
  VezizIdidPayment: AnyParams;
  AlternativePayment: AnyParams;
}
