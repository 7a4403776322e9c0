import { navigate } from '#/navigation';
import { routeFromOutside } from '#/navigation/outside';
import type { ServiceRouteParams } from '#/navigation/params/services';
import { placeOf, serviceRoute, type KnownService, type ServicePlace } from '#/navigation/services';
import type { OfferRecord } from '#/records/home';
import { parseStored } from '#/records/json';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import { getSession } from '#/state/session';
import { withAccount } from './GuestGate';

/**
 * Opens a service in its screen; which one that is differs from place to place. `more` is what the place knows besides:
 * a vehicle, a garage, a job card. A guest may have to sign in first, and is then at the same service.
 */
export function openService(from: ServicePlace, service: KnownService, more?: ServiceRouteParams) {
  const { question } = placeOf(from);
  const open = () => {
    const route = serviceRoute(from, service, getSession().userInfo, more);
    if (route) navigate(route.name, route.params);
  };
  if (question) withAccount(open, question);
  else open();
}

/** A vehicle's yearly subscription, or the way to take one; staff say whose vehicle it is. */
export function openSubscription(vehicle: VehicleRecord, customerPhone?: string) {
  const { IsSerViceCalendarCreated, ServiceCalendarId } = vehicle;
  if (IsSerViceCalendarCreated) navigate('ServiceCalendarUpdate', { id: ServiceCalendarId, customerPhone });
  else takeSubscription(vehicle, customerPhone);
}

/** The way to a new year of services, whatever the vehicle had before. */
export function takeSubscription({ Id: vehicleId, VehicleType: vehicleType }: VehicleRecord, customerPhone?: string) {
  const forVehicle = { vehicleId, vehicleType, customerPhone };
  if (vehicleType === vehicleTypes.bike)
    navigate('ServiceCalendarBike', { id: serviceIds.bikeSubscription, ...forVehicle });
  else navigate('ServiceCalendar', { id: serviceIds.carSubscription, ...forVehicle });
}

/** An offer names its own screen. */
export function openOffer({ ScreenName, ScreenParameter, DiscountPercent, DiscountedFixedPrice }: OfferRecord) {
  const given = { ...parseStored<object>(ScreenParameter), DiscountPercent, DiscountedFixedPrice };
  const route = routeFromOutside(ScreenName, given, getSession().userInfo);
  if (route) navigate(route.name, route.params);
}
