import { at, untyped } from './endpoint';

export const staff = {
  GET_TECHNICIAN: at<object, { OtherTechnicianListResult?: { Id: number; Name: string }[] | null }>(
    '/api/Garage/GetOtherTechnicians',
    'phone',
  ),
  GET_MANY_GARAGE_EMPLOYEE: untyped('/api/ServiceProvider/GetManyGarageEmployee'),
  GET_ONE_GARAGE_EMPLOYEE: untyped('/api/ServiceProvider/GetOneGarageEmployee'),
  UPDATE_ONE_PENDING_GARAGE_EMPLOYEE: untyped('/api/ServiceProvider/UpdateOnePendingGarageEmployee'),
  GET_PERF_HISTORY: untyped('/api/ServiceProvider/GetGarageEmployeePerformanceHistory'),
  GET_SERVICE_PROVIDER_CHECK_IN_OUT_STATUS: untyped('/api/ServiceProvider/GetServiceProviderCheckInCheckOutStatus'),
  SAVE_SERVICE_PROVIDER_CHECK_IN_OUT: untyped('/api/ServiceProvider/SaveServiceProviderCheckInCheckOut'),
  GET_SP_SALES_REPORT: untyped('/api/v3/GetSalesReportForServiceProvider'),
};
