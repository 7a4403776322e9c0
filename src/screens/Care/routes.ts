/*
 * Lists the care screens under their route names, each with its loader, title and, where needed,
 * the role check, the way it is shown and its starting params. The names are the ones that screens
 * pass to useParams, as EngineService and PolishService do, so a name has to be changed in both
 * places.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { serviceTitle } from '#/components/page/useTitle';
import { takesService } from '#/navigation/outside';
import type { CareParams } from '#/navigation/params/care';
import { hasAccount, worksForGarage } from '#/records/roles';
import { serviceIds } from '#/records/services';

/**
 * Each import sits in a function, because a bare import() would start loading while this table is
 * built. The two calendar routes share one module with named exports, so their loaders wrap the
 * wanted one as default. Starting params give null for a vehicle that isn't known, and the screens
 * begin their form with that. Most service routes also start with a fixed service id;
 * LockdownCareService has none, since its service is the package picked on the screen. The routes
 * whose outside is takesService are the same ones that take their title from serviceTitle.
 */
export const careRoutes: Routes<CareParams> = {
  ServiceCalendar: {
    screen: lazy(async () => ({ default: (await import('./subscriptions/ServiceCalendar')).ServiceCalendar })),
    for: hasAccount,
    title: 's_calendar:title',
    shown: 'stillModal',
    params: { serviceName: '' },
    outside: true,
  },
  ServiceCalendarBike: {
    screen: lazy(async () => ({ default: (await import('./subscriptions/ServiceCalendar')).ServiceCalendarBike })),
    for: hasAccount,
    title: 's_calendar:title',
    shown: 'stillModal',
    outside: true,
  },
  ServiceCalendars: {
    screen: lazy(() => import('./subscriptions/ServiceCalendars')),
    for: hasAccount,
    title: 's_calendar:title',
    outside: true,
  },
  ServiceCalendarUpdate: {
    screen: lazy(() => import('./subscriptions/ServiceCalendarUpdate')),
    for: hasAccount,
    title: { en: 'Subscription (Service Delivery)', bn: 'সাবস্ক্রিপশন (সার্ভিস ডেলিভারি)' },
  },
  Vehicles: {
    screen: lazy(() => import('./subscriptions/Vehicles')),
    for: hasAccount,
    title: serviceTitle('s_calendar:title'),
    params: { serviceName: '' },
    outside: takesService,
  },
  EngineService: {
    screen: lazy(() => import('./engine/EngineService')),
    for: hasAccount,
    title: serviceTitle('service:engine'),
    shown: 'animated',
    params: { id: serviceIds.engineServicing, vehicle: null },
    outside: takesService,
  },
  HealthCheckupService: {
    screen: lazy(() => import('./HealthCheckup')),
    title: serviceTitle('service:health_checkup'),
    shown: 'animated',
    params: { id: null, isFreeOrder: false },
    outside: takesService,
  },
  LockdownCareService: {
    screen: lazy(() => import('./LockdownCare')),
    title: serviceTitle('service:lockdown'),
    shown: 'animated',
    params: { vehicle: null },
    outside: takesService,
  },
  TroubleshootService: {
    screen: lazy(() => import('./troubleshooting/CarTroubleshooting')),
    title: serviceTitle('service:troubleshoot_service'),
    shown: 'animated',
    params: { id: serviceIds.troubleshooting, vehicle: null },
    outside: takesService,
  },
  TroubleshootServiceBike: {
    screen: lazy(() => import('./troubleshooting/BikeTroubleshooting')),
    title: serviceTitle('service:troubleshoot_service_bike'),
    shown: 'animated',
    params: { id: serviceIds.bikeTroubleshooting, vehicle: null },
    outside: takesService,
  },
  InteriorCleaningService: {
    screen: lazy(() => import('./cleaning/InteriorCleaning')),
    title: serviceTitle(),
    shown: 'animated',
    params: { id: serviceIds.interiorCleaning, vehicle: null },
    outside: takesService,
  },
  PolishService: {
    screen: lazy(() => import('./cleaning/Polish')),
    title: serviceTitle(),
    shown: 'animated',
    params: { id: serviceIds.polish, vehicle: null },
    outside: takesService,
  },
  CarWash: { screen: lazy(() => import('./wash/CarWash')), title: 'garageProfile:car_wash', outside: true },
  WashListSP: {
    screen: lazy(() => import('./wash/WashList')),
    for: worksForGarage,
    title: 'garageProfile:car_wash',
    outside: true,
  },
};
