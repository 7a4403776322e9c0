import type { TextPair } from '#/i18n/texts';
import { partConditions, partCountries, partGrades } from './stock';

/** Parts that buyers ask suppliers for, and the bids on them, under the names that the wire uses. Prices are in taka. */

/** What a buyer asks for at once: a list of parts for one vehicle. */
export interface PartsRequisitionBatch {
  Id: number;
  /** "Car-Toyota Allion 2015-Parts"; may be empty. */
  BatchName: string | null;
  CreatedOn: string;
  /** To the buyer: he has accepted a bid, on the list or on one part. */
  HasAcceptedBid?: boolean;
  /** To the buyer. */
  HasUnseenBids?: boolean;
  /** To a supplier: his bid on the whole list is accepted. */
  HasMyAcceptedBid?: boolean;
}

/** A code of one of the tables below. Suppliers' bids have it as a number, what they are asked for also as a text. */
type Code = number | string | null;

/** One part of such a list. */
export interface PartsRequisition {
  Id: number;
  Name: string;
  ImageLink: string | null;
  VoiceMessage: string | null;
  /** What the buyer expects to pay for each. */
  EstimatedPrice: number | null;
  PaymentMode: number | null;
  /** In months. */
  Warranty: number | null;
  RequisitionDate: string;
  ExpectedDateToBeDelivered: string | null;
  ExpectedDateToBeDeliveredUtc: string | null;
  PartsTypeName: string | null;
  VehicleType: Code;
  VehicleTypeName: string | null;
  ManufacturerName: string | null;
  /** Its name and number. */
  PartsModel: string | null;
  CarModel: string | null;
  Grade: Code;
  Condition: Code;
  Country: Code;
  NumberOfParts: number | null;
  Note: string | null;
  /** To a supplier: his bid on this part alone. */
  MyBidId?: number | null;
  /** To a supplier, of the whole list; the first part tells it for all. */
  HasMyBid?: boolean;
  HasMyAcceptedBid?: boolean;
}

/** What a supplier offers of one part. */
interface Offered {
  /** An ISO text in UTC. */
  EstimatedSupplyDate: string | null;
  Warranty: number | null;
  Condition: Code;
  Country: Code;
  Grade: Code;
}

/** A bid on one part, or one part's share of a bid on the whole list. Its price is the supplier's, for each piece. */
export interface PartsBid extends Offered {
  Id: number;
  RequisitionId: number;
  BiddingPrice: number;
  BiddingDate: string;
  PartsSupplierName: string;
  Image: string | null;
  VoiceMessage: string | null;
  Accepted: boolean;
  /** Within a bid on the whole list. */
  PartsTypeName?: string | null;
  NumberOfParts?: number | null;
}

/** A bid on a whole list. */
export interface PartsBidBatch {
  Id: number;
  RequisitionBatchId: number;
  /** The supplier's own, as his prices were added up. */
  TotalBiddingPrice: number;
  BiddingDate: string;
  PartsSupplierName: string;
  Accepted: boolean;
}

export interface NewPartsBid extends Offered {
  RequisitionId: number;
  /** As it was typed, within a bid on the whole list. */
  BiddingPrice: number | string;
  /** In percent. */
  TorvanaCommission: number;
  VoiceMessage?: string;
  Image?: string;
}

export interface NewPartsBidBatch {
  BatchName: string | null;
  RequisitionBatchId: number;
  Bids: NewPartsBid[];
}

/** One part as a buyer asks for it; numbers go as they were typed. */
export interface NewPartsRequisition {
  Name: string;
  PartsModel: string;
  CarModel: string;
  ManufacturerId: number | null;
  PartsType?: number;
  NumberOfParts: number | string;
  Warranty: number | string;
  Condition: number | null;
  Grade: number | null;
  Country: number | null;
  VoiceMessage: string | null;
  EstimatedPrice: string | null;
  Note: string | null;
  ImageLink: string | null;
  PaymentMode: number;
  /** "2026-05-02" */
  ExpectedDateToBeDelivered: string | null;
  VehicleType: number;
  PartsTypeCategory: number;
}

