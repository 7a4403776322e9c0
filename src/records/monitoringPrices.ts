import { generalCashbackText, getGcb } from './cashback';
import { sxPack, sxPlan, type SxPack, type SxPlan } from './monitoring';
import type { ServiceRecord } from './services';
import type { StaticConfig } from './staticConfig';

/** What of the monitoring is wanted. */
export interface Package {
  pack: SxPack;
  plan: SxPlan;
  /** With a phone for the driver, its charger and its holder. */
  isFull: boolean;
}

const feesOf = (pack: SxPack, service: ServiceRecord | undefined, settings: StaticConfig) =>
  pack === sxPack.premium
    ? {
        year: settings.PilotraPremiumYearlyFee,
        byTheMonth: settings.PilotraPremiumMonthlyFeeForMonthlyPaymentMode,
        byTheYear: settings.PilotraPremiumMonthlyFeeForYearlyPaymentMode,
      }
    : {
        year: service?.OriginalPrice,
        byTheMonth: settings.PilotraStandardMonthlyFeeForMonthlyPaymentMode,
        byTheYear: settings.PilotraStandardMonthlyFeeForYearlyPaymentMode,
      };

/** What an order says of it, by the names that the office reads. */
export const packageTold = ({ pack, plan, isFull }: Package) => ({
  'Pilotra_Full Solution': isFull && plan !== sxPlan.trial ? 'Yes' : 'No',
  SteadixSubscriptionPlan: plan,
  SteadixSubscriptionType: pack,
});

/** What the monitoring costs, in taka. A figure that the back end doesn't name is null. */
export function monitoringPrices(
  { pack, plan, isFull }: Package,
  service: ServiceRecord | undefined,
  settings: StaticConfig,
) {
  const { year, byTheMonth, byTheYear } = feesOf(pack, service, settings);
  const kit = settings.PilotraFullSolutionPackagePrice;
  const subscription = {
    [sxPlan.trial]: 0,
    [sxPlan.monthly]: byTheMonth || null,
    [sxPlan.yearly]: byTheYear ? 12 * byTheYear : null,
  }[plan];
  const withKit = subscription !== null && kit ? subscription + kit : null;
  return {
    /** Of a year, as the package is praised; the order costs what its months do. */
    year: year || null,
    /** Of a month, by how it is paid. */
    byTheMonth: byTheMonth || null,
    byTheYear: byTheYear || null,
    /** What is to be paid for the order. */
    total: plan !== sxPlan.trial && isFull ? withKit : subscription,
    /** What of a year comes back as credit. */
    cashback: (service?.IsGeneralCashback && year && getGcb(year, year, service.GeneralCashBackJson)) || 0,
    cashbackText: service ? generalCashbackText(service) : '',
  };
}
