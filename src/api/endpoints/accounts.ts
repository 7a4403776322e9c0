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
  SEND_VERIFICATION_CODE: at<{ phone: string }>('/api/v2/SendVerificationCode'),
  COMPLETE_SIGN_IN: at<{ phone: string; code: string }, { AuthToken: string; CloudToken?: string }>(
    '/api/v2/CompleteSignIn',
  ),
  COMPLETE_SIGN_IN_NEW_APP: untyped('/Account/CompleteSignInForNewApp'),
  GET_USER_PROFILE: at<object, UserInfoRecord>('/api/v2/GetUserProfile', 'language'),
  GET_APP_INFO: at<object, AppInfoRecord>('/api/v3/GetAppInfoForUser', 'language'),
  UPDATE_LANGUAGE: at<{ language: ApiLanguage }>('/api/v2/UpdateLanguage'),
  UPDATE_LOCATION_SHARE_STATUS: at<{ isSharingLocation: boolean }>('/api/V3/UpdateLocationSharingStatus', 'phone'),
  SAVE_FIREBASE_TOKEN: at<{ firebaseToken: string }>('/api/v3/SaveFirebaseToken', 'phone'),
  UPDATE_USER_PROFILE: at<ProfileUpdatePayload, ProfileUpdateReply>('/api/v2/UpdateUserProfile'),
  UPDATE_USER_PROFILE_V3: at<FullProfileUpdatePayload, ProfileUpdateReply>('/api/v3/UpdateUserProfile'),
  GET_GARAGE_DETAILS: at<{ GarageCode: string }, { GarageDetails?: GarageDetailsRecord | null }>(
    '/api/Garage/GetGarageDetails',
    'phone',
  ),
  GET_FILLING_STATION: at<{ FillingStationCode: string }, { FuelStation?: FuelStationRecord | null }>(
    '/api/Refueling/GetFillingStation',
  ),
  CREATE_SERVICE_PROVIDER: at<MyTechnicianFields>('/api/ServiceProvider/CreateServiceProvider', 'phone'),
  UPDATE_SERVICE_PROVIDER: at<MyTechnicianFields & { Id: number }>(
    '/api/ServiceProvider/UpdateServiceProvider',
    'phone',
  ),
  GET_MANY_SERVICE_PROVIDER: at<{ Mobile: string }, { ServiceProviderListResult?: MyTechnicianRecord[] | null }>(
    '/api/ServiceProvider/GetManyServiceProvider',
    'phone',
  ),
  GET_ONE_SERVICE_PROVIDER: at<{ Id: number }, { ServiceProviderResult?: MyTechnicianRecord | null }>(
    '/api/ServiceProvider/GetOneServiceProvider',
    'phone',
  ),
  REMOVE_MY_SERVICE_PROVIDER: at<{ Id: number }>('/api/ServiceProvider/RemoveMyServiceProvider', 'phone'),
};
