import { useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useTexts } from '#/i18n/texts';
import { finish, useParams } from '#/navigation';
import type { HealthJsonItem, HealthProfileSavePayload } from '#/records/health';
import { needsService } from './answers';

const shownBy = [
  ApiEndpoints.GET_MANY_HEALTH_PROFILE,
  ApiEndpoints.GET_ONE_HEALTH_PROFILE,
  ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE,
  ApiEndpoints.GET_VEHICLES,
];

/** Saves a filled-in checklist: as the health profile that the screen was opened with, or else as a new one. */
export function useSaveHealthProfile() {
  const { id, vehicle } = useParams('HealthProfileCreate');
  const { t } = useTexts();
  const create = useSend(ApiEndpoints.CREATE_HEALTH_PROFILE, shownBy);
  const update = useSend(ApiEndpoints.UPDATE_HEALTH_PROFILE, shownBy);

  function save(list: HealthJsonItem[], by: Pick<HealthProfileSavePayload, 'ServiceProviderId' | 'IsBasicProfile'>) {
    if (!vehicle) return;
    const payload = {
      ...by,
      VehicleId: vehicle.Id,
      HealthJson: JSON.stringify(list),
      IsServiceNeeded: list.some(needsService),
    };
    if (id) {
      const onSuccess = () => finish({ message: t('health_profile:update_success') });
      update.mutate({ Id: id, ...payload }, { onSuccess });
    } else {
      create.mutate(payload, { onSuccess: () => finish({ message: t('health_profile:create_success') }) });
    }
  }

  return { save, isSaving: create.isPending || update.isPending };
}