export interface NewRequisitionBatch {
  VehicleType: number;
  Requisitions: NewPartsRequisition[];
  BatchName: string;
}

/** What a supplier's feed shows. */
export interface BidFeedFilter {
  selectedStatus: number;
  selectedFilterType: number;
  /** Days as "05/31/2026". */
  range: { startDate: string | null; endDate: string | null };
}

/** The same as it is asked for; null leaves it open. */
export interface BidFeedQuery {
  RequisitionLive: true | null;
  MyBid: true | null;
  AcceptedBid: true | null;
  /** Only what he deals in. */
  ShowMyParts: true | null;
  FilterByRequisitionDate: true | null;
  /** "2026-05-02 00:00:00" */
  RequisitionStartDate: string | null;
  RequisitionEndDate: string | null;
}

export interface PartsCategoryEntry {
  Id: number;
  TypeCategoryName: string;
}

export interface PartsTypeEntry {
  Id: number;
  Name: string;
  /** The id of its category. */
  PartsTypeCategory: number;
}

/** What a supplier has said of a kind of vehicle, or of part. Without a row he doesn't deal in it. */
export interface SupplierVehicleTypePreference {
  VehicleTypeId: number;
  IsDeleted: boolean;
}
export interface SupplierPartsTypePreference {
  PartsTypeId: number;
  IsDeleted: boolean;
}

interface Choice {
  value: number;
  label: TextPair;
}

export const requisitionCountries: Choice[] = [...partCountries, { value: 0, label: { en: 'Others', bn: 'অন্যান্য' } }];

export const paymentModes: Choice[] = [
  { value: 1, label: { en: 'Instant Payment', bn: 'নগদ পেমেন্ট' } },
  { value: 2, label: { en: 'Payment after 7 days', bn: '৭ দিন পর পেমেন্ট' } },
  { value: 3, label: { en: 'Payment after 15 days', bn: '১৫ দিন পর পেমেন্ট' } },
  { value: 4, label: { en: 'Payment after 30 days', bn: '৩০ দিন পর পেমেন্ট' } },
  { value: 5, label: { en: 'Payment after 45 days', bn: '৪৫ দিন পর পেমেন্ট' } },
];

/** A numbering of its own: a customer's vehicle has other codes. */
export const requisitionVehicleTypes: Choice[] = [
  { value: 1, label: { en: 'Car', bn: 'কার' } },
  { value: 2, label: { en: 'Micro', bn: 'মাইক্রো' } },
  { value: 3, label: { en: 'Motor Cycle', bn: 'মোটর সাইকেল' } },
  { value: 4, label: { en: 'Truck', bn: 'ট্রাক' } },
  { value: 5, label: { en: 'SUV', bn: 'এস ইউ ভি' } },
  { value: 6, label: { en: 'Bus', bn: 'বাস' } },
  { value: 7, label: { en: 'Veku', bn: 'ভেকু' } },
];

const codes = {
  condition: partConditions,
  country: requisitionCountries,
  grade: partGrades,
  vehicle: requisitionVehicleTypes,
};

const NONE: TextPair = { en: '-', bn: '-' };

/** A code in words; "-" where there is none, where it is left open, or where no table knows it. */
export function codeName(table: keyof typeof codes, code: Code | undefined) {
  const value = parseInt(String(code), 10);
  return (value && codes[table].find((choice) => choice.value === value)?.label) || NONE;
}

export const paymentModeName = (mode: number) => paymentModes.find(({ value }) => value === mode)?.label;

/**
 * What a buyer pays for what a supplier asks: the platform's commission is added, in whole taka. Texts count as they are
 * being typed. Other programs work it out in the same order, so that all agree on the last taka.
 */
export const priceWithCommission = (price: number | string, percent = 0) =>
  parseInt(String(price), 10) + Math.trunc((percent / 100) * Number(price));
