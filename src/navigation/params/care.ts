import type { AnyParams } from './any';

export interface CareParams {
  ServiceCalendar: AnyParams;
  ServiceCalendarBike: AnyParams;
  ServiceCalendars: AnyParams;
  ServiceCalendarUpdate: AnyParams;
  Vehicles: AnyParams;
  EngineService: AnyParams;
  HealthCheckupService: AnyParams;
  LockdownCareService: AnyParams;
  TroubleshootService: AnyParams;
  TroubleshootServiceBike: AnyParams;
  InteriorCleaningService: AnyParams;
  PolishService: AnyParams;
  CarWash: AnyParams;
  WashListSP: AnyParams;
}
