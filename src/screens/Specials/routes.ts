import type { Routes } from '#/components/page/route';
import type { SpecialsParams } from '#/navigation/params/specials';

export const specialsRoutes: Routes<SpecialsParams> = {
  PaintingService: { title: 'service:paint', shown: 'animated', params: { vehicle: null } },
  LPGConversionService: { title: 'service:lpg_coversion', shown: 'animated', params: { vehicle: null } },
  FitnessHelpService: { title: 'service:fitness_help', shown: 'animated', params: { vehicle: null } },
  HealthCheckService: { title: 'service:health_checkup', shown: 'animated', params: { id: null, vehicle: null } },
  CarInsuranceService: { shown: 'animated', params: { id: null } },
  BikeInsuranceService: { shown: 'animated', params: { id: null } },
};
