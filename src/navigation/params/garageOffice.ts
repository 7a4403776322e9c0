import type { NotificationRecord } from '#/records/home';
import type { AnyParams } from './any';

export interface GarageOfficeParams {
  SPSalesReport: AnyParams;
  SpServicedVehicle: AnyParams;
  VehicleEntryExit: AnyParams;
  CheckInOut: AnyParams;
  SPPriceUpdate: AnyParams;
  jobCard: AnyParams;
  loadJobCard: AnyParams;
  jobCardListForAdmin: AnyParams;
  jobCardPrompt: { jobCardInfo: NotificationRecord };
  addItems: AnyParams;
  addItemInfo: AnyParams;
  inventory: AnyParams;
  productEntry: AnyParams;
  productSearch: AnyParams;
  productDetails: AnyParams;
  productFilter: AnyParams;
  TechnicianList: AnyParams;
  TechnicianDetails: AnyParams;
  Performance: AnyParams;
  editGarageProile: AnyParams;
}
