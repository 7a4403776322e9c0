import type { AnyParams } from './any';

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
  Pilotra: AnyParams;
  trips: AnyParams;
  tripOption: AnyParams;
  tripEvidence: AnyParams;
  TripDetails: AnyParams;
  TripSummary: AnyParams;
  TripHistory: AnyParams;
  TripHistoryDetails: AnyParams;
}
