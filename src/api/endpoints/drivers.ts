import type {
  DriverAssignment,
  DriverInfo,
  DriverRecord,
  DriverSavePayload,
  LicenseMarks,
  NidInformation,
  NidMarks,
} from '#/records/drivers';
import { kycUrl } from '#/settings';
import { at, outside } from './endpoint';

interface FoundDriver {
  driverInfo?: DriverInfo | null;
}

export const drivers = {
  GET_DRIVER: at<{ driverPhone: string; countryCode?: string }, FoundDriver>(
    '/api/v3/GetDriver',
    { shows: 'driver' },
    'phone',
  ),
  GET_DRIVER_LIST: at<{ CustomerPhone?: string }, { list?: DriverRecord[] | null }>(
    '/api/v3/GetDrivers',
    { shows: 'driver' },
    'phone',
  ),
  SAVE_DRIVER: at<DriverSavePayload, { DriverId: number }>('/api/v3/SaveDriver', { changes: 'driver' }, 'phone'),
  DELETE_DRIVER: at<{ driverId: number }>('/api/v4/DeleteDriver', { changes: 'order' }, 'phone'),
  ASSIGN_DRIVER_TO_VEHICLE: at<DriverAssignment>('/api/v3/AssignDriverToVehicle', { changes: 'driver' }, 'phone'),
  GET_DRIVER_FOR_ADD_FROM_PHONE: at<{ driverPhone: string }, FoundDriver>(
    '/api/Driver/GetDriverForAddFromPhone',
    { shows: 'driver' },
    'phone',
  ),
  GET_DRIVING_LICENSE: at<{ LicenseNumber: string; CustomerPhone: string }, Partial<LicenseMarks>>(
    '/api/Driver/GetDrivingLicense',
    { shows: 'paper' },
    'phone',
  ),
  SAVE_DRIVING_LICENSE: at<LicenseMarks & { LicenseNumber: string; CustomerPhone: string }>(
    '/api/Driver/SaveDrivingLicense',
    { changes: 'paper' },
    'phone',
  ),
  CHECK_AVAILABLE_BALANCE: at<object, { HasAvailableBalance?: boolean }>(
    '/api/NId/CheckAvailableBalance',
    { shows: 'money' },
    'phone',
  ),
  GET_NID_INFORMATION: at<{ NIdNumber: string }, NidMarks>('/api/NId/GetNIdInformation', { shows: 'paper' }),
  SAVE_NID_INFORMATION: at<NidInformation>('/api/NId/SaveNIdInformation', { changes: 'paper' }),
  NID_PERSON_VALUES_IMAGE_MATCH: outside(`${kycUrl}/api/Kyc/nid-person-values-image-match`),
  SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING: at<{ driverId: number }>(
    '/api/v3/SendFcmNotificationForActivateLocationSharing',
    { changes: null },
    'phone',
  ),
};
