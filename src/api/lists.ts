import { useAuth } from '#/state/session';
import { useRead } from './calls';
import { ApiEndpoints } from './endpoints';

/** The user's vehicles; a driver sees those of the owner he works for. None until they were first read. */
export function useVehicle() {
  const { userInfo, isLoggedin } = useAuth();
  const customerphone = (userInfo?.Role === 'driver' && userInfo.CarOwnerPhoneForDriver) || null;
  const read = useRead(ApiEndpoints.GET_VEHICLES, { customerphone }, { when: isLoggedin, kept: true });
  return { ...read, vehicles: read.data && (read.data.Vehicles ?? []) };
}

/** The drivers who work for the user. */
export function useDriver() {
  const { isLoggedin } = useAuth();
  const read = useRead(ApiEndpoints.GET_DRIVER_LIST, {}, { when: isLoggedin, kept: true });
  return { ...read, drivers: read.data && (read.data.list ?? []) };
}
