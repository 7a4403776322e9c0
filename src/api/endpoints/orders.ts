/*
 * Takes a service order from placing it through its list, details, history and status to feedback
 * and payment. Most reads show 'order' and most writes change it, so one write marks them
 * together. Feedback is the exception: saving it changes 'review', from which 'order' follows, and
 * so the check for feedback is marked as well.
 */
import type { ServiceOrderRequest, ServiceOrderResponse } from '#/records/newOrders';
import type {
  FeedbackCheckResult,
  FeedbackRequest,
  OrderListItem,
  OrderListQuery,
  OrderProcessHistory,
  PaymentGateway,
  ProviderPaymentInfo,
  ServiceOrderInfo,
  ServiceStatusRecord,
  ServiceStatusUpdate,
} from '#/records/orders';
import { at } from './endpoint';

/** Orders go by their number, which links and messages carry as text. */
type OrderId = number | string;

/**
 * A change of 'order' spreads widely. `affectedBy` first adds its eight followers, among them
 * 'jobCard'; that one adds 'part', while 'driver' and 'vehicle' only lead back to each other,
 * which gives ten subjects in all. A newly placed order thus marks even the stock lists, though
 * none of these calls mentions them.
 */
export const orders = {
  PLACE_ORDER: at<ServiceOrderRequest, ServiceOrderResponse>('/api/v1/ServiceRequest', { changes: 'order' }, 'phone'),
  GET_MY_ORDERS: at<OrderListQuery, { OrderList?: OrderListItem[] | null }>(
    '/api/v3/MyOrders',
    { shows: 'order' },
    'phone',
  ),
  GET_ORDER_PROCESS_HISTORY: at<{ serviceRequestId: OrderId }, OrderProcessHistory>(
    '/api/v3/GetOrderProcessingHistory',
    { shows: 'order' },
  ),
  GET_SERVICE_ORDER_INFO: at<{ serviceRequestId: OrderId }, ServiceOrderInfo>(
    '/api/v4/GetServiceDetailForASpecificServiceRequest',
    { shows: 'order' },
    'phone',
  ),
  GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER: at<{ serviceRequestId: OrderId }, { list?: ServiceStatusRecord[] | null }>(
    '/api/V3/GetServiceStatusForServiceProvider',
    { shows: 'order' },
    'phone',
  ),
  UPDATE_SERVICE_STATUS: at<ServiceStatusUpdate>(
    '/api/V2/UpdateServiceStatus',
    { changes: 'order' },
    'phone',
    'authtoke',
  ),
  UPDATE_TASK_STATUS: at<{ value: string; serviceRequestId: OrderId; isFixed: true }>(
    '/api/v4/UpdateServiceRequestAdditionalInfo',
    { changes: 'order' },
  ),
  RE_ASSIGN_TECHNICIAN: at<{ ServiceRequestId: OrderId; ServiceProviderId: number }>(
    '/api/Garage/ReAssignTechnician',
    { changes: 'order' },
    'phone',
  ),
  CHECK_CUSTOMER_FEEDBACK: at<object, FeedbackCheckResult>(
    '/api/v3/CheckCustomerFeedback',
    { shows: 'order' },
    'phone',
  ),
  SAVE_CUSTOMER_FEEDBACK: at<FeedbackRequest>('/api/v3/SaveCustomerFeedback', { changes: 'review' }),
  GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER: at<{ ServiceRequestId: OrderId }, ProviderPaymentInfo>(
    '/api/ServiceProvider/GetPaymentInfoForServiceProvider',
    { shows: 'order' },
  ),
  SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER: at<{
    /**
     * Starts with a capital here, in the call that reads the payment info and in
     * RE_ASSIGN_TECHNICIAN, but is `serviceRequestId` in the history, detail and status calls.
     * They are different keys, so a request object cannot be passed from one group to the other.
     */
    ServiceRequestId: OrderId;
    /** As typed. */
    Amount: string;
    PaymentMethod: PaymentGateway;
    /** What had been received when that was typed. */
    Received?: number;
  }>('/api/ServiceProvider/SavePaymentInfoForServiceProvider', { changes: 'order' }),
};
