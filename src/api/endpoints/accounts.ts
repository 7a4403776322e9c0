import type { ApiLanguage } from '#/i18n/texts';
import type {
  AppInfoRecord,
  FuelStationRecord,
  FullProfileUpdatePayload,
  GarageDetailsRecord,
  MyTechnicianFields,
  MyTechnicianRecord,
  ProfileUpdatePayload,
  ProfileUpdateReply,
  UserInfoRecord,
} from '#/records/accounts';
import { at, untyped } from './endpoint';

export const accounts = {
  SEND_VERIFICATION_CODE: at<{ phone: string }>('/api/v2/SendVerificationCode', { changes: null }),
  COMPLETE_SIGN_IN: at<{ phone: string; code: string }, { AuthToken: string; CloudToken?: string }>(
    '/api/v2/CompleteSignIn',
    { changes: null },
  ),
  COMPLETE_SIGN_IN_NEW_APP: untyped('/Account/CompleteSignInForNewApp'),
  GET_USER_PROFILE: at<object, UserInfoRecord>('/api/v2/GetUserProfile', { shows: 'user' }, 'language'),
  GET_APP_INFO: at<object, AppInfoRecord>('/api/v3/GetAppInfoForUser', { shows: 'price' }, 'language'),
  UPDATE_LANGUAGE: at<{ language: ApiLanguage }>('/api/v2/UpdateLanguage', { changes: null }),
  UPDATE_LOCATION_SHARE_STATUS: at<{ isSharingLocation: boolean }>(
    '/api/V3/UpdateLocationSharingStatus',
    { changes: 'user' },
    'phone',
  ),
  SAVE_FIREBASE_TOKEN: at<{ firebaseToken: string }>('/api/v3/SaveFirebaseToken', { changes: null }, 'phone'),
  UPDATE_USER_PROFILE: at<ProfileUpdatePayload, ProfileUpdateReply>('/api/v2/UpdateUserProfile', {
    changes: 'user',
  }),
  UPDATE_USER_PROFILE_V3: at<FullProfileUpdatePayload, ProfileUpdateReply>('/api/v3/UpdateUserProfile', {
    changes: 'user',
  }),
  GET_GARAGE_DETAILS: at<{ GarageCode: string }, { GarageDetails?: GarageDetailsRecord | null }>(
    '/api/Garage/GetGarageDetails',
    { shows: 'garage' },
    'phone',
  ),
  GET_FILLING_STATION: at<{ FillingStationCode: string }, { FuelStation?: FuelStationRecord | null }>(
    '/api/Refueling/GetFillingStation',
    { shows: null },
  ),
  CREATE_SERVICE_PROVIDER: at<MyTechnicianFields>(
    '/api/ServiceProvider/CreateServiceProvider',
    { changes: 'technician' },
    'phone',
  ),
  UPDATE_SERVICE_PROVIDER: at<MyTechnicianFields & { Id: number }>(
    '/api/ServiceProvider/UpdateServiceProvider',
    { changes: 'technician' },
    'phone',
  ),
  GET_MANY_SERVICE_PROVIDER: at<{ Mobile: string }, { ServiceProviderListResult?: MyTechnicianRecord[] | null }>(
    '/api/ServiceProvider/GetManyServiceProvider',
    { shows: 'technician' },
    'phone',
  ),
  GET_ONE_SERVICE_PROVIDER: at<{ Id: number }, { ServiceProviderResult?: MyTechnicianRecord | null }>(
    '/api/ServiceProvider/GetOneServiceProvider',
    { shows: 'technician' },
    'phone',
  ),
  REMOVE_MY_SERVICE_PROVIDER: at<{ Id: number }>(
    '/api/ServiceProvider/RemoveMyServiceProvider',
    { changes: 'technician' },
    'phone',
  ),
};
