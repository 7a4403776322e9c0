import type { AnyParams } from './any';

export interface SharingParams {
  TechnicianFound: AnyParams;
  ResourceNotFound: AnyParams;
  DriverSearching: AnyParams;
  VehicleSearching: AnyParams;
  VehicleSearch: AnyParams;
  resourceShare: AnyParams;
  earningModal: AnyParams;
  rsHistory: AnyParams;
  bsAd: AnyParams;
  ConfirmTrip: AnyParams;
  DriverFound: AnyParams;
  OrderForResource: AnyParams;
  TripStartedCustomer: AnyParams;
  ResourceDirection: AnyParams;
  CustomerRejected: AnyParams;
  TechnicianSearch: AnyParams;
  DriverSearch: AnyParams;
  ParkingSpaceSearch: AnyParams;
  VehicleFound: AnyParams;
}
