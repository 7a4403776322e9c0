/*
 * Checks what a package of the monitoring costs, what of it comes back as credit, and when there
 * is no price at all. Each case hands `monitoringPrices` a package, a service and the settings.
 * The service brings the standard pack's yearly fee and the cashback rule for either pack; the
 * other figures come from the settings.
 */
import { expect, test } from 'vitest';
import { sxPack, sxPlan } from '#/records/monitoring';
import type { ServiceRecord } from '#/records/services';
import type { StaticConfig } from '#/records/staticConfig';
import { monitoringPrices, type Package } from './monitoringPrices';

const { standard, premium } = sxPack;
const { trial, monthly, yearly } = sxPlan;

const settings: StaticConfig = {
  PilotraFullSolutionPackagePrice: 300,
  PilotraPremiumYearlyFee: 1500,
  PilotraStandardMonthlyFeeForMonthlyPaymentMode: 80,
  PilotraPremiumMonthlyFeeForMonthlyPaymentMode: 130,
  PilotraStandardMonthlyFeeForYearlyPaymentMode: 50,
  PilotraPremiumMonthlyFeeForYearlyPaymentMode: 100,
};
/**
 * A rule goes in as JSON text of a list; without one the cashback flag is off, too, so nothing
 * comes back.
 */
const service = (rule?: object) =>
  ({
    OriginalPrice: 600,
    IsGeneralCashback: !!rule,
    GeneralCashBackJson: rule && JSON.stringify([rule]),
  }) as ServiceRecord;

/** What a pack costs, whatever else is chosen. */
const fees = {
  [standard]: { year: 600, byTheMonth: 80, byTheYear: 50 },
  [premium]: { year: 1500, byTheMonth: 130, byTheYear: 100 },
};

test.each([
  [{ pack: standard, plan: yearly, isFull: false }, 600],
  [{ pack: standard, plan: yearly, isFull: true }, 900],
  [{ pack: standard, plan: monthly, isFull: false }, 80],
  [{ pack: standard, plan: monthly, isFull: true }, 380],
  [{ pack: premium, plan: yearly, isFull: false }, 1200],
  [{ pack: premium, plan: yearly, isFull: true }, 1500],
  [{ pack: premium, plan: monthly, isFull: false }, 130],
  [{ pack: standard, plan: trial, isFull: false }, 0],
  [{ pack: premium, plan: trial, isFull: true }, 0],
])('what %o costs', (wanted, total) => {
  // Premium by the year is 12 × 100 = 1200, though `year` says 1500; only the kit's 300 makes the
  // total 1500 again.
  expect(monitoringPrices(wanted, service(), settings)).toMatchObject({ ...fees[wanted.pack], total });
});

const percent = { IsPercent: true, Percentage: 10 };

// The percentage is of the yearly fee, not of the total: in the third row 10% of 600 is 60, where
// the total of 900 would give 90, still below the limit of 100.
test.each([
  [standard, { ...percent, MaxCashbackAmountForPercent: 50 }, 50, '10%'],
  [standard, { ...percent, MaxCashbackAmountForPercent: 60 }, 60, '10%'],
  [standard, { ...percent, MaxCashbackAmountForPercent: 100 }, 60, '10%'],
  [premium, { ...percent, MaxCashbackAmountForPercent: 1000 }, 150, '10%'],
  [premium, { IsPercent: false, FixedCashbackAmount: 200 }, 200, '৳200'],
  [standard, undefined, 0, ''],
])('what comes back of a year in pack %i by %o', (pack, rule, cashback, cashbackText) => {
  const wanted = { pack, plan: yearly, isFull: true };
  expect(monitoringPrices(wanted, service(rule), settings)).toMatchObject({ cashback, cashbackText });
});

test('what the back end names no price for has none, but for the trial', () => {
  const totalOf = (wanted: Partial<Package>, known: StaticConfig) =>
    monitoringPrices({ pack: standard, plan: yearly, isFull: true, ...wanted }, undefined, known).total;
  expect(totalOf({}, {})).toBeNull();
  // The subscription alone would be 600, but a total without the kit's price would be too low, so
  // it is null.
  expect(totalOf({}, { ...settings, PilotraFullSolutionPackagePrice: undefined })).toBeNull();
  expect(totalOf({ plan: monthly, isFull: false }, {})).toBeNull();
  expect(totalOf({ plan: trial }, {})).toBe(0);
});
