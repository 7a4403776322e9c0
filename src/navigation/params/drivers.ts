import type { AnyParams } from './any';

export interface PilotraParams {
  /** The driver whom it is for. */
  id?: number | null;
  /** His order that waits to be paid, and its fee. */
  steadixRequestId?: number | null;
  steadixCustomerFee?: number | null;
  isRenewing?: boolean;
  /** The driver was picked on the way. */
  notPreselected?: boolean;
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
  trips: AnyParams;
  tripOption: AnyParams;
  tripEvidence: AnyParams;
  TripDetails: AnyParams;
  TripSummary: AnyParams;
  TripHistory: AnyParams;
  TripHistoryDetails: AnyParams;
}
