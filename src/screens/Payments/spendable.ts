import type { AppText } from '#/i18n/texts';
import { generalCashbackRule } from '#/records/cashback';
import type { CreditBalance } from '#/records/payments';
import type { ServiceRecord } from '#/records/services';

/** Its services are never paid with the wallet. */
const OUTSIDE_WALLET = 266;

/** The part of the wallet that may pay a service, and what it holds; null when the wallet may not pay it. */
export function spendable(
  { ParentLevel, GeneralCashBackJson }: Pick<ServiceRecord, 'ParentLevel' | 'GeneralCashBackJson'>,
  { balance = 0, userCredit = 0 }: CreditBalance,
): { label: AppText; amount: number } | null {
  const { CanBePaidWithCashBack, CanBePaidWithRecharge } = generalCashbackRule(GeneralCashBackJson);
  if (ParentLevel === OUTSIDE_WALLET) return null;
  if (CanBePaidWithCashBack && CanBePaidWithRecharge)
    return { label: 'payment_selector:cb', amount: Math.trunc(balance) + Math.trunc(userCredit) };
  if (CanBePaidWithCashBack) return { label: { en: 'Cashback Balance', bn: 'ক্যাশব্যাক ব্যালেন্স' }, amount: balance };
  if (CanBePaidWithRecharge) return { label: { en: 'Recharge Balance', bn: 'রিচার্জ ব্যালেন্স' }, amount: userCredit };
  return null;
}
