import { untyped } from './endpoint';

export const care = {
  GET_LOCK_DOWN_CARE_PACKAGE_SERVICE_LIST: untyped('/api/V4/GetLockDownCarePackageServiceList'),
  GET_LOCK_DOWN_CARE_PACKAGE_PRICE: untyped('/api/v4/GetLockDownCarePackagePrice'),
  GET_CLEANING_AND_POLISHING_PRICE: untyped('/api/wizard/GetCleaningAndPolishPrice'),
  GET_GENERAL_TROUBLESHOOTING_OPTION: untyped('/api/Wizard/GetGeneralTroubleshootingOption'),
};
