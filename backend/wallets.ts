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

/** Undoes what came in, if it is still there. */
export function takeBack(entry: WalletEntry, world: World) {
  const { phone, purse, amount } = entry;
  const wallet = walletOf(phone, world);
  if (wallet[purse] < amount) return false;
  world.credits[phone] = { ...wallet, [purse]: wallet[purse] - amount };
  world.walletEntries = world.walletEntries.filter((one) => one !== entry);
  return true;
}
