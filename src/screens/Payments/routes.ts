/*
 * Tells the navigator which screens belong to payments, with their titles and conditions. Each
 * screen sits behind a lazy import, so its module is loaded apart from this table.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { PaymentsParams } from '#/navigation/params/payments';
import { hasAccount } from '#/records/roles';

/**
 * The keys are the names that navigate is called with, such as "RechargeAmount" from the wallet's
 * header, and PaymentsParams ties them to their parameters. A key needn't match its module:
 * PaymentMethod opens RechargeMethod. The entries with "for" carry the hasAccount condition; the
 * selector, bKash, QR code and alternative pages have none.
 */
export const paymentsRoutes: Routes<PaymentsParams> = {
  Payment_Selector: { screen: lazy(() => import('./PaymentSelector')), title: 'payment_selector:title' },
  BkashPayment: {
    screen: lazy(() => import('./BkashPayment')),
    title: 'bkash:title',
    params: { amount: 0, requestId: 0, id: 0, recharge: false },
  },
  Wallet: { for: hasAccount, screen: lazy(() => import('./Wallet')), title: 'credit:title', outside: true },
  TransactionDetails: {
    for: hasAccount,
    screen: lazy(() => import('./TransactionDetails')),
    title: 'transaction:title',
  },
  Recharge: {
    for: hasAccount,
    screen: lazy(() => import('./Recharge')),
    title: 'credit:recharge',
    shown: 'animated',
    outside: true,
  },
  RechargeAmount: {
    for: hasAccount,
    screen: lazy(() => import('./RechargeAmount')),
    title: 'credit:recharge',
    shown: 'animated',
  },
  PaymentMethod: {
    for: hasAccount,
    screen: lazy(() => import('./RechargeMethod')),
    title: 'credit:recharge',
    shown: 'animated',
    params: { id: null, amount: null },
  },
  VezizIdidPayment: { screen: lazy(() => import('./VezizIdidPayment')), title: 'payment_selector:title' },
  AlternativePayment: { screen: lazy(() => import('./AlternativePayment')), title: 'payment_selector:title' },
};
