import type { TextPair } from '#/i18n/texts';
import type { AnyParams } from './any';

interface FeedbackParams {
  /** The order to review. */
  id: number;
  /** Its service. */
  name: TextPair;
  /** In place of the usual question. */
  shortMsg?: string;
}

interface OrderStatusParams {
  /** The order. */
  reqId: number;
  /** One garage's quotation. */
  IsQuotationChild?: boolean;
}

export interface OrdersParams {
  MyOrders_Screen: AnyParams;
  OrderStatus: OrderStatusParams;
  Feedback: FeedbackParams;
}
