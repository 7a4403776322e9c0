import { typedNumber } from '#/i18n/numbers';

/** Vehicles, under the names that the wire uses. */

/** The code of each kind of vehicle. */
export const vehicleTypes = { car: 1, micro: 2, bike: 3, other: 4, suv: 5 } as const;
export type VehicleType = (typeof vehicleTypes)[keyof typeof vehicleTypes];

export interface VehicleRecord {
  Id: number;
  /** Another one after every change of what can be saved of it. Older back ends leave it out. */
  Version?: string;
  VehicleType: VehicleType;
  VehicleTypeName: string;
  Brand: string;
  Model: string;
  /** As papers name it. */
  fullName?: string | null;
  ManufactureYear: string | number | null;
  /** The whole plate as one text; its parts follow. */
  Registration: string | null;
  RegistrationPlateCityName: string | null;
  RegistrationPlateCategory: string | null;
  RegistrationPlateRegistrationNumber: string | null;
  RegistrationPlateSerialNumber: string | null;
  ImageUrl: string | null;
  CC: string | null;
  Milage: string | number | null;
  /** Besides the driver's. */
  SeatCount: number | null;
  /** The three documents carry the day on which they were last renewed. */
  FitnessExpiryDate: string | null;
  InsuranceExpiryDate: string | null;
  TaxTokenExpiryDate: string | null;
  /** When engine oil and filters were last changed. */
  LastServicingDate: string | null;
  /** In months. */
  ServicingPeriod: string | number | null;
  CngLpgType: string | null;
  CngLpgLiter: string | number | null;
  CngLpgYear: string | number | null;
  MileageInOil: string | number | null;
  MileageInCng: string | number | null;
  MileageInLpg: string | number | null;
  Remark: string | null;
  DriverId: number | null;
  CarOwnerName: string | null;
  CustomerPhone: string | null;
  HasHealthProfile: boolean;
  /** A yearly subscription exists. */
  IsSerViceCalendarCreated: boolean;
  ServiceCalendarId: number | null;
  /** The free health check was already taken. */
  CallForActionServiceAssumed: boolean;
  /** The service due next, and in how many days. */
  TopServiceId: number | null;
  TopServiceRequestName: string | null;
  TopServiceRequestEnglishName: string | null;
  /** An open order for it. */
  TopServiceRequestId: number | null;
  DaysAfter: number | null;
  /** It is offered to others, or its parking space is. */
  HasResourceSharing?: boolean;
}

/** A mere kind of vehicle, where no registered one is meant or there is none yet. */
export interface VehicleKind {
  /** Small, and so no vehicle's own. */
  Id: number;
  VehicleType: VehicleType;
  label: string;
  ImageUrl: string;
  isNew: true;
}

export type ChosenVehicle = VehicleRecord | VehicleKind;

/** The record of a chosen vehicle; a mere kind has none. */
export const recordOf = (vehicle: ChosenVehicle | null | undefined) =>
  vehicle && !('isNew' in vehicle) ? vehicle : null;

/** Brand, model and year, as far as they are known; of a mere kind, what it is called. */
export const vehicleName = (vehicle: Partial<Omit<VehicleRecord, 'Id'>> | VehicleKind) =>
  'isNew' in vehicle
    ? vehicle.label
    : [vehicle.Brand, vehicle.Model, vehicle.ManufactureYear].filter(Boolean).join(' ');

/** What each of several vehicles is called: those with one name are told apart by their plates. */
export function namesAmong(
  vehicles: readonly ChosenVehicle[] = [],
  plainName: (vehicle: ChosenVehicle) => string = vehicleName,
) {
  const counts = new Map<string, number>();
  for (const name of vehicles.map(plainName)) counts.set(name, (counts.get(name) ?? 0) + 1);
  return (vehicle: ChosenVehicle) => {
    const name = plainName(vehicle);
    const plate = recordOf(vehicle)?.Registration?.trim();
    return plate && counts.get(name)! > 1 ? `${name} (${plate})` : name;
  };
}

/** The same as orders say it. */
export const makeAndModel = (vehicle: ChosenVehicle) => ('isNew' in vehicle ? vehicle.label : vehicle.Model);

/** What a chosen vehicle is known by, however its record changes: its id, or its kind. What was only typed has none. */
export function vehicleKey(vehicle: ChosenVehicle) {
  const { Id, isNew, VehicleType } = vehicle as Partial<VehicleKind>;
  if (isNew) return `kind ${VehicleType}`;
  return Id ? String(Id) : null;
}

/** One passage through a garage's gate. It is sent back whole, with members that the app does not know. */
export interface TrafficActivityRecord {
  id: number;
  license_plate_number: string;
  /** The plate's tokens as they were read: "['ঢাকা', 'মেট্রো', 'গ', '২', '৩']". */
  cropped_plate_text_classes?: string;
  date_time: string;
  /** The plate belongs to no known vehicle. */
  UnDetected: boolean;
  VehicleId: number | null;
}

/** What the vehicle form asks about every vehicle. */
export const vehicleFormFields = [
  'Brand',
  'Model',
  'ManufactureYear',
  'ImageUrl',
  'Registration',
  'RegistrationPlateCityName',
  'RegistrationPlateCategory',
  'RegistrationPlateRegistrationNumber',
  'RegistrationPlateSerialNumber',
  'CC',
  'Milage',
  'SeatCount',
  'FitnessExpiryDate',
  'InsuranceExpiryDate',
  'TaxTokenExpiryDate',
  'LastServicingDate',
  'ServicingPeriod',
  'CngLpgType',
  'CngLpgLiter',
  'CngLpgYear',
  'MileageInOil',
  'MileageInCng',
  'MileageInLpg',
  'Remark',
] as const;

/** Its answers, each as a text; it is empty where there is none. */
export type VehicleFormData = Record<(typeof vehicleFormFields)[number], string>;

export interface VehicleSavePayload extends Omit<VehicleFormData, 'SeatCount'> {
  /** 0 registers a new vehicle. */
  Id: number;
  VehicleType: VehicleType;
  SeatCount: number | null;
  EngineOilPreference: 'Mobil';
  FilterPreference: 'Original';
  /** Its owner; null is the user himself. */
  CustomerPhone: string | null;
  /** That of the record over which it was written. */
  Version?: string;
}

/** What staff find vehicles by: the owner's phone, or else the plate. */
export interface VehicleLookupRequest {
  customerphone: string | null;
  VehicleRegNo?: string;
  garage_id?: number | null;
  PageNumber?: number;
  PageSize?: number;
}

/** A service that a vehicle was given. */
export interface MaintenanceHistoryEntry {
  ServiceName: string;
  EnglishName: string;
  CustomerFee: number;
  DisplayDateTime: string;
  /** Only where the service was a refuelling. */
  FuelType?: string | null;
}

/** Of an engine, in cc, as it was typed once: "1500 CC", "3500+ CC", "১৬০০". */
export const engineSize = (typed: string | number | null | undefined) =>
  typedNumber(String(typed ?? '').replace(/\+?\s*cc$/i, ''), true);
