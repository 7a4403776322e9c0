import { useMutation } from '@tanstack/react-query';
import type { AddressRecord, AddressSavePayload } from '#/records/addresses';
import { drivesForOwner, isDriver } from '#/records/roles';
import { defaultAddress, homeAddress, wholeAddress, withSaved } from '#/records/savedAddresses';
import type { VehicleRecord } from '#/records/vehicles';
import { useAuth, type Session } from '#/state/session';
import { showToast } from '#/state/toast';
import { ask, changeAnswer, failureText, patiently, readNow, useRead } from './calls';
import { ApiEndpoints } from './endpoints';
import { readAgain } from './queries';

interface Options {
  /** False: what is known is enough, nothing is asked for. */
  fresh?: boolean;
}

const loggedIn = ({ isLoggedin }: Session) => isLoggedin;

/**
 * The user's vehicles; a driver sees those of the owner he works for, unless only his `own` count. None until they were
 * first read.
 */
export function useVehicles({ fresh = true, own }: Options & { own?: boolean } = {}) {
  const isLoggedin = useAuth(loggedIn);
  const customerphone = useAuth(
    ({ userInfo }) => (!own && drivesForOwner(userInfo) && userInfo?.CarOwnerPhoneForDriver) || null,
  );
  const read = useRead(ApiEndpoints.GET_VEHICLES, { customerphone }, { when: isLoggedin && fresh, kept: true });
  return { ...read, vehicles: read.data && (read.data.Vehicles ?? []) };
}

/** The same at home, where nobody asks for the cars of a driver without an owner: he is led to them at once. */
export function useVehiclesAtHome({ fresh = true }: Options = {}) {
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

/** Takes a deleted vehicle out of the user's list, also when that can't be read again. */
export const dropVehicle = ({ vehicleId }: { vehicleId: number }) =>
  changeAnswer(ApiEndpoints.GET_VEHICLES, { customerphone: null }, (list) => ({
    ...list,
    Vehicles: list.Vehicles?.filter(({ Id }) => Id !== vehicleId),
  }));

interface DriversOptions extends Options {
  /** Whose drivers they are; without it the user's own. */
  customerPhone?: string;
}

/** The drivers who work for the user, or for a customer whom staff serve. Each customer's are a list of their own. */
export function useDrivers({ fresh = true, customerPhone }: DriversOptions = {}) {
  const isLoggedin = useAuth(loggedIn);
  const read = useRead(
    ApiEndpoints.GET_DRIVER_LIST,
    { CustomerPhone: customerPhone },
    { when: isLoggedin && fresh, kept: !customerPhone },
  );
  return { ...read, drivers: read.data && (read.data.list ?? []) };
}

/** The user's addresses. */
export function useSavedAddresses() {
  const isLoggedin = useAuth(loggedIn);
  const userInfo = useAuth((session) => session.userInfo);
  const read = useRead(ApiEndpoints.GET_ADDRESS_LIST, {}, { when: isLoggedin, kept: true });
  const list = read.data ? (read.data.UserAddresses ?? homeAddress(userInfo)) : [];
  return { ...read, list, defaultAddress: defaultAddress(list) };
}

/** A saved address as it stands now: on another phone somebody may have corrected it. */
export async function addressNow(known: AddressRecord) {
  const { UserAddresses } = await readNow(ApiEndpoints.GET_ADDRESS_LIST, {});
  return wholeAddress(UserAddresses?.find(({ Id }) => Id === known.Id) ?? known);
}

/** Saves an address. The list has it at once, also when it can't be read again. */
export async function saveAddress(address: AddressSavePayload) {
  await ask(ApiEndpoints.SAVE_ADDRESS, address);
  changeAnswer(ApiEndpoints.GET_ADDRESS_LIST, {}, (known) => ({
    ...known,
    UserAddresses: known.UserAddresses && withSaved(known.UserAddresses, address),
  }));
  await patiently(readAgain(ApiEndpoints.GET_ADDRESS_LIST));
}

/** Makes a saved address the default. */
export const useMakeDefault = () =>
  useMutation({
    mutationFn: async (address: AddressRecord) => saveAddress({ ...(await addressNow(address)), IsDefault: 'true' }),
    onError: (error) => showToast(failureText(error)),
  });

/** The type of a notification that a job card waits for its reader. */
const JOB_CARD = 8;

/** The user's newest notifications: how many he hasn't seen yet, and which of those tell that a job card waits for him. */
export function useNotifications({ fresh = true }: Options = {}) {
  const isLoggedin = useAuth(loggedIn);
  const read = useRead(ApiEndpoints.GET_NOTIFICATIONS, { pageno: 1 }, { when: isLoggedin && fresh });
  const { Notifications, NewNotificationCount = 0 } = read.data ?? {};
  const jobCards = Notifications?.filter(({ TypeId, ReadByUser }) => TypeId === JOB_CARD && !ReadByUser) ?? [];
  return { unseen: NewNotificationCount, jobCards, jobCard: jobCards[0], readAt: read.dataUpdatedAt };
}

/** The user has opened his notifications. None counts as new until they are read again. */
export const forgetUnseen = () =>
  changeAnswer(ApiEndpoints.GET_NOTIFICATIONS, { pageno: 1 }, (known) => ({ ...known, NewNotificationCount: 0 }));
