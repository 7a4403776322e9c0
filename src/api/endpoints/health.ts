/*
 * Covers the health profiles of a vehicle: the JSON lists asked for by provider, the summaries
 * asked for by vehicle, and single profiles read or saved. An update sends the payload of a
 * creation plus the profile's `Id`.
 */
import type {
  HealthJsonItem,
  HealthProfileRecord,
  HealthProfileSavePayload,
  HealthProfileSummary,
} from '#/records/health';
import { at } from './endpoint';

/**
 * Changing 'health' also marks 'vehicle', and through it 'driver'. The two JSON lists show no
 * subject, so saving a profile does not mark them.
 */
export const health = {
  CREATE_HEALTH_PROFILE: at<HealthProfileSavePayload>(
    '/api/Vehicle/CreateHealthProfile',
    { changes: 'health' },
    'phone',
  ),
  GET_BASIC_HEALTH_JSON_LIST: at<
    { ServiceProviderId: number | null },
    { JsonObjectListResult?: HealthJsonItem[] | null }
  >('/api/Vehicle/GetBasicHealthJsonList', { shows: null }, 'phone'),
  GET_HEALTH_JSON_LIST: at<{ ServiceProviderId: number | null }, { JsonObjectListResult?: HealthJsonItem[] | null }>(
    '/api/Vehicle/GetHealthJsonList',
    { shows: null },
    'phone',
  ),
  GET_MANY_HEALTH_PROFILE: at<
    { VehicleId: number | string },
    { VehicleHealthProfileListResult?: HealthProfileSummary[] | null }
  >('/api/Vehicle/GetManyVHP', { shows: 'health' }, 'phone'),
  GET_ONE_HEALTH_PROFILE: at<{ id: number }, { VehicleHealthProfileResult?: HealthProfileRecord | null }>(
    '/api/Vehicle/GetOneHealthProfile',
    { shows: 'health' },
    'phone',
  ),
  UPDATE_HEALTH_PROFILE: at<HealthProfileSavePayload & { Id: number }>(
    '/api/Vehicle/UpdateHealthProfile',
    { changes: 'health' },
    'phone',
  ),
};
