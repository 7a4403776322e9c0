import type {
  PartsBid,
  PartsBidBatch,
  PartsRequisition,
  PartsRequisitionBatch,
  SupplierPartsTypePreference,
  SupplierVehicleTypePreference,
} from '#/records/bidding';
import { sampleBidding } from '../sample/bidding';

export interface PartsList extends Pick<PartsRequisitionBatch, 'Id' | 'BatchName' | 'CreatedOn'> {
  /** His phone. */
  buyer: string;
  parts: { part: PartsRequisition; category: number; type: number | undefined }[];
}

interface Made<Bid> {
  /** The code of the supplier or garage. */
  bidder: string;
  /** By the buyer. */
  isSeen: boolean;
  bid: Bid;
}
export type PartBid = Made<PartsBid>;
export interface ListBid extends Made<PartsBidBatch> {
  prices: PartsBid[];
}

/** What buyers ask suppliers for, and what is bid. */
export interface BiddingWorld {
  partsLists: PartsList[];
  partBids: PartBid[];
  listBids: ListBid[];
  /** What suppliers deal in, by the number in their codes. */
  supplierVehicles: Record<string, SupplierVehicleTypePreference[]>;
  supplierParts: Record<string, SupplierPartsTypePreference[]>;
}

export const biddingWorld = (): BiddingWorld => sampleBidding();
