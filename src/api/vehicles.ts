import { drivesForOwner, isDriver } from '#/records/roles';
import type { VehicleRecord } from '#/records/vehicles';
import { useAuth } from '#/state/session';
import { changeAnswer, readNow, useRead, type ListOptions } from './calls';
import { ApiEndpoints } from './endpoints';

/**
 * The user's vehicles; a driver sees those of the owner he works for, unless only his `own` count. None until they were
 * first read.
 */
export function useVehicles({ fresh = true, own }: ListOptions & { own?: boolean } = {}) {
  const isLoggedin = useAuth((session) => session.isLoggedin);
  const customerphone = useAuth(
    ({ userInfo }) => (!own && drivesForOwner(userInfo) && userInfo?.CarOwnerPhoneForDriver) || null,
  );
  const read = useRead(ApiEndpoints.GET_VEHICLES, { customerphone }, { when: isLoggedin && fresh, kept: true });
  return { ...read, vehicles: read.data && (read.data.Vehicles ?? []) };
}

/** The same at home, where nobody asks for the cars of a driver without an owner: he is led to them at once. */
export function useVehiclesAtHome({ fresh = true }: ListOptions = {}) {
  const isAsked = useAuth(({ userInfo }) => !isDriver(userInfo) || drivesForOwner(userInfo));
  return useVehicles({ fresh: fresh && isAsked });
}

/** Puts a saved vehicle into the list of its owner, which needn't be read again before the user goes on. */
export const keepVehicle = (saved: VehicleRecord, customerphone: string | null) =>
  changeAnswer(ApiEndpoints.GET_VEHICLES, { customerphone }, (list) => {
    const known = list.Vehicles ?? [];
    const isNew = known.every(({ Id }) => Id !== saved.Id);
    return { ...list, Vehicles: isNew ? [...known, saved] : known.map((one) => (one.Id === saved.Id ? saved : one)) };
  });

/** Whether the user's list no longer has a vehicle. */
export const isDeleted = async ({ vehicleId }: { vehicleId: number }) =>
  !(await readNow(ApiEndpoints.GET_VEHICLES, { customerphone: null })).Vehicles?.some(({ Id }) => Id === vehicleId);

/** Takes a deleted vehicle out of the user's list, also when that can't be read again. */
export const dropVehicle = ({ vehicleId }: { vehicleId: number }) =>
  changeAnswer(ApiEndpoints.GET_VEHICLES, { customerphone: null }, (list) => ({
    ...list,
    Vehicles: list.Vehicles?.filter(({ Id }) => Id !== vehicleId),
  }));
