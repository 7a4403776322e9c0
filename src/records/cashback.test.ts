/*
 * Fixes the amounts of both kinds of cashback: the general one, which follows a service's rule or
 * the settings, and the one that a customer chooses as a percentage. Rules go in as JSON text, as
 * services carry them, so broken text is tried as well.
 */
import { expect, test } from 'vitest';
import { afterCashback, cashbackOptions, generalCashback, getGcb } from './cashback';

const percent = { IsPercent: true, Percentage: 10, MaxCashbackAmountForPercent: 50 };

// The percentage is taken of the lower price, 900: 10 % makes 90, which the limit cuts to 50. A
// missing limit counts as 0, hence nothing. Of several rules only the first applies.
test.each([
  ['a percentage up to its limit', [percent], undefined, 50],
  ['a percentage below its limit', [{ ...percent, MaxCashbackAmountForPercent: 200 }], undefined, 90],
  ['nothing by a percentage without a limit', [{ IsPercent: true, Percentage: 10 }], undefined, 0],
  ['the percentage of the settings before the own one', [percent], 20, 180],
  ['a fixed amount', [{ IsPercent: false, FixedCashbackAmount: 100 }, percent], undefined, 100],
  ['nothing without a rule', [], undefined, 0],
])('cashback: %s', (_what, rules, settingsPercent, amount) =>
  expect(getGcb(900, 1000, JSON.stringify(rules), settingsPercent)).toBe(amount),
);

// Whatever holds no usable rule must end as an empty one, which yields 0 rather than an exception.
test.each([null, 'null', '[null]', '{}', '[{"IsPercent"'])('there is no cashback by the rule %j', (rule) =>
  expect(getGcb(900, 1000, rule)).toBe(0),
);

test('cashback is not rounded', () => expect(getGcb(999, 999, null, 12.5)).toBe(124.875));

test('a service gives general cashback by its own rule, or because the settings say so', () => {
  const service = { Id: 3, GeneralCashBackJson: JSON.stringify([percent]) };
  // 20 % of 900 is 180; the service's own limit of 50 doesn't touch it.
  const settings = { CashBackJsonInOtherServicesForSteadix: [{ ServiceId: 3, CashBackPercent: 20 }] };
  expect(generalCashback({ ...service, IsGeneralCashback: true }, 900, {})).toBe(50);
  expect(generalCashback({ ...service, IsGeneralCashback: false }, 900, {})).toBe(0);
  expect(generalCashback({ ...service, IsGeneralCashback: false }, 900, settings)).toBe(180);
});

test.each([{}, 0, 'text', [null]])('settings that say %j give none', (setting) =>
  expect(
    generalCashback({ Id: 3, IsGeneralCashback: false }, 900, {
      CashBackJsonInOtherServicesForSteadix: setting as never,
    }),
  ).toBe(0),
);

// Numbers may come as texts but leave as numbers, and the order of the list is kept, since the
// first option is the preselected one.
test.each([
  ['[{"CashBackPercent":30,"DeliveryPeriod":7},{"CashBackPercent":"20","DeliveryPeriod":"5"}]', [30, 20], [7, 5]],
  ['[]', [], []],
  ['[{"Cash', [], []],
])('the options of %s', (CashBackPercentAndWaitingDaysJson, percentages, days) => {
  const options = cashbackOptions({ HasCashBack: true, CashBackPercentAndWaitingDaysJson });
  expect(options.map(({ value }) => value)).toEqual(percentages);
  expect(options.map(({ deliveryPeriod }) => deliveryPeriod)).toEqual(days);
});

// 1000 / 1.5 is 666.67, cut to 666 and raised by one: 667. The one is added to an even result too,
// so 150 gives 101. Both parts always add up to the total.
test.each([
  [1000, 50, 667, 333],
  [1000, 10, 910, 90],
  [150, 50, 101, 49],
  [1000, 0, 1000, 0],
  [0, 50, 0, 0],
])('of %i taka with %i%% cashback the customer pays %i', (total, chosen, pays, cashback) =>
  expect(afterCashback(total, chosen)).toEqual({ pays, cashback }),
);
