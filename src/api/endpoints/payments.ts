import type { BkashTransaction, CreditBalance, CreditDeductionItem, RechargeHistoryItem } from '#/records/payments';
import { at, flat, inAddress, untyped } from './endpoint';

export const payments = {
  /** The page of the card gateway; a browser opens it with the order's token, its id and the amount. */
  PAY_BY_TOKEN: untyped('/home/PayByToken'),
  PAY_BY_UPAY: untyped('/home/PayByUpay'),
  /** The amount is the one that the customer has read. */
  PAY_BY_CREDIT_POINT: at<{ serviceRequestId: number; AmountDue?: number }>(
    '/api/v3/PayByCreditPoint',
    { changes: 'order' },
    'phone',
  ),
  BKASH_GET_GRANT_TOKEN: flat<object, object>('/Payment/BkashGetGrantToken', { changes: null }),
  BKASH_CREATE_PAYMENT: flat<
    { phoneNumber: string; amount: string; invoiceNumber: string },
    { paymentID: string | null }
  >('/Payment/BkashCreatePayment', { changes: null }),
  BKASH_EXECUTE_PAYMENT: flat<object, BkashTransaction>('/Payment/BkashExecutePayment', { changes: null }),
  BKASH_VERIFY_AFTER_PAYMENT: flat<{ TransactionId: string; Amount: string; OrderId: string }, { Success: boolean }>(
    '/Payment/BkashVerifyAfterPayment',
    { changes: 'order' },
  ),
  GET_USER_CREDIT_BALANCE: at<object, CreditBalance>('/api/v1/GetUserCreditBalance', { shows: 'money' }, 'phone'),
  GET_USER_CREDIT_HISTORY: at<
    /** Pages count from 0. */
    { pageIndex: number; pageSize: number },
    { list?: RechargeHistoryItem[] | null; pageCount: number }
  >('/api/v1/GetUserCreditHistory', { shows: 'money' }, 'phone'),
  CREDIT_DEDUCTION_HISTORY: at<
    /** Pages count from 1. */
    { PageNumber: number; RowsInPage: number },
    { UserCreditTransactionHistory?: CreditDeductionItem[] | null; TotalPages: number }
  >('/api/v1/GetUserCreditDeductionHistory', { shows: 'money' }, 'phone'),
  /** Answers with the new id. */
  CREATE_SERVICE_REQUEST_FOR_RECHARGE: inAddress(
    flat<{ amount: string }, number>('/UserCredit/CreateServiceRequestForRecharge', { changes: 'money' }),
  ),
  /** Leads to the page of the card gateway. */
  RECHARGE_BY_SSL: flat<{ RequestId: number; AmountWithGatewayCharge: number }, Response>(
    '/UserCredit/RechargeBySSLCom',
    { changes: 'money' },
  ),
  UPDATE_SERVICE_REQUEST_FOR_RECHARGE: inAddress(
    at<{ serviceRequestId: number; imageUrl: string }>('/UserCredit/UpdateServiceRequestForRecharge', {
      changes: 'money',
    }),
  ),
};
