/*
 * Deals with the people of a garage: technicians and employees, their performance, checking in and
 * out, and the sales report. Records of people belong to 'team' and attendance to 'presence',
 * while performance shows 'order' and the report 'sales'. A changed order therefore marks the last
 * two but not the list of employees.
 */
import type {
  GarageSalesReport,
  GarageSalesRequest,
  PerformanceRecord,
  PerformanceRequest,
} from '#/records/garageReports';
import type { ENGINEERS, EmployeeDetails, EmployeeRecord, GarageEmployeeUpdate } from '#/records/staff';
import { at } from './endpoint';

/**
 * `typeof ENGINEERS` takes the type of a constant that is imported for its type only, so nothing
 * is loaded at run time. When checking in or out, `IsCheckIn` says what is wanted and the returned
 * `IsCheckedIn` what now holds; the status call may leave that out.
 */
export const staff = {
  GET_TECHNICIAN: at<object, { OtherTechnicianListResult?: { Id: number; Name: string }[] | null }>(
    '/api/Garage/GetOtherTechnicians',
    { shows: 'team' },
    'phone',
  ),
  GET_MANY_GARAGE_EMPLOYEE: at<{ EmployeeType: typeof ENGINEERS }, { list?: EmployeeRecord[] | null }>(
    '/api/ServiceProvider/GetManyGarageEmployee',
    { shows: 'team' },
  ),
  GET_ONE_GARAGE_EMPLOYEE: at<{ Id: number }, { employee?: EmployeeDetails | null }>(
    '/api/ServiceProvider/GetOneGarageEmployee',
    { shows: 'team' },
  ),
  UPDATE_ONE_PENDING_GARAGE_EMPLOYEE: at<GarageEmployeeUpdate>('/api/ServiceProvider/UpdateOnePendingGarageEmployee', {
    changes: 'team',
  }),
  GET_PERF_HISTORY: at<PerformanceRequest, { list?: PerformanceRecord[] | null; pageCount: number }>(
    '/api/ServiceProvider/GetGarageEmployeePerformanceHistory',
    { shows: 'order' },
    'phone',
  ),
  GET_SERVICE_PROVIDER_CHECK_IN_OUT_STATUS: at<object, { IsCheckedIn?: boolean }>(
    '/api/ServiceProvider/GetServiceProviderCheckInCheckOutStatus',
    { shows: 'presence' },
  ),
  SAVE_SERVICE_PROVIDER_CHECK_IN_OUT: at<
    { Lattitude: number; Longitude: number; IsCheckIn: boolean },
    { IsCheckedIn: boolean }
  >('/api/ServiceProvider/SaveServiceProviderCheckInCheckOut', { changes: 'presence' }),
  GET_SP_SALES_REPORT: at<GarageSalesRequest, GarageSalesReport>(
    '/api/v3/GetSalesReportForServiceProvider',
    { shows: 'sales' },
    'phone',
  ),
};
