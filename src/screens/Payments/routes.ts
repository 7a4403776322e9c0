import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { PaymentsParams } from '#/navigation/params/payments';

export const paymentsRoutes: Routes<PaymentsParams> = {
  Payment_Selector: { screen: lazy(() => import('./PaymentSelector')), title: 'payment_selector:title' },
  BkashPayment: {
    screen: lazy(() => import('./BkashPayment')),
    title: 'bkash:title',
    params: { amount: 0, requestId: 0, id: 0, recharge: false },
  },
  Wallet: { title: 'credit:title' },
  TransactionDetails: {},
  Recharge: { title: 'credit:recharge', shown: 'animated' },
  RechargeAmount: { title: 'credit:recharge', shown: 'animated' },
  PaymentMethod: { shown: 'animated', params: { id: null, amount: null } },
  VezizIdidPayment: {},
  AlternativePayment: {},
};
