import type { BidFeedFilter } from '#/records/bidding';

/** A request for parts; messages don't tell its name. */
interface ListParams {
  Id: number;
  BatchName?: string | null;
  /** Whoever looks at it is no buyer. */
  fromSeller?: boolean;
}

export interface PartsSourcingParams {
  reqPartsList: ListParams & Partial<BidFeedFilter>;
  reqPartsListBidding: ListParams;
  ProductSourcing: undefined;
  /** Not a vehicle is added, but a request for parts for one. */
  AddVehicle: undefined;
  PartsAdding: undefined;
  productSourcingDetails: { Id: number; fromSeller?: boolean; hideBidList?: boolean };
  productBidList: undefined;
  BidDetails: { Id: number };
  CustomerReq: undefined;
  TeamList: undefined;
  PartsManagement: undefined;
  SupplierDetails: { id: number };
  VoiceTest: undefined;
}
