import { parseStored } from '#/records/json';
import type { StaticConfigEntry } from './accounts';

/** What the back end tunes in the running app. A setting that is absent counts as off, zero or empty. */
export interface StaticConfig {
  /** Services with a cashback of their own, in percent of the price. */
  CashBackJsonInOtherServicesForSteadix?: { ServiceId: number; CashBackPercent: number }[];
  CashbackForDigitalRefuel?: boolean;
  CashbackPercentageDigitalRefuel?: number;
  /** One car wash is free for every so many. */
  FreeCarWashOnNOrder?: number;
  /** How many seconds a garage waits for the customer's answer to a job card. */
  JobCardGarageRecieveTimeOut?: number;
  RepairCashbackPercent?: number;
  SubscriptionDiscountPercentageForLaterPayment?: number;
  /** The home offers the driver monitoring. */
  ShowSteadixCard?: boolean;
  /** In percent of the supplier's price. */
  TorvanaCommissionForPartsBidding?: number;
  /** In days, for each yearly sign-up by an invited user. */
  YearlyRefrralBonusDaysForSteadix?: number;
  PilotraFullSolutionPackagePrice?: number;
  PilotraPremiumYearlyFee?: number;
  /** The four prices of a month: of either pack, paid by the month or by the year. */
  PilotraStandardMonthlyFeeForMonthlyPaymentMode?: number;
  PilotraPremiumMonthlyFeeForMonthlyPaymentMode?: number;
  PilotraStandardMonthlyFeeForYearlyPaymentMode?: number;
  PilotraPremiumMonthlyFeeForYearlyPaymentMode?: number;
}

/** Null when the text can't be read. */
function valueOf({ ConfigurationType, ConfigurationValue }: StaticConfigEntry): unknown {
  switch (ConfigurationType) {
    case 'boolean':
      return ConfigurationValue === 'true';
    case 'number': {
      const number = parseInt(ConfigurationValue, 10);
      return Number.isNaN(number) ? null : number;
    }
    case 'json':
      return parseStored(ConfigurationValue);
    default:
      return ConfigurationValue;
  }
}

/** The active settings by their names; of two with one name the later counts. */
export const getStaticConfig = (entries: StaticConfigEntry[] | null | undefined): StaticConfig =>
  Object.fromEntries(
    (entries ?? [])
      .filter(({ IsActive }) => IsActive)
      .map((entry) => [entry.ConfigurationName, valueOf(entry)])
      .filter(([, value]) => value !== null),
  );
