import type { Destination } from '.';
import { textOf, type TextPair } from '#/i18n/texts';
import { parseStored } from '#/records/json';
import type { RouteName } from './params';

/**
 * What messages, offers and links may open by name. Closed to them stay the screens that order or pay at a price which
 * they are handed, that say in the app's own name whatever they are told, that call back who opened them, and the
 * sign-in.
 */
const openFromOutside: ReadonlySet<string> = new Set<RouteName>([
  'addressEdit',
  'BidDetails',
  'BikeInsuranceService',
  'CarInsuranceService',
  'CarWash',
  'CheckInOut',
  'CustomerRejected',
  'CustomerReq',
  'DriverFound',
  'Drivers',
  'DriverSearch',
  'earningModal',
  'EditProfile_Screen',
  'EngineService',
  'Feedback',
  'FitnessHelpService',
  'garageList',
  'garageProile',
  'HealthCheckService',
  'HealthCheckupService',
  'HealthProfile',
  'Home_Screen',
  'InteriorCleaningService',
  'jobCardListForAdmin',
  'loadJobCard',
  'LocationShare',
  'LockdownCareService',
  'LPGConversionService',
  'maintenanceHistory',
  'MyOrders_Screen',
  'myTechnician',
  'notifications',
  'OrderForResource',
  'OrderStatus',
  'PaintingService',
  'ParkingSpaceSearch',
  'PartsManagement',
  'Performance',
  'Pilotra',
  'PolishService',
  'productBidList',
  'productSearch',
  'ProductSourcing',
  'productSourcingDetails',
  'refuelingHistory',
  'reqPartsListBidding',
  'ResourceNotFound',
  'rsHistory',
  'search',
  'searchVehicle',
  'ServiceCalendars',
  'ServiceDetails_Screen',
  'ServiceListByParent_Screen',
  'SpServicedVehicle',
  'TeamList',
  'TechnicianList',
  'TechnicianSearch',
  'tripEvidence',
  'TripHistory',
  'TripStartedCustomer',
  'TroubleshootService',
  'TroubleshootServiceBike',
  'Update_VehicleInfo',
  'UserProfile_Screen',
  'VehicleEntryExit',
  'Vehicles',
  'VehicleSearch',
  'VerifiedFuel',
  'VuveRuz',
  'Wallet',
  'WashListSP',
]);

interface NamedParams {
  id?: unknown;
  serviceName?: TextPair | string | null;
}

/** A route that is named from outside, if it may be, with the parameters that came along as JSON text. */
export function routeFromOutside(name: string, parameters: string | undefined, more?: object): Destination | undefined {
  const given = parseStored<NamedParams>(parameters);
  if (!openFromOutside.has(name) || typeof given !== 'object' || !given || Array.isArray(given)) return undefined;
  const { serviceName } = given;
  const text = typeof serviceName === 'object' && serviceName?.bn ? textOf(serviceName) : serviceName;
  return { name, params: { ...given, serviceName: text ?? '', ...more } } as Destination;
}
