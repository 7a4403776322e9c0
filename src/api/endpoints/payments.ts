import { at, untyped } from './endpoint';

export const payments = {
  PAY_BY_TOKEN: untyped('/home/PayByToken'),
  PAY_BY_UPAY: untyped('/home/PayByUpay'),
  PAY_BY_CREDIT_POINT: untyped('/api/v3/PayByCreditPoint'),
  BKASH_GET_GRANT_TOKEN: untyped('/Payment/BkashGetGrantToken'),
  BKASH_CREATE_PAYMENT: untyped('/Payment/BkashCreatePayment'),
  BKASH_EXECUTE_PAYMENT: untyped('/Payment/BkashExecutePayment'),
  BKASH_VERIFY_AFTER_PAYMENT: untyped('/Payment/BkashVerifyAfterPayment'),
  GET_USER_CREDIT_BALANCE: at<object, { balance?: number; userCredit?: number }>(
    '/api/v1/GetUserCreditBalance',
    'phone',
  ),
  GET_USER_CREDIT_HISTORY: untyped('/api/v1/GetUserCreditHistory'),
  CREDIT_DEDUCTION_HISTORY: untyped('/api/v1/GetUserCreditDeductionHistory'),
  CREATE_SERVICE_REQUEST_FOR_RECHARGE: untyped('/UserCredit/CreateServiceRequestForRecharge'),
  RECHARGE_BY_SSL: untyped('/UserCredit/RechargeBySSLCom'),
  UPDATE_SERVICE_REQUEST_FOR_RECHARGE: untyped('/UserCredit/UpdateServiceRequestForRecharge'),
};
