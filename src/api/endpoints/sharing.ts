import { apiUrl } from '#/settings';
import { untyped, outside } from './endpoint';

export const sharing = {
  RESOURCE_SHARING_GET_MULTIPLE_LOG: untyped('/api/ResourceSharing/GetMultipleLog'),
  DRIVER_SHARE_SHEDULES: untyped('/api/ResourceSharing/GetResourceSchedule'),
  RESOURCE_SEARCH_HISTORY: untyped('/api/ResourceSharing/GetSearchHistory'),
  RESOURCE_SHARING_GET_SINGLE_LOG: untyped('/api/ResourceSharing/GetSingleLog'),
  RESOURCE_SCHEDULE_SEARCH: untyped('/api/ResourceSharing/ResourceScheduleSearch'),
  RESOURCE_SHARING_SAVE_LOG: untyped('/api/ResourceSharing/SaveLog'),
  DRIVER_SHARE_ENTRY: untyped('/api/ResourceSharing/SaveResourceSchedule'),
  SAVE_RESOURCE_SHARING_STATUS: untyped('/api/ResourceSharing/SaveResourceSharingStatus'),
  REAL_TIME_SERVICE_PROVIDER_SEARCH: untyped('/api/ServiceProvider/RealTimeServiceProviderSearch'),
  SIGNALR_HUB_ENDPOINT: outside(apiUrl),
};
