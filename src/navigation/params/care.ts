import type { VehicleType } from '#/records/vehicles';
import type { ServiceRouteParams } from './services';

/** A vehicle's yearly subscription. */
export interface ServiceCalendarParams {
  id?: number;
  vehicleId?: number;
  vehicleType?: VehicleType;
  /** The owner, when staff order for him. */
  customerPhone?: string;
  serviceName?: string;
}

export interface ServiceCalendarUpdateParams {
  /** The order that stands for the whole subscription. */
  id: number | null;
  customerPhone?: string;
}

interface HealthCheckupServiceParams extends ServiceRouteParams {
  /** Starts with the vehicle that was last chosen. */
  showSelectedVehicle?: boolean;
}

export interface CareParams {
  ServiceCalendar: ServiceCalendarParams;
  ServiceCalendarBike: ServiceCalendarParams;
  ServiceCalendars: undefined;
  ServiceCalendarUpdate: ServiceCalendarUpdateParams;
  Vehicles: ServiceRouteParams | undefined;
  EngineService: ServiceRouteParams;
  HealthCheckupService: HealthCheckupServiceParams;
  LockdownCareService: ServiceRouteParams;
  TroubleshootService: ServiceRouteParams;
  TroubleshootServiceBike: ServiceRouteParams;
  InteriorCleaningService: ServiceRouteParams;
  PolishService: ServiceRouteParams;
  CarWash: ServiceRouteParams | undefined;
  WashListSP: undefined;
}
