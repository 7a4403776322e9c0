import type { World } from './world';
import type { WalletEntry } from './worlds/payments';

export const walletOf = (phone: string, { credits }: World) => credits[phone] ?? { balance: 0, userCredit: 0 };

export const noteInWallet = (entry: Omit<WalletEntry, 'date'>, { walletEntries }: World) =>
  walletEntries.push({ ...entry, date: new Date().toISOString() });
