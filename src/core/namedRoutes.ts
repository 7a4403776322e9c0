import type { Destination } from './navigation';
import type { RouteName } from './routeParams';

/**
 * What messages and links may open by name: screens that show something or start an order. None that pays, none that
 * tells how something ended, and none that lives on what the screen before it hands over.
 */
const openToAll: ReadonlySet<string> = new Set<RouteName>([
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

/** A route named from outside, when it may be opened so; what it is given came as text. */
export const namedRoute = (name: string, params: object) =>
  openToAll.has(name) ? ({ name, params } as Destination) : undefined;
