/*
 * Turns short rows, grouped by phone number, into the wallet entries of the sample, with dates
 * counted back from now.
 */
import { serviceIds } from '#/records/services';
import type { WalletEntry } from '../worlds/payments';
import { daysAgo } from './days';

/**
 * A negative amount is money spent. The first wallet thus holds 420 - 420 + 50 = 50 as balance and
 * 4000 - 3999 + 1199 = 1200 as userCredit.
 */
type Sample = [days: number, purse: WalletEntry['purse'], amount: number, requestId: number, ServiceId?: number];

/** They add up to what each wallet holds. */
const samples: Record<string, Sample[]> = {
  '01711000001': [
    [82, 'balance', 420, 5001, serviceIds.engineServicing],
    [60, 'balance', -420, 4983, serviceIds.carWash],
    [41, 'userCredit', 4000, 880_104],
    [33, 'userCredit', -3999, 5002, 107],
    [20, 'balance', 50, 5003, serviceIds.bikeServicing],
    [16, 'userCredit', 1199, 880_131],
  ],
  '01711000002': [[25, 'userCredit', 340, 880_117]],
};

/**
 * Rows without a service get null.
 */
export const sampleWallet = (): WalletEntry[] =>
  Object.entries(samples).flatMap(([phone, entries]) =>
    entries.map(([days, purse, amount, requestId, ServiceId = null]) => ({
      phone,
      requestId,
      ServiceId,
      date: daysAgo(days),
      amount,
      purse,
    })),
  );
