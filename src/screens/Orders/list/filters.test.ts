/*
 * Checks how filters turn into the query for the back end, and which of them count as something to
 * reset. Each case changes a few fields of `noFilters`.
 */
import { expect, test } from 'vitest';
import type { NamedDays } from '#/records/periods';
import { isFiltered, noFilters, queryOf, type OrderFilters } from './filters';

const asked = (filters: Partial<OrderFilters>, day = new Date()) => queryOf({ ...noFilters, ...filters }, day);

// The cases sit on edges: the turn of the year, a week from Sunday to Saturday that spans two
// years, and February in a leap year.
test.each<[NamedDays, string, string, string]>([
  ['today', '2026-12-31', '12-31-2026', '12-31-2026'],
  ['tomorrow', '2026-12-31', '01-01-2027', '01-01-2027'],
  ['week', '2026-08-02', '08-02-2026', '08-08-2026'],
  ['week', '2027-01-01', '12-27-2026', '01-02-2027'],
  ['month', '2028-02-10', '02-01-2028', '02-29-2028'],
])('%s, asked on %s, asks for %s to %s', (quick, day, OrderDateFrom, OrderDateTo) => {
  // With a time and no zone the text is read as local time. The bare date would be read as UTC and
  // could fall on the day before.
  expect(asked({ orderDate: quick }, new Date(`${day}T00:00`))).toMatchObject({
    OrderDateFrom,
    OrderDateTo,
    fromDate: null,
  });
});

// Sorting by 'orderDate' asks for the same as no choice, yet can be reset because it is set. Group
// 0 is sent but cannot be reset.
test.each<[Partial<OrderFilters>, object, boolean]>([
  [{}, { isActiveOrder: null, orderByDeliveryDate: false, orderByAscending: false, service: null }, false],
  [{ group: 0 }, { service: 0 }, false],
  [{ oldestFirst: true }, { orderByAscending: true }, false],
  [{ listBy: 'orderDate' }, { orderByDeliveryDate: false }, true],
  [{ listBy: 'serviceDate' }, { orderByDeliveryDate: true }, true],
  [{ activeOnly: true }, { isActiveOrder: true }, true],
  [{ phone: '01711000001' }, { customerphone: '01711000001' }, true],
])('%j asks for %j, to be reset: %s', (filters, query, resettable) => {
  expect(asked(filters)).toMatchObject(query);
  expect(isFiltered({ ...noFilters, ...filters })).toBe(resettable);
});
