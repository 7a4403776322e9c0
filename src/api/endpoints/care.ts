import type { ApiLanguage } from '#/i18n/texts';
import type { CarePackage, ProblemOptionRecord } from '#/records/care';
import type { VehicleType } from '#/records/vehicles';
import { at } from './endpoint';

export const care = {
  GET_LOCK_DOWN_CARE_PACKAGE_SERVICE_LIST: at<{ language: ApiLanguage }, { ServiceList?: CarePackage[] | null }>(
    '/api/V4/GetLockDownCarePackageServiceList',
    { shows: null },
  ),
  GET_LOCK_DOWN_CARE_PACKAGE_PRICE: at<
    { lockDownPackageId: number; vehicleType: VehicleType },
    { servicePrice?: number }
  >('/api/v4/GetLockDownCarePackagePrice', { shows: 'cost' }, 'phone'),
  GET_CLEANING_AND_POLISHING_PRICE: at<{ serviceId: number; vehicleType: VehicleType }, { servicePrice?: number }>(
    '/api/wizard/GetCleaningAndPolishPrice',
    { shows: 'cost' },
    'phone',
  ),
  GET_GENERAL_TROUBLESHOOTING_OPTION: at<
    { countryCode: string | null | undefined; VehicleType: 'car' | 'bike' },
    { Options?: ProblemOptionRecord[] | null }
  >('/api/Wizard/GetGeneralTroubleshootingOption', { shows: null }, 'phone'),
};
