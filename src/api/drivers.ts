import { papersToSend, sentDriver, type DriverRecord, type DriverSavePayload } from '#/records/drivers';
import type { VehicleRecord } from '#/records/vehicles';
import { useAuth } from '#/state/session';
import { ask, changeAnswer, readNow, useRead, type ListOptions } from './calls';
import { ApiEndpoints } from './endpoints';
import { persistently } from './queries';
import { useSend, useSending } from './useSend';

interface DriversOptions extends ListOptions {
  /** Whose drivers they are; without it the user's own. */
  customerPhone?: string;
}

/** The drivers who work for the user, or for a customer whom staff serve. Each customer's are a list of their own. */
export function useDrivers({ fresh = true, customerPhone }: DriversOptions = {}) {
  const isLoggedin = useAuth((session) => session.isLoggedin);
  const read = useRead(
    ApiEndpoints.GET_DRIVER_LIST,
    { CustomerPhone: customerPhone },
    { when: isLoggedin && fresh, kept: !customerPhone },
  );
  return { ...read, drivers: read.data && (read.data.list ?? []) };
}

const changeDrivers = (change: (known: DriverRecord[]) => DriverRecord[]) =>
  changeAnswer(ApiEndpoints.GET_DRIVER_LIST, {}, (answer) => ({ ...answer, list: change(answer.list ?? []) }));

const changeVehicles = (change: (known: VehicleRecord) => VehicleRecord) =>
  changeAnswer(ApiEndpoints.GET_VEHICLES, { customerphone: null }, (answer) => ({
    ...answer,
    Vehicles: answer.Vehicles?.map(change),
  }));

/** One driver has one vehicle, and one vehicle one driver: a new link ends the old ones. */
function link(driver: number | null, vehicle: number | null) {
  changeDrivers((all) =>
    all.map((one) => {
      if (one.Id === driver) return { ...one, vehicleId: vehicle };
      return vehicle && one.vehicleId === vehicle ? { ...one, vehicleId: null } : one;
    }),
  );
  changeVehicles((one) => {
    if (one.Id === vehicle) return { ...one, DriverId: driver };
    return driver && one.DriverId === driver ? { ...one, DriverId: null } : one;
  });
}

/** A driver as he stands by now: what is sent of him goes over that. Who is gone is refused. */
async function driverNow(driver: DriverRecord) {
  const { list } = await readNow(ApiEndpoints.GET_DRIVER_LIST, {});
  return list?.find(({ Id }) => Id === driver.Id) ?? driver;
}

/** What is under way of a new vehicle: whoever is chosen for it meanwhile comes after that. */
const without = new Map<number | null | undefined, Promise<unknown>>();

/** Says that a new vehicle has no driver yet. */
export async function beginWithoutDriver(vehicleId: number) {
  const word = ask(ApiEndpoints.ASSIGN_DRIVER_TO_VEHICLE, { vehicleId, isSelfDriven: true }).catch(() => {});
  without.set(vehicleId, word);
  await word;
  without.delete(vehicleId);
}

/** Gives a vehicle its driver, or takes him off it. */
export const useAssignDriver = (vehicleId: number) =>
  useSending(
    ['vehicle', vehicleId, 'driver'],
    persistently(async ({ driver }: { driver?: DriverRecord }) => {
      await without.get(vehicleId);
      if (driver) {
        const now = await driverNow(driver);
        const assigned = { vehicleId, driverId: now.Id, isSelfDriven: false, ...papersToSend(now, '') } as const;
        await ask(ApiEndpoints.ASSIGN_DRIVER_TO_VEHICLE, assigned);
      } else await ask(ApiEndpoints.ASSIGN_DRIVER_TO_VEHICLE, { vehicleId, driverId: null, isSelfDriven: true });
      link(driver?.Id ?? null, vehicleId);
    }),
  );

export const useDeleteDriver = (driver: number | undefined) =>
  useSend(ApiEndpoints.DELETE_DRIVER, ['driver', driver], {
    follow({ driverId }) {
      link(driverId, null);
      changeDrivers((all) => all.filter(({ Id }) => Id !== driverId));
    },
    isDone: async ({ driverId }) =>
      !(await readNow(ApiEndpoints.GET_DRIVER_LIST, {})).list?.some(({ Id }) => Id === driverId),
  });

/** What was saved of a driver: the rest of his record stays, or comes when the list is read again. */
function follow(sent: DriverSavePayload) {
  const { driverId: Id, vehicleId } = sent;
  if (!Id) return;
  const saved = sentDriver(sent);
  changeDrivers((all) =>
    all.some((one) => one.Id === Id)
      ? all.map((one) => (one.Id === Id ? { ...one, ...saved } : one))
      : [...all, { Id, ...saved } as DriverRecord],
  );
  if (vehicleId !== undefined) link(Id, vehicleId);
}

/** The same from the driver's side. */
export const useGiveVehicle = (driver: DriverRecord) =>
  useSending(
    ['driver', driver.Id],
    persistently(async ({ vehicleId }: { vehicleId: number | null }) => {
      const now = await driverNow(driver);
      await saveDriver({
        driverId: now.Id,
        driverUserId: now.driverUserId,
        imageUrl: now.ImageUrl,
        driverName: now.Name ?? '',
        driverPhone: now.Phone ?? '',
        ...papersToSend(now, null),
        vehicleId,
        Version: now.Version,
      });
    }),
  );

/** Whoever sends it tells how it went. */
export async function saveDriver(payload: DriverSavePayload) {
  await without.get(payload.vehicleId);
  const { DriverId } = await ask(ApiEndpoints.SAVE_DRIVER, payload);
  follow({ ...payload, driverId: DriverId });
  return DriverId;
}
