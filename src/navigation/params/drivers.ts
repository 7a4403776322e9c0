import type { DriverRecord } from '#/records/drivers';
import type { TripRecord } from '#/records/monitoring';
import type { VehicleRecord } from '#/records/vehicles';

export interface PilotraParams {
  /** The driver whom it is for. */
  id?: number | null;
  /** His order that waits to be paid, and its fee. */
  steadixRequestId?: number | null;
  steadixCustomerFee?: number | null;
  isRenewing?: boolean;
  /** The driver's employer, when staff order for him. */
  customerPhone?: string;
}

/** One of the user's drivers. The page reads the rest. */
interface MonitoredDriver {
  driverId: number;
}

interface DriverAddParams {
  /** Whose record it is: a driver passes his own account. Without it somebody is added. */
  driver?: Pick<DriverRecord, 'Id' | 'Phone'> | null;
}

/** Whom to follow on the map. */
interface DriverLocationParams {
  /** His phone, in any form. */
  id: string | null;
  /** "sp" is a technician on his way. */
  userType?: 'driver' | 'sp';
  name?: string | null;
}

interface LicenseParams {
  imageUrl: string;
  license: string;
  /** Each keeps what was decided, and raises an error where it can't. */
  saveDrivingLicense?: () => Promise<unknown>;
  removeLicenseInfo?: () => Promise<unknown>;
}

/** A trip as its list had it. */
interface TripParams {
  trip: TripRecord;
  driverPhone: string;
}

export interface TripEvidenceParams {
  tripId: number;
  driverPhone?: string;
  isRunning?: boolean;
  /** The trip is filmed. */
  RecordVideo?: boolean;
  /** A clip that has just come: it is played at once. */
  evidenceId?: number;
}

export interface DriversParams {
  DriverAdd: DriverAddParams | undefined;
  Drivers: undefined;
  AssignDriver: undefined;
  AssignDriverToVehicle: { vehicle: VehicleRecord };
  AssignVehicleToDriver: { driver: DriverRecord };
  driverLocation: DriverLocationParams;
  DrivingLicenseVerifyPrompt: LicenseParams;
  DriverSubscription: undefined;
  DutyHour: undefined;
  Pilotra: PilotraParams | undefined;
  trips: MonitoredDriver;
  tripOption: MonitoredDriver;
  tripEvidence: TripEvidenceParams;
  TripDetails: TripParams;
  TripMap: TripParams;
}
