import { expect, test } from 'vitest';
import { getGcb } from './cashback';

const percent = { IsPercent: true, Percentage: 10, MaxCashbackAmountForPercent: 50 };

test.each([
  ['a percentage up to its limit', [percent], undefined, 50],
  ['a percentage below its limit', [{ ...percent, MaxCashbackAmountForPercent: 200 }], undefined, 90],
  ['a percentage without a limit', [{ IsPercent: true, Percentage: 10 }], undefined, 90],
  ['the percentage of the settings before the own one', [percent], 20, 180],
  ['a fixed amount', [{ IsPercent: false, FixedCashbackAmount: 100 }], undefined, 100],
  ['nothing without a rule', [], undefined, undefined],
])('cashback: %s', (_what, rules, settingsPercent, amount) =>
  expect(getGcb(900, 1000, JSON.stringify(rules), settingsPercent)).toBe(amount),
);

test.each([null, 'null', '[{"IsPercent"'])('there is no cashback by the rule %j', (rule) =>
  expect(getGcb(900, 1000, rule)).toBeUndefined(),
);
