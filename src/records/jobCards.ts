import type { TimeSlot } from './orders';
import type { VehicleType } from './vehicles';

/** Job cards of garages, under the names that the wire uses. */

/** Who gets what of a price, in taka. */
export interface JobCardPriceSplit {
  customerPrice: number;
  supplierPrice: number;
  /** The platform's commission. */
  torvanaPrice: number;
  garagePrice: number;
}

/** A service of the catalogue. */
export interface JobCardServiceItem extends JobCardPriceSplit {
  serviceId: number;
  serviceName: string;
  englishName: string;
  iconUrl: string | null;
  /** The phone of who put it on the card; missing on older ones. */
  addedOnCardBy?: string | null;
  orderDate?: string;
}

/** Work that the catalogue doesn't know. */
export interface JobCardTaskItem extends JobCardServiceItem {
  /** It keeps this for as long as it exists. Older ones have only their number. */
  taskId?: string;
  /** Its number on the card. */
  serviceUUId: number;
  isServiceItem: true;
  description?: string;
  /** In months. */
  warranty: number | string;
  /** 1 created, 2 ongoing, 3 done. */
  workStatus?: number;
  workerId?: number;
  workerName?: string;
  workerPhone?: string;
  workerUserId?: number;
}

/** Its prices are those of one piece. */
export interface JobCardPartItem extends JobCardPriceSplit {
  partsPriceId: number;
  id: number;
  name: string;
  iconUrl: string | null;
  manufacturer: string;
  supplierId: number;
  supplierName: string;
  /** In months. */
  warranty: number;
  quantity: number;
  /** Pieces in stock when it was added. */
  stockCount: number;
  addedOnCardBy?: string | null;
  orderDate?: string;
}

export interface JobCardDetail {
  serviceList?: JobCardServiceItem[];
  partsPriceList?: (Omit<JobCardPartItem, 'quantity'> & { quantity?: number })[];
  /** Missing on older cards. */
  taskList?: JobCardTaskItem[];
}

export interface JobCardResult {
  Id: number;
  ServiceRequestId: number;
  /** A `JobCardDetail` as JSON text. */
  DetailJson: string;
  JobStatus: number;
  JobStatusName: string;
  JobStatusBnName: string;
  ServiceProviderId: number;
  Note: string | null;
  RequestedByPhone: string;
  ServiceProviderPhone: string;
  VehicleType: VehicleType;
  CreatedDate: string;
  StatusChangedTime: string | null;
  /** In the year 9999 when there is none. */
  DeliveryDate: string;
  /** JSON text of an object with the slot's `id`. */
  DeliveryTimeSlot: string | null;
  /** As it was agreed for this card; without it the garage's usual warranty holds. */
  SPWarrantyInMonths?: number | null;
  /** The platform's share of warranty liability: in the first month, and in the next eleven. */
  ServiceProviderFMTWL: number;
  ServiceProviderNEMTWL: number;
  /** The same for an order that the garage itself started. */
  SPInitiatedFMTWL: number;
  SPInitiatedNEMTWL: number;
  /** The platform's commissions in percent. */
  ServicePriceCommission: number;
  TaskPriceCommission: number;
  PartsPriceCommission: number;
  SPInitiatedCommissionPercent: number;
  SPInitiatedPartsPriceCommission: number;
  IsSPInitiated: boolean;
  /** What Torvana pays of any price because the customer waits. Older back ends leave it out. */
  CashBackPercentage?: number;
  /** Another one after every change of what stands on the card. Older back ends leave it out. */
  Version?: string;
}

/** A card as it is saved, whole. */
export interface JobCardSaveRequest {
  /** Null for a new one. */
  id: number | null;
  ServiceRequestId: number;
  /** Where the card stands. */
  JobStatus: number | null;
  /** What the customer pays, in taka. */
  TotalPrice: number;
  DetailJson: string;
  ServiceProviderId: number | null;
  vehicleType: VehicleType | null;
  /** "5/31/2026". */
  DeliveryDate: string | null;
  deliveryTimeSlot: TimeSlot | null;
  SPWarrantyInMonths: number;
  /** That of the card over which it was written. */
  Version?: string;
}

export interface JobCardStatusChange {
  Id: number;
  JobStatus: number;
  note?: string;
  /** Where the claim stood that the garage answers. Older apps don't say it. */
  JobStatusBefore?: number;
  /** Of the card that the customer agrees to, as he has read it. */
  Version?: string;
  /** What the garage says that it got: all that was left to pay, in taka. */
  AmountDue?: number;
}

/** A card that waits for the contact centre. */
export interface JobCardForReview {
  Id: number;
  ServiceRequestId: number;
  TotalPrice: number;
}

/** A part of the vehicle, such as its brakes. */
export interface RepairServiceArea {
  Id: number;
  Name: string;
  EnglishName: string;
}

/** Work that garages do often, with what it usually costs. */
export interface RepairService {
  Id: number;
  ServiceName: string;
  Description: string | null;
  CarPrice: number;
  JeepPrice: number;
  MicrobusPrice: number;
  HybridPrice: number;
}
