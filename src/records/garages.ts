import type { UserInfoRecord } from './accounts';
import type { VehicleType } from './vehicles';

/** Garages, under the names that the wire uses. */

/** How well a garage is equipped: 3 digital, 2 standard, 1 regular. */
export type GarageTier = 1 | 2 | 3;

/** What its customers say of it; 0 and nothing mean that nobody has said anything yet. */
export interface GarageRating {
  /** Of five stars. */
  FeedbackScore?: number | null;
  NumberOfFeedback?: number | null;
}

/** A garage around the user. */
export interface NearbyGarage extends GarageRating {
  Id: number;
  Name: string;
  Address: string | null;
  /** In kilometres. */
  Distance: number;
  GaragePic: string | null;
}

/** What a service's price in a garage depends on. Only painting asks for more than the kind of vehicle. */
export interface GaragePriceConditions {
  IsBoothForPaintSvc?: boolean | null;
  WithRoofForPaintSvc?: boolean | null;
  /** 1 regular, 2 pearl. */
  ColorTypeForPaintSvc?: number | null;
}

/** Asks what the user's own garage takes for a service. Without a kind of vehicle it is the price for all of them. */
export interface GarageServicePriceRequest extends GaragePriceConditions {
  ServiceId: number;
  VehicleType?: VehicleType;
}

/** What a garage asks for a service; a condition that it leaves open holds for all. */
export interface GaragePrice extends GarageServicePriceRequest {
  Price: number;
}

/** As the wizard of painting was told; without its answers, as it begins. */
export const paintConditions = (answers: Record<string, unknown> = {}): GaragePriceConditions => ({
  IsBoothForPaintSvc: answers['Painting_Booth Painting'] !== 'No',
  WithRoofForPaintSvc: answers['Painting_Paint with Roof'] !== 'No',
  ColorTypeForPaintSvc: answers['Painting_Color Type'] === 'Pearl' ? 2 : 1,
});

/** Asks who can do a service. Without a position no distance is known. */
export interface GarageListRequest extends GaragePriceConditions {
  serviceId: number;
  latitude?: number;
  longitude?: number;
  isDigitalGarage?: boolean;
  /** In kilometres. */
  range: number | null;
  vehicleType?: VehicleType;
}

/** A garage to choose for an order. */
export interface GarageListItem extends GarageRating {
  /** The garage's id. */
  value: number;
  label: string;
  address?: string | null;
  rankValue: GarageTier | 0;
  Distance: number;
  /** What this garage asks for the service, if it has a price of its own. */
  GarageSpecificServicePrice?: number | null;
}

/** A garage that is to send a quotation, with whatever else is known of it. */
export interface ChosenGarage {
  /** The garage's id. */
  value: number;
}

/** A garage that was chosen for an order. What it asks is read anew each time. */
export interface GarageInfo extends GarageRating {
  /** The garage's id. */
  value: number;
  label: string;
  address?: string | null;
  rankValue: GarageTier | 0;
  latitude?: number;
  longitude?: number;
}

/** The garage that the user works for. */
export const ownGarage = (user: Pick<UserInfoRecord, 'ServiceProviderAdditionalInformation'> | null) =>
  user?.ServiceProviderAdditionalInformation?.ServiceProviderId ?? null;

/** What some calls know it by: the number in its code, "2087" of "T-2087". */
export const garageNumber = (user: Pick<UserInfoRecord, 'garageCode'> | null) => user?.garageCode?.replace(/^T-/, '');

/** Digital garages are looked for apart from the others. */
export const isDigital = (garage: Pick<GarageInfo, 'rankValue'> | null | undefined) => garage?.rankValue === 3;

/** What a garage does or has, as its own people say. */
export type GarageFlag =
  | 'HasACService'
  | 'HasElectricalWiring'
  | 'HasCleaningService'
  | 'HasInteriorCleaning'
  | 'HasPaintService'
  | 'HasPaintBooth'
  | 'HasHomeService'
  | 'HighwayRSAProvider'
  | 'IsNightWorkAvailable'
  | 'HasScannerMachine'
  | 'HasWheelAlignment'
  | 'HasLPGService'
  | 'HasPolish'
  | 'HasCarRepair'
  | 'HasBikeService'
  | 'HasBusTruckService';

/** Where a garage works. */
export const deliveryOptions = [
  { value: 1, label: { en: 'Need to send vehicle at garage', bn: 'গ্যারেজ এ গাড়ি পাঠাতে হবে' } },
  { value: 2, label: { en: 'Garage or Home service', bn: 'গ্যারেজ এবং হোম সার্ভিস' } },
  { value: 3, label: { en: 'Freelancer, Home service', bn: 'ফ্রিল্যান্সার, হোম সার্ভিস' } },
];

/** What only its own people read of a garage's profile. */
export interface GarageDetails extends Partial<Record<GarageFlag, boolean | null>> {
  /** One of `deliveryOptions`. */
  DeliveryOption?: number | null;
  OtherExpertise?: string | null;
  RequirementForBetterPerformance?: string | null;
  /** Its usual warranty; a job card may have another. */
  ServiceWarrantyInMonths?: number | null;
}

export interface GarageProfileRecord extends GarageRating, GarageDetails {
  Id: number;
  /** Who runs it. */
  Name: string;
  WorkshopName: string | null;
  Address: string | null;
  WorkshopAddress: string | null;
  Description: string | null;
  Latitude: number;
  Longitude: number;
  Rank: GarageTier;
  /** The tier that it has asked for. */
  PendingRank: GarageTier | 0;
  IsRankPending: boolean;
  GarageCode: string;
  /** Number 0 is the picture of those that have none. */
  ImageList: { Id: number; ImageURL: string }[];
  OffDaysList: string[] | null;
  /** "09:00". */
  OpenHour: string | null;
  ClosingHour: string | null;
  /** Where it works, in Bengali. */
  DeliveryOptionName: string | null;
  DeliveryOptionNameEn: string | null;
  /** Services, and groups of them, that it doesn't offer. */
  DisabledServiceIds: number[];
  /** What it asks itself, where that isn't what all ask. */
  ServicePrices?: GaragePrice[];
}

export interface GarageProfileUpdate extends GarageDetails {
  Id: number;
  WorkshopName: string;
  Rank: GarageTier;
  Description: string;
  Address: string;
  /** JSON text of the names of its days off. */
  OffDays: string;
  /** "09:00 am", other than it is read. */
  OpenHour: string | null;
  ClosingHour: string | null;
  /** The addresses of its pictures. */
  ImageList: string[];
}

export interface GarageReviewRecord {
  CustomerName: string;
  /** The customer recommends the garage. */
  IsRecomened: boolean;
  FeedbackScore: number | null;
  DaysAgo: number | null;
  ServiceName: string;
  Comment: string;
}
