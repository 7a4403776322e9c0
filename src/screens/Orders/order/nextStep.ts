import type { UserInfoRecord } from '#/records/accounts';
import type { OrderProcessHistory } from '#/records/orders';
import { isCustomer, isDriver, isServiceProvider } from '#/records/roles';

/** What somebody can do next about an order. */
export type NextStep =
  /** The driver goes on with a refuelling. */
  | 'refuel'
  /** The customer looks at the pictures of the meter. */
  | 'meter'
  | 'review'
  /** The customer waits for those pictures. */
  | 'remind'
  /** The garage says what was done. */
  | 'status'
  | 'none'
  | 'call';

/** Of these rules the first that applies counts. */
export function nextStep(user: UserInfoRecord | null, order: OrderProcessHistory): NextStep {
  const { isvezizididreq: isRefuel } = order;
  const isCompleted = order.orderStatus === 'Completed';
  if (isDriver(user) && isRefuel && !isCompleted) return 'refuel';
  if (isCustomer(user)) {
    if (order.imageUrl) return 'meter';
    if (isCompleted && !order.isFeedbackGiven && !isRefuel) return 'review';
    if (isRefuel && !order.isVerifiedByOwner) return 'remind';
  }
  if (isServiceProvider(user)) return isCompleted ? 'none' : 'status';
  return 'call';
}
