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

/** As the wizard of painting was told. */
export const paintConditions = (answers: Record<string, unknown> = {}): GaragePriceConditions => ({
  IsBoothForPaintSvc: answers['Painting_Booth Painting'] === 'Yes',
  WithRoofForPaintSvc: answers['Painting_Paint with Roof'] === 'Yes',
  ColorTypeForPaintSvc: answers['Painting_Color Type'] === 'Regular' ? 1 : 2,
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

/** The days of the week as a garage names its days off; 0 is Sunday. */
export const daysOfTheWeek = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

export interface GarageProfileRecord extends GarageRating {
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
  ImageList: { ImageURL: string }[];
  OffDaysList: string[] | null;
  /** "09:00". */
  OpenHour: string | null;
  ClosingHour: string | null;
  /** Where it works, in Bengali. */
  DeliveryOptionName: string | null;
  DeliveryOptionNameEn: string | null;
  /** Services, and groups of them, that it doesn't offer. */
  DisabledServiceIds: number[];
  /** Its usual warranty; a job card may have another. */
  ServiceWarrantyInMonths?: number | null;
  /** What it asks for a service, whatever the vehicle, where that is a price of its own. */
  ServicePrices?: { ServiceId: number; Price: number }[];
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
