import { useQuery } from '@tanstack/react-query';
import { getLocation, type Position } from '#/device/location';
import {
  isDigital,
  paintConditions,
  type GarageInfo,
  type GarageListRequest,
  type GarageTier,
} from '#/records/garages';
import type { ChosenVehicle } from '#/records/vehicles';
import { useRead } from './calls';
import { useIsServing } from './customers';
import { ApiEndpoints } from './endpoints';

/** In milliseconds: someone who looks for a garage, or a driver, has hardly moved meanwhile. */
export const POSITION_HOLDS = 60_000;

/** In degrees, some 200 m: no two fixes are the same, and the garages need not be looked for anew for each. */
const WAVERS = 0.002;

const isSamePlace = ({ coords: one }: Position, { coords: other }: Position) =>
  Math.abs(one.latitude - other.latitude) < WAVERS && Math.abs(one.longitude - other.longitude) < WAVERS;

/** Where the user is, as exactly as the search for garages needs it. */
export const usePosition = (when = true) =>
  useQuery({
    queryKey: ['position'],
    queryFn: () => getLocation({ isRough: true }),
    staleTime: POSITION_HOLDS,
    refetchOnWindowFocus: false,
    structuralSharing: (known, found) => (known && isSamePlace(known as Position, found as Position) ? known : found),
    enabled: when,
  });

/** Where whoever comes to the user has to go, as exactly as the phone can tell. */
export const useExactPosition = (when = true) =>
  useQuery({
    queryKey: ['position', 'exact'],
    queryFn: () => getLocation(),
    staleTime: POSITION_HOLDS,
    refetchOnWindowFocus: false,
    enabled: when,
  });

/** The garages of a tier around the user, the nearest first. */
export function useNearbyGarages(rank: GarageTier) {
  const position = usePosition();
  const { latitude = 0, longitude = 0 } = position.data?.coords ?? {};
  const read = useRead(
    ApiEndpoints.GET_NEARBY_GARAGES,
    { currentLat: latitude, currentLong: longitude, rank },
    { when: !!position.data },
  );
  return {
    ...read,
    garages: read.data?.GetNearestGarage_ResultList ?? [],
    isFetching: position.isLoading || read.isFetching,
    /** Nobody knows where the user is. */
    isLost: position.isLoadingError,
    refetch: position.isLoadingError ? position.refetch : read.refetch,
  };
}

/** A service to be done: for which vehicle, and as which answers of its wizard. */
export interface Job {
  service?: { Id: number };
  vehicle?: ChosenVehicle | null;
  additionalServiceInformation?: Record<string, unknown>;
}

/** Who does a job: the digital garages, or the others. */
export const whoDoes = ({ service, vehicle, additionalServiceInformation }: Job, isDigitalGarage: boolean) => ({
  serviceId: service?.Id ?? 0,
  isDigitalGarage,
  range: isDigitalGarage ? 10_000 : null,
  vehicleType: vehicle?.VehicleType,
  ...paintConditions(additionalServiceInformation),
});

/**
 * What one garage asks for a job itself. It is looked for where it stands: wherever the user is, it is among the
 * nearest there.
 */
export function useGaragePrice(garage: GarageInfo | null | undefined, job: Job) {
  const when = !!garage && !!job.service;
  const { latitude, longitude } = garage ?? {};
  const question = { ...whoDoes(job, isDigital(garage)), latitude, longitude };
  const read = useRead(ApiEndpoints.GET_GARAGES, question, { when });
  const found = when ? read.data?.list?.find(({ value }) => value === garage.value) : undefined;
  return {
    garagePrice: found?.GarageSpecificServicePrice,
    /** It does the job. */
    isFound: !!found,
    isMissing: when && !!read.data && !found,
    isLoading: when && read.isLoading,
    hasFailed: when && read.isLoadingError,
    retry: () => void (when && read.isError && read.refetch()),
  };
}

/** More would only be scrolled past. */
const OFFERED = 30;

/** The garages that can be chosen for an order. Without the customer's position they come all the same, only not by distance. */
export function useGarages(asked: Omit<GarageListRequest, 'latitude' | 'longitude'>, when = true) {
  const isServing = useIsServing();
  const position = usePosition(when && !isServing);
  const { latitude, longitude } = (!isServing && position.data?.coords) || {};
  const isPlaced = isServing || position.isFetched;
  const read = useRead(ApiEndpoints.GET_GARAGES, { ...asked, latitude, longitude }, { when: when && isPlaced });
  return {
    ...read,
    garages: (read.data?.list ?? []).slice(0, OFFERED),
    isFetching: !isPlaced || read.isFetching,
  };
}
