import { useQuery } from '@tanstack/react-query';
import { clock } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { useNow } from '#/state/clock';
import { useRead } from './calls';
import { useIsServing } from './customers';
import { ApiEndpoints } from './endpoints';
import { usePosition } from './garages';
import { queries } from './queries';
import { roadsideDistance } from './roadsideDistance';

/** The services below another one. */
export function useServices(parent: number | null | undefined) {
  const { language } = useTexts();
  const question = { language, service: parent ?? null, level: 0 } as const;
  const read = useRead(ApiEndpoints.HOME_GET_SERVICES, question, { when: !!parent });
  return { ...read, services: read.data?.Services ?? [] };
}

type ServiceList = { Services?: ServiceRecord[] | null; ultimateChilds?: ServiceRecord[] | null } | undefined;

/** The service as one of the lists has it that were read so far. */
function listedService(id: number) {
  const lists = [
    ApiEndpoints.HOME_GET_SERVICES,
    ApiEndpoints.GARAGE_PROFILE_OTHER_SERVICES,
    ApiEndpoints.GET_ULTIMATE_CHILD_SERVICES,
  ].flatMap(({ url }) => queries.getQueriesData<ServiceList>({ queryKey: [url] }));
  return lists.flatMap(([, list]) => list?.Services ?? list?.ultimateChilds ?? []).find((service) => service.Id === id);
}

/** A service of the catalogue with all that is known of it; none without an id. */
export function useService(id: number | null | undefined) {
  const { language } = useTexts();
  const read = useRead(ApiEndpoints.GET_SERVICE_DETAILS, { service: id ?? 0, language }, { when: !!id });
  const service = read.data?.Service ?? undefined;
  return {
    ...read,
    service,
    /** Until the service itself comes, what a list said of it: enough to show, not to order. */
    known: service ?? (id ? listedService(id) : undefined),
  };
}

/**
 * What the price of help on the road depends on; nothing for any other service. Where the user may not be asked for his
 * position, the way is known only if that is.
 */
export function useRoadside(id: number | null | undefined, mayAsk = true) {
  const isRoadside = id === serviceIds.roadSideHelp;
  const hour = useNow(() => clock().getHours());
  const isServing = useIsServing();
  const position = usePosition(isRoadside && mayAsk && !isServing);
  const place = isServing ? undefined : position.data?.coords;
  const way = useQuery({
    queryKey: ['roadside', place?.latitude, place?.longitude],
    queryFn: async () => (await roadsideDistance(place!)) ?? null,
    enabled: isRoadside && !!place,
    staleTime: Infinity,
  });
  return {
    roadside: isRoadside ? { hour, kilometres: way.data ?? undefined } : undefined,
    isMeasuring: position.isLoading || way.isLoading,
  };
}
