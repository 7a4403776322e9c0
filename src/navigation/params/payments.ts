import type { AnyParams } from './any';

export interface PaymentsParams {
  Payment_Selector: AnyParams;
  BkashPayment: AnyParams;
  Wallet: AnyParams;
  TransactionDetails: AnyParams;
  Recharge: AnyParams;
  RechargeAmount: AnyParams;
  PaymentMethod: AnyParams;
  VezizIdidPayment: AnyParams;
  AlternativePayment: AnyParams;
}
