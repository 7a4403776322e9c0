import { useTexts } from '#/i18n/texts';
import { useRead } from './calls';
import { ApiEndpoints } from './endpoints';

/** A service of the catalogue with all that is known of it; none without an id. */
export function useService(id: number | null | undefined) {
  const { isBn } = useTexts();
  const question = { service: id ?? 0, language: isBn ? ('bengali' as const) : ('english' as const) };
  const read = useRead(ApiEndpoints.GET_SERVICE_DETAILS, question, { when: !!id });
  return { ...read, service: read.data?.Service ?? undefined };
}
