import { sxPlan, type Monitoring, type SxPlan } from '#/records/monitoring';
import type { Package } from '#/records/monitoringPrices';
import type { ServiceOrderRequest } from '#/records/newOrders';
import { orderSteps } from '#/records/orders';
import { getStaticConfig } from '#/records/staticConfig';
import { allow, Refusal, type Caller } from '../../answers';
import { DAY } from '../../sample/days';
import type { World } from '../../world';
import type { Driver } from '../../worlds/drivers';
import type { Order } from '../../worlds/orders';
import { isBeingConfirmed, isPaid } from '../orders/payments';
import { isCancelled } from '../orders/steps';
import { advance } from '../orders/together';

/** In days. */
const lasts: Record<SxPlan, number> = { [sxPlan.trial]: 7, [sxPlan.monthly]: 30, [sxPlan.yearly]: 365 };

/** A trial begins with its order, everything else when it is paid. */
const beginningOf = (order: Order, world: World) =>
  order.monitoring!.plan === sxPlan.trial
    ? order.orderDate
    : isPaid(order, world)
      ? (order.payments.at(-1)?.date ?? order.orderDate)
      : null;

/** What was ordered for a driver and begins only when it is paid. */
const unpaidFor = (driver: number, world: World) =>
  world.orders.filter(
    (order) => order.monitoring?.driver === driver && !isCancelled(order) && !beginningOf(order, world),
  );

/** Takes that back, unless money for it is there or on its way. */
export function cancelUnpaid(driver: number, world: World) {
  for (const order of unpaidFor(driver, world))
    if (!order.payments.length && !isBeingConfirmed(order.RequestId, world))
      advance(orderSteps.cancelled, order, world);
}

type Ordered = Pick<Order, 'monitoring' | 'fee' | 'answers'>;
const wordsOf = ({ monitoring, fee, answers }: Ordered) => JSON.stringify([monitoring, fee, answers]);

/** The order that waits for its payment, if the same is ordered again. Another plan takes its place. */
export function waitingMonitoring(ordered: Ordered, world: World) {
  if (!ordered.monitoring) return undefined;
  const { driver } = ordered.monitoring;
  const same = unpaidFor(driver, world).find((order) => wordsOf(order) === wordsOf(ordered));
  if (same) return same;
  cancelUnpaid(driver, world);
  if (unpaidFor(driver, world).length) throw new Refusal('A payment is being confirmed. Please wait a moment.');
  return undefined;
}

/**
 * How far the monitoring of a driver is: each order that has begun lasts on from the end of the one before, and so do the
 * days that he gains by those whom he has invited. Its plan is the one that lasts until then; an unpaid one may follow.
 */
export function monitoringOf({ Id, monitored }: Driver, world: World): Monitoring {
  const { orders } = world;
  const own = orders.filter((order) => order.monitoring?.driver === Id && !isCancelled(order));
  const invited = orders.filter((order) => order.monitoring?.inviter === Id && !isCancelled(order));
  let end = Date.parse(monitored?.until ?? '') || 0;
  let running: { plan: SxPlan; fee: number } | undefined;
  if (monitored && end > Date.now()) running = { plan: sxPlan.yearly, fee: monitored.fee };
  for (const order of [...own, ...invited]) {
    const from = beginningOf(order, world);
    const { driver, plan, bonusDays } = order.monitoring!;
    // Nothing can be made longer that has never begun.
    if (!from || (!end && driver !== Id)) continue;
    end = Math.max(end, Date.parse(from)) + (bonusDays + (driver === Id ? lasts[plan] : 0)) * DAY;
    if (driver === Id && end > Date.now()) running = { plan, fee: order.fee };
  }
  const last = own.at(-1);
  const isRunning = end > Date.now();
  const isUnpaid = !!last && !beginningOf(last, world);
  return {
    OrderedSteadix: isRunning || isUnpaid,
    SteadixPaymentPending: isUnpaid,
    SteadixExpiryDate: isRunning ? new Date(end).toISOString() : null,
    SteadixRequestId: last?.RequestId ?? null,
    SteadixCustomerFee: running?.fee ?? last?.fee ?? monitored?.fee ?? null,
    IsSteadixExpired: !!end && !isRunning,
    SteadixSubscriptionPlan: running?.plan ?? last?.monitoring!.plan ?? (end ? sxPlan.yearly : null),
  };
}

/** Every driver has a code. It does good to nobody who uses his own. */
export const inviterBy = (code: string, driver: number | null, { drivers }: World) =>
  drivers.find(({ Id, ReferralCode }) => ReferralCode === code && Id !== driver)?.Id;

/** The package that is ordered, and paid. */
export const packageIn = (sent: ServiceOrderRequest) =>
  ({
    pack: sent.SteadixSubscriptionType,
    plan: sent.SteadixSubscriptionPlan,
    isFull: !!sent.HasPilotraFullSolution,
  }) as Package;

/** What an order says of the monitoring. */
export function monitoringIn(sent: ServiceOrderRequest, customer: string, { world }: Caller): Order['monitoring'] {
  const driver = world.drivers.find(({ Id }) => Id === sent.driverId);
  if (!driver) throw new Refusal('Choose a driver to monitor');
  allow(driver.owner === customer);
  const plan = Object.values(sxPlan).find((one) => one === sent.SteadixSubscriptionPlan);
  if (!plan) throw new Refusal('Choose a plan');
  const { SteadixExpiryDate, IsSteadixExpired } = monitoringOf(driver, world);
  if (plan === sxPlan.trial && (SteadixExpiryDate || IsSteadixExpired))
    throw new Refusal('The free trial for this driver has been used already');
  const { ReferralCode = '' } = sent.Referral ?? {};
  const { YearlyRefrralBonusDaysForSteadix: days = 0 } = getStaticConfig(world.appInfo.StaticConfigurations);
  const inviter = inviterBy(ReferralCode, driver.Id, world);
  return { driver: driver.Id, plan, inviter, bonusDays: inviter && plan === sxPlan.yearly ? days : 0 };
}
