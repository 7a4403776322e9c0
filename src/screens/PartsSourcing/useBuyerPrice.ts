import { priceWithCommission } from '#/records/bidding';
import { useAuth, useSettings } from '#/state/session';

/** What buyers pay for what suppliers ask; null as long as nobody knows the platform's commission. */
export function useBuyerPrice() {
  const { TorvanaCommissionForPartsBidding: percent } = useSettings();
  const isKnown = useAuth(({ appInfo }) => !!appInfo);
  return (price: number | string | null | undefined) => (isKnown ? priceWithCommission(price || 0, percent) : null);
}
