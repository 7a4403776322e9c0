import type { ResourceKind } from '#/records/resources';
import type { ResourceRequestPayload } from '#/records/sharing';
import type { AnyParams } from './any';

export interface ResourceShareParams {
  /** The driver or the vehicle; a driver who offers himself names nobody. */
  resourceId?: number | null;
  resourceType?: ResourceKind | null;
}

export interface SharingParams {
  TechnicianFound: AnyParams;
  ResourceNotFound: AnyParams;
  DriverSearching: AnyParams;
  VehicleSearching: AnyParams;
  VehicleSearch: AnyParams;
  resourceShare: ResourceShareParams;
  earningModal: undefined;
  rsHistory: AnyParams;
  bsAd: ResourceShareParams;
  ConfirmTrip: AnyParams;
  DriverFound: AnyParams;
  OrderForResource: ResourceRequestPayload;
  TripStartedCustomer: AnyParams;
  ResourceDirection: AnyParams;
  CustomerRejected: ResourceRequestPayload;
  TechnicianSearch: AnyParams;
  DriverSearch: AnyParams;
  ParkingSpaceSearch: AnyParams;
  VehicleFound: AnyParams;
}
