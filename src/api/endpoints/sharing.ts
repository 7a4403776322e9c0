/*
 * Covers resource sharing from both sides. A provider's schedule is read and saved under 'offer';
 * searches, answers and logs belong to 'match'. A search may return a `SearchGroupId`, answers go
 * out through SAVE_RESOURCE_SHARING_STATUS, and the logs then record how the match goes on. The
 * hub entry is made from the bare API address and has no path of its own.
 */
import type { MatchStanding } from '#/records/matches';
import type { ResourceKind } from '#/records/resources';
import type {
  CustomerCancel,
  OwnTripEnd,
  ProviderAnswer,
  ResourceSchedule,
  ResourceSearch,
  ResourceShareEntry,
  ResourceSharingLog,
  ResourceSharingLogReply,
  SearchHistoryEntry,
  SharedResource,
  TechnicianSearch,
  WireMatchName,
} from '#/records/sharing';
import { apiUrl } from '#/settings';
import { at, outside } from './endpoint';

/**
 * Searches count as changes of 'match', so starting one also marks the search history. 'match' has
 * no followers, whereas saving a schedule marks 'offer', 'driver' and 'vehicle'.
 * RESOURCE_SHARING_GET_SINGLE_LOG insists on `LogId` alone, as `Partial` makes the other fields
 * optional.
 */
export const sharing = {
  /** The phone is the national number. */
  DRIVER_SHARE_SHEDULES: at<SharedResource & { phone: string }, { ResourceSchedule?: ResourceSchedule | null }>(
    '/api/ResourceSharing/GetResourceSchedule',
    { shows: 'offer' },
  ),
  DRIVER_SHARE_ENTRY: at<ResourceShareEntry>('/api/ResourceSharing/SaveResourceSchedule', { changes: 'offer' }),
  RESOURCE_SCHEDULE_SEARCH: at<ResourceSearch, { SearchGroupId?: number }>(
    '/api/ResourceSharing/ResourceScheduleSearch',
    { changes: 'match' },
    'phone',
    'countryCode',
  ),
  RESOURCE_SEARCH_HISTORY: at<
    { ResourceType: ResourceKind | null; pageSize: number; pageNumber: number },
    { List?: SearchHistoryEntry[] | null }
  >('/api/ResourceSharing/GetSearchHistory', { shows: 'match' }, 'phone', 'countryCode'),
  SAVE_RESOURCE_SHARING_STATUS: at<ProviderAnswer | CustomerCancel>('/api/ResourceSharing/SaveResourceSharingStatus', {
    changes: 'match',
  }),
  RESOURCE_SHARING_SAVE_LOG: at<ResourceSharingLog | OwnTripEnd, ResourceSharingLogReply>(
    '/api/ResourceSharing/SaveLog',
    { changes: 'match' },
  ),
  RESOURCE_SHARING_GET_SINGLE_LOG: at<{ LogId: number } & Partial<WireMatchName>, MatchStanding>(
    '/api/ResourceSharing/GetSingleLog',
    { shows: 'match' },
  ),
  RESOURCE_SHARING_GET_MULTIPLE_LOG: at<{ ResourceType: ResourceKind; ResourcePhoneWithoutContryCode: string }>(
    '/api/ResourceSharing/GetMultipleLog',
    { shows: 'match' },
    'phone',
  ),
  REAL_TIME_SERVICE_PROVIDER_SEARCH: at<TechnicianSearch>(
    '/api/ServiceProvider/RealTimeServiceProviderSearch',
    { changes: 'match' },
    'phone',
    'countryCode',
  ),
  SIGNALR_HUB_ENDPOINT: outside(apiUrl),
};
