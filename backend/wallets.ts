import type { World } from './world';
import type { WalletEntry } from './worlds/payments';

export const walletOf = (phone: string, { credits }: World) => credits[phone] ?? { balance: 0, userCredit: 0 };

/** Puts an amount into a wallet, or takes it out, and notes that. */
export function moveMoney(entry: Omit<WalletEntry, 'date'>, world: World) {
  const { phone, purse, amount } = entry;
  const wallet = walletOf(phone, world);
  world.credits[phone] = { ...wallet, [purse]: wallet[purse] + amount };
  world.walletEntries.push({ ...entry, date: new Date().toISOString() });
}
