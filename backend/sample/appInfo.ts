/*
 * Builds the app information that the back end hands out: release number, highlighted service,
 * share rates and the settings. The settings are written as one typed object and turned into a
 * list of named entries, whose values travel as JSON text.
 */
import { expo } from '../../app.json';
import type { AppInfoRecord, StaticConfigEntry } from '#/records/accounts';
import { serviceIds } from '#/records/services';
import type { StaticConfig } from '#/records/staticConfig';

/**
 * Required makes the compiler ask for every setting, even those that StaticConfig leaves optional.
 */
const settings: Required<StaticConfig> = {
  CashBackJsonInOtherServicesForSteadix: [
    { ServiceId: serviceIds.engineServicing, CashBackPercent: 10 },
    { ServiceId: serviceIds.interiorCleaning, CashBackPercent: 10 },
    { ServiceId: serviceIds.polish, CashBackPercent: 10 },
  ],
  CashbackForDigitalRefuel: true,
  CashbackPercentageDigitalRefuel: 2,
  FreeCarWashOnNOrder: 5,
  JobCardGarageRecieveTimeOut: 300,
  RepairCashbackPercent: 5,
  SubscriptionDiscountPercentageForLaterPayment: 10,
  ShowSteadixCard: true,
  TorvanaCommissionForPartsBidding: 8,
  YearlyRefrralBonusDaysForSteadix: 30,
  PilotraFullSolutionPackagePrice: 6500,
  PilotraPremiumYearlyFee: 9600,
  PilotraStandardMonthlyFeeForMonthlyPaymentMode: 600,
  PilotraPremiumMonthlyFeeForMonthlyPaymentMode: 1000,
  PilotraStandardMonthlyFeeForYearlyPaymentMode: 450,
  PilotraPremiumMonthlyFeeForYearlyPaymentMode: 800,
};

/**
 * The type is told beside the text: 2 becomes "number" with "2", true becomes "boolean" with
 * "true", and the cashback list becomes "json", since typeof calls an array an object.
 */
const entryOf = ([ConfigurationName, value]: [string, unknown]): StaticConfigEntry => ({
  ConfigurationName,
  ConfigurationType: typeof value === 'object' ? 'json' : typeof value,
  ConfigurationValue: JSON.stringify(value),
  IsActive: true,
});

/**
 * The release number is read from app.json, so it follows the app's own versionCode.
 */
export const sampleAppInfo = (): AppInfoRecord => ({
  ReleaseNo: expo.android.versionCode,
  HealthCheckPrice: 0,
  HighlghtedServices: [
    {
      HightlightServiceId: serviceIds.refuel,
      ServiceName: 'ডিজিটাল রিফুয়েল',
      EnglishName: 'Digital Refuel',
      HighlightServiceTitle: 'Digital Refuel',
      HighlightServiceImageUrl: 'services/refuel_banner_bn.png',
      EnglishImageUrl: 'services/refuel_banner_en.png',
    },
  ],
  resourceShareComInfo: { DriverShareRate: 120, VehicleShareRate: 300, MinComForDriver: 10 },
  StaticConfigurations: Object.entries(settings).map(entryOf),
});
