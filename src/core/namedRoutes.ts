import type { Destination } from './navigation';
import type { RouteName } from './routeParams';

/**
 * What messages and links may open by name: screens that show something or start an order. None that pays, none that
 * tells how something ended, and none that lives on what the screen before it hands over.
 */
const openFromOutside: ReadonlySet<string> = new Set<RouteName>([
  'addressEdit',
  'BikeInsuranceService',
  'CarInsuranceService',
  'CarWash',
  'CustomerReq',
  'Drivers',
  'EngineService',
  'FitnessHelpService',
  'garageList',
  'garageProile',
  'HealthCheckService',
  'HealthCheckupService',
  'HealthProfile',
  'Home_Screen',
  'InteriorCleaningService',
  'LockdownCareService',
  'LPGConversionService',
  'maintenanceHistory',
  'MyOrders_Screen',
  'notifications',
  'OrderStatus',
  'PaintingService',
  'Pilotra',
  'PolishService',
  'ProductSourcing',
  'refuelingHistory',
  'search',
  'ServiceCalendars',
  'ServiceDetails_Screen',
  'ServiceListByParent_Screen',
  'TroubleshootService',
  'TroubleshootServiceBike',
  'Update_VehicleInfo',
  'UserProfile_Screen',
  'Vehicles',
  'VerifiedFuel',
  'VuveRuz',
  'Wallet',
]);

/** A route that a message or a link names, if it may. Its parameters came as text, so they are plain data. */
export const namedRoute = (name: string, params: object) =>
  openFromOutside.has(name) ? ({ name, params } as Destination) : undefined;
