import type { ApiLanguage } from '#/i18n/texts';

/** Users and what the back end tells the app about itself, under the names that the wire uses. */

type AccountRole = 'customer' | 'driver' | 'sp' | 'fa' | 'ps';

/** What somebody can be. The back end knows a garage owner, "go", as "sp" with `isGarageOwner`. */
export type Role = AccountRole | 'go';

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
  Role: AccountRole;
  /** 3 marks an account of a service provider. */
  UserType: number;
  isGarageOwner: boolean;
  /** Serves customers by phone, like the staff of a garage. */
  isContactCenterAdmin: boolean;
  garageCode: string | null;
  Workshop: string | null;
  WorkshopAddress?: string | null;
  Skill?: Expertise | null;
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
  MySPInfo: MySPInfo | null;
  ServiceProviderAdditionalInformation: ServiceProviderInformation | null;
  /** Another one after every change of what can be saved of him. Older back ends leave it out. */
  Version?: string;
}

/** A customer's own technician, as his record names him. */
export interface MySPInfo {
  Id: number;
  Name: string;
  /** The national number of 11 digits. */
  Phone: string;
  Address: string;
  WorkshopName: string;
}

/** What a technician repairs. */
export type Expertise = 'Car' | 'Bike' | 'CarBike' | 'Volcanize';

/** A technician as a customer enters or finds him. */
export interface MyTechnicianFields {
  Mobile: string;
  Name: string;
  WorkshopName: string;
  Address: string;
  ProviderType: Expertise | '';
}

export interface MyTechnicianRecord extends MyTechnicianFields {
  Id: number;
  /** Checked by the office: nobody else changes him any more. */
  IsApproved: boolean;
}

export interface FuelStationRecord {
  Name: string;
  Area: string | null;
  City: string | null;
}

/** A garage as its staff find it by its code. */
export interface GarageDetailsRecord {
  Expertise: Expertise | null;
  WorkshopName: string | null;
  Name: string | null;
  WorkshopAddress: string | null;
  Address: string | null;
}

/** What a user enters about himself. A field that is left out stays as it is. */
export interface ProfileUpdatePayload {
  name: string;
  /** In lower case. */
  email: string;
  role: AccountRole;
  isGarageOwner: boolean;
  fuelstationId: string;
  FillingStationCode: string;
  garageCode: string | null;
  workshop?: string;
  workshopaddress?: string;
  skill?: Expertise | '';
  IsPartsSupplierOwner: boolean;
  SupplierCode: string | null;
  /** That of the record over which it was written. */
  Version?: string;
}

export interface FullProfileUpdatePayload extends ProfileUpdatePayload {
  /** Always empty: the address is one text. */
  road: '';
  house: '';
  flat: '';
  address: string;
  alternatephone: string;
}

/** The profile as it was saved. */
export interface ProfileUpdateReply {
  isGarageOwner: boolean;
  Role: AccountRole;
  Name: string | null;
  AlternatePhone: string | null;
  Email: string | null;
  Address: string | null;
  WorkshopAddress: string | null;
  Skill: Expertise | null;
  fuelstationId: string | number | null;
}

/** What garage staff may do and earn. */
interface ServiceProviderInformation {
  ServiceProviderId: number;
  CanManageGarage: boolean;
  /** Null until the garage's own profile was saved. */
  AdvancedProfileUpdated: string | null;
  ServicePriceCommission: number;
  PartsPriceCommission: number;
  TaskPriceCommission: number;
  SPInitiatedCommissionPercent: number;
  SPInitiatedPartsPriceCommission: number;
  /** What Torvana bears of a warranty, in percent; the garage bears the rest. */
  FirstMonthTorvanaWarrantyLiability?: number | null;
  NextElevenMonthsTorvanaWarrantyLiability?: number | null;
  SPInitiatedFirstMonthTorvanaWarrantyLiability?: number | null;
  SPInitiatedNextElevenMonthsTorvanaWarrantyLiability?: number | null;
}

/** What shared drivers and vehicles earn, in taka an hour. */
interface ResourceShareRates {
  DriverShareRate: number;
  /** Also of a parking space. */
  VehicleShareRate: number;
  /** The least that an owner may give his driver, in percent. */
  MinComForDriver: number;
}

/** What the back end tells every signed-in app about itself. */
export interface AppInfoRecord {
  /** The newest release of the app. */
  ReleaseNo: number;
  /** 0: the first one is free. */
  HealthCheckPrice: number;
  HighlghtedServices: HighlightedService[] | null;
  /** Without it nothing can be shared. */
  resourceShareComInfo?: ResourceShareRates | null;
  StaticConfigurations: StaticConfigEntry[];
}

interface HighlightedService {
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
