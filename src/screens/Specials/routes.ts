/*
 * Maps the names of six service screens to how each one is opened. An entry loads its screen
 * lazily, so the module is imported only when it is needed, and gives its title, its way of
 * appearing and the params it starts with. Those params carry the id of the service from
 * serviceIds, which ties the screen to its record. All six share takesService as their `outside`
 * handler.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { serviceTitle } from '#/components/page/useTitle';
import { takesService } from '#/navigation/outside';
import type { SpecialsParams } from '#/navigation/params/specials';
import { serviceIds } from '#/records/services';

/**
 * Both insurance screens come from one module with two named exports, so their loaders wrap the
 * wanted one as `default`, the shape that the other four imports have already.
 */
export const specialsRoutes: Routes<SpecialsParams> = {
  PaintingService: {
    screen: lazy(() => import('./Painting')),
    title: serviceTitle('service:paint'),
    shown: 'animated',
    params: { id: serviceIds.carPaint, vehicle: null },
    outside: takesService,
  },
  LPGConversionService: {
    screen: lazy(() => import('./LpgConversion')),
    title: serviceTitle('service:lpg_coversion'),
    shown: 'animated',
    params: { id: serviceIds.gasConversion, vehicle: null },
    outside: takesService,
  },
  FitnessHelpService: {
    screen: lazy(() => import('./FitnessHelp')),
    title: serviceTitle('service:fitness_help'),
    shown: 'animated',
    params: { id: serviceIds.fitnessHelp, vehicle: null },
    outside: takesService,
  },
  HealthCheckService: {
    screen: lazy(() => import('./HealthCheck')),
    title: serviceTitle('service:health_checkup'),
    shown: 'animated',
    params: { id: serviceIds.healthCheck, vehicle: null },
    outside: takesService,
  },
  CarInsuranceService: {
    screen: lazy(async () => ({ default: (await import('./Insurance')).CarInsurance })),
    title: serviceTitle(),
    shown: 'animated',
    params: { id: serviceIds.carInsurance },
    outside: takesService,
  },
  BikeInsuranceService: {
    screen: lazy(async () => ({ default: (await import('./Insurance')).BikeInsurance })),
    title: serviceTitle(),
    shown: 'animated',
    params: { id: serviceIds.bikeInsurance },
    outside: takesService,
  },
};
