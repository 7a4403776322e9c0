/*
 * Checks how monitoringOf adds up the orders of a driver and of those he invited, and whom a
 * shared referral code reaches. The first three tests build a fresh world, push orders and
 * payments straight into it and read the result; the last one goes through a started server. Time
 * left is compared in rounded days, because the clock moves on between the steps.
 */
import { expect, test } from 'vitest';
import { sxPlan, type SxPlan } from '#/records/monitoring';
import { startCalled } from '../../caller';
import { DAY } from '../../sample/days';
import { newDriver } from '../../sample/drivers';
import { newOrder } from '../../sample/orders';
import { newWorld } from '../../world';
import { monitoringOf } from './subscription';

test('who invites others is monitored for longer, once they have paid', () => {
  const world = newWorld();
  const inviter = world.drivers[0]!;
  // He needn't be added to the world's drivers: monitoringOf takes the driver itself and finds his
  // orders by Id.
  const guest = newDriver(22, '01819220099', '01819220045');
  const daysLeft = (driver: typeof guest) => {
    const end = monitoringOf(driver, world).SteadixExpiryDate;
    return end ? Math.round((Date.parse(end) - Date.now()) / DAY) : 0;
  };
  const before = daysLeft(inviter);
  const monitoring = { driver: guest.Id, plan: sxPlan.yearly, inviter: inviter.Id, bonusDays: 30 };
  const order = newOrder(9001, guest.owner, { fee: 5400, monitoring });
  world.orders.push(order);
  // An unpaid year has not begun, so it lengthens neither side.
  expect([daysLeft(inviter), daysLeft(guest)]).toEqual([before, 0]);
  order.payments.push({ gateway: 'cash', amount: 5400, date: new Date().toISOString() });
  // The guest gets 365 + 30 days, the inviter just the 30. His bonus counts because his own
  // monitoring had begun before; otherwise it would be skipped.
  expect([daysLeft(inviter), daysLeft(guest)]).toEqual([before + 30, 395]);
});

test('the plan that runs is told, not the unpaid one after it', () => {
  const world = newWorld();
  const driver = newDriver(22, '01819220099', '01819220045');
  const order = (id: number, fee: number, plan: SxPlan) =>
    world.orders.push(newOrder(id, driver.owner, { fee, monitoring: { driver: 22, plan, bonusDays: 0 } }));
  order(9001, 80, sxPlan.monthly);
  // Must come before the second order is pushed, as at(-1) takes the latest one.
  world.orders.at(-1)!.payments.push({ gateway: 'cash', amount: 80, date: new Date().toISOString() });
  order(9002, 5400, sxPlan.yearly);
  // Fee and plan come from the running month, the pending flag and the request id from the last
  // order.
  expect(monitoringOf(driver, world)).toMatchObject({
    SteadixCustomerFee: 80,
    SteadixSubscriptionPlan: sxPlan.monthly,
    SteadixPaymentPending: true,
    SteadixRequestId: 9002,
  });
});

test('whoever pays for a year while his trial runs reads of that year, not of the trial', () => {
  const world = newWorld();
  const driver = newDriver(22, '01819220099', '01819220045');
  const order = (id: number, fee: number, plan: SxPlan) =>
    newOrder(id, driver.owner, { fee, monitoring: { driver: 22, plan, bonusDays: 0 } });
  const year = order(9002, 11_900, sxPlan.yearly);
  year.payments.push({ gateway: 'cash', amount: 11_900, date: new Date().toISOString() });
  // The trial has to stand first. The other way round the days would still add up to 372, but the
  // trial, handled last, would be told as the running plan.
  world.orders.push(order(9001, 0, sxPlan.trial), year);
  const told = monitoringOf(driver, world);
  expect(told).toMatchObject({ SteadixCustomerFee: 11_900, SteadixSubscriptionPlan: sxPlan.yearly });
  expect(Math.round((Date.parse(told.SteadixExpiryDate!) - Date.now()) / DAY)).toBe(7 + 365);
});

test('of those who are invited each who has an account hears of it, once', async () => {
  const { call, world, close } = await startCalled();
  // Three entries, two different numbers, one account: a single push is expected.
  const PhoneList = JSON.stringify(
    ['1711000008', '1911222333', '1711000008'].map((PhoneWithoutCountryCode) => ({ PhoneWithoutCountryCode })),
  );
  const { ReferralCode } = world.drivers[0]!;
  await call('SHARE_REFERRAL_CODE', { PhoneList, ReferralCode: ReferralCode! }, '01711000001');
  expect(world.pushes).toMatchObject([{ phone: '01711000008', message: { data: { ScreenName: 'Pilotra' } } }]);
  await close();
});
