import type { VehicleRecord } from './vehicles';

/** What garages read of their own work, under the names that the wire uses. */

export interface PerformanceRequest {
  /** From 0. */
  PageNumber: number;
  PageSize: number;
  /** "2026-03-31 00:00:00", also for the last day, which counts whole. */
  StartDate: string;
  EndDate: string;
}

/** One piece of service work. */
export interface PerformanceRecord {
  /** The order's number. Older back ends leave it out. */
  Id?: number;
  /** Whose it was. */
  Name: string;
  ServiceName: string;
  ServiceEnglishName: string;
  ElapsedTimeInHours: number;
  /** What the garage earned by it, in taka. */
  CommissionAmount: number;
  /** In stars; 0 and nothing mean that the customer has given none. */
  Rating?: number | null;
  RequestTime: string;
}

/** The gate's log of one garage. */
export interface PassagesRequest {
  UnDetected: false;
  /** The number in the garage's code. */
  garage_id: string;
  PageNumber: number;
  PageSize: number;
  /** True for what came in, false for what went out. */
  entry_state: boolean | null;
  /** "MM/DD/YYYY". */
  StartDate: string | null;
  EndDate: string | null;
}

/** A vehicle that the garage has worked on. */
export interface ServicedVehicleRecord extends VehicleRecord {
  id: number;
}

export interface GarageSalesRequest {
  /** From 0. */
  pageIndex: number;
  pageSize: number;
  /** 3 created, 4 ongoing, 7 done; without it all sales count. */
  status?: number;
  /** "MM/DD/YYYY"; without them it is today. */
  startDate?: string;
  endDate?: string;
}

/** What one thing on a job card brought, and who got it, in taka. */
export interface JobCardBillingItem {
  /** Of a service in Bengali; a task has no other. */
  ServiceName?: string;
  EnglishName?: string;
  /** Of a part. */
  Name?: string;
  CustomerPrice: number;
  SupplierPrice: number;
  TorvanaPrice: number;
  GaragePrice: number;
}

export interface JobCardBilling {
  ServicesForBilling?: JobCardBillingItem[] | null;
  PartsForBilling?: JobCardBillingItem[] | null;
  TasksForBilling?: JobCardBillingItem[] | null;
}

export interface GarageSalesRecord {
  /** The order's number. */
  Id: number;
  Name: string;
  EnglishName: string;
  CustomerPrice: number;
  /** The garage's share. */
  GarageCommission: number;
  /** What stands on the job card that the price comes from. */
  JobCardForBilling?: JobCardBilling | null;
}

export interface GarageSalesReport {
  list?: GarageSalesRecord[] | null;
  pageCount: number;
  /** Over all pages, as the garage's share. */
  totalSales: number;
  totalgarageCommission: number;
  StartDate: string;
  EndDate: string;
}
