import type { FuelSalesReportRequest, PaymentType } from '#/records/fuel';
import { reportDays, type Period } from '#/records/periods';

export const vehicleFilters = { all: 0, personal: 1, company: 2 } as const;

/** A client of the station; 0 stands for all of them. */
export interface ClientCompany {
  value: number;
  label: string;
}

export interface SalesFilter {
  vehicles: (typeof vehicleFilters)[keyof typeof vehicleFilters];
  /** The phone of the owner that was searched for. */
  phone: string;
  company: ClientCompany | null;
  /** 0 for both. */
  payment: PaymentType | 0;
  period: Period;
}

/** Whether it is said whose vehicles are meant. */
export const saysWhose = ({ vehicles, phone, company }: SalesFilter) =>
  (vehicles !== vehicleFilters.personal || !!phone) && (vehicles !== vehicleFilters.company || company !== null);

const PAGE = 20;

/** The page of the report that these filters ask for. */
export function reportQuestion(
  { vehicles, phone, company, payment, period }: SalesFilter,
  page: number,
  today: Date,
): FuelSalesReportRequest {
  return {
    pageIndex: page - 1,
    pageSize: PAGE,
    companyId: vehicles === vehicleFilters.company ? (company?.value ?? null) : null,
    userName: (vehicles === vehicleFilters.personal && phone) || null,
    paymentType: payment || null,
    ...reportDays(period, today),
  };
}
