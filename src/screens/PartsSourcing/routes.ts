/*
 * Ties each route name of parts sourcing to its screen, its title and the conditions for opening
 * it. Screens sit behind import functions, so a module is loaded when its function is called, not
 * with this table. Where a route has a "for", that role check goes with it: mayBid for pricing and
 * the bid feed, isSupplier for the team and the supplier's details. Titles are text keys, pairs of
 * English and Bangla, or a function of the route's params.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { named } from '#/components/page/useTitle';
import { anId, takes } from '#/navigation/outside';
import type { PartsSourcingParams } from '#/navigation/params/partsSourcing';
import { isSupplier, mayBid } from '#/records/roles';

/**
 * Shared by the routes that show one record. It names Id alone, so other params, such as
 * fromSeller of productSourcingDetails, are no part of what it describes.
 */
const takesOne = takes<{ Id: number }>({ Id: anId }, 'Id');

/**
 * A batch opened without a usable name falls back to the general title for parts details.
 */
const batchTitle = ({ BatchName }: { BatchName?: string | null }) =>
  named(BatchName, Infinity) ?? 'garage:parts_details_title';

export const partsSourcingRoutes: Routes<PartsSourcingParams> = {
  reqPartsList: {
    screen: lazy(() => import('./supplier/PartsPricing')),
    for: mayBid,
    title: batchTitle,
    visit: 'Id',
    outside: takesOne,
  },
  reqPartsListBidding: {
    screen: lazy(() => import('./buyer/BatchReview')),
    title: batchTitle,
    visit: 'Id',
    outside: takesOne,
  },
  ProductSourcing: {
    screen: lazy(() => import('./buyer/RequisitionList')),
    title: 'garage:requisitions',
    outside: true,
  },
  AddVehicle: { screen: lazy(() => import('./buyer/NewRequisition')), title: 'vehicle:t_have' },
  PartsAdding: { screen: lazy(() => import('./buyer/PartPage')), title: 'jobCard:addParts', outside: true },
  productSourcingDetails: {
    screen: lazy(() => import('./single/RequisitionItem')),
    title: { en: 'Bid', bn: 'বিড' },
    visit: 'Id',
    outside: takesOne,
  },
  productBidList: {
    screen: lazy(() => import('./supplier/BidFeed')),
    for: mayBid,
    title: 'garage:myBid',
    outside: true,
  },
  BidDetails: {
    screen: lazy(() => import('./single/BidDetails')),
    title: { en: 'Bid Details', bn: 'বিড ডিটেইলস' },
    outside: takesOne,
  },
  CustomerReq: {
    screen: lazy(() => import('./buyer/SparePartsIntro')),
    title: 'garage:spareParts',
    outside: true,
  },
  TeamList: {
    screen: lazy(() => import('./supplier/TeamList')),
    for: isSupplier,
    title: 'menu:team',
    outside: true,
  },
  PartsManagement: {
    screen: lazy(() => import('./supplier/PartsManagement')),
    title: 'menu:parts',
    outside: true,
  },
  SupplierDetails: {
    screen: lazy(() => import('./supplier/SupplierDetails')),
    for: isSupplier,
    title: { en: 'Parts Supplier', bn: 'পার্টস সাপ্লাইয়ার' },
  },
  VoiceTest: { screen: lazy(() => import('./VoiceTest')), title: { en: 'Voice', bn: 'Voice' } },
};
