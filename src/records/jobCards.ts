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
  /** The phone of who put it on the card. */
  addedOnCardBy: string;
  orderDate?: string;
}

/** Work that the catalogue doesn't know. */
export interface JobCardTaskItem extends JobCardServiceItem {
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
  addedOnCardBy: string;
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
  StatusChangedTime: string;
  DeliveryDate: string;
  /** JSON text of an object with the slot's `id`. */
  DeliveryTimeSlot: string | null;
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
}
