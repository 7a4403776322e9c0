import { expect, test } from 'vitest';
import { datePresets, daysOf, reportQuestion, vehicleFilters, type SalesFilter } from './salesFilter';

const [, week, month] = datePresets;

test('a week lasts from Sunday to Saturday, a month to its last day', () => {
  expect(daysOf(week!, new Date(2026, 0, 7)).range).toEqual({ startDate: '01/04/2026', endDate: '01/10/2026' });
  expect(daysOf(month!, new Date(2028, 1, 9)).range).toEqual({ startDate: '02/01/2028', endDate: '02/29/2028' });
});

test('a report is asked for by the filters in force, and no others', () => {
  const filter: SalesFilter = {
    vehicles: vehicleFilters.all,
    phone: '01711000001',
    company: 61,
    payment: 0,
    days: { id: '01' },
  };
  const all = { pageIndex: 0, pageSize: 20, companyId: null, userName: null, paymentType: null };
  expect(reportQuestion(filter, 1)).toEqual(all);
  expect(reportQuestion({ ...filter, vehicles: vehicleFilters.personal, payment: 1 }, 3)).toEqual({
    ...all,
    pageIndex: 2,
    userName: '01711000001',
    paymentType: 1,
  });
  expect(reportQuestion({ ...filter, vehicles: vehicleFilters.company }, 1)).toEqual({ ...all, companyId: 61 });
});
