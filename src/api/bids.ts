import { ApiEndpoints } from './endpoints';

/** Whatever shows wanted parts and how the bids on them stand: to buyers, and to whoever bids. */
export const showingBids = [
  ApiEndpoints.GET_MANY_PARTS_REQUISITION_BATCH,
  ApiEndpoints.GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING,
  ApiEndpoints.GET_MANY_PARTS_REQUISITION_FOR_BIDDING,
  ApiEndpoints.GET_ONE_PARTS_REQUISITION,
  ApiEndpoints.GET_MANY_PARTS_BIDDING_BATCH,
  ApiEndpoints.GET_MANY_PARTS_BIDDING,
  ApiEndpoints.GET_ONE_PARTS_BIDDING,
  ApiEndpoints.BID_UNSEEN_LIST,
];
