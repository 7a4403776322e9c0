import type { ImageSourcePropType } from 'react-native';
import type { MatchName } from '#/records/matches';
import type { OfferedKind, ResourceKind } from '#/records/resources';
import type { ResourceFoundPayload, ResourceRequestPayload } from '#/records/sharing';
import type { VehicleRecord } from '#/records/vehicles';

interface ResourceShareParams {
  /** The driver or the vehicle; a driver who offers himself names nobody. */
  resourceId?: number | null;
  resourceType: OfferedKind;
}

interface SearchParams {
  /** The service is switched on. */
  isActive?: boolean;
}

/** An order for which a technician is looked for. */
export interface TechnicianOrder {
  vehicle?: VehicleRecord;
  service?: { Id: number };
  coupon?: string;
}

/** A demonstration that a waiting page can show. */
export type MockName =
  'DriverInfoMock' | 'TripControlMock' | 'TripRequestMock' | 'VehicleDriverFoundMock' | 'ConfirmTripMock';

/** What somebody waits for, or who doesn't come; a driver, if it isn't said. */
export interface Awaited extends Partial<MatchName> {
  ResourceType?: ResourceKind;
}

export interface SharingParams {
  TechnicianFound: undefined;
  ResourceNotFound: Awaited | undefined;
  DriverSearching: (Awaited & { shows?: MockName }) | undefined;
  VehicleSearching: (Awaited & { shows?: MockName }) | undefined;
  VehicleSearch: SearchParams;
  /** The picture of the service that is switched off. */
  NotActive: { source: ImageSourcePropType };
  resourceShare: ResourceShareParams;
  earningModal: undefined;
  rsHistory: { resourceType?: ResourceKind | null };
  bsAd: ResourceShareParams;
  /** Who drives, or whose trip the provider starts and ends on his phone. */
  ConfirmTrip: { name: string; phone: string } | MatchName;
  DriverFound: ResourceFoundPayload;
  OrderForResource: ResourceRequestPayload;
  TripStartedCustomer: { TripStartTime?: string };
  /** Without a name they show the trip that runs, or ran last. */
  ResourceDirection: MatchName | undefined;
  TripSummary: MatchName | undefined;
  TripHistory: undefined;
  TripHistoryDetails: undefined;
  CustomerRejected: ResourceRequestPayload;
  TechnicianSearch: SearchParams & { orderData?: TechnicianOrder | null };
  DriverSearch: SearchParams;
  ParkingSpaceSearch: SearchParams;
  VehicleFound: Awaited | undefined;
}
