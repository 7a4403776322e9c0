import { useMutation } from '@tanstack/react-query';
import { failureText, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNewId } from '#/api/useNewId';
import { useTexts } from '#/i18n/texts';
import { finish, useParams } from '#/navigation';
import type { HealthJsonItem, HealthProfileSavePayload } from '#/records/health';
import { showToast } from '#/state/toast';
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
  const newId = useNewId(
    ApiEndpoints.GET_MANY_HEALTH_PROFILE,
    { VehicleId: vehicle?.Id ?? 0 },
    ({ VehicleHealthProfileListResult }) => VehicleHealthProfileListResult,
  );
  const saving = useMutation({
    async mutationFn(profile: HealthProfileSavePayload) {
      const Id = id ?? (await newId());
      return Id ? update.mutateAsync({ Id, ...profile }) : create.mutateAsync(profile);
    },
    onError: (error) => showToast(failureText(error)),
  });

  function save(list: HealthJsonItem[], by: Pick<HealthProfileSavePayload, 'ServiceProviderId' | 'IsBasicProfile'>) {
    if (!vehicle) return;
    saving.mutate(
      { ...by, VehicleId: vehicle.Id, HealthJson: JSON.stringify(list), IsServiceNeeded: list.some(needsService) },
      {
        onSuccess: () => finish({ message: t(id ? 'health_profile:update_success' : 'health_profile:create_success') }),
      },
    );
  }

  return { save, isSaving: saving.isPending };
}
