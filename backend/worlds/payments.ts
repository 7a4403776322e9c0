import type { BkashTransaction } from '#/records/payments';
import { sampleWallet } from '../sample/wallet';

/** Money that moved: out of the customer's hand or wallet it counts positive, into his wallet negative. */
export interface Movement {
  phone: string;
  /** The order or recharge that it was for. */
  requestId: number;
  amount: number;
  /** The wallet pays with "cashback", or with the "credit" that a "recharge" brought. */
  by: 'card' | 'bkash' | 'cashback' | 'credit' | 'recharge';
}

/** Money that a customer wants to pay into his wallet. */
interface Recharge {
  RequestId: number;
  phone: string;
  amount: number;
  LoginToken: string;
  date: string;
  isPaid: boolean;
  /** The picture of a bank slip, which the office has yet to look at. */
  slip?: string;
}

/** What came into a wallet, or, counted negative, was paid with it. */
export interface WalletEntry {
  phone: string;
  requestId: number;
  /** None for a recharge. */
  ServiceId: number | null;
  date: string;
  amount: number;
  purse: 'balance' | 'userCredit';
}

/** It has its `trxID` once the money is taken. */
export interface BkashPayment extends BkashTransaction {
  phone: string;
  /** What it pays, without the gateway's fee. */
  due: number;
  /** The customer has confirmed it to bKash. */
  isAgreed: boolean;
  /** The money counts for its order or recharge. */
  isSettled: boolean;
}

export interface PaymentsWorld {
  /** By phone, what each user has to spend: cashback and coupons, and what he paid in. */
  credits: Record<string, { balance: number; userCredit: number }>;
  /** How the credits came about, the oldest first. */
  walletEntries: WalletEntry[];
  /** Every taka that moved, the oldest first. */
  ledger: Movement[];
  recharges: Recharge[];
  /** The oldest first. */
  bkashPayments: BkashPayment[];
}

export const paymentsWorld = (): PaymentsWorld => ({
  credits: { '01711000001': { balance: 50, userCredit: 1200 }, '01711000002': { balance: 0, userCredit: 340 } },
  walletEntries: sampleWallet(),
  ledger: [],
  recharges: [],
  bkashPayments: [],
});
