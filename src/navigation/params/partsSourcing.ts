import type { AnyParams } from './any';

export interface PartsSourcingParams {
  reqPartsList: AnyParams;
  reqPartsListBidding: AnyParams;
  ProductSourcing: AnyParams;
  PartsAdding: AnyParams;
  productSourcingDetails: AnyParams;
  productBidList: AnyParams;
  BidDetails: AnyParams;
  CustomerReq: AnyParams;
  TeamList: AnyParams;
  PartsManagement: AnyParams;
  SupplierDetails: AnyParams;
  VoiceTest: AnyParams;
}
