import type { FeedbackCheckResult } from '#/records/orders';

export interface OrdersWorld {
  /** By phone, the finished order that a customer has yet to review. */
  toReview: Record<string, FeedbackCheckResult>;
}

export const ordersWorld = (): OrdersWorld => ({ toReview: {} });
