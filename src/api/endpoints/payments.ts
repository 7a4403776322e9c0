import type { BkashTransaction, CreditBalance } from '#/records/payments';
import { at, flat, untyped } from './endpoint';

export const payments = {
  /** The page of the card gateway; a browser opens it with the order's token, its id and the amount. */
  PAY_BY_TOKEN: untyped('/home/PayByToken'),
  PAY_BY_UPAY: untyped('/home/PayByUpay'),
  PAY_BY_CREDIT_POINT: at<{ serviceRequestId: number }>('/api/v3/PayByCreditPoint', 'phone'),
  BKASH_GET_GRANT_TOKEN: flat<object, object>('/Payment/BkashGetGrantToken'),
  BKASH_CREATE_PAYMENT: flat<
    { phoneNumber: string; amount: number; invoiceNumber: number },
    { paymentID: string | null }
  >('/Payment/BkashCreatePayment'),
  BKASH_EXECUTE_PAYMENT: flat<object, BkashTransaction>('/Payment/BkashExecutePayment'),
  BKASH_VERIFY_AFTER_PAYMENT: flat<{ TransactionId: string; Amount: string; OrderId: string }, { Success: boolean }>(
    '/Payment/BkashVerifyAfterPayment',
  ),
  GET_USER_CREDIT_BALANCE: at<object, CreditBalance>('/api/v1/GetUserCreditBalance', 'phone'),
  GET_USER_CREDIT_HISTORY: untyped('/api/v1/GetUserCreditHistory'),
  CREDIT_DEDUCTION_HISTORY: untyped('/api/v1/GetUserCreditDeductionHistory'),
  /** These three are sent in the address, with the session's token as `Token`. The first answers with the new id. */
  CREATE_SERVICE_REQUEST_FOR_RECHARGE: flat<{ amount: string }, number>('/UserCredit/CreateServiceRequestForRecharge'),
  RECHARGE_BY_SSL: flat<{ RequestId: string; AmountWithGatewayCharge: number }, Response>(
    '/UserCredit/RechargeBySSLCom',
  ),
  UPDATE_SERVICE_REQUEST_FOR_RECHARGE: at<{ serviceRequestId: string; imageUrl: string }>(
    '/UserCredit/UpdateServiceRequestForRecharge',
  ),
};
