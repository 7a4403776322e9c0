import { ask, CallFailed, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNewId } from '#/api/useNewId';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { HealthJsonItem, HealthProfileSavePayload, HealthProfileSummary } from '#/records/health';
import { parseStored } from '#/records/json';
import { answered, answersIn, needsService, type ChecklistAnswers } from './answers';

/** The list tells no answers, so the one in question is read. */
async function isSameProfile(listed: HealthProfileSummary, { HealthJson, IsBasicProfile }: HealthProfileSavePayload) {
  if (!!listed.IsBasicProfile !== IsBasicProfile) return false;
  const { VehicleHealthProfileResult } = await readNow(ApiEndpoints.GET_ONE_HEALTH_PROFILE, { id: listed.Id });
  return answersIn(VehicleHealthProfileResult?.HealthJson) === answersIn(HealthJson);
}

/** A colleague may have answered other questions since the screen was opened. */
async function itemsNow(id: number) {
  const { VehicleHealthProfileResult } = await readNow(ApiEndpoints.GET_ONE_HEALTH_PROFILE, { id });
  const items = parseStored<HealthJsonItem[]>(VehicleHealthProfileResult?.HealthJson);
  if (!items) throw new CallFailed(undefined, false);
  return items;
}

interface Template extends Omit<HealthProfileSavePayload, 'HealthJson' | 'IsServiceNeeded'> {
  /** Its id; none for a new one. */
  id: number | null | undefined;
  items: HealthJsonItem[];
}

/** Saves the answers to a checklist, in a health profile that there is or in a new one. */
export function useSaveHealthProfile({ id, items, ...by }: Template) {
  const { VehicleId } = by;
  const { t } = useTexts();
  const finish = useFinish();
  const asNew = useNewId(
    ApiEndpoints.GET_MANY_HEALTH_PROFILE,
    { VehicleId },
    ({ VehicleHealthProfileListResult }) => VehicleHealthProfileListResult,
    isSameProfile,
  );

  return async (answers: ChecklistAnswers) => {
    const list = answered(id ? await itemsNow(id) : items, answers);
    const profile = {
      ...by,
      HealthJson: JSON.stringify(list),
      IsServiceNeeded: list.some(needsService),
    };
    const send = (Id?: number) =>
      Id
        ? ask(ApiEndpoints.UPDATE_HEALTH_PROFILE, { Id, ...profile })
        : ask(ApiEndpoints.CREATE_HEALTH_PROFILE, profile);
    await (id ? send(id) : asNew(profile, send));
    finish({ message: t(id ? 'health_profile:update_success' : 'health_profile:create_success') });
  };
}
