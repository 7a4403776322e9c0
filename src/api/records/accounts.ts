/** Users and what the back end tells the app about itself, under the names that the wire uses. */

export type Role = 'customer' | 'driver' | 'sp' | 'go' | 'fa' | 'ps';

/** The signed-in user. */
export interface UserInfoRecord {
  Id: number;
  /** With the country code in front. */
  Phone: string;
  CountryCode: string;
  Name: string | null;
  Email: string | null;
  Address: string | null;
  Latitude: number | null;
  Longitude: number | null;
  AlternatePhone: string | null;
  Role: Role;
  /** 3 marks an account of a service provider. */
  UserType: number;
  isGarageOwner: boolean;
  /** Serves customers by phone, like the staff of a garage. */
  isContactCenterAdmin: boolean;
  garageCode: string | null;
  Workshop: string | null;
  WorkshopAddress?: string | null;
  Skill?: string | null;
  TutorialLink: string | null;
  FuelStationId: number | null;
  FsId?: number | string | null;
  FillingStationCode: string | null;
  PartsSupplierCode: string | null;
  IsPartsSupplierOwner: boolean;
  /** For a driver: the owner he works for. */
  CarOwnerPhoneForDriver: string | null;
  CarOwnerNameForDriver: string | null;
  DriverCommissionPercent: number;
  DriverCommissionCap: number;
  IsSharingLocation: boolean;
  /** The free health check may be offered. */
  HasCallForAction: boolean;
  CurrentLanguage: ApiLanguage;
  MySPInfo: MyTechnicianRecord | null;
  ServiceProviderAdditionalInformation: ServiceProviderInformation | null;
}

export type ApiLanguage = 'bengali' | 'english';

/** A customer's own technician. */
export interface MyTechnicianRecord {
  Id: number;
  Name: string;
  /** The national number of 11 digits. */
  Phone: string;
  Address: string;
  WorkshopName: string;
}

/** What garage staff may do and earn. */
export interface ServiceProviderInformation {
  ServiceProviderId: number;
  CanManageGarage: boolean;
  /** Null until the garage's own profile was saved. */
  AdvancedProfileUpdated: string | null;
  ServicePriceCommission: number;
  PartsPriceCommission: number;
  TaskPriceCommission: number;
  SPInitiatedCommissionPercent: number;
  SPInitiatedPartsPriceCommission: number;
}

/** What the back end tells every signed-in app about itself. */
export interface AppInfoRecord {
  /** The newest release of the app. */
  ReleaseNo: number;
  /** 0: the first one is free. */
  HealthCheckPrice: number;
  HighlghtedServices: HighlightedService[] | null;
  resourceShareComInfo: { DriverShareRate: number; VehicleShareRate: number; MinComForDriver: number };
  StaticConfigurations: StaticConfigEntry[];
}

export interface HighlightedService {
  HightlightServiceId: number;
  ServiceName: string;
  EnglishName: string;
  HighlightServiceTitle: string;
  HighlightServiceImageUrl: string;
  EnglishImageUrl: string;
}

/** One typed setting of the back end, its value written as text. */
export interface StaticConfigEntry {
  ConfigurationName: string;
  ConfigurationType: string;
  ConfigurationValue: string;
  IsActive: boolean;
}
