import { navigate } from '#/navigation';
import { tripsRoute } from '#/navigation/driverTrips';
import type { DriverRecord } from '#/records/drivers';

/** Opens the trips of a driver, or the way to have them recorded. */
export function openDriverTrips(driver: DriverRecord) {
  const route = tripsRoute(driver);
  navigate(route.name, route.params);
}
