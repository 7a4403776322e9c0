import type { TextPair } from '#/i18n/texts';
import type { OfferedKind, ResourceKind } from './resources';

/** Drivers, vehicles and parking spaces that users share with each other, under the names that the wire uses. */

/** A part of a day. Its times are those of the clock, "08:00:00". */
export interface ShareSlot {
  id: number;
  label: TextPair;
  hint?: TextPair;
  /** Null until they are chosen, where they are free. */
  fromTime: string | null;
  toTime: string | null;
  /** In hours. */
  duration?: number;
  isActive: boolean;
}

export interface ShareDay extends TextPair {
  /** 0 is Sunday. */
  id: number;
  slots: ShareSlot[];
  isActive: boolean;
}

/** The one day of a search that isn't for every week. */
export interface SearchedDay {
  id: number;
  isActive: true;
  slots: { fromTime: string; toTime: null; fromDate: string; toDate: null }[];
}

export type DurationUnit = 'hour' | 'day' | 'week' | 'month';

/** What a search asks for besides the time. */
export interface SearchAttribute {
  AttributeName: string;
  AttributeValue: string;
}

export interface ResourceSearch {
  ResourceType: ResourceKind;
  IsRecurring: boolean;
  Lattitude: number;
  Longitude: number;
  dayTime: ShareDay[] | SearchedDay[];
  /** Of what is needed once. */
  Duration?: number | null;
  DurationIn?: DurationUnit | null;
  /** Of a vehicle. */
  attributes?: SearchAttribute[];
}

export interface SearchHistoryEntry {
  Id: number;
  ResourceType: ResourceKind;
  /** How many days it was for. */
  Day: number | null;
  FromDate: string | null;
  ToDate: string | null;
  FromTime: string | null;
  ToTime: string | null;
  IsRecurring: boolean;
  /** Of a weekly search its days, where they are told. */
  dayTime?: RequestedDay[] | null;
  /** Somebody was found. */
  Accepted: boolean;
  Hired: boolean;
  Bill: number | string | null;
  Duration: number | string | null;
}

/** Where and when something is shared. */
export interface ResourceSchedule {
  ResourceProfileId: number | null;
  dayTime: (Omit<ShareDay, 'slots'> & { slots: ShareSlot[] | null })[] | null;
  AddressTitleInEnglish?: string | null;
  AdressTitle?: string | null;
  AddressTitleId?: number | null;
  FullAddress?: string | null;
  Lattitude?: number | null;
  Longitude?: number | null;
  /** The driver's part of the rate, in percent. */
  ResourceCommission: number | null;
  /** Of a parking space. */
  ResourceImage: string | null;
  /** It can be found now. */
  IsAvailable: boolean;
}

/** What is shared: a driver, a vehicle, or the space of a vehicle. A driver who offers himself names nobody. */
export interface SharedResource {
  ResourceId: number | null;
  ResourceType: OfferedKind;
}

export interface ResourceShareEntry extends SharedResource, ResourceSchedule {
  HourlyRate: number;
}

/** What the provider learns of whoever needs him. */
export interface ResourceRequestPayload {
  /** The customer has withdrawn it. */
  IsCustomerCanceled?: boolean;
  CustomerName?: string | null;
  CustomerPhone: string;
  ProfilePictureURL?: string | null;
  ProfileImageUrl?: string | null;
  IsRecurring?: boolean;
  dayTime?: RequestedDay[] | null;
  Duration?: number | null;
  DurationIn?: DurationUnit | null;
  DistanceKM?: number | null;
  SearchGroupId: number;
  ProfileId: number;
  SearchedLat?: number | null;
  SearchedLon?: number | null;
  /** What is wanted of him; a driver, if it isn't said. */
  ResourceType?: ResourceKind;
  attributes?: SearchAttribute[];
  /** Which of his cars, or the driver for whom he answers. */
  ResourceName?: string | null;
}

export interface RequestedDay {
  en?: string | null;
  slots?:
    | {
        fromTime?: string | null;
        toTime?: string | null;
        fromDate?: string | null;
        toDate?: string | null;
        ResourceSharingScheduleId?: number | null;
      }[]
    | null;
}

/** What the customer learns of whoever comes. */
export interface ResourceFoundPayload {
  ResourceLat?: number | null;
  ResourceLon?: number | null;
  ResourceName?: string | null;
  ResourceAddress?: string | null;
  ResourcePhone: string;
  IsNIDVerified?: boolean;
  /** From 0 to 5. */
  PerformanceScore?: number | null;
  DrivingLicenseNumber?: string | null;
  SearchGroupId: number;
  ProfileId: number;
}

/** How calls name a match. */
export interface WireMatchName {
  SearchGroupId: number;
  ResourceProfileId: number;
}

/** The provider's answer to a request. */
export interface ProviderAnswer {
  CustomerId: null;
  ResourceType: ResourceKind;
  Accepted: boolean;
  /** When he answered, whatever he said. */
  AcceptedOn: string;
  Hired: null;
  HiredOn: null;
  Rejected: boolean;
  RejectedOn: string | null;
  /** Says that he takes back his yes. Whoever only passes a request on gives no reason. */
  RejectionDescription: string | null;
  Unattended: null;
  UnattendedOn: null;
  SearchGroupId: number;
  /** 0: no single one. */
  ScheduleId: number;
  SharingFromDate: null;
  SharingToDate: null;
  SharingFromTime: null;
  SharingToTime: null;
  ResourceProfileId: number;
}

/** The customer needs nobody any more. */
export interface CustomerCancel {
  ResourceType: ResourceKind;
  SearchGroupId: number;
  ResourceProfileId: number;
  CanceledByCustomer: true;
  CanceledByCustomerOn: string;
  CustomerCancelationReason: string;
}

export interface ResourceSharingLog extends Partial<WireMatchName> {
  /** 0 starts a trip. With its number it ends, or is paid. */
  Id: number;
  ResourceType: ResourceKind;
  CustomerPhoneWithoutContryCode: string;
  Paid: boolean;
}

/** How a customer ends his trip. */
export interface OwnTripEnd extends Omit<ResourceSharingLog, 'Paid'> {
  phone: string;
  paid: false;
}

export interface ResourceSharingLogReply {
  LogId?: number;
  SharingStartDateTime?: string;
}

/** What a found technician should be able to do; the rest is null. */
export interface TechnicianSearch {
  appType: 'AppV2';
  Lattitude: number;
  Longitude: number;
  /** A voice note. */
  Link: string;
  VehicleNameAndModel: string;
  SearchRadiusInKm: number;
  ServiceProviderType: {
    HasEngineServicing: true | null;
    HasACService: true | null;
    HasPaintService: true | null;
    HasCleaningService: true | null;
    HasElectricalWiring: true | null;
    HasWheelAlignment: true | null;
    coupon: string | null;
  };
}
