/*
 * Reads one health profile, names it in the screen's title and returns the state of the read
 * together with the parsed checklist, so a screen can pass the whole result to Loaded.
 */
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useTitle } from '#/components/page/useTitle';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { HealthJsonItem } from '#/records/health';
import { parseStored } from '#/records/json';

/** A saved health profile and its checklist; the header of the screen tells its day. */
export function useHealthProfile(id: number | null | undefined) {
  const { t } = useTexts();
  // A new check has no id: nothing is read and profile stays undefined.
  const read = useRead(ApiEndpoints.GET_ONE_HEALTH_PROFILE, { id: id ?? 0 }, { when: !!id });
  const profile = read.data?.VehicleHealthProfileResult;

  useTitle(profile && `${t('health_profile:title')} (${paperDay(profile.CreatedDate, 'DD MMM YYYY')})`);
  return { ...read, profile, items: parseStored<HealthJsonItem[]>(profile?.HealthJson) };
}
