import type { Routes } from '#/components/page/route';
import type { CareParams } from '#/navigation/params/care';
import { hasAccount, worksForGarage } from '#/records/roles';

export const careRoutes: Routes<CareParams> = {
  ServiceCalendar: { header: false, shown: 'stillModal', params: { serviceName: '' } },
  ServiceCalendarBike: { header: false, shown: 'stillModal' },
  ServiceCalendars: {},
  ServiceCalendarUpdate: {},
  Vehicles: { for: hasAccount, params: { serviceName: '' } },
  EngineService: { for: hasAccount, title: 'service:engine', shown: 'animated', params: { vehicle: null } },
  HealthCheckupService: {
    title: 'service:health_checkup',
    shown: 'animated',
    params: { id: null, isFreeOrder: false },
  },
  LockdownCareService: { title: 'service:lockdown', shown: 'animated', params: { vehicle: null } },
  TroubleshootService: { title: 'service:troubleshoot_service', shown: 'animated', params: { vehicle: null } },
  TroubleshootServiceBike: { title: 'service:troubleshoot_service_bike', shown: 'animated', params: { vehicle: null } },
  InteriorCleaningService: { shown: 'animated', params: { id: null, vehicle: null } },
  PolishService: { shown: 'animated', params: { id: null, vehicle: null } },
  CarWash: { title: 'garageProfile:car_wash' },
  WashListSP: { for: worksForGarage, title: 'garageProfile:car_wash' },
};
