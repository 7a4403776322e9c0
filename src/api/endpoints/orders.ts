import type { FeedbackCheckResult } from '#/records/orders';
import { at, untyped } from './endpoint';

export const orders = {
  PLACE_ORDER: untyped('/api/v1/ServiceRequest'),
  GET_MY_ORDERS: untyped('/api/v3/MyOrders'),
  GET_ORDER_PROCESS_HISTORY: untyped('/api/v3/GetOrderProcessingHistory'),
  GET_SERVICE_ORDER_INFO: untyped('/api/v4/GetServiceDetailForASpecificServiceRequest'),
  GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER: untyped('/api/V3/GetServiceStatusForServiceProvider'),
  UPDATE_SERVICE_STATUS: untyped('/api/V2/UpdateServiceStatus'),
  UPDATE_TASK_STATUS: untyped('/api/v4/UpdateServiceRequestAdditionalInfo'),
  RE_ASSIGN_TECHNICIAN: untyped('/api/Garage/ReAssignTechnician'),
  CHECK_CUSTOMER_FEEDBACK: at<object, FeedbackCheckResult>('/api/v3/CheckCustomerFeedback', 'phone'),
  SAVE_CUSTOMER_FEEDBACK: untyped('/api/v3/SaveCustomerFeedback'),
  GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER: untyped('/api/ServiceProvider/GetPaymentInfoForServiceProvider'),
  SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER: untyped('/api/ServiceProvider/SavePaymentInfoForServiceProvider'),
};
