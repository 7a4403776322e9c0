/*
 * Checks which of the filters reach the request for a sales report, and how its pages are
 * numbered.
 */
import { expect, test } from 'vitest';
import { reportQuestion, vehicleFilters, type SalesFilter } from './salesFilter';

const day = new Date(2026, 0, 7);

test('a report is asked for by the filters in force, and no others', () => {
  // Phone and company are both filled in although all vehicles are meant, so the first expectation
  // proves that neither leaks into the request.
  const filter: SalesFilter = {
    vehicles: vehicleFilters.all,
    phone: '01711000001',
    company: { value: 61, label: 'Bengal Cargo' },
    payment: 0,
    period: 'today',
  };
  const all = { pageIndex: 0, pageSize: 20, companyId: null, userName: null, paymentType: null };
  expect(reportQuestion(filter, 1, day)).toEqual(all);
  expect(reportQuestion({ ...filter, vehicles: vehicleFilters.personal, payment: 1 }, 3, day)).toEqual({
    ...all,
    pageIndex: 2,
    userName: '01711000001',
    paymentType: 1,
  });
  expect(reportQuestion({ ...filter, vehicles: vehicleFilters.company }, 1, day)).toEqual({ ...all, companyId: 61 });
});
