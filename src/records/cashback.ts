import { parseStored } from '#/records/json';

/** How much of a service's price comes back to the customer: a fixed amount, or a percentage up to a limit. */
interface GeneralCashbackRule {
  IsPercent?: boolean;
  Percentage?: number;
  MaxCashbackAmountForPercent?: number | null;
  FixedCashbackAmount?: number;
}

/**
 * The cashback on a service in taka, if there is any. A percentage from the static settings takes the place of the
 * service's own rule, and knows no limit.
 */
export function getGcb(
  discountedPrice: number,
  price: number,
  GeneralCashBackJson: string | null | undefined,
  settingsPercent?: number | null,
): number | undefined {
  const base = Math.min(discountedPrice, price);
  if (settingsPercent) return (settingsPercent * base) / 100;
  const [rule = {}] = parseStored<GeneralCashbackRule[]>(GeneralCashBackJson) ?? [];
  if (!rule.IsPercent) return rule.FixedCashbackAmount;
  return Math.min(((rule.Percentage ?? 0) * base) / 100, rule.MaxCashbackAmountForPercent ?? Infinity);
}
