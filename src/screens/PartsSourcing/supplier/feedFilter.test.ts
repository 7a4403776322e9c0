/*
 * Runs feedQuery through a table of filters. Each row gives a name, a filter, whether the user is
 * a supplier, and just those query fields that should be set.
 */
import { expect, test } from 'vitest';
import type { BidFeedFilter, BidFeedQuery } from '#/records/bidding';
import { feedQuery } from './feedFilter';

/**
 * The query when nothing is filtered. Each row's fields are laid over it and the whole is
 * compared, so a field that gets set without being asked for fails the test too.
 */
const open: BidFeedQuery = {
  RequisitionLive: null,
  MyBid: null,
  AcceptedBid: null,
  ShowMyParts: null,
  FilterByRequisitionDate: null,
  RequisitionStartDate: null,
  RequisitionEndDate: null,
};

test.each<[string, Partial<BidFeedFilter>, boolean, Partial<BidFeedQuery>]>([
  ['nothing', {}, true, {}],
  ['live lists', { selectedStatus: 1, selectedFilterType: 1 }, true, { RequisitionLive: true }],
  ['his trade', { selectedStatus: 2, selectedFilterType: 2 }, true, { MyBid: true, ShowMyParts: true }],
  ['a trade that a garage has not', { selectedStatus: 3, selectedFilterType: 2 }, false, { AcceptedBid: true }],
  [
    'one day',
    { range: { startDate: '05/31/2026', endDate: '05/31/2026' } },
    true,
    {
      FilterByRequisitionDate: true,
      RequisitionStartDate: '2026-05-31 00:00:00',
      RequisitionEndDate: '2026-05-31 00:00:00',
    },
  ],
  ['half a range', { range: { startDate: '05/31/2026', endDate: null } }, true, {}],
])('whoever filters by %s asks for that only', (_what, filter, isSupplier, asked) =>
  expect(feedQuery(filter, isSupplier)).toEqual({ ...open, ...asked }),
);
