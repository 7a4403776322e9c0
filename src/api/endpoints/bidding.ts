import type {
  BidFeedQuery,
  NewPartsBid,
  NewPartsBidBatch,
  NewRequisitionBatch,
  PartsBid,
  PartsBidBatch,
  PartsCategoryEntry,
  PartsRequisition,
  PartsRequisitionBatch,
  PartsTypeEntry,
  SupplierPartsTypePreference,
  SupplierVehicleTypePreference,
} from '#/records/bidding';
import type { EmployeeRecord, SupplierDetails, SupplierUpdate } from '#/records/staff';
import { at, type Effect } from './endpoint';

interface List<Row> {
  list?: Row[] | null;
}
interface Single<One> {
  single?: One | null;
}
interface OfSupplier {
  /** The supplier's code without its letter: "1042". */
  SupplierId: string;
}

/** Bids on one part, or what a bid on the whole list says of each. */
type BidsQuestion =
  { RequisitionId: number; isSeller: boolean } | { RequisitionBatchId: number; PartsBiddingBatchId: number };

/** Most of these read the token as `authToken`. */
const asking = <Sent extends object, Data extends object = object>(name: string, effect: Effect) =>
  at<Sent, Data>(`/api/PartsBidding/${name}`, effect, 'authToken');

export const bidding = {
  APPROVE_BID: asking<{ Id: number; RequisitionId: number; AcceptedBid: boolean }>('ApproveBid', { changes: 'bid' }),
  APPROVE_BID_BATCH: asking<{
    BatchName: string | null | undefined;
    Id: number;
    RequisitionBatchId: number;
    AcceptedBid: boolean;
  }>('ApproveBidBatch', { changes: 'bid' }),
  /** Only bids on single parts name a part. */
  BID_UNSEEN_LIST: asking<object, List<{ Id: number; RequisitionId?: number }>>('BidUnseenList', { shows: 'bid' }),
  CREATE_PARTS_BIDDING: asking<NewPartsBid>('CreatePartsBidding', { changes: 'bid' }),
  CREATE_PARTS_BIDDING_BATCH: asking<NewPartsBidBatch>('CreatePartsBiddingBatch', { changes: 'bid' }),
  CREATE_PARTS_REQUISITION_BATCH: asking<NewRequisitionBatch>('CreatePartsRequisitionBatch', { changes: 'bid' }),
  GET_MANY_PARTS_BIDDING: asking<BidsQuestion, List<PartsBid>>('GetManyPartsBidding', { shows: 'bid' }),
  GET_MANY_PARTS_BIDDING_BATCH: asking<{ RequisitionBatchId: number; isSeller?: boolean }, List<PartsBidBatch>>(
    'GetManyPartsBiddingBatch',
    { shows: 'bid' },
  ),
  GET_MANY_PARTS_REQUISITION: asking<{ PartsRequisitionBatchId: number }, List<PartsRequisition>>(
    'GetManyPartsRequisition',
    { shows: 'bid' },
  ),
  GET_MANY_PARTS_REQUISITION_BATCH: asking<object, List<PartsRequisitionBatch>>('GetManyPartsRequisitionBatch', {
    shows: 'bid',
  }),
  GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING: at<BidFeedQuery, List<PartsRequisitionBatch>>(
    '/api/PartsBidding/GetManyPartsRequisitionBatchForBidding',
    { shows: 'bid' },
  ),
  GET_MANY_PARTS_REQUISITION_FOR_BIDDING: asking<
    { PartsRequisitionBatchId: number } & BidFeedQuery,
    List<PartsRequisition>
  >('GetManyPartsRequisitionForBidding', { shows: 'bid' }),
  GET_MANY_PARTS_SUPPLIER: at<object, List<EmployeeRecord>>('/api/PartsBidding/GetManyPartsSupplier', {
    shows: 'team',
  }),
  GET_MANY_PARTS_TYPE: asking<{ PartsTypeCategoryId?: number | null }, List<PartsTypeEntry>>('GetManyPartsType', {
    shows: null,
  }),
  GET_MANY_PARTS_TYPE_CATEGORY: asking<object, List<PartsCategoryEntry>>('GetManyPartsTypeCategory', { shows: null }),
  GET_MANY_SUPPLIER_WISE_PARTS_TYPE: asking<OfSupplier, List<SupplierPartsTypePreference>>(
    'GetManySupplierWisePartsType',
    { shows: 'trade' },
  ),
  GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE: asking<OfSupplier, List<SupplierVehicleTypePreference>>(
    'GetManySupplierWiseVehicleType',
    { shows: 'trade' },
  ),
  GET_ONE_PARTS_BIDDING: asking<{ Id: number }, Single<PartsBid>>('GetOnePartsBidding', { shows: 'bid' }),
  GET_ONE_PARTS_REQUISITION: asking<{ Id: number }, Single<PartsRequisition>>('GetOnePartsRequisition', {
    shows: 'bid',
  }),
  GET_ONE_PARTS_SUPPLIER: at<{ Id: number }, { employee?: SupplierDetails | null }>(
    '/api/PartsBidding/GetOnePartsSupplier',
    { shows: 'team' },
  ),
  SAVE_SUPPLIER_WISE_PARTS_TYPE: asking<OfSupplier & SupplierPartsTypePreference>('SaveSupplierWisePartsType', {
    changes: 'trade',
  }),
  SAVE_SUPPLIER_WISE_VEHICLE_TYPE: asking<OfSupplier & SupplierVehicleTypePreference>('SaveSupplierWiseVehicleType', {
    changes: 'trade',
  }),
  UPDATE_BID_SEEN: asking<{ Id: number; IsSeen: true }>('UpdateBidSeen', { changes: 'bid' }),
  UPDATE_ONE_PENDING_PARTS_SUPPLIER: at<SupplierUpdate>('/api/PartsBidding/UpdateOnePendingPartsSupplier', {
    changes: 'team',
  }),
};
