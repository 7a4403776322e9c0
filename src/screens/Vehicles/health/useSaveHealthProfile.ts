import { useMutation } from '@tanstack/react-query';
import { failureText, readNow, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNewId } from '#/api/useNewId';
import { useTexts } from '#/i18n/texts';
import { finish, useParams } from '#/navigation';
import type { HealthJsonItem, HealthProfileSavePayload, HealthProfileSummary } from '#/records/health';
import { showToast } from '#/state/toast';
import { answersIn, needsService } from './answers';

const shownBy = [
  ApiEndpoints.GET_MANY_HEALTH_PROFILE,
  ApiEndpoints.GET_ONE_HEALTH_PROFILE,
  ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE,
  ApiEndpoints.GET_VEHICLES,
];

/** The list tells no answers, so the one in question is read. */
async function isSameProfile(listed: HealthProfileSummary, { HealthJson, IsBasicProfile }: HealthProfileSavePayload) {
  if (!!listed.IsBasicProfile !== IsBasicProfile) return false;
  const { VehicleHealthProfileResult } = await readNow(ApiEndpoints.GET_ONE_HEALTH_PROFILE, { id: listed.Id });
  return answersIn(VehicleHealthProfileResult?.HealthJson) === answersIn(HealthJson);
}

/** Saves a filled-in checklist: as the health profile that the screen was opened with, or else as a new one. */
export function useSaveHealthProfile() {
  const { id, vehicle } = useParams('HealthProfileCreate');
  const { t } = useTexts();
  const create = useSend(ApiEndpoints.CREATE_HEALTH_PROFILE, shownBy);
  const update = useSend(ApiEndpoints.UPDATE_HEALTH_PROFILE, shownBy);
  const asNew = useNewId(
    ApiEndpoints.GET_MANY_HEALTH_PROFILE,
    { VehicleId: vehicle?.Id ?? 0 },
    ({ VehicleHealthProfileListResult }) => VehicleHealthProfileListResult,
    isSameProfile,
  );
  const saving = useMutation({
    mutationFn(profile: HealthProfileSavePayload) {
      const send = (Id?: number) => (Id ? update.mutateAsync({ Id, ...profile }) : create.mutateAsync(profile));
      return id ? send(id) : asNew(profile, send);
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
