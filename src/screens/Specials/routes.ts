import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { SpecialsParams } from '#/navigation/params/specials';

export const specialsRoutes: Routes<SpecialsParams> = {
  PaintingService: {
    screen: lazy(() => import('./Painting')),
    title: 'service:paint',
    shown: 'animated',
    params: { vehicle: null },
  },
  LPGConversionService: {
    screen: lazy(() => import('./LpgConversion')),
    title: 'service:lpg_coversion',
    shown: 'animated',
    params: { vehicle: null },
  },
  FitnessHelpService: {
    screen: lazy(() => import('./FitnessHelp')),
    title: 'service:fitness_help',
    shown: 'animated',
    params: { vehicle: null },
  },
  HealthCheckService: {
    screen: lazy(() => import('./HealthCheck')),
    title: 'service:health_checkup',
    shown: 'animated',
    params: { id: null, vehicle: null },
  },
  CarInsuranceService: {
    screen: lazy(async () => ({ default: (await import('./Insurance')).CarInsurance })),
    shown: 'animated',
    params: { id: null },
  },
  BikeInsuranceService: {
    screen: lazy(async () => ({ default: (await import('./Insurance')).BikeInsurance })),
    shown: 'animated',
    params: { id: null },
  },
};
