import { navigate } from '#/navigation';
import type { RouteName } from '#/navigation/params';
import type { Role } from '#/records/accounts';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import { setOrderData } from '#/state/customer';

const wizards: Partial<Record<number, RouteName>> = {
  40: 'TroubleshootService',
  82: 'EngineService',
  86: 'TroubleshootServiceBike',
  100: 'LPGConversionService',
  119: 'FitnessHelpService',
  132: 'PaintingService',
  213: 'Vehicles',
};
const refuelling: Partial<Record<Role, RouteName>> = { customer: 'VerifiedFuel', driver: 'VerifiedFuelDriver' };

/** The service that the vehicle needs next: its open order, or else the way to order it. */
export function openTopService(vehicle: VehicleRecord, role: Role | undefined, isBn: boolean) {
  const { Id: vehicleId, TopServiceId: id, TopServiceRequestId: reqId } = vehicle;
  if (reqId) return navigate('OrderStatus', { reqId });
  if (!id) return;
  const serviceName = isBn ? vehicle.TopServiceRequestName : vehicle.TopServiceRequestEnglishName;
  const wizard = id === serviceIds.refuel ? role && refuelling[role] : wizards[id];
  if (wizard) navigate(wizard, { serviceName, id });
  else navigate('ServiceDetails_Screen', { serviceName, id, vehicleId });
}

/** The vehicle's yearly subscription, or the way to take one. */
export function openVehicleSubscription(vehicle: VehicleRecord) {
  const { Id: vehicleId, VehicleType: vehicleType, IsSerViceCalendarCreated, ServiceCalendarId: id } = vehicle;
  if (IsSerViceCalendarCreated) navigate('ServiceCalendarUpdate', { id });
  else if (vehicleType === vehicleTypes.bike)
    navigate('ServiceCalendarBike', { id: serviceIds.bikeSubscription, vehicleId, vehicleType });
  else navigate('ServiceCalendar', { id: serviceIds.carSubscription, vehicleId, vehicleType });
}

/** A service's own wizard, at whose end the order form finds this vehicle chosen. */
export function openFor(vehicle: VehicleRecord, route: 'InteriorCleaningService' | 'EngineService', id: number) {
  setOrderData({ vehicle });
  navigate(route, { id, vehicleId: vehicle.Id });
}
