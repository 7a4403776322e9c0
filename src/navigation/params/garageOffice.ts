import type { NotificationRecord } from '#/records/home';
import type { PartsPriceRecord } from '#/records/stock';
import type { VehicleType } from '#/records/vehicles';
import type { AnyParams } from './any';

export interface JobCardParams {
  /** The order that the card belongs to. */
  reqId: number;
  vehicleType?: VehicleType | null;
  /** The garage itself began the order, which changes its share. */
  isSPInitiated?: boolean;
  /** The card is a quotation. */
  isQuation?: boolean;
}

/** Parts are looked for to be put on a job card, or just to know what there is. */
export interface PartsSearchParams {
  /** The order whose card it is. */
  jobCardId?: number | null;
  /** Torvana's share of what the garage earns by a part, in percent. */
  commision?: number;
}

export interface PartDetailsParams extends PartsSearchParams {
  Id: number;
  PartsPriceId: number;
  /** Whose card it is. */
  ServiceProviderId?: number;
  /** What the card asks for one piece. */
  PricefromCard?: number;
  /** To what its customer has agreed on the card. */
  agreed?: { price: number; months: number };
  /** Since when it is on the card: "5 Mar, 2026". */
  orderDate?: string;
}

export interface InventoryParams extends PartsSearchParams {
  /** The form for a part is open, empty or with this one. */
  modalState?: boolean;
  data?: PartsPriceRecord | null;
  /** Whoever closes the form goes back to where he came from. */
  fromSearch?: boolean;
}

export interface GarageOfficeParams {
  SPSalesReport: AnyParams;
  SpServicedVehicle: AnyParams;
  VehicleEntryExit: AnyParams;
  CheckInOut: AnyParams;
  SPPriceUpdate: AnyParams;
  jobCard: JobCardParams;
  /** `notificationId` is marked as read. */
  loadJobCard: { id: number | null; notificationId?: number };
  jobCardListForAdmin: AnyParams;
  jobCardPrompt: { jobCardInfo: NotificationRecord };
  addItems: JobCardParams;
  addItemInfo: JobCardParams;
  inventory: InventoryParams;
  productEntry: AnyParams;
  productSearch: PartsSearchParams | undefined;
  productDetails: PartDetailsParams;
  productFilter: undefined;
  TechnicianList: AnyParams;
  TechnicianDetails: { id: number };
  Performance: AnyParams;
  /** It is always the user's own garage. */
  editGarageProile: { id: number | null };
}
