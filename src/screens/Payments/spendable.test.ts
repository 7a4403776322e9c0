/*
 * Checks which amount of the wallet may pay a service, by its rules and parent level.
 */
import { expect, test } from 'vitest';
import { spendable } from './spendable';

const [cashback, recharge] = [{ CanBePaidWithCashBack: true }, { CanBePaidWithRecharge: true }];
const wallet = { balance: 20, userCredit: 150.75 };

// Both balances together give 170, not 170.75, since each is cut to whole taka before adding.
test.each([
  [[cashback], 0, 20],
  [[recharge], 0, 150.75],
  [[{ ...cashback, ...recharge }], 0, 170],
  [[{}, cashback], 0, undefined],
  [[], 0, undefined],
  [[cashback], 266, undefined],
])('by the rules %j, below service %d, the wallet has %d', (rules, ParentLevel, amount) =>
  expect(spendable({ ParentLevel, GeneralCashBackJson: JSON.stringify(rules) }, wallet)?.amount).toBe(amount),
);
