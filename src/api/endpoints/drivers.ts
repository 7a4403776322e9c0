import type { DriverRecord } from '#/records/vehicles';
import { at, untyped } from './endpoint';

export const drivers = {
  GET_DRIVER: at<{ driverPhone: string }, { driverInfo?: { vehicleId?: number | null } | null }>(
    '/api/v3/GetDriver',
    'phone',
  ),
  /** The user's own drivers, or those of the customer whom staff serve. */
  GET_DRIVER_LIST: at<{ CustomerPhone?: string }, { list?: DriverRecord[] | null }>('/api/v3/GetDrivers', 'phone'),
  SAVE_DRIVER: untyped('/api/v3/SaveDriver'),
  DELETE_DRIVER: untyped('/api/v4/DeleteDriver'),
  ASSIGN_DRIVER_TO_VEHICLE: at<{ vehicleId: number; isSelfDriven: true }>('/api/v3/AssignDriverToVehicle', 'phone'),
  GET_DRIVER_FOR_ADD_FROM_PHONE: untyped('/api/Driver/GetDriverForAddFromPhone'),
  GET_DRIVING_LICENSE: untyped('/api/Driver/GetDrivingLicense'),
  SAVE_DRIVING_LICENSE: untyped('/api/Driver/SaveDrivingLicense'),
  CHECK_AVAILABLE_BALANCE: untyped('/api/NId/CheckAvailableBalance'),
  GET_NID_INFORMATION: untyped('/api/NId/GetNIdInformation'),
  SAVE_NID_INFORMATION: untyped('/api/NId/SaveNIdInformation'),
  SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING: untyped('/api/v3/SendFcmNotificationForActivateLocationSharing'),
  STEADIX_EVIDENCE_LIST: untyped('/api/Driver/GetSteadixEvidenceList'),
  GET_STEADIX_TRIP_LIST_PAGINATED: untyped('/api/Driver/GetSteadixTripListPaginated'),
  STEADIX_EVIDENCE_REQ: untyped('/api/Driver/RequestForInTripEvidence'),
};
