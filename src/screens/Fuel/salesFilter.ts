import dayjs from 'dayjs';
import type { RangeFilterRecord } from '#/components/fields/DateRangePickerModal';
import { slashedDay, today } from '#/i18n/dates';
import type { TextPair } from '#/i18n/texts';
import type { FuelSalesReportRequest, PaymentType } from '#/records/fuel';

export const vehicleFilters = { all: 0, personal: 1, company: 2 } as const;

export interface SalesFilter {
  vehicles: (typeof vehicleFilters)[keyof typeof vehicleFilters];
  /** The phone of the owner that was searched for. */
  phone: string;
  /** 0 for all, nothing as long as none is chosen. */
  company: number | null;
  /** 0 for both. */
  payment: PaymentType | 0;
  days: { id: string; range?: RangeFilterRecord['range'] };
}

/** Whether it is said whose vehicles are meant. */
export const saysWhose = ({ vehicles, phone, company }: SalesFilter) =>
  (vehicles !== vehicleFilters.personal || !!phone) && (vehicles !== vehicleFilters.company || company !== null);

type Period = 'week' | 'month';

/** From the Sunday to the Saturday of this week, or all days of this month, wherever it is called. */
const rangeOf = (period: Period, day: Date) => ({
  startDate: slashedDay(dayjs(day).startOf(period).toDate()),
  endDate: slashedDay(dayjs(day).endOf(period).toDate()),
});

export const datePresets: { id: string; label: TextPair; period?: Period }[] = [
  { id: '01', label: { en: 'Today', bn: 'আজ' } },
  { id: '02', label: { en: 'This Week', bn: 'চলতি সপ্তাহ' }, period: 'week' },
  { id: '03', label: { en: 'This Month', bn: 'চলতি মাস' }, period: 'month' },
];

/** The days of a preset, as of now; none for today. */
export const daysOf = ({ id, period }: (typeof datePresets)[number], day = today()): SalesFilter['days'] => ({
  id,
  range: period ? rangeOf(period, day) : undefined,
});

const PAGE = 20;

/** The page of the report that these filters ask for. */
export function reportQuestion(
  { vehicles, phone, company, payment, days }: SalesFilter,
  page: number,
): FuelSalesReportRequest {
  return {
    pageIndex: page - 1,
    pageSize: PAGE,
    companyId: (vehicles === vehicleFilters.company && company) || null,
    userName: (vehicles === vehicleFilters.personal && phone) || null,
    paymentType: payment || null,
    ...days.range,
  };
}
