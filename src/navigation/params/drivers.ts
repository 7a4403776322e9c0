import type { AnyParams } from './any';

export interface PilotraParams {
  /** The driver whom it is for. */
  id?: number | null;
  /** His order that waits to be paid, and its fee. */
  steadixRequestId?: number | null;
  steadixCustomerFee?: number | null;
  isRenewing?: boolean;
}

/** One of the user's drivers. The page reads the rest. */
export interface MonitoredDriver {
  driverId: number;
}

export interface DriversParams {
  DriverAdd: AnyParams;
  Drivers: AnyParams;
  AssignDriver: AnyParams;
  AssignDriverToVehicle: AnyParams;
  AssignVehicleToDriver: AnyParams;
  driverLocation: AnyParams;
  DrivingLicenseVerifyPrompt: AnyParams;
  DriverSubscription: AnyParams;
  DutyHour: AnyParams;
  Pilotra: PilotraParams | undefined;
  trips: MonitoredDriver;
  tripOption: MonitoredDriver;
  tripEvidence: AnyParams;
  TripDetails: AnyParams;
  TripSummary: AnyParams;
  TripHistory: AnyParams;
  TripHistoryDetails: AnyParams;
}
